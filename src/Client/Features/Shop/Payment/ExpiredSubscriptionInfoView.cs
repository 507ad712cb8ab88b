/*
 * Draws one subscription as a row: the item's picture, its name and the days left, or 期限切れ once
 * they are over. A row can be filled again with another subscription, so UpdateItem sets both
 * texts each time, but loads a picture only when the asset name differs from the last one.
 */
using Tarvo.Art;

namespace Tarvo.View.Shop;

/// <summary>A subscription and its remaining days.</summary>
public sealed class ExpiredSubscriptionInfoView : BaseScrollItemView
{
    readonly Image _subscriptionImage = new() { TakesHits = false };
    readonly Label _nameText = Ui.Text(Type.Heading, "", TextAlign.MiddleLeft);
    readonly Label _endTermText = Ui.Text(Type.Heading);
    string _currentAssetName = "";

    public ExpiredSubscriptionInfoView() =>
        Ui.Card().Holding(Ui.Row(_subscriptionImage.Wide(104).High(104), _nameText.Grow(), _endTermText).Gap(24)).Object.Add(this);

    public void UpdateItem(SubscriptionDTO subscription, int index)
    {
        UpdateItem(index);
        // Zero days still counts as running: 0 goes to SaleTerm.DaysLeft, while -1 gives 期限切れ.
        var (item, days) = (subscription.SubscriptionItemMaster, subscription.RemainDays);
        _nameText.Text = item?.Name ?? "";
        (_endTermText.Text, _endTermText.Color) = days < 0 ? ("期限切れ", Palette.CoralDeep) : (SaleTerm.DaysLeft(days), Palette.MintDeep);
        if (item is null || item.AssetName == _currentAssetName)
            return;
        // Stored before the load starts, so that filling the row with the same item meanwhile
        // doesn't load the picture twice.
        _currentAssetName = item.AssetName;
        SetImage(_subscriptionImage, _currentAssetName.Replace("item_", "", StringComparison.Ordinal)).Forget();
    }
}

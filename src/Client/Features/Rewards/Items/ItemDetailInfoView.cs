/*
 * Shows an icon beside a name and up to two amounts. Each amount is a field that is switched on or
 * off together with its caption. Initialize covers the usual case and InitializeByKind leaves both
 * switches to the caller.
 */
namespace Tarvo.View.Shared;

public sealed class ItemDetailInfoView : BaseView
{
    public const float IconSize = 180;

    readonly Label _itemName = Ui.Text(Type.Question with { LineSpacing = 6 }, "", TextAlign.MiddleLeft);
    readonly Label _currentAmountText = Ui.Text(Type.Number);
    readonly Label _requiredAmountText = Ui.Text(Type.Number);
    /// <summary>
    /// Hold caption and number together, so that hiding one hides both.
    /// </summary>
    readonly HorizontalGroup _currentAmountObject;
    readonly HorizontalGroup _requiredAmountObject;

    public ItemDetailInfoView(SceneObject icon)
    {
        _currentAmountObject = Ui.Field("所持数", _currentAmountText);
        _requiredAmountObject = Ui.Field("必要数", _requiredAmountText);
        var texts = Ui.Column(_itemName.FillAcross(), _currentAmountObject, _requiredAmountObject);
        var row = Ui.Row(RewardLayout.IconRoom(IconSize).Put(icon), texts.Grow()).Gap(32);
        row.Place.Stretch();
        this.Put(row).High(IconSize);
    }

    /// <summary>
    /// Amounts of 1200 and 0 show only the owned number, and 1200 and 5 show both.
    /// </summary>
    public void Initialize(string itemName, int currentAmount, int requireAmount) =>
        InitializeByKind(itemName, currentAmount, requireAmount, showCurrentAmount: true, showRequireAmount: requireAmount != 0);

    /// <summary>
    /// Sets texts and visibility on each call, so nothing of the item shown before remains.
    /// </summary>
    public void InitializeByKind(string itemName, int currentAmount, int requireAmount, bool showCurrentAmount, bool showRequireAmount)
    {
        (_itemName.Text, _currentAmountText.Text, _requiredAmountText.Text) = (itemName, $"{currentAmount:N0}", $"{requireAmount:N0}");
        (_currentAmountObject.Object.Active, _requiredAmountObject.Object.Active) = (showCurrentAmount, showRequireAmount);
    }
}

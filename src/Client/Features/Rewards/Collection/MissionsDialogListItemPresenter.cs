using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class MissionsDialogListItemPresenter : BasePresenter, IScrollItem
{
    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly ItemIconView _itemIconView = new();
    readonly Label _statusText = Ui.Text(Type.Number with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly Label _completedObject = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "たっせい！");

    public MissionsDialogListItemPresenter()
    {
        var card = Ui.Card(
            _titleText.Spot(28, 10, 440, 84),
            _itemIconView.Spot(488, 14, 76, 76),
            _statusText.Spot(576, 14, 130, 76),
            _completedObject.Spot(716, 14, 146, 76)
        );
        card.Place.Stretch();
        Place.Sized(880, 104);
        Object.Put(card);
    }

    public void UpdateItem(object itemData, int index)
    {
        var row = (MissionsDialogListItemData)itemData;
        _titleText.Text = row.Title;
        var hasBonus = row.IconAssetName.Length > 0;
        (_itemIconView.Object.Active, _statusText.Object.Active) = (hasBonus, hasBonus);
        if (hasBonus)
            _itemIconView.Initialize(row.IconAssetName, 0, raycastTarget: false);
        _statusText.Text = CollectionTexts.Percent(row.Bonus);
        _completedObject.Object.Active = row.IsComplete;
    }
}

using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.View;
using Tarvo.View.Shared;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class MissionsDialogListItemPresenter : BasePresenter, IScrollItem
{
    public const float Height = 104;

    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly ItemIconView _itemIconView = new();
    readonly Label _statusText = Ui.Text(Type.Number with { Color = Palette.CoralDeep }, "", TextAlign.MiddleLeft);
    readonly Label _completedObject = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "たっせい！");

    public MissionsDialogListItemPresenter()
    {
        var row = Ui.Row(_titleText.Grow(), _completedObject, _itemIconView.Room(76, 76), _statusText.Wide(110));
        var card = Ui.Card().Holding(row, new Padding(28, 20, 0, 0));
        card.Place.Stretch();
        Place.Sized(ListDialogView.RowWidth, Height);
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

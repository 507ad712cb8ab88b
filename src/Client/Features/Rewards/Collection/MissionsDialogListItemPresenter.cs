using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Interface;
using Tarvo.View.Shared.CollectionBonus;

namespace Tarvo.Presenter.Shared.CollectionBonus;

public sealed class MissionsDialogListItemPresenter : BasePresenter, IScrollItem
{
    public const float Height = 104;

    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly MissionBonusView _bonus = new();
    readonly Label _completedObject = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "たっせい！");

    public MissionsDialogListItemPresenter()
    {
        var row = Ui.Row(_titleText.Grow(), _completedObject, _bonus);
        var card = Ui.Card().Holding(row, new Padding(28, 20, 0, 0));
        card.Place.Stretch();
        Place.Sized(ListDialogView.RowWidth, Height);
        Object.Put(card);
    }

    public void UpdateItem(object itemData, int index)
    {
        var row = (MissionsDialogListItemData)itemData;
        _titleText.Text = row.Title;
        _bonus.Show(row.Bonus);
        _completedObject.Object.Active = row.IsComplete;
    }
}

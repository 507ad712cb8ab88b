/*
 * Draws a row of the mission dialog: title, a mark for completed missions, and the bonus. Its
 * width comes from the list dialog, and the presenter passes its Height to SetRows, so the list's
 * size follows from both.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared.CollectionBonus;

public sealed class MissionsDialogListItemView : BaseScrollItemView
{
    public const float Height = 104;

    /// <param name="Bonus">Null for a mission without one. The amount is in hundredths of a per cent.</param>
    public sealed record MissionsDialogListItemData(string Title, bool IsComplete, (ItemMaster Item, int Amount)? Bonus);

    readonly Label _titleText = Ui.Text(Type.Small, "", TextAlign.MiddleLeft);
    readonly MissionBonusView _bonus = new();
    readonly Label _completedObject = Ui.Text(Type.Small with { Color = Palette.MintDeep }, "達成");
    readonly Card _card = Ui.Card();

    public MissionsDialogListItemView()
    {
        _card.Holding(Ui.Row(_titleText.Grow(), _completedObject, _bonus), new Padding(28, 20, 0, 0));
        _card.Place.Stretch();
        this.Put(_card).Sized(ListDialogView.RowWidth, Height);
    }

    public void UpdateItem(MissionsDialogListItemData row)
    {
        _titleText.Text = row.Title;
        _bonus.Show(row.Bonus);
        _completedObject.Object.Active = row.IsComplete;
        // Null takes the tint away again, which matters when a completed mission's row is reused
        // for an open one.
        _card.Tint = row.IsComplete ? Palette.Mint.Light(.65f) : null;
    }
}

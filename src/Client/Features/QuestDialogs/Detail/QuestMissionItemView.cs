/*
 * Shows one mission as a card with a star, its description and a mark for a cleared one.
 * QuestDetailDialogView creates a row for each mission, and the presenter fills it once through
 * SetContent.
 */
using Tarvo.Art;

namespace Tarvo.View.Shared;

/// <summary>A star of a quest and its condition.</summary>
public sealed class QuestMissionItemView : BaseView
{
    readonly Card _card = new();
    readonly Stars _star = Ui.Stars(0, 1, 40);
    readonly Label _descriptionText = Ui.Text(Type.Small with { Size = 28 }, "", TextAlign.MiddleLeft);
    readonly Label _clearObj = Ui.Text(Type.Small with { Color = Palette.Quiet }, "達成", TextAlign.MiddleRight);

    public QuestMissionItemView()
    {
        _card.Place.Stretch();
        _descriptionText.Place.Stretch(88, 6, 110, 6);
        // Takes up 26 + 80 = 106 from the right edge, within the 110 that the description leaves
        // free.
        _clearObj.Place.Pin(1, .5f).At(-26, 0).Sized(80, 48);
        this.Put(_card.Put(_star.Placed(static p => p.Pin(0, .5f).At(24, 0)), _descriptionText, _clearObj)).Sized(616, 62);
    }

    public void SetContent(string description, bool isCleared)
    {
        (_descriptionText.Text, _star.Count) = (description, isCleared ? 1 : 0);
        _clearObj.Object.Active = isCleared;
        if (isCleared)
            _card.Tint = Palette.Gold.Light(.72f);
    }
}

/*
 * Draws an episode's title on a tappable card, with a second tappable layer over it that bears a
 * lock and is switched by the cell's index.
 */
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>An episode's title. All but the first are under a cover, which gets the taps in their place.</summary>
public sealed class EpisodePanelView : BaseScrollItemView
{
    public const float Width = 720;

    readonly Label _title = Ui.Text(Type.Heading, align: TextAlign.MiddleLeft);
    readonly CustomButton _button;
    readonly CustomButton _lockButton;

    public EpisodePanelView()
    {
        var card = Ui.Card().Holding(Ui.Row(_title.Grow(), Ui.Glyph(Sign.Next, 30, Palette.Quiet)));
        var cover = new Sticker("episode-cover", static (c, r) => c.DrawPath(Shape.Round(r, 22), Ink.Fill(Palette.Night.Fade(.5f))), 0);
        card.Place.Stretch();
        cover.Put(Ui.Glyph(Sign.Lock, 40)).Place.Stretch();
        (_button, _lockButton) = (Ui.Touchable(card), Ui.Touchable(cover, CustomButton.SE_TYPE.LOCK));
        this.Put(card, cover.Named("Cover")).Sized(Width, 104);
    }

    /// <summary>
    /// The title is read at the moment of the tap, so a cell that has been reused for another
    /// episode reports the one it shows now.
    /// </summary>
    public Observable<string> ClickPanelObservable => _button.Clicked.Select(_ => _title.Text);
    public Observable<string> ClickLockCoverObservable => _lockButton.Clicked.Select(_ => _title.Text);

    public void UpdateItem(string episode, int index)
    {
        // Index 0 turns the cover off, which leaves the card to take the tap; index 1 turns it on.
        UpdateItem(index);
        (_title.Text, _lockButton.Object.Active) = (episode, index != 0);
    }
}

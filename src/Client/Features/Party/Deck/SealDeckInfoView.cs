/*
 * Lays out a title, a link count and an edit button at the left of a fixed-size panel, with the
 * given deck component at the right. The presenter supplies the count and the button's state.
 */
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>The row with the party's seal deck.</summary>
public sealed class SealDeckInfoView : BaseView
{
    public const float Width = 960;
    public const float Height = 232;

    readonly Label _linkText = Ui.Text(Type.Small with { Color = Art.Palette.Quiet }, align: TextAlign.MiddleLeft);
    readonly CustomButton _deckEditButton = Ui.Secondary("編集", size: 26);

    public SealDeckInfoView(Component deck)
    {
        // The left column ends at 36 + 186 = 222 and the deck spans 236 to 928, which leaves 32 at
        // the right edge.
        var panel = Ui.Panel(
            null,
            Ui.Text(Type.Heading, "シールデッキ", TextAlign.MiddleLeft).Spot(36, 34, 186, 44),
            _linkText.Spot(36, 78, 186, 36),
            _deckEditButton.Spot(36, 126, 176, 64),
            deck.Spot(236, 54, 692, 124)
        );
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
    }

    public Observable<Unit> DeckEditButtonObservable => _deckEditButton.Clicked;

    public void SetLinkCount(int count) => _linkText.Text = $"リンク ×{count}";

    /// <summary>
    /// Leader mode disables the button but leaves it visible.
    /// </summary>
    public void UpdateButton(bool leaderMode) => _deckEditButton.Interactable = !leaderMode;
}

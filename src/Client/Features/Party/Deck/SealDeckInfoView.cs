using Mirel.Engine;
using R3;
using Tarvo.Shared;

namespace Tarvo.View.PartyEdit;

/// <summary>The row with the party's seal deck.</summary>
public sealed class SealDeckInfoView : BaseView
{
    public const float Width = 960;
    public const float Height = 232;

    readonly CustomButton _deckEditButton = Ui.Secondary("編集", size: 26);

    public SealDeckInfoView(Component deck)
    {
        var panel = Ui.Panel(
            null,
            Ui.Text(Type.Heading, "シールデッキ", TextAlign.MiddleLeft).Spot(36, 52, 186, 44),
            _deckEditButton.Spot(36, 118, 176, 64),
            deck.Spot(236, 54, 692, 124)
        );
        panel.Place.Stretch();
        this.Put(panel).Sized(Width, Height);
    }

    public Observable<Unit> DeckEditButtonObservable => _deckEditButton.Clicked;

    public void UpdateButton(bool leaderMode) => _deckEditButton.Interactable = !leaderMode;
}

/*
 * Arranges four squads, the seal deck, the total power and a pager in three rows of equal width.
 * The squads are presenters made by the caller, and the view only places them;
 * RankedPartyDialogPresenter later fills them and the deck through the properties here. The arrows
 * merely report clicks, and the presenter answers with SetCanUseSideButton after each turn.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Three squads, the ace and the seal deck, with arrows to the player's other parties.</summary>
public sealed class ContentsRankingPartyDialogView : DialogView
{
    const float SquadWidth = 780;
    const float AceWidth = 236;

    readonly Label _totalPowerLabel = Ui.Text(Type.GreatNumber with { Size = 72 });
    readonly Label _currentPartyCountLabel = Ui.Text(Type.Heading);
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, size: 68);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, size: 68);
    readonly CustomButton _closeButton = Ui.Quiet("閉じる");
    readonly CustomButton _outOfDialogCloseButton = new OutsideButton();
    readonly HorizontalGroup _pager;

    /// <param name="squads">In the order of their places; the ace is last.</param>
    public ContentsRankingPartyDialogView(IReadOnlyList<RankedSquadPresenter> squads)
    {
        Squads = squads;
        // Starts hidden and appears only when SetCanUseSideButton reports more than one party.
        _pager = Ui.Row(_leftButton.Named("Previous"), _currentPartyCountLabel.Wide(200), _rightButton.Named("Next")).Hidden();
        var power = Ui.Column(Ui.Text(Type.Caption, "戦力合計"), _totalPowerLabel, _pager).Gap(8);
        var deck = Ui.Card().Holding(Ui.Row(Ui.Text(Type.Small, "シールデッキ").Wide(180), Deck).Gap(24), new Padding(24, 24, 14, 26));
        // Put in before the body, so that it lies behind the dialog and catches the clicks beside
        // it.
        this.Put(_outOfDialogCloseButton);
        // The widths are tied together so that each row comes to 1584: 780 + 24 + 780 above, 780 +
        // 24 + 236 + 24 + 520 in the middle, and 1040 + 24 + 520 below. The dialog gets 112 more
        // than that. Changing SquadWidth or AceWidth keeps the rows equal, but a changed gap must
        // be changed in each sum too.
        Body(
            Ui.Dialog(
                "パーティ編成",
                2 * SquadWidth + 24 + 112,
                Ui.Row(Squads[0].Wide(SquadWidth), Squads[1].Wide(SquadWidth)).Gap(24),
                Ui.Row(Squads[2].Wide(SquadWidth), Squads[3].Wide(AceWidth), power.Wide(SquadWidth - AceWidth - 24)).Gap(24),
                Ui.Row(
                        deck.Wide(SquadWidth + 24 + AceWidth).High(192),
                        Ui.Row(_closeButton.Sized(416, ButtonRow.Height)).Wide(SquadWidth - AceWidth - 24)
                    )
                    .Gap(24)
            )
        );
    }

    /// <summary>
    /// Must hold at least four entries, since the constructor reads the indices 0 to 3. The
    /// position in this list is also the index by which RankedPartyDialogPresenter finds a squad's
    /// data.
    /// </summary>
    public IReadOnlyList<RankedSquadPresenter> Squads { get; }

    public DeckPresenter Deck { get; } = new(new DeckView(140, 16) { HasPlaces = false });

    /// <summary>
    /// The close button and a click outside have the same effect, so they are merged into one
    /// stream.
    /// </summary>
    public Observable<Unit> OutOfDialogCloseButtonObservable => _outOfDialogCloseButton.Clicked.Merge(_closeButton.Clicked);
    public Observable<Unit> RightButtonClickObservable => _rightButton.Clicked;
    public Observable<Unit> LeftButtonClickObservable => _leftButton.Clicked;

    public void SetTotalPower(int totalPower) => _totalPowerLabel.Text = $"{totalPower}";

    /// <summary>
    /// Both indices count from 0. With a maxIndex of 2, index 0 allows only the right arrow and
    /// reads "1回目編成", index 1 allows both, and index 2 only the left. With a maxIndex of 0 the
    /// whole pager is hidden.
    /// </summary>
    public void SetCanUseSideButton(int currentIndex, int maxIndex)
    {
        _pager.Object.Active = maxIndex > 0;
        (_rightButton.Interactable, _leftButton.Interactable) = (currentIndex < maxIndex, currentIndex > 0);
        _currentPartyCountLabel.Text = $"{currentIndex + 1}回目編成";
    }
}

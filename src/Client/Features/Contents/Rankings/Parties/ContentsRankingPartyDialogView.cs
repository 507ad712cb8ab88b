/*
 * Lays out four squads, the seal deck, the total power and a pager for one party at a time. It
 * keeps no party itself: ContentsRankingPartyDialogPresenter listens to the buttons, fills Squads
 * and Deck, and sets the power and the pager anew after each turn.
 */
using Mirel.Engine;
using R3;
using Tarvo.Art;
using Tarvo.Data.Enum.Shared;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View;

/// <summary>Three squads, the ace and the seal deck, with arrows to the player's other parties.</summary>
public sealed class ContentsRankingPartyDialogView : DialogView
{
    const float SquadWidth = 780;
    const float AceWidth = 236;

    readonly Label _totalPowerLabel = Ui.Text(Type.GreatNumber with { Size = 48 });
    readonly Label _currentPartyCountLabel = Ui.Text(Type.Heading);
    readonly CustomButton _leftButton = Ui.IconButton(Sign.Back, size: 68);
    readonly CustomButton _rightButton = Ui.IconButton(Sign.Next, size: 68);
    readonly CustomButton _closeButton = Ui.Quiet("とじる");
    readonly HorizontalGroup _pager;

    public ContentsRankingPartyDialogView()
    {
        _pager = Ui.Row(_leftButton.Named("Previous"), _currentPartyCountLabel.Wide(200), _rightButton.Named("Next"));
        var deck = Ui.Card()
            .Holding(
                Ui.Column(Ui.Text(Type.Small, "シールデッキ", TextAlign.MiddleLeft).FillAcross(), Ui.Row(Deck).Grow()),
                new Padding(20, 20, 14, 14)
            );
        // Both rows come to 1584: above 780 + 24 + 780, below 780 + 24 + 236 + 24 + 520, where 520
        // is what the ace leaves to the deck.
        Body(
            Ui.Dialog(
                "パーティ編成",
                2 * SquadWidth + 24 + 112,
                Ui.Row(Ui.Text(Type.Caption, "総戦力"), _totalPowerLabel, Ui.Spacer(), _pager).FillAcross().High(68),
                Ui.Row(Squads[0].Wide(SquadWidth), Squads[1].Wide(SquadWidth)).Gap(24),
                Ui.Row(Squads[2].Wide(SquadWidth), Squads[3].Wide(AceWidth), deck.Wide(SquadWidth - AceWidth - 24)).Gap(24),
                Ui.Buttons(_closeButton)
            )
        );
    }

    /// <summary>
    /// The place in this list is also the squad's party index, by which the presenter looks up its
    /// data, so the order must not change. The layout gives place 3 the ace's width.
    /// </summary>
    public IReadOnlyList<RankingPartySquadPresenter> Squads { get; } =
    [.. Enumerable.Range(0, 4).Select(static index => new RankingPartySquadPresenter((PartyEnum.PARTY_INDEX)index))];

    public DeckPresenter Deck { get; } = new(new DeckView(90, 7) { HasPlaces = false });

    public Observable<Unit> CloseButtonObservable => _closeButton.Clicked;
    public Observable<Unit> RightButtonClickObservable => _rightButton.Clicked;
    public Observable<Unit> LeftButtonClickObservable => _leftButton.Clicked;

    public void SetTotalPower(int totalPower) => _totalPowerLabel.Text = $"{totalPower}";

    /// <summary>
    /// With one party or none maxIndex is 0 and the pager is hidden. With three parties it is 2:
    /// index 0 allows only the right arrow, index 1 both and index 2 only the left.
    /// </summary>
    public void SetCanUseSideButton(int currentIndex, int maxIndex)
    {
        _pager.Object.Active = maxIndex > 0;
        (_rightButton.Interactable, _leftButton.Interactable) = (currentIndex < maxIndex, currentIndex > 0);
        _currentPartyCountLabel.Text = $"{currentIndex + 1}回目編成";
    }
}

/*
 * Lays out the battle screen and switches its parts between three situations: closed, choosing a
 * difficulty and in a challenge. Initialize sets what is visible, and UpdateChallengeCount then
 * fills the count card, in that order. The nested presenters are exposed as properties for the
 * screen's presenter to initialize, and button taps are passed on as streams.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.AllOutBattleChallenge;
using Tarvo.Shared;

namespace Tarvo.View.AllOutBattleChallenge;

/// <summary>The scores at the left, the boss in the middle, and at the right the difficulties or the current challenge.</summary>
public sealed class UIView : BaseView
{
    const string DailyChallengeLabel = "本日の残り";
    const string MaxTryLabel = "残りパーティ";

    readonly CustomButton _giveUpButton = Ui.Quiet("ギブアップ", Sign.Close, 28);
    readonly CustomButton _battleInfoButton = Ui.Secondary("敵の情報", Sign.Lens, 28);
    readonly CustomButton _jumpPartyEditButton = Ui.Primary("パーティ編成へ", size: 50);
    readonly Label _limitLabelText = Ui.Text(Type.Caption);
    readonly Label _challengeCountText = Ui.Text(Type.Number with { Size = 44 });
    readonly Ribbon _mockObject = Ui.Ribbon("模擬戦");
    readonly EnemyPlateView _enemyInfoObject = new();
    readonly ExpiredNoticeView _expiredMessageObject = new();
    readonly Card _countCard;
    readonly VerticalGroup _challengeButtons;

    public UIView()
    {
        _countCard = Ui.Card().Holding(Ui.Field(_limitLabelText, _challengeCountText), new Padding(32, 32, 10, 10)).High(84);
        _challengeButtons = Ui.Column(
            Ui.Row(_giveUpButton.Grow().High(80), _battleInfoButton.Grow().High(80)).Gap(32).FillAcross(),
            _jumpPartyEditButton.FillAcross().High(136)
        );
        // The cells and the challenge buttons share this column. The cells start hidden and are
        // activated by the presenter; Initialize shows the buttons only during a challenge.
        var right = Ui.Column(_mockObject, _countCard, Cells.Hidden(), _challengeButtons.Gap(32).FillAcross());
        this.Put(
                new MainPresenter().OnScreen(705, 380, 500, 480, LayoutAlign.MiddleCenter),
                _enemyInfoObject.OnScreen(690, 944, 560, 88, LayoutAlign.LowerCenter),
                _expiredMessageObject,
                HPGauge.OnScreen(690, 148, 1198, 132, LayoutAlign.UpperRight),
                Signs,
                ScoreBoard,
                right.Gap(32).Aligned(LayoutAlign.LowerCenter).OnScreen(1348, 144, 540, 896, LayoutAlign.LowerRight)
            )
            .Place.Stretch();
    }

    /// <summary>
    /// These are created by initializers, which run before the constructor body, so the layout
    /// above can already place them.
    /// </summary>
    public ContestSignsPresenter Signs { get; } = new();
    public AllOutBattleScoreBoardPresenter ScoreBoard { get; } = new();
    public QuestCellsPresenter Cells { get; } = new();
    public BossHPGaugePresenter HPGauge { get; } = new();

    public Observable<Unit> OnGiveUpButtOnClickAsObservable => _giveUpButton.Clicked;
    public Observable<Unit> OnBattleInfoButtonOnClickAsObservable => _battleInfoButton.Clicked;
    public Observable<Unit> OnJumpPartyEditButtonOnClickAsObservable => _jumpPartyEditButton.Clicked;

    public void Initialize(EnemyUnitMaster? enemy, bool challenging, bool isMock, bool isOpen)
    {
        // When the battle is closed, the notice takes the place of the enemy plate and the count
        // card.
        _enemyInfoObject.Object.Active = _countCard.Object.Active = isOpen;
        _expiredMessageObject.Object.Active = !isOpen;
        // The gauge and the buttons need an open battle as well as a challenge. The ribbon also
        // needs a practice battle.
        HPGauge.Object.Active = _challengeButtons.Object.Active = challenging && isOpen;
        _mockObject.Object.Active = challenging && isOpen && isMock;
        // The label must fit the numbers passed to UpdateChallengeCount: remaining parties in a
        // challenge, remaining tries of the day otherwise.
        _limitLabelText.Text = challenging ? MaxTryLabel : DailyChallengeLabel;

        // During a challenge, the gauge shows the element.
        _enemyInfoObject.SetEnemy(enemy?.Name ?? "", challenging ? null : enemy?.ElementType);
    }

    /// <param name="limitCount">0 if there is no limit.</param>
    public void UpdateChallengeCount(int challengeCount, int limitCount)
    {
        // Shows what remains, not what was used: 2 and 5 give "2/5".
        _challengeCountText.Text = $"{challengeCount}/{limitCount}";
        // The &= can hide the card but never shows it again. A limit of 0 hides it, and a card
        // that Initialize hid for a closed battle stays hidden. To bring it back, Initialize has
        // to run again.
        _countCard.Object.Active &= limitCount > 0;
    }
}

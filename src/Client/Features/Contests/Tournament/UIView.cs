/*
 * Builds the whole tournament screen from its own labels and buttons and from child presenters,
 * which UIPresenter initializes through the properties. Everything but the signs sits in a body
 * that stays hidden until Initialize. Inside it, the opponent's layer and the expiry notice take
 * turns, depending on whether the event is open, while the score board, bonuses and story button
 * show in both cases.
 */
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Presenter.Tournament;
using Tarvo.Shared;

namespace Tarvo.View.Tournament;

/// <summary>The player's record at the left, the next opponent in the middle, and the bonuses at the right.</summary>
public sealed class UIView : BaseView
{
    readonly CustomButton _battleInfoButton = Ui.Secondary("敵の情報", Sign.Lens, 28);
    readonly CustomButton _startButton = Ui.Primary("挑戦する", size: 54);
    readonly EnemyPlateView _enemyPlateObject = new();
    readonly ExpiredNoticeView _expiredMessageObject = new();
    readonly Label _greetingText = Ui.Text(Type.Tag with { Size = 30 });
    readonly SceneObject _whileOpen;
    readonly SceneObject _body;

    public UIView()
    {
        // Groups all that makes sense only while the event runs, so that one switch hides the
        // opponent, the next round and both battle buttons.
        _whileOpen = Ui.Layer(
            "Opponent",
            Figure.OnScreen(720, 420, 480, 440, LayoutAlign.MiddleCenter),
            ScoreBoard.NextRound.OnScreen(720, 150, 480, 130, LayoutAlign.UpperCenter),
            _greetingText.OnScreen(710, 284, 500, 48, LayoutAlign.UpperCenter),
            _enemyPlateObject.OnScreen(700, 944, 520, 88, LayoutAlign.LowerCenter),
            _battleInfoButton.OnScreen(1608, 792, 280, 80, LayoutAlign.LowerRight),
            _startButton.OnScreen(1388, 900, 500, 140, LayoutAlign.LowerRight)
        );
        _body = Ui.Layer("Body", _whileOpen, _expiredMessageObject, ScoreBoard, RightSide, StoryButton.OnScreen(152, 356, 272, 72));
        // Hidden until the record has arrived, so that no empty texts or unbound buttons appear.
        // The signs are put beside the body and don't wait for it.
        _body.Active = false;
        this.Put(_body, Signs).Place.Stretch();
    }

    /// <summary>
    /// These presenters exist before the constructor's body runs, which places their views in the
    /// layers. Their data comes later, from UIPresenter.
    /// </summary>
    public ContestSignsPresenter Signs { get; } = new();
    public MainPresenter Figure { get; } = new();
    public TournamentScoreBoardPresenter ScoreBoard { get; } = new();
    public RightSidePresenter RightSide { get; } = new();
    public ReadStoryPresenter StoryButton { get; } = new();

    public Observable<Unit> OnClickStartButtonAsObservable => _startButton.Clicked;
    public Observable<Unit> OnClickBattleInfoButtonAsObservable => _battleInfoButton.Clicked;

    /// <param name="quest">Its title is the opponent's team, and its description the greeting.</param>
    public void Initialize(EnemyUnitMaster? enemy, QuestMaster? quest, bool isOpen)
    {
        (_whileOpen.Active, _expiredMessageObject.Object.Active, _body.Active) = (isOpen, !isOpen, true);
        // A missing quest leaves the greeting empty instead of keeping older text.
        _greetingText.Text = quest?.Description ?? "";
        // The plate is in the opponent's layer, which is hidden after the event, so it needs no
        // data then. Missing masters give empty names.
        if (isOpen)
            _enemyPlateObject.SetEnemy(enemy?.Name ?? "", enemy?.ElementType, quest?.Title ?? "");
    }
}

/*
 * Runs the damage challenge screen. The constructor places the boss and the tips, OnStarted starts
 * the music and the request for the player's best, and only after the reply does Initialize build
 * the UIView and connect its buttons. Whether an event is set in the event scene model decides the
 * music, tips, badge and end message. The ranking and enemy buttons open dialogs through their
 * models, and the start button checks the term before it moves on to party selection.
 */
using Mirel.MVRP;
using Mirel.MVRP.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.DamageRanking;

namespace Tarvo.Presenter.DamageRanking;

/// <summary>A damage challenge, weekly or part of an event. All but the boss waits for the server to send the player's best.</summary>
public sealed class UIPresenter : BasePresenter, IViewComponentAfterShowTransition
{
    [Inject]
    readonly Model.DamageRanking.SceneModel _sceneModel;

    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly RegularMasterModel _regularMasterModel;

    [Inject]
    readonly ContentsRankingDialogModel _rankingDialogModel;

    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    [Inject]
    readonly EventOpenSaveModel _eventOpenSaveModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly FirstTipsPresenter _firstTipsPresenter = new(TipsEnum.TIPS_KIND.DamageRankingFirst);

    public UIPresenter()
    {
        Ui.Layer("DamageRanking", _firstTipsPresenter, new MainPresenter().OnScreen(700, 360, 560, 510, LayoutAlign.MiddleCenter))
            .Add(this);
        // Registered under a name that OnStartButtonClicked looks up later. The text keeps a
        // [CONTENT_NAME] mark, to be replaced with the quest's title.
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = "CONFIRM_TERM_END",
                TitleText = "確認",
                OriginMessage = "「[CONTENT_NAME]」の\n開催期間が終了しました。",
                Buttons = ButtonMode.OK,
            }
        );
    }

    bool IsEvent => _eventSceneModel.EventMaster is not null;

    protected override void OnStarted()
    {
        _sharedSceneModel.ShowHeader(true);
        var music = IsEvent
            ? _eventSceneModel.GetCurrentEventSectionMaster?.BGMAssetName
            : _regularMasterModel.GetOpenRegularSectionMasterForDamageRanking()?.BGMAssetName;
        _bgmPlayer.Play(music ?? "", fadeWithSpecifiedEmptyBgm: true);
        if (_sceneModel.QuestMaster is { } quest)
            Initialize(quest).Forget();
    }

    /// <summary>
    /// A regular challenge hands over to the first-visit tips. An event shows its tips only while
    /// its code is not yet saved; PreTransitionDamageRanking reads the same record for the logo, so
    /// saving the code here ends both.
    /// </summary>
    public Task AfterShowTransition()
    {
        if (!IsEvent)
            _firstTipsPresenter.ShowTips();
        else if (!_eventOpenSaveModel.IsEventContains(_eventSceneModel.EventCode))
        {
            ShowDialog(new(), EventPagenateTipsPresenter.Template);
            _eventOpenSaveModel.AddEventCode(_eventSceneModel.EventCode);
        }

        return Task.CompletedTask;
    }

    async Task Initialize(QuestMaster quest)
    {
        await _sceneModel.GetRankingTopData(reset: false);
        // The player may leave while the request runs, and then there is no screen left to build
        // on.
        if (IsGone)
            return;
        // Built only now because the layout depends on the reply: the ranking code tells whether
        // the standing has a rank.
        var view = new ObjectTemplate("Layout", () => new UIView(hasRanking: _sceneModel.RankingCode is not null)).Copy<UIView>(Object);
        // Compared with the server's time, so the device's clock does not decide whether the
        // challenge is over. It is checked once, when the view is built.
        view.Initialize(quest, isLock: quest.EndAt < ServerTime.Now);
        view.Signs.Logo.DamageRankingInitialize();
        view.Signs.TipsButton.SetIsRegularDamageRanking(!IsEvent);
        view.RewardBadge.Initialize(
            IsEvent
                ? BadgePresenter.BadgeType.AllOutBattle_NotReceivedRewardFromKind
                : BadgePresenter.BadgeType.DamageRanking_NotReceivedReward,
            _sceneModel.Points?.Code ?? ""
        );
        // Must follow view.Initialize, which resets the texts to their placeholders.
        ShowBest(view);
        var enemies = _questEnemies.OwnOf(quest);
        // Only the first enemy is named on the plate; the info dialog gets the whole list. With no
        // enemies the plate is not filled.
        if (enemies is [var boss, ..])
            view.SetEnemyData(boss.Name, boss.ElementType);

        var endMessage = IsEvent ? "このイベントは終了しています" : "このダメチャレは終了しています";
        view.OnLockButtonClickObservable.Subscribe(_ => Utility.ShowToast(endMessage, Object.Id)).AddTo(this);
        view.OnStartButtonClickedAsObservable.Subscribe(_ => OnStartButtonClicked(quest).Forget()).AddTo(this);
        view.OnRankingButtonClickedAsObservable.Subscribe(_ => OnRankingButtonClicked(view).Forget()).AddTo(this);
        view.OnEnemyInfoButtonClickAsObservable.Subscribe(_ => OnEnemyInfoButtonClicked(enemies)).AddTo(this);
    }

    void ShowBest(UIView view)
    {
        // A damage of 0 means no result to show, so the placeholders "0" and "-" stay.
        if (_sceneModel.CurrentDamageValue != 0)
            view.SetText(_sceneModel.CurrentDamageValue, _sceneModel.CurrentRanking);
    }

    /// <summary>Updates the player's own rank too, since others may have overtaken them.</summary>
    async Task OnRankingButtonClicked(UIView view)
    {
        // The ranking code may be null, but the view is built with a ranking only when there is
        // one.
        await _rankingDialogModel.GetRankingDTOs(_sceneModel.RankingCode!, ContentsRankingMaster.KIND.AccumulatedDamage, "");
        if (IsGone)
            return;
        // A player missing from the ranking gets rank 0. The screen behind the dialog is refreshed
        // from the same reply, so both show the same rank.
        _sceneModel.SetCurrentRanking(_rankingDialogModel.MyRankingDTO?.Rank ?? 0);
        ShowBest(view);
        ShowModelDialog(_rankingDialogModel);
    }

    void OnEnemyInfoButtonClicked(IReadOnlyList<EnemyUnitMaster> enemies)
    {
        _enemyDetailDialogModel.SetData(enemies, 0);
        ShowModelDialog(_enemyDetailDialogModel);
    }

    async Task OnStartButtonClicked(QuestMaster quest)
    {
        // Stops the player only if the quest's group has sections and none of them is open. A
        // group with no sections, as null or as an empty list, goes on to the battle. The check is
        // made at the tap, since the term may end while the screen is open.
        if (
            _regularMasterModel.GetRegularSectionMastersByQuestGroupCode(quest.QuestGroupCode) is { Count: > 0 } sections
            && !sections.Any(static section => section.IsOpenChallenge)
        )
        {
            var ended = GetSimpleMessageDialogData("CONFIRM_TERM_END")!;
            // Starts from OriginMessage each time, so the mark is still there to replace on a
            // second tap.
            ended.MessageText = ended.OriginMessage.Replace("[CONTENT_NAME]", quest.Title);
            await ShowSimpleDialog(ended);
            return;
        }

        // The choice must be finished before party selection loads.
        await _questStarter.ChooseContest(quest, _sceneModel.Quest);
        LoadScene(SceneCodes.PartyEdit, sceneValue: _eventSceneModel.EventCode);
    }
}

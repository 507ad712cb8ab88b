/*
 * Runs the battle result from its opening to the click that leaves it. Initialize stores the
 * battle's data and starts ShowView, which sets up the view, subscribes the buttons and plays the
 * opening. One of four branches follows: the all-out battle score, the damage ranking, a plain
 * victory or a defeat. WaitButton gives the caller the answer sent through _waitEndCommand,
 * BUNDLE_ADMIT for retry and BUNDLE_DENY for leaving. _cancellationTokenSource, _isBusy and
 * _endRewardDialog decide whether a click on the next button skips, is ignored, opens the rewards
 * or leaves.
 */
using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.Art;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The result of every battle: victory or defeat, the rewards, and whether to try again.</summary>
public sealed partial class BattleResultModalPresenter : BasePresenter, IDialogPresenter, IBattleResultPage
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BattleResultModalPresenter>("BattleResultModal");
    /// <summary>
    /// The constructor registers a message under each of these keys, and StopAutoBattle looks it up
    /// again.
    /// </summary>
    const string EndLose = "AUTO_BATTLE_END_LOSE";
    const string EndLimit = "AUTO_BATTLE_END_LIMIT";

    [Inject]
    readonly CoreModel _coreModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly ProfileModel _profileModel;

    [Inject]
    readonly AutoBattleModel _autoBattleModel;

    [Inject]
    readonly TowerSceneModel _towerSceneModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly BattleResultDamageDetailDialogModel _damageDetailDialogModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    [Inject]
    readonly BattleResultRewardItemDialogModel _rewardItemDialogModel;

    [Inject]
    readonly PlayerRankupModalModel _playerRankupModalModel;

    readonly BattleResultModalView _view = new();
    readonly Signal<ButtonMode> _waitEndCommand = new();
    BattleResultDialogData _data = null!;
    QuestMaster? _questMaster;
    QuestCategoryMaster? _questCategoryMaster;
    /// <summary>
    /// Set while the victory animation runs, and cleared when it ends or is skipped. Null lets the
    /// next click go on to the rewards.
    /// </summary>
    CancellationTokenSource? _cancellationTokenSource;
    /// <summary>
    /// After a plain victory, leaving is possible only once this is set.
    /// </summary>
    bool _endRewardDialog;

    /// <summary>Whether the new rank or the rewards are being shown.</summary>
    bool _isBusy;
    bool _isRankUpViewed;

    public BattleResultModalPresenter()
    {
        _view.Object.Add(this);
        Add(EndLose, "戦闘に敗北したため\nくりかえしを停止します");
        Add(EndLimit, "決めた回数になったため\nくりかえしを停止します");
    }

    void Add(string name, string message) =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = name,
                OriginMessage = message,
                Buttons = ButtonMode.OK,
            }
        );

    /// <summary>
    /// Reads _data, so nothing built on it works before Initialize has run.
    /// </summary>
    BattleFinishDTO Finish => _data.BattleFinish;
    BattleFinishDTO.BattleUpdatePlayerDTOs Changed => Finish.ResponseData;
    public bool IsWin => Finish.Battle.Result == BattleResultDTO.RESULT.won;
    bool IsTowerQuest => _questCategoryMaster?.Category == QuestEnum.CATEGORY.Tower;
    /// <summary>
    /// Within an all-out battle, an empty current quest code counts as the end; a code of any
    /// length means the fight goes on.
    /// </summary>
    bool IsAllOutOver => _coreModel.IsAllOutBattle && Finish.AllOutBattle.CurrentAllOutBattleQuestCode.Length == 0;

    /// <summary>Whether another party can fight the same enemy, which keeps its damage.</summary>
    bool HasNextParty => _coreModel.IsAllOutBattle && !IsAllOutOver && !_allOutBattleModel.IsNobodyLeft;
    /// <summary>
    /// A lost ranking quest has no score page and takes the defeat branch.
    /// </summary>
    bool HasDamageScore => IsWin && _questMaster is { IsDamageRanking: true };

    /// <summary>Whether the floor can be cleared as often as the player likes. That is so up to a certain floor.</summary>
    bool IsFreeFloor => _towerSceneModel.SelectedTower?.IsFreeClearLevel() == true;

    /// <summary>
    /// Without a reward, an empty PlayerDTO stands in, so the callers need no null check.
    /// </summary>
    PlayerDTO Gained => Changed.RewardPlayer ?? new();

    /// <summary>The parent of the units that celebrate.</summary>
    public SceneObject Winners => _view.Winners;

    // --- as a dialog

    public void Initialize(DialogData? data)
    {
        // Data of another type fails at this cast. Null passes it and fails on the next line.
        _data = (BattleResultDialogData)data!;
        // Reported before the view is built, so the report doesn't depend on the player clicking
        // through.
        _attributionManager.BattleComplete(Finish.Battle.QuestCode, IsWin);
        ShowView().Forget();
    }

    /// <summary>
    /// Empty because ShowView plays the opening itself.
    /// </summary>
    public void ShowAnimation() { }

    public Task HideAnimation() => Task.CompletedTask;

    /// <summary>Can be called again: if the next battle can't begin, the result stays open.</summary>
    public Task<ButtonMode> WaitButton() => _waitEndCommand.FirstAsync(Gone);

    public void OnShowOverredLayer() => _view.Cover(true);

    public void OnHideOverredLayer() => _view.Cover(false);

    // --- the sequence

    async Task ShowView()
    {
        _bgmPlayer.Play(IsWin ? BGMMasterModel.BATTLE_RESULT_BGM : "", 1, fadeWithSpecifiedEmptyBgm: true);
        // IsTowerQuest, HasDamageScore and the retry checks read these two fields, so they are set
        // before any of those run.
        _questMaster = _coreModel.QuestMaster;
        _questCategoryMaster = _questMasterModel.GetQuestCategoryMasterByGroupCode(_questMaster?.QuestGroupCode);
        // A missing or empty background name falls back to the usual ground.
        var place = ArtSubject.Of(_questMaster?.BgAssetName is { Length: > 0 } ground ? ground : BGPresenter.UsualGround);
        _view.Initialize(_questMaster?.Title ?? "", place, Finish.TotalTime, isTutorialBattle: _coreModel.TutorialGuide is not null);
        // Must follow the view's Initialize, which sets the retry button's visibility. This call
        // then overrides it for all-out battles and tournaments.
        SetRetryButton();
        // Worked out once, so that OnFrame only reads the text instead of searching the quest data
        // again.
        _wayOut = FindWayOut();
        // There may be enough stamina for another try after a while.
        _playerDataModel.UpdateStaminaObservable.Skip(1).Subscribe(_ => SetRetryButton()).AddTo(this);
        _view.onClick_ReportButton.Subscribe(_ => OnClickReportButton()).AddTo(this);
        _view.onClick_RetryButton.Subscribe(_ => _waitEndCommand.Send(ButtonMode.BUNDLE_ADMIT)).AddTo(this);
        _view.onClick_RetryButtonNotInteractable.Subscribe(OnClickRetryButtonNotInteractable).AddTo(this);
        _view.onClick_NextButton.Subscribe(_ => OnClickNextButton()).AddTo(this);
        _sharedSceneModel.BackKeyCommand.Subscribe(_ => OnBackButtonAction()).AddTo(this);
        // The perk row is worth showing if at least one slot holds a unit, that is, an id other
        // than 0.
        var hasPerks = _view.PerkExpInfos.Any(perk => _perkGrantModel.GetDtoUnitData(perk.Index) is { UnitId: not 0 });
        // Without the hold, the back key could reach OnClickNextButton during the opening.
        // _cancellationTokenSource is still null then, so a plain victory would jump straight to
        // the rewards and a defeat would leave at once. TotalTime is in seconds, so 180 becomes
        // 180000 before it is compared with the limit.
        using (HoldBackKey())
            await _view.ShowResultAnimation(
                IsWin,
                HasDamageScore,
                IsAllOutOver,
                hasPerks,
                hasNextParty: HasNextParty,
                isOutOfTime: Finish.TotalTime * 1000 >= _sceneModel.TimeLimit
            );
        // The order matters: a finished all-out battle shows its score whether won or lost, and a
        // ranking victory must be caught before the plain one. IsSeen and OnClickNextButton test
        // in the same order.
        if (IsAllOutOver)
            StartAllOutBattleResult().Forget();
        else if (HasDamageScore)
            StartDamageRanking().Forget();
        else if (IsWin)
        {
            InitializePlayerLevel();
            InitializePerkLevel();
            InitializeClearedMissions();
            StartAnimation().Forget();
        }
        else if (_autoBattleModel.IsAutoBattle)
            StopAutoBattle(EndLose, IsTowerQuest ? "戦闘に敗北したため\n自動踏破を停止します" : null);
    }

    void InitializePlayerLevel()
    {
        try
        {
            _view.PlayerIcon.Initialize(_profileModel.Profile);
            _view.PlayerBar.Initialize(
                Gained.Level != 0 ? Changed.Player : _playerDataModel.Player,
                Gained,
                _playerMasterModel.PlayerLevelStatusMasters
            );
        }
        catch (Exception error)
        {
            // Show the rest of the result without the bar.
            _coreModel.CrashReports.SendErrorLog(error);
        }
    }

    void InitializePerkLevel()
    {
        foreach (var perk in _view.PerkExpInfos)
            perk.InitializePerkParty(Changed.PrevUnits);
    }

    void InitializeClearedMissions()
    {
        // A null or empty group code skips the lookup, and the view gets an empty list.
        var missions = _questMaster is { MissionGroupCode.Length: > 0 } quest
            ? _questMasterModel.GetMissionMastersByGroupCode(quest.MissionGroupCode)
            : null;
        _view.ClearedMissions.Initialize(
            _questModel.GetBeforeUpdateQuestByCode(_data.QuestCode),
            Changed.Quests.FirstOrDefault(),
            _questMaster?.SkippableKind ?? default,
            missions ?? []
        );
    }

    /// <summary>The units gather, then the experience bars fill, then the stars light up.</summary>
    async Task StartAnimation()
    {
        _data.PlayUnitMoveAnimation?.Invoke();
        // The token lets SkipAnimation stop this sequence, and the stored source marks the
        // animation as running.
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        await Wait.Delay(1000, token: token);
        var hasExp = Gained.Exp > 0 || Gained.Level > 0;
        // The perk bars get no token here, which is why SkipAnimation also has to call each of
        // them.
        var bars = Task.WhenAll([
            hasExp ? _view.PlayerBar.StartAnimation(token) : Task.CompletedTask,
            .. _view.PerkExpInfos.Select(static perk => perk.StartExpBarAnimation()),
        ]);
        // With nothing to fill, the tasks are complete already and the looping sound never starts.
        if (!bars.IsCompleted)
            _view.PlayLevelUpSound();
        await bars;
        // The bars may end normally after a skip. This check then keeps the old sequence from
        // going on to the dialog and the stars.
        token.ThrowIfCancellationRequested();
        _view.StopLevelUpSound();
        await ShowRankUpDialog();
        await _view.ClearedMissions.StartAnimation(token);
        // Has to come before the automatic click below, which would otherwise skip the animation
        // instead of opening the rewards.
        _cancellationTokenSource = null;
        if (_autoBattleModel.IsAutoBattle)
            OnClickNextButton();
    }

    void SkipAnimation()
    {
        // Not null here: OnClickNextButton comes this far only when HasRewardsNext is false
        // because the source exists.
        _cancellationTokenSource!.Cancel();
        // The next click now opens the rewards, though _isBusy holds it back while the rank dialog
        // is open.
        _cancellationTokenSource = null;
        _view.PlayerBar.SkipAnimation();
        foreach (var perk in _view.PerkExpInfos)
            perk.SkipExpBarAnimation();
        _view.StopLevelUpSound();
        ShowRankUpDialog().Forget();
        _view.ClearedMissions.AllAnimationSkip();
    }

    /// <summary>Shows the player's new rank, if there is one, and only once.</summary>
    async Task ShowRankUpDialog()
    {
        if (Gained.Level < 1 || _isRankUpViewed)
            return;
        // Set before the await, because StartAnimation and SkipAnimation can both get here for the
        // same battle.
        _isRankUpViewed = true;
        var data = new PlayerRankupModalData
        {
            NowPlayer = Changed.Player,
            RewardPlayer = Gained,
            Masters = _playerMasterModel.PlayerLevelStatusMasters,
        };
        await ShowOver(data, _playerRankupModalModel.DialogPrefab!);
    }

    /// <summary>Shows a dialog over the result. If that fails, continues without it: the player has the rewards all the same.</summary>
    async Task ShowOver(DialogData data, ObjectTemplate template)
    {
        // OnClickNextButton ignores clicks until the dialog is hidden again, so a second dialog
        // can't be opened over it.
        _isBusy = true;
        try
        {
            var (dialog, _) = await _dialogManager.Show(data, template);
            await _dialogManager.HideAsync(dialog);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
        }
        _isBusy = false;
    }

    async Task ShowRewardItems()
    {
        await ShowOver(new BattleResultRewardItemDialogData { ResponseData = Changed }, _rewardItemDialogModel.DialogPrefab!);
        // Reached even if the dialog failed, since ShowOver only logs that. The player can
        // therefore still leave.
        _endRewardDialog = true;
        // The question whether to stop the auto battle may be open.
        while (_dialogManager.AllDisplayDialogs is [.., var top] && top != Object)
            await Wait.NextFrame(Gone);
        if (!_autoBattleModel.IsAutoBattle)
            return;
        // The auto battle ends when IsAutoBattleAgain says no, and in a tower also at a floor that
        // isn't free. Otherwise the click leaves at once, because _endRewardDialog is set by now.
        if (!_autoBattleModel.IsAutoBattleAgain())
            StopAutoBattle(EndLimit);
        else if (IsTowerQuest && !IsFreeFloor)
            StopAutoBattle(EndLimit, "階数制限のある階に到達したため\n自動踏破を停止します");
        else
            OnClickNextButton();
    }

    void StopAutoBattle(string messageName, string? message = null)
    {
        // Turned off first, so the next button shows _wayOut again instead of promising another
        // battle.
        _autoBattleModel.SetIsAutoBattle(false);
        var data = GetSimpleMessageDialogData(messageName)!;
        data.TitleText = IsTowerQuest ? "自動踏破" : "くりかえしバトル";
        // A null message means the text registered in the constructor; the tower callers pass
        // their own.
        data.MessageText = message ?? data.OriginMessage;
        ShowSimpleDialog(data).Forget();
    }

    async Task StartDamageRanking()
    {
        _view.DamageRankingResult.Initialize();
        _data.PlayUnitMoveAnimation?.Invoke();
        // Waits on Gone, as there is no source to cancel on this page. A click goes to the ranking
        // view's own AnimationSkip.
        await Wait.Delay(1000, token: Gone);
        _view.DamageRankingResult.PlayDrumRollCurrentDamage(Finish.CurrentBattleScore);
    }

    async Task StartAllOutBattleResult()
    {
        var battle = Finish.AllOutBattle;
        // A mock battle shows its score but can't show a new record.
        _view.AllOutBattleResult.Initialize(_allOutBattleModel.CurrentTotalScore, canShowNewRecord: !battle.MockBattle, battle.MockBattle);
        _data.PlayUnitMoveAnimation?.Invoke();
        await Wait.Delay(1000, token: Gone);
        _view.AllOutBattleResult.PlayDrumRollScore(battle.ScoreDetail);
    }

    // --- buttons

    /// <summary>During an auto battle, the back key asks whether to stop it.</summary>
    void OnBackButtonAction()
    {
        if (!_autoBattleModel.IsAutoBattle)
            OnClickNextButton();
    }

    void OnClickReportButton()
    {
        // Set on each click, so the report opens on this tab whichever one was selected before.
        _damageDetailDialogModel.SelectTab = BattleResultDamageDetailDialogData.Tab.GiveDamage;
        ShowDialog(new BattleResultDamageDetailDialogData { BattleReport = Finish.BattleReport }, _damageDetailDialogModel.DialogPrefab!);
    }

    /// <summary>
    /// Ends a victory animation that is still running when the result is destroyed.
    /// </summary>
    protected override void OnDestroyed() => _cancellationTokenSource?.Cancel();
}

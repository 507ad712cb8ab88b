using Mirel.Engine;
using Mirel.Interface;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The end of every battle: won or lost, what it brought, and whether to try again.</summary>
public sealed partial class BattleResultModalPresenter : BasePresenter, IDialogPresenter, IBattleResultPage
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BattleResultModalPresenter>("BattleResultModal");
    const string EndLose = "AUTO_BATTLE_END_LOSE";
    const string EndLimit = "AUTO_BATTLE_END_LIMIT";

    [Inject]
    readonly CoreModel _coreModel;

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
    readonly TowerModel _towerModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly Model.DamageRanking.SceneModel _damageRankingSceneModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly BattleResultDamageDetailDialogModel _damageDetailDialogModel;

    [Inject]
    readonly AttributionManager _attributionManager;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly BattleResultModalView _view = new();
    readonly Signal<ButtonMode> _waitEndCommand = new();
    BattleResultDialogData _data = null!;
    QuestMaster? _questMaster;
    QuestCategoryMaster? _questCategoryMaster;
    CancellationTokenSource? _cancellationTokenSource;
    bool _endRewardDialog;

    public BattleResultModalPresenter()
    {
        _view.Object.Add(this);
        Add(EndLose, "戦闘に敗北したため\nくりかえしを 停止します");
        Add(EndLimit, "きめた回数に なったため\nくりかえしを 停止します");
    }

    void Add(string name, string message) =>
        _simpleMessageDialogDataList.Add(
            new()
            {
                DataUniqueName = name,
                TitleText = "くりかえしバトル",
                OriginMessage = message,
                Buttons = ButtonMode.OK,
            }
        );

    BattleFinishDTO Finish => _data.BattleFinish;
    BattleFinishDTO.BattleUpdatePlayerDTOs Changed => Finish.ResponseData;
    bool IsWin => Finish.Battle.Result == BattleResultDTO.RESULT.won;
    bool IsTower => _questCategoryMaster?.Category == QuestEnum.CATEGORY.Tower;
    bool IsAllOutOver => _coreModel.IsAllOutBattle && Finish.AllOutBattle.CurrentAllOutBattleQuestCode.Length == 0;
    bool HasDamageScore => IsWin && _questMaster is { IsDamageRanking: true };

    /// <summary>Floors up to a certain one can be climbed as often as the player likes.</summary>
    bool IsFreeFloor =>
        Changed.Towers.FirstOrDefault() is not { } climbed
        || _towerModel.Towers.FirstOrDefault(tower => tower.TowerCode == climbed.TowerCode)?.IsFreeClearLevel() == true;

    // --- as a dialog

    public void Initialize(DialogData? data)
    {
        _data = (BattleResultDialogData)data!;
        _attributionManager.BattleComplete(Finish.Battle.QuestCode, IsWin);
        ShowView().Forget();
    }

    public void ShowAnimation() { }

    public Task HideAnimation() => Task.CompletedTask;

    /// <summary>May be asked again: when the next battle can't begin, the result stays.</summary>
    public Task<ButtonMode> WaitButton() => _waitEndCommand.FirstAsync(Gone);

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }

    // --- the sequence

    async Task ShowView()
    {
        _bgmPlayer.Play(IsWin ? BGMMasterModel.BATTLE_RESULT_BGM : "", 1, fadeWithSpecifiedEmptyBgm: true);
        _questMaster = _coreModel.QuestMaster;
        _questCategoryMaster = _questMasterModel.GetQuestCategoryMasterByGroupCode(_questMaster?.QuestGroupCode);
        _view.Initialize(_questMaster?.Title ?? "", Finish.TotalTime, isTutorialBattle: _coreModel.TutorialGuide is not null);
        SetRetryButton();
        _view.onClick_ReportButton.Subscribe(_ => OnClickReportButton()).AddTo(this);
        _view.onClick_RetryButton.Subscribe(_ => _waitEndCommand.Send(ButtonMode.BUNDLE_ADMIT)).AddTo(this);
        _view.onClick_RetryButtonNotInteractable.Subscribe(OnClickRetryButtonNotInteractable).AddTo(this);
        _view.onClick_NextButton.Subscribe(_ => OnClickNextButton()).AddTo(this);
        _sharedSceneModel.BackKeyCommand.Where(_ => !_autoBattleModel.IsAutoBattle).Subscribe(_ => OnClickNextButton()).AddTo(this);
        using (HoldBackKey())
            await _view.ShowResultAnimation(IsWin, HasDamageScore, IsAllOutOver);
        if (IsAllOutOver)
            StartScores().Forget();
        else if (HasDamageScore)
            StartDamageRanking().Forget();
        else if (IsWin)
        {
            InitializePlayerLevel();
            InitializeClearedMissions();
            StartAnimation().Forget();
        }
        else if (_autoBattleModel.IsAutoBattle)
            StopAutoBattle(EndLose, IsTower ? "戦闘に敗北したため\n自動踏破を停止します" : null);
    }

    void InitializePlayerLevel()
    {
        var reward = Changed.RewardPlayer ?? new();
        var player = reward.Level != 0 ? Changed.Player : _playerDataModel.Player;
        _view.PlayerIcon.Initialize(_profileModel.Profile);
        _view.PlayerBar.Initialize(player, reward, _playerMasterModel.PlayerLevelStatusMasters);
    }

    void InitializeClearedMissions()
    {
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

    /// <summary>The winners gather, then the experience runs, then the stars are lit.</summary>
    async Task StartAnimation()
    {
        _data.PlayUnitMoveAnimation?.Invoke();
        var token = Tasks.Renew(ref _cancellationTokenSource, Gone).Token;
        await Wait.Delay(1000, token: token);
        if (Changed.RewardPlayer is { } reward && (reward.Exp > 0 || reward.Level > 0))
        {
            _view.PlayLevelUpSound();
            await _view.PlayerBar.StartAnimation(token);
            _view.StopLevelUpSound();
            if (reward.Level > 0)
                await _view.ShowRankUp(token);
        }
        await _view.ClearedMissions.StartAnimation(token);
        _cancellationTokenSource = null;
        if (_autoBattleModel.IsAutoBattle)
            _view.AutoButtonClick();
    }

    void SkipAnimation()
    {
        _cancellationTokenSource!.Cancel();
        _cancellationTokenSource = null;
        _view.PlayerBar.SkipAnimation();
        _view.StopLevelUpSound();
        _view.ClearedMissions.AllAnimationSkip();
    }

    async Task ShowRewardItems()
    {
        _endRewardDialog = true;
        if (Changed.QuestResults.Count > 0)
        {
            var data = new BattleResultRewardItemDialogData { ResponseData = Changed };
            var (dialog, _) = await _dialogManager.Show(data, BattleResultRewardItemDialogPresenter.Template);
            _dialogManager.Hide(dialog);
        }
        // New units and seals are greeted, and titles handed over.
        _rewardEffectCallDialogModel.SetRewardData(Changed, kind: RewardEffectCallDialogModel.Kind.Battle);
        var (presentation, _) = await _dialogManager.Show(_rewardEffectCallDialogModel);
        _dialogManager.Hide(presentation);
        if (!_autoBattleModel.IsAutoBattle)
            _waitEndCommand.Send(ButtonMode.BUNDLE_DENY);
        else if (!_autoBattleModel.IsAutoBattleAgain())
            StopAutoBattle(EndLimit);
        else if (IsTower && !IsFreeFloor)
            StopAutoBattle(EndLimit, "階数制限のある階に到達したため\n自動踏破を停止します");
        else
            OnClickNextButton();
    }

    void StopAutoBattle(string messageName, string? message = null)
    {
        _autoBattleModel.SetIsAutoBattle(false);
        var data = GetSimpleMessageDialogData(messageName)!;
        data.MessageText = message ?? data.OriginMessage;
        ShowSimpleDialog(data).Forget();
    }

    async Task StartDamageRanking()
    {
        _view.DamageRankingResult.Initialize(_damageRankingSceneModel.CurrentDamageValue);
        _data.PlayUnitMoveAnimation?.Invoke();
        await Wait.Delay(1000, token: Gone);
        _view.DamageRankingResult.DrumRollCurrentDamage(Finish.CurrentBattleScore);
        _damageRankingSceneModel.SetCurrentDamageValue(Math.Max(_damageRankingSceneModel.CurrentDamageValue, Finish.CurrentBattleScore));
    }

    async Task StartScores()
    {
        var battle = Finish.AllOutBattle;
        _view.AllOutBattleResult.Initialize(_allOutBattleModel.CurrentTotalScore, canShowNewRecord: true, battle.MockBattle);
        _data.PlayUnitMoveAnimation?.Invoke();
        await Wait.Delay(1000, token: Gone);
        await _view.AllOutBattleResult.PlayDrumRollScore(battle.ScoreDetail);
    }

    // --- buttons

    void OnClickNextButton()
    {
        if (IsAllOutOver && !_view.AllOutBattleResult.IsEndAnimation)
            _view.AllOutBattleResult.AnimationSkip(Finish.AllOutBattle.ScoreDetail);
        else if (!IsWin || _endRewardDialog || IsAllOutOver)
            _waitEndCommand.Send(ButtonMode.BUNDLE_DENY);
        else if (HasDamageScore && !_view.DamageRankingResult.IsEndAnimation)
            _view.DamageRankingResult.AnimationSkip();
        else if (HasDamageScore)
            _waitEndCommand.Send(ButtonMode.BUNDLE_DENY);
        else if (_cancellationTokenSource is null)
            ShowRewardItems().Forget();
        else
            SkipAnimation();
    }

    void OnClickReportButton()
    {
        _damageDetailDialogModel.SelectTab = BattleResultDamageDetailDialogData.Tab.GiveDamage;
        ShowDialog(
            new BattleResultDamageDetailDialogData { BattleReport = Finish.BattleReport },
            BattleResultDamageDetailDialogPresenter.Template
        );
    }

    protected override void OnDestroyed() => _cancellationTokenSource?.Cancel();
}

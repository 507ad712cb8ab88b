/*
 * Fills the panel of the selected tower floor and redraws it when the selection or the server's
 * tower data changes. Initialize does the one-time work and subscribes; SetInfoView then redraws
 * whatever depends on the floor, from the title to the enemies and rewards. Tower, master and
 * level aren't stored here but read from the scene model on each access, so a tower with a master
 * has to be selected before Initialize is called.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Tells what waits on the selected floor and what it gives, and whether it can be started.</summary>
public sealed partial class TowerLevelDetailPresenter : BasePresenter
{
    [Inject]
    readonly TowerSceneModel _sceneModel;

    [Inject]
    readonly EnemyGroupMasterModel _enemyGroupMasterModel;

    [Inject]
    readonly EnemyUnitMasterModel _enemyUnitMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly EnemyDetailDialogModel _enemyDetailDialogModel;

    [Inject]
    readonly TowerMissionRewardDialogModel _missionDialogModel;

    [Inject]
    readonly QuestContents _questContents;

    [Inject]
    readonly QuestStarter _questStarter;

    readonly TowerLevelDetailView _view = new();

    public TowerLevelDetailPresenter() => _view.Object.Add(this);

    public SharePrologueRereadButtonPresenter PrologueButton => _view.PrologueButton;

    TowerDTO Tower => _sceneModel.SelectedTower!;
    TowerMaster Master => Tower.Master!;
    int Level => _sceneModel.SelectedLevel;

    /// <summary>Whether the plate above the last floor is selected.</summary>
    bool IsTop => Master.MaxLevel > 0 && Level > Master.MaxLevel;

    /// <summary>A floor that was won can't be played again, but its story can be read again.</summary>
    bool IsReplay => Level < Tower.CurrentLevel && _sceneModel.QuestMaster is { } quest && _questStarter.StoriesOf(quest.Code).Count > 0;

    public void Initialize()
    {
        SubscribeButtons();
        _view.SetTowerLook(Master.TowerNamePlateAssetName, Master.TowerTopBottomBorderAssetName).Forget();
        _view.MissionBadge.Initialize(Master.Code);
        _sceneModel.TowerModel.ServerChangedObservable.Subscribe(_ => SetInfoView()).AddTo(this);
        _sceneModel.SelectedLevelObservable.Subscribe(_ => SetInfoView()).AddTo(this);
    }

    void SetInfoView()
    {
        // isCurrent also excludes the top plate. With 50 floors all won, CurrentLevel can be 51,
        // which equals the plate's level, yet there is nothing to recover or to fight
        // automatically there.
        var (isFree, isCurrent, limit) = (Tower.IsFreeClearLevel(), Level == Tower.CurrentLevel && !IsTop, Master.DailyClearLimitCount);
        _view.SetTitleText($"{Master.Name} - {Level}階");
        // Stops at 0, since more clears than the limit, such as 4 of 3, would otherwise show -1
        // left.
        _view.SetDailyCount(!isFree, Math.Max(0, limit - Tower.DailyClearCount), limit);
        // Counts no recovery items where clears are free, so the recovery button can't become
        // usable there.
        var recoveries = isFree ? 0 : RecoverItemCount();
        _view.SetStatusRecoverButton(Tower.DailyClearCount >= limit, recoveries >= 1 && isCurrent, recoveries);
        _view.SetAutoBattleToggle(_sceneModel.IsOnAutoBattleToggle, isFree && Master.CanAuto && isCurrent);

        var quest = IsTop ? null : _sceneModel.QuestMaster;
        // A replay skips IsEnableStart, but not the period. Without a quest, as on the top plate,
        // the period check gives null, and null == true is false, so the button stays shut.
        _view.SetEnableStartButton((IsReplay || _sceneModel.IsEnableStart()) && quest?.CheckWithinPeriod(ServerTime.Now) == true, IsReplay);
        _view.SetTop(IsTop, Level == Tower.CurrentLevel, Master.TowerClearAssetName);
        // The code below creates new icons on each call, so those of the previous floor have to go
        // first.
        _view.ResetIcons();
        if (quest is not null)
        {
            SetEnemyInfo(quest);
            foreach (var reward in _questContents.RewardsOf(quest, _sceneModel.QuestDTO, QuestContents.Events.None, []))
                _view.CreateRewardIcon().Initialize(_sceneModel.QuestDTO, reward, knowsOnlyDropped: true);
        }
        SetNextReward();
    }

    int RecoverItemCount() =>
        _itemMasterModel.GetItemMasterByKindCode(ItemMaster.ITEM_KIND.TowerRecover, Master.Code) is { } item
            ? _sceneModel.ItemModel.GetItemByCode(item.Code)?.Quantity ?? 0
            : 0;

    void SetEnemyInfo(QuestMaster quest)
    {
        var counts = _enemyGroupMasterModel.GetMemberUnitCodeAndCountByGroupCodes(quest.EnemyGroupCodes);
        // Bosses come first, and the sort is stable, so the others keep their order. The list is
        // fixed here because the dialog gets it along with an index, and both have to match the
        // order of the icons.
        var enemies = _enemyUnitMasterModel.GetEnemyUnitMasters(counts.Keys).OrderByDescending(static enemy => enemy.IsBoss).ToList();
        foreach (var (index, enemy) in enemies.Index())
        {
            var icon = _view.CreateEnemyIcon();
            icon.Initialize(enemy, counts[enemy.Code], isEventExtend: false);
            // Bound to the icon rather than to the presenter, so that the subscription ends with
            // the icon it belongs to.
            icon.ButtonObservable.Subscribe(_ =>
                {
                    _enemyDetailDialogModel.SetData(enemies, index);
                    ShowModelDialog(_enemyDetailDialogModel);
                })
                .AddTo(icon);
        }
    }

    void SetNextReward()
    {
        var next = _missionDialogModel.MissionsAhead().FirstOrDefault();
        _view.Balloon.SetNextRewardLevel(next?.KindValue);
        // Shows only the first reward of the next mission. The list pattern fails on an empty
        // list, so no icon is created then, nor if the item has no master.
        if (
            next is not null
            && _missionDialogModel.RewardsOf(next) is [var (code, amount), ..]
            && _itemMasterModel.GetMasterByCode(code) is { } item
        )
            _view.Balloon.CreateRewardIcon().Initialize(null, new(item, amount), knowsOnlyDropped: true);
    }
}

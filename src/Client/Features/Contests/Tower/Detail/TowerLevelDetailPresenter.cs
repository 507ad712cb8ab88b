/*
 * Keeps the floor panel in step with the selected tower and floor. Initialize sets what belongs to
 * the tower, then subscribes to server changes and to the selection; both lead to SetInfoView,
 * which redraws everything from the scene model. Nothing about the floor is stored here: Tower,
 * Master and Level read the model on each use. The state of the start and recovery buttons set
 * here decides which of the handlers in the other part of the class a tap reaches.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the selected floor's enemies and rewards, and whether the player can start it.</summary>
public sealed partial class TowerLevelDetailPresenter : BasePresenter
{
    [Inject]
    readonly TowerSceneModel _sceneModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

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

    public TowerLevelDetailPresenter()
    {
        _view.Object.Add(this);
        // Must happen before a keyed dialog is shown, because ShowKeyed looks its message up by
        // key.
        _simpleMessageDialogDataList.AddRange(Messages());
    }

    /// <summary>An event's additional enemies and item, for the quests that it extends.</summary>
    public ContentsQuestExtendMaster? ContentsQuestExtendMaster { get; set; }

    public SharePrologueRereadButtonPresenter PrologueButton => _view.PrologueButton;

    /// <summary>
    /// A tower with its master must be selected before Initialize runs; neither is checked for null
    /// here.
    /// </summary>
    TowerDTO Tower => _sceneModel.SelectedTower!;
    TowerMaster Master => Tower.Master!;
    int Level => _sceneModel.SelectedLevel;

    /// <summary>Whether the plate above the last floor is selected.</summary>
    bool IsTop => Master.MaxLevel > 0 && Level > Master.MaxLevel;

    /// <summary>Whether the player can only replay the floor's story, because the floor is already won.</summary>
    bool IsReplay => Level < Tower.CurrentLevel && _sceneModel.QuestMaster is { } quest && _questStarter.StoriesOf(quest.Code).Count > 0;

    /// <summary>
    /// Call it once, after a tower is selected. The name plate, borders and badge are set only
    /// here, so they don't follow a later change of tower.
    /// </summary>
    public void Initialize()
    {
        SubscribeButtons();
        _view.SetTowerDetailTitleBG(Master.TowerNamePlateAssetName).Forget();
        _view.SetTowerTopBottomBorderObject(Master.TowerTopBottomBorderAssetName).Forget();
        _view.MissionBadge.Initialize(Master.Code);
        _sceneModel.TowerModel.ServerChangedObservable.Subscribe(_ => SetInfoView()).AddTo(this);
        _sceneModel.SelectedLevelObservable.Subscribe(_ => SetInfoView()).AddTo(this);
    }

    void SetInfoView()
    {
        // The plate above the last floor has no quest, so the enemies, rewards and period check
        // are skipped for it.
        var quest = IsTop ? null : _sceneModel.QuestMaster;
        _view.SetTitleText($"{Master.Name} - {(IsTop ? "最上階" : $"{Level}階")}");
        SetDailyLimit();
        // A replay needs no permission to battle, but the quest's period applies to both. Without
        // a quest the comparison with true fails, so the button is locked at the top.
        _view.SetEnableStartButton((IsReplay || _sceneModel.IsEnableStart()) && quest?.CheckWithinPeriod(ServerTime.Now) == true, IsReplay);
        _view.SetBaseObject(IsTop);
        // Must follow SetBaseObject, which shows the note at the top; this call then hides the
        // note if the player has got there.
        _view.SetClearImage(IsTop && Level == Tower.CurrentLevel, Master.TowerClearAssetName).Forget();
        // Both rows are emptied even without a quest, so the icons of the previous floor don't
        // remain.
        _view.ResetEnemyIcons();
        _view.ResetRewardItems();
        if (quest is not null)
        {
            SetEnemyInfo(quest);
            SetItemInfo(quest);
        }

        _view.Balloon.SetItemInfo();
    }

    /// <summary>Free floors can be climbed automatically. Above them, attempts are limited per day, and can be recovered.</summary>
    void SetDailyLimit()
    {
        // With a limit of 3 and 1 attempt used, the text is 2 of 3. Max keeps it at 0 if the count
        // ever exceeds the limit.
        var (isFree, isCurrent, limit) = (Tower.IsFreeClearLevel(), Level == Tower.CurrentLevel && !IsTop, Master.DailyClearLimitCount);
        // Free floors skip the lookup, and the 0 also hides the recovery button there.
        var recoveries = isFree ? 0 : RecoverItemCount();
        _view.SetActiveFlagClearCountTextObj(!isFree);
        _view.SetDailyClearCountText($"{Math.Max(0, limit - Tower.DailyClearCount)}");
        _view.SetDailyMaxCountText($"{limit}");
        // Enabled and visible are separate. With a limit of 3 and one item, the current floor
        // shows the button after 2 attempts, but locked; after the third it can be used.
        _view.SetStatusRecoverButton(Tower.DailyClearCount >= limit, recoveries >= 1 && isCurrent, recoveries);
        // The switch needs all three: a free floor, a tower that allows it, and the player's
        // current floor.
        _view.SetAutoBattleToggle(_sceneModel.IsOnAutoBattleToggle, isFree && Master.CanAuto && isCurrent);
    }

    /// <summary>
    /// Finds the recovery item made for this tower, then the player's stock of it. A tower without
    /// such an item and a player without any both give 0.
    /// </summary>
    int RecoverItemCount() =>
        _itemMasterModel.GetItemMasterByKindCode(ItemMaster.ITEM_KIND.TowerRecover, Master.Code) is { } item
            ? _sceneModel.ItemModel.GetItemByCode(item.Code)?.Quantity ?? 0
            : 0;

    /// <summary>
    /// The extension applies only if it is set, the quest's category is found and the row accepts
    /// both. The result has at most one entry, so callers need no null check.
    /// </summary>
    ContentsQuestExtendMaster[] ExtensionsOf(QuestMaster quest) =>
        ContentsQuestExtendMaster is { } row
        && _questMasterModel.GetQuestCategoryMasterByGroupCode(quest.QuestGroupCode) is { } category
        && row.IsFor(quest, category)
            ? [row]
            : [];

    void SetEnemyInfo(QuestMaster quest)
    {
        var enemies = _questEnemies.Of(quest, ExtensionsOf(quest));
        // The index is the enemy's position in the list that the dialog also gets, so a tap opens
        // the dialog at that enemy. The subscription belongs to the icon and ends with it at the
        // next reset.
        foreach (var (index, enemy) in enemies.EnemyUnitMasters.Index())
        {
            var icon = _view.CreateEnemyIcon();
            icon.Initialize(enemy, enemies.EnemyUnitCounts[enemy.Code], enemies.EventEnemyUnitCodes.Contains(enemy.Code));
            icon.ButtonObservable.Subscribe(_ => OnClickEnemyIconButton(enemies.EnemyUnitMasters, index)).AddTo(icon);
        }
    }

    void OnClickEnemyIconButton(IReadOnlyList<EnemyUnitMaster> enemies, int index)
    {
        _enemyDetailDialogModel.SetData(enemies, index);
        ShowModelDialog(_enemyDetailDialogModel);
    }

    /// <summary>Possible drops have no amount, and are shown once, even if several rows contain them.</summary>
    void SetItemInfo(QuestMaster quest)
    {
        // Add returns false for an equal entry, so the equality of QuestReward decides what counts
        // as the same drop. Rewards with an amount never reach the set: two rows of 5 both get an
        // icon.
        HashSet<QuestReward> drops = [];
        foreach (var reward in _questContents.RewardsOf(quest, _sceneModel.QuestDTO, new([], ExtensionsOf(quest)), []))
            if (reward.Amount > 0 || drops.Add(reward))
                _view.CreateRewardIcon().Initialize(_sceneModel.QuestDTO, reward, knowsOnlyDropped: true);
    }
}

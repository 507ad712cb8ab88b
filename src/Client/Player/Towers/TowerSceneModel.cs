using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The selected tower and floor, and what the player can do there. The list of towers and the floor screen share this.</summary>
public sealed class TowerSceneModel : BaseModel, IBackData
{
    public const int TOWER_VISIBLE_HIGHER_LEVEL = 10;
    public const int TOWER_NON_SELECTABLE_LISTITEM_NUM = 1;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly UnitPreviewModel _unitPreviewModel;

    [Inject]
    readonly AutoBattleSettingSaveModel _autoBattleSettingSaveModel;

    readonly ReactiveProperty<int> _selectedLevel = new(0);
    IReadOnlyList<TowerListChildData>? _towerListChildren;

    [Inject]
    public TowerModel TowerModel { get; private set; }

    [Inject]
    public TowerMasterModel TowerMasterModel { get; private set; }

    [Inject]
    public ItemModel ItemModel { get; private set; }

    public string SelectedTowerCode { get; private set; } = "";

    /// <summary>The floor that the next <see cref="SelectLevel"/> returns to, for example after a story; 0 for none.</summary>
    public int PrevSelectedLevel { get; set; }

    public TowerDTO? SelectedTower => TowerModel.Towers.FirstOrDefault(tower => tower.TowerCode == SelectedTowerCode);

    /// <summary>Notifies observers even if the floor stays the same.</summary>
    public int SelectedLevel
    {
        get => _selectedLevel.Value;
        set => _selectedLevel.OnNext(value);
    }

    public Observable<int> SelectedLevelObservable => _selectedLevel;

    public TowerQuestTableMaster? TowerQuestTableMaster => TowerMasterModel.GetQuestTableMaster(SelectedTowerCode, SelectedLevel);
    public QuestMaster? QuestMaster => GetCurrentTowerQuestMasterByLevel(SelectedLevel);
    public QuestDTO? QuestDTO => TowerQuestTableMaster is { } row ? _questModel.GetQuestByCode(row.QuestCode) : null;

    public bool IsOnAutoBattleToggle => SelectedTower?.Master is { } master && _autoBattleSettingSaveModel.IsTowerContains(master.Code);

    /// <summary>Whether the toggle is on and has an effect: only on free floors of a tower that allows auto battles.</summary>
    public bool IsAutoBattle => IsOnAutoBattleToggle && SelectedTower is { Master.CanAuto: true } tower && tower.IsFreeClearLevel();

    /// <summary>The rows of the floor list, highest first. They don't change until the tower is selected or entered again.</summary>
    public IReadOnlyList<TowerListChildData> TowerListChildren =>
        _towerListChildren ?? (SelectedTower is { Master: { } master } tower ? _towerListChildren = FloorsOf(tower, master) : []);

    public void SelectTower(string towerCode)
    {
        ClearModelMaster();
        SelectedTowerCode = towerCode;
        _unitPreviewModel.SetIsAdventure(false);
        _unitPreviewModel.SetPreviewSDAssetName("");
    }

    public void ClearModelMaster() => _towerListChildren = null;

    public void InitTowerSceneModel()
    {
        ClearModelMaster();
        SelectedLevel = 1;
    }

    public void SelectLevel(int level)
    {
        var chosen = PrevSelectedLevel != 0 ? PrevSelectedLevel : level;
        PrevSelectedLevel = 0;
        SelectedLevel = chosen;
    }

    public void SetPrevSelectedLevel(int level) => PrevSelectedLevel = level;

    public QuestMaster? GetCurrentTowerQuestMasterByLevel(int level) =>
        _questMasterModel.GetQuestMaster(TowerMasterModel.GetQuestTableMaster(SelectedTowerCode, level)?.QuestCode);

    public bool IsContainQuestCode(string questCode) => _questMasterModel.GetQuestMaster(questCode) is not null;

    /// <summary>Only the next floor can be started. Above the free floors, the number of attempts per day is limited.</summary>
    public bool IsEnableStart() =>
        SelectedTower is { Master: { } master } tower
        && SelectedLevel == tower.CurrentLevel
        && (master.MaxLevel <= 0 || SelectedLevel <= master.MaxLevel)
        && master.HasTriesLeft(tower);

    public void SetIsAutoBattle(bool isAutoBattle)
    {
        if (SelectedTower?.Master is not { } master)
            return;
        if (isAutoBattle)
            _autoBattleSettingSaveModel.AddTowerCode(master.Code);
        else
            _autoBattleSettingSaveModel.RemoveTowerCode(master.Code);
    }

    public Task<IReadOnlyList<QuestClearParty>> GetClearParties() => TowerModel.ClearParties(SelectedTowerCode, SelectedLevel);

    public Task<RankingDTOs> GetRanking() => TowerModel.GetRanking(SelectedTowerCode);

    /// <summary>Spends an item to restore the day's attempts.</summary>
    public async Task Recover()
    {
        var answer = await TowerModel.Recover(SelectedTowerCode);
        ItemModel.UpdateItems(answer.Items);
        TowerModel.UpdateTowers(answer.Towers);
    }

    static List<TowerListChildData> FloorsOf(TowerDTO tower, TowerMaster master)
    {
        var current = tower.CurrentLevel;
        var topPlate = master.MaxLevel is 0 or -1 ? 0 : master.MaxLevel + 1;
        var highest = current + TOWER_VISIBLE_HIGHER_LEVEL + TOWER_NON_SELECTABLE_LISTITEM_NUM;
        return
        [
            .. Enumerable
                .Range(1, topPlate == 0 ? highest : Math.Min(highest, topPlate + 1))
                .Reverse()
                .Select(level => new TowerListChildData
                {
                    Level = level,
                    Cleared = level < current,
                    Closed = level > current,
                    Selectable = level <= current + TOWER_VISIBLE_HIGHER_LEVEL,
                    BgSpriteName = level == topPlate ? master.TowerEndPlateAssetName : master.TowerLoopPlateAssetName,
                    MaxLevel = topPlate,
                }),
        ];
    }

    PrevSceneRequiredData IBackData.Record() => new(null, SelectedTower);

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        if (data.Tower is not { } tower)
            return false;
        SelectTower(tower.TowerCode);
        SelectedLevel = SelectedTower?.CurrentLevel ?? 1;
        return true;
    }
}

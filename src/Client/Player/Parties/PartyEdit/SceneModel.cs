using Tarvo.Model.Master;

namespace Tarvo.Model.PartyEdit;

/// <summary>
/// The battle that the party editor prepares for. A screen that leads to the editor first sets the quest, then its tower, tournament or
/// record. They stay set until the next screen changes them.
/// </summary>
public sealed class SceneModel : BaseModel
{
    public enum STATUS
    {
        /// <summary>The formation is shown, and a battle can start.</summary>
        Default = 0,

        /// <summary>A place has been selected, and the list of units is open.</summary>
        Edit = 1,

        /// <summary>The player is choosing the squads' leaders.</summary>
        Leader = 2,
    }

    const float FastTimeScale = 1.5f;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly BattleConfigModel _battleConfigModel;

    readonly ReactiveProperty<STATUS> _currentStatus = new(STATUS.Default);

    public STATUS CurrentStatus => _currentStatus.Value;
    public Observable<STATUS> OnCurrentStatusObservable => _currentStatus;

    public QuestMaster? QuestMaster { get; private set; }

    /// <summary>The player's record; null for a tower, and for a quest that was never opened.</summary>
    public QuestDTO? Quest { get; private set; }
    public TowerDTO? Tower { get; private set; }
    public int TowerLevel { get; private set; }
    public int TournamentLevel { get; private set; }

    /// <summary>Whether the screen has been set up, so that its components can fill themselves.</summary>
    public bool ModelInitialized { get; set; }

    public IReadOnlyList<QuestRuleMaster> QuestRuleMasters { get; set; } = [];

    /// <summary>Whether the quest has its own limit for the total cost of all units.</summary>
    public bool HasCostLimitRule { get; set; }

    /// <summary>The quest's own cost limit; 0 for none.</summary>
    public int RuleCostLimit => HasCostLimitRule ? QuestRuleMasters.FirstOrDefault(IsCostLimit)?.KindAmount ?? 0 : 0;

    public bool IsAccel => _battleConfigModel.BattleConfigDTO.CurrentTimeScale == FastTimeScale;
    public bool IsAutoSpecialAbility => _battleConfigModel.BattleConfigDTO.AutoSpecialAbility;

    public void UpdateStatus(STATUS status) => _currentStatus.Value = status;

    public void SetQuestMaster(QuestMaster? questMaster)
    {
        (Tower, TowerLevel, TournamentLevel) = (null, 0, 0);
        QuestMaster = questMaster;
        QuestRuleMasters = questMaster is null ? [] : _questMasterModel.GetRuleMasters(questMaster.RuleCodes);
        HasCostLimitRule = QuestRuleMasters.Any(IsCostLimit);
    }

    public void SetQuest(QuestDTO? quest) => (Tower, TowerLevel, TournamentLevel, Quest) = (null, 0, 0, quest);

    public void SetTowerQuestDTO(TowerDTO towerDTO, int towerLevel) =>
        (Quest, Tower, TowerLevel, TournamentLevel) = (null, towerDTO, towerLevel, 0);

    public void SetTournament(QuestDTO? quest, int tournamentLevel) =>
        (Tower, TowerLevel, Quest, TournamentLevel) = (null, 0, quest, tournamentLevel);

    public void UpdateInitialized(bool initialized) => ModelInitialized = initialized;

    public void UpdateAccel(bool accel) => _battleConfigModel.SetCurrentTimeScale(accel ? FastTimeScale : 1);

    public void UpdateAutoSpecialAbility(bool on) => _battleConfigModel.SetAutoSpecialAbility(on);

    static bool IsCostLimit(QuestRuleMaster rule) => rule.Kind == QuestEnum.RULE_KIND.TOTAL_COST_BELOW;
}

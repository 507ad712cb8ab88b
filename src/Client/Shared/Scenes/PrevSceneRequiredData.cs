namespace Tarvo.Shared;

/// <summary>What a screen that was left needs to be shown again. Each screen fills only what it needs.</summary>
public sealed class PrevSceneRequiredData
{
    public QuestCategoryMaster? QuestCategoryMaster { get; init; }
    public QuestGroupMaster? QuestGroupMaster { get; init; }
    public QuestStageMaster? QuestStageMaster { get; init; }
    public QuestMaster? QuestMaster { get; private set; }
    public EventMaster? EventMaster { get; init; }
    public EventSectionMaster? EventSectionMaster { get; init; }
    public AllOutBattleMaster? AllOutBattleMaster { get; init; }
    public PartyDTO? Party { get; init; }
    public TowerDTO? Tower { get; private set; }
    public string AssetName { get; init; } = "";

    /// <summary>Of the shop or the gacha that was chosen.</summary>
    public string ChosenCode { get; init; } = "";

    /// <summary>The where-to-get lookup: whether to open it again, the item, the amount needed.</summary>
    public (bool ReOpen, ItemMaster? Item, int Amount) ReverseLookupData { get; init; }

    /// <summary>Each puts back what one of the screen's models noted for itself.</summary>
    public IReadOnlyList<Action> Kept { get; set; } = [];
    public BattlePassMaster? BattlePassMaster { get; init; }
    public bool IsEventBattlePass { get; init; }
    public TournamentMaster? TournamentMaster { get; init; }
    public int TournamentLevel { get; init; }
    public QuestDTO? Quest { get; init; }

    public PrevSceneRequiredData() { }

    public PrevSceneRequiredData(QuestMaster? questMaster, TowerDTO? tower = null) => (QuestMaster, Tower) = (questMaster, tower);

    public void UpdatePrevSceneQuestMaster(QuestMaster questMaster) => QuestMaster = questMaster;

    public void UpdatePrevSceneTowerDTO(TowerDTO towerDTO) => Tower = towerDTO;
}

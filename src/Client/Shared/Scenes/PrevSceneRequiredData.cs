namespace Tarvo.Shared;

/// <summary>The state of a screen on the way back. Each screen fills only what it needs.</summary>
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

    /// <summary>The code of the chosen shop or gacha.</summary>
    public string ChosenCode { get; init; } = "";

    /// <summary>The state of the reverse lookup: whether to open it again, the item, and the amount needed.</summary>
    public (bool ReOpen, ItemMaster? Item, int Amount) ReverseLookupData { get; init; }

    /// <summary>Each restores the state that one of the screen's models has saved.</summary>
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

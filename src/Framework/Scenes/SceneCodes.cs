namespace Mirel.MVRP;

/// <summary>
/// Every screen of the game. The names are also the names of scenes, and the keys of whatever belongs to a screen. Players' filters are
/// saved by number, so add new ones at the end.
/// </summary>
public enum SceneCodes
{
    Title,
    Home,
    Download,
    SealPictorialBook,
    UnitList,
    PartyEdit,
    QuestList,
    SealList,
    MainQuestList,
    MainQuest,
    Shop,
    LoginBonus,
    Gacha,
    ElementQuestList,
    ElementQuest,
    TipsList,
    ItemList,
    Battle,
    Scenario,
    EventMap,
    DamageRanking,
    GachaResult,
    DirectionBattle,
    Tower,
    TowerDetail,
    AssetTest,
    EXBossQuest,
    AllOutBattleChallenge,
    AllOutBattle,
    BattlePass,
    PerkGrant,
    Tournament,
    Journey,
    MiniGameTop,
    MiniGame,
}

/*
 * Links each screen to a help page through attributes on TYPE. ID names the help entry, SCENE_CODE
 * the screen, and IS_CATEGORY tells whether the entry is a whole category (1) or a single page
 * (0). With these, code can go from a screen to its member and from there to the entry to open.
 * The attributes are optional, so a reader must cope with members that lack one.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>The help page of each screen.</summary>
public static class SceneHelpEnum
{
    public enum TYPE
    {
        /// <summary>
        /// Has neither SCENE_CODE nor IS_CATEGORY, and as 0 it is also the default value.
        /// </summary>
        [EnumObjectValue("ID", "")]
        Other = 0,

        /// <summary>
        /// IS_CATEGORY is an int, not a bool, and has to agree with the ID: the entries here with 1
        /// have IDs that begin with "help-cat", those with 0 have "help" and four digits.
        /// </summary>
        [EnumObjectValue("ID", "help-cat6"), EnumObjectValue("SCENE_CODE", "SealPictorialBook"), EnumObjectValue("IS_CATEGORY", 1)]
        SealPictorialBook = 1,

        [EnumObjectValue("ID", "help-cat4"), EnumObjectValue("SCENE_CODE", "UnitList"), EnumObjectValue("IS_CATEGORY", 1)]
        UnitList = 2,

        [EnumObjectValue("ID", "help-cat11"), EnumObjectValue("SCENE_CODE", "PartyEdit"), EnumObjectValue("IS_CATEGORY", 1)]
        PartyEdit = 3,

        [EnumObjectValue("ID", "help-cat7"), EnumObjectValue("SCENE_CODE", "QuestList"), EnumObjectValue("IS_CATEGORY", 1)]
        QuestList = 4,

        [EnumObjectValue("ID", "help-cat5"), EnumObjectValue("SCENE_CODE", "SealList"), EnumObjectValue("IS_CATEGORY", 1)]
        SealList = 5,

        /// <summary>
        /// The list of main quests opens a single page, while MainQuest below opens a whole
        /// category; ElementQuestList and ElementQuest are paired the same way.
        /// </summary>
        [EnumObjectValue("ID", "help0801"), EnumObjectValue("SCENE_CODE", "MainQuestList"), EnumObjectValue("IS_CATEGORY", 0)]
        MainQuestList = 6,

        [EnumObjectValue("ID", "help-cat8"), EnumObjectValue("SCENE_CODE", "MainQuest"), EnumObjectValue("IS_CATEGORY", 1)]
        MainQuest = 7,

        [EnumObjectValue("ID", "help-cat14"), EnumObjectValue("SCENE_CODE", "Shop"), EnumObjectValue("IS_CATEGORY", 1)]
        Shop = 8,

        [EnumObjectValue("ID", "help-cat13"), EnumObjectValue("SCENE_CODE", "Gacha"), EnumObjectValue("IS_CATEGORY", 1)]
        Gacha = 9,

        [EnumObjectValue("ID", "help0901"), EnumObjectValue("SCENE_CODE", "ElementQuestList"), EnumObjectValue("IS_CATEGORY", 0)]
        ElementQuestList = 10,

        [EnumObjectValue("ID", "help-cat9"), EnumObjectValue("SCENE_CODE", "ElementQuest"), EnumObjectValue("IS_CATEGORY", 1)]
        ElementQuest = 11,

        [EnumObjectValue("ID", "help0305"), EnumObjectValue("SCENE_CODE", "TipsList"), EnumObjectValue("IS_CATEGORY", 0)]
        TipsList = 12,

        [EnumObjectValue("ID", "help1001"), EnumObjectValue("SCENE_CODE", "EventMap"), EnumObjectValue("IS_CATEGORY", 0)]
        EventMap = 13,

        [EnumObjectValue("ID", "help1801"), EnumObjectValue("SCENE_CODE", "Tower"), EnumObjectValue("IS_CATEGORY", 0)]
        Tower = 14,

        /// <summary>
        /// Shares "help1801" with Tower, so an ID does not identify one member; look up by
        /// SCENE_CODE or by the member instead.
        /// </summary>
        [EnumObjectValue("ID", "help1801"), EnumObjectValue("SCENE_CODE", "TowerDetail"), EnumObjectValue("IS_CATEGORY", 0)]
        TowerDetail = 15,

        [EnumObjectValue("ID", "help1002"), EnumObjectValue("SCENE_CODE", "DamageRanking"), EnumObjectValue("IS_CATEGORY", 0)]
        DamageRanking = 16,

        [EnumObjectValue("ID", "help-cat17"), EnumObjectValue("SCENE_CODE", "ItemList"), EnumObjectValue("IS_CATEGORY", 1)]
        ItemList = 17,

        /// <summary>
        /// Without a SCENE_CODE, as with COIN below, so a search by scene code cannot find it;
        /// callers have to name the member directly.
        /// </summary>
        [EnumObjectValue("ID", "help1107"), EnumObjectValue("IS_CATEGORY", 0)]
        DeckEdit = 18,

        [EnumObjectValue("ID", "help1402"), EnumObjectValue("IS_CATEGORY", 0)]
        COIN = 19,

        [EnumObjectValue("ID", "help1004"), EnumObjectValue("SCENE_CODE", "CampaignMap"), EnumObjectValue("IS_CATEGORY", 0)]
        CampaignMap = 20,

        [EnumObjectValue("ID", "help0705"), EnumObjectValue("SCENE_CODE", "RecollectionQuest"), EnumObjectValue("IS_CATEGORY", 0)]
        RecollectionQuest = 21,

        [EnumObjectValue("ID", "help1901"), EnumObjectValue("SCENE_CODE", "EXBossQuest"), EnumObjectValue("IS_CATEGORY", 0)]
        EXBossQuest = 22,

        /// <summary>
        /// The scene code is "AllOutBattleChallenge", not the member name. The other scene codes in
        /// this enum equal their member names, so don't derive the code from the name.
        /// </summary>
        [EnumObjectValue("ID", "help1005"), EnumObjectValue("SCENE_CODE", "AllOutBattleChallenge"), EnumObjectValue("IS_CATEGORY", 0)]
        AllOutBattle = 23,

        [EnumObjectValue("ID", "help-cat-bp"), EnumObjectValue("SCENE_CODE", "BattlePass"), EnumObjectValue("IS_CATEGORY", 1)]
        BattlePass = 24,

        [EnumObjectValue("ID", "help0421"), EnumObjectValue("SCENE_CODE", "PerkGrant"), EnumObjectValue("IS_CATEGORY", 0)]
        PerkGrant = 25,

        [EnumObjectValue("ID", "help0422"), EnumObjectValue("SCENE_CODE", "Tournament"), EnumObjectValue("IS_CATEGORY", 0)]
        Tournament = 26,

        [EnumObjectValue("ID", "help-cat-journey"), EnumObjectValue("SCENE_CODE", "Journey"), EnumObjectValue("IS_CATEGORY", 1)]
        Journey = 27,
    }
}

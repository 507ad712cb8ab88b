/*
 * Numbers the occasions for tips dialogs. NONE is -1 and nothing has 0, so an unset TIPS_KIND is
 * not NONE and must be assigned explicitly. The number 11 is free, so counting upwards doesn't
 * reach members alone.
 */
namespace Tarvo.Data.Enum.Share;

/// <summary>When a tips dialog opens.</summary>
public static class TipsEnum
{
    public enum TIPS_KIND
    {
        NONE = -1,
        Normal = 1,
        Event = 2,
        LimitedTime = 3,
        HardFirst = 4,
        UnitListFirst = 5,
        CollectionBonusFirst = 6,
        DamageRankingFirst = 7,
        TowerFirst = 8,
        Campaign = 9,
        Recollection = 10,
        AllOutBattle = 12,
        EXBossQuest = 13,
        BondLevel = 14,
        ItemBoxForBoostReinforce = 15,
        PartyEditAce = 16,
        QuestBuffFirst = 17,
        BattlePass = 18,
        EventBattlePass = 19,
        PerkGrant = 20,
        Tournament = 21,
        MiniGame = 22,
        Journey = 23,
    }
}

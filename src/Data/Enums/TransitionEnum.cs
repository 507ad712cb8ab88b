/*
 * Numbers the destinations that a tap can lead to. None is 0, so an unset TYPE leads nowhere. The
 * numbers are written out, so a new destination can be added without shifting the values of the
 * others.
 */
namespace Tarvo.Data.Enum.Shared;

/// <summary>Where a tap on a banner or notice leads.</summary>
public static class TransitionEnum
{
    public enum TYPE
    {
        None = 0,
        Webview = 1,
        Browser = 2,
        Shop = 3,
        Payment = 4,
        Gacha = 5,
        Event = 6,
        Story = 7,
        MainQuestList = 8,
        ElementQuest = 9,
        WebviewWithToken = 10,
        MainQuestGroup = 11,
        Unit = 12,
        Seal = 13,
        QuestTop = 14,
        Profile = 15,
        AccountLinkage = 16,
        QuestGroupList = 17,
        TowerTop = 18,
        TowerDetail = 19,
        BattlePassPayment = 20,
        BattlePass = 21,
        PerkGrant = 22,
        OpenWebviewWithJwtToken = 23,
    }
}

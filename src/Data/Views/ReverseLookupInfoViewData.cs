namespace Tarvo.Data.Shared;

/// <summary>Where something can be had.</summary>
public enum PLACE_KIND
{
    QUEST = 0,
    STAR = 1,
    SHOP = 2,
    GACHA = 3,
    EXBossQuest = 4,
}

/// <summary>One line of the list that tells where something can be had.</summary>
public sealed class ReverseLookupInfoViewData
{
    public PLACE_KIND PlaceKind { get; set; }
    public string Name { get; set; } = "";
    public string KindCode { get; set; } = "";
    public bool IsActive { get; set; }
    public bool IsFirstTime { get; set; }
}

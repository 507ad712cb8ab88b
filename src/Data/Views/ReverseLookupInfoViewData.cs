namespace Tarvo.Data.Shared;

/// <summary>One line of the list that tells where something can be had.</summary>
public sealed class ReverseLookupInfoViewData
{
    public PLACE_KIND PlaceKind { get; set; }
    public string Name { get; set; } = "";
    public string KindCode { get; set; } = "";
    public bool IsActive { get; set; }
    public bool IsFirstTime { get; set; }
}

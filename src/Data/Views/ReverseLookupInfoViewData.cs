namespace Tarvo.Data.Shared;

/// <summary>A line in the list of places where an item can be obtained.</summary>
public sealed class ReverseLookupInfoViewData
{
    public PLACE_KIND PlaceKind { get; set; }
    public string Name { get; set; } = "";
    public string KindCode { get; set; } = "";
    public bool IsActive { get; set; }
    public bool IsFirstTime { get; set; }
}

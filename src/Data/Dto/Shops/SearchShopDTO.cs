namespace Tarvo.Data.DTO;

/// <summary>A shop that was found.</summary>
public sealed class SearchShopDTO : Record
{
    public string Code { get; set; } = "";
    public string Name { get; set; } = "";
}

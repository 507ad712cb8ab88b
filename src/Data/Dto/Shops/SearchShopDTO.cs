namespace Tarvo.Data.DTO;

/// <summary>A shop in the search results.</summary>
public sealed class SearchShopDTO : Record
{
    public string Code { get; set; } = "";
    public string Name { get; set; } = "";
}

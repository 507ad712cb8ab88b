namespace Tarvo.Data.DTO;

/// <summary>The result of a search for shops that sell an item.</summary>
public sealed class SearchShopDTOs : Record
{
    public IReadOnlyList<SearchShopDTO> ShopSearchResult { get; set; } = [];
}

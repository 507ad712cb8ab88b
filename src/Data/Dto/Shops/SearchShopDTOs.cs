namespace Tarvo.Data.DTO;

/// <summary>The answer to a search for the shops that sell something.</summary>
public sealed class SearchShopDTOs : Record
{
    public IReadOnlyList<SearchShopDTO> ShopSearchResult { get; set; } = [];
}

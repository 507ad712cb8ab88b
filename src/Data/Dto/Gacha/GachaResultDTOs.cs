/*
 * Exposes what a draw or exchange changed in the player's data, next to the result to present. The
 * properties are read-through views of UserDataDTO and RewardDTO, and null where the section is
 * missing.
 */
namespace Tarvo.Data.DTO;

/// <summary>The response to a draw or a ceiling exchange.</summary>
public sealed class GachaResultDTOs : ResponseBaseDTO
{
    public IReadOnlyList<GachaDTO>? Gacha => UserDataDTO?.Gachas;
    public IReadOnlyList<GachaCeilingDTO>? GachaCeilings => UserDataDTO?.GachaCeilings;
    public IReadOnlyList<GachaCeilingItemDTO>? GachaCeilingItems => UserDataDTO?.GachaCeilingItems;
    public IReadOnlyList<ItemDTO>? Items => UserDataDTO?.Items;
    public IReadOnlyList<SealDTO>? Seals => UserDataDTO?.Seals;
    public CollectionBookDTO? CollectionBook => UserDataDTO?.CollectionBook;
    public IReadOnlyList<UnitDTO>? Units => UserDataDTO?.Units;
    public GemDTO? Gem => UserDataDTO?.Gem;
    /// <summary>
    /// Shares its type with CeilingResults; a caller tells a draw from an exchange by which of the
    /// two isn't null.
    /// </summary>
    public GachaResultDTO? GachaResults => RewardDTO?.GachaResults;
    public GachaResultDTO? CeilingResults => RewardDTO?.CeilingResults;
}

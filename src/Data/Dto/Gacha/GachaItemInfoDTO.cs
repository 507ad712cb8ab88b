namespace Tarvo.Data.DTO;

/// <summary>A list of items around a draw.</summary>
public sealed class GachaItemInfoDTO : Record
{
    public IReadOnlyList<ItemDTO> Items { get; init; } = [];
}

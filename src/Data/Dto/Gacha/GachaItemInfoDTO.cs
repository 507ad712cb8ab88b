namespace Tarvo.Data.DTO;

/// <summary>The items that a draw cost or added.</summary>
public sealed class GachaItemInfoDTO : Record
{
    public IReadOnlyList<ItemDTO> Items { get; init; } = [];
}

namespace Tarvo.Server.State;

/// <summary>What the player owns and the world has no row for. It takes no part in the game, and comes back with its row.</summary>
public sealed class StraysSection
{
    public List<UnitDTO> Units { get; set; } = [];
    public List<SealDTO> Seals { get; set; } = [];
    public List<ItemDTO> Items { get; set; } = [];
    public List<PresentDTO> Presents { get; set; } = [];
}

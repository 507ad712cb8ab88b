namespace Tarvo.Server.State;

/// <summary>The player's belongings without a row in the tables. They are out of the game until their row returns.</summary>
public sealed class StraysSection
{
    public List<UnitDTO> Units { get; set; } = [];
    public List<SealDTO> Seals { get; set; } = [];
    public List<ItemDTO> Items { get; set; } = [];
    public List<PresentDTO> Presents { get; set; } = [];
}

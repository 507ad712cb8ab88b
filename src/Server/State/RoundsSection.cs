namespace Tarvo.Server.State;

/// <summary>Game days on which the player has played and that aren't closed yet: the present one, and any that are still to come.</summary>
public sealed class RoundsSection
{
    public List<DateOnly> OpenDays { get; set; } = [];
}

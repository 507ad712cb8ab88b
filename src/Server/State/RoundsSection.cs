namespace Tarvo.Server.State;

/// <summary>Game days on which the player was here and that nobody has closed yet: the present one, and any that still lie ahead.</summary>
public sealed class RoundsSection
{
    public List<DateOnly> OpenDays { get; set; } = [];
}

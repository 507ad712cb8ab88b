namespace Tarvo.Server.State;

/// <summary>The player's profile for others. Name, level and the like are filled in when a client requests it.</summary>
public sealed class ProfileSection
{
    public ProfileDTO Profile { get; set; } = new();
    public EmblemPointDTO Emblem { get; set; } = new();
}

namespace Tarvo.Server.State;

/// <summary>What others see of the player. Name, level and the like are filled in when the profile is asked for.</summary>
public sealed class ProfileSection
{
    public ProfileDTO Profile { get; set; } = new();
    public EmblemPointDTO Emblem { get; set; } = new();
}

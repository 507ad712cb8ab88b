namespace Tarvo.Server.State;

/// <summary>How many presents the player has had of each run of them, by bonus and its start.</summary>
public sealed class LoginBonusesSection
{
    public ByTime<int> Counts { get; set; } = [];
}

namespace Tarvo.Server.State;

/// <summary>How many presents the player has had from each login bonus, by bonus and its start.</summary>
public sealed class LoginBonusesSection
{
    public ByTime<int> Counts { get; set; } = [];
}

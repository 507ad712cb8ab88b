namespace Tarvo.Server.State;

/// <summary>How far the player is in each run of daily presents.</summary>
public sealed class LoginBonusesSection
{
    public DateOnly Day { get; set; }

    /// <summary>The last day received, by bonus.</summary>
    public Dictionary<string, int> Received { get; set; } = [];
}

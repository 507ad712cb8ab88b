using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>Level, name and stamina. Stamina is stored as of one moment, and recovers from there.</summary>
public sealed class PlayerSection
{
    public string Name { get; set; } = "";
    public int Level { get; set; } = 1;
    public int Exp { get; set; }
    public string LastMainQuestCode { get; set; } = "";
    public DateTimeOffset? FinishedTutorialAt { get; set; }

    public int Stamina { get; set; }
    public DateTimeOffset StaminaSince { get; set; }

    public int StaminaAt(DateTimeOffset now)
    {
        if (Stamina >= GameRules.NaturalStamina || now <= StaminaSince)
            return Stamina;
        var steps = (now - StaminaSince).Ticks / GameRules.StaminaInterval.Ticks;
        return (int)Math.Min(GameRules.NaturalStamina, Stamina + steps * GameRules.StaminaStep);
    }

    /// <summary>When stamina next recovers by a step. With full stamina, one interval from now.</summary>
    public DateTimeOffset NextRecoveryAt(DateTimeOffset now)
    {
        if (Stamina >= GameRules.NaturalStamina || now <= StaminaSince)
            return now + GameRules.StaminaInterval;
        var steps = (now - StaminaSince).Ticks / GameRules.StaminaInterval.Ticks;
        return StaminaSince + (steps + 1) * GameRules.StaminaInterval;
    }

    /// <summary>Keeps stamina recovering after the clock was set back, which would otherwise pause it until the old time.</summary>
    public void KeepRecovering(DateTimeOffset now) => StaminaSince = StaminaSince > now ? now : StaminaSince;

    /// <summary>Adds stamina, or takes it if the amount is negative. The current recovery step continues.</summary>
    public void AddStamina(int amount, DateTimeOffset now)
    {
        var next = NextRecoveryAt(now);
        var wasFull = StaminaAt(now) >= GameRules.NaturalStamina;
        Stamina = Math.Clamp(StaminaAt(now) + amount, 0, GameRules.MaxStamina);
        StaminaSince = wasFull ? now : next - GameRules.StaminaInterval;
    }
}

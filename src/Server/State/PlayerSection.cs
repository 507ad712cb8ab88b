using Tarvo.Server.World;

namespace Tarvo.Server.State;

/// <summary>Level, name and stamina. Stamina is stored as it was at one moment and grows by itself from there.</summary>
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

    /// <summary>With full stamina this is simply the next time a step would come.</summary>
    public DateTimeOffset NextRecoveryAt(DateTimeOffset now)
    {
        if (Stamina >= GameRules.NaturalStamina || now <= StaminaSince)
            return now + GameRules.StaminaInterval;
        var steps = (now - StaminaSince).Ticks / GameRules.StaminaInterval.Ticks;
        return StaminaSince + (steps + 1) * GameRules.StaminaInterval;
    }

    /// <summary>After the machine's clock was set back, recovery doesn't stand still until the old time has come again.</summary>
    public void KeepRecovering(DateTimeOffset now) => StaminaSince = StaminaSince > now ? now : StaminaSince;

    /// <summary>Gives or takes stamina; the step of recovery under way goes on.</summary>
    public void AddStamina(int amount, DateTimeOffset now)
    {
        var next = NextRecoveryAt(now);
        var wasFull = StaminaAt(now) >= GameRules.NaturalStamina;
        Stamina = Math.Clamp(StaminaAt(now) + amount, 0, GameRules.MaxStamina);
        StaminaSince = wasFull ? now : next - GameRules.StaminaInterval;
    }
}

using Tarvo.Server.Content;

namespace Tarvo.Server.Battle;

/// <summary>An ability in somebody's hands, and how long it rests after use.</summary>
sealed class Technique(GameWorld world, string code)
{
    public ActiveAbilityMaster Row { get; } =
        world.Find<ActiveAbilityMaster>(code) ?? throw new InvalidOperationException($"No ability {code}.");

    public IReadOnlyList<ActiveAbilityEffectMaster> Effects { get; } =
        world.Of<ActiveAbilityEffectMaster>(row => row.ActiveAbilityCode, code);

    public string Code => Row.Code;

    /// <summary>Milliseconds until it can be used again.</summary>
    public int Rest { get; private set; }
    public bool IsReady => Rest == 0;

    public void Use() => Rest = 1000 * Row.RecastSec;

    public void Cool(int milliseconds) => Rest = Math.Max(0, Rest - milliseconds);
}

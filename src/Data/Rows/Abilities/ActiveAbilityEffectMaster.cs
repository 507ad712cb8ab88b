/*
 * Holds one effect of an ability, tied to it by ActiveAbilityCode. Its kinds are plain ints, so
 * code that compares one with an enum such as KIND has to cast.
 */
namespace Tarvo.Data.Master;

/// <summary>One effect of an active ability.</summary>
public sealed class ActiveAbilityEffectMaster : Record
{
    /// <summary>The condition that ends the effect's buff.</summary>
    public enum KIND
    {
        None = 0,
        Damage = 1,
        AttackCount = 2,
        Ratio = 3,
    }

    public string Code { get; init; } = "";
    public string ActiveAbilityCode { get; init; } = "";
    public int Kind { get; init; }
    public int TargetKind { get; init; }
    public int BuffRatio { get; init; }
    public int BuffNum { get; init; }
    public int AssetPlayType { get; init; }
    public string EffectName { get; init; } = "";
    public bool AssetFlipFlg { get; init; }
    public int CancelThreshold { get; init; }
    public int CancelConditionKind { get; init; }

    /// <summary>
    /// Fixed, not read from the data: a row gives this same name whatever its EffectName is.
    /// </summary>
    public string SubEffectName => "skill_effect_0000_6001";
}

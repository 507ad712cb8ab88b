/*
 * Describes a unit as one message reports it; SyncAllInfo lists such records, and ActionInfo uses
 * them for actor and targets. Values are set only at creation, and those a message omits keep
 * their defaults of 0, false or empty.
 */
namespace Tarvo.Data.Battle.EventInfo;

/// <summary>One unit on the field.</summary>
public sealed class UnitInfo : BaseInfo
{
    public int UnitType { get; init; }
    public int BattleIndex { get; init; }
    public int PartyIndex { get; init; }
    public int UntilNextTurn { get; init; }
    public int AtbTotalMsec { get; init; }
    public int RealHp { get; init; }
    public int RealMp { get; init; }
    public int RealBarrierHp { get; init; }
    public int MaxBarrierHp { get; init; }
    public int MaxHp { get; init; }
    public int MaxMp { get; init; }
    public string TotalBeDamage { get; init; } = "";
    public long AccumulationDamage { get; init; }
    public float ReduceSpecialPointRatio { get; init; }
    /// <summary>
    /// A BuffInfo can itself name a UnitInfo as its target, so these records can nest.
    /// </summary>
    public IReadOnlyList<BuffInfo> Buffs { get; init; } = [];
    public IReadOnlyList<AbilityInfo> AbilityInfo { get; init; } = [];
    public IReadOnlyList<AbilityInfo> SpecialAbilityInfo { get; init; } = [];
    public IReadOnlyList<EffectInfo> EffectInfos { get; init; } = [];
    public int Pos { get; init; }

    /// <summary>
    /// The key mixes underscores with a capital letter, so it is spelled out; the property can be
    /// renamed, but this string must match the message.
    /// </summary>
    [JsonPropertyName("info_unixTime_serial")]
    public long InfoUnixTimeSerial { get; init; }
    public double InfoUnixTime { get; init; }
    public bool LeaderFlag { get; init; }
    public string PassiveAbilityCode { get; init; } = "";
    public bool IsTargetLeaderSkill { get; init; }
    public IReadOnlyList<string> LinkPassiveAbilityCodes { get; init; } = [];
}

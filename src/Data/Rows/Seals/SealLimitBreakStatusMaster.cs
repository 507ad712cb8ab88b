using System.Globalization;

namespace Tarvo.Data.Master;

/// <summary>A seal's stats after a number of limit breaks.</summary>
public sealed class SealLimitBreakStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string SealCode { get; init; } = "";
    public int LimitBreakCount { get; init; }

    /// <summary>The highest level after these limit breaks.</summary>
    public int MaxLevel { get; init; }

    /// <summary>In tenths of a per cent.</summary>
    public int SpecialAbilityPoint { get; init; }

    /// <summary>Returns the bonus that the seal gives to the units that it supports in this way.</summary>
    public int SupportOf(SealStatus.SupportBonus kind) =>
        kind switch
        {
            SealStatus.SupportBonus.Offense => Offense,
            SealStatus.SupportBonus.Hp => Hp,
            SealStatus.SupportBonus.Intellect => Intellect,
            SealStatus.SupportBonus.SpecialAbilityPoint => SpecialAbilityPoint,
            _ => 0,
        };

    /// <summary>Describes the one bonus that the limit breaks give to the unit beside the seal.</summary>
    public string GetSupportText() =>
        this switch
        {
            { Hp: >= 1 } => $"前衛の HP+{Hp}",
            { Offense: >= 1 } => $"中衛の 攻撃+{Offense}",
            { Intellect: >= 1 } => $"後衛の 回復+{Intellect}",
            { SpecialAbilityPoint: >= 1 } => string.Create(CultureInfo.InvariantCulture, $"BP +{SpecialAbilityPoint / 10.0}%"),
            _ => "",
        };
}

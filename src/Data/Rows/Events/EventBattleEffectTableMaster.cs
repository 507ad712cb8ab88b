/*
 * Gives the battle bonuses of an event effect for damage dealt, damage taken and healing. Each of
 * the three is stored as whole tenths in three columns, and the ignored float properties turn them
 * into per cent. GiveDamage, TakeDamage and Heal then add the base once, the normal rate per step
 * and the extra rate per extra step. With a base of 100, a bonus of 50 and an extra of 20, four
 * steps and two extra steps give 10 + 20 + 4 = 34 per cent.
 */
namespace Tarvo.Data.Master;

/// <summary>Battle bonuses, stored in tenths: the base, the increase per limit break, and the increase beyond a seal's fourth.</summary>
public sealed class EventBattleEffectTableMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";

    [JsonPropertyName("base_give_damage")]
    public int BaseGiveDamageTenths { get; init; }

    [JsonPropertyName("bonus_give_damage")]
    public int BonusGiveDamageTenths { get; init; }

    [JsonPropertyName("bonus_give_damage_ex")]
    public int BonusGiveDamageExTenths { get; init; }

    [JsonPropertyName("base_take_damage")]
    public int BaseTakeDamageTenths { get; init; }

    [JsonPropertyName("bonus_take_damage")]
    public int BonusTakeDamageTenths { get; init; }

    [JsonPropertyName("bonus_take_damage_ex")]
    public int BonusTakeDamageExTenths { get; init; }

    [JsonPropertyName("base_heal")]
    public int BaseHealTenths { get; init; }

    [JsonPropertyName("bonus_heal")]
    public int BonusHealTenths { get; init; }

    [JsonPropertyName("bonus_heal_ex")]
    public int BonusHealExTenths { get; init; }

    /// <summary>
    /// Dividing here keeps the rows in whole numbers: 125 is read as 12.5 per cent. Callers that
    /// use the raw tenths would be ten times too high.
    /// </summary>
    [JsonIgnore]
    public float BaseGiveDamage => BaseGiveDamageTenths * 0.1f;

    [JsonIgnore]
    public float BonusGiveDamage => BonusGiveDamageTenths * 0.1f;

    [JsonIgnore]
    public float BonusGiveDamageEx => BonusGiveDamageExTenths * 0.1f;

    [JsonIgnore]
    public float BaseTakeDamage => BaseTakeDamageTenths * 0.1f;

    [JsonIgnore]
    public float BonusTakeDamage => BonusTakeDamageTenths * 0.1f;

    [JsonIgnore]
    public float BonusTakeDamageEx => BonusTakeDamageExTenths * 0.1f;

    [JsonIgnore]
    public float BaseHeal => BaseHealTenths * 0.1f;

    [JsonIgnore]
    public float BonusHeal => BonusHealTenths * 0.1f;

    [JsonIgnore]
    public float BonusHealEx => BonusHealExTenths * 0.1f;

    /// <summary>Returns the bonus in per cent for this many steps at the normal rate and at the extra rate.</summary>
    public float GiveDamage(int steps, int extraSteps) => BaseGiveDamage + BonusGiveDamage * steps + BonusGiveDamageEx * extraSteps;

    /// <inheritdoc cref="GiveDamage"/>
    public float TakeDamage(int steps, int extraSteps) => BaseTakeDamage + BonusTakeDamage * steps + BonusTakeDamageEx * extraSteps;

    /// <inheritdoc cref="GiveDamage"/>
    public float Heal(int steps, int extraSteps) => BaseHeal + BonusHeal * steps + BonusHealEx * extraSteps;

    /// <summary>
    /// One positive part is enough, so a table with no base but a bonus per step still counts. A
    /// table can be offensive, defensive and healing at once, or none of them if its values are all
    /// zero.
    /// </summary>
    public bool IsOffense => BaseGiveDamage > 0 || BonusGiveDamage > 0 || BonusGiveDamageEx > 0;

    public bool IsDefense => BaseTakeDamage > 0 || BonusTakeDamage > 0 || BonusTakeDamageEx > 0;

    public bool IsHeal => BaseHeal > 0 || BonusHeal > 0 || BonusHealEx > 0;
}

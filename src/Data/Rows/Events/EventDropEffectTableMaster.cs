/*
 * Gives the drop bonuses of an event effect, one for the drop rate and one for the quantity. Each
 * is stored as whole tenths in three columns, which the ignored float properties turn into per
 * cent for DropRate and DropQuantity to add up. With a base of 50, a bonus of 25 and an extra of
 * 10, four steps and one extra step give 5 + 10 + 1 = 16 per cent.
 */
namespace Tarvo.Data.Master;

/// <summary>Drop bonuses, stored in tenths like the battle bonuses.</summary>
public sealed class EventDropEffectTableMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";

    [JsonPropertyName("base_drop_rate")]
    public int BaseDropRateTenths { get; init; }

    [JsonPropertyName("bonus_drop_rate")]
    public int BonusDropRateTenths { get; init; }

    [JsonPropertyName("bonus_drop_rate_ex")]
    public int BonusDropRateExTenths { get; init; }

    [JsonPropertyName("base_drop_quantity")]
    public int BaseDropQuantityTenths { get; init; }

    [JsonPropertyName("bonus_drop_quantity")]
    public int BonusDropQuantityTenths { get; init; }

    [JsonPropertyName("bonus_drop_quantity_ex")]
    public int BonusDropQuantityExTenths { get; init; }

    [JsonIgnore]
    public float BaseDropRate => BaseDropRateTenths * 0.1f;

    [JsonIgnore]
    public float BonusDropRate => BonusDropRateTenths * 0.1f;

    [JsonIgnore]
    public float BonusDropRateEx => BonusDropRateExTenths * 0.1f;

    [JsonIgnore]
    public float BaseDropQuantity => BaseDropQuantityTenths * 0.1f;

    [JsonIgnore]
    public float BonusDropQuantity => BonusDropQuantityTenths * 0.1f;

    [JsonIgnore]
    public float BonusDropQuantityEx => BonusDropQuantityExTenths * 0.1f;

    /// <summary>Returns the bonus in per cent for this many steps at the normal rate and at the extra rate.</summary>
    public float DropRate(int steps, int extraSteps) => BaseDropRate + BonusDropRate * steps + BonusDropRateEx * extraSteps;

    /// <inheritdoc cref="DropRate"/>
    public float DropQuantity(int steps, int extraSteps) => BaseDropQuantity + BonusDropQuantity * steps + BonusDropQuantityEx * extraSteps;

    /// <summary>
    /// True as soon as one part is positive, even if the base is zero. It does not exclude
    /// IsQuantity, since a table can raise both.
    /// </summary>
    public bool IsRate => BaseDropRate > 0 || BonusDropRate > 0 || BonusDropRateEx > 0;

    public bool IsQuantity => BaseDropQuantity > 0 || BonusDropQuantity > 0 || BonusDropQuantityEx > 0;
}

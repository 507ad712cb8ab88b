namespace Tarvo.Data.Master;

/// <summary>An attainment (star) step of a unit, and the stats that it adds.</summary>
public sealed class UnitAttainmentStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string UnitCode { get; init; } = "";
    public int AttainmentCount { get; init; }

    /// <summary>The reduction of the unit's cost in a party.</summary>
    public int ReduceCost { get; init; }

    [JsonPropertyName("passive_ability_codes")]
    public string PassiveAbilityCodesText { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<string> PassiveAbilityCodes => Comma.Codes(PassiveAbilityCodesText);
}

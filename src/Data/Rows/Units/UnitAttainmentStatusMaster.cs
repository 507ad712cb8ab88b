namespace Tarvo.Data.Master;

/// <summary>One attainment (star) step of a unit and the status that it adds.</summary>
public sealed class UnitAttainmentStatusMaster : StatusMaster
{
    public long Id { get; init; }
    public string UnitCode { get; init; } = "";
    public int AttainmentCount { get; init; }

    /// <summary>How much less the unit costs in a party.</summary>
    public int ReduceCost { get; init; }

    [JsonPropertyName("passive_ability_codes")]
    public string PassiveAbilityCodesText { get; init; } = "";

    [JsonIgnore]
    public IReadOnlyList<string> PassiveAbilityCodes => Comma.Codes(PassiveAbilityCodesText);
}

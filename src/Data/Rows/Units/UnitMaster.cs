/*
 * Describes a unit: its texts, initial stats, ability codes, forms and the asset names built from
 * AssetName. Ability codes and variations arrive as comma-separated text, and OnAfterDeserialize
 * turns them into the lists that other code reads. Until that method has run, those lists are
 * empty, whatever the text properties hold. The asset names are computed on each read, so they
 * need no such step.
 */
namespace Tarvo.Data.Master;

/// <summary>A unit with its initial stats and abilities and its asset names.</summary>
public sealed class UnitMaster : Record
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";
    public string NameKana { get; init; } = "";
    public int Rarity { get; init; }

    /// <summary>The base of the unit's asset names.</summary>
    public string AssetName { get; init; } = "";

    public string Description { get; init; } = "";

    /// <summary>
    /// Stays as the raw text of the field; OnAfterDeserialize does not split it as it does the
    /// initial ability codes.
    /// </summary>
    [JsonPropertyName("passive_ability_codes")]
    public string PassiveAbilityCode { get; init; } = "";

    public string NameVersion { get; init; } = "";
    public UnitEnum.CATEGORY Category { get; init; }

    [JsonPropertyName("attribute_kind")]
    public UnitEnum.ELEMENT ElementType { get; init; }

    /// <summary>The unit's weapon kind.</summary>
    public UnitEnum.KIND Kind { get; init; }

    [JsonPropertyName("role")]
    public UnitEnum.POSITION PositionType { get; init; }

    public int HP { get; init; }
    public int MP { get; init; }
    public float Attack { get; init; }
    public float HealPower { get; init; }
    public float Agility { get; init; }
    public float CriticalRate { get; init; }
    public float CriticalMagnification { get; init; }
    public float DefenseRate { get; init; }

    [JsonPropertyName("initial_active_ability_codes")]
    public string InitialActiveAbilityCodesText { get; init; } = "";

    [JsonPropertyName("initial_special_ability_codes")]
    public string InitialSpecialAbilityCodesText { get; init; } = "";

    [JsonPropertyName("initial_leader_ability_codes")]
    public string InitialLeaderAbilityCodesText { get; init; } = "";

    /// <summary>The unit's cost in a party.</summary>
    public int Cost { get; init; }

    [JsonPropertyName("variations")]
    public string VariationsText { get; init; } = "";

    public bool HasAceAbility { get; init; }

    /// <summary>
    /// Left out of the JSON because it is derived from InitialActiveAbilityCodesText; the private
    /// setter leaves filling it to this class.
    /// </summary>
    [JsonIgnore]
    public IReadOnlyList<string> InitialActiveAbilityCodes { get; private set; } = [];

    [JsonIgnore]
    public IReadOnlyList<string> InitialSpecialAbilityCodes { get; private set; } = [];

    [JsonIgnore]
    public IReadOnlyList<string> InitialLeaderAbilityCodes { get; private set; } = [];

    /// <summary>The forms that the unit can take, including its own.</summary>
    [JsonIgnore]
    public IReadOnlyList<UnitEnum.VARIATION> Variations { get; private set; } = [];

    /// <summary>
    /// Builds a new list on each read, without the unit's own form. It is empty for a unit that has
    /// no other form, so an empty result means that there is nothing to change into.
    /// </summary>
    public IReadOnlyList<UnitEnum.VARIATION> FormChangeVariationList => [.. Variations.Where(v => v != UnitEnum.VARIATION.ORIGINAL)];

    public string SDName => $"unit_sd_{AssetName}_Control";
    public string BattleSDName => $"unit_sd_{AssetName}_Battle";
    public string FaceName => $"unit_face_{AssetName}";
    public string IconName => $"unit_icon_{AssetName}";
    public string SpecialCutinName => $"unit_sp_cutin_{AssetName}";
    public string LimitBreakCutinName => $"limit_break_cutin_{AssetName}";

    public string GetFaceName(UnitEnum.VARIATION variation) => FaceName + UnitEnum.GetAssetSuffix(variation);

    /// <summary>
    /// The variation suffix comes before the side suffix. For the asset name "abc", the right-hand
    /// name is "unit_sp_cutin_abc", then the variation's suffix, then "_r"; the left-hand name has
    /// no side suffix.
    /// </summary>
    public string GetSpecialCutinName(bool isRight, UnitEnum.VARIATION variation) =>
        SpecialCutinName + UnitEnum.GetAssetSuffix(variation) + (isRight ? "_r" : "");

    /// <summary>
    /// Must run after the text properties are set, since it reads them once and later reads of the
    /// lists do not parse the text again.
    /// </summary>
    public override void OnAfterDeserialize()
    {
        InitialActiveAbilityCodes = Comma.Codes(InitialActiveAbilityCodesText);
        InitialSpecialAbilityCodes = Comma.Codes(InitialSpecialAbilityCodesText);
        InitialLeaderAbilityCodes = Comma.Codes(InitialLeaderAbilityCodesText);
        // Empty text gives a list with just ORIGINAL, so such a unit still has its own form.
        // Otherwise each number is cast to a variation, and ORIGINAL is in the list only if the
        // text includes its number.
        Variations =
            VariationsText.Length == 0
                ? [UnitEnum.VARIATION.ORIGINAL]
                : [.. Comma.Numbers(VariationsText).Select(v => (UnitEnum.VARIATION)v)];
    }
}

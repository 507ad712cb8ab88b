namespace Tarvo.Data.Master;

/// <summary>An effect of a passive ability, and the units that it applies to.</summary>
public sealed class PassiveAbilityEffectMaster : Record
{
    /// <summary>The party in which the effect applies.</summary>
    public enum PartyConditionKindEnum
    {
        None = 0,
        Main = 10,
        Sub = 11,
        Extra = 13,
        NoMain = 20,
        NoSub = 21,
        NoExtra = 23,
    }

    public string Code { get; init; } = "";
    public string PassiveAbilityCode { get; init; } = "";
    public int Kind { get; init; }
    public int Value { get; init; }

    [JsonPropertyName("target_roles")]
    public string TargetRolesText { get; init; } = "";

    [JsonPropertyName("target_weapon_kinds")]
    public string TargetWeaponKindsText { get; init; } = "";

    [JsonPropertyName("target_attribute_kinds")]
    public string TargetAttributeKindsText { get; init; } = "";

    [JsonPropertyName("target_categories")]
    public string TargetCategoriesText { get; init; } = "";

    [JsonPropertyName("target_actions")]
    public string TargetActionsText { get; init; } = "";

    public int ConditionKind { get; init; }

    [JsonPropertyName("condition_details")]
    public string ConditionDetailsText { get; init; } = "";

    public PartyConditionKindEnum PartyConditionKind { get; init; }

    [JsonIgnore]
    public IReadOnlyList<int> TargetRoles => Comma.Numbers(TargetRolesText);

    [JsonIgnore]
    public IReadOnlyList<int> TargetWeaponKinds => Comma.Numbers(TargetWeaponKindsText);

    [JsonIgnore]
    public IReadOnlyList<int> TargetAttributeKinds => Comma.Numbers(TargetAttributeKindsText);

    [JsonIgnore]
    public IReadOnlyList<int> TargetCategories => Comma.Numbers(TargetCategoriesText);

    [JsonIgnore]
    public IReadOnlyList<int> TargetActions => Comma.Numbers(TargetActionsText);

    [JsonIgnore]
    public IReadOnlyList<int> ConditionDetails => Comma.Numbers(ConditionDetailsText);

    /// <summary>Whether the effect applies in the squad with this index. One with an unknown condition never does.</summary>
    public bool HoldsIn(int squad)
    {
        var (isMain, isAce) = (squad == (int)PartyEnum.PARTY_INDEX.Main, squad == (int)PartyEnum.PARTY_INDEX.Ace);
        return PartyConditionKind switch
        {
            PartyConditionKindEnum.None => true,
            PartyConditionKindEnum.Main => isMain,
            PartyConditionKindEnum.Sub => !isMain && !isAce,
            PartyConditionKindEnum.Extra => isAce,
            PartyConditionKindEnum.NoMain => !isMain,
            PartyConditionKindEnum.NoSub => isMain || isAce,
            PartyConditionKindEnum.NoExtra => !isAce,
            _ => false,
        };
    }

    /// <summary>
    /// Whether the unit has one of the positions, weapons, elements and categories that the effect names. An empty list allows all.
    /// </summary>
    public bool Targets(UnitMaster unit)
    {
        return Allows(TargetRoles, (int)unit.PositionType)
            && Allows(TargetWeaponKinds, (int)unit.Kind)
            && Allows(TargetAttributeKinds, (int)unit.ElementType)
            && Allows(TargetCategories, (int)unit.Category);

        static bool Allows(IReadOnlyList<int> targets, int value) => targets.Count == 0 || targets.Contains(value);
    }
}

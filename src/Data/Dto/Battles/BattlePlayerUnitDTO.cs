/*
 * Holds one of the player's units in battle and turns its ability codes into ability objects.
 * CreateBattleActiveAbilityDTO has to run once the code lists are set: it fills both ability lists
 * and keeps the masters that TransformAbilities searches later. TransformAbilities swaps one
 * ability in place and writes its new code back, so that codes and objects stay in step.
 * SortAbility reorders the codes alone; the objects keep their order until they are created again.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

public sealed class BattlePlayerUnitDTO : BattleUnitDTO
{
    readonly List<BattleActiveAbilityDTO> _activeAbilities = [];
    readonly List<BattleActiveAbilityDTO> _specialAbilities = [];
    /// <summary>
    /// Normal masters come before special ones, so a transformation that matches both kinds takes
    /// the normal one. Empty until the abilities are created.
    /// </summary>
    IReadOnlyList<ActiveAbilityMaster> _abilityMasters = [];

    public string UnitCode { get; init; } = "";
    public int PartyIndex { get; init; }
    public int MaxMp { get; set; }
    public IReadOnlyList<string> ActiveAbilityCodes { get; set; } = [];
    public IReadOnlyList<string> SpecialAbilityCodes { get; set; } = [];

    /// <summary>The passive ability that the unit grants as leader.</summary>
    public string PassiveAbilityCode { get; set; } = "";
    public IReadOnlyList<string> PassiveAbilityCodes { get; init; } = [];
    public bool LeaderFlag { get; set; }
    public bool IsTargetLeaderSkill { get; set; }
    public IReadOnlyList<string> LinkPassiveAbilityCodes { get; set; } = [];
    public int RealMp { get; set; }

    public IReadOnlyList<BattleActiveAbilityDTO> ActiveAbilities => _activeAbilities;
    public IReadOnlyList<BattleActiveAbilityDTO> SpecialAbilities => _specialAbilities;

    /// <summary>Creates the unit's abilities from its codes. Normal ones are in reverse order.</summary>
    public void CreateBattleActiveAbilityDTO(
        IReadOnlyList<ActiveAbilityMaster> nonSpecialAbilityMasters,
        IReadOnlyList<ActiveAbilityMaster> specialAbilityMasters
    )
    {
        _abilityMasters = [.. nonSpecialAbilityMasters, .. specialAbilityMasters];
        // Codes a, b, c give abilities c, b, a. The code list itself keeps its order.
        Make(_activeAbilities, ActiveAbilityCodes.Reverse(), nonSpecialAbilityMasters);
        Make(_specialAbilities, SpecialAbilityCodes, specialAbilityMasters);
    }

    /// <summary>Replaces an ability with that of another group at the same level. Looks among the normal ones first.</summary>
    /// <returns>The new ability; null if the unit has none of the old group.</returns>
    public BattleActiveAbilityDTO? TransformAbilities(string beforeCode, string afterCode)
    {
        if (Transform(_activeAbilities, beforeCode, afterCode) is { } normal)
        {
            // Without this, creating the abilities again would bring the old one back.
            ActiveAbilityCodes = Replace(ActiveAbilityCodes, normal);
            return normal.New;
        }
        if (Transform(_specialAbilities, beforeCode, afterCode) is { } special)
        {
            SpecialAbilityCodes = Replace(SpecialAbilityCodes, special);
            return special.New;
        }
        return null;
    }

    /// <summary>Sorts the unit's codes in the given order. Unknown codes come first.</summary>
    public void SortAbility(IReadOnlyList<string> activeAbilityCodes)
    {
        var order = activeAbilityCodes.ToList();
        // IndexOf gives -1 for an unknown code, hence its place in front. With the order a, b the
        // codes b, x, a become x, a, b. Codes with equal keys keep their relative order.
        ActiveAbilityCodes = [.. ActiveAbilityCodes.OrderBy(order.IndexOf)];
        SpecialAbilityCodes = [.. SpecialAbilityCodes.OrderBy(order.IndexOf)];
    }

    static void Make(List<BattleActiveAbilityDTO> abilities, IEnumerable<string> codes, IReadOnlyList<ActiveAbilityMaster> masters)
    {
        abilities.Clear();
        // First throws if a code has no master, so the masters must cover the unit's codes.
        abilities.AddRange(codes.Select(code => new BattleActiveAbilityDTO(masters.First(master => master.Code == code))));
    }

    (string OldCode, BattleActiveAbilityDTO New)? Transform(List<BattleActiveAbilityDTO> abilities, string beforeCode, string afterCode)
    {
        var index = abilities.FindIndex(ability => ability.GroupCode == beforeCode);
        if (index < 0)
            return null;
        var old = abilities[index].ActiveAbilityMaster;
        // Throws if the new group has no master at the old level. The list is changed only
        // afterwards, so it then still holds the old ability.
        var changed = new BattleActiveAbilityDTO(
            _abilityMasters.First(master => master.GroupCode == afterCode && master.Level == old.Level)
        );
        abilities[index] = changed;
        return (old.Code, changed);
    }

    /// <summary>
    /// Matches by code and not by index, because the normal abilities are in the reverse order of
    /// their codes.
    /// </summary>
    static IReadOnlyList<string> Replace(IReadOnlyList<string> codes, (string OldCode, BattleActiveAbilityDTO New) change) =>
        [.. codes.Select(code => code == change.OldCode ? change.New.Code : code)];
}

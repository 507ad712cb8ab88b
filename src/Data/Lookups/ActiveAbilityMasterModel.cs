/*
 * Answers queries about active abilities from one table with three indexes: by code, by group and
 * by kind. The constructor builds the table first and derives the indexes from it. Effects live in
 * ActiveAbilityEffectMasterModel, which this class asks by ability code. Lookups differ on a miss:
 * single abilities and groups can come back null, while kinds and effects give an empty list.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The active abilities of units and seals.</summary>
public sealed class ActiveAbilityMasterModel : MasterModel
{
    readonly MasterTable<ActiveAbilityMaster> _activeAbilityMasters;
    readonly MasterIndex<string, ActiveAbilityMaster> _activeAbilityMasterDic;
    /// <summary>
    /// The rows of a group differ in level, and GetMaxLevelActiveAbilityMasters picks the highest:
    /// a code at level 1 in a group up to 3 gives the row of level 3. It reads Map without a
    /// fallback because the group code comes from a row of this same table.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<ActiveAbilityMaster>> _groupCodeToActiveAbilityMasterDic;
    /// <summary>
    /// Keyed by int because the rows store the kind as a number; OfKind casts the enum to match.
    /// </summary>
    readonly MasterIndex<int, IReadOnlyList<ActiveAbilityMaster>> _kindToActiveAbilityMasterDic;

    [Shared]
    readonly ActiveAbilityEffectMasterModel _activeAbilityEffectMasterModel;

    public ActiveAbilityMasterModel()
    {
        _activeAbilityMasters = Table<ActiveAbilityMaster>();
        _activeAbilityMasterDic = _activeAbilityMasters.ByKey(r => r.Code);
        _groupCodeToActiveAbilityMasterDic = _activeAbilityMasters.ByParent(r => r.GroupCode);
        _kindToActiveAbilityMasterDic = _activeAbilityMasters.ByParent(r => r.AbilityKind);
    }

    public IReadOnlyList<ActiveAbilityMaster> ActiveAbilityMasters => _activeAbilityMasters.Rows;

    /// <summary>The normal abilities, then the unique ones.</summary>
    public IReadOnlyList<ActiveAbilityMaster> NonSpecialAbilityMasters =>
        [.. OfKind(ActiveAbilityMaster.Kind.Normal), .. OfKind(ActiveAbilityMaster.Kind.Unique)];

    /// <summary>
    /// Hands out the list from the index, whereas NonSpecialAbilityMasters builds a new one on each
    /// call.
    /// </summary>
    public IReadOnlyList<ActiveAbilityMaster> SpecialAbilityMasters => OfKind(ActiveAbilityMaster.Kind.Special);

    /// <summary>
    /// The result must be checked for null. The Miss argument holds the text around the code that
    /// wasn't found.
    /// </summary>
    public ActiveAbilityMaster? GetActiveAbilityMaster(string? abilityCode) =>
        _activeAbilityMasterDic.Get(
            abilityCode,
            Miss.Error("ActiveAbilityMasterModel.GetActiveAbilityMaster: abilityCode=", "のアビリティマスターが見つかりません")
        );

    /// <summary>
    /// Unlike the effect lookup, an unknown group isn't turned into an empty list, so check for
    /// null before looping.
    /// </summary>
    public IReadOnlyList<ActiveAbilityMaster>? GetActiveAbilityMastersByGroupCode(string? groupCode) =>
        _groupCodeToActiveAbilityMasterDic.Get(
            groupCode,
            Miss.Error("ActiveAbilityMasterModel.GetActiveAbilityMastersByGroupCode: groupCode=", "のアビリティマスターが見つかりません")
        );

    /// <summary>Returns an entry for each code, null if it is unknown.</summary>
    public IReadOnlyList<ActiveAbilityMaster?> GetActiveAbilityMasters(IEnumerable<string>? abilityCodes) =>
        [.. (abilityCodes ?? []).Select(GetActiveAbilityMaster)];

    /// <summary>Returns the highest level of each ability. Unknown codes are skipped.</summary>
    public IReadOnlyList<ActiveAbilityMaster> GetMaxLevelActiveAbilityMasters(IEnumerable<string>? abilityCodes) =>
        [
            .. GetActiveAbilityMasters(abilityCodes)
                .OfType<ActiveAbilityMaster>()
                .Select(ability => _groupCodeToActiveAbilityMasterDic.Map[ability.GroupCode].MaxBy(r => r.Level)!),
        ];

    public IReadOnlyList<ActiveAbilityEffectMaster> GetActiveAbilityEffectMasters(string? abilityCode) =>
        _activeAbilityEffectMasterModel.GetByActiveAbilityCode(abilityCode);

    /// <summary>
    /// The empty fallback matters to NonSpecialAbilityMasters, where spreading a null list would
    /// throw if a kind had no rows.
    /// </summary>
    IReadOnlyList<ActiveAbilityMaster> OfKind(ActiveAbilityMaster.Kind kind) => _kindToActiveAbilityMasterDic.Get((int)kind) ?? [];
}

/*
 * Holds the master rows that belong to one unit and answers questions about its current step and
 * the cost of further ones. SetMaster has to run first: until then the tables are empty and the
 * single masters null, so most lookups throw. The Current properties use the unit's level and
 * counts as keys, take the row's code from the status table and find the required items under that
 * code. The methods for a target level gather the rows between the current and the target value
 * and total their items. Nothing here is cached, so a change of level or count takes effect at
 * once.
 */
using System.Collections.ObjectModel;
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The unit's master tables, attached by SetMaster, and the costs of its growth.</summary>
public sealed partial class UnitDTO
{
    /// <summary>
    /// Null until one of the SetMaster overloads has run, although the type doesn't say so. GetCost
    /// and the seal bonuses read it without a check.
    /// </summary>
    public UnitMaster UnitMaster { get; private set; } = null!;

    /// <summary>By attainment count.</summary>
    public IReadOnlyDictionary<int, UnitAttainmentStatusMaster> AttainmentStatusMasterDic { get; private set; } =
        new Dictionary<int, UnitAttainmentStatusMaster>();

    /// <summary>By the code of the attainment row, like the next one. Steps without rewards are missing.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>> AttainmentRewardItemMasterDic { get; private set; } =
        ReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>>.Empty;

    /// <summary>
    /// CurrentAttainmentRequiredItemMasters reads this with the indexer, so a step without an entry
    /// throws there.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>> AttainmentRequiredItemMasterDic
    {
        get;
        private set;
    } = ReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>>.Empty;

    /// <summary>By the code of the evolution row, like the next one.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRewardItemMaster>> EvolutionRewardItemMasterDic { get; private set; } =
        ReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRewardItemMaster>>.Empty;

    /// <summary>
    /// GetEvolutionRequiredItems reads an entry for each row in its range, so even a step that
    /// costs nothing needs an empty list here.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>> EvolutionRequiredItemMasterDic
    {
        get;
        private set;
    } = ReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>>.Empty;

    /// <summary>By evolution count.</summary>
    public IReadOnlyDictionary<int, UnitEvolutionStatusMaster> EvolutionStatusMasterDic { get; private set; } =
        ReadOnlyDictionary<int, UnitEvolutionStatusMaster>.Empty;

    /// <summary>By level.</summary>
    public IReadOnlyDictionary<int, UnitLevelStatusMaster> LevelStatusMasterDic { get; private set; } =
        ReadOnlyDictionary<int, UnitLevelStatusMaster>.Empty;

    /// <summary>By the code of the level row, then by the code of the item that the level costs.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>> LevelRequiredItemMasterDic
    {
        get;
        private set;
    } = ReadOnlyDictionary<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>>.Empty;

    public IReadOnlyDictionary<string, PassiveAbilityMaster> NormalPassiveAbilityMasterDic { get; private set; } =
        ReadOnlyDictionary<string, PassiveAbilityMaster>.Empty;

    /// <summary>
    /// A list and not a dictionary, so the row for an ability level is found by searching. Its code
    /// then leads to the items in the next table.
    /// </summary>
    public IReadOnlyList<UnitNormalAbilityMaster> UnitNormalAbilityMasters { get; private set; } = [];

    /// <summary>
    /// By the code of the normal ability row, not by the code of the ability.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>> UnitNormalAbilityRequiredItemMastersDic
    {
        get;
        private set;
    } = ReadOnlyDictionary<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>>.Empty;

    /// <summary>
    /// Searched by ability level, which for special abilities is compared with the unit's
    /// limit-break level.
    /// </summary>
    public IReadOnlyList<UnitSpecialAbilityMaster> UnitSpecialAbilityMasters { get; private set; } = [];

    /// <summary>
    /// By the code of the special ability row.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>> UnitSpecialAbilityRequiredItemMastersDic
    {
        get;
        private set;
    } = ReadOnlyDictionary<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>>.Empty;

    /// <summary>
    /// Null until the full SetMaster has run; the short overload leaves it alone.
    /// </summary>
    public BondMaster BondMaster { get; private set; } = null!;

    /// <summary>By level. Each row has the cost of raising the bond from that level.</summary>
    public IReadOnlyDictionary<int, BondLevelMaster> BondLevelMasterDic { get; private set; } =
        ReadOnlyDictionary<int, BondLevelMaster>.Empty;

    /// <summary>
    /// By bond level, unlike the other cost tables, which use the code of a row.
    /// </summary>
    public IReadOnlyDictionary<int, IReadOnlyList<BondLevelRequiredMaster>> BondLevelRequiredMasterDic { get; private set; } =
        ReadOnlyDictionary<int, IReadOnlyList<BondLevelRequiredMaster>>.Empty;

    public IReadOnlyDictionary<int, BondStatusMaster> BondStatusMasterDic { get; private set; } =
        ReadOnlyDictionary<int, BondStatusMaster>.Empty;

    public IReadOnlyDictionary<int, BondDialogMaster> BondDialogMasterDic { get; private set; } =
        ReadOnlyDictionary<int, BondDialogMaster>.Empty;

    /// <summary>In the order of <see cref="PerkPassiveAbilityCodes"/>.</summary>
    public IReadOnlyList<PassiveAbilityMaster>? PerkPassiveAbilityMasters { get; private set; }

    /// <summary>By rarity.</summary>
    public IReadOnlyDictionary<int, PerkRarityMaster> PerkRarityMasterDic { get; private set; } =
        ReadOnlyDictionary<int, PerkRarityMaster>.Empty;

    /// <summary>
    /// This and the next two throw if the table has no row for the unit's current value, which
    /// includes a unit whose full tables haven't been attached.
    /// </summary>
    public UnitAttainmentStatusMaster CurrentAttainmentStatusMaster => AttainmentStatusMasterDic[AttainmentCount];
    public UnitEvolutionStatusMaster CurrentEvolutionStatusMaster => EvolutionStatusMasterDic[EvolutionCount];
    public UnitLevelStatusMaster CurrentLevelStatusMaster => LevelStatusMasterDic[Level];

    /// <summary>
    /// Takes a single entry of the level's costs, and throws if there is none. Where a level may
    /// cost several items, GetRequiredItems counts them all.
    /// </summary>
    public UnitLevelRequiredItemMaster CurrentLevelRequiredItemMaster =>
        LevelRequiredItemMasterDic[CurrentLevelStatusMaster.Code].Values.First();

    /// <summary>
    /// Looks under the step that the unit has now, not under the one it would reach.
    /// </summary>
    public IReadOnlyList<UnitAttainmentRequiredItemMaster> CurrentAttainmentRequiredItemMasters =>
        AttainmentRequiredItemMasterDic[CurrentAttainmentStatusMaster.Code];

    /// <summary>
    /// Uses the row of the current evolution count in the same way, so the result changes as soon
    /// as EvolutionCount does.
    /// </summary>
    public IReadOnlyList<UnitEvolutionRequiredItemMaster> CurrentEvolutionRequiredItemMasters =>
        EvolutionRequiredItemMasterDic[CurrentEvolutionStatusMaster.Code];

    /// <summary>
    /// Goes from the ability level to the row and from its code to the items. First throws if no
    /// row has that level, and the indexer if the row has no items.
    /// </summary>
    public IReadOnlyList<UnitNormalAbilityRequiredItemMaster> CurrentNormalAbilityRequiredItemMasters =>
        UnitNormalAbilityRequiredItemMastersDic[
            UnitNormalAbilityMasters.First(master => master.AbilityLevel == GetCurrentNormalAbilityLevel).Code
        ];

    /// <summary>
    /// Works like the normal abilities, but with the limit-break level, since that is the level of
    /// a special ability.
    /// </summary>
    public IReadOnlyList<UnitSpecialAbilityRequiredItemMaster> CurrentSpecialAbilityRequiredItemMasters =>
        UnitSpecialAbilityRequiredItemMastersDic[
            UnitSpecialAbilityMasters.First(master => master.AbilityLevel == GetCurrentLimitBreakLevel()).Code
        ];

    /// <summary>
    /// The rows that share the grade of the current evolution step. Each read builds a new list, so
    /// keep the result when it is needed more than once.
    /// </summary>
    public IReadOnlyList<UnitEvolutionStatusMaster> GetCurrentGradeEvolutionMasters
    {
        get
        {
            // Read once before the filter, so that the current row isn't looked up again for every
            // row.
            var grade = CurrentEvolutionStatusMaster.Grade;
            return [.. EvolutionStatusMasterDic.Values.Where(master => master.Grade == grade)];
        }
    }

    /// <summary>The size of the evolution gauge in the current grade, followed by its filled part.</summary>
    public int GetMaxCurrentGradeEvolutionStatusGauge => GetCurrentGradeEvolutionMasters.Count;
    /// <summary>
    /// Counts the current step as filled, so the gauge is never empty. If the grade has the
    /// evolution counts 5 to 9 and the unit is at 7, the steps 5, 6 and 7 fill 3 of 5.
    /// </summary>
    public int GetCurrentGradeEvolutionStatusGauge =>
        GetCurrentGradeEvolutionMasters.Count(master => master.EvolutionCount <= EvolutionCount);

    /// <summary>
    /// Accepts a missing attainment row, unlike CurrentAttainmentStatusMaster, and then returns the
    /// full cost. That is also the result after the short SetMaster on a new unit, whose attainment
    /// table is still empty. A cost of 12 with a reduction of 2 gives 10.
    /// </summary>
    public int GetCost() => UnitMaster.Cost - (AttainmentStatusMasterDic.GetValueOrDefault(AttainmentCount)?.ReduceCost ?? 0);

    /// <summary>
    /// Throws for a level outside the table, so the caller has to keep to existing levels.
    /// </summary>
    public UnitLevelStatusMaster GetTargetLevelStatusMaster(int level) => LevelStatusMasterDic[level];

    /// <summary>
    /// An empty code means that there is no such level and gives null. Any other code must be in
    /// the table. Like CurrentLevelRequiredItemMaster, it returns only one of the items.
    /// </summary>
    public UnitLevelRequiredItemMaster? GetTargetRequiredItemMaster(string levelStatusCode) =>
        levelStatusCode == "" ? null : LevelRequiredItemMasterDic[levelStatusCode].Values.First();

    /// <summary>Returns the items that raising the level to the target costs, by item code.</summary>
    public IReadOnlyDictionary<string, int> GetRequiredItems(int targetLevel) =>
        LevelStatusMasterDic
            .Values.Between(master => master.Level, Level, targetLevel)
            .SelectMany(master => LevelRequiredItemMasterDic[master.Code].Values)
            .Sum();

    /// <summary>
    /// Selects rows by evolution count, although the parameter is called a level, and finds their
    /// items by row code.
    /// </summary>
    public IReadOnlyDictionary<string, int> GetEvolutionRequiredItems(int targetLevel) =>
        EvolutionStatusMasterDic
            .Values.Between(master => master.EvolutionCount, EvolutionCount, targetLevel)
            .SelectMany(master => EvolutionRequiredItemMasterDic[master.Code])
            .Sum();

    /// <summary>
    /// Finds the items by the row's level and not by a code, because the bond's cost table has
    /// levels as keys.
    /// </summary>
    public IReadOnlyDictionary<string, int> GetBondLevelRequiredItems(int targetLevel) =>
        BondLevelMasterDic
            .Values.Between(master => master.Level, BondLevel, targetLevel)
            .SelectMany(master => BondLevelRequiredMasterDic[master.Level])
            .Sum();

    /// <summary>Attaches the tables, which stay shared with the master lookups. Doesn't update the status.</summary>
    public void SetMaster(
        UnitMaster unitMaster,
        IReadOnlyDictionary<int, UnitAttainmentStatusMaster> attainmentStatusMasterDic,
        IReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRewardItemMaster>> attainmentRewardItemMasterDic,
        IReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>> attainmentRequiredItemMasterDic,
        IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRewardItemMaster>> evolutionRewardItemMasterDic,
        IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>> evolutionRequiredItemMasterDic,
        IReadOnlyDictionary<int, UnitEvolutionStatusMaster> evolutionStatusMasterDic,
        IReadOnlyDictionary<int, UnitLevelStatusMaster> levelStatusMasterDic,
        IReadOnlyDictionary<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>> levelRequiredItemMasterDic,
        IReadOnlyDictionary<string, PassiveAbilityMaster> normalPassiveAbilityMasterDic,
        IReadOnlyList<UnitNormalAbilityMaster> unitNormalAbilityMasters,
        IReadOnlyDictionary<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>> unitNormalAbilityRequiredItemMastersDic,
        IReadOnlyList<UnitSpecialAbilityMaster> unitSpecialAbilityMasters,
        IReadOnlyDictionary<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>> unitSpecialAbilityRequiredItemMastersDic,
        BondMaster bondMaster,
        IReadOnlyDictionary<int, BondLevelMaster> bondLevelMasterDic,
        IReadOnlyDictionary<int, IReadOnlyList<BondLevelRequiredMaster>> bondLevelRequiredMasterDic,
        IReadOnlyDictionary<int, BondStatusMaster> bondStatusMasterDic,
        IReadOnlyDictionary<int, BondDialogMaster> bondDialogMasterDic,
        IReadOnlyList<PassiveAbilityMaster>? perkPassiveAbilityMasters,
        IReadOnlyDictionary<int, PerkRarityMaster> perkRarityMasterDic
    )
    {
        // Replaces all the tables together, so that none remains from an earlier call. The base
        // values and the cached bonuses stay as they were; Reckon and ResetBonuses deal with
        // those.
        UnitMaster = unitMaster;
        AttainmentStatusMasterDic = attainmentStatusMasterDic;
        AttainmentRewardItemMasterDic = attainmentRewardItemMasterDic;
        AttainmentRequiredItemMasterDic = attainmentRequiredItemMasterDic;
        EvolutionRewardItemMasterDic = evolutionRewardItemMasterDic;
        EvolutionRequiredItemMasterDic = evolutionRequiredItemMasterDic;
        EvolutionStatusMasterDic = evolutionStatusMasterDic;
        LevelStatusMasterDic = levelStatusMasterDic;
        LevelRequiredItemMasterDic = levelRequiredItemMasterDic;
        NormalPassiveAbilityMasterDic = normalPassiveAbilityMasterDic;
        UnitNormalAbilityMasters = unitNormalAbilityMasters;
        UnitNormalAbilityRequiredItemMastersDic = unitNormalAbilityRequiredItemMastersDic;
        UnitSpecialAbilityMasters = unitSpecialAbilityMasters;
        UnitSpecialAbilityRequiredItemMastersDic = unitSpecialAbilityRequiredItemMastersDic;
        BondMaster = bondMaster;
        BondLevelMasterDic = bondLevelMasterDic;
        BondLevelRequiredMasterDic = bondLevelRequiredMasterDic;
        BondStatusMasterDic = bondStatusMasterDic;
        BondDialogMasterDic = bondDialogMasterDic;
        PerkPassiveAbilityMasters = perkPassiveAbilityMasters;
        PerkRarityMasterDic = perkRarityMasterDic;
    }

    /// <summary>Attaches only what the status needs, for a unit that is used in calculations but never displayed.</summary>
    public void SetMaster(
        UnitMaster unitMaster,
        IReadOnlyList<PassiveAbilityMaster> perkPassiveAbilityMasters,
        IReadOnlyDictionary<int, PerkRarityMaster> perkRarityMasterDic
    )
    {
        // The other tables keep what they had. On a new unit they are empty, so the Current
        // properties and the cost methods can't be used after this overload, while GetCost and the
        // seal bonuses can.
        UnitMaster = unitMaster;
        PerkPassiveAbilityMasters = perkPassiveAbilityMasters;
        PerkRarityMasterDic = perkRarityMasterDic;
    }
}

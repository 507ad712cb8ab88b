/*
 * Answers lookups about units, their growth steps and the matchups of elements. The constructor
 * derives each index from a table, as one row per key, a list per parent, or a dictionary per
 * parent with a second column as its key. Growth data has two levels: a unit code leads to status
 * or ability rows, and the codes of those lead to item rows. Methods that collect items for
 * several statuses or abilities go through Found, which drops codes without an entry, or All,
 * which keeps them.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Units, the costs and rewards of each step of their growth, and how effective the elements are against each other.</summary>
public sealed class UnitMasterModel : MasterModel
{
    readonly MasterTable<UnitMaster> _unitMasters;
    readonly MasterIndex<string, UnitMaster> _unitMasterDic;
    /// <summary>
    /// The outer key is the unit code and the inner key the level itself, not a position.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<int, UnitLevelStatusMaster>> _unitLevelStatusMasterDic;
    /// <summary>
    /// The outer key is the code of a level status, not of a unit. The inner key is the item row's
    /// own code.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>> _unitLevelRequiredItemMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, UnitAttainmentStatusMaster>> _unitAttainmentStatusMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitAttainmentRewardItemMaster>> _unitAttainmentRewardItemMasterDictionary;
    /// <summary>
    /// Holds a dictionary per attainment status, unlike the evolution costs, which are lists.
    /// GetAttainmentRequiredItemMasters turns it into lists.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<string, UnitAttainmentRequiredItemMaster>> _unitAttainmentRequiredItemMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<int, UnitEvolutionStatusMaster>> _unitEvolutionStatusMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitEvolutionRewardItemMaster>> _unitEvolutionRewardItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>> _unitEvolutionRequiredItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitNormalAbilityMaster>> _unitNormalAbilityMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitNormalAbilityRequiredItemMaster>> _unitNormalAbilityRequiredItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitSpecialAbilityMaster>> _unitSpecialAbilityMasterDic;
    readonly MasterIndex<string, IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>> _unitSpecialAbilityRequiredItemMasterDic;
    readonly MasterIndex<UnitEnum.ELEMENT, UnitAttributeMaster> _unitAttributeMasterDic;
    /// <summary>
    /// Kept besides the index below because GetRecommendElement has to scan rows of all elements,
    /// both for and against the enemies.
    /// </summary>
    readonly MasterTable<UnitAttributeEffectivenessMaster> _unitAttributeEffectivenessMasters;
    readonly MasterIndex<
        UnitEnum.ELEMENT,
        IReadOnlyList<UnitAttributeEffectivenessMaster>
    > _unitAttributeEffectivenessMasterDicByOwnAttributeKind;

    public UnitMasterModel()
    {
        _unitMasters = Table<UnitMaster>();
        _unitMasterDic = _unitMasters.ByKey(r => r.Code);
        // Two selectors give nested keys: the first picks the parent, the second the entry within
        // it. Level numbers therefore need to be distinct only within a unit.
        _unitLevelStatusMasterDic = Table<UnitLevelStatusMaster>().ByParent(r => r.UnitCode, r => r.Level);
        _unitLevelRequiredItemMasterDic = Table<UnitLevelRequiredItemMaster>().ByParent(r => r.UnitLevelStatusCode, r => r.Code);
        _unitAttainmentStatusMasterDic = Table<UnitAttainmentStatusMaster>().ByParent(r => r.UnitCode, r => r.AttainmentCount);
        _unitAttainmentRewardItemMasterDictionary = Table<UnitAttainmentRewardItemMaster>().ByParent(r => r.UnitAttainmentStatusCode);
        _unitAttainmentRequiredItemMasterDic = Table<UnitAttainmentRequiredItemMaster>()
            .ByParent(r => r.UnitAttainmentStatusCode, r => r.Code);
        _unitEvolutionStatusMasterDic = Table<UnitEvolutionStatusMaster>().ByParent(r => r.UnitCode, r => r.EvolutionCount);
        _unitEvolutionRewardItemMasterDic = Table<UnitEvolutionRewardItemMaster>().ByParent(r => r.UnitEvolutionStatusCode);
        _unitEvolutionRequiredItemMasterDic = Table<UnitEvolutionRequiredItemMaster>().ByParent(r => r.UnitEvolutionStatusCode);
        _unitNormalAbilityMasterDic = Table<UnitNormalAbilityMaster>().ByParent(r => r.UnitCode);
        _unitNormalAbilityRequiredItemMasterDic = Table<UnitNormalAbilityRequiredItemMaster>().ByParent(r => r.UnitNormalAbilityCode);
        _unitSpecialAbilityMasterDic = Table<UnitSpecialAbilityMaster>().ByParent(r => r.UnitCode);
        _unitSpecialAbilityRequiredItemMasterDic = Table<UnitSpecialAbilityRequiredItemMaster>().ByParent(r => r.UnitSpecialAbilityCode);
        _unitAttributeMasterDic = Table<UnitAttributeMaster>().ByKey(r => r.Kind);
        _unitAttributeEffectivenessMasters = Table<UnitAttributeEffectivenessMaster>();
        // Groups by the own element, so one key gives its rows against the various target
        // elements.
        _unitAttributeEffectivenessMasterDicByOwnAttributeKind = _unitAttributeEffectivenessMasters.ByParent(r => r.OwnAttributeKind);
    }

    public IReadOnlyList<UnitMaster> UnitMasters => _unitMasters.Rows;

    public UnitMaster? GetUnitMaster(string? code) => _unitMasterDic.GetUnlessEmpty(code);

    /// <summary>
    /// Look levels up by key in the result: level 5 is at key 5, whatever its position. The result
    /// can be null.
    /// </summary>
    public IReadOnlyDictionary<int, UnitLevelStatusMaster>? GetLevelStatusMastersByUnitCode(string? code) =>
        _unitLevelStatusMasterDic.Get(code);

    /// <summary>
    /// The inner key is EvolutionCount. The Code of each row, not that count, is what the evolution
    /// item lookups expect.
    /// </summary>
    public IReadOnlyDictionary<int, UnitEvolutionStatusMaster>? GetEvolutionStatusMastersByUnitCode(string? code) =>
        _unitEvolutionStatusMasterDic.Get(code);

    /// <summary>
    /// The inner key is AttainmentCount. The Code of each row is what the attainment item lookups
    /// expect.
    /// </summary>
    public IReadOnlyDictionary<int, UnitAttainmentStatusMaster>? GetAttainmentStatusMastersByUnitCode(string? code) =>
        _unitAttainmentStatusMasterDic.Get(code);

    /// <summary>
    /// Expects the Code of an attainment status row. A unit code is also a string and would
    /// compile, but belongs to another key space.
    /// </summary>
    public IReadOnlyList<UnitAttainmentRewardItemMaster>? GetUnitAttainmentRewardItemMastersByUnitAttainmentStatusCode(string? code) =>
        _unitAttainmentRewardItemMasterDictionary.Get(code);

    public IReadOnlyList<UnitEvolutionRewardItemMaster>? GetUnitEvolutionRewardItemMastersByUnitEvolutionStatusCode(string? code) =>
        _unitEvolutionRewardItemMasterDic.Get(code);

    /// <summary>
    /// Handles a single evolution status. To get the costs of all evolution statuses of a unit, use
    /// GetUnitEvolutionRequiredItemMastersByUnitCode.
    /// </summary>
    public IReadOnlyList<UnitEvolutionRequiredItemMaster>? GetUnitEvolutionRequiredItemMastersByUnitEvolutionStatusCode(string? code) =>
        _unitEvolutionRequiredItemMasterDic.Get(code);

    public IReadOnlyList<UnitNormalAbilityMaster>? GetUnitNormalAbilityMastersByUnitCode(string? code) =>
        _unitNormalAbilityMasterDic.Get(code);

    /// <summary>
    /// Expects the Code of a row from GetUnitNormalAbilityMastersByUnitCode, not the unit code.
    /// </summary>
    public IReadOnlyList<UnitNormalAbilityRequiredItemMaster>? GetUnitNormalAbilityRequiredItemMastersByUnitNormalAbilityCode(
        string? code
    ) => _unitNormalAbilityRequiredItemMasterDic.Get(code);

    public IReadOnlyList<UnitSpecialAbilityMaster>? GetUnitSpecialAbilityMastersByUnitCode(string? code) =>
        _unitSpecialAbilityMasterDic.Get(code);

    /// <summary>
    /// Expects the Code of a row from GetUnitSpecialAbilityMastersByUnitCode, not the unit code.
    /// </summary>
    public IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>? GetUnitSpecialAbilityRequiredItemMastersByUnitSpecialAbilityCode(
        string? code
    ) => _unitSpecialAbilityRequiredItemMasterDic.Get(code);

    public UnitAttributeMaster? GetAttributeMaster(UnitEnum.ELEMENT element) => _unitAttributeMasterDic.Get(element);

    /// <summary>
    /// Returns the rows in which this element is the own side, whatever their multiplier or unit
    /// type. GetRecommendElement is the one that filters by these.
    /// </summary>
    public IReadOnlyList<UnitAttributeEffectivenessMaster>? GetUnitAttributeEffectivenessMasters(UnitEnum.ELEMENT ownAttributeKind) =>
        _unitAttributeEffectivenessMasterDicByOwnAttributeKind.Get(ownAttributeKind);

    /// <summary>By evolution status. Those without rewards are skipped.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRewardItemMaster>> GetUnitEvolutionRewardItemMastersByUnitCode(
        string? code
    ) => Found(EvolutionCodes(code), _unitEvolutionRewardItemMasterDic);

    /// <summary>Has an entry for every evolution status of the unit, null if it costs nothing.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitEvolutionRequiredItemMaster>?> GetUnitEvolutionRequiredItemMastersByUnitCode(
        string? code
    ) => All(EvolutionCodes(code), _unitEvolutionRequiredItemMasterDic);

    /// <summary>Has an entry for every ability of the unit, null if it costs nothing.</summary>
    public IReadOnlyDictionary<
        string,
        IReadOnlyList<UnitNormalAbilityRequiredItemMaster>?
    > GetUnitNormalAbilityRequiredItemMastersDicByUnitCode(string? code) =>
        All(_unitNormalAbilityMasterDic.Get(code)?.Select(r => r.Code), _unitNormalAbilityRequiredItemMasterDic);

    /// <summary>Has an entry for every special ability of the unit, null if it costs nothing.</summary>
    public IReadOnlyDictionary<
        string,
        IReadOnlyList<UnitSpecialAbilityRequiredItemMaster>?
    > GetUnitSpecialAbilityRequiredItemMastersDicByUnitCode(string? code) =>
        All(_unitSpecialAbilityMasterDic.Get(code)?.Select(r => r.Code), _unitSpecialAbilityRequiredItemMasterDic);

    /// <summary>By level status. Those that cost nothing are skipped.</summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, UnitLevelRequiredItemMaster>> GetLevelRequiredItemMasters(
        IEnumerable<UnitLevelStatusMaster>? levelCodes
    ) => Found(levelCodes?.Select(r => r.Code), _unitLevelRequiredItemMasterDic);

    /// <summary>By attainment status. Those that cost nothing are skipped.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>> GetAttainmentRequiredItemMasters(
        IEnumerable<UnitAttainmentStatusMaster>? attainmentStatusCodes
    )
    {
        // Keeps the statuses in the order in which the caller passed them.
        var answer = new OrderedDictionary<string, IReadOnlyList<UnitAttainmentRequiredItemMaster>>();
        // Add can't meet a duplicate key, since Found has already merged repeated codes. The items
        // lose their inner key here, but each row still carries its Code.
        foreach (var (code, items) in Found(attainmentStatusCodes?.Select(r => r.Code), _unitAttainmentRequiredItemMasterDic))
            answer.Add(code, [.. items.Values]);
        return answer;
    }

    /// <summary>
    /// Returns the elements to use against these enemies, strongest first, once for each enemy element that they are effective against.
    /// Skips elements that the enemies are effective against.
    /// </summary>
    public IReadOnlyList<UnitAttributeEffectivenessMaster> GetRecommendElement(IReadOnlyList<UnitEnum.ELEMENT> enemyElementTypes)
    {
        // A multiplier of exactly 1 counts as neutral and is dropped together with those below it.
        // Both steps below start from this list.
        var strong = _unitAttributeEffectivenessMasters.Rows.Where(r => r.DamageMultiplier > 1).ToList();
        // Collects the targets of the enemies' strong rows, which are the elements to avoid. Rows
        // of type PLAYER are left out because here the enemy is the own side, while the query
        // below leaves out ENEMY rows for the opposite reason.
        var weak = strong
            .Where(r => r.UnitType != UnitEnum.UNIT_TYPE.PLAYER && enemyElementTypes.Contains(r.OwnAttributeKind))
            .Select(r => r.TargetAttributeKind)
            .ToHashSet();
        // Suppose the enemies are A and B, and C has 1.5 against A and 2 against B. Then C comes
        // twice, first with 2, then with 1.5. If A is also strong against C, both rows vanish. Two
        // enemies of element A still give one row, and equal multipliers keep the table's order.
        // No enemies give an empty list.
        return
        [
            .. strong
                .Where(r => r.UnitType != UnitEnum.UNIT_TYPE.ENEMY && !weak.Contains(r.OwnAttributeKind))
                .Where(r => enemyElementTypes.Contains(r.TargetAttributeKind))
                .OrderByDescending(r => r.DamageMultiplier),
        ];
    }

    /// <summary>
    /// Only logs an error, whose text says that setup was given an unsupported type.
    /// </summary>
    protected override void OnForeignTable() => Log.Error("MastersSetupに未対応の型が渡されました");

    /// <summary>
    /// Null if the lookup gives null, which Found and All treat like an empty sequence. The codes
    /// are read lazily, while those methods iterate.
    /// </summary>
    IEnumerable<string>? EvolutionCodes(string? unitCode) => _unitEvolutionStatusMasterDic.Get(unitCode)?.Values.Select(r => r.Code);

    /// <summary>
    /// Tests the map directly instead of calling Get, so a code without an entry is an expected
    /// case and is just left out. The result follows the order of the codes, and a repeated code
    /// keeps its first position.
    /// </summary>
    static OrderedDictionary<string, TValue> Found<TValue>(IEnumerable<string>? codes, MasterIndex<string, TValue> index)
    {
        var answer = new OrderedDictionary<string, TValue>();
        // Null codes, as from an unknown unit, end in an empty dictionary, so callers get no null
        // from here.
        foreach (var code in codes ?? [])
            if (index.Map.TryGetValue(code, out var value))
                answer[code] = value;
        return answer;
    }

    /// <summary>
    /// Stores what Get returns for each code, even null, so callers can tell a status or ability
    /// without items from one that the unit doesn't have. Found would hide that difference.
    /// </summary>
    static OrderedDictionary<string, TValue?> All<TValue>(IEnumerable<string>? codes, MasterIndex<string, TValue> index)
    {
        var answer = new OrderedDictionary<string, TValue?>();
        foreach (var code in codes ?? [])
            answer[code] = index.Get(code);
        return answer;
    }
}

/*
 * Indexes three tables, abilities, effects and tags, in several ways so that each can be reached
 * by its own code or by a code it refers to. Abilities of one group differ by level, and
 * GetMaxLevelMasters relies on this: it resolves each code with GetMaster, fetches the group and
 * keeps the row with the highest Level. The tag table is read in both directions, from ability to
 * tags and from tag to abilities. Whole tables and some indexes are also exposed, and reading
 * those directly reports no misses.
 */
using System.Diagnostics.CodeAnalysis;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Passive abilities with their effects, and the tags that link abilities require.</summary>
public sealed class PassiveAbilityMasterModel : MasterModel
{
    readonly MasterTable<PassiveAbilityMaster> _passiveAbilityMasters;
    readonly MasterTable<PassiveAbilityEffectMaster> _passiveAbilityEffectMasters;
    readonly MasterTable<PassiveAbilityTagMaster> _passiveAbilityTagMasters;
    readonly MasterIndex<string, PassiveAbilityMaster> _passiveAbilityDic;
    readonly MasterIndex<string, IReadOnlyList<PassiveAbilityMaster>> _groupCodeToPassiveAbilityDic;
    readonly MasterIndex<string, PassiveAbilityEffectMaster> _passiveAbilityEffectDic;
    readonly MasterIndex<string, IReadOnlyList<PassiveAbilityEffectMaster>> _passiveAbilityEffectsByAbilityCode;
    readonly MasterIndex<string, PassiveAbilityTagMaster> _passiveAbilityTagDic;
    /// <summary>
    /// Two levels of keys: the ability's code leads to a dictionary of its tag rows, which is keyed
    /// by each row's own Code and not by TagCode.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<string, PassiveAbilityTagMaster>> _passiveAbilityTagDicWithAbilityCodeAsPriKey;
    readonly MasterIndex<string, IReadOnlyList<PassiveAbilityTagMaster>> _passiveAbilityTagsByTagCode;

    public PassiveAbilityMasterModel()
    {
        _passiveAbilityMasters = Table<PassiveAbilityMaster>();
        _passiveAbilityEffectMasters = Table<PassiveAbilityEffectMaster>();
        _passiveAbilityTagMasters = Table<PassiveAbilityTagMaster>();
        _passiveAbilityDic = _passiveAbilityMasters.ByKey(r => r.Code);
        // Groups the same rows that the index by code holds, so an ability found by code can lead
        // to the other levels of its group.
        _groupCodeToPassiveAbilityDic = _passiveAbilityMasters.ByParent(r => r.GroupCode);
        _passiveAbilityEffectDic = _passiveAbilityEffectMasters.ByKey(r => r.Code);
        _passiveAbilityEffectsByAbilityCode = _passiveAbilityEffectMasters.ByParent(r => r.PassiveAbilityCode);
        _passiveAbilityTagDic = _passiveAbilityTagMasters.ByKey(r => r.Code);
        // The first selector picks the outer key and the second the inner one, which makes each
        // group a dictionary where the one-selector form gives a list.
        _passiveAbilityTagDicWithAbilityCodeAsPriKey = _passiveAbilityTagMasters.ByParent(r => r.PassiveAbilityCode, r => r.Code);
        _passiveAbilityTagsByTagCode = _passiveAbilityTagMasters.ByParent(r => r.TagCode);
    }

    public IReadOnlyList<PassiveAbilityMaster> PassiveAbilityMasters => _passiveAbilityMasters.Rows;
    public IReadOnlyList<PassiveAbilityEffectMaster> PassiveAbilityEffectMasters => _passiveAbilityEffectMasters.Rows;
    public IReadOnlyList<PassiveAbilityTagMaster> PassiveAbilityTagMasters => _passiveAbilityTagMasters.Rows;
    public IReadOnlyDictionary<string, PassiveAbilityTagMaster> PassiveAbilityTagDic => _passiveAbilityTagDic.Map;
    public IReadOnlyDictionary<string, PassiveAbilityEffectMaster> PassiveAbilityEffectMasterDic => _passiveAbilityEffectDic.Map;

    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, PassiveAbilityTagMaster>> PassiveAbilityTagDicWithAbilityCodeAsPriKey =>
        _passiveAbilityTagDicWithAbilityCodeAsPriKey.Map;

    /// <summary>
    /// The methods that take several codes resolve each one through here, so a list with unknown
    /// codes can report several misses.
    /// </summary>
    public PassiveAbilityMaster? GetMaster(string? code) =>
        _passiveAbilityDic.GetUnlessEmpty(
            code,
            Miss.Error("PassiveAbilityMasterModel.GetMaster: code=", " のPassiveAbilityMasterが見つかりません")
        );

    /// <summary>Returns an entry for each code in the given order, null if it is unknown.</summary>
    public IReadOnlyDictionary<string, PassiveAbilityMaster?> GetMastersByCodes(IEnumerable<string?>? codes)
    {
        // Keeps insertion order, which callers are promised. A repeated code overwrites its entry
        // and stays in its first place: A, B, A gives two entries, A then B, while
        // GetMastersByCodesWithList gives three.
        var masters = new OrderedDictionary<string, PassiveAbilityMaster?>();
        // A null sequence gives an empty dictionary here, whereas the list version returns null. A
        // null code is stored under the empty string, since a dictionary key can't be null.
        foreach (var code in codes ?? [])
            masters[code ?? ""] = GetMaster(code);
        return masters;
    }

    /// <summary>Returns an entry for each code in the given order, null if it is unknown.</summary>
    [return: NotNullIfNotNull(nameof(codes))]
    public IReadOnlyList<PassiveAbilityMaster?>? GetMastersByCodesWithList(IEnumerable<string?>? codes) =>
        codes?.Select(GetMaster).ToList();

    /// <summary>
    /// GetMaxLevelMasters takes its maximum from this list. It doesn't merge results, so two codes
    /// from the same group yield the same top ability twice.
    /// </summary>
    public IReadOnlyList<PassiveAbilityMaster> GetMastersByGroupCode(string? groupCode) =>
        _groupCodeToPassiveAbilityDic.Get(
            groupCode,
            Miss.Error("PassiveAbilityMasterModel.GetMastersByGroupCode: groupCode=", " のPassiveAbilityMasterが見つかりません")
        ) ?? [];

    /// <summary>Returns the highest level of each ability. Unknown codes are skipped.</summary>
    public IReadOnlyList<PassiveAbilityMaster> GetMaxLevelMasters(IEnumerable<string?>? passiveCodes) =>
        [
            .. (passiveCodes ?? [])
                .Select(GetMaster)
                .OfType<PassiveAbilityMaster>()
                .Select(ability => GetMastersByGroupCode(ability.GroupCode).MaxBy(r => r.Level)!),
        ];

    /// <summary>
    /// No error message is passed, so an ability without effects gives an empty list and leaves no
    /// trace in the log.
    /// </summary>
    public IReadOnlyList<PassiveAbilityEffectMaster> GetPassiveAbilityEffectMasters(string? passiveAbilityCode) =>
        _passiveAbilityEffectsByAbilityCode.Get(passiveAbilityCode) ?? [];

    /// <summary>Returns the link abilities that require a tag.</summary>
    public IReadOnlyList<PassiveAbilityTagMaster> GetPassiveAbilityTagMastersByTagCode(string? tagCode) =>
        _passiveAbilityTagsByTagCode.Get(tagCode) ?? [];

    /// <summary>Returns the tags that a link ability requires.</summary>
    public IReadOnlyDictionary<string, PassiveAbilityTagMaster>? GetPassiveAbilityTagMasterByPassiveAbilityCode(
        string? passiveAbilityCode
    ) =>
        _passiveAbilityTagDicWithAbilityCodeAsPriKey.Get(
            passiveAbilityCode,
            Miss.Error(
                "PassiveAbilityMasterModel.GetPassiveAbilityTagMasterByPassiveAbilityCode: passiveAbilityCode=",
                " のPassiveAbilityTagMasterが見つかりません"
            )
        );
}

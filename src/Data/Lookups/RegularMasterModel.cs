/*
 * Finds recurring content and decides which of it is open. A RegularMaster is the parent; its
 * sections carry the periods, and its contents point to things such as quest groups through Kind
 * and KindCode. Lookups run down from a regular to its sections and contents, or up from a quest
 * group through a contents row to the regular. The damage ranking methods build on each other:
 * open section, then its regular, then its quest group.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Recurring content: damage challenges, towers and all-out battles.</summary>
public sealed class RegularMasterModel : MasterModel
{
    /// <summary>
    /// Kept beside the index by regular code because the searches for open sections and for damage
    /// challenges go across all regulars.
    /// </summary>
    readonly MasterTable<RegularSectionMaster> _regularSectionMasters;
    readonly MasterTable<RegularContentsMaster> _regularContentsMasters;

    readonly MasterIndex<string, RegularMaster> _regularMasterDic;
    readonly MasterIndex<RegularMaster.KIND, IReadOnlyList<RegularMaster>> _regularKindToRegularMasterDic;
    readonly MasterIndex<string, IReadOnlyList<RegularSectionMaster>> _regularCodeToRegularSectionMasterDic;
    readonly MasterIndex<string, IReadOnlyList<RegularContentsMaster>> _regularCodeToRegularContentsMasterDic;

    public RegularMasterModel()
    {
        var regulars = Table<RegularMaster>();
        _regularMasterDic = regulars.ByKey(row => row.Code, nullMisses: true);
        _regularKindToRegularMasterDic = regulars.ByParent(row => row.Kind);
        _regularSectionMasters = Table<RegularSectionMaster>();
        _regularCodeToRegularSectionMasterDic = _regularSectionMasters.ByParent(row => row.RegularCode, nullMisses: true);
        _regularContentsMasters = Table<RegularContentsMaster>();
        _regularCodeToRegularContentsMasterDic = _regularContentsMasters.ByParent(row => row.RegularCode, nullMisses: true);
    }

    public RegularMaster? GetRegularMaster(string? regularCode) =>
        _regularMasterDic.Get(
            regularCode,
            Miss.Error("RegularMasterModel.GetRegularMaster: regularCode=", " のレギュラーマスターが見つかりません")
        );

    /// <summary>
    /// Gives null, not an empty list, for a kind without rows, and logs an error.
    /// GetNowOpenRegularMaster passes that null on.
    /// </summary>
    public IReadOnlyList<RegularMaster>? GetRegularMastersByType(RegularMaster.KIND kind) =>
        _regularKindToRegularMasterDic.Get(
            kind,
            Miss.Error("RegularMasterModel.GetRegularMasters: kind=", " のレギュラーマスターが見つかりません")
        );

    public IReadOnlyList<RegularSectionMaster>? GetRegularSectionMastersByRegularCode(string? regularCode) =>
        _regularCodeToRegularSectionMasterDic.Get(
            regularCode,
            Miss.Error(
                "RegularMasterModel.GetRegularSectionMastersByRegularCode: regularCode=",
                " のレギュラーセクションマスターが見つかりません"
            )
        );

    public IReadOnlyList<RegularContentsMaster>? GetRegularContentsMastersByRegularCode(string? regularCode) =>
        _regularCodeToRegularContentsMasterDic.Get(
            regularCode,
            Miss.Error(
                "RegularMasterModel.GetRegularContentsMastersByRegularCode: regularCode=",
                " のレギュラーコンテンツマスターが見つかりません"
            )
        );

    /// <summary>
    /// Rows store Kind as a number, so the enum value is cast before the comparison. A kind without
    /// rows gives an empty list and logs nothing.
    /// </summary>
    public IReadOnlyList<RegularContentsMaster> GetRegularContentsMastersByKind(RegularContentsMaster.KIND kind) =>
        [.. _regularContentsMasters.Rows.Where(row => row.Kind == (int)kind)];

    /// <summary>
    /// For contents of kind Quest, KindCode holds the code of a quest group, which makes this
    /// search by group possible.
    /// </summary>
    public RegularContentsMaster? GetRegularContentsMasterByQuestGroupCode(string? questGroupCode) =>
        FirstContents(RegularContentsMaster.KIND.Quest, questGroupCode);

    /// <summary>
    /// Returns null without logging here if no contents row has the quest group, which makes it
    /// usable to test whether a group is recurring content. A contents row that names an unknown
    /// regular is logged by GetRegularMaster.
    /// </summary>
    public RegularMaster? GetRegularMasterByQuestGroupCode(string? questGroupCode) =>
        GetRegularContentsMasterByQuestGroupCode(questGroupCode) is { } contents ? GetRegularMaster(contents.RegularCode) : null;

    /// <summary>
    /// Goes one step further than GetRegularMasterByQuestGroupCode and returns all sections of that
    /// regular, open or not.
    /// </summary>
    public IReadOnlyList<RegularSectionMaster>? GetRegularSectionMastersByQuestGroupCode(string? questGroupCode) =>
        GetRegularMasterByQuestGroupCode(questGroupCode) is { } regular ? GetRegularSectionMastersByRegularCode(regular.Code) : null;

    /// <summary>
    /// Resolves the regular first, so an unknown code is logged once, as a missing regular, and not
    /// again as missing contents. Of several contents of the kind, the first one counts.
    /// </summary>
    public RegularContentsMaster? GetRegularContentsMasterByContentKind(string? regularCode, RegularContentsMaster.KIND kind) =>
        GetRegularMaster(regularCode) is { } regular
            ? GetRegularContentsMastersByRegularCode(regular.Code)?.FirstOrDefault(row => row.Kind == (int)kind)
            : null;

    public RegularContentsMaster? GetAllOutContentsMasterByQuestGroupCode(string? questGroupCode) =>
        FirstContents(RegularContentsMaster.KIND.AllOutBattle, questGroupCode);

    /// <summary>Returns the sections of the list that are open now. Without a list, or with an empty one, searches all sections.</summary>
    public IReadOnlyList<RegularSectionMaster> GetNowOpenRegularSectionMasters(
        IReadOnlyList<RegularSectionMaster>? regularSectionMasters = null
    )
    {
        // An empty list counts as no list and widens the search to the whole table. A caller whose
        // own filter left nothing must stop before calling, as
        // GetOpenRegularSectionMasterForDamageRanking does with its Count check.
        var sections = regularSectionMasters is { Count: > 0 } ? regularSectionMasters : _regularSectionMasters.Rows;
        // Both ends are inclusive: a section from 10:00 to 12:00 is still open at exactly 12:00.
        // GetPreviousRegularSectionMaster fits this by requiring an end strictly before now, so at
        // that instant the section isn't over yet.
        return [.. sections.Where(row => row.BeginningAtDateTime <= ServerTime.Now && ServerTime.Now <= row.EndAtDateTime)];
    }

    /// <summary>
    /// Returns the first regular of the kind, in table order, that has at least one open section.
    /// Null means that none is open or that the kind has no rows.
    /// </summary>
    public RegularMaster? GetNowOpenRegularMaster(RegularMaster.KIND kind)
    {
        if (GetRegularMastersByType(kind) is not { } regulars)
            return null;
        // Called without a list on purpose: this covers the sections of all kinds, and the next
        // line keeps only the regulars of the wanted kind.
        var open = GetNowOpenRegularSectionMasters().Select(section => section.RegularCode).ToHashSet();
        return regulars.FirstOrDefault(regular => open.Contains(regular.Code));
    }

    /// <summary>
    /// The section's own kind isn't enough, since the parent regular must also be a damage
    /// challenge. Null means that no section has the kind at all, while an empty list means that
    /// some have it but none belongs to a damage challenge.
    /// </summary>
    public IReadOnlyList<RegularSectionMaster>? GetDamageChallengeRegularSectionMasters(RegularSectionMaster.KIND kind)
    {
        List<RegularSectionMaster> sections = [.. _regularSectionMasters.Rows.Where(row => row.Kind == (int)kind)];
        return sections.Count == 0
            ? null
            : [.. sections.Where(row => GetRegularMaster(row.RegularCode)?.Kind == RegularMaster.KIND.DamageChallenge)];
    }

    /// <summary>Returns the open damage challenge. No other content has a damage ranking.</summary>
    public RegularSectionMaster? GetOpenRegularSectionMasterForDamageRanking() =>
        GetDamageChallengeRegularSectionMasters(RegularSectionMaster.KIND.Challenge) is { Count: > 0 } sections
            ? GetNowOpenRegularSectionMasters(sections).FirstOrDefault(HasQuests)
            : null;

    /// <summary>
    /// Null if no damage challenge with quests is open, and also if the open section names an
    /// unknown regular.
    /// </summary>
    public RegularMaster? GetOpenRegularMasterForDamageRanking() =>
        GetOpenRegularSectionMasterForDamageRanking() is { } section ? GetRegularMaster(section.RegularCode) : null;

    /// <summary>
    /// Last step of the chain: the KindCode of the regular's first Quest contents is the quest
    /// group's code.
    /// </summary>
    public string? GetOpenRegularDamageChallengeQuestGroupCode() =>
        GetOpenRegularMasterForDamageRanking() is { } regular
            ? GetRegularContentsMasterByContentKind(regular.Code, RegularContentsMaster.KIND.Quest)?.KindCode
            : null;

    /// <summary>Returns the last damage challenge in the table that is over.</summary>
    public RegularSectionMaster? GetPreviousRegularSectionMaster() =>
        GetDamageChallengeRegularSectionMasters(RegularSectionMaster.KIND.Challenge)
            ?.LastOrDefault(section => section.EndAtDateTime < ServerTime.Now);

    /// <summary>
    /// Returns the first match in table order. A null kindCode is compared as it is, not turned
    /// into "", so it doesn't match rows with an empty code.
    /// </summary>
    RegularContentsMaster? FirstContents(RegularContentsMaster.KIND kind, string? kindCode) =>
        _regularContentsMasters.Rows.FirstOrDefault(row => row.Kind == (int)kind && row.KindCode == kindCode);

    /// <summary>
    /// Contents belong to the regular, not to a section, so all sections of one regular get the
    /// same answer. The damage ranking uses this to pass over open sections that have no quests to
    /// play.
    /// </summary>
    bool HasQuests(RegularSectionMaster section) =>
        GetRegularContentsMasterByContentKind(section.RegularCode, RegularContentsMaster.KIND.Quest) is not null;
}

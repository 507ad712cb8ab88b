/*
 * Answers lookups on five journey tables, each requested in the constructor. A single row is found
 * by its code and is null when unknown, while the group lookups return an empty list, so callers
 * can loop over it without a null check. The mascot's lines have no index; GetMascotSerifMaster
 * scans them and picks one at random. Each index is built from one table, so none depends on
 * another table being loaded first.
 */
using Tarvo.Data;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Journeys with their bonus units, success conditions, drops and the mascot's lines.</summary>
public sealed class JourneyMasterModel : MasterModel
{
    readonly MasterTable<JourneyMascotSerifMaster> _journeyMascotSerifMasters;

    readonly MasterIndex<string, JourneyMaster> _journeyMasterDic;
    readonly MasterIndex<string, IReadOnlyList<JourneyBonusUnitMaster>> _journeyBonusUnitMasterDic;
    readonly MasterIndex<string, JourneySuccessConditionMaster> _journeySuccessConditionMasterDic;
    readonly MasterIndex<string, JourneyDropItemMaster> _journeyDropItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<JourneyDropItemMaster>> _journeyDropItemMastersDic;

    public JourneyMasterModel()
    {
        _journeyMasterDic = Table<JourneyMaster>().ByKey(row => row.Code);
        _journeyBonusUnitMasterDic = Table<JourneyBonusUnitMaster>().ByParent(row => row.GroupCode);
        _journeySuccessConditionMasterDic = Table<JourneySuccessConditionMaster>().ByKey(row => row.Code);
        // Both drop indexes come from this one table: one finds a single drop by its own code, the
        // other finds all drops that share a GroupCode.
        var drops = Table<JourneyDropItemMaster>();
        _journeyDropItemMasterDic = drops.ByKey(row => row.Code);
        _journeyDropItemMastersDic = drops.ByParent(row => row.GroupCode);
        _journeyMascotSerifMasters = Table<JourneyMascotSerifMaster>();
    }

    public JourneyMaster? GetMaster(string? code) =>
        _journeyMasterDic.Get(
            code,
            Miss.Error("<color=yellow>JourneyMasterModel.GetMaster ", " に一致する JourneyMaster が見つかりませんでした</color>")
        );

    public IReadOnlyList<JourneyBonusUnitMaster> GetBonusUnitMasters(string? groupCode) =>
        _journeyBonusUnitMasterDic.Get(
            groupCode,
            Miss.Error(
                "<color=yellow>JourneyMasterModel.GetBonusUnitMasters ",
                " に一致する JourneyBonusUnitMaster が見つかりませんでした</color>"
            )
        ) ?? [];

    public JourneySuccessConditionMaster? GetSuccessConditionMaster(string? code) =>
        _journeySuccessConditionMasterDic.Get(
            code,
            Miss.Error(
                "<color=yellow>JourneyMasterModel.GetSuccessConditionMaster ",
                " に一致する JourneySuccessConditionMaster が見つかりませんでした</color>"
            )
        );

    /// <summary>Returns the known conditions in the order of the codes. Logs all unknown ones in one line.</summary>
    public IReadOnlyList<JourneySuccessConditionMaster> GetSuccessConditionMasters(IReadOnlyList<string>? codes)
    {
        // Collects the unknown codes first, using the lookup without an error message so that they
        // aren't also logged one by one. With A and B known, the codes A, X, B, Y give "X Y " and
        // a single log line. Null codes count as an empty list, so nothing is logged.
        var missing = string.Concat(
            (codes ?? []).Where(code => _journeySuccessConditionMasterDic.Get(code) is null).Select(code => code + " ")
        );
        if (missing.Length > 0)
            Log.Error(
                "<color=yellow>JourneyMasterModel.GetSuccessConditionMasters "
                    + missing
                    + " に一致する JourneySuccessConditionMaster が見つかりませんでした</color>"
            );
        return _journeySuccessConditionMasterDic.GetAll(codes);
    }

    public JourneyDropItemMaster? GetDropItemMaster(string? code) =>
        _journeyDropItemMasterDic.Get(
            code,
            Miss.Error(
                "<color=yellow>JourneyMasterModel.GetDropItemMaster ",
                " に一致する JourneyDropItemMaster が見つかりませんでした</color>"
            )
        );

    public IReadOnlyList<JourneyDropItemMaster> GetDropItemMasters(string? groupCode) =>
        _journeyDropItemMastersDic.Get(
            groupCode,
            Miss.Error(
                "<color=yellow>JourneyMasterModel.GetDropItemMasters ",
                " に一致する JourneyDropItemMaster が見つかりませんでした</color>"
            )
        ) ?? [];

    /// <summary>Returns a random line for the outcome; null if the table has none.</summary>
    public JourneyMascotSerifMaster? GetMascotSerifMaster(bool isHugeSuccess, bool isFeaturedDrop)
    {
        // The two flags have four combinations and each has its own kind, so a huge success with a
        // featured drop uses only the lines written for both, not those of either one.
        var kind = (isHugeSuccess, isFeaturedDrop) switch
        {
            (false, false) => JourneyEnum.SERIF_KIND.NORMAL,
            (true, false) => JourneyEnum.SERIF_KIND.HUGE_SUCCESS,
            (false, true) => JourneyEnum.SERIF_KIND.FEATURED_DROP,
            (true, true) => JourneyEnum.SERIF_KIND.HUGE_SUCCESS_AND_FEATURED_DROP,
        };
        // Filters the rows on each call, so the choice reflects the table as it is now. The count
        // is checked before drawing because an empty list has no element to index.
        List<JourneyMascotSerifMaster> lines = [.. _journeyMascotSerifMasters.Rows.Where(row => row.Kind == kind)];
        return lines.Count == 0 ? null : lines[GameRandom.Next(lines.Count)];
    }
}

/*
 * Looks up seals, their level and limit break data, their tags and their album cells. Growth data
 * is reached in steps: a seal's code leads to its status rows by level or limit break count, and a
 * status row's code leads to the required items. The album's seals are a derived subset that
 * CreateImplementedDic builds from the seal and order tables, so it must run after each load. Most
 * single lookups log an error and return null on a miss.
 */
using System.Globalization;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Seals with their growth, their tags and their places in the album.</summary>
public sealed class SealMasterModel : MasterModel
{
    readonly MasterTable<SealMaster> _masters;
    readonly MasterTable<SealLevelStatusMaster> _sealLevelStatusMasters;
    readonly MasterTable<SealLevelRequiredItemMaster> _sealLevelRequiredItemMasters;
    readonly MasterTable<SealLevelRewardItemMaster> _sealLevelRewardItemMasters;
    readonly MasterTable<SealLimitBreakStatusMaster> _sealLimitBreakStatusMasters;
    readonly MasterTable<SealLimitBreakRequiredItemMaster> _sealLimitBreakRequiredItemMasters;
    readonly MasterTable<SealTagMaster> _sealTagMasters;
    readonly MasterTable<SealOrderMaster> _sealOrderMasters;
    readonly MasterIndex<string, SealMaster> _sealMasterDic;
    /// <summary>
    /// Holds only the seals that have a unit code.
    /// </summary>
    readonly MasterIndex<string, SealMaster> _sealMasterWithUnitCode;
    /// <summary>
    /// Two levels deep: the seal's code, then the level.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<int, SealLevelStatusMaster>> _sealLevelStatusMasterDic;
    readonly MasterIndex<string, SealLevelRequiredItemMaster> _sealLevelRequiredItemMasterDicWithCodePriKey;
    /// <summary>
    /// Two levels deep as well: the code of a level status row, then the item row's own code, since
    /// one level can require several items.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyDictionary<string, SealLevelRequiredItemMaster>> _sealLevelRequiredItemMasterDic;
    readonly MasterIndex<string, SealLevelRewardItemMaster> _sealLevelRewardItemMasterDicWithCodePriKey;
    readonly MasterIndex<string, SealLimitBreakStatusMaster> _sealLimitBreakStatusMasterDicWithCodePriKey;
    readonly MasterIndex<string, IReadOnlyDictionary<int, SealLimitBreakStatusMaster>> _sealLimitBreakStatusMasterDic;
    readonly MasterIndex<string, SealLimitBreakRequiredItemMaster> _sealLimitBreakRequiredItemMasterDicWithCodePriKey;
    readonly MasterIndex<string, IReadOnlyDictionary<string, SealLimitBreakRequiredItemMaster>> _sealLimitBreakRequiredItemMasterDic;
    readonly MasterIndex<string, IReadOnlyDictionary<string, SealTagMaster>> _sealTagMasterDicWithTagCodePriKey;
    readonly MasterIndex<string, IReadOnlyDictionary<string, SealTagMaster>> _sealTagMasterDicWithSealCodePriKey;
    readonly MasterIndex<int, SealVolumeMaster> _sealVolumeMasterDic;
    readonly MasterIndex<int, IReadOnlyDictionary<int, SealOrderMaster>> _sealOrderMasterDicWIthVolumePriKey;
    readonly MasterIndex<string, GainEffectMaster> _gainEffectMasterDicWithSealCodePriKey;
    /// <summary>
    /// Backs ImplementedMasters. Being empty marks it as not filled yet, and it is only cleared and
    /// refilled, never replaced.
    /// </summary>
    readonly List<SealMaster> _implementedMasters = [];

    public SealMasterModel()
    {
        _masters = Table<SealMaster>();
        _sealLevelStatusMasters = Table<SealLevelStatusMaster>();
        _sealLevelRequiredItemMasters = Table<SealLevelRequiredItemMaster>();
        _sealLevelRewardItemMasters = Table<SealLevelRewardItemMaster>();
        _sealLimitBreakStatusMasters = Table<SealLimitBreakStatusMaster>();
        _sealLimitBreakRequiredItemMasters = Table<SealLimitBreakRequiredItemMaster>();
        _sealTagMasters = Table<SealTagMaster>();
        _sealOrderMasters = Table<SealOrderMaster>();
        _sealMasterDic = _masters.ByKey(r => r.Code);
        // The filter leaves out seals with an empty UnitCode. Without it they would all share the
        // key "" and clash with each other.
        _sealMasterWithUnitCode = _masters.ByKey(r => r.UnitCode, r => r.UnitCode.Length > 0);
        // The second selector makes the level the inner key, so a seal's row for one level is
        // found directly, without a search through its levels.
        _sealLevelStatusMasterDic = _sealLevelStatusMasters.ByParent(r => r.SealCode, r => r.Level);
        _sealLevelRequiredItemMasterDicWithCodePriKey = _sealLevelRequiredItemMasters.ByKey(r => r.Code);
        _sealLevelRequiredItemMasterDic = _sealLevelRequiredItemMasters.ByParent(r => r.SealLevelStatusCode, r => r.Code);
        _sealLevelRewardItemMasterDicWithCodePriKey = _sealLevelRewardItemMasters.ByKey(r => r.Code);
        _sealLimitBreakStatusMasterDicWithCodePriKey = _sealLimitBreakStatusMasters.ByKey(r => r.Code);
        // Works like the level statuses, with the limit break count as the inner key.
        _sealLimitBreakStatusMasterDic = _sealLimitBreakStatusMasters.ByParent(r => r.SealCode, r => r.LimitBreakCount);
        _sealLimitBreakRequiredItemMasterDicWithCodePriKey = _sealLimitBreakRequiredItemMasters.ByKey(r => r.Code);
        _sealLimitBreakRequiredItemMasterDic = _sealLimitBreakRequiredItemMasters.ByParent(r => r.SealLimitBreakStatusCode, r => r.Code);
        // One table of seal and tag pairs is indexed in both directions: by tag to find its seals,
        // and by seal to find its tags. The inner key is the code of the pair in both.
        _sealTagMasterDicWithTagCodePriKey = _sealTagMasters.ByParent(r => r.TagCode, r => r.Code);
        _sealTagMasterDicWithSealCodePriKey = _sealTagMasters.ByParent(r => r.SealCode, r => r.Code);
        _sealVolumeMasterDic = Table<SealVolumeMaster>().ByKey(r => r.Volume);
        // OrderNumber takes the cell's position from its code: one that ends in 0012 gives 12. It
        // accepts digits only, so a code shorter than four characters or with another character
        // among the last four throws an exception.
        _sealOrderMasterDicWIthVolumePriKey = _sealOrderMasters.ByParent(r => r.Volume, OrderNumber);
        // Keyed by SealCode, so a seal has at most one gain effect.
        _gainEffectMasterDicWithSealCodePriKey = Table<GainEffectMaster>().ByKey(r => r.SealCode);
        // Never looked up by code, but this finds duplicate codes.
        _sealLevelStatusMasters.ByKey(r => r.Code);
    }

    /// <summary>
    /// All seals, including those that the album doesn't show; for the latter distinction see
    /// ImplementedMasters.
    /// </summary>
    public IReadOnlyList<SealMaster> Masters => _masters.Rows;
    public IReadOnlyList<SealLevelStatusMaster> SealLevelStatusMasters => _sealLevelStatusMasters.Rows;
    public IReadOnlyList<SealLevelRequiredItemMaster> SealLevelRequiredItemMasters => _sealLevelRequiredItemMasters.Rows;
    public IReadOnlyList<SealLevelRewardItemMaster> SealLevelRewardItemMasters => _sealLevelRewardItemMasters.Rows;
    public IReadOnlyList<SealLimitBreakStatusMaster> SealLimitBreakStatusMasters => _sealLimitBreakStatusMasters.Rows;

    public IReadOnlyList<SealLimitBreakRequiredItemMaster> SealLimitBreakRequiredItemMasters => _sealLimitBreakRequiredItemMasters.Rows;

    public IReadOnlyList<SealTagMaster> SealTagMasters => _sealTagMasters.Rows;

    /// <summary>
    /// The whole index from tag code to tag rows, for going from tags to seals. GetSealTagMasters
    /// covers the other direction.
    /// </summary>
    public IReadOnlyDictionary<string, IReadOnlyDictionary<string, SealTagMaster>> SealTagMasterDicWithTagCodePriKey =>
        _sealTagMasterDicWithTagCodePriKey.Map;

    /// <summary>The seals that the album shows. This is always the same list object; loading the tables again refills it.</summary>
    public IReadOnlyList<SealMaster> ImplementedMasters
    {
        get
        {
            // Fills the list on first use and after CreateImplementedDic has cleared it. If no
            // seal qualifies, the list stays empty and the next read computes it again.
            if (_implementedMasters.Count == 0)
            {
                // The seals that have a cell in the album, as a set, because each seal is checked
                // against it.
                var ordered = _sealOrderMasters.Rows.Select(r => r.SealCode).ToHashSet();
                // Only seals of the category Normal need a cell. A Normal seal without an order
                // row is left out, while a seal of another category is included with or without
                // one. The result keeps the order of the seal table.
                _implementedMasters.AddRange(
                    _masters.Rows.Where(r => r.SealCategory != SealEnum.CATEGORY.Normal || ordered.Contains(r.Code))
                );
            }
            return _implementedMasters;
        }
    }

    /// <summary>
    /// The album's seals by code, in the same order as ImplementedMasters. It is empty until
    /// CreateImplementedDic runs, which assigns a new object, so a reference kept from before
    /// doesn't see the new seals, unlike one to the list.
    /// </summary>
    public IReadOnlyDictionary<string, SealMaster> ImplementedMasterDic { get; private set; } = new OrderedDictionary<string, SealMaster>();

    /// <summary>Determines which seals the album shows. Call it after all tables are loaded.</summary>
    public void CreateImplementedDic()
    {
        // Must come before the next line. Reading ImplementedMasters refills only an empty list,
        // so without this step the dictionary would be built from the seals of the previous load.
        _implementedMasters.Clear();
        ImplementedMasterDic = new OrderedDictionary<string, SealMaster>(ImplementedMasters.Select(r => KeyValuePair.Create(r.Code, r)));
    }

    /// <summary>
    /// Searches all seals, whether the album shows them or not. Use GetImplementedSealMaster to
    /// accept only those of the album.
    /// </summary>
    public SealMaster? GetSealMaster(string? code) =>
        _sealMasterDic.GetUnlessEmpty(code, Miss.Error("SealMasterModel.GetSealMaster: code=", " のシールマスターが見つかりません"));

    /// <summary>
    /// Finds the seal that belongs to a unit. Seals without a unit code are not in this index.
    /// </summary>
    public SealMaster? GetSealMasterByUnitcode(string? unitCode) =>
        _sealMasterWithUnitCode.GetUnlessEmpty(
            unitCode,
            Miss.Error("SealMasterModel.GetSealMasterByUnitcode: unitCode=", " のシールマスターが見つかりません")
        );

    /// <summary>
    /// Searches only the album's seals, so it can fail for a code that GetSealMaster finds, and it
    /// fails for every code before CreateImplementedDic has run.
    /// </summary>
    public SealMaster? GetImplementedSealMaster(string? sealCode)
    {
        // TryGetValue throws on a null key, hence the replacement with "".
        if (ImplementedMasterDic.TryGetValue(sealCode ?? "", out var master))
            return master;
        Log.Error($"<color=yellow>SealMasterModel.GetImplementedSealMaster: code={sealCode} のシールマスターが見つかりません</color>");
        return null;
    }

    /// <summary>
    /// Searches in two steps so that the log shows which one failed: a seal without any level rows
    /// is reported by code alone, a missing level by code and level. For a seal with levels 1 to 3,
    /// asking for 4 gives the second message.
    /// </summary>
    public SealLevelStatusMaster? GetSealLevelStatusMasterBySealCodeAndLevel(string? sealCode, int level)
    {
        var levels = _sealLevelStatusMasterDic.Get(
            sealCode,
            Miss.Error(
                "SealMasterModel.GetSealLevelStatusMasterBySealCodeAndLevel: sealCode=",
                " のシールレベルステータスマスターが見つかりません"
            )
        );
        // The lookup above has already reported this miss, so logging here would repeat it.
        if (levels is null)
            return null;
        if (levels.TryGetValue(level, out var master))
            return master;
        Log.Error(
            $"SealMasterModel.GetSealLevelStatusMasterBySealCodeAndLevel: sealCode={sealCode} level={level} のシールレベルステータスマスターが見つかりません"
        );
        return null;
    }

    public SealLevelRewardItemMaster? GetSealLevelRewardItemMaster(string? code) =>
        _sealLevelRewardItemMasterDicWithCodePriKey.Get(
            code,
            Miss.Error("SealMasterModel.GetSealLevelRewardItemMaster: code=", " のシールレベル報酬アイテムマスターが見つかりません")
        );

    /// <summary>
    /// Takes the code of the item row itself. To get everything that a level requires, use
    /// GetSealLevelRequiredItemMastersBySealLevelStatusCode.
    /// </summary>
    public SealLevelRequiredItemMaster? GetSealLevelRequiredItemMaster(string? code) =>
        _sealLevelRequiredItemMasterDicWithCodePriKey.Get(
            code,
            Miss.Error("SealMasterModel.GetSealLevelRequiredItemMaster: code=", " のシールレベル必要アイテムマスターが見つかりません")
        );

    /// <summary>
    /// Takes the code of a level status row, not a seal's code, and returns its items by their own
    /// codes. A level that requires nothing gives null and an error in the log.
    /// </summary>
    public IReadOnlyDictionary<string, SealLevelRequiredItemMaster>? GetSealLevelRequiredItemMastersBySealLevelStatusCode(
        string? sealLevelStatusCode
    ) =>
        _sealLevelRequiredItemMasterDic.Get(
            sealLevelStatusCode,
            Miss.Error(
                "SealMasterModel.GetSealLevelRequiredItemMastersBySealLevelStatusCode: sealLevelStatusCode=",
                " のシールレベル必要アイテムマスターが見つかりません"
            )
        );

    /// <summary>
    /// Takes the status row's own code. Use GetSealLimitBreakStatusMastersBySealCode to start from
    /// a seal.
    /// </summary>
    public SealLimitBreakStatusMaster? GetSealLimitBreakStatusMaster(string? code) =>
        _sealLimitBreakStatusMasterDicWithCodePriKey.Get(
            code,
            Miss.Error("SealMasterModel.GetSealLimitBreakStatusMaster: code=", " のシール限界突破ステータスマスターが見つかりません")
        );

    public SealLimitBreakRequiredItemMaster? GetSealLimitBreakRequiredItemMaster(string? code) =>
        _sealLimitBreakRequiredItemMasterDicWithCodePriKey.Get(
            code,
            Miss.Error(
                "SealMasterModel.GetSealLimitBreakRequiredItemMaster: code=",
                " のシール限界突破必要アイテムマスターが見つかりません"
            )
        );

    /// <summary>
    /// The code is a seal's, not a tag's. A seal without tags gives null and an error, not an empty
    /// dictionary.
    /// </summary>
    public IReadOnlyDictionary<string, SealTagMaster>? GetSealTagMasters(string? code) =>
        _sealTagMasterDicWithSealCodePriKey.Get(
            code,
            Miss.Error("SealMasterModel.GetSealTagMasters: code=", " のシールタグマスターが見つかりません")
        );

    /// <summary>
    /// Returns the single row that describes the volume; its seals come from GetSealMasters and its
    /// cells from GetSealOrderMastersByVolume.
    /// </summary>
    public SealVolumeMaster? GetSealVolumeMastersByVolume(int volume) =>
        _sealVolumeMasterDic.Get(
            volume,
            Miss.Error("SealMasterModel.GetSealVolumeMastersByVolume: volume=", " のシール組数マスターが見つかりません")
        );

    /// <summary>Returns the album cells of a volume by order number.</summary>
    public IReadOnlyDictionary<int, SealOrderMaster>? GetSealOrderMastersByVolume(int volume) =>
        _sealOrderMasterDicWIthVolumePriKey.Get(
            volume,
            Miss.Error("SealMasterModel.GetSealOrderMastersByVolume: volume=", " のシール3すくみソートマスターが見つかりません")
        );

    /// <summary>
    /// Passes no Miss, unlike the lookups above, so callers have to treat null as a seal without a
    /// gain effect.
    /// </summary>
    public GainEffectMaster? GetGainEffectMasterBySealCode(string? sealCode) => _gainEffectMasterDicWithSealCodePriKey.Get(sealCode);

    /// <summary>
    /// Reads sealMaster.Code directly, so the seal must not be null.
    /// </summary>
    public GainEffectMaster? GetGainEffectMasterBySealMaster(SealMaster sealMaster) => GetGainEffectMasterBySealCode(sealMaster.Code);

    /// <summary>
    /// Filters all seals, so the result can contain some that the album doesn't show. It is in
    /// table order and empty for an unknown volume. For several volumes use
    /// GetSealMastersRangeWithVolume, which includes both ends: 2 to 4 covers 2, 3 and 4.
    /// </summary>
    public IReadOnlyList<SealMaster> GetSealMasters(int volume) => [.. Masters.Where(r => r.Volume == volume)];

    /// <summary>
    /// Skips unknown codes, so the result can be shorter than the input.
    /// </summary>
    public IReadOnlyList<SealMaster> GetSealMasters(IReadOnlyList<string>? sealCodes) => _sealMasterDic.GetAll(sealCodes);

    /// <summary>Returns the seals of all volumes in the range, ordered by volume.</summary>
    public IReadOnlyList<SealMaster> GetSealMastersRangeWithVolume(int startVolume, int endVolume) =>
        [.. Masters.Where(r => startVolume <= r.Volume && r.Volume <= endVolume).OrderBy(r => r.Volume)];

    /// <summary>
    /// Copies the seal's level rows into a new list. They aren't sorted by level here, so a caller
    /// that needs a certain order must sort them or look up a single level instead. A seal without
    /// rows gives null, not an empty list.
    /// </summary>
    public IReadOnlyList<SealLevelStatusMaster>? GetSealLevelStatusMastersBySealCode(string? sealCode) =>
        _sealLevelStatusMasterDic
            .Get(
                sealCode,
                Miss.Error(
                    "SealMasterModel.GetSealLevelStatusMastersBySealCode: sealCode=",
                    " のシールレベルステータスマスターが見つかりません"
                )
            )
            ?.Values.ToList();

    /// <summary>
    /// The same for limit breaks, with the rows likewise not sorted by their count.
    /// </summary>
    public IReadOnlyList<SealLimitBreakStatusMaster>? GetSealLimitBreakStatusMastersBySealCode(string? sealCode) =>
        _sealLimitBreakStatusMasterDic
            .Get(
                sealCode,
                Miss.Error(
                    "SealMasterModel.GetSealLimitBreakStatusMastersBySealCode: sealCode=",
                    " のシール限界突破ステータスマスターが見つかりません"
                )
            )
            ?.Values.ToList();

    /// <summary>
    /// Joins the items of several levels into one flat list: two levels with 2 and 3 items give 5
    /// rows. Amounts of the same item aren't added up, and each row still names its level through
    /// SealLevelStatusCode. Unknown codes add nothing.
    /// </summary>
    public IReadOnlyList<SealLevelRequiredItemMaster> GetSealLevelRequiredItemMasters(IEnumerable<string>? sealLevelStatusCodes) =>
        [.. _sealLevelRequiredItemMasterDic.GetAll(sealLevelStatusCodes).SelectMany(items => items.Values)];

    /// <summary>
    /// Does the same for limit breaks, where SealLimitBreakStatusCode tells which step a row
    /// belongs to.
    /// </summary>
    public IReadOnlyList<SealLimitBreakRequiredItemMaster> GetSealLimitBreakRequiredItemMasters(
        IEnumerable<string>? sealLimitBreakStatusCodes
    ) => [.. _sealLimitBreakRequiredItemMasterDic.GetAll(sealLimitBreakStatusCodes).SelectMany(items => items.Values)];

    /// <summary>The last four characters of an album cell's code are its order number.</summary>
    static int OrderNumber(SealOrderMaster order) => int.Parse(order.Code[^4..], NumberStyles.None, CultureInfo.InvariantCulture);
}

/*
 * Keeps thirteen gacha tables and answers lookups on them in two ways. Lookups by one code mostly
 * use an index and give null when nothing is found, whereas those that take several codes, a
 * gacha's buttons or an item group scan the rows and give an empty list. A caller goes down from
 * tab to gachas, from gacha to steps, from step to buttons, and from button to its requirements
 * and picks. The picks name item groups, which lead to the items. Exchanges are a second branch,
 * from ceiling to ceiling items to their rewards.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The gachas that the server currently offers, with their tabs, steps, buttons, items and exchanges. The tables are sent with each list of
/// gachas, not with the stored master data.
/// </summary>
public sealed class GachaMasterModel : MasterModel
{
    /// <summary>
    /// The tables stay in fields because the properties below return their rows and some lookups
    /// scan them.
    /// </summary>
    readonly MasterTable<GachaMaster> _masters;
    readonly MasterTable<GachaButtonMaster> _buttonMasters;
    readonly MasterTable<GachaButtonRequiredMaster> _buttonRequiredMasters;
    readonly MasterTable<GachaButtonRewardMaster> _buttonRewardMasters;
    readonly MasterTable<GachaCeilingMaster> _ceilingMasters;
    readonly MasterTable<GachaCeilingItemMaster> _ceilingItemMasters;
    readonly MasterTable<GachaCeilingItemRewardMaster> _ceilingItemRewardMasters;
    readonly MasterTable<GachaItemMaster> _itemMasters;
    readonly MasterTable<GachaItemRewardMaster> _itemRewardMasters;
    readonly MasterTable<GachaPickMaster> _pickMasters;
    readonly MasterTable<GachaStepMaster> _stepMasters;
    readonly MasterTable<GachaTabMaster> _tabMasters;
    readonly MasterTable<GachaTransitionMaster> _transitionMasters;

    readonly MasterIndex<string, GachaMaster> _mastersDic;
    readonly MasterIndex<string, IReadOnlyList<GachaMaster>> _masterDicByTabCode;
    /// <summary>
    /// Keyed by the button's own code, unlike the next index, which is keyed by the step that the
    /// buttons belong to.
    /// </summary>
    readonly MasterIndex<string, GachaButtonMaster> _buttonMastersDicBySelfCode;
    readonly MasterIndex<string, IReadOnlyList<GachaButtonMaster>> _buttonMastersDic;
    /// <summary>
    /// The parent is the button, so the key is GachaButtonCode and not the requirement's own code.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<GachaButtonRequiredMaster>> _buttonRequiredMastersDic;
    /// <summary>
    /// Holds single rows by the reward's own code, so a button's code isn't the key here, as it is
    /// for requirements and picks.
    /// </summary>
    readonly MasterIndex<string, GachaButtonRewardMaster> _buttonRewardMastersDic;
    readonly MasterIndex<string, GachaCeilingMaster> _ceilingMastersDic;
    readonly MasterIndex<string, IReadOnlyList<GachaCeilingItemMaster>> _ceilingItemMastersDic;
    /// <summary>
    /// Keyed by the ceiling item, one level below the ceiling itself. A ceiling's rewards are
    /// therefore reached in two steps, through GetGachaCeilingItemMasters first.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<GachaCeilingItemRewardMaster>> _ceilingItemRewardMastersDic;
    readonly MasterIndex<string, GachaItemMaster> _itemMastersDic = new(); // stays empty: items are looked up by group
    readonly MasterIndex<string, GachaItemRewardMaster> _itemRewardMastersDic;
    readonly MasterIndex<string, IReadOnlyList<GachaPickMaster>> _pickMastersDic;
    readonly MasterIndex<string, IReadOnlyList<GachaStepMaster>> _stepMastersDic;
    readonly MasterIndex<string, IReadOnlyList<GachaTransitionMaster>> _transitionMastersDic;

    /// <summary>
    /// ByKey is used where a code names one row, ByParent where many rows share the code of the row
    /// above them. The key chosen here must match the code that the lookup method below takes.
    /// </summary>
    public GachaMasterModel()
    {
        _masters = Table<GachaMaster>();
        _mastersDic = _masters.ByKey(row => row.Code);
        _masterDicByTabCode = _masters.ByParent(row => row.GachaTabCode);
        _buttonMasters = Table<GachaButtonMaster>();
        _buttonMastersDicBySelfCode = _buttonMasters.ByKey(row => row.Code);
        _buttonMastersDic = _buttonMasters.ByParent(row => row.GachaStepCode);
        _buttonRequiredMasters = Table<GachaButtonRequiredMaster>();
        _buttonRequiredMastersDic = _buttonRequiredMasters.ByParent(row => row.GachaButtonCode);
        _buttonRewardMasters = Table<GachaButtonRewardMaster>();
        _buttonRewardMastersDic = _buttonRewardMasters.ByKey(row => row.Code);
        _ceilingMasters = Table<GachaCeilingMaster>();
        _ceilingMastersDic = _ceilingMasters.ByKey(row => row.Code);
        _ceilingItemMasters = Table<GachaCeilingItemMaster>();
        _ceilingItemMastersDic = _ceilingItemMasters.ByParent(row => row.GachaCeilingCode);
        _ceilingItemRewardMasters = Table<GachaCeilingItemRewardMaster>();
        _ceilingItemRewardMastersDic = _ceilingItemRewardMasters.ByParent(row => row.GachaCeilingItemCode);
        _itemMasters = Table<GachaItemMaster>();
        _itemRewardMasters = Table<GachaItemRewardMaster>();
        _itemRewardMastersDic = _itemRewardMasters.ByKey(row => row.Code);
        _pickMasters = Table<GachaPickMaster>();
        _pickMastersDic = _pickMasters.ByParent(row => row.GachaButtonCode);
        _stepMasters = Table<GachaStepMaster>();
        _stepMastersDic = _stepMasters.ByParent(row => row.GachaCode);
        // Tab rows with an empty code are left out, so TabMasters doesn't show them either.
        _tabMasters = Table<GachaTabMaster>(keep: row => row.Code.Length > 0);
        // The index itself is dropped, since no method looks a tab up by code. The call still
        // finds duplicate codes, and it comes after the filter above.
        _tabMasters.ByKey(row => row.Code);
        _transitionMasters = Table<GachaTransitionMaster>();
        _transitionMastersDic = _transitionMasters.ByParent(row => row.GachaCode);
    }

    /// <summary>
    /// Each of these properties reads Rows anew, so it gives what the table holds at the time of
    /// the call.
    /// </summary>
    public IReadOnlyList<GachaMaster> Masters => _masters.Rows;
    public IReadOnlyList<GachaButtonMaster> ButtonMasters => _buttonMasters.Rows;
    public IReadOnlyList<GachaButtonRequiredMaster> ButtonRequiredMasters => _buttonRequiredMasters.Rows;
    public IReadOnlyList<GachaButtonRewardMaster> ButtonRewardMasters => _buttonRewardMasters.Rows;
    public IReadOnlyList<GachaCeilingItemMaster> CeilingItemMasters => _ceilingItemMasters.Rows;
    public IReadOnlyList<GachaCeilingItemRewardMaster> CeilingItemRewardMasters => _ceilingItemRewardMasters.Rows;
    public IReadOnlyList<GachaCeilingMaster> CeilingMasters => _ceilingMasters.Rows;
    public IReadOnlyList<GachaItemMaster> ItemMasters => _itemMasters.Rows;
    public IReadOnlyList<GachaItemRewardMaster> ItemRewardMasters => _itemRewardMasters.Rows;
    public IReadOnlyList<GachaPickMaster> PickMasters => _pickMasters.Rows;
    public IReadOnlyList<GachaStepMaster> StepMasters => _stepMasters.Rows;
    public IReadOnlyList<GachaTabMaster> TabMasters => _tabMasters.Rows;
    public IReadOnlyList<GachaTransitionMaster> TransitionMasters => _transitionMasters.Rows;

    public GachaMaster? GetGachaMaster(string? code) =>
        _mastersDic.Get(code, Miss.Error("GachaMasterModel.GetGachaMaster: code=", " のガチャマスターが見つかりません"));

    /// <summary>
    /// The color tag opens in the text before the code and closes in the text after it, so the two
    /// halves must be changed together.
    /// </summary>
    public IReadOnlyList<GachaMaster>? GetGachaMastersByTabCode(string? tabCode) =>
        _masterDicByTabCode.Get(
            tabCode,
            Miss.Error("<color=\"yellow\">GachaMasterModel.GetGachaMastersByTabCode: tabCode=", " のガチャマスターが見つかりません</color>")
        );

    /// <summary>
    /// Takes a step's code. A step without buttons is logged and gives null, unlike in the overload
    /// for several steps.
    /// </summary>
    public IReadOnlyList<GachaButtonMaster>? GetGachaButtonMasters(string? step_master_code) =>
        _buttonMastersDic.Get(
            step_master_code,
            Miss.Error("GachaMasterModel.GetGachaButtonMasters: step_master_code=", " のガチャボタンマスターが見つかりません")
        );

    /// <summary>
    /// Steps without buttons are passed over without a log, and the result may be empty but not
    /// null. The buttons come in table order, not in the order of the codes: for steps S2 and S1, a
    /// button of S1 that stands first in the table comes first.
    /// </summary>
    public IReadOnlyList<GachaButtonMaster> GetGachaButtonMasters(IReadOnlyCollection<string> step_master_codes) =>
        [.. _buttonMasters.Rows.Where(row => step_master_codes.Contains(row.GachaStepCode))];

    public GachaButtonMaster? GetGachaButtonMaster(string? gacha_button_code) =>
        _buttonMastersDicBySelfCode.Get(
            gacha_button_code,
            Miss.Error("GachaMasterModel.GetGachaButtonMaster: gacha_button_code=", " のガチャボタンマスターが見つかりません")
        );

    /// <summary>
    /// Compares the button's own GachaCode, so it gets the buttons of all steps without going
    /// through the step table. A null code is compared as an empty one.
    /// </summary>
    public IReadOnlyList<GachaButtonMaster> GetGachaButtonMastersByGachaCode(string? gacha_code) =>
        [.. _buttonMasters.Rows.Where(row => row.GachaCode == (gacha_code ?? ""))];

    public IReadOnlyList<GachaButtonRequiredMaster>? GetGachaButtonRequiredMasters(string? button_master_code) =>
        _buttonRequiredMastersDic.Get(
            button_master_code,
            Miss.Error(
                "GachaMasterModel.GetGachaButtonRequiredMasters: button_master_code=",
                " のガチャボタン必要条件マスターが見つかりません"
            )
        );

    public GachaButtonRewardMaster? GetGachaButtonRewardMaster(string? code) =>
        _buttonRewardMastersDic.Get(
            code,
            Miss.Error("GachaMasterModel.GetGachaButtonRewardMaster: code=", " のガチャボタン報酬マスターが見つかりません")
        );

    /// <summary>Logs only a warning, since many gachas have no exchange.</summary>
    public GachaCeilingMaster? GetGachaCeilingMaster(string? ceiling_code) =>
        _ceilingMastersDic.Get(
            ceiling_code,
            Miss.Warning("GachaMasterModel.GetGachaCeilingMaster: ceiling_code=", " のガチャ天井マスターが見つかりません")
        );

    /// <summary>
    /// Error, not Warning as for the ceiling itself: a gacha may have no exchange, so callers
    /// should ask for items only with the code of a ceiling that they have.
    /// </summary>
    public IReadOnlyList<GachaCeilingItemMaster>? GetGachaCeilingItemMasters(string? ceiling_code) =>
        _ceilingItemMastersDic.Get(
            ceiling_code,
            Miss.Error("GachaMasterModel.GetGachaCeilingItemMasters: ceiling_code=", " のガチャ天井アイテムマスターが見つかりません")
        );

    /// <summary>
    /// Passes no miss text, so a ceiling item without rewards gives null and isn't logged.
    /// </summary>
    public IReadOnlyList<GachaCeilingItemRewardMaster>? GetGachaCeilingItemRewardMasters(string? ceiling_item_code) =>
        _ceilingItemRewardMastersDic.Get(ceiling_item_code);

    public GachaItemMaster? GetGachaItemMaster(string? code) =>
        _itemMastersDic.Get(code, Miss.Error("GachaMasterModel.GetGachaItemMaster: code=", " のガチャアイテムマスターが見つかりません"));

    /// <summary>
    /// A group holds many items, so this matches GroupCode and returns them in table order. An
    /// unknown group gives an empty list without a log.
    /// </summary>
    public IReadOnlyList<GachaItemMaster> GetGachaItemMasters(string? groupCode) =>
        [.. _itemMasters.Rows.Where(row => row.GroupCode == (groupCode ?? ""))];

    public GachaItemRewardMaster? GetGachaItemRewardMaster(string? code) =>
        _itemRewardMastersDic.Get(
            code,
            Miss.Error("GachaMasterModel.GetGachaItemRewardMaster: code=", " のガチャアイテム報酬マスターが見つかりません")
        );

    /// <summary>Returns the item groups that a button draws from.</summary>
    public IReadOnlyList<GachaPickMaster>? GetGachaPickMaster(string? code) =>
        _pickMastersDic.Get(code, Miss.Error("GachaMasterModel.GetGachaPickMaster: code=", " のガチャピックマスターが見つかりません"));

    /// <summary>Returns each item that any of the buttons can draw once, in table order.</summary>
    public IReadOnlyList<GachaItemMaster> GetGachaPickItemMasters(IReadOnlyCollection<string> buttonCodes)
    {
        // Collecting the groups in a set is what keeps items from repeating. If B1 draws from G1
        // and B2 from G1 and G2, the set is G1 and G2, and the single pass over the items below
        // takes each row once. Buttons without picks add nothing.
        var groups = _pickMasters
            .Rows.Where(row => buttonCodes.Contains(row.GachaButtonCode))
            .Select(row => row.GachaItemGroupCode)
            .ToHashSet();
        return [.. _itemMasters.Rows.Where(row => groups.Contains(row.GroupCode))];
    }

    public IReadOnlyList<GachaStepMaster>? GetGachaStepMasters(string? gacha_master_code) =>
        _stepMastersDic.Get(
            gacha_master_code,
            Miss.Error("GachaMasterModel.GetGachaStepMasters: gacha_master_code=", " のガチャステップマスターが見つかりません")
        );

    /// <summary>
    /// Finds the step by its Count value, not by its position in the list. With steps of Count 1, 2
    /// and 3, a count of 2 gives the second, and a count of 4 gives null without a log.
    /// </summary>
    public GachaStepMaster? GetGachaStepMaster(string? gacha_master_code, int count)
    {
        if (GetGachaStepMasters(gacha_master_code) is { } steps)
            return steps.FirstOrDefault(step => step.Count == count);
        // Reached only when the gacha has no step list at all. GetGachaStepMasters has its own
        // miss text, so this line adds the name of the method that was asked.
        Log.Error($"GachaMasterModel.GetGachaStepMaster: gacha_master_code={gacha_master_code} のガチャステップマスターが見つかりません");
        return null;
    }

    /// <summary>
    /// Null means that the gacha has no transitions, and this isn't logged.
    /// </summary>
    public IReadOnlyList<GachaTransitionMaster>? GetGachaTransitionMasters(string? gachaCode) => _transitionMastersDic.Get(gachaCode);
}

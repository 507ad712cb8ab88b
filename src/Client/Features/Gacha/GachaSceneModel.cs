/*
 * Holds which gacha and tab the screen shows, and publishes changes through reactive properties. A
 * gacha wished for by code waits here until Initialize opens it; one wished for by kind is taken
 * up by Wanted, when AssetPaths looks for the first pictures. Every selection passes through
 * SelectCurrentGachaMasterInternal, which loads the gacha's step, draws, pickups and rewards
 * before it publishes the gacha. The lookups at the end pass on to GachaModel for the player's
 * data and to GachaMasterModel for the masters.
 */
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model;

/// <summary>The selected gacha and tab of the gacha screen, with all their master data.</summary>
public sealed partial class GachaSceneModel : BaseModel, IBackData
{
    /// <summary>Every gacha is shown at its first step.</summary>
    const int CurrentStep = 1;

    [Inject]
    readonly GachaModel _gachaModel;

    [Inject]
    readonly GachaMasterModel _gachaMasterModel;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    readonly ReactiveProperty<GachaMaster?> _currentGachaMaster = new(null);
    /// <summary>
    /// Setting Value to the number it already has publishes nothing, while ResetCurrentPickupIndex
    /// uses OnNext, which publishes the 0 even then.
    /// </summary>
    readonly ReactiveProperty<int> _currentPickupIndex = new(0);
    readonly ReactiveProperty<string?> _gachaTabCode = new(null);
    /// <summary>
    /// Empty means that no gacha is wished for. Initialize uses the code once and clears it; Wanted
    /// only reads it, so that Initialize can still open the same gacha afterwards.
    /// </summary>
    string _initialGachaCode = "";
    /// <summary>
    /// Counts once: Wanted sets it back to None as it reads it, and Initialize drops it when a code
    /// was wished for too.
    /// </summary>
    int _initialGachaKind = (int)GachaMaster.KIND.None;

    public GachaStepMaster? GachaStepMaster { get; private set; }

    /// <summary>The available draws, with the picks of each.</summary>
    public IReadOnlyList<GachaButtonMaster> GachaButtonMasters { get; private set; } = [];

    /// <summary>Null for a gacha that earns no points.</summary>
    public GachaCeilingMaster? GachaCeilingMaster { get; private set; }
    public IReadOnlyList<GachaItemMaster> PickUpGachaItemMasters { get; private set; } = [];
    public IReadOnlyList<GachaItemRewardMaster> GachaItemRewardMasters { get; private set; } = [];

    public GachaMaster? CurrentGachaMaster => _currentGachaMaster.Value;
    public Observable<GachaMaster?> OnChangeCurrentGachaMaster => _currentGachaMaster;
    public string? CurrentTabCode => _gachaTabCode.Value;
    public Observable<string?> OnChangeGachaTabCodeObservable => _gachaTabCode;
    public int CurrentPickupIndex => _currentPickupIndex.Value;
    public Observable<int> OnChangeCurrentPickupIndex => _currentPickupIndex;
    public Observable<GachaCeilingDTO?> OnChangeCurrentGachaCeiling => _gachaModel.OnUpdateGachaCeiling;

    /// <summary>Whether the player has never drawn from the current gacha.</summary>
    public bool FirstTime => GetCurrentGacha() is null or { Count: 0 };

    /// <summary>
    /// Put together anew on each read; items that share a picture give its name once.
    /// </summary>
    public IReadOnlyList<string> RecommendAssetNames =>
        [.. _gachaMasterModel.ItemMasters.Select(static item => item.RecommendAssetName).Distinct()];

    // --- selection

    /// <summary>Refreshes the available gachas, and selects the one that a link has requested, or else the last one.</summary>
    public void Initialize()
    {
        // Must come first, since the list of available gachas below is judged by this stored data.
        UpdateAvailableJudgeGachaDic();
        if (_initialGachaCode.Length > 0)
        {
            // A wished gacha is found by its code alone, without the check for availability that
            // the list below makes. An unknown code falls through to that list.
            var wanted = _gachaMasterModel.GetGachaMaster(_initialGachaCode);
            (_initialGachaCode, _initialGachaKind) = ("", (int)GachaMaster.KIND.None);
            if (wanted is not null)
            {
                Open(wanted);
                return;
            }
        }
        // Sorted so that the first is the best substitute: if the former choice is gone and
        // priorities 10, 30 and 20 are left, the one with 30 is opened.
        var available = GetAvailableGachaMasters().OrderByDescending(static gacha => gacha.Priority).ToList();
        // Every list has new objects, so find the player's choice by its code.
        if ((available.Find(gacha => gacha.Code == CurrentGachaMaster?.Code) ?? available.FirstOrDefault()) is { } chosen)
            Open(chosen);
        else
            _currentGachaMaster.Value = null;
    }

    /// <summary>
    /// Takes the tab from the gacha, so that the two agree. The tab changes first, so a listener to
    /// the gacha already finds its tab.
    /// </summary>
    void Open(GachaMaster master)
    {
        SetGachaTabCode(master.GachaTabCode);
        SelectCurrentGachaMasterInternal(master);
    }

    /// <summary>
    /// Clears only the selection; the step, draws and rewards of the last gacha stay until the next
    /// one is selected.
    /// </summary>
    public void ResetInitializedFlag() => _currentGachaMaster.Value = null;

    public void SetInitialGachaCode(string gachaCode)
    {
        _initialGachaCode = gachaCode;
        // Wanted looks at the current gacha before the code, so the wish would be passed over if a
        // selection stayed.
        ResetInitializedFlag();
    }

    PrevSceneRequiredData IBackData.Record() => new() { ChosenCode = CurrentGachaMaster?.Code ?? "" };

    /// <summary>Selects the gacha again, or the first of the list if it is no longer available.</summary>
    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        var isOffered = GetAvailableGachaMasters().Any(gacha => gacha.Code == data.ChosenCode);
        // Only leaves a wish, which the next Initialize carries out. An empty code also clears the
        // selection, so Initialize then goes by priority.
        SetInitialGachaCode(isOffered ? data.ChosenCode : "");
        return true;
    }

    public void SetInitialGachaKind(GachaMaster.KIND kind) => _initialGachaKind = (int)kind;

    public void SetGachaTabCode(string code) => _gachaTabCode.Value = code;

    /// <summary>Selects the gacha that the player has chosen, which is then no longer new.</summary>
    public void SelectCurrentGachaMaster(GachaMaster master)
    {
        SelectCurrentGachaMasterInternal(master);
        _badgesSaveModel.AddGachaCode(master.Code);
    }

    /// <summary>
    /// Loads the related masters before it publishes the gacha, so that a listener doesn't meet the
    /// new gacha with the old draws. It doesn't record the gacha as seen, which makes it the one
    /// for automatic selections.
    /// </summary>
    public void SelectCurrentGachaMasterInternal(GachaMaster master)
    {
        SetCurrentGachaMasterRelationMasters(master);
        _currentGachaMaster.Value = master;
    }

    /// <summary>
    /// Takes the tab's available gacha with the highest priority. It doesn't set the tab code,
    /// which is up to SetGachaTabCode, and if the tab has nothing available the former selection
    /// stays.
    /// </summary>
    public void SelectCurrentGachaMasterByTabCode(string tabCode)
    {
        if (GetAvailableGachaMastersWithTabCode(tabCode)?.MaxBy(static gacha => gacha.Priority) is { } best)
            SelectCurrentGachaMasterInternal(best);
        else
            Log.Error($"<color\"yellow\">{tabCode} に紐づくGachaMasterがありません</color>");
    }

    /// <summary>
    /// The order matters: the step gives the buttons, the buttons give the picks and pickups, and
    /// the pickups give the rewards. Where the picks of a button are missing, it gets an empty
    /// list.
    /// </summary>
    void SetCurrentGachaMasterRelationMasters(GachaMaster master)
    {
        GachaStepMaster = _gachaMasterModel.GetGachaStepMaster(master.Code, CurrentStep);
        GachaButtonMasters = ButtonsOf(GachaStepMaster);
        foreach (var button in GachaButtonMasters)
            button.PickMasters = _gachaMasterModel.GetGachaPickMaster(button.Code) ?? [];
        GachaCeilingMaster = _gachaMasterModel.GetGachaCeilingMaster(master.GachaCeilingCode);
        // Asks for the pickups of all the draws together, by their button codes.
        PickUpGachaItemMasters = _gachaMasterModel.GetGachaPickItemMasters([.. GachaButtonMasters.Select(static button => button.Code)]);
        // The rewards of one entry count as equal, but a unit's seal doesn't repeat the unit.
        GachaItemRewardMasters =
        [
            .. PickUpGachaItemMasters.SelectMany(static item => item.Rewards).DistinctBy(static row => (row.GachaItemCode, row.ItemCode)),
        ];
    }

    /// <summary>
    /// Turns a missing step or a step without buttons into an empty list, so callers can loop
    /// without a check for null.
    /// </summary>
    IReadOnlyList<GachaButtonMaster> ButtonsOf(GachaStepMaster? step) =>
        step is null ? [] : _gachaMasterModel.GetGachaButtonMasters(step.Code) ?? [];

    // --- the featured units, one at a time

    public void ResetCurrentPickupIndex() => _currentPickupIndex.OnNext(0);

    /// <summary>Wraps around at both ends.</summary>
    public void AddIndexCurrentPickupIndex(int add)
    {
        // Adding count keeps the sum from going negative for any step back of up to count: with 5
        // pickups, index 0 and add -1 give (0 - 1 + 5) % 5 = 4, and index 4 and add 1 give 0.
        // Without pickups nothing happens, since % 0 would throw.
        if (PickUpGachaItemMasters.Count is > 0 and var count)
            _currentPickupIndex.Value = (CurrentPickupIndex + add + count) % count;
    }

    // --- lookups

    public GachaDTO? GetCurrentGacha() => CurrentGachaMaster is { } gacha ? _gachaModel.GetGacha(gacha.Code) : null;

    /// <summary>
    /// Null without a selection, so callers such as the exchange dialog count that as 0 points.
    /// </summary>
    public GachaCeilingDTO? GetCurrentGachaCeiling() =>
        CurrentGachaMaster is { } gacha ? _gachaModel.GetGachaCeiling(gacha.GachaCeilingCode) : null;

    public GachaCeilingItemDTO? GetGachaCeilingItem(string gachaCeilingItemCode) => _gachaModel.GetGachaCeilingItem(gachaCeilingItemCode);

    /// <summary>
    /// The result can be null, so a caller that loops over it has to put an empty list in its
    /// place.
    /// </summary>
    public IReadOnlyList<GachaCeilingItemMaster>? GetGachaCeilingItemMasters(string gachaCeilingCode) =>
        _gachaMasterModel.GetGachaCeilingItemMasters(gachaCeilingCode);

    public IReadOnlyList<GachaCeilingItemRewardMaster>? GetGachaCeilingItemRewardMasters(string gachaCeilingItemCode) =>
        _gachaMasterModel.GetGachaCeilingItemRewardMasters(gachaCeilingItemCode);

    public IReadOnlyList<GachaButtonRequiredMaster>? GetGachaButtonRequiredMasters(string gachaButtonCode) =>
        _gachaMasterModel.GetGachaButtonRequiredMasters(gachaButtonCode);

    /// <summary>
    /// Passes the tabs on unfiltered; whether one has a gacha to show is answered by
    /// GetAvailableGachaMastersWithTabCode.
    /// </summary>
    public IReadOnlyList<GachaTabMaster> GetGachaTabMasters() => _gachaMasterModel.TabMasters;

    public IReadOnlyList<GachaTransitionMaster>? GetCurrentGachaTransitionMaster() =>
        CurrentGachaMaster is { } gacha ? _gachaMasterModel.GetGachaTransitionMasters(gacha.Code) : null;
}

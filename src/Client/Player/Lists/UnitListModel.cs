using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>The lists of units. Each screen has its own list and selection, and finds them again when the player returns.</summary>
public sealed class UnitListModel : BaseModel
{
    public sealed class ListPack
    {
        internal readonly ReactiveProperty<UnitDTO?> SelectedUnit = new(null);
        internal readonly Signal<(IReadOnlyList<UnitDTO> Units, bool KeepScrollPos)> FilteredUnitsSubject = new();

        public IReadOnlyList<UnitDTO> FilteredUnits { get; internal set; } = [];
        public UnitDTO? FirstSelectUnit { get; internal set; }
        public FilterSortEnum.SORT_KIND CurrentSortKind { get; internal set; }
    }

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly UnitFilterSort _unitFilterSort;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly JourneyModel _journeyModel;

    readonly Dictionary<SceneCodes, ListPack> _listPacks = [];
    readonly SceneTrail _scenes = new();

    public bool IsInitialized { get; private set; }

    /// <summary>Lets screens remember a selection.</summary>
    public UnitDTO? PrevSelectedUnit { get; set; }

    public IReadOnlyList<UnitDTO> FilteredUnits => Pack.FilteredUnits;
    public FilterSortEnum.SORT_KIND CurrentSortKind => Pack.CurrentSortKind;
    public Observable<UnitDTO?> SelectedUnitObservable => Pack.SelectedUnit;
    public Observable<(IReadOnlyList<UnitDTO> Units, bool KeepScrollPos)> FilteredUnitsObservable => Pack.FilteredUnitsSubject;

    /// <summary>Notifies observers even if the unit is already selected.</summary>
    public UnitDTO? SelectedUnit
    {
        get => Pack.SelectedUnit.Value;
        set => Pack.SelectedUnit.OnNext(value);
    }

    /// <summary>The unit to select each time the list is rebuilt.</summary>
    public UnitDTO? FirstSelectUnit
    {
        get => Pack.FirstSelectUnit;
        set => Pack.FirstSelectUnit = value;
    }

    ListPack Pack
    {
        get
        {
            if (!_listPacks.TryGetValue(_scenes.Current, out var pack))
                _listPacks.Add(_scenes.Current, pack = new());
            return pack;
        }
    }

    public void Initialize(SceneCodes sceneCode, UnitDTO? firstSelectUnit = null)
    {
        _scenes.Enter(sceneCode);
        FirstSelectUnit = firstSelectUnit is { UnitCode.Length: > 0 } ? firstSelectUnit : null;
        SelectedUnit = null;
        UpdateFilteredUnits(false);
        IsInitialized = true;
    }

    public void EndScene() => _scenes.Back();

    public void ResetInitializedFlag() => IsInitialized = false;

    /// <summary>Rebuilds the list from all owned units.</summary>
    public void UpdateFilteredUnits(bool keepScrollPos) =>
        UpdateSortUnits(_unitFilterSort.Filter(_unitModel.Units, _filterSortModel.GetSelectedFilterElements), keepScrollPos);

    /// <summary>Sorts the given units and shows them.</summary>
    public void UpdateSortUnits(IEnumerable<UnitDTO> units, bool keepScrollPos)
    {
        var (pack, setting) = (Pack, _filterSortModel.CurrentFilterSortSetting!);
        pack.CurrentSortKind = setting.SortKind;
        var sorted = UnitFilterSort.Order(units, setting.SortKind, setting.OrderByDescending);
        if (_scenes.Current == SceneCodes.PartyEdit && _partyModel.HasUsedUnit)
            sorted = [.. sorted.OrderBy(unit => _partyModel.CheckUsedUnit(unit.Id))];
        if (_scenes.Current == SceneCodes.Journey)
            sorted = SetJourneySort(sorted);
        pack.FilteredUnits = sorted;
        pack.FirstSelectUnit = FirstSelect(pack);
        SelectedUnit = pack.FirstSelectUnit;
        pack.FilteredUnitsSubject.Send((sorted, keepScrollPos));
    }

    public Task GetUnits() => _unitModel.GetUnits(false, false);

    /// <summary>Grows the selected unit by one step.</summary>
    /// <returns>The cost, by item code.</returns>
    public IReadOnlyDictionary<string, int> Enhancement(GrowthSteps steps)
    {
        if (SelectedUnit is not { } unit)
            return new Dictionary<string, int>();
        var costs = _unitModel.Enhancement(unit, steps);
        // Keep the list's scroll position while the player taps on.
        UpdateFilteredUnits(true);
        return costs;
    }

    public Task<IReadOnlyList<ItemDTO>> CallEnhancementAPI(
        UnitDTO unit,
        bool cancelAutoHideLoadingFlag,
        bool totalPowerSyncFlag,
        bool useItemBoxFlag
    ) => _unitModel.CallEnhancementAPI(unit, cancelAutoHideLoadingFlag, totalPowerSyncFlag, useItemBoxFlag);

    /// <summary>Toggles whether the selected unit is a favourite.</summary>
    public async Task<bool> UpdateFavorite()
    {
        if (SelectedUnit is not { } unit || !await _unitModel.UpdateFavorite(unit))
            return false;
        SelectedUnit = _unitModel.GetUnitByID(unit.Id);
        UpdateFilteredUnits(true);
        return true;
    }

    /// <summary>Looks up the unit to select, whose record may have been replaced, or be hidden by the filters.</summary>
    UnitDTO? FirstSelect(ListPack pack)
    {
        if (pack.FirstSelectUnit is { } wanted)
            return pack.FilteredUnits.FirstOrDefault(unit => unit.Id == wanted.Id) ?? _unitModel.GetUnitByID(wanted.Id);
        return _scenes.Current == SceneCodes.UnitList ? pack.FilteredUnits.Concat(_unitModel.Units).FirstOrDefault() : null;
    }

    /// <summary>Sorts units with a bonus first, and those on a journey last.</summary>
    IReadOnlyList<UnitDTO> SetJourneySort(IEnumerable<UnitDTO> units)
    {
        var bonus = (_journeyModel.SelectedJourney?.JourneyBonusUnits ?? []).Select(unit => unit.UnitCode).ToHashSet();
        var away = _journeyModel.GetUsedUnitCodes().ToHashSet();
        return
        [
            .. units.OrderBy(unit =>
                bonus.Contains(unit.UnitCode) ? 0
                : away.Contains(unit.UnitCode) ? 2
                : 1
            ),
        ];
    }
}

using Mirel.MVRP;

namespace Tarvo.Model;

/// <summary>The lists of seals. Each screen has its own list and selection, and finds them again when the player returns.</summary>
public sealed class SealListModel : BaseModel
{
    public sealed class ListPack
    {
        internal readonly ReactiveProperty<SealDTO?> SelectedSeal = new(null);
        internal readonly Signal<IReadOnlyList<SealDTO>> FilteredSealsSubject = new();
        internal readonly Signal<IReadOnlyList<SealDTO>> SortFilteredSealsSubject = new();

        public List<SealDTO> FilteredSeals { get; internal set; } = [];
        public SealDTO? FirstSelectSeal { get; internal set; }
        public FilterSortEnum.SORT_KIND CurrentSortKind { get; internal set; }
        public bool IsFirstSelect { get; internal set; }
    }

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly SealFilterSort _sealFilterSort;

    [Inject]
    readonly PartyModel _partyModel;

    readonly Dictionary<SceneCodes, ListPack> _listPack = [];
    readonly SceneTrail _scenes = new();
    readonly Signal<IReadOnlyList<SealDTO>> _updateSealsCommand = new();

    public bool IsInitialized { get; private set; }

    /// <summary>Determines the look of the list's rows. A screen sets it before it initializes its list.</summary>
    public SceneCategoryEnum.SCENE_CATEGORY CurrentSceneCategory { get; set; }

    public Observable<IReadOnlyList<SealDTO>> UpdateSealsCommand => _updateSealsCommand;
    public IReadOnlyList<SealDTO> FilteredSeals => Pack.FilteredSeals;
    public FilterSortEnum.SORT_KIND CurrentSortKind => Pack.CurrentSortKind;

    /// <summary>Sent when the list has been rebuilt for a reason other than the player's filter, sort or search.</summary>
    public Observable<IReadOnlyList<SealDTO>> FilteredSealsObservable => Pack.FilteredSealsSubject;

    /// <summary>Sent when the player has filtered, sorted or searched the list.</summary>
    public Observable<IReadOnlyList<SealDTO>> SortFilterSealsObservable => Pack.SortFilteredSealsSubject;
    public Observable<SealDTO?> SelectedSealObservable => Pack.SelectedSeal;

    public SealDTO? SelectedSeal
    {
        get => Pack.SelectedSeal.Value;
        set => Pack.SelectedSeal.Value = value;
    }

    ListPack Pack => PackOf(_scenes.Current);

    ListPack PackOf(SceneCodes sceneCode)
    {
        if (!_listPack.TryGetValue(sceneCode, out var pack))
            _listPack.Add(sceneCode, pack = new());
        return pack;
    }

    /// <param name="isFirstSelect">Whether a seal is always selected, as long as there is one.</param>
    public void Initialize(SceneCodes sceneCode, bool isFirstSelect)
    {
        SetCurrentScene(sceneCode);
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, sceneCode);
        Pack.IsFirstSelect = isFirstSelect;
        SelectedSeal = null;
        UpdateFilteredSeals(false);
        IsInitialized = true;
    }

    public void SetCurrentScene(SceneCodes sceneCode) => _scenes.Enter(sceneCode);

    public void EndScene() => _scenes.Back();

    public void ResetInitializedFlag() => IsInitialized = false;

    /// <summary>Rebuilds the list from all owned seals.</summary>
    public void UpdateFilteredSeals(bool isFilterChange) =>
        UpdateSortSeals(
            _sealFilterSort.Filter(_sealModel.Seals, _filterSortModel.SearchWord, _filterSortModel.GetSelectedFilterElements),
            isFilterChange
        );

    /// <summary>Sorts the given seals and shows them.</summary>
    public void UpdateSortSeals(IEnumerable<SealDTO> seals, bool isFilterChange)
    {
        var (pack, setting) = (Pack, _filterSortModel.CurrentFilterSortSetting!);
        pack.CurrentSortKind = setting.SortKind;
        var sorted = SealFilterSort.Order(seals, setting.SortKind, setting.OrderByDescending);
        if (_scenes.Current == SceneCodes.PartyEdit && _partyModel.HasUsedSeal)
            sorted = [.. sorted.OrderBy(seal => _partyModel.CheckUsedSeal(seal.Id))];
        pack.FilteredSeals = [.. sorted];
        Select(pack);
        (isFilterChange ? pack.SortFilteredSealsSubject : pack.FilteredSealsSubject).Send(pack.FilteredSeals);
    }

    public IEnumerable<SealDTO> FilterSpecialSeal(IEnumerable<SealDTO> seals) => _sealFilterSort.FilterSpecialSeal(seals);

    public static bool ContainsSearchWord(SealMaster master, string word) => SealFilterSort.ContainsSearchWord(master, word);

    /// <summary>Keeps the selection for the next time the list is shown, or forgets it.</summary>
    public void SetFirstSeal(SceneCodes sceneCode, bool isNull)
    {
        SetCurrentScene(sceneCode);
        Pack.FirstSelectSeal = isNull ? null : SelectedSeal;
    }

    /// <summary>Selects a seal for the next time that a screen's list is shown. The screen needn't be open.</summary>
    public void SetFirstSeal(SceneCodes sceneCode, SealDTO? seal) => PackOf(sceneCode).FirstSelectSeal = seal;

    public void SetSelectedSealByCode(string sealCode) => SelectedSeal = _sealModel.GetSealByCode(sealCode);

    /// <summary>Replaces changed records in the current list.</summary>
    public void UpdateSeals(IReadOnlyList<SealDTO> seals)
    {
        var shown = Pack.FilteredSeals;
        foreach (var seal in seals)
            if (shown.FindIndex(old => old.SealCode == seal.SealCode) is >= 0 and var index)
                shown[index] = seal;
        _updateSealsCommand.Send(seals);
    }

    public async Task<(bool Success, IReadOnlyList<StampDTO>? Stamps)> LevelUpSeal(SealDTO targetSeal, int count)
    {
        var result = await _sealModel.LevelUp(targetSeal, count);
        if (result.Success)
            ShowChanged(targetSeal);
        return result;
    }

    public async Task<bool> LimitBreakSeal(SealDTO targetSeal, int count) =>
        await _sealModel.LimitBreak(targetSeal, count) && ShowChanged(targetSeal);

    public async Task<bool> UpdateFavorite(SealDTO targetSeal) => await _sealModel.UpdateFavorite(targetSeal) && ShowChanged(targetSeal);

    bool ShowChanged(SealDTO targetSeal)
    {
        SelectedSeal = _sealModel.GetSealById(targetSeal.Id);
        UpdateFilteredSeals(false);
        return true;
    }

    /// <summary>Restores or makes the first selection. A selection stays even if the filters hide it.</summary>
    void Select(ListPack pack)
    {
        if (pack.FirstSelectSeal is { } wanted)
        {
            SelectedSeal = _sealModel.GetSealByCode(wanted.SealCode);
            pack.FirstSelectSeal = null;
        }
        // The remembered seal may have belonged to another player.
        if (SelectedSeal is null && pack.IsFirstSelect)
            SelectedSeal = pack.FilteredSeals.Concat(_sealModel.Seals).FirstOrDefault();
    }
}

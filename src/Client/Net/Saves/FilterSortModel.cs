/*
 * Holds filter and sort settings, one per pair of category and scene, in two families: ordinary
 * lists and profile lists. Each family has a FilterSortShelf that tracks the setting in use, and
 * nearly all other methods act on that setting, so a list must be selected first. Edits change the
 * stored objects in memory and last only once a save follows. BeginChanges takes a snapshot that
 * ResetFilter can restore. A separate cached sort and filter lets a temporary sort replace the
 * current one and be undone later.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using Mirel.MVRP;
using Tarvo.Data.Json;
using FilterElement = Tarvo.Data.FilterSortSetting.FilterElement;

namespace Tarvo.Model;

/// <summary>
/// The player's filter and sort settings for each list of units or seals. A screen selects its setting when it opens; dialogs then change
/// it, and save or discard the changes. The lists of profile decorations have their own settings.
/// </summary>
public sealed class FilterSortModel : SavableModel<FilterSortModel.Document>
{
    /// <summary>
    /// The setting lists start with the defaults of a new device. The cached fields describe one
    /// setting only, whichever ordinary list last wrote them.
    /// </summary>
    public sealed class Document : Record
    {
        [JsonPropertyName("_filterSortSettingList")]
        public List<FilterSortSetting> FilterSortSettingList { get; set; } = FirstSettings();

        [JsonPropertyName("_isCachedFilter")]
        public bool IsCachedFilter { get; set; }

        [JsonPropertyName("_cacheFilterSortKind")]
        public FilterSortEnum.SORT_KIND CacheFilterSortKind { get; set; }

        [JsonPropertyName("_cacheFilterElements")]
        public List<FilterElement> CacheFilterElements { get; set; } = [];

        [JsonPropertyName("_profileFilterSortSettingList")]
        public List<FilterSortSetting> ProfileFilterSortSettingList { get; set; } = FirstProfileSettings();
    }

    /// <summary>
    /// Each shelf has its own current setting and its own history, so selecting a profile list
    /// leaves the ordinary list's selection alone.
    /// </summary>
    readonly FilterSortShelf _lists;
    readonly FilterSortShelf _profileLists;
    readonly Signal _setFilterCommand = new();
    readonly Signal _setProfileFilterCommand = new();
    /// <summary>
    /// Restores the snapshot taken by BeginChanges. Null means that no snapshot is pending, and
    /// ResetFilter then reloads instead.
    /// </summary>
    Action? _dropChanges;

    public FilterSortModel()
    {
        // The shelf gets a function rather than the list, because loading and InitializeFilter put
        // a different list in Stored. A list captured here would go stale.
        _lists = new(() => Stored.FilterSortSettingList);
        _profileLists = new(() => Stored.ProfileFilterSortSettingList);
    }

    protected override bool SaveDividedFile => true;

    /// <summary>Null until a screen has selected its setting.</summary>
    public FilterSortSetting? CurrentFilterSortSetting => _lists.Current;
    public FilterSortSetting? CurrentProfileFilterSortSetting => _profileLists.Current;

    /// <summary>Whether the list is shown in the party editor.</summary>
    public bool IsPartyEdit { get; set; }

    /// <summary>Whether the list is shown in the deck editor.</summary>
    public bool IsDeckEdit { get; set; }
    public bool IsCachedFilter => Stored.IsCachedFilter;

    /// <summary>Sent when a setting has been selected.</summary>
    public Observable<Unit> SetFilterCommand => _setFilterCommand;
    public Observable<Unit> SetProfileFilterCommand => _setProfileFilterCommand;

    /// <summary>
    /// Reading or writing this before a list is selected throws, as Current does. Writing doesn't
    /// save.
    /// </summary>
    public string SearchWord
    {
        get => Current(false).SearchWord;
        set => Current(false).SearchWord = value;
    }

    public string SearchWordForProfile
    {
        get => Current(true).SearchWord;
        set => Current(true).SearchWord = value;
    }

    protected override void AfterLoad()
    {
        // InitializeFilter stores an empty profile list, which gets its defaults back here. An
        // empty ordinary list stays empty, and SetFilterSetting creates its settings one by one as
        // they are needed.
        if (Stored.ProfileFilterSortSettingList.Count == 0)
            Stored.ProfileFilterSortSettingList = FirstProfileSettings();
    }

    /// <summary>Looks up the settings in use again, because each load creates new ones, even if nothing was saved.</summary>
    public override bool Load()
    {
        // The shelves must be refreshed after the base load, since they look up their settings by
        // category and scene in the new lists. Otherwise edits would go to objects that are no
        // longer stored.
        var isUsable = base.Load();
        _lists.Refresh();
        _profileLists.Refresh();
        return isUsable;
    }

    // --- selecting

    /// <param name="defaultSort">The sort for a list without a setting; null for the usual one of its kind.</param>
    public void SetFilterSetting(
        FilterSortEnum.FILTER_TARGET_CATEGORY category,
        SceneCodes sceneCode,
        FilterSortEnum.SORT_KIND? defaultSort = null
    )
    {
        // The sort given here matters only if the list has no setting yet; an existing one keeps
        // the player's choice. Select returns true just when it created a setting, so merely
        // reopening a screen doesn't save.
        if (_lists.Select(category, sceneCode, defaultSort ?? FirstSortKind(FirstSettings(), category, sceneCode)))
            Save();
        // Every selection clears both editor flags, so an editor must set its flag after
        // selecting. They are cleared before the signal, so that its receivers don't see the
        // previous screen's flags.
        IsPartyEdit = IsDeckEdit = false;
        _setFilterCommand.Send();
    }

    public void SetProfileFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY category, SceneCodes sceneCode)
    {
        if (_profileLists.Select(category, sceneCode, FirstSortKind(FirstProfileSettings(), category, sceneCode)))
            Save();
        IsPartyEdit = IsDeckEdit = false;
        _setProfileFilterCommand.Send();
    }

    /// <summary>Returns to the setting of the screen below.</summary>
    public void EndScene() => _lists.Back();

    public FilterSortSetting? GetFilterSortSetting(bool isProfile) =>
        isProfile ? CurrentProfileFilterSortSetting : CurrentFilterSortSetting;

    /// <summary>
    /// The fallback for scenes that the first settings don't list. SealReinforce starts with Number
    /// in SealList, Home and ItemList, which have entries there, but with Rarity in any other
    /// scene.
    /// </summary>
    public static FilterSortEnum.SORT_KIND GetDefaultSortKind(FilterSortEnum.FILTER_TARGET_CATEGORY category) =>
        category switch
        {
            FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList => FilterSortEnum.SORT_KIND.Star,
            FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce => FilterSortEnum.SORT_KIND.Rarity,
            FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook => FilterSortEnum.SORT_KIND.Number,
            FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList => FilterSortEnum.SORT_KIND.PerkLevel,
            _ => FilterSortEnum.SORT_KIND.Obtaining,
        };

    // --- reading and changing the setting in use

    public IReadOnlyList<FilterElement> GetSelectedFilterElements(FilterSortEnum.FILTER_KIND kind) => GetFilterElements(kind, false);

    public IReadOnlyList<FilterElement> GetProfileSelectedFilterElements(FilterSortEnum.FILTER_KIND kind) => GetFilterElements(kind, true);

    /// <summary>
    /// FindAll builds a new list, so adding to or removing from the result doesn't change the
    /// setting.
    /// </summary>
    public IReadOnlyList<FilterElement> GetFilterElements(FilterSortEnum.FILTER_KIND kind, bool isProfile) =>
        Current(isProfile).SelectedFilters.FindAll(element => element.Kind == kind);

    public void SetFilter(FilterSortEnum.FILTER_KIND kind, bool isOn, FilterElement filterElement, string attributeValue, int index)
    {
        SetFilter(Current(false), kind, isOn, filterElement, attributeValue, index);
        // The cached filters follow the current list unless they are being kept for the album.
        // SetProfileFilter skips this, because the cache serves ordinary lists only.
        if (IsCacheFree)
            Stored.CacheFilterElements = Current(false).SelectedFilters;
    }

    public void SetProfileFilter(
        FilterSortEnum.FILTER_KIND kind,
        bool isOn,
        FilterElement filterElement,
        string attributeValue,
        int index
    ) => SetFilter(Current(true), kind, isOn, filterElement, attributeValue, index);

    public void SetFilterWithProfileFlag(
        FilterSortEnum.FILTER_KIND kind,
        bool isOn,
        FilterElement filterElement,
        string attributeValue,
        int index,
        bool isProfile
    )
    {
        if (isProfile)
            SetProfileFilter(kind, isOn, filterElement, attributeValue, index);
        else
            SetFilter(kind, isOn, filterElement, attributeValue, index);
    }

    public void SetSortKind(FilterSortEnum.SORT_KIND sortKind)
    {
        Current(false).SortKind = sortKind;
        // As in SetFilter, the cached sort follows the change only while the cache is free.
        if (IsCacheFree)
            Stored.CacheFilterSortKind = sortKind;
    }

    public void SetProfileSortKind(FilterSortEnum.SORT_KIND sortKind) => Current(true).SortKind = sortKind;

    public void SetSortKindWithProfileFlag(FilterSortEnum.SORT_KIND sortKind, bool isProfile)
    {
        if (isProfile)
            SetProfileSortKind(sortKind);
        else
            SetSortKind(sortKind);
    }

    public void SetSearchWord(string word) => SearchWord = word;

    public void SetProfileSearchWord(string word) => SearchWordForProfile = word;

    public void SetSearchWordWithProfileFlag(string word, bool isProfile) => Current(isProfile).SearchWord = word;

    public void ClearFilter() => ClearFilterWithProfileFlag(false);

    public void ClearProfileFilter() => ClearFilterWithProfileFlag(true);

    public void ClearFilterWithProfileFlag(bool isProfile)
    {
        // Assigns a new list instead of emptying the old one, which the cached filters may also
        // refer to. The sort kind stays as it is.
        Current(isProfile).SelectedFilters = [];
        Current(isProfile).SearchWord = "";
    }

    // --- saving and discarding changes

    public void SaveFilter() => Save();

    public void SaveProfileFilter() => Save();

    public void SaveFilterWithProfileFlag(bool isProfile)
    {
        // Once saved, the dialog's changes must not be undone, so the snapshot is dropped. A later
        // ResetFilter then goes back to the saved state.
        _dropChanges = null;
        Save();
    }

    /// <summary>Called when a dialog opens. Remembers the current setting, saved or not, for <see cref="ResetFilter"/>.</summary>
    public void BeginChanges(bool isProfile)
    {
        // The setting is held by the closure, so a reset restores this very object even if another
        // list has been selected since.
        var setting = Current(isProfile);
        // The filters are copied because SetFilter adds to and removes from the list in place.
        // With [A] remembered and B added, a reset gives [A] again; without the copy the snapshot
        // would also hold B.
        var before = (setting.SelectedFilters.ToList(), setting.SortKind, setting.SearchWord);
        // The cached values are remembered too, since SetFilter and SetSortKind may write them
        // during the dialog.
        var cached = (Stored.CacheFilterElements.ToList(), Stored.CacheFilterSortKind);
        _dropChanges = () =>
        {
            (setting.SelectedFilters, setting.SortKind, setting.SearchWord) = before;
            (Stored.CacheFilterElements, Stored.CacheFilterSortKind) = cached;
        };
    }

    /// <summary>Discards the changes of the open dialog; without one, all changes since the last save.</summary>
    public void ResetFilter()
    {
        // Load is this class's override, so the shelves also move to the reloaded settings. The
        // other branch restores memory only and doesn't save.
        if (_dropChanges is null)
            Load();
        else
            _dropChanges();
        // A snapshot serves once; a second reset without a new BeginChanges reloads.
        _dropChanges = null;
    }

    /// <summary>Called before another player uses this device.</summary>
    public void InitializeFilter()
    {
        Stored.FilterSortSettingList = [];
        Stored.ProfileFilterSortSettingList = [];
        Save();
    }

    // --- the editors of party and deck

    public void SetPartyEditFilter(string element)
    {
        // Old positions go first, so that the list is filtered by the given position alone.
        // Filters of other kinds stay.
        RemovePositions();
        Current(false).SelectedFilters.Add(new(FilterSortEnum.FILTER_KIND.Position, element));
        IsPartyEdit = true;
        Save();
    }

    public void SetExtraSquadEditFilter()
    {
        // Shows units of all positions, by removing the position filter without adding one.
        RemovePositions();
        IsPartyEdit = true;
        Save();
    }

    public void SetIsDeckEdit(bool isOn) => IsDeckEdit = isOn;

    /// <summary>
    /// Changes the flag in memory only; it lasts once something else saves.
    /// </summary>
    public void SetIsCachedFilter(bool cached) => Stored.IsCachedFilter = cached;

    // --- a temporary sort, for the album's extra categories

    public void SetAndSaveTempSortSetting(FilterSortEnum.SORT_KIND sortKind)
    {
        // The current sort and filters must be cached before they are overwritten. With Number and
        // [A] in use, a call with Rarity caches Number and [A] and leaves Rarity without filters;
        // SetCachedSortSetting brings Number and [A] back. Call the two in turn, because a second
        // call here would cache the temporary sort.
        var current = Current(false);
        Stored.CacheFilterSortKind = current.SortKind;
        // A copy, so that the cache has a list of its own.
        Stored.CacheFilterElements = [.. current.SelectedFilters];
        current.SortKind = sortKind;
        current.SelectedFilters = [];
        Stored.IsCachedFilter = true;
        Save();
    }

    public void SetCachedSortSetting()
    {
        // Without a cached setting the current one stays as it is; the flag is cleared and saved
        // either way. The list in use must be the one that was cached, since the values go to
        // whichever is current.
        if (IsCachedFilter)
        {
            Current(false).SortKind = Stored.CacheFilterSortKind;
            Current(false).SelectedFilters = Stored.CacheFilterElements;
        }
        Stored.IsCachedFilter = false;
        Save();
    }

    /// <summary>
    /// Turns a missing selection into a clear error, so the other methods need no null checks.
    /// </summary>
    FilterSortSetting Current(bool isProfile) =>
        GetFilterSortSetting(isProfile) ?? throw new InvalidOperationException("No list has selected its filter yet.");

    /// <summary>Whether the current list may change the cached setting, which the album reserves while it is in use.</summary>
    bool IsCacheFree => !IsCachedFilter || Current(false).Category == FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook;

    void RemovePositions() => Current(false).SelectedFilters.RemoveAll(element => element.Kind == FilterSortEnum.FILTER_KIND.Position);

    static void SetFilter(
        FilterSortSetting setting,
        FilterSortEnum.FILTER_KIND kind,
        bool isOn,
        FilterElement filterElement,
        string attributeValue,
        int index
    )
    {
        // Switching on adds the element without looking for an equal one, and switching off
        // removes just the first match. Callers should therefore switch an element on only once.
        if (isOn)
        {
            setting.SelectedFilters.Add(filterElement);
            return;
        }
        // Only roles are saved by their index in the list: a volume "1" isn't the second choice.
        var text = kind == FilterSortEnum.FILTER_KIND.Role ? index.ToString(CultureInfo.InvariantCulture) : attributeValue;
        // A role matches by its attribute value or by its index: for index 2, an element saved as
        // "2" is found as well. For other kinds both tests compare the same text. If nothing
        // matches, the filters stay unchanged.
        var chosen = setting.SelectedFilters.FindIndex(e => e.Kind == kind && (e.Element == attributeValue || e.Element == text));
        if (chosen >= 0)
            setting.SelectedFilters.RemoveAt(chosen);
    }

    /// <summary>Returns the sort that a list without a setting starts with, as on a new device.</summary>
    static FilterSortEnum.SORT_KIND FirstSortKind(
        List<FilterSortSetting> first,
        FilterSortEnum.FILTER_TARGET_CATEGORY category,
        SceneCodes sceneCode
    ) => first.Find(setting => setting.Category == category && setting.SceneCode == sceneCode)?.SortKind ?? GetDefaultSortKind(category);

    /// <summary>
    /// Builds new objects on each call, because settings are changed in place and the defaults must
    /// not be. FirstSortKind also searches this list, which is how UnitList in PerkGrant starts
    /// with PerkLevel rather than Star.
    /// </summary>
    static List<FilterSortSetting> FirstSettings() =>
        [
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.UnitList, FilterSortEnum.SORT_KIND.Star),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PartyEdit, FilterSortEnum.SORT_KIND.Star),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.Home, FilterSortEnum.SORT_KIND.Star),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PerkGrant, FilterSortEnum.SORT_KIND.PerkLevel),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList, SceneCodes.Journey, FilterSortEnum.SORT_KIND.PerkLevel),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.SealList, FilterSortEnum.SORT_KIND.Number),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.Home, FilterSortEnum.SORT_KIND.Number),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.ItemList, FilterSortEnum.SORT_KIND.Number),
            First(
                FilterSortEnum.FILTER_TARGET_CATEGORY.SealPictorialBook,
                SceneCodes.SealPictorialBook,
                FilterSortEnum.SORT_KIND.ThreeDeadLock
            ),
        ];

    static List<FilterSortSetting> FirstProfileSettings() =>
        [
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.Home, FilterSortEnum.SORT_KIND.Star),
            First(FilterSortEnum.FILTER_TARGET_CATEGORY.SealReinforce, SceneCodes.Home, FilterSortEnum.SORT_KIND.Number),
        ];

    static FilterSortSetting First(
        FilterSortEnum.FILTER_TARGET_CATEGORY category,
        SceneCodes sceneCode,
        FilterSortEnum.SORT_KIND sortKind
    ) => new(category, sceneCode, sortKind, orderByDescending: true);
}

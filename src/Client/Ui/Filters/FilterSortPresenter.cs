/*
 * Connects the bar's controls to the setting in FilterSortModel. A tap first changes the setting,
 * directly or through the dialog, and then sends a signal, so the list reads the new values when
 * it reacts. In the other direction, the model's own command refreshes the bar. Initialize waits
 * until a setting exists, and SetTabCategory reports the current tab, which decides together with
 * the sort order what is locked.
 */
using Mirel.MVRP;
using Mirel.MVRP.Model;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>The bar above a list. It changes the setting of the current list and notifies that list, which then updates itself.</summary>
public sealed class FilterSortPresenter : BasePresenter
{
    const string AttentionText = "名前を書いてEnter";
    const string OrderToggleDisableDescription = "三すくみの並びでは絞りこみと逆順は使えません";
    const string ExtraCategoryDisableDescription = "エクストラでは絞りこみと並べかえはできません";
    const string CollaboCategoryDisableDescription = "SPでは絞りこみと並べかえはできません";

    static readonly ObjectTemplate _filterSortDialog = ObjectTemplate.Of<FilterDialogPresenter>();

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly FilterSortView _view = new();
    /// <summary>
    /// Selects both the setting and the set of signals, so each change has to go through the
    /// matching pair.
    /// </summary>
    readonly bool _isProfile;
    /// <summary>
    /// The last word searched for. OnEndEdit compares with it to skip a search that would change
    /// nothing.
    /// </summary>
    string _searchWord = "";
    string _currentSceneCode = "";
    int _category;

    public FilterSortPresenter()
        : this(false) { }

    /// <param name="isProfile">Whether the list is for editing the player's profile, and so has a setting of its own.</param>
    public FilterSortPresenter(bool isProfile)
    {
        _isProfile = isProfile;
        _view.Object.Add(this);
    }

    /// <summary>
    /// A bar sends either these signals or the ones for the profile, never both, so a list must
    /// subscribe to the set that fits the bar's _isProfile.
    /// </summary>
    public Signal ChangeFilterCommand { get; } = new();
    public Signal ChangeOrderCommand { get; } = new();
    public Signal ChangeSearchWordCommand { get; } = new();
    public Signal ChangeFilterCommandForProfile { get; } = new();
    public Signal ChangeOrderCommandForProfile { get; } = new();
    public Signal ChangeSearchWordCommandForProfile { get; } = new();

    /// <summary>Sets whether the player can swipe through the album: not while searching or filtering.</summary>
    public Action<bool>? SetCanSwipe { get; set; }

    /// <summary>
    /// False until InitializeAsync has stored the scene code.
    /// </summary>
    public bool IsSealPictorialBookScene => _currentSceneCode == nameof(SceneCodes.SealPictorialBook);

    /// <summary>Whether the album has the sort order that shows all seals and has no direction.</summary>
    public bool IsThreeDeadlock =>
        IsSealPictorialBookScene
        && !_isProfile
        && Setting?.SortKind == FilterSortEnum.SORT_KIND.ThreeDeadLock
        && (SealEnum.CATEGORY)_category is SealEnum.CATEGORY.Normal or SealEnum.CATEGORY.All;

    /// <summary>
    /// Null until the model has a setting, hence the null checks in code that can run before that.
    /// </summary>
    FilterSortSetting? Setting => _filterSortModel.GetFilterSortSetting(_isProfile);

    public static bool IsExtraCategory(int category) =>
        (SealEnum.CATEGORY)category is SealEnum.CATEGORY.Extra or SealEnum.CATEGORY.Collab or SealEnum.CATEGORY.Custom;

    protected override void OnCreated()
    {
        (_isProfile ? _filterSortModel.SetProfileFilterCommand : _filterSortModel.SetFilterCommand)
            .Subscribe(_ =>
            {
                _view.SetOrderIsOnWithoutNotify(Setting?.OrderByDescending == true);
                ShowButtonState();
            })
            .AddTo(this);
        // The locked flag that comes with the click is ignored. OpenDialog works out for itself
        // whether to refuse.
        _view.FilterButtonObservable.Subscribe(_ => OpenDialog(isFilter: true));
        _view.SortButtonObservable.Subscribe(_ => OpenDialog(isFilter: false));
        _view.OrderToggleChangeValueObservable.Subscribe(OnChangeOrder);
        _view.SearchCoverButtonObservable.Subscribe(_ => OnClickSearchCover().Forget());
        _view.SearchClearButtonObservable.Subscribe(_ => OnClickSearchClear());
        _view.SearchFieldWrapperEndEditObservable.Subscribe(OnEndEdit);
        // Skips the first value, so that only a later loss of focus ends the search.
        _view.FocusedObservable.Skip(1).Where(static isFocused => !isFocused).Subscribe(_ => EndSearching()).AddTo(this);
    }

    /// <summary>Shows the setting as soon as there is one.</summary>
    public void Initialize() => InitializeAsync().Forget();

    async Task InitializeAsync()
    {
        // If there is one already, show it from the first frame on.
        if (Setting is null)
            await Wait.Until(() => Setting is not null, Gone);
        var setting = Setting!;
        (_currentSceneCode, _searchWord) = (setting.SceneCode.ToString(), setting.SearchWord);
        // Needs _currentSceneCode from the step before, because IsSealPictorialBookScene reads it.
        _view.Initialize(setting.OrderByDescending, setting.SortKind, _searchWord, IsSealPictorialBookScene);
        // Only seals can be searched for.
        if (setting.Category is FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList or FilterSortEnum.FILTER_TARGET_CATEGORY.JourneyUnitList)
            UpdateSearchBarVisible(false);
        ShowButtonState();
    }

    public void SetTabCategory(int category)
    {
        _category = category;
        ShowButtonState();
    }

    /// <summary>
    /// Overrides the rule for the category only until the next refresh, such as a change of tab or
    /// a confirmed dialog, which works the state out again.
    /// </summary>
    public void SetSortBtnActive(bool isActive) => ShowButtonState(isActive);

    public void UpdateSearchBarVisible(bool visible) => _view.UpdateSearchBarVisible(visible);

    void ShowButtonState() => ShowButtonState(!IsExtraCategory(_category));

    void ShowButtonState(bool isSortActive) =>
        _view.SetFilterButtonSetting(
            Setting?.SelectedFilters.Count > 0,
            IsThreeDeadlock,
            isSortActive,
            !string.IsNullOrEmpty(Setting?.SearchWord)
        );

    // --- filter and order

    void OpenDialog(bool isFilter)
    {
        var category = (SealEnum.CATEGORY)_category;
        // While the three-way order is active, only the filter page is refused. The sort page
        // still opens, so the player can choose another order.
        if ((isFilter && IsThreeDeadlock) || category is SealEnum.CATEGORY.Extra or SealEnum.CATEGORY.Collab)
        {
            ShowThreeDeadlockToast();
            return;
        }
        // Comes after the refusal above, which returns without a dialog and so would never reach
        // the callBack that allows swiping again.
        SetCanSwipe?.Invoke(false);
        ShowDialog(
            new FilterDialogData
            {
                IsThreeDeadlockSortTargetCategory = category is SealEnum.CATEGORY.Normal or SealEnum.CATEGORY.All,
                IsPictorialBook = IsSealPictorialBookScene,
                ShowThreeDeadlockToast = ShowThreeDeadlockToast,
                IsFilter = isFilter,
                IsProfile = _isProfile,
            },
            _filterSortDialog,
            OnClickOK,
            callBack: () => SetCanSwipe?.Invoke(true)
        );
    }

    /// <summary>
    /// Takes over the search word before anything else. If "abc" stayed in _searchWord after a
    /// reset, typing "abc" again would count as unchanged and not search.
    /// </summary>
    void OnClickOK()
    {
        // A reset clears the search word too.
        _searchWord = Setting!.SearchWord;
        (_isProfile ? ChangeFilterCommandForProfile : ChangeFilterCommand).Send();
        _view.ChangeSortLabel(Setting.SortKind, IsSealPictorialBookScene);
        ShowButtonState();
    }

    void OnChangeOrder(bool isOn)
    {
        if (IsThreeDeadlock)
        {
            // The toggle has already flipped when this runs, so put it back, without notice so
            // that this method isn't called again.
            _view.SetOrderIsOnWithoutNotify(!isOn);
            ShowThreeDeadlockToast();
            return;
        }
        // The arrow doesn't follow the toggle by itself.
        _view.ChangeOrderToggleImage();
        if (Setting is { } setting)
            setting.OrderByDescending = isOn;
        (_isProfile ? ChangeOrderCommandForProfile : ChangeOrderCommand).Send();
    }

    void ShowThreeDeadlockToast() =>
        StaticToastManager.ShowToast(
            StaticToastManager.ToastType.SingleTextInformation,
            [
                new ToastModel
                {
                    // The tab's own reason comes first. Any other category gets the text about the
                    // three-way order.
                    Description = (SealEnum.CATEGORY)_category switch
                    {
                        SealEnum.CATEGORY.Collab => CollaboCategoryDisableDescription,
                        SealEnum.CATEGORY.Extra => ExtraCategoryDisableDescription,
                        _ => OrderToggleDisableDescription,
                    },
                    DisplayTime = 1.5f,
                },
            ]
        );

    // --- search

    async Task OnClickSearchCover()
    {
        // EndSearching allows swiping again and removes the note, both when the input ends and
        // when the field loses focus.
        SetCanSwipe?.Invoke(false);
        _view.ShowAttention(AttentionText);
        // The note is up a frame before the field gets the focus.
        await Wait.NextFrame(Gone);
        _view.SelectSearchField();
    }

    void OnEndEdit(string word)
    {
        if (word != _searchWord)
            Search(word);
        // Search has updated _searchWord by now. With no word, this call also empties the field
        // and spreads the cover over its whole width.
        _view.UpdateSearchClearButtonActive(_searchWord.Length > 0);
        EndSearching();
    }

    /// <summary>
    /// Can run twice for one input, from the end of editing and from the loss of focus. The second
    /// run finds no note and changes nothing.
    /// </summary>
    void EndSearching()
    {
        _view.HideAttention();
        SetCanSwipe?.Invoke(true);
    }

    void OnClickSearchClear()
    {
        _view.ResetSearchText();
        _view.UpdateSearchClearButtonActive(false);
        // The field was emptied without notice, so start the search here.
        Search("");
    }

    void Search(string word)
    {
        _searchWord = word;
        // Store the word before sending, since the list reads it from the setting.
        _filterSortModel.SetSearchWordWithProfileFlag(word, _isProfile);
        (_isProfile ? ChangeSearchWordCommandForProfile : ChangeSearchWordCommand).Send();
    }
}

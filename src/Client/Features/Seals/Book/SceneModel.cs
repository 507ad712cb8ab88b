using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.SealPictorialBook;

/// <summary>
/// The album with all seals of the game: its filters, its order and the open turn. Category and selection outlive the screen, so that other
/// screens can decide where it opens.
/// </summary>
public sealed partial class SceneModel : BaseModel, ISealPreview
{
    public const int ONE_LINE_CONTENT_LIMIT_NUM = 3;

    /// <summary>Lines on two facing pages.</summary>
    public const int LINE_CONTENT_NUM = 8;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SealBookFilterSort _filterSort;

    readonly ReactiveProperty<SealEnum.CATEGORY> _currentSealCategory = new(SealEnum.CATEGORY.Normal);
    readonly ReactiveProperty<bool> _showSealPreview = new(false);
    readonly ReactiveProperty<bool> _isBackSide = new(false);
    readonly OrderedDictionary<SealMaster, SealDTO?> _originSealDic = [];
    OrderedDictionary<SealMaster, SealDTO?> _filteredSealDic = [];

    public Observable<SealEnum.CATEGORY> CurrentSealCategoryObservable => _currentSealCategory;
    public Observable<bool> ShowSealPreviewObservable => _showSealPreview;
    public Observable<bool> IsBackSideObservable => _isBackSide;

    public bool IsInitialized { get; private set; }
    public SealEnum.CATEGORY CurrentCategory => _currentSealCategory.Value;

    /// <summary>The category that was chosen last. The album opens there after the player has visited one of a seal's places.</summary>
    public SealEnum.CATEGORY FirstSelectCategory { get; private set; }
    public IReadOnlyDictionary<SealMaster, SealDTO?> FilteredSeals => _filteredSealDic;
    public bool ShowSealPreview => _showSealPreview.Value;

    /// <summary>The seal whose dialog was opened. The album opens at its page.</summary>
    public SealMaster? SelectedSeal { get; private set; }

    /// <summary>Whether the seal was selected to see where to get it.</summary>
    public bool ForReverseLookup { get; private set; }

    /// <summary>False while a dialog is open.</summary>
    public bool CanSwipe { get; private set; } = true;

    public bool IsBackSide
    {
        get => _isBackSide.Value;
        set => _isBackSide.Value = value;
    }

    /// <summary>Whether the album shows its volumes in their original layout, with three matching seals on a line.</summary>
    public bool IsThreeDeadlockSort =>
        _filterSortModel.CurrentFilterSortSetting?.SortKind == FilterSortEnum.SORT_KIND.ThreeDeadLock
        && CurrentCategory is SealEnum.CATEGORY.Normal or SealEnum.CATEGORY.All;

    public void Initialize()
    {
        IsBackSide = false;
        InitializeCategorySetting();
        _originSealDic.Clear();
        var owned = _sealModel.Seals.DistinctBy(static seal => seal.SealCode).ToDictionary(static seal => seal.SealCode);
        foreach (var master in _sealMasterModel.ImplementedMasters)
            _originSealDic.TryAdd(master, owned.GetValueOrDefault(master.Code));
        SetFilteredMasters();
    }

    public void InitializeCategorySetting()
    {
        if (SelectedSeal is not null && ForReverseLookup && FirstSelectCategory != SealEnum.CATEGORY.Normal)
        {
            SetCurrentCategory(FirstSelectCategory);
            return;
        }
        _filterSortModel.SetCachedSortSetting();
        SetCurrentCategory(SealEnum.CATEGORY.Normal);
    }

    public void SetCurrentCategory(SealEnum.CATEGORY category) => (FirstSelectCategory, _currentSealCategory.Value) = (category, category);

    public void SetFirstSelectCategory(SealEnum.CATEGORY category) => FirstSelectCategory = category;

    public static bool IsExtraCategory(SealEnum.CATEGORY category) =>
        category is SealEnum.CATEGORY.Extra or SealEnum.CATEGORY.Collab or SealEnum.CATEGORY.Custom;

    // --- filter and order

    /// <summary>Selects the seals by category, search word and filters, and sorts them.</summary>
    public void SetFilteredMasters()
    {
        var category = CurrentCategory;
        var seals = _originSealDic.Where(pair => category == SealEnum.CATEGORY.All || pair.Key.SealCategory == category);
        if (IsThreeDeadlockSort)
        {
            SetThreeDeadlocksSort([.. seals]);
            return;
        }
        // Collaboration seals are shown only to players who have them.
        if (category is SealEnum.CATEGORY.Collab or SealEnum.CATEGORY.All)
            seals = seals.Where(static pair => !pair.Key.IsCollab || pair.Value is not null);
        SetSortedMasters(_filterSort.Filter(seals, category, _filterSortModel.SearchWord, _filterSortModel.GetSelectedFilterElements));
    }

    /// <summary>Shows these seals in the order that the player has chosen.</summary>
    public void SetSortedMasters(IEnumerable<KeyValuePair<SealMaster, SealDTO?>> seals) => SetSeals(GetSortedSeals(seals));

    public IReadOnlyList<KeyValuePair<SealMaster, SealDTO?>> GetSortedSeals(IEnumerable<KeyValuePair<SealMaster, SealDTO?>> seals) =>
        _filterSortModel.CurrentFilterSortSetting is { } setting
            ? SealBookFilterSort.Order(seals, setting.SortKind, setting.OrderByDescending)
            : [.. seals];

    /// <summary>Replaces changed records, without filtering or sorting the album again.</summary>
    public void UpdateSeals(IReadOnlyList<SealDTO> seals)
    {
        foreach (var seal in seals)
        {
            UpdateOriginSeals(seal);
            UpdateThreeDeadlockSeals(seal);
            UpdateFilteredSeals(seal);
        }
    }

    void UpdateOriginSeals(SealDTO seal) => Replace(_originSealDic, seal);

    void UpdateFilteredSeals(SealDTO seal) => Replace(_filteredSealDic, seal);

    static void Replace(OrderedDictionary<SealMaster, SealDTO?> seals, SealDTO changed)
    {
        if (seals.Keys.FirstOrDefault(master => master.Code == changed.SealCode) is { } master)
            seals[master] = changed;
    }

    // --- selection

    public void SelectSeal(SealMaster? master, bool forReverseLookup) => (SelectedSeal, ForReverseLookup) = (master, forReverseLookup);

    /// <summary>Returns an action that restores the selection on the way back.</summary>
    public Action Keep()
    {
        var kept = (SelectedSeal, ForReverseLookup, FirstSelectCategory);
        return () => (SelectedSeal, ForReverseLookup, FirstSelectCategory) = kept;
    }

    public void ResetSelectedSeal() => (SelectedSeal, TargetPage) = (null, 0);

    public void ResetTargetPage() => TargetPage = 0;

    public void SetShowPreview(bool isShow) => _showSealPreview.Value = isShow;

    public void SetCanSwipe(bool canSwipe) => CanSwipe = canSwipe;

    public void UpdateInitializedStatus(bool isInitialized) => IsInitialized = isInitialized;

    public void ResetInitializedFlag() => IsInitialized = false;
}

/*
 * Builds the category tabs once the scene model is initialized, and turns a tapped tab into a
 * change of category. Initialize picks the categories that get a tab, has the view create that
 * many, and pairs both lists by position. A tab that goes on reaches OnChangeToggleValue, which
 * swaps the sort setting if needed and then sets the category; the subscription in Initialize
 * answers that by filtering again.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>The tabs at the edge of the album. Extra categories have one only if they contain seals.</summary>
public sealed class SealCategoryTabsPresenter : BasePresenter
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly SealCategoryTabsView _view = new();
    readonly Dictionary<SealEnum.CATEGORY, CategoryTabPresenter> _categoryTabsDic = [];

    public SealCategoryTabsPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.CurrentSealCategoryObservable.Skip(1).Subscribe(_ => _sceneModel.SetFilteredMasters()).AddTo(this);
        var top = GetActiveCategory(Enum.GetValues<SealEnum.TOP_CATEGORY>().Select(static category => (SealEnum.CATEGORY)category));
        var bottom = GetActiveCategory(Enum.GetValues<SealEnum.BOTTOM_CATEGORY>().Select(static category => (SealEnum.CATEGORY)category));
        InitializeTabs(_view.CreateTopTabs(top.Count), top);
        InitializeTabs(_view.CreateBottomTabs(bottom.Count), bottom);
        // Marks the current tab without a toggle event. If that category has no tab, the lookup
        // gives null and nothing is marked.
        _categoryTabsDic.GetValueOrDefault(_sceneModel.CurrentCategory)?.SetIsOnWithoutNotify(true);
    }

    void InitializeTabs(IReadOnlyList<CategoryTabPresenter> tabs, IReadOnlyList<SealEnum.CATEGORY> categories)
    {
        foreach (var (tab, category) in tabs.Zip(categories))
        {
            tab.Initialize(category.GetValue<string>("LABEL") ?? "");
            tab.ToggleObservable.Skip(1).Subscribe(isOn => OnChangeToggleValue(isOn, category));
            _categoryTabsDic[category] = tab;
        }
    }

    IReadOnlyList<SealEnum.CATEGORY> GetActiveCategory(IEnumerable<SealEnum.CATEGORY> categories) => [.. categories.Where(HasTab)];

    bool HasTab(SealEnum.CATEGORY category) =>
        !SceneModel.IsExtraCategory(category) || _sealMasterModel.Masters.Any(master => master.SealCategory == category);

    /// <summary>Extra categories start sorted by number and unfiltered. The player's own settings return with the others.</summary>
    void OnChangeToggleValue(bool isOn, SealEnum.CATEGORY category)
    {
        // A tab that goes off also reports here and is dropped, as is the category already shown.
        var current = _sceneModel.CurrentCategory;
        if (!isOn || category == current)
            return;
        // Only a crossing between the two kinds touches the sort; from one extra category to
        // another, it stays as it is.
        var (wasExtra, isExtra) = (SceneModel.IsExtraCategory(current), SceneModel.IsExtraCategory(category));
        if (isExtra && !wasExtra)
            _filterSortModel.SetAndSaveTempSortSetting(FilterSortEnum.SORT_KIND.Number);
        else if (wasExtra && !isExtra)
            _filterSortModel.SetCachedSortSetting();
        _sceneModel.SetCurrentCategory(category);
    }
}

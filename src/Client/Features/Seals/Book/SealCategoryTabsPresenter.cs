using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.Enum.Scene;
using Tarvo.Data.Enum.Share;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.SealPictorialBook;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>The tabs at the edge of the album. Special seals have one only when there are any.</summary>
public sealed class SealCategoryTabsPresenter : BasePresenter
{
    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly SealCategoryTabsView _view = new();

    public SealCategoryTabsPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sceneModel.CurrentSealCategoryObservable.Skip(1).Subscribe(_ => _sceneModel.SetFilteredMasters()).AddTo(this);
        var current = _sceneModel is { SelectedSeal: not null, ForReverseLookup: true }
            ? _sceneModel.FirstSelectCategory
            : SealEnum.CATEGORY.Normal;
        foreach (var category in Enum.GetValues<SealEnum.CATEGORY>().Where(HasTab))
            _view
                .CreateTab((int)category, category.GetValue<string>("LABEL") ?? "", category == current)
                .Where(static isOn => isOn)
                .Subscribe(_ => ChangeCategory(category));
    }

    bool HasTab(SealEnum.CATEGORY category) =>
        !SceneModel.IsExtraCategory(category) || _sealMasterModel.Masters.Any(master => master.SealCategory == category);

    /// <summary>Special seals come by number and unfiltered; what the player had chosen is kept for the way back.</summary>
    void ChangeCategory(SealEnum.CATEGORY category)
    {
        var current = _sceneModel.CurrentCategory;
        if (category == current)
            return;
        var (wasExtra, isExtra) = (SceneModel.IsExtraCategory(current), SceneModel.IsExtraCategory(category));
        if (isExtra && !wasExtra)
            _filterSortModel.SetAndSaveTempSortSetting(FilterSortEnum.SORT_KIND.Number);
        else if (wasExtra && !isExtra)
            _filterSortModel.SetCachedSortSetting();
        _sceneModel.SetCurrentCategory(category);
    }
}

using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tab = Tarvo.Data.Enum.Scene.ProfileEnum.CONFIG_TYPE;

namespace Tarvo.Presenter.Shared;

/// <summary>What the player can choose from on a tab. Units follow the filter and the order that they have at home.</summary>
public sealed class ProfileConfigListPresenter : BasePresenter
{
    const float Gap = 22;

    [Inject]
    readonly ProfileConfigDialogModel _dialogModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(Gap);
    readonly EmptyNote _empty = Ui.Empty("えらべるものが ありません");
    bool _isBegun;

    public ProfileConfigListPresenter() => _infiniteScroll.Put(_empty).With(this);

    public FilterSortPresenter FilterSort { get; } = new();

    public void InitializeModel()
    {
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.Home);
        FilterSort.Initialize();
        _unitListModel.Initialize(SceneCodes.Home);
        _isBegun = true;
        _unitListModel.FilteredUnitsObservable.Subscribe(_ => SetItemData()).AddTo(this);
        FilterSort.ChangeFilterCommand.Subscribe(_ => _unitListModel.UpdateFilteredUnits(false)).AddTo(this);
        FilterSort.ChangeOrderCommand.Subscribe(_ => _unitListModel.UpdateSortUnits(_unitListModel.FilteredUnits, false)).AddTo(this);
    }

    /// <summary>Makes the cells for the model's tab.</summary>
    public void Initialize()
    {
        var type = _dialogModel.DialogType;
        var cell = new ObjectTemplate("Candidate", () => new ProfileConfigListItemPresenter(type).Object);
        var width = type == Tab.Title ? 420 : View.IconFrameView.Size;
        _infiniteScroll.Columns = Math.Max(1, (int)((Place.Size.X + Gap) / (width + Gap)));
        _infiniteScroll.Fill(cell, made => Listen(made.Get<ProfileConfigListItemPresenter>()!));
        SetItemData();
        ListItemAnimationPresenter.StartWave(_infiniteScroll.ScrollItemObjects, _infiniteScroll.Columns);
    }

    void Listen(ProfileConfigListItemPresenter cell)
    {
        cell.OnClickIconObservable.Subscribe(_dialogModel.SetSelectItem).AddTo(cell);
        _dialogModel.SelectCommand.Prepend(Unit.Default).Subscribe(_ => cell.OnSelectItem(_dialogModel.SelectItem)).AddTo(cell);
    }

    void SetItemData()
    {
        IReadOnlyList<object> items = _dialogModel.DialogType switch
        {
            Tab.Title => _dialogModel.GetTitles(),
            Tab.IconFrame => _dialogModel.GetIconFrames(),
            _ => _dialogModel.GetFilteredUnitsWithVariation(_unitListModel.FilteredUnits),
        };
        _infiniteScroll.UpdateItemData(items);
        _empty.Object.Active = items.Count == 0;
    }

    protected override void OnDisabled()
    {
        if (!_isBegun)
            return;
        _isBegun = false;
        _unitListModel.EndScene();
        _filterSortModel.EndScene();
    }
}

using Mirel.Engine;
using Mirel.MVRP;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Chooses the seal for a place on the home screen. One that lies elsewhere changes places with it.</summary>
public sealed class HomeSealSelectPresenter : BaseDialogPresenter<HomeSealSelectView>
{
    readonly SealIconPresenter _sealIconPresenter;
    readonly FilterSortPresenter _filterSortPresenter;

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly HomeModel _homeModel;

    public HomeSealSelectPresenter()
        : this(new SealIconPresenter(), new SealListPresenter(), new FilterSortPresenter()) { }

    HomeSealSelectPresenter(SealIconPresenter icon, SealListPresenter list, FilterSortPresenter filterSort)
        : this(new HomeSealSelectView(icon, list, filterSort), icon, filterSort) { }

    HomeSealSelectPresenter(HomeSealSelectView view, SealIconPresenter icon, FilterSortPresenter filterSort)
        : base(view)
    {
        (_sealIconPresenter, _filterSortPresenter) = (icon, filterSort);
        AnswerOn(view.CancelButtonAsObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        _sealListModel.Initialize(SceneCodes.Home, isFirstSelect: false);
        _sealIconPresenter.Initialize(isShowDetailDialog: false, isBlocksRaycasts: false);
        _sealListModel.SelectedSealObservable.Subscribe(OnSelectedSealInSealList).AddTo(this);
        _sealListModel.SetSelectedSealByCode(_homeModel.SelectedHomeSeal?.ReservedSealCode ?? "");
        _view.DecideButtonAsObservable.Subscribe(_ => OnClickDecideButton()).AddTo(this);
        _view.RemoveButtonAsObservable.Subscribe(_ => _sealListModel.SetSelectedSealByCode("")).AddTo(this);
        _filterSortPresenter.Initialize();
        Observable
            .Merge(
                _filterSortPresenter.ChangeFilterCommand,
                _filterSortPresenter.ChangeOrderCommand,
                _filterSortPresenter.ChangeSearchWordCommand
            )
            .Subscribe(_ => _sealListModel.UpdateFilteredSeals(isFilterChange: true))
            .AddTo(this);
    }

    void OnSelectedSealInSealList(SealDTO? seal)
    {
        _view.SetSealName(seal?.SealMaster.Name ?? "");
        _view.SetSealActive(seal is not null);
        if (seal is not null)
            _sealIconPresenter.SetData(seal, false, false, true);
    }

    void OnClickDecideButton()
    {
        _homeModel.SetSealCodeToHomeSeal(_sealListModel.SelectedSeal?.SealCode ?? "");
        Answer(ButtonMode.CLOSE);
    }

    protected override void OnDisabled() => _sealListModel.EndScene();
}

/*
 * Runs the choice of a seal: the list model holds the selection while the dialog is open, and
 * SealCode changes only on confirming. Initialize sets up the model and the icon, follows the
 * selection, and then selects the seal already in the slot. Changes of filter, order or search
 * word make the model filter its seals again. Subclasses say what the slot is by implementing
 * SealCode.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Lets the player choose one of their seals for a slot, or none.</summary>
public abstract class SealSelectDialogPresenter : BaseDialogPresenter<HomeSealSelectView>
{
    readonly SceneCodes _list;
    readonly SealIconPresenter _sealIconPresenter;
    readonly FilterSortPresenter _filterSortPresenter;

    [Inject]
    readonly SealListModel _sealListModel;

    /// <param name="list">The screen whose filter and sort order apply to the seals.</param>
    protected SealSelectDialogPresenter(HomeSealSelectView view, SceneCodes list)
        : base(view)
    {
        (_list, _sealIconPresenter, _filterSortPresenter) = (list, view.SealIcon, view.FilterSort);
        // Closes without writing SealCode, so the slot keeps its seal.
        AnswerOn(_view.CancelButtonAsObservable, ButtonMode.CLOSE);
    }

    /// <summary>The seal in the slot; empty for none. Set only when the player confirms the choice.</summary>
    protected abstract string SealCode { get; set; }

    public override void Initialize(DialogData? data)
    {
        _sealListModel.Initialize(_list, isFirstSelect: false);
        _sealIconPresenter.Initialize(isShowDetailDialog: false, isBlocksRaycasts: false);
        // Subscribed before the slot's seal is selected below, so that this selection also reaches
        // the name and the icon.
        _sealListModel.SelectedSealObservable.Subscribe(OnSelectedSealInSealList).AddTo(this);
        _sealListModel.SetSelectedSealByCode(SealCode);
        // The mark has to wait until the list reports that it is built.
        _view
            .List.EndInitializeObservable.Where(static isEnd => isEnd)
            .Subscribe(_ => _view.List.MarkSelected(_sealListModel.SelectedSealObservable, _sealListModel.SelectedSeal))
            .AddTo(this);
        _view.DecideButtonAsObservable.Subscribe(_ => OnClickDecideButton()).AddTo(this);
        _view.RemoveButtonAsObservable.Subscribe(_ => OnClickRemoveButton()).AddTo(this);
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

    /// <summary>
    /// Without a seal the name is emptied and the seal part set inactive; the icon gets no new
    /// data.
    /// </summary>
    void OnSelectedSealInSealList(SealDTO? seal)
    {
        _view.SetSealName(seal?.SealMaster.Name ?? "");
        _view.SetSealActive(seal is not null);
        if (seal is not null)
            _sealIconPresenter.SetData(seal, false, false, true);
    }

    /// <summary>
    /// Clears only the selection. The slot changes when the player confirms.
    /// </summary>
    void OnClickRemoveButton() => _sealListModel.SetSelectedSealByCode("");

    void OnClickDecideButton()
    {
        // No selection is stored as an empty code, the same value that stands for an empty slot.
        SealCode = _sealListModel.SelectedSeal?.SealCode ?? "";
        Answer(ButtonMode.CLOSE);
    }

    protected override void OnDisabled() => _sealListModel.EndScene();
}

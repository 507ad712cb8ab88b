/*
 * Joins the dialog's card and buttons to the list of places inside it. Initialize reads the target
 * from the data model, which a set-up of the dialog model has to fill beforehand, then starts the
 * inner list and subscribes to its commands. From then on the list decides when the dialog closes,
 * hides or comes back, and each command also runs the matching action of the caller, if there is
 * one.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Presenter.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows an item or a seal, and below it the places where the player can get it.</summary>
public sealed class ReverseLookupDialogPresenter : BaseDialogPresenter<ReverseLookupDialogView>
{
    readonly ReverseLookupPresenter _reverseLookupPresenter;

    [Inject]
    readonly ReverseLookupDialogModel _model;

    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    [Inject]
    readonly SealDetailDialogModel _detailDialogModel;

    [Inject]
    readonly Purse _purse;

    public ReverseLookupDialogPresenter()
        : this(new ReverseLookupPresenter()) { }

    /// <summary>
    /// Chained so that the view lays out the same list presenter that the field keeps and whose
    /// commands are followed.
    /// </summary>
    ReverseLookupDialogPresenter(ReverseLookupPresenter places)
        : this(places, new ReverseLookupDialogView(places)) { }

    ReverseLookupDialogPresenter(ReverseLookupPresenter places, ReverseLookupDialogView view)
        : base(view)
    {
        _reverseLookupPresenter = places;
        AnswerOn(view.CloseObservable, ButtonMode.CLOSE);
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    public override void Initialize(DialogData? data)
    {
        ShowTarget();
        _reverseLookupPresenter.Initialize();
        _view.DetailButtonObservable.Subscribe(_ => OnClickDetail()).AddTo(this);
        _view.SealPreviewButtonObservable.Subscribe(_ => OnClickPreview()).AddTo(this);
        // Subscribe only after the list's Initialize, which disposes its old signals and creates
        // new ones; an earlier subscription would hear nothing.
        _reverseLookupPresenter.CloseCommand.Subscribe(_ => OnClose()).AddTo(this);
        _reverseLookupPresenter.HideCommand.Subscribe(_ => OnHide()).AddTo(this);
        _reverseLookupPresenter.ShowCommand.Subscribe(_ => OnShow()).AddTo(this);
    }

    /// <summary>
    /// Runs at the start and at each return. Without an item master IsSeal is false too, so the
    /// view stays as it is.
    /// </summary>
    void ShowTarget()
    {
        var data = _reverseLookupDataModel;
        if (data.IsSeal)
            _view.SetSealInfo(data.TargetSealDTO, data.TargetSealMaster, data.IsSealReinforce);
        else if (data.TargetItemMaster is { } item)
            _view.SetItemInfo(_purse.RecordOf(item), item, data.RequireAmount);
    }

    void OnClickDetail()
    {
        // A seal that the player lacks has no DTO, so the details are then built from its master.
        if (_reverseLookupDataModel.TargetSealDTO is { } owned)
            _detailDialogModel.Seal = owned;
        else
            _detailDialogModel.SealMaster = _reverseLookupDataModel.TargetSealMaster;
        ShowDialog(new(), SharedDialogs.SealDetail);
    }

    void OnClickPreview()
    {
        if (_reverseLookupDataModel.TargetSealDTO is null)
            return;
        ScreenCatalog.Current.Get<ISealPreview>().SetShowPreview(true);
        Answer(ButtonMode.CLOSE);
    }

    void OnClose()
    {
        _model.CloseCommandAction?.Invoke();
        Answer(ButtonMode.CLOSE);
    }

    void OnHide()
    {
        _model.HideCommandAction?.Invoke();
        HideAnimation().Forget();
    }

    /// <summary>Updates the target too, since the player may have more of it by now.</summary>
    void OnShow()
    {
        // Redrawn before the animation, so that the dialog doesn't appear with old amounts.
        ShowTarget();
        _model.ShowCommandAction?.Invoke();
        _view.CallInitAnimation();
        ShowAnimation();
    }
}

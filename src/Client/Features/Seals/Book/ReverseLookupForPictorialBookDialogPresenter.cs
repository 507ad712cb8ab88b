using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.SealPictorialBook;

namespace Tarvo.Presenter.SealPictorialBook;

/// <summary>Lists where to get a seal of the album, and keeps the seal's dialog in step with the list.</summary>
public sealed class ReverseLookupForPictorialBookDialogPresenter : BaseDialogPresenter<ReverseLookupForPictorialBookDialogView>
{
    [Inject]
    readonly ReverseLookupForPictorialBookDialogModel _model;

    [Inject]
    readonly ReverseLookupDataModel _reverseLookupDataModel;

    public ReverseLookupForPictorialBookDialogPresenter() =>
        AnswerOn(_view.CloseObservable.Merge(_view.CloseButtonObservable), ButtonMode.CLOSE);

    public override void Initialize(DialogData? data)
    {
        ShowSeal();
        var places = _view.Places;
        places.Initialize();
        places.HideCommand.Subscribe(_ => OnHide()).AddTo(this);
        places.CloseCommand.Subscribe(_ => OnClose()).AddTo(this);
        places.ShowCommand.Subscribe(_ => OnShow()).AddTo(this);
    }

    void ShowSeal() => _view.SetSeal(_reverseLookupDataModel.TargetSealMaster, _reverseLookupDataModel.TargetSealDTO is not null);

    void OnHide()
    {
        HideAnimation().Forget();
        _model.ExecuteHideCommand();
    }

    void OnClose()
    {
        Answer(ButtonMode.CLOSE);
        _model.ExecuteCloseCommand();
    }

    /// <summary>The player may have got the seal by skipping a quest.</summary>
    void OnShow()
    {
        ShowSeal();
        _model.ExecuteShowCommand();
        _view.CallInitAnimation();
        ShowAnimation();
    }
}

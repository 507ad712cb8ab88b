/*
 * Fills the page from the injected model when the dialog is initialized, and answers CLOSE when
 * the view's close button is clicked.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class CaptureDialogPresenter : BaseDialogPresenter<CaptureDialogView>
{
    [Inject]
    readonly CaptureDialogModel _dialogModel;

    public override void Initialize(DialogData? data)
    {
        _view.CreateUnderScore(_dialogModel.Description, CaptureDialogModel.MIN_CREATE_NUM);
        AnswerOn(_view.CloseButtonObservable, ButtonMode.CLOSE);
    }
}

using Mirel.MVRP.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Stands in for every dialog that isn't built yet.</summary>
public sealed class PlainDialogPresenter : BaseDialogPresenter<PlainDialogView>
{
    public PlainDialogPresenter() => AnswerOn(_view.CloseObservable, ButtonMode.CLOSE);

    public override void Initialize(DialogData? data) { }
}

using Mirel.Interface;
using Mirel.MVRP.Data;
using R3;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The base of a feature's dialogs. A dialog joins its view, says which of its buttons answer what, and fills the view when it is opened:
/// <c>public XPresenter() : this(new XView()) { }</c>, <c>AnswerOn(_view.DecideObservable, ButtonMode.DECIDE);</c>
/// </summary>
public abstract class BaseDialogPresenter : BasePresenter, IDialogPresenter
{
    readonly DialogView _dialogView;
    readonly TaskCompletionSource<ButtonMode> _answer = new();

    protected BaseDialogPresenter(DialogView dialogView)
    {
        _dialogView = dialogView;
        dialogView.Object.Add(this);
        dialogView.CloseRequested = () => Answer(ButtonMode.CLOSE);
    }

    public abstract void Initialize(DialogData? data);

    /// <summary>Ends the dialog for who waits for it. Only the first answer counts.</summary>
    protected void Answer(ButtonMode button) => _answer.TrySetResult(button);

    protected void AnswerOn(Observable<Unit> clicks, ButtonMode button) => clicks.Subscribe(_ => Answer(button));

    public virtual Task<ButtonMode> WaitButton() => _answer.Task.WaitAsync(Gone);

    public void ShowAnimation() => _dialogView.ShowAnimation();

    public virtual Task HideAnimation() => _dialogView.HideAnimation();

    public virtual void OnShowOverredLayer() { }

    public virtual void OnHideOverredLayer() { }
}

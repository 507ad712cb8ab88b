using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// The base of all dialogs of features. They derive from <see cref="BaseDialogPresenter{TView, TData}"/> or
/// <see cref="BaseDialogPresenter{TView}"/>, and assign their buttons: <c>AnswerOn(_view.DecideObservable, ButtonMode.DECIDE);</c>
/// </summary>
public abstract class BaseDialogPresenter : BasePresenter, IDialogPresenter
{
    readonly DialogView _dialogView;
    readonly TaskCompletionSource<ButtonMode> _answer = new();

    protected BaseDialogPresenter(DialogView dialogView)
    {
        _dialogView = dialogView;
        dialogView.Object.Add(this);
        dialogView.CloseWithoutButton = () => Answer(ButtonMode.CLOSE);
    }

    public abstract void Initialize(DialogData? data);

    /// <summary>Returns a button to the caller that awaits the dialog. Only the first one counts.</summary>
    protected void Answer(ButtonMode button) => _answer.TrySetResult(button);

    protected void AnswerOn(Observable<Unit> clicks, ButtonMode button) => clicks.Subscribe(_ => Answer(button));

    public virtual Task<ButtonMode> WaitButton() => _answer.Task.WaitAsync(Gone);

    public void ShowAnimation() => _dialogView.ShowAnimation();

    public virtual Task HideAnimation() => _dialogView.HideAnimation();

    public virtual void OnShowOverredLayer() { }

    public virtual void OnHideOverredLayer() { }
}

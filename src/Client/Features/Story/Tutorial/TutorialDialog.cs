/*
 * Wraps a dialog object and drives the presenter found inside it. StepBack and ComeBack hide and
 * show the dialog while keeping it; Dispose hides it and then destroys it.
 */
using Mirel.Interface;
using Mirel.MVRP.Data;

namespace Tarvo.Shared;

/// <summary>A dialog on the tutorial's overlay, open until it is disposed of.</summary>
public sealed class TutorialDialog(SceneObject dialog) : IDisposable
{
    readonly IDialogPresenter _presenter = dialog.GetInChildren<IDialogPresenter>(inactive: true)!;

    public SceneObject Object => dialog;

    public Task<ButtonMode> ShowTutorialOverlayDialog(DialogData data, CancellationToken token)
    {
        _presenter.Initialize(data);
        // Cancelling the token ends only this wait; the dialog stays open until Dispose.
        return _presenter.WaitButton().WaitAsync(token);
    }

    public void StepBack() => _presenter.HideAnimation().Forget();

    public void ComeBack() => _presenter.ShowAnimation();

    public void Dispose() => HideTutorialOverlayDialog().Forget();

    async Task HideTutorialOverlayDialog()
    {
        if (dialog.IsGone)
            return;
        // The dialog must outlive its closing animation, so it is destroyed only afterwards.
        await _presenter.HideAnimation();
        dialog.Destroy();
    }
}

/*
 * Shows a text and lets the player close it only if the data has a callback. Initialize must come
 * before WaitButton, which reads the flag stored there.
 */
using Mirel.Interface;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A text that stays until the game hides it.</summary>
public sealed class ModalDialogPresenter : Component, IDialogPresenter
{
    readonly ModalDialogView _modalDialogView = new();
    bool _noCallback;

    public ModalDialogPresenter() => _modalDialogView.Object.Add(this);

    public void Initialize(DialogData? targetData)
    {
        var data = (ModalDialogData)targetData!;
        _noCallback = data.NoCallback;
        _modalDialogView.Initialize(data.MessageText, canClose: !_noCallback);
    }

    public async Task<ButtonMode> WaitButton()
    {
        // Without a callback there is no press to await, so CLOSE returns at once and the caller
        // has to time the hiding.
        if (!_noCallback)
            await _modalDialogView.CloseButtonObservable.FirstAsync(Gone);
        return ButtonMode.CLOSE;
    }

    public void ShowAnimation() => _modalDialogView.ShowAnimation();

    public Task HideAnimation() => _modalDialogView.HideAnimation();

    public void OnShowOverredLayer() { }

    public void OnHideOverredLayer() { }
}

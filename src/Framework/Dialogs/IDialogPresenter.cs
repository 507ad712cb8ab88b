using Mirel.MVRP.Data;

namespace Mirel.Interface;

/// <summary>What the dialog manager needs from a dialog.</summary>
public interface IDialogPresenter
{
    /// <summary>Called once, right after the dialog has been created.</summary>
    void Initialize(DialogData? data);

    /// <summary>Called by the dialog's own view when it is enabled, not by the manager.</summary>
    void ShowAnimation();

    /// <summary>Awaited before the dialog is destroyed.</summary>
    Task HideAnimation();

    /// <summary>Returns the button that closed the dialog.</summary>
    Task<DialogData.ButtonMode> WaitButton();

    /// <summary>Called when another dialog has opened on top of this one.</summary>
    void OnShowOverredLayer();

    /// <summary>Called when this dialog is on top again.</summary>
    void OnHideOverredLayer();
}

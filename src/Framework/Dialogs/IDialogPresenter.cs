using Mirel.MVRP.Data;

namespace Mirel.Interface;

/// <summary>What the dialog manager asks of a dialog.</summary>
public interface IDialogPresenter
{
    /// <summary>Once, right after the dialog was made.</summary>
    void Initialize(DialogData? data);

    /// <summary>The dialog's view starts it when it is switched on, not the manager.</summary>
    void ShowAnimation();

    /// <summary>Awaited before the dialog is destroyed.</summary>
    Task HideAnimation();

    /// <summary>Ends with the button that closed the dialog.</summary>
    Task<DialogData.ButtonMode> WaitButton();

    /// <summary>Another dialog lies over this one now.</summary>
    void OnShowOverredLayer();

    /// <summary>This one is on top again.</summary>
    void OnHideOverredLayer();
}

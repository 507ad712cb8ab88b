namespace Mirel.MVRP.Data;

/// <summary>The data that a dialog is opened with. Dialogs that need more derive from it.</summary>
public class DialogData
{
    /// <summary>The buttons that a dialog offers, and the one that closed it.</summary>
    [Flags]
    public enum ButtonMode
    {
        CLOSE = 1,
        OK = 2,
        YES = 4,
        NO = 8,
        DECIDE = 16,
        CANCEL = 32,

        /// <summary>Closed by a tap outside the dialog, which neither confirms nor refuses.</summary>
        CLOSE_FROM_OUTSIDE = 64,
        BUNDLE_YES_NO = YES | NO,
        BUNDLE_DENY = CLOSE | NO | CANCEL,
        BUNDLE_ADMIT = OK | YES | DECIDE,
    }

    public ButtonMode Buttons { get; set; }
    public string TitleText { get; set; } = "";
    public string MessageText { get; set; } = "";
}

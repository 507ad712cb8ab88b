namespace Tarvo.Presenter;

/// <summary>Questions before a party, a deck or a preset changes.</summary>
static class Questions
{
    /// <param name="message">May contain a placeholder.</param>
    public static SimpleMessageDialogData YesNo(string message, string yes, string no = "やめる") =>
        new()
        {
            TitleText = "確認",
            OriginMessage = message,
            MessageText = message,
            Buttons = ButtonMode.BUNDLE_YES_NO,
            YesButtonLabel = yes,
            NoButtonLabel = no,
        };
}

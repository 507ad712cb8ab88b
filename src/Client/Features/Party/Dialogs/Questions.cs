namespace Tarvo.Presenter;

/// <summary>Questions before a party, a deck or a preset changes.</summary>
static class Questions
{
    /// <summary>The message with a name in the place of its placeholder. One that the player gave may hold tags.</summary>
    public static SimpleMessageDialogData About(this SimpleMessageDialogData question, string placeholder, string? name)
    {
        question.MessageText = question.OriginMessage.Replace(placeholder, name?.WithoutTags() ?? "", StringComparison.Ordinal);
        return question;
    }

    /// <param name="message">May hold a placeholder.</param>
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

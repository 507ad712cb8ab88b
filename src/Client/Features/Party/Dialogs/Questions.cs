using Mirel.MVRP.Data;

namespace Tarvo.Presenter;

/// <summary>Dialogs that ask before the server is called.</summary>
static class Questions
{
    /// <summary>After a yes the dialog stays until the work is done, so nothing below it is touched meanwhile. It goes in any case.</summary>
    /// <returns>Whether the answer was yes.</returns>
    public static async Task<bool> WhenAdmitted(
        this Task<(SceneObject? Dialog, ButtonMode Button)> shown,
        DialogManager dialogs,
        Func<Task> work
    )
    {
        var (dialog, button) = await shown;
        try
        {
            if (button.IsAdmit())
                await work();
            return button.IsAdmit();
        }
        finally
        {
            dialogs.Hide(dialog);
        }
    }

    /// <summary>The question with a name that the player gave, in the place of its placeholder.</summary>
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

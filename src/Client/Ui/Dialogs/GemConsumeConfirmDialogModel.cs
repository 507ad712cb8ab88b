using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Asks before gems are spent. The caller sets the data, shows the dialog, and goes on if it returns YES.</summary>
public sealed class GemConsumeConfirmDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<GemConsumeConfirmDialogPresenter>();

    /// <summary>The price in gems.</summary>
    public int RequireCount { get; private set; }
    public string Message { get; private set; } = "";

    /// <summary>The placeholder for the price in the message.</summary>
    public string ReplaceKeyword { get; private set; } = "";

    public void SetData(int requireCount, string message, string replaceKeyword) =>
        (RequireCount, Message, ReplaceKeyword) = (requireCount, message, replaceKeyword);
}

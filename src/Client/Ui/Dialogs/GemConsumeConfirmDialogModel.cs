using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Asks before gems are spent. The opener says what for, then shows the dialog and goes on with YES.</summary>
public sealed class GemConsumeConfirmDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<GemConsumeConfirmDialogPresenter>();

    /// <summary>Gems that it costs.</summary>
    public int RequireCount { get; private set; }
    public string Message { get; private set; } = "";

    /// <summary>What stands for the count in the message.</summary>
    public string ReplaceKeyword { get; private set; } = "";

    public void SetData(int requireCount, string message, string replaceKeyword) =>
        (RequireCount, Message, ReplaceKeyword) = (requireCount, message, replaceKeyword);
}

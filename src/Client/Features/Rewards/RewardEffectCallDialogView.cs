using Mirel.Engine;

namespace Tarvo.View.Shared;

/// <summary>Nothing to see: the steps open their own dialogs over it.</summary>
public sealed class RewardEffectCallDialogView : DialogView
{
    public RewardEffectCallDialogView() => Body(new SceneObject("Nothing"));

    /// <summary>Between two steps there is nothing to close.</summary>
    public override Task OnBackKey(Action action) => Task.CompletedTask;
}

using Mirel.Engine;

namespace Tarvo.View.Shared;

/// <summary>Darkens the dialog that the rewards come from. The steps open their own dialogs over it.</summary>
public sealed class RewardEffectCallDialogView : DialogView
{
    public RewardEffectCallDialogView()
    {
        this.DarkenBelow();
        Body(new SceneObject("Nothing"));
    }

    /// <summary>Between two steps there is nothing to close.</summary>
    public override Task OnBackKey(Action action) => Task.CompletedTask;
}

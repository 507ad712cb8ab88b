namespace Tarvo.View.Shared;

/// <summary>Darkens the dialog that the rewards come from. The steps open their own dialogs over it.</summary>
public sealed class RewardEffectCallDialogView : DialogView
{
    public RewardEffectCallDialogView()
    {
        // Between two steps there is nothing to close.
        RefusesBackKey = true;
        this.DarkenBelow();
        Body(new SceneObject("Nothing"));
    }
}

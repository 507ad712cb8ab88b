namespace Tarvo.View.Shared;

/// <summary>Darkens the dialog behind it. The steps open their own dialogs above.</summary>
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

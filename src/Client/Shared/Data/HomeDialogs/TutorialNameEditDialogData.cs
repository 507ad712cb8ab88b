using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>Lets the tutorial guide the player through entering a name. <see cref="OnDecideAction"/> gets what happens next.</summary>
public sealed class TutorialNameEditDialogData : DialogData
{
    public Action<Action>? OnDecideAction { get; set; }
    public Action? OnEditingAction { get; set; }
    public Action? OnEndEditAction { get; set; }
    public Action? OnNameErrorAction { get; set; }
}

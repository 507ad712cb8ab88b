using Mirel.MVRP.Data;

namespace Tarvo.Data;

/// <summary>The tutorial guides the player through the name; deciding takes what happens afterwards.</summary>
public sealed class TutorialNameEditDialogData : DialogData
{
    public Action<Action>? OnDecideAction { get; set; }
    public Action? OnEditingAction { get; set; }
    public Action? OnEndEditAction { get; set; }
    public Action? OnNameErrorAction { get; set; }
}

using Mirel.Engine;

namespace Mirel.MVRP.Model;

/// <summary>A dialog with its own data and actions; the game's dialogs derive from it.</summary>
public class DialogModel
{
    public virtual ObjectTemplate? DialogPrefab { get; set; }
}

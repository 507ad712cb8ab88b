using Mirel.Engine;

namespace Mirel.MVRP.Model;

/// <summary>The base of dialogs that have their own data and actions.</summary>
public class DialogModel
{
    public virtual ObjectTemplate? DialogPrefab { get; set; }
}

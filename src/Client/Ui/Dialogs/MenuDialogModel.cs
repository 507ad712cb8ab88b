using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The menu that all screens can open.</summary>
public sealed class MenuDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.Menu;

    /// <summary>Whether the menu was opened on the home screen.</summary>
    public bool IsHome { get; private set; }

    /// <summary>Closes the menu that is open; null before the first one.</summary>
    public Signal? CloseCommand { get; private set; }

    public void Initialize(bool isHome) => (IsHome, CloseCommand) = (isHome, new());

    /// <summary>Called when a menu entry has led elsewhere.</summary>
    public void OnClose() => CloseCommand?.Send();
}

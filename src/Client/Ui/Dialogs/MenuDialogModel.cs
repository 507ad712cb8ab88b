using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Shared;

/// <summary>The menu that all screens open.</summary>
public sealed class MenuDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = SharedDialogs.Menu;

    /// <summary>It was opened on the home screen.</summary>
    public bool IsHome { get; private set; }

    /// <summary>Ends this opening of the menu; null before the first.</summary>
    public Signal? CloseCommand { get; private set; }

    public void Initialize(bool isHome) => (IsHome, CloseCommand) = (isHome, new());

    /// <summary>An entry has led elsewhere.</summary>
    public void OnClose() => CloseCommand?.Send();
}

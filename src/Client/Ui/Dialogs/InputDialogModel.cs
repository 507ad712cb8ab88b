using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Lets the player write a line of text, which the caller then reads here.</summary>
public sealed class InputDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<InputDialogPresenter>();

    /// <summary>The maximum number of characters.</summary>
    public int InputLimit { get; private set; }

    public string InputCharacter { get; set; } = "";

    public void Initialize(int limit, string text) => (InputLimit, InputCharacter) = (limit, text);
}

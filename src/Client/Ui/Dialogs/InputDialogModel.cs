using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>A line that the player writes. Afterwards it is read from here.</summary>
public sealed class InputDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<InputDialogPresenter>();

    /// <summary>Characters that fit.</summary>
    public int InputLimit { get; private set; }

    public string InputCharacter { get; set; } = "";

    public void Initialize(int limit, string text) => (InputLimit, InputCharacter) = (limit, text);
}

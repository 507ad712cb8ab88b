namespace Tarvo.Model;

/// <summary>How the server is asked to fill a deck.</summary>
public sealed class AutoDeckSetDialogModel : BaseModel
{
    /// <summary>An <see cref="AutoFormationDialogModel.SELECT_SEAL_KIND"/>.</summary>
    public int SealKind { get; private set; } = (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance;

    /// <summary>The seals that are in the deck stay there.</summary>
    public bool KeepDeck { get; private set; }

    public void Initialize() => (KeepDeck, SealKind) = (false, (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance);

    public void SetKeepDeck(bool isOn) => KeepDeck = isOn;

    public void SetSealKind(int kind) => SealKind = kind;
}

namespace Tarvo.Model;

/// <summary>How the server is asked to fill a deck.</summary>
public sealed class AutoDeckSetDialogModel : BaseModel
{
    /// <summary>An <see cref="AutoFormationDialogModel.SELECT_SEAL_KIND"/>.</summary>
    public int SealKind { get; private set; } = (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance;

    /// <summary>The seals that are in the deck stay there.</summary>
    public bool KeepDeck { get; private set; }

    /// <summary>Whose party the deck belongs to; null for a deck of its own.</summary>
    public QuestMaster? TargetQuestMaster { get; private set; }

    /// <summary>Only a deck for a quest could favour the seals that an event asks for. The dialog doesn't offer that.</summary>
    public bool IsActiveSpecialToggle => TargetQuestMaster is not null;

    public void Initialize(QuestMaster? questMaster) =>
        (TargetQuestMaster, KeepDeck, SealKind) = (questMaster, false, (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance);

    public void SetKeepDeck(bool isOn) => KeepDeck = isOn;

    public void SetSealKind(int kind) => SealKind = kind;
}

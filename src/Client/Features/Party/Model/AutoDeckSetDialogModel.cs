namespace Tarvo.Model;

/// <summary>The options with which the server fills a deck.</summary>
public sealed class AutoDeckSetDialogModel : BaseModel
{
    /// <summary>An <see cref="AutoFormationDialogModel.SELECT_SEAL_KIND"/>.</summary>
    public int SealKind { get; private set; } = (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance;

    /// <summary>Whether the seals that are already in the deck stay there.</summary>
    public bool KeepDeck { get; private set; }

    /// <summary>The quest whose party uses the deck; null for a saved deck.</summary>
    public QuestMaster? TargetQuestMaster { get; private set; }

    /// <summary>Whether the deck could favour an event's seals, which needs a quest. The dialog doesn't offer that.</summary>
    public bool IsActiveSpecialToggle => TargetQuestMaster is not null;

    public void Initialize(QuestMaster? questMaster) =>
        (TargetQuestMaster, KeepDeck, SealKind) = (questMaster, false, (int)AutoFormationDialogModel.SELECT_SEAL_KIND.Balance);

    public void SetKeepDeck(bool isOn) => KeepDeck = isOn;

    public void SetSealKind(int kind) => SealKind = kind;
}

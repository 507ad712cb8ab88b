using Mirel.MVRP.Model;
using Tarvo.Shared;

namespace Tarvo.Model.Shared;

/// <summary>
/// A quest's details before it starts. The caller sets the player's record and the quest, shows the dialog, and starts the quest if it
/// returns OK.
/// </summary>
public sealed class QuestDetailDialogModel : DialogModel
{
    readonly Signal _shortageItemDialogCloseCommand = new();
    bool _isBossQuest;

    public override ObjectTemplate? DialogPrefab
    {
        get => _isBossQuest ? SharedDialogs.BossQuestDetail : SharedDialogs.QuestDetail;
        set { }
    }

    /// <summary>Null for a quest that was never played.</summary>
    public QuestDTO? Quest { get; private set; }
    public QuestMaster? QuestMaster { get; private set; }

    /// <summary>Called while the quest is being skipped, and afterwards.</summary>
    public Action? ShowedSkipAnimationAction { get; set; }
    public Action? ClosedSkipAnimationAction { get; set; }

    public Signal StartCommand { get; } = new();
    public Signal CloseCommand { get; } = new();
    public Observable<Unit> ShortageItemDialogCloseObservable => _shortageItemDialogCloseCommand;

    public void SetQuest(QuestDTO? quest) => Quest = quest;

    /// <param name="isBossQuest">For the strongest bosses and for bond quests, which have a dialog of their own.</param>
    public void SetQuestMaster(QuestMaster questMaster, bool isBossQuest) => (QuestMaster, _isBossQuest) = (questMaster, isBossQuest);

    public void ResetSkipAction() => (ShowedSkipAnimationAction, ClosedSkipAnimationAction) = (null, null);

    public void OnStart() => StartCommand.Send();

    public void OnClose() => CloseCommand.Send();

    public void OnShortageItemDialogClose() => _shortageItemDialogCloseCommand.Send();
}

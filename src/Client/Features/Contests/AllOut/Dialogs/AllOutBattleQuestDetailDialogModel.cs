/*
 * Carries the chosen difficulty between the battle screen, the detail dialog and its row of
 * buttons. The screen fills in the quest and the code before opening the dialog; the buttons set
 * IsMock and send a signal, which the dialog's presenter turns into its answer.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>The details of a difficulty, before the player chooses it.</summary>
public sealed class AllOutBattleQuestDetailDialogModel : DialogModel
{
    readonly Signal _shortageItemDialogCloseCommand = new();

    [Inject]
    public AllOutBattleModel AllOutBattleModel { get; private set; }

    [Inject]
    public AllOutBattleChallenge.SceneModel SceneModel { get; private set; }

    public override ObjectTemplate? DialogPrefab { get; set; } =
        ObjectTemplate.Of<Presenter.AllOutBattleChallenge.AllOutBattleQuestDetailDialogPresenter>();

    /// <summary>The player's record for this difficulty.</summary>
    public QuestInfo? QuestInfo =>
        SceneModel.CurrentAllOutBattle?.QuestInfos.FirstOrDefault(info => info.AllOutBattleQuestCode == AllOutBattleQuestCode);

    /// <summary>
    /// Quest, QuestMaster and AllOutBattleQuestCode describe the same difficulty, so set them
    /// together. QuestInfo is looked up by the code on each read and is null without a matching
    /// record.
    /// </summary>
    public QuestDTO? Quest { get; set; }
    public QuestMaster? QuestMaster { get; set; }
    public string AllOutBattleQuestCode { get; set; } = "";

    /// <summary>Whether it is only a practice battle.</summary>
    public bool IsMock { get; set; }
    public Action? ShowedSkipAnimationAction { get; set; }
    public Action? ClosedSkipAnimationAction { get; set; }
    public Signal StartCommand { get; } = new();
    public Signal CloseCommand { get; } = new();
    public Observable<Unit> ShortageItemDialogCloseObservable => _shortageItemDialogCloseCommand;

    /// <summary>
    /// Set IsMock first, since the dialog answers on this signal.
    /// </summary>
    public void OnStart() => StartCommand.Send();

    public void OnClose() => CloseCommand.Send();

    public void OnShortageItemDialogClose() => _shortageItemDialogCloseCommand.Send();

    /// <summary>
    /// Clears both callbacks at once, so neither outlives the other.
    /// </summary>
    public void ResetSkipAction() => (ShowedSkipAnimationAction, ClosedSkipAnimationAction) = (null, null);
}

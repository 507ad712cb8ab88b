/*
 * Keeps the code of one revised quest status and finds the status by it.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>Shows the bonuses that the player has gathered for an event.</summary>
public sealed class AdventureBuffListDialogModel : DialogModel
{
    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    string _questRevisedStatusCode = "";

    public override ObjectTemplate? DialogPrefab { get; set; } = Tarvo.Shared.SharedDialogs.AdventureBuffList;

    /// <summary>
    /// Looked up again on each read, so it follows SetQuestRevisedCode, which has to be called
    /// first.
    /// </summary>
    public QuestRevisedStatusDTO? TargetQuestRevisedStatus =>
        _questRevisedStatusModel.GetQuestRevisedStatuesByCode(_questRevisedStatusCode);

    public void SetQuestRevisedCode(string code) => _questRevisedStatusCode = code;
}

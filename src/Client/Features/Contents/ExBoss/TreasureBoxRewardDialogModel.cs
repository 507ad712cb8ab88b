using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>Shows what the box of a stage holds.</summary>
public sealed class TreasureBoxRewardDialogModel : DialogModel
{
    public string QuestStageCode { get; private set; } = "";

    public void SetQuestStageCode(string questStageCode) => QuestStageCode = questStageCode;
}

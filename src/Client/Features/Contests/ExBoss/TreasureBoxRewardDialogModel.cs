using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Shows what the box of a stage holds.</summary>
public sealed class TreasureBoxRewardDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<TreasureBoxRewardDialogPresenter>();

    public string QuestStageCode { get; private set; } = "";

    public void SetQuestStageCode(string questStageCode) => QuestStageCode = questStageCode;
}

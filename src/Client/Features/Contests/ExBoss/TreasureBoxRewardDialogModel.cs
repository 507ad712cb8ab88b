using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>The dialog with the contents of a stage's box.</summary>
public sealed class TreasureBoxRewardDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<TreasureBoxRewardDialogPresenter>();

    public string QuestStageCode { get; private set; } = "";

    public void SetQuestStageCode(string questStageCode) => QuestStageCode = questStageCode;
}

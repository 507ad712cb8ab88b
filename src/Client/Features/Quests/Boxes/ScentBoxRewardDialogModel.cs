/*
 * Carries the chapter code and star counts from ScentBoxPresenter to
 * ScentBoxRewardDialogPresenter, which reads them in Initialize, so SetQuestGroupCode has to be
 * called before the dialog is shown.
 */
using Mirel.MVRP.Model;
using Tarvo.Presenter;

namespace Tarvo.Model;

/// <summary>Lists what is in the boxes of a chapter.</summary>
public sealed class ScentBoxRewardDialogModel : DialogModel
{
    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<ScentBoxRewardDialogPresenter>();

    public string QuestGroupCode { get; private set; } = "";
    public int BaseStarCount { get; private set; }
    public int RemainderStarCount { get; private set; }

    public void SetQuestGroupCode(string questGroupCode, int baseStarCount, int remainderStarCount) =>
        (QuestGroupCode, BaseStarCount, RemainderStarCount) = (questGroupCode, baseStarCount, remainderStarCount);
}

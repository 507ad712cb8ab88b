/*
 * Registers three samples of the EX boss quest map: the plain map, the treasure box and an
 * emblem's details. All build the same map after recording a win in the helper's quest, and differ
 * only in the step that follows.
 */
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using static Tarvo.Kit.SamplePlayer;

namespace Tarvo.Shared;

/// <summary>The first EX boss, with one of its helpers beaten.</summary>
sealed class ExBossSamples : ISampleSource
{
    /// <summary>
    /// Looked up again at each use, so it follows the current world's tables; there must be at
    /// least one row.
    /// </summary>
    static QuestStageContentMaster Helper => WholeWorld.World.Rows<QuestStageContentMaster>()[0];

    public void AddSamples()
    {
        Add("ex-boss", null);
        Add(
            "ex-boss-box",
            ScreenSample.Opens<TreasureBoxRewardDialogModel>(static model => model.SetQuestStageCode(Helper.QuestStageCode))
        );
        Add("ex-boss-emblem", static dialogs =>
            dialogs.Show(
                new EmblemDialogData { CurrentCode = WholeWorld.World.Rows<EmblemMaster>()[1].Code, CurrentPoint = 12 },
                ObjectTemplate.Of<EmblemDetailDialogPresenter>()
            )
        );
    }

    /// <summary>
    /// Passing null for then leaves the map as built, with no dialog opened.
    /// </summary>
    static void Add(string name, Func<DialogManager, Task>? then) =>
        Samples.Add(name, () =>
            new ScreenSample(Build) { Given = static player => player.Win(WholeWorld.World, Helper.QuestCode), Then = then }
        );

    static void Build(SceneObject parent)
    {
        Get<EXBossQuestMapModels>().EXBossQuestSceneModel.Enter(Helper.QuestStageCode);
        ObjectTemplate.Of<Presenter.EXBossQuest.ScenePresenter>().Copy(parent);
    }
}

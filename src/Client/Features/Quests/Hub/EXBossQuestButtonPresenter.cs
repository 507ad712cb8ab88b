using Mirel.MVRP;
using Tarvo.Shared;

namespace Tarvo.Presenter.QuestList;

/// <summary>Leads to the EX bosses, and there to the last selected one.</summary>
public sealed class EXBossQuestButtonPresenter(CustomButton button) : ContentButtonPresenter(button)
{
    [Inject]
    readonly Model.EXBossQuest.SceneModel _sceneModel;

    protected override string ReleaseQuestCode => ApplicationConfig.Config.EXBossQuestReleaseRequiredQuestCode;

    protected override bool IsAvailable => _sceneModel.FirstOpenGroupMaster is not null;

    protected override void Go() => EnterScene(SceneCodes.EXBossQuest);
}

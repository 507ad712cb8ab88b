using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class QuestScreens : IScreenSource
{
    public void AddScreens()
    {
        Screens
            .Add(SceneCodes.QuestList, ObjectTemplate.Of<Presenter.QuestList.ScenePresenter>("QuestList"))
            .Background(ObjectTemplate.Of<Presenter.QuestList.BGPresenter>("QuestListBG"))
            .Header();
        Screens
            .Add(SceneCodes.MainQuestList, ObjectTemplate.Of<Presenter.MainQuestList.ScenePresenter>("MainQuestList"))
            .Background(ObjectTemplate.Of<Presenter.MainQuestList.BGPresenter>("MainQuestListBG"))
            .Header()
            .Back<Model.MainQuestList.SceneModel>();
        Screens
            .Add(SceneCodes.MainQuest, ObjectTemplate.Of<Presenter.MainQuest.ScenePresenter>("MainQuest"))
            .Header()
            .Back<Model.MainQuest.SceneModel>();
        SharedDialogs.QuestDetail = ObjectTemplate.Of<QuestDetailDialogPresenter>();
        SharedDialogs.QuestRuleList = ObjectTemplate.Of<QuestRuleListDialogPresenter>();
        SharedDialogs.RecoveryItemSelect = ObjectTemplate.Of<RecoveryItemSelectDialogPresenter>();
    }
}

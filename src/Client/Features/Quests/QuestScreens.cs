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
        Screens
            .Add(SceneCodes.ElementQuestList, ObjectTemplate.Of<Presenter.ElementQuestList.ScenePresenter>("ElementQuestList"))
            .Background(ObjectTemplate.Of<Presenter.ElementQuestList.BGPresenter>("ElementQuestListBG"))
            .Header();
        HelpPages.Decide(SceneCodes.MainQuestList, static () =>
            HelpPages.OfQuests(
                SceneCodes.MainQuestList,
                Stage.Current.Shared.Get<Model.MainQuestList.SceneModel>().QuestCategoryMaster?.Category
            )
        );
        SharedDialogs.QuestDetail = ObjectTemplate.Of<QuestDetailDialogPresenter>();
        SharedDialogs.QuestRuleList = ObjectTemplate.Of<QuestRuleListDialogPresenter>();
        SharedDialogs.RecoveryItemSelect = ObjectTemplate.Of<RecoveryItemSelectDialogPresenter>();
    }
}

/*
 * Registers the quest screens, one shared part and four dialogs in a ScreenCatalog. Each screen
 * links a scene code to the template of its ScenePresenter, and the chained calls add what that
 * screen needs, such as a background, a header or a way back. The enter steps hand the scene code
 * to a method of QuestEntrances, so what happens on entry is decided there. The lambdas are static
 * and can't capture anything, so all they use comes in as arguments.
 */
using Mirel.MVRP;
using Tarvo.Presenter.Shared;

namespace Tarvo.Shared;

sealed class QuestScreens : IScreenSource
{
    public void AddScreens(ScreenCatalog catalog)
    {
        catalog
            .Screen(SceneCodes.QuestList, ObjectTemplate.Of<Presenter.QuestList.ScenePresenter>("QuestList"))
            .Background(ObjectTemplate.Of<Presenter.QuestList.BGPresenter>("QuestListBG"))
            .Header()
            .OnEnter<QuestEntrances>(static (enter, code) => enter.Hub(code));
        // Help depends on the category being shown, so it is read from the scene model. Without a
        // category master, OfQuests receives null for the category.
        catalog
            .Screen(SceneCodes.MainQuestList, ObjectTemplate.Of<Presenter.MainQuestList.ScenePresenter>("MainQuestList"))
            .Background(ObjectTemplate.Of<Presenter.MainQuestList.BGPresenter>("MainQuestListBG"))
            .Header()
            .Back<Model.MainQuestList.SceneModel>()
            .OnEnter<QuestEntrances>(static (enter, code) => enter.Chapters(code))
            .Help<Model.MainQuestList.SceneModel>(static model =>
                HelpPages.OfQuests(SceneCodes.MainQuestList, model.QuestCategoryMaster?.Category)
            );
        // Of the four screens only the map has a pre-transition, and only it lists assets by scene
        // code. It registers no background, and its help comes from QuestEntrances, not from the
        // scene model.
        catalog
            .Screen(SceneCodes.MainQuest, ObjectTemplate.Of<Presenter.MainQuest.ScenePresenter>("MainQuest"))
            .Header()
            .Back<Model.MainQuest.SceneModel>()
            .PreTransition<PreTransitionQuestGroup>()
            .Help<QuestEntrances>(static enter => enter.MapHelp)
            .OnEnter<QuestEntrances>(static (enter, code) => enter.Map(code))
            .Assets<QuestEntrances>(static (enter, code) => enter.MapAssets(code));
        catalog
            .Screen(SceneCodes.ElementQuestList, ObjectTemplate.Of<Presenter.ElementQuestList.ScenePresenter>("ElementQuestList"))
            .Background(ObjectTemplate.Of<Presenter.ElementQuestList.BGPresenter>("ElementQuestListBG"))
            .Header()
            .Back<Model.ElementQuestList.SceneModel>()
            .OnEnter<QuestEntrances>(static (enter, code) => enter.Elements(code));
        // The part and the dialogs are registered under shared codes, not under a scene code.
        catalog.Part(SharedParts.CampaignButton, ObjectTemplate.Of<Presenter.AllCampaignsButtonPresenter>());
        catalog.Dialog(SharedDialogs.QuestDetail, ObjectTemplate.Of<QuestDetailDialogPresenter>());
        catalog.Dialog(SharedDialogs.BossQuestDetail, ObjectTemplate.Of<BossQuestDetailDialogPresenter>());
        catalog.Dialog(SharedDialogs.QuestRuleList, ObjectTemplate.Of<QuestRuleListDialogPresenter>());
        catalog.Dialog(SharedDialogs.RecoveryItemSelect, ObjectTemplate.Of<RecoveryItemSelectDialogPresenter>());
    }
}

/*
 * Connects the buttons of a HomeWaysView to what they open: a scene, a shared dialog or the dialog
 * of a model. It joins the object of the view it is given, and subscribes at each enabling, with
 * every subscription bound to the enabled state. Scene changes go through Lead, while the missions
 * are loaded before their dialog is shown.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Leads from home to the screens, and to what waits for the player.</summary>
public sealed class HomeWaysPresenter : BasePresenter
{
    [Inject]
    readonly NoticeDialogModel _noticeDialogModel;

    [Inject]
    readonly Model.PartyEdit.SceneModel _partyEditSceneModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    [Inject]
    readonly MissionModel _missionModel;

    readonly HomeWaysView _view;

    public HomeWaysPresenter(HomeWaysView view)
    {
        _view = view;
        view.Object.Add(this);
    }

    protected override void OnEnabled()
    {
        Lead(_view.QuestButton, SceneCodes.QuestList);
        // Without a quest, the editor prepares for the next one of the story.
        _view.PartyButton.Clicked.Subscribe(_ => _partyEditSceneModel.SetQuestMaster(null)).WhileEnabled(this);
        // Subscribed after the line that clears the quest, so that the clearing comes first on a
        // click.
        Lead(_view.PartyButton, SceneCodes.PartyEdit);
        Lead(_view.UnitButton, SceneCodes.UnitList);
        Lead(_view.SealButton, SceneCodes.SealList);
        Lead(_view.BookButton, SceneCodes.SealPictorialBook);
        Lead(_view.GachaButton, SceneCodes.Gacha);
        _view.InfoButtonObservable.Subscribe(_ => ShowModelDialog(_noticeDialogModel)).WhileEnabled(this);
        _view.PresentBoxButtonObservable.Subscribe(_ => ShowDialog(new(), SharedDialogs.PresentBox)).WhileEnabled(this);
        // The dialog appears only after a load, so the button can be clicked again meanwhile.
        // Letting one click through per half second keeps a double click from loading and showing
        // it twice.
        _view.MissionButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnClickMissionButton().Forget()).WhileEnabled(this);
    }

    /// <summary>Today's missions first.</summary>
    async Task OnClickMissionButton()
    {
        // The model is injected and can outlive this click, so a battle pass mission set earlier
        // is cleared.
        _missionDialogModel.SetBattlePassMission(null);
        _missionModel.SetIsDefaultMissionCategoryCondition(static category => category.ResetType == MissionEnum.RESET_KIND.Daily);
        await _missionModel.GetMissions(setMasters: true);
        ShowModelDialog(_missionDialogModel);
    }

    /// <summary>
    /// The two seal scenes go through EnterScene, the others through LoadScene: SealList takes the
    /// first branch, Gacha the second.
    /// </summary>
    void Lead(CustomButton button, SceneCodes to) =>
        button
            .Clicked.Subscribe(_ =>
            {
                if (to is SceneCodes.SealList or SceneCodes.SealPictorialBook)
                    EnterScene(to);
                else
                    LoadScene(to);
            })
            .WhileEnabled(this);
}

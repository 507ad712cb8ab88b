/*
 * Shows the quests of the chosen category in a list that recycles its cells, and leads from a tap
 * to the party screen. The cells are made once, the first time the list is enabled; each enabling
 * then loads the current quests and scrolls to the player's progress. A tap gives the reason if
 * the quest is locked or used up. Otherwise it opens the detail dialog, and an agreement there
 * passes the quest to the party scene.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Core.Component;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;

namespace Tarvo.Presenter.ElementQuestList;

/// <summary>The material quests of one category, from the first step to the last.</summary>
public sealed class ElementListPresenter : BasePresenter
{
    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    [Inject]
    readonly Model.ElementQuestList.SceneModel _sceneModel;

    [Inject]
    readonly QuestDetailDialogModel _questDetailDialogModel;

    [Inject]
    readonly Model.PartyEdit.SceneModel _partyEditSceneModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly BadgesSaveModel _badgesSaveModel;

    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(26);
    bool _isFilled;

    public ElementListPresenter()
    {
        Ui.Layer("List", _infiniteScroll).Add(this);
        // Down to the edge of the screen, with room below the last row.
        _infiniteScroll.ContentMargin = new(0, 40);
        _infiniteScroll.Place.Stretch(360, 0, 360, 216);
    }

    public void Initialize() => _badgesSaveModel.SetLastDate(ServerTime.Now);

    /// <summary>The cells can only be made once the list has its size.</summary>
    void Fill()
    {
        _isFilled = true;
        // This sets up a cell, not a quest. Cells change their quest while scrolling, so the
        // handlers take the item and ask it for the quest it holds at that time.
        _infiniteScroll.Fill(ObjectTemplate.Of<ElementQuestItemPresenter>(), cell =>
        {
            var item = cell.Get<ElementQuestItemPresenter>()!;
            item.QuestButtonObservable.Subscribe(OnClickQuest).AddTo(this);
            _questModel.ServerChangedObservable.Subscribe(_ => item.UpdateTryLimit()).AddTo(this);
        });
    }

    /// <summary>Starts at the last step that the player has reached.</summary>
    protected override void OnEnabled()
    {
        // Filling again on a later enabling would subscribe to the cells a second time.
        if (!_isFilled)
            Fill();
        var quests = _sceneModel.TargetQuestMasters;
        _infiniteScroll.UpdateItemData(quests);
        // Counting stops at the first quest whose condition isn't met. With 3 reached the list
        // moves to index 2, and with none it stays at 0.
        var reached = quests.TakeWhile(quest => _questModel.IsCleared(quest.ReleaseQuestCode)).Count();
        _infiniteScroll.MoveAt(Math.Max(0, reached - 1));
    }

    void OnClickQuest(ElementQuestItemPresenter item)
    {
        // A cell that hasn't been given a quest yet has nothing to open.
        if (item.QuestMaster is not { } quest)
            return;
        // The lock is checked first, so a quest that is both locked and used up names its
        // condition.
        if (!item.IsReleased)
            Utility.ShowToast(QuestTexts.OpensAfterWithCategory(_questMasterModel, quest.ReleaseQuestCode), Object.Id);
        else if (item.IsUsedUp)
            Utility.ShowToast(QuestTexts.TriesAreOver, Object.Id);
        else
            ShowDetailDialog(item).Forget();
    }

    async Task ShowDetailDialog(ElementQuestItemPresenter item)
    {
        var quest = item.QuestMaster!;
        _questDetailDialogModel.SetQuest(item.Quest);
        _questDetailDialogModel.SetQuestMaster(quest, false);
        var (dialog, button) = await _dialogManager.Show(_questDetailDialogModel);
        // The dialog is hidden for either answer, before the answer is looked at.
        _dialogManager.Hide(dialog);
        if (!button.IsAdmit())
            return;
        // The party scene's model has to be filled before the scene is loaded.
        _partyEditSceneModel.SetQuestMaster(quest);
        _partyEditSceneModel.SetQuest(item.Quest);
        _sharedSceneModel.SetBackButtonAction(null, false);
        LoadScene(SceneCodes.PartyEdit);
    }
}

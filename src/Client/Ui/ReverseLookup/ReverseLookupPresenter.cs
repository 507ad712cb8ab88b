/*
 * Fills the list from the data model's rows and turns a tap into a message, a quest dialog or a
 * change of screen, depending on the kind of place. Initialize has to run before anyone subscribes
 * to the commands, because it replaces them. On most ways out, the lookup is first marked to open
 * again, then CloseCommand is sent, and only then does the screen change. A dialog on top uses
 * HideCommand and ShowCommand instead, and ReOpen refreshes the rows before it shows the list
 * again.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Data.Shared;
using Tarvo.Model;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter.Shared;

/// <summary>Lists the places, and opens the one that the player taps. The dialog around it follows the three commands.</summary>
public sealed class ReverseLookupPresenter : BasePresenter
{
    const string EXPIRED_QUEST = "EXPIRED_QUEST";
    const string NOT_AVAILABLE = "NOT_AVAILABLE";

    readonly ReverseLookupView _view = new();
    readonly ScrollTextController _scrollTextController = new();
    readonly List<ScrollText> _names = [];

    [Inject]
    readonly EventEntranceModel _eventEntranceModel;

    [Inject]
    readonly ReverseLookupDataModel _model;

    [Inject]
    readonly QuestLastSelectModel _questLastSelectModel;

    [Inject]
    readonly QuestDetailDialogModel _questDetailDialogModel;

    [Inject]
    readonly Model.Master.QuestStageMasterModel _questStageMasterModel;

    [Inject]
    readonly Model.EXBossQuest.SceneModel _exBossSceneModel;

    [Inject]
    readonly Model.Master.StoryMasterModel _storyMasterModel;

    [Inject]
    readonly QuestStarter _questStarter;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

    public ReverseLookupPresenter()
    {
        _view.With(_scrollTextController).Object.Add(this);
        // The second text is empty because OnClickCoverButton fills it in for the place that was
        // tapped.
        _simpleMessageDialogDataList.AddRange([
            Message(EXPIRED_QUEST, "このクエストは終わりました。", ButtonMode.OK),
            Message(NOT_AVAILABLE, "", ButtonMode.CANCEL),
        ]);
    }

    static SimpleMessageDialogData Message(string name, string text, ButtonMode button) =>
        new()
        {
            DataUniqueName = name,
            TitleText = "確認",
            MessageText = text,
            Buttons = button,
            CncButtonLabel = "閉じる",
        };

    /// <summary>Sent when another dialog covers the list for a while.</summary>
    public Signal HideCommand { get; private set; } = new();

    /// <summary>Sent when the player goes to a place.</summary>
    public Signal CloseCommand { get; private set; } = new();

    /// <summary>Sent to show the list again.</summary>
    public Signal ShowCommand { get; private set; } = new();

    /// <summary>Whether the player is looking for a material of the selected unit.</summary>
    bool IsOverUnitList => !_model.IsSeal && GetActiveSceneCode() == nameof(SceneCodes.UnitList);

    public void Initialize()
    {
        // Ends the subscriptions of an earlier opening, so that one command isn't answered twice.
        DisposeCommands();
        (HideCommand, CloseCommand, ShowCommand) = (new(), new(), new());
        // The callback below adds the name of each cell, so names from an earlier opening have to
        // go first.
        _names.Clear();
        _view.InitializeInfiniteScroll(cell =>
        {
            // One subscription per cell is enough: the tap brings the place that the cell shows at
            // that moment.
            cell.ActionButtonObservable.Subscribe(OnClickActionButton).AddTo(this);
            cell.GrayCoverButtonObservable.Subscribe(OnClickCoverButton).AddTo(this);
            _names.Add(cell.ScrollText);
        });
        _scrollTextController.InitializeScrollText(_names);
        ShowPlaces();
    }

    /// <summary>
    /// Called again after a refresh, when the list may have become empty or filled up.
    /// </summary>
    void ShowPlaces()
    {
        if (_model.ReverseLookupInfoViewDataList is { Count: > 0 } places)
            _view.UpdateItemData(places);
        else
            _view.ShowNowhereMessage(_model.IsSeal);
    }

    /// <summary>Called when the player comes back from a place, since the amounts may have changed.</summary>
    public async Task ReOpen()
    {
        if (IsOverUnitList)
            _unitListSceneModel.ForceSetUnit(_unitListSceneModel.SelectedUnit);
        // With true, the owned seal or item is read again before the rows are rebuilt.
        await _model.Initialize(_model.TargetItemMaster?.Code ?? "", true);
        // The shop search is awaited, so the presenter may be destroyed meanwhile, and its
        // commands are then disposed.
        if (IsGone)
            return;
        // Update the rows before the command, which makes the dialog appear.
        ShowPlaces();
        ShowCommand.Send();
    }

    protected override void OnDestroyed() => DisposeCommands();

    void DisposeCommands()
    {
        HideCommand.Dispose();
        CloseCommand.Dispose();
        ShowCommand.Dispose();
    }

    // --- going to a place

    void OnClickActionButton(ReverseLookupInfoViewData place)
    {
        switch (place.PlaceKind)
        {
            case PLACE_KIND.QUEST:
                OnClickQuest(place);
                break;
            case PLACE_KIND.STAR:
                // For stars, KindCode is the code of a quest. First throws if no binder has it, so
                // rows and binders must come from the same lookup.
                GoToStars(_model.QuestGroupAchievementInfoBinders.First(star => star.QuestMaster.Code == place.KindCode));
                break;
            case PLACE_KIND.SHOP:
                Go(SceneCodes.Shop, place.KindCode);
                break;
            case PLACE_KIND.GACHA:
                Go(SceneCodes.Gacha, place.KindCode);
                break;
            case PLACE_KIND.EXBossQuest:
                // For a boss, KindCode is the code of a stage. The binder leads to the quest,
                // whose code is saved as the last selection, while the screen is given the stage's
                // code.
                var boss = _model.QuestStageRewardInfoBinders.First(boss => boss.QuestStageMaster.Code == place.KindCode);
                _questLastSelectModel.SaveCode(boss.QuestMaster.Code);
                Go(SceneCodes.EXBossQuest, place.KindCode);
                break;
        }
    }

    void GoToStars(ReverseLookupDataModel.QuestGroupAchievementInfoBinder star)
    {
        _questLastSelectModel.SaveCode(star.QuestMaster.Code);
        if (star.QuestCategoryMaster.Category == QuestEnum.CATEGORY.Event)
            GoToEvent(star.QuestGroupMaster);
        else
            Go(SceneCodes.MainQuest, star.QuestGroupMaster.Code);
    }

    /// <summary>
    /// The order matters. A quest past its end gets the message even if it has a DTO; one that ends
    /// exactly now still passes. Then a DTO leads to the quest's details, and without one the
    /// player is taken to the map where the quest is found.
    /// </summary>
    void OnClickQuest(ReverseLookupInfoViewData place)
    {
        var quest = _model.QuestInfoBinders.First(binder => binder.QuestMaster.Code == place.KindCode);
        if (quest.QuestMaster.EndAt < ServerTime.Now)
            ShowSimpleDialog(GetSimpleMessageDialogData(EXPIRED_QUEST)!).Forget();
        else if (quest.DTO is not null)
            ShowQuestDetail(quest).Forget();
        else
            GoToMap(quest.QuestCategoryMaster, quest.QuestGroupMaster, quest.QuestMaster);
    }

    /// <summary>
    /// Chooses the screen by category. Chapters and events find the quest through the saved
    /// selection, so it is saved before they open; the element list is given the quest's code
    /// directly.
    /// </summary>
    void GoToMap(QuestCategoryMaster category, QuestGroupMaster group, QuestMaster quest)
    {
        switch (category.Category)
        {
            case QuestEnum.CATEGORY.Main
            or QuestEnum.CATEGORY.SecondaryMain
            or QuestEnum.CATEGORY.CampaignMap
            or QuestEnum.CATEGORY.Recollection:
                _questLastSelectModel.SaveCode(quest.Code);
                GoToChapter(group);
                break;
            case QuestEnum.CATEGORY.Element:
                Go(SceneCodes.ElementQuestList, quest.Code);
                break;
            case QuestEnum.CATEGORY.Event:
                _questLastSelectModel.SaveCode(quest.Code);
                GoToEvent(group);
                break;
            case QuestEnum.CATEGORY.BossRevival:
                // Set the masters first, since the asset paths for the load are read from the same
                // model. This way out sends CloseCommand alone, so the lookup isn't marked to open
                // again.
                _exBossSceneModel.SetMaster(group, _questStageMasterModel.GetQuestStageMasterByQuestCode(quest.Code), quest);
                CloseCommand.Send();
                LoadScene(SceneCodes.EXBossQuest, assetPaths: _exBossSceneModel.AssetPaths);
                break;
            default:
                // No screen is known for other categories, so the dialog just closes.
                CloseCommand.Send();
                break;
        }
    }

    void GoToChapter(QuestGroupMaster group)
    {
        // Chosen before closing, because the map's template has to be named as an asset of the
        // load.
        var map = _eventEntranceModel.ChooseMapOf(group, isEventMap: false);
        CloseToComeBack();
        LoadScene(SceneCodes.MainQuest, assetPaths: [map.MapAssetName + AssetSuffix.Template]);
    }

    void GoToEvent(QuestGroupMaster group)
    {
        CloseToComeBack();
        _eventEntranceModel.OpenAt(_sceneManager, group).Forget();
    }

    /// <summary>
    /// Covers the list with the quest's details and waits for a button. Any answer that doesn't
    /// admit brings the list back; otherwise the lookup closes and the quest starts.
    /// </summary>
    async Task ShowQuestDetail(ReverseLookupDataModel.QuestInfoBinder place)
    {
        HideCommand.Send();
        _questDetailDialogModel.SetQuest(place.DTO);
        _questDetailDialogModel.SetQuestMaster(place.QuestMaster, isBossQuest: false);
        _questDetailDialogModel.ShowedSkipAnimationAction = () => HideCommand.Send();
        var (dialog, button) = await _dialogManager.Show(_questDetailDialogModel);
        // The action set above sends this presenter's HideCommand, so it must not stay in the
        // model after the dialog has been answered.
        _questDetailDialogModel.ResetSkipAction();
        _dialogManager.Hide(dialog);
        // The screen may have gone while the dialog was open. Its own dialog is hidden before this
        // check, so it is taken down in either case.
        if (IsGone)
            return;
        if (!button.IsAdmit())
        {
            ShowCommand.Send();
            return;
        }
        _questLastSelectModel.SaveCode(place.QuestMaster.Code);
        // After a story, only the unit list opens the lookup again.
        if (IsOverUnitList || !BeginsWithStory(place.QuestMaster))
            KeepOpen();
        CloseCommand.Send();
        _questStarter.Start(_sceneManager, place.QuestMaster, place.DTO, SceneCodes.MainQuestList).Forget();
    }

    void Go(SceneCodes screen, string place)
    {
        CloseToComeBack();
        EnterScene(screen, place);
    }

    /// <summary>Call it before the screen changes, since its state is saved for the way back as soon as the player leaves.</summary>
    void CloseToComeBack()
    {
        KeepOpen();
        CloseCommand.Send();
    }

    /// <summary>
    /// True if at least one story condition of the quest is of these two kinds. A quest without
    /// conditions gives false, so the lookup is kept for the way back.
    /// </summary>
    bool BeginsWithStory(QuestMaster quest) =>
        _storyMasterModel
            .GetConditionMasterByKindCode(quest.Code)
            .Any(static story => story.Kind is StoryEnum.CONDITION_KIND.BeforeBattle or StoryEnum.CONDITION_KIND.StoryQuest);

    /// <summary>Makes the lookup open again on the way back. The screens of units and of seals do that by themselves.</summary>
    void KeepOpen()
    {
        // The unit list gets the request through its own model, and its initialized flag is reset
        // along with it. Elsewhere the data model remembers the scene's code, except for a seal
        // looked up from reinforcement. An item, or a seal looked up from another screen, is
        // therefore remembered.
        if (IsOverUnitList)
        {
            _unitListSceneModel.SetFirstSelectUnit(null, showReverseLookUpDialog: true);
            _unitListSceneModel.ResetInitializedFlag();
        }
        else if (_model is not { IsSeal: true, IsSealReinforce: true })
            _model.SetIsReOpen(GetActiveSceneCode(), true);
    }

    // --- unavailable places

    void OnClickCoverButton(ReverseLookupInfoViewData place)
    {
        var message = GetSimpleMessageDialogData(NOT_AVAILABLE)!;
        // Set at each tap, before the dialog is shown. A released quest with no tries left gets
        // the message for today; a quest that isn't released, or has no binder, fails the pattern
        // and gets the last text. That is why FirstOrDefault is used here, not First.
        message.MessageText = place.PlaceKind switch
        {
            PLACE_KIND.EXBossQuest => "このボスにはまだ挑めません。",
            PLACE_KIND.STAR => "このクエストにはまだ挑めません。",
            _ => _model.QuestInfoBinders.FirstOrDefault(binder => binder.QuestMaster.Code == place.KindCode)
                is { IsRelease: true, HasTries: false }
                ? "本日はもう挑めません。"
                : "このクエストはまだ開いていません。",
        };
        ShowSimpleDialog(message).Forget();
    }
}

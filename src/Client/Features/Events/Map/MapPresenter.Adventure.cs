/*
 * Handles what only adventures have: the figure's motions and the button that unlocks the next
 * stage. SetUpStage decides at the start whether the figure must still walk in, and
 * PlayMapInMotion later acts on that flag. SetButtons works out whether the next stage can be
 * unlocked, and OnNextButton reads the result on each press, then either explains the refusal or
 * leads through the dialog to the unlocking.
 */
using Mirel.MVRP.Data;
using Tarvo.Shared;

namespace Tarvo.Presenter.EventMap;

// The part for adventures: the figure walks in, goes to the end of the stage, and waits there until the next one is unlocked.
partial class MapPresenter
{
    const string _notReleaseNextStageMessage = "次のステージは、朝4時から解放できます";
    const string _notClearLastQuestMessage = "最後のクエストをクリアすると解放できます";

    /// <summary>How long to wait for the figure to load, in seconds. After that, its motion is skipped.</summary>
    const double FigurePatience = 4;

    bool _showMapInMotion;
    bool _isActiveNextButton;

    /// <summary>
    /// False when there is no final quest, as null doesn't equal a code.
    /// </summary>
    bool IsFinalQuestJustCleared => EventMapSceneModel.FinalQuestMaster?.Code == SceneModel.ClearedQuestCode;

    void SetUpStage()
    {
        var scene = EventMapSceneModel;
        // The figure walks in only if the stage has quests, the first isn't cleared yet, and the
        // walk hasn't been recorded for this stage. The image is hidden until then, so that the
        // figure isn't seen standing there before it enters.
        _showMapInMotion =
            scene.CurrentAdventureQuestGroupMaster is { } stage
            && QuestMasterModel.GetQuestMastersByGroupCode(stage.Code) is [var first, ..]
            && !Models.IsCleared(first.Code)
            && !_eventMapModels.ShowedMapInMotionSaveModel.IsQuestGroupCodeContains(stage.Code);
        _view.SetEnableSDRawImage(!_showMapInMotion);
        scene.SetPlayMotionData("wait", isLoop: true);
        var isCleared = scene.CheckClearedCurrentGroupFinalQuest();
        _view.SetNextWait(!isCleared);
        if (!isCleared)
            return;
        // The final quest can be taken as present here, since the stage has just been found
        // cleared by it. If its icon isn't on the map, the figure isn't moved.
        if (IconsByName.TryGetValue(scene.FinalQuestMaster!.MapObjectName, out var goal))
            StandOn(goal);
        // After a fresh victory the figure keeps its waiting motion, because PlayReleaseAnimation
        // will play "map_clear" and go on to "standby" by itself.
        if (!IsFinalQuestJustCleared)
            scene.SetPlayMotionData("standby", isLoop: true);
    }

    public override async Task PlayMapInMotion()
    {
        if (!_showMapInMotion || EventMapSceneModel.CurrentAdventureQuestGroupMaster is not { } stage)
            return;
        await WaitForCurtain();
        await PlayMotion("in", "wait");
        // Recorded only after PlayMotion returns, which includes the case where the figure didn't
        // load in time. The walk isn't tried again on the next visit then.
        _eventMapModels.ShowedMapInMotionSaveModel.AddQuestGroupCode(stage.Code);
    }

    async Task PlayMotion(string name, string then)
    {
        var (preview, end) = (EventMapSceneModel.UnitPreviewModel, Time.Now + FigurePatience);
        await Wait.Until(() => preview.IsSDCreated || Time.Now > end, Gone);
        // Must come before the early return: SetUpStage may have hidden the image, and a figure
        // that loads late would otherwise stay invisible.
        _view.SetEnableSDRawImage(true);
        if (!preview.IsSDCreated)
            return;
        EventMapSceneModel.SetPlayMotionData(name, isLoop: false, then);
        await Wait.Until(() => EventMapSceneModel.GetUnitMotionData is null, Gone);
    }

    // --- the next stage

    protected override void SetButtons(QuestGroupMaster? groupMaster)
    {
        var scene = EventMapSceneModel;
        // StageNumber serves as a zero-based index, which gives the stage after the current one.
        // With three stages, number 1 finds the second, and number 3 is past the end and gives
        // null, so no button is shown.
        var next = scene.IsAdventure ? scene.AdventureQuestGroupMasters.ElementAtOrDefault(scene.StageNumber) : null;
        _view.SetButtons(isActivePrevious: false, isActiveNext: next is not null);
        if (next is null)
            return;
        // Two conditions must hold: on stage 1, at least two stages must have been released, and
        // the stage's final quest must be cleared.
        _isActiveNextButton = scene.ReleasedStageCount > scene.StageNumber && scene.CheckClearedCurrentGroupFinalQuest();
        _view.SetNextGrayOutImage(!_isActiveNextButton);
        _view.SetNextCall(_isActiveNextButton);
        // Subscribed even while the button is grayed out, since a press then tells the player why.
        _view.NextButtonObservable.Subscribe(_ => OnNextButton(next).Forget()).AddTo(this);
    }

    async Task OnNextButton(QuestGroupMaster next)
    {
        if (!_isActiveNextButton)
        {
            // The reasons are tested from the most final down: the event is over, the next stage
            // hasn't been released yet, or the last quest is still open.
            Utility.ShowToast(
                EventMapSceneModel.IsFinished ? DefineValue.END_EVENT_TOAST_MESSAGE
                    : EventMapSceneModel.CheckClearedCurrentGroupFinalQuest() ? _notReleaseNextStageMessage
                    : _notClearLastQuestMessage,
                Object.Id
            );
            return;
        }
        // The dialog answers YES only if the player holds enough gems, so the amount isn't checked
        // again here.
        var (dialog, button) = await _dialogManager.Show(_eventMapModels.StageLiberationConfirmDialogModel);
        _dialogManager.Hide(dialog);
        if (button.IsAdmit())
            await OnClickConfirmLiberationNextQuest(next);
    }

    /// <summary>Unlocks the next stage. The screen stays locked until the new map replaces this one.</summary>
    async Task OnClickConfirmLiberationNextQuest(QuestGroupMaster next)
    {
        using var hold = HoldScreen();
        // On failure the current stage stays selected, and leaving the method disposes the hold,
        // which gives the screen back to the player.
        if (!await EventMapSceneModel.LiberationNextAdventureQuest())
        {
            Log.Error(next.Code + " の最初のクエストが解放できませんでした");
            return;
        }
        EventMapSceneModel.CurrentAdventureQuestGroupMaster = next;
        SceneModel.SetMaster(next, isEventMap: true, openQuestGroup: false);
        // Without this wait the method would end here and release the hold before loading has
        // begun, so the player could press buttons on the old map.
        await Wait.Until(() => _sceneManager.IsLoading, Gone);
    }
}

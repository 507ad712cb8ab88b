/*
 * Handles the skip button, from the checks to the result animation. OnClickSkipButton either
 * explains why a skip isn't possible or opens the dialog where the number is chosen. When that is
 * confirmed, StartQuestSkip makes the request and opens the animation dialog, and only then are
 * the quest details closed. The models for the two dialogs are shared, so each is filled just
 * before it is shown.
 */
using Mirel.MVRP.Data;
using Tarvo.Shared;

namespace Tarvo.Presenter.Shared;

// Skips: the quest's rewards without the battle.
partial class QuestDetailBottomInfoPresenter
{
    void OnClickSkipButton()
    {
        // The first condition that fails decides the message, so the order matters. A skippable
        // count of 0 means no daily limit on skips; with a count of 3, the fourth attempt of the
        // day is refused. The shortage is a set of flags, and only the Shortage bit stops the skip
        // here.
        if (!_isMissionCompleted)
            Utility.ShowToast("全てのチャレンジをクリアすると使用できます", Object.Id);
        else if (!IsWon)
            Utility.ShowToast("一度クリアすると使用できます", Object.Id);
        else if (IsTryLimitReached())
            ShowTryLimitReachedMessage();
        else if (Quest.SkippableCount >= 1 && (_dialogModel.Quest?.DailySkipCount ?? 0) >= Quest.SkippableCount)
            Utility.ShowToast("本日のスキップ回数上限に達しています", Object.Id);
        else if ((IsShortageItem() & SHORTAGE_KIND.Shortage) != 0)
            ShowShortageItemDialog();
        else
            ShowSkipConfigDialog().Forget();
    }

    async Task ShowSkipConfigDialog()
    {
        _skipConfigDialogModel.Initialize(Quest, _dialogModel.Quest);
        var (dialog, button) = await _dialogManager.Show(_skipConfigDialogModel);
        try
        {
            // Leaving here still runs the finally block, so the dialog is hidden after a refusal
            // too.
            if (!button.IsAdmit())
                return;
            // If this throws, the lines below are passed over and the quest details stay open for
            // another try.
            await StartQuestSkip();
            // The opener resets the action as soon as the details close.
            var showed = _dialogModel.ShowedSkipAnimationAction;
            _dialogModel.OnClose();
            showed?.Invoke();
        }
        finally
        {
            // If the skip failed, the player has been told, and has to choose the number again.
            _dialogManager.Hide(dialog);
        }
    }

    async Task StartQuestSkip()
    {
        // Both are read before the first await, so that the rest of the method works with the same
        // quest and callback even if the model changes meanwhile.
        var (quest, closed) = (Quest, _dialogModel.ClosedSkipAnimationAction);
        var group = _questMasterModel.GetQuestGroupMaster(quest.QuestGroupCode);
        var result = await _questModel.QuestSkip(_skipConfigDialogModel.SkipNum, quest.Code);
        var category = _questMasterModel.GetQuestCategoryMaster(group?.CategoryCode);
        // The group's campaign figure comes first, then the event's figure for event quests. In
        // all other cases the name is empty and no preset motion is set.
        var assetName =
            group is { HaveCampaignSD: true } ? group.CampaignSDAssetName
            : category?.Category == QuestEnum.CATEGORY.Event ? await GetEventSDAssetName(category, group)
            : "";
        if (assetName.Length > 0)
            _animationDialogModel.SetPresetMotionData(new() { AssetPath = assetName }, isShowMotionOnly: false);
        _animationDialogModel.SetResult(result);
        _animationDialogModel.SetSkippedQuestMaster(quest);
        ShowModelDialog(_animationDialogModel, callBack: closed);
    }

    /// <summary>Returns the figure of the event that the quest belongs to, or an empty string.</summary>
    async Task<string> GetEventSDAssetName(QuestCategoryMaster category, QuestGroupMaster? group)
    {
        // The category's own row is preferred; the group's code is tried only when the category
        // has none.
        var row = _eventMasterModel.GetEventContentsMasterByKindCode(category.Code)
            ?? _eventMasterModel.GetEventContentsMasterByKindCode(group?.Code);
        // A missing row, event or name ends in an empty string, and so does a name whose asset
        // doesn't exist, so the caller needs to check only the length.
        return _eventMasterModel.GetEventMaster(row?.EventCode)?.PreviewSDName is { } name && await _view.IsExistAsset(name) ? name : "";
    }
}

/*
 * Links the star boxes of a chapter to the player's progress. Initialize counts the stars, fills
 * the view and shows it, but leaves it hidden for a chapter without boxes. A tap runs OnClick,
 * which either opens the list of contents or claims a box, plays its opening and then shows the
 * reward. The star count is taken once in Initialize and reused after a claim.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Opens the boxes of a chapter, which need stars from its quests.</summary>
public sealed class ScentBoxPresenter : BasePresenter
{
    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly QuestGroupAchievementMasterModel _questGroupAchievementMasterModel;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly QuestGroupAchievementModel _questGroupAchievementModel;

    [Inject]
    readonly ScentBoxRewardDialogModel _scentBoxRewardDialogModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    int _currentStarCount;

    public ScentBoxPresenter() => View.Object.Add(this);

    public ScentBoxView View { get; } = new();

    public void Initialize(string questGroupCode)
    {
        View.SetActive(false);
        if (_questGroupAchievementMasterModel.GetQuestGroupAchievementMastersByQuestGroupCode(questGroupCode) is not { Count: > 0 })
            return;
        // Adds up the completed missions of the chapter's quests. A quest without player data
        // counts as 0, so 3, 2 and no record give 5.
        _currentStarCount = _questMasterModel
            .GetQuestMastersByGroupCode(questGroupCode)
            .Sum(quest => _questModel.GetQuestByCode(quest.Code)?.CompleteMissionCodes.Count ?? 0);
        View.OnClickObservable.Subscribe(_ => OnClick(questGroupCode).Forget()).AddTo(this);
        View.Initialize(_questMasterModel.GetMissionCountByGroupCode(questGroupCode), _currentStarCount, OpenIndex(questGroupCode));
        View.SetActive(true);
    }

    int OpenIndex(string questGroupCode) => _questGroupAchievementMasterModel.OpenIndex(_questGroupAchievementModel, questGroupCode);

    /// <summary>Opens the next box. If none is ready, shows what is in them.</summary>
    public async Task OnClick(string questGroupCode)
    {
        if (!View.CanOpened)
        {
            _scentBoxRewardDialogModel.SetQuestGroupCode(questGroupCode, View.BaseStarCount, View.RemainderStarCount);
            ShowModelDialog(_scentBoxRewardDialogModel);
            return;
        }
        // Held until the method ends, by return or by exception, so it spans both the request and
        // the animation.
        using var hold = HoldScreen();
        var result = await _questGroupAchievementModel.GetScentBox(questGroupCode);
        // OpenIndex is read again after the claim to find the newly opened box. Waiting here keeps
        // the reward dialog back until the drawing has changed.
        await View.SetContentsData(_currentStarCount, OpenIndex(questGroupCode), true);
        _rewardEffectCallDialogModel.SetRewardData(result);
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}

/// <summary>
/// Turns the last received achievement into a box index, shared by the boxes and the contents
/// dialog. Progress counts from 1, so Progress 2 gives index 1; a missing record or master gives
/// -1.
/// </summary>
static class ScentBoxSteps
{
    /// <summary>Returns the index of the last opened box, or -1 for none.</summary>
    public static int OpenIndex(this QuestGroupAchievementMasterModel masters, QuestGroupAchievementModel player, string questGroupCode) =>
        player.GetQuestGroupAchievement(questGroupCode) is { } achievement
        && masters.GetQuestGroupAchievementMaster(achievement.LatestReceivedAchievementCode) is { } master
            ? master.Progress - 1
            : -1;
}

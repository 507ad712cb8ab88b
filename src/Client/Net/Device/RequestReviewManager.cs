using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Asks the player for a store review after great moments, once for each.</summary>
public sealed class RequestReviewManager : ISharedSetUp
{
    const string TargetMissionCategory = "mission_category_0008";
    const int TargetTowerLevel = 20;
    static readonly string[] TARGET_QUEST_CODES = ["quest_main_17_0012", "quest_main_20_0017"];

    [Inject]
    readonly RequestReviewSaveModel _saveModel;

    public void OnFilled() => _saveModel.Load();

    public async Task RequestOnMission(string missionCategoryCode)
    {
        if (missionCategoryCode == TargetMissionCategory && !_saveModel.IsRequestReview && await Run())
            _saveModel.EndRequest();
    }

    /// <param name="level">The level just cleared.</param>
    public async Task RequestOnTower(int level)
    {
        if (level == TargetTowerLevel && !_saveModel.IsRequestReview && await Run())
            _saveModel.EndRequest();
    }

    public async Task RequestOnQuest(string questCode)
    {
        if (TARGET_QUEST_CODES.Contains(questCode) && !_saveModel.RequestReviewedQuests.Contains(questCode) && await Run())
            _saveModel.EndQuestRequest(questCode);
    }

    /// <summary>Returns false if the player couldn't be asked, so that the moment can be used later.</summary>
    public async Task<bool> Run()
    {
        try
        {
            if (await Device.Current.RequestReview())
                return true;
            Log.Info("RequestReviewFlow Error");
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Warning($"LaunchReviewFlow Error: {error.Message}");
        }
        return false;
    }
}

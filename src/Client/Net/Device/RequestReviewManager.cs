using Mirel.Engine;
using Tarvo.Model;

namespace Tarvo.Shared;

/// <summary>Asks for a rating in the store after the player's great moments, once after each.</summary>
public sealed class RequestReviewManager : ISharedSetUp
{
    const string TargetMissionCategory = "mission_category_0008";
    const int TargetTowerLevel = 20;
    static readonly string[] _targetQuestCodes = ["quest_main_17_0012", "quest_main_20_0017"];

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
        if (_targetQuestCodes.Contains(questCode) && !_saveModel.RequestReviewedQuests.Contains(questCode) && await Run())
            _saveModel.EndQuestRequest(questCode);
    }

    /// <summary>Where nobody could be asked, the moment stays unused.</summary>
    static Task<bool> Run() => Device.Current.RequestReview();
}

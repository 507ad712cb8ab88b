namespace Tarvo.Presenter.Shared;

static class RewardAnswers
{
    /// <summary>Whether the answer has anything for the list of rewards. Titles have their own dialogs.</summary>
    public static bool HasListedRewards(this RewardResponseBaseDTO result, long playerID) =>
        result.IconResult.Count
            + result.IconFrames.Count
            + result.Stories.Count
            + result.HomeBackgrounds.Count
            + result.ProfileBackgrounds.Count
            + result.Logos.Count
            + result.Stamps.Count
            > 0
        || result.RewardGem is { Free: > 0 } or { Paid: > 0 }
        || result.RewardPlayer?.ID == playerID;
}

using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Finds the player's position among the steps at which an event's or contest's points earn rewards.</summary>
public sealed class ContentsPointSteps
{
    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly ContentsPointMasterModel _contentsPointMasterModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    public long PointsOf(string contentsPointCode) =>
        _contentsPointModel.GetContentsPointByContentsPointCode(contentsPointCode)?.Value ?? 0;

    /// <summary>Lowest first.</summary>
    public IReadOnlyList<ContentsPointItemMaster> StepsOf(string contentsPointCode) =>
        [
            .. (_contentsPointMasterModel.GetContentsPointItemMastersByContentsPointCode(contentsPointCode) ?? []).OrderBy(static step =>
                step.Value
            ),
        ];

    public bool IsRewardDue(string contentsPointCode) => IsRewardTaken(contentsPointCode) == false;

    /// <summary>Whether the reward for the highest step reached has been claimed; null if no step has been reached.</summary>
    public bool? IsRewardTaken(string contentsPointCode) =>
        _contentsPointModel.GetContentsPointByContentsPointCode(contentsPointCode) is { } points
        && StepsOf(contentsPointCode).LastOrDefault(step => step.Value <= points.Value) is { } reached
            ? _contentsPointModel.ContentsPointRewards.Any(taken =>
                taken.PointId == points.Id && taken.ContentsPointItemCode == reached.Code
            )
            : null;

    /// <summary>The next step's missing points and first reward; null for none. If steps are recommended, only they count.</summary>
    public (long Missing, ItemMaster? Item)? NextReward(string contentsPointCode)
    {
        var (points, steps) = (PointsOf(contentsPointCode), StepsOf(contentsPointCode));
        var recommends = steps.Any(static step => step.IsRecommend);
        if (steps.FirstOrDefault(step => step.Value > points && (step.IsRecommend || !recommends)) is not { } next)
            return null;
        var rewards = _contentsPointMasterModel.GetContentsPointRewardMastersByContentsPointItemCode(next.Code);
        return (next.Value - points, rewards is [var first, ..] ? _itemMasterModel.GetMasterByCode(first.ItemCode) : null);
    }
}

using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>Where the player stands among the steps at which the points of an event or a contest give rewards.</summary>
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

    /// <summary>The lowest first.</summary>
    public IReadOnlyList<ContentsPointItemMaster> StepsOf(string contentsPointCode) =>
        [
            .. (_contentsPointMasterModel.GetContentsPointItemMastersByContentsPointCode(contentsPointCode) ?? []).OrderBy(static step =>
                step.Value
            ),
        ];

    public bool IsRewardDue(string contentsPointCode) => IsRewardTaken(contentsPointCode) == false;

    /// <summary>Whether the reward of the highest step that the player has reached was taken; null when no step was reached.</summary>
    public bool? IsRewardTaken(string contentsPointCode) =>
        _contentsPointModel.GetContentsPointByContentsPointCode(contentsPointCode) is { } points
        && StepsOf(contentsPointCode).LastOrDefault(step => step.Value <= points.Value) is { } reached
            ? _contentsPointModel.ContentsPointRewards.Any(taken =>
                taken.PointId == points.Id && taken.ContentsPointItemCode == reached.Code
            )
            : null;

    /// <summary>The next step worth telling of, with its first reward; none when all are reached. Where some are recommended, only they count.</summary>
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

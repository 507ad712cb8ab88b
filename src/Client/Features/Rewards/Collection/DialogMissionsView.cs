/*
 * Shows collection missions in a recycling list, one row for each mission group. Fill sets up the
 * cells and their info clicks, and UpdateItemData picks the mission that stands for each group.
 * That choice follows the same rule as CollectionMissionRows.Of, so a change here belongs there
 * too.
 */
using Tarvo.Core.Component;
using Row = Tarvo.Presenter.Shared.CollectionBonus.MissionListItemPresenter;

namespace Tarvo.View.Shared.CollectionBonus;

/// <summary>The album's missions, a row for each group of them.</summary>
public sealed class DialogMissionsView : BaseView
{
    readonly InfiniteScroll _infiniteScroll = Ui.RecyclingList(18);

    public DialogMissionsView() => _infiniteScroll.Object.Add(this);

    public void Fill(Action<MissionDTO> onClickInfo) =>
        _infiniteScroll.Fill(ObjectTemplate.Of<Row>(), cell => cell.Get<Row>()!.onClickInfo.Subscribe(onClickInfo));

    /// <summary>
    /// Missions without a master are filtered out first, because grouping and sorting read it.
    /// </summary>
    public void UpdateItemData(IEnumerable<MissionDTO> missions) =>
        _infiniteScroll.UpdateItemData(
            missions
                .Where(static mission => mission is { IsCollection: true, MissionMaster: not null })
                .GroupBy(static mission => mission.MissionMaster!.GroupCode)
                .OrderBy(static group => group.Key, StringComparer.Ordinal)
                .Select(StepOf)
        );

    /// <summary>Returns the next mission to do, or the last one of a finished group.</summary>
    static MissionDTO StepOf(IEnumerable<MissionDTO> group)
    {
        // Among uncompleted missions, uncleared ones come first: a cleared step 1 and an uncleared
        // step 2 give step 2.
        var steps = group
            .OrderBy(static mission => mission.Completed)
            .ThenBy(static mission => mission.Cleared)
            .ThenBy(static mission => mission.MissionMaster!.SortOrder)
            .ToArray();
        // A group has at least one mission, so index 0 exists.
        return steps[0].Completed ? steps[^1] : steps[0];
    }
}

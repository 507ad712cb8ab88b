/*
 * Connects a mission cell to the infinite scroll and to its reward icons. The scroll calls
 * UpdateItem whenever the cell gets an entry, and clicks on the view are passed on with their
 * mission.
 */
using Tarvo.Core.Component;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A mission. It is a row of a list, unless the caller passes another kind of cell.</summary>
public sealed class MissionListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    readonly MissionCellView _view;
    readonly MissionRewardsPresenter _rewards;

    public MissionListItemPresenter()
        : this(new MissionListItemView(), LayoutAlign.MiddleRight) { }

    /// <summary>
    /// The icon size comes from the view, so the rewards fit the kind of cell.
    /// </summary>
    public MissionListItemPresenter(MissionCellView view, LayoutAlign rewardsSide)
    {
        (_view, _rewards) = (view, new(view.IconSize, rewardsSide));
        _view.Object.Add(this);
        _view.PutRewards(_rewards);
    }

    public Observable<MissionDTO> CompleteButtonObservable => _view.CompleteButtonObservable;
    public Observable<MissionDTO> ChallengeButtonObservable => _view.ChallengeButtonObservable;

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void UpdateItem(object itemData, int index)
    {
        // The list must hold MissionDTO entries, as the cast throws for another type.
        var mission = (MissionDTO)itemData;
        // The remaining time is worked out on each update and doesn't count down between them.
        _view.UpdateItem(mission, MissionTimes.Remaining(mission, _applicationConfigModel.Config), index);
        _rewards.SetRewards(mission.MissionRewardItemMasters);
    }
}

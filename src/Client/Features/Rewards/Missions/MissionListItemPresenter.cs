using Mirel.Engine;
using R3;
using Tarvo.Core.Component;
using Tarvo.Data.DTO;
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class MissionListItemPresenter : BasePresenter, IScrollItem
{
    [Inject]
    readonly ApplicationConfigModel _applicationConfigModel;

    readonly MissionListItemView _view = new();
    readonly MissionRewardsPresenter _rewards = new(MissionListItemView.IconSize);

    public MissionListItemPresenter()
    {
        _view.Object.Add(this);
        _view.PutRewards(_rewards);
    }

    public Observable<MissionDTO> CompleteButtonObservable => _view.CompleteButtonObservable;
    public Observable<MissionDTO> ChallengeButtonObservable => _view.ChallengeButtonObservable;

    public void SetInfiniteScroll(InfiniteScroll scroll) => _view.SetInfiniteScroll(scroll);

    public void UpdateItem(object itemData, int index)
    {
        var mission = (MissionDTO)itemData;
        _view.UpdateItem(mission, MissionTimes.Remaining(mission, _applicationConfigModel.Config), index);
        _rewards.SetRewards(mission.MissionRewardItemMasters);
    }
}

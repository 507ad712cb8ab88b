/*
 * Fills the balloon once per SetItemInfo call with the first mission from MissionsAhead, passing
 * floor and reward to the view, which keeps them until the next call.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Announces the first reward of the next floor that has a mission.</summary>
public sealed class TowerMissionItemBalloonPresenter : BasePresenter
{
    [Inject]
    readonly TowerMissionRewardDialogModel _missions;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly TowerMissionItemBalloonView _view = new();

    public TowerMissionItemBalloonPresenter() => _view.Object.Add(this);

    public void SetItemInfo()
    {
        var next = _missions.MissionsAhead().FirstOrDefault();
        // Runs before the early return, so an earlier icon is removed even when no mission is
        // left.
        _view.ResetRewardItem();
        _view.SetBalloonActiveFlag(next is not null);
        if (next is null)
            return;
        _view.SetNextRewardLevel(next.KindValue);
        // With no reward, or no item for its code, the balloon shows the floor without an icon.
        if (_missions.RewardsOf(next) is [var (code, amount), ..] && _itemMasterModel.GetMasterByCode(code) is { } item)
            _view.CreateRewardIcon().Initialize(null, new(item, amount), knowsOnlyDropped: true);
    }
}

/*
 * Shows one reward with its state, and claims rewards when its button is clicked. Initialize sets
 * the course, then UpdateItem sets the reward, and can do so again when a cell is reused.
 * UpdateState works out the state from the player's level and the course's received level.
 */
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Presenter.Shop;
using Tarvo.View.BattlePass;

namespace Tarvo.Presenter.BattlePass;

/// <summary>A reward of a course. Its button claims all available rewards of the whole pass.</summary>
public sealed class IconPresenter : BattlePassPresenter
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly RewardEffectCallDialogModel _rewardEffectCallDialogModel;

    readonly GoodsIcon _icon = new(IconView.Size, takesTaps: true);
    readonly IconView _view;
    string _courseCode = "";
    /// <summary>
    /// 0 until UpdateItem sets a reward, which UpdateState takes as nothing to show.
    /// </summary>
    int _level;

    public IconPresenter()
    {
        _view = new(_icon);
        _view.Object.Add(this);
        _view.OnReceiveButtonObserver.Where(_ => CheckTerm()).Subscribe(_ => Receive().Forget());
    }

    public void Initialize(BattlePassCourseMaster courseMaster) => _courseCode = courseMaster.Code;

    public void UpdateItem(BattlePassRewardItemMaster reward)
    {
        _level = reward.Level;
        // An unknown item hides only the icon; the state below it is still updated.
        var item = _itemMasterModel.GetMasterByCode(reward.ItemCode);
        _icon.Object.Active = item is not null;
        if (item is not null)
            _icon.Show(item, reward.ItemAmount);
        UpdateState();
    }

    public void UpdateState()
    {
        // The icon for a second reward may never have been used.
        if (_level == 0)
            return;
        // Without a course record, the reward is locked at any level. With one, at level 5 and
        // rewards received up to 3, level 3 is received, 4 and 5 are ready, and 6 is locked.
        var course = _battlePassModel.GetBattlePassCourse(_courseCode);
        _view.SetStateIcon(
            course is null || _sceneModel.Level < _level ? IconView.State.Locked
            : course.ReceivedLevel < _level ? IconView.State.Ready
            : IconView.State.Received
        );
    }

    async Task Receive()
    {
        // Sends the pass's code and not this reward's. The answer must be set on the dialog's
        // model before the dialog opens.
        _rewardEffectCallDialogModel.SetRewardData(await _battlePassModel.ReceiveRewards(_sceneModel.BattlePassCode));
        ShowModelDialog(_rewardEffectCallDialogModel);
    }
}

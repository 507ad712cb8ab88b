/*
 * Lays out a mission's rewards in one row that holds three item icons, a title, a seal and a unit,
 * and shows the ones that fit. SetRewards hides everything, then goes through the rewards in
 * order. Ordinary items fill their places, while the first title, seal or unit takes over the row
 * and ends the loop.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A mission's rewards: up to three items, or a single title, seal or unit.</summary>
public sealed class MissionRewardsPresenter : BasePresenter
{
    const int REWARD_ITEM_LIMIT = 3;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly PlayerMasterModel _playerMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly ItemIconPresenter[] _itemIconPresenters =
    [
        .. Enumerable.Range(0, REWARD_ITEM_LIMIT).Select(static _ => new ItemIconPresenter()),
    ];
    readonly TitleItemPresenter _titlePresenter = new();
    readonly SealIconPresenter _sealIconPresenter = new();
    readonly UnitIconPresenter _unitIconPresenter = new();

    /// <param name="size">The size of each icon.</param>
    public MissionRewardsPresenter(float size, LayoutAlign side)
    {
        var row = Ui.Row().Gap(10).Aligned(side);
        row.Place.Stretch();
        foreach (var icon in _itemIconPresenters)
            row.Put(icon.Sized(size, size));
        // The title is three sizes wide and keeps its proportions: a title of 300 by 100 at size
        // 80 becomes 240 by 80.
        var title = _titlePresenter.Place.Size;
        row.Put(
            _titlePresenter.Sized(size * 3, size * 3 * title.Y / title.X),
            _sealIconPresenter.Sized(size, size),
            _unitIconPresenter.ShownAt(size)
        );
        Place.Stretch();
        Object.Put(row);
    }

    public void SetRewards(IReadOnlyList<MissionRewardItemMaster> rewards)
    {
        // Everything is hidden first, as the row may still show the rewards of an earlier call.
        foreach (var icon in (BasePresenter[])[.. _itemIconPresenters, _titlePresenter, _sealIconPresenter, _unitIconPresenter])
            icon.Object.Active = false;
        // The place is the reward's index, so a reward with an unknown item code leaves its icon
        // hidden and the next one keeps its own place. Rewards after the third are ignored.
        foreach (var (place, reward) in rewards.Take(REWARD_ITEM_LIMIT).Index())
            if (
                _itemMasterModel.GetMasterByCode(reward.ItemCode) is { } master
                && SetReward(_itemIconPresenters[place], master, reward.Amount)
            )
                return;
    }

    /// <returns>Whether it is shown as the only reward.</returns>
    bool SetReward(ItemIconPresenter icon, ItemMaster master, int amount)
    {
        if (master.IsTitle)
        {
            _titlePresenter.SetDataByMaster(_playerMasterModel.GetTitleMaster(master.KindCode));
            return ShowAlone(_titlePresenter);
        }
        if (master.IsSeal)
        {
            _sealIconPresenter.SetData(_sealMasterModel.GetSealMaster(master.KindCode), isUnknown: false);
            _sealIconPresenter.Initialize();
            return ShowAlone(_sealIconPresenter);
        }
        // A unit without master data falls through and is shown as an ordinary item.
        if (master.IsUnit && _unitMasterModel.GetUnitMaster(master.KindCode) is { } unit)
        {
            _unitIconPresenter.SetIconWithMaster(unit);
            return ShowAlone(_unitIconPresenter);
        }
        icon.Object.Active = true;
        icon.Initialize(_purse.RecordOf(master), amount, !master.IsBattlePassExp);
        return false;
    }

    bool ShowAlone(BasePresenter shown)
    {
        // Items before the special reward may already be visible. With an item first and a title
        // second, the item is hidden again here.
        foreach (var icon in _itemIconPresenters)
            icon.Object.Active = false;
        // The assignment also yields the true that stops the loop in SetRewards.
        return shown.Object.Active = true;
    }
}

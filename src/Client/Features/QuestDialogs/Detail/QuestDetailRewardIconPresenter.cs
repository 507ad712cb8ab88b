/*
 * Chooses and fills the icon for one reward: a seal, a unit or any other item. Initialize sets the
 * badges and passes ShowIcon a test that decides whether the player's own seal may be shown;
 * SetSeal applies it. The usual test is IsKnown, whose limit-break rule leaves one row for the
 * unbroken state: with 5 status rows, 4 breaks are enough and 3 are not.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.View;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>A reward of a quest. Seals that the player doesn't know yet are kept secret.</summary>
public class QuestDetailRewardIconPresenter : BasePresenter
{
    static readonly ObjectTemplate _unitIcon = ObjectTemplate.Of<UnitIconPresenter>();
    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIcon = ObjectTemplate.Of<ItemIconPresenter>();

    protected readonly QuestDetailRewardIconView _view = new();

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly Purse _purse;

    /// <summary>
    /// Joins the view's object as a component, which is how code that creates such an icon gets
    /// hold of the presenter.
    /// </summary>
    public QuestDetailRewardIconPresenter() => _view.Object.Add(this);

    /// <param name="quest">Null for a quest that was never played.</param>
    /// <param name="knowsOnlyDropped">Whether to show the player's own seal only if it has dropped here, whatever its limit breaks.</param>
    public void Initialize(QuestDTO? quest, QuestReward reward, bool knowsOnlyDropped = false)
    {
        _view.Initialize(reward.IsOnce, reward.IsPickUp, reward.IsEventEffect, reward.IsEventExtend, reward.MissionIndex);
        ShowIcon(reward.Item, reward.Amount, reward.IsPickUp, owned =>
            knowsOnlyDropped ? quest?.DroppedSealCodes.Contains(owned.SealCode) == true : IsKnown(quest, owned)
        );
    }

    /// <summary>
    /// The test isKnown is asked only for a seal that the player owns.
    /// </summary>
    protected void ShowIcon(ItemMaster item, int amount, bool isPickUp, Func<SealDTO, bool> isKnown)
    {
        switch (item.Kind)
        {
            case ItemMaster.ITEM_KIND.Seal:
                // Only a featured seal is kept secret. Any other seal that fails the test is shown
                // openly from its master data.
                SetSeal(_view.CreateIcon<SealIconPresenter>(_sealIcon, SealIconView.Size), item.KindCode, isUnknown: isPickUp, isKnown);
                break;
            // A unit code without a master fails this condition and falls through to the plain
            // item icon.
            case ItemMaster.ITEM_KIND.Unit when _unitMasterModel.GetUnitMaster(item.KindCode) is { } unit:
                _view.CreateIcon<UnitIconPresenter>(_unitIcon, UnitIconView.Size).SetIconWithMaster(unit);
                break;
            default:
                // The icon is set to the target size, so the scale that CreateIcon works out is 1.
                _view
                    .CreateIcon<ItemIconPresenter>(_itemIcon, QuestDetailRewardIconView.Size)
                    .Sized(QuestDetailRewardIconView.Size, QuestDetailRewardIconView.Size)
                    .Initialize(_purse.RecordOf(item), amount, true);
                break;
        }
    }

    /// <summary>
    /// Shows the player's own seal if it is owned and passes the test, and otherwise the master's
    /// data, hidden if isUnknown is set.
    /// </summary>
    void SetSeal(SealIconPresenter icon, string sealCode, bool isUnknown, Func<SealDTO, bool> isKnown)
    {
        icon.Initialize();
        if (_sealModel.GetSealByCode(sealCode) is { } owned && isKnown(owned))
            icon.SetData(owned, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
        else
            icon.SetData(_sealMasterModel.GetSealMaster(sealCode), isUnknown);
    }

    /// <summary>Whether the seal has dropped here, or the player has all its limit breaks.</summary>
    public static bool IsKnown(QuestDTO? quest, SealDTO seal) =>
        quest?.DroppedSealCodes.Contains(seal.SealCode) == true || seal.LimitBreakCount >= seal.SealLimitBreakStatusMasters.Count - 1;

    public void ShowCampaignIcon(bool isShow) => _view.ShowCampaignIcon(isShow);

    /// <summary>
    /// Changes only the badge. Call it before ShowCampaignIcon, which looks at this badge to find
    /// its place.
    /// </summary>
    public void ShowFeaturedActive(bool isFeatured) => _view.ShowFeaturedActive(isFeatured);
}

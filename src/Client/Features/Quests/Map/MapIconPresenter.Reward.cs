/*
 * Picks the featured reward of a quest and draws it beside the stop, first during Initialize and
 * again when the quest's record is updated. SetRewardIcons gathers the codes of pick-up drops and
 * rewards and passes each item that has a master to ShowReward, which draws a plain item or a
 * seal. Both read QuestMaster, Quest and the models, so these must be set first.
 */
using Tarvo.Presenter.Shared;

namespace Tarvo.Presenter.MainQuest;

// The featured reward beside a quest's icon. Chapters show it only in the quest's dialog.
partial class MapIconPresenter
{
    static readonly ObjectTemplate _sealIcon = ObjectTemplate.Of<SealIconPresenter>();
    static readonly ObjectTemplate _itemIcon = ObjectTemplate.Of<ItemIconPresenter>();

    void SetRewardIcons()
    {
        var masters = _mainQuestMapModels.QuestMasterModel;
        var isCampaign = masters.GetQuestCategoryMasterByGroupCode(QuestMaster.QuestGroupCode)?.Category == QuestEnum.CATEGORY.CampaignMap;
        if (!_mainQuestMapModels.IsAdventure && !isCampaign && _type == 0)
            return;
        var drops = masters.GetDropItemMastersByQuestCode(QuestMaster.Code).Where(drop => drop.IsPickUp).Select(drop => drop.ItemCode);
        var rewards = masters
            .GetRewardMastersByQuestCode(QuestMaster.Code)
            .Where(reward => reward.IsPickUp)
            .Select(reward => reward.ItemCode);
        // CreateItemIcon clears the previous icon, so the last item with a master stays. Drops
        // come before rewards: drops A and rewards B, A become A, B, and B remains.
        foreach (var code in drops.Concat(rewards).Distinct())
            if (_mainQuestMapModels.ItemMasterModel.GetMasterByCode(code) is { } item)
                ShowReward(item);
    }

    void ShowReward(ItemMaster item)
    {
        var isInitialReward = _mainQuestMapModels
            .QuestMasterModel.GetRewardMastersByQuestCode(QuestMaster.Code)
            .Any(reward => reward.ItemCode == item.Code && reward is { FirstOnlyFlag: true, IsPickUp: true });
        if (!item.IsSeal)
        {
            _view
                .CreateItemIcon(_itemIcon, isAttention: false)
                .Get<ItemIconPresenter>()!
                .Initialize(item.AssetName, 0, raycastTarget: false);
            // The check mark goes into the icon's root, which CreateItemIcon empties, so it has to
            // come second.
            if (isInitialReward && IsCleared)
                _view.CreateLimitBreakView(isInitialReward, hasReceivedInitialReward: true);
            return;
        }
        var icon = _view.CreateItemIcon(_sealIcon, isAttention: true).Get<SealIconPresenter>()!;
        var isDropped = Quest?.DroppedSealCodes.Contains(item.KindCode) == true;
        var owned = _mainQuestMapModels.SealModel.GetSealByCode(item.KindCode);
        icon.Initialize();
        if (owned is not null && QuestDetailRewardIconPresenter.IsKnown(Quest, owned))
            icon.SetData(owned, isDispLimitBreak: false, isDispLevel: false, isUseSelectButton: true);
        else
            icon.SetData(_mainQuestMapModels.SealMasterModel.GetSealMaster(item.KindCode), isUnknown: !isDropped);
        // For a first reward the view returns null, so Initialize is skipped and at most a check
        // mark appears.
        if (owned is not null)
            _view.CreateLimitBreakView(isInitialReward, isInitialReward && isDropped)?.Initialize(owned);
    }
}

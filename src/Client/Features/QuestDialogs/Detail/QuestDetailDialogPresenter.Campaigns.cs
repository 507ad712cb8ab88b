/*
 * Finds the open campaigns that apply to a quest, marks the reward icons they raise and hands the
 * campaigns to the button. It runs last in Initialize, because it needs the finished icons and
 * because initializing an icon hides its campaign badge again.
 */
using Tarvo.Model.Shared;

namespace Tarvo.Presenter.Shared;

// Campaigns raise the rewards of hard quests. The affected rewards are marked, and the button lists the campaigns.
partial class QuestDetailDialogPresenter
{
    void SetCampaign(
        QuestMaster quest,
        QuestGroupMaster? group,
        IReadOnlyList<(QuestReward Reward, QuestDetailRewardIconPresenter Icon)> icons
    )
    {
        bool Matches(CampaignContentMaster content) => content.Raises(group?.CategoryCode, quest);

        CampaignMaster[] campaigns =
        [
            .. _campaignMasterModel
                .GetNowOpenCampaignMasters()
                .Where(campaign => _campaignMasterModel.HasMatchingContent(campaign, Matches)),
        ];
        var affecting = new HashSet<CampaignMaster>();

        // Answers whether a campaign raises this kind of item, and also records those campaigns in
        // affecting. One and the same content must match the quest and name the kind; content
        // without KindAttributes raises nothing.
        bool Raises(ItemMaster.ITEM_KIND kind)
        {
            CampaignMaster[] raising =
            [
                .. campaigns.Where(campaign =>
                    _campaignMasterModel
                        .GetCampaignContentsMastersByCampaignCode(campaign.Code)
                        .Any(content => Matches(content) && content.KindAttributes?.Contains((int)kind) == true)
                ),
            ];
            affecting.UnionWith(raising);
            return raising.Length > 0;
        }

        foreach (var (reward, icon) in icons)
            if (reward is { MissionIndex: < 0, IsOnce: false, IsEventExtend: false })
                icon.ShowCampaignIcon(Raises(reward.Item.Kind));
        // Player experience has no icon here, so the answer is dropped and the call serves only to
        // fill affecting.
        if (_questMasterModel.GetPlayerExpByQuestCode(quest.Code) >= 1)
            Raises(ItemMaster.ITEM_KIND.PlayerExp);
        _view.CampaignButton.Initialize(_ => [.. campaigns.Where(campaign => affecting.Contains(campaign) && campaign.IsSession)]);
        _view.CampaignButton.SetDisableButton(true);
    }
}

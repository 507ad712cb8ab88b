/*
 * Recounts claimable missions from the shared _missions list and pushes the results to
 * _notificationModel and _battlePassModel. UpdateMissions gathers the badge kinds of the changed
 * records through GetRewardBadgeKind and hands them to UpdateBadges, which recounts those kinds
 * over the full list. MissionsAreReady joins the same path with records built on the client.
 * Masters must be set and the category lookup rebuilt before counting, as the filters read both.
 */
using static Tarvo.Data.Enum.Shared.MissionEnum;

namespace Tarvo.Model;

/// <summary>Counts the unclaimed rewards, for the badges of the screens that lead to them.</summary>
partial class MissionModel
{
    [Inject]
    readonly NotificationModel _notificationModel;

    [Inject]
    readonly BattlePassModel _battlePassModel;

    /// <summary>Counts the given kinds of rewards again.</summary>
    public void UpdateBadges(REWARD_BADGE_KIND badgeKind)
    {
        if (badgeKind.HasFlag(REWARD_BADGE_KIND.Reward))
        {
            // When no seal category is current this is null, and no seal mission counts. Otherwise
            // ready seals of other categories stay out of the total.
            var seals = GetActiveSealMissionCategoryMaster();
            _notificationModel.SetMissionRewardReceivableCount(
                _missions.Count(mission =>
                    IsReady(mission)
                    && GetRewardBadgeKind(mission) == REWARD_BADGE_KIND.Reward
                    && (mission.MissionCategoryMaster?.Kind != CATEGORY_KIND.Seal || mission.MissionCategoryMaster == seals)
                )
            );
        }
        if (badgeKind.HasFlag(REWARD_BADGE_KIND.CollectionReward))
            _notificationModel.SetCollectionRewardReceivableCount(
                _missions.Count(mission => mission is { IsCollection: true, Cleared: true, Completed: false })
            );
        // Looks at one panel per active group, so a ready mission in another panel of the group
        // doesn't light the badge.
        if (badgeKind.HasFlag(REWARD_BADGE_KIND.PanelMissionAchieve))
            _notificationModel.SetPanelMissionAchieve(GetActiveMissionPanelGroupMasters().Any(group => HasReadyPanel(group.Code)));
        if (badgeKind.HasFlag(REWARD_BADGE_KIND.BattlePassMissionAchieve))
            _battlePassModel.SetMissionRewardReceivableCount(Ready(CATEGORY_KIND.BattlePass), false);
        if (badgeKind.HasFlag(REWARD_BADGE_KIND.EventBattlePassMissionAchieve))
            _battlePassModel.SetMissionRewardReceivableCount(Ready(CATEGORY_KIND.EventBattlePass), true);
    }

    /// <summary>Marks the missions as cleared, as on the server, so that later counts include them.</summary>
    public void MissionsAreReady(IReadOnlyList<string> missionCodes)
    {
        // Nothing counts before the master tables are loaded, and after that the whole list is fetched.
        if (_missionMasterModel.CategoryMasters.Count == 0)
            return;
        // Each record replaces the known one with the same code. KindAmount comes from the master
        // row, or is 0 for an unknown code.
        UpdateMissions([
            .. missionCodes.Select(code => new MissionDTO(code)
            {
                KindAmount = _missionMasterModel.GetMissionMaster(code)?.KindAmount ?? 0,
                Cleared = true,
            }),
        ]);
        _battlePassModel.SetBadge(isEvent: false);
    }

    public void PresentsWait(int count) => _notificationModel.SetPresentBoxCount(count);

    /// <summary>The category code of each mission with an unclaimed reward.</summary>
    public IReadOnlyList<string> GetClearedMissionCategoryCodes() =>
        [.. _missions.Where(IsReady).Select(mission => mission.MissionMaster?.CategoryCode).OfType<string>()];

    int Ready(CATEGORY_KIND kind) => _missions.Count(mission => mission.MissionCategoryMaster?.Kind == kind && IsReady(mission));

    /// <summary>
    /// The lookup gives an empty sequence for a category without records, so such a panel isn't
    /// ready.
    /// </summary>
    bool HasReadyPanel(string groupCode) =>
        GetActivePanelMissionCategoryMasterByGroupCode(groupCode) is { } panel && _missionsWithCategoryCode[panel.Code].Any(IsReady);

    /// <summary>
    /// Cleared opens the claim and Completed ends it, so a mission counts between the two unless it
    /// expires.
    /// </summary>
    static bool IsReady(MissionDTO mission) => mission is { Cleared: true, Completed: false, Expired: false };

    /// <summary>
    /// Without a category master the kind falls back to Reward, as it does for seals, so
    /// UpdateMissions sets the master before asking.
    /// </summary>
    static REWARD_BADGE_KIND GetRewardBadgeKind(MissionDTO mission) =>
        mission.MissionCategoryMaster?.Kind switch
        {
            CATEGORY_KIND.PanelMission => REWARD_BADGE_KIND.PanelMissionAchieve,
            CATEGORY_KIND.Collection => REWARD_BADGE_KIND.CollectionReward,
            CATEGORY_KIND.BattlePass => REWARD_BADGE_KIND.BattlePassMissionAchieve,
            CATEGORY_KIND.EventBattlePass => REWARD_BADGE_KIND.EventBattlePassMissionAchieve,
            _ => REWARD_BADGE_KIND.Reward,
        };
}

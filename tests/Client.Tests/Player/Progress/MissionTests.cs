/*
 * Checks how MissionModel files missions under badges, opens categories in turn and handles
 * answers of the server, and how the album uses the same missions. Tests load Masters, pass
 * missions built by Ready and Taken to UpdateMissions or let them come with an answer, and then
 * read the models. An update of missions spreads to NotificationModel and BattlePassModel, so the
 * checks look there too.
 */
using Tarvo.Data.DTO;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Player;

public sealed class MissionTests : ProgressTest
{
    /// <summary>
    /// "seal2" requires "seal1", and the panels follow display_order, not their order in the table:
    /// panel 2 is listed first but opens second. The album mission A3 and the group "old panels"
    /// have already ended and must not show up.
    /// </summary>
    const string Masters = """
        {
          "mission_category_masters": [
            { "code": "daily", "kind": 0 },
            { "code": "seal1", "kind": 4 },
            { "code": "seal2", "kind": 4, "require_category_code": "seal1" },
            { "code": "panel1", "kind": 7 },
            { "code": "panel2", "kind": 7 },
            { "code": "pass", "kind": 98 },
            { "code": "album", "kind": 100 }
          ],
          "mission_masters": [
            { "code": "D1", "category_code": "daily" },
            { "code": "D2", "category_code": "daily" },
            { "code": "S1", "category_code": "seal1" },
            { "code": "S2", "category_code": "seal2" },
            { "code": "P1", "category_code": "panel1", "kind": 100 },
            { "code": "P2", "category_code": "panel2", "kind": 100 },
            { "code": "B1", "category_code": "pass" },
            { "code": "A1", "category_code": "album", "group_code": "1", "sort_order": 1 },
            { "code": "A2", "category_code": "album", "group_code": "1", "sort_order": 2 },
            { "code": "A3", "category_code": "album", "group_code": "2", "end_at": "2031-01-01 00:00:00" }
          ],
          "mission_panel_group_masters": [{ "code": "panels" }, { "code": "old panels", "end_at": "2031-01-01 00:00:00" }],
          "mission_panel_masters": [
            { "code": "2", "group_code": "panels", "display_order": 2, "mission_category_code": "panel2" },
            { "code": "1", "group_code": "panels", "display_order": 1, "mission_category_code": "panel1" }
          ]
        }
        """;

    /// <summary>
    /// The goal is reached but the reward not yet taken, which is what badges count.
    /// </summary>
    static MissionDTO Ready(string code) => new(code) { Cleared = true };

    /// <summary>
    /// The reward has been taken too, so the mission no longer counts and the category or panel
    /// after it can open.
    /// </summary>
    static MissionDTO Taken(string code) => new(code) { Cleared = true, Completed = true };

    [Fact]
    public void Each_reward_counts_on_the_badge_that_leads_to_it()
    {
        Tables(Masters);
        var missions = Get<MissionModel>();
        var badges = Get<NotificationModel>();

        // D1 and S1 make the 2 on the general badge, A1 counts for the album and B1 for the battle
        // pass.
        missions.UpdateMissions([Ready("D1"), Ready("B1"), Ready("A1"), Ready("S1"), Ready("S2"), Ready("P2")]);

        // Neither the second seal category nor the second panel is open yet.
        Assert.Equal((2, 1, false), (badges.AchievementCount, badges.CollectionAchieve, badges.PanelMissionAchieved));
        Assert.Equal(1, Get<BattlePassModel>().MissionRewardReceivableCount);

        // Taking S1 and P1 opens the second seal category and the second panel, so S2 and P2 now
        // count. D1 drops out because it has expired, which leaves S2 as the only one on the
        // general badge.
        missions.UpdateMissions([Taken("S1"), Taken("P1"), new("D1") { Cleared = true, Expired = true }]);
        Assert.Equal((1, true), (badges.AchievementCount, badges.PanelMissionAchieved));
        Assert.Equal("seal2", missions.GetActiveSealMissionCategoryMaster()!.Code);

        missions.UpdateMissions([Taken("S2"), Taken("P2")]);
        Assert.Null(missions.GetActiveSealMissionCategoryMaster());
        // The group still names its last panel when all are done, but it is no longer among the
        // active groups.
        Assert.Equal("panel2", missions.GetActivePanelMissionCategoryMasterByGroupCode("panels")!.Code);
        Assert.Empty(missions.GetActiveMissionPanelGroupMasters());
        // Only categories with a reward still to be taken are listed: B1 and A1 are waiting, while
        // the seals and panels have been taken and D1 has expired.
        Assert.Equal(["pass", "album"], missions.GetClearedMissionCategoryCodes());
    }

    [Fact]
    public void Fetching_missions_adds_those_that_the_server_has_not_reported()
    {
        Tables(Masters);
        var missions = Get<MissionModel>();
        missions.UpdateMissions([Taken("D1")]);

        // D2 was never reported and is made from the tables. D1 is left out because its reward has
        // been taken; true brings such missions in.
        Assert.Equal(["D2"], missions.GetMissionList(["D1", "D2"], false).Select(mission => mission.MissionCode));
        Assert.Equal(["D1", "D2"], missions.GetMissionList(["D1", "D2"], true).Select(mission => mission.MissionCode));
        // The mission that was added stays in the model, so reading the list also changes
        // Missions.
        Assert.Equal(["D1", "D2"], missions.Missions.Select(mission => mission.MissionCode));
    }

    [Fact]
    public void An_answer_without_missions_raises_no_event()
    {
        Tables(Masters);
        // Comes before Count, so that its own event isn't counted.
        Get<MissionModel>().UpdateMissions([Ready("D1")]);
        var changes = Count(Get<MissionModel>().ServerChangedObservable);

        Get<MissionModel>().UpdateMissions([]);

        Assert.Equal((0, 1), (changes(), Get<NotificationModel>().AchievementCount));
    }

    /// <summary>A second tap on the button mustn't send another request.</summary>
    [Fact]
    public void A_reward_is_taken_once()
    {
        Tables(Masters);
        // The answer below has no battle passes. This one must survive it.
        Get<BattlePassModel>().SetBattlePassAtLogin([new() { BattlePassCode = "P" }], []);
        Server.Answers["missions/complete"] = """
            { "user_data": { "missions": [{ "mission_code": "D1", "cleared": true, "completed": true }], "gem": { "free": 11, "paid": 0 } } }
            """;

        // Left running on purpose: the second call comes while the first is still waiting, and
        // must return null without sending anything.
        var first = Get<MissionModel>().MissionComplete("D1");
        Assert.Null(Call(Get<MissionModel>().MissionComplete("D1")));
        Assert.NotNull(Call(first));

        Assert.Single(Server.Requests);
        Assert.True(Get<MissionModel>().Missions[0].Completed);
        Assert.Equal(11, Get<PlayerDataModel>().Gem.Free);
        Assert.Single(Get<BattlePassModel>().BattlePasses);
        // The source of a level-up is noted even though this answer brings no new level.
        Assert.Equal(BattlePassModel.TRIGGER_KIND.MissionComplete, Get<BattlePassModel>().LevelUpTrigger);
    }

    [Fact]
    public void The_album_shows_the_next_mission_of_each_group()
    {
        Tables(Masters);
        // Level 3 differs from the 4 in the answer, so the first fetch is a change and the second,
        // with the same answer, is not.
        Get<CollectionBookModel>().UpdateData(new() { Id = 1, Level = 3 }, false);
        Server.Answers["collection_book"] = """
            { "user_data": { "collection_book": { "id": 1, "level": 4 }, "missions": [{ "mission_code": "A1", "cleared": true, "completed": true }] } }
            """;
        // Registered after UpdateData, so that only the fetches count.
        var units = Count(Get<UnitModel>().UpdateStatusObservable);

        Call(Get<CollectionBookModel>().GetCollectionBook());
        Call(Get<CollectionBookModel>().GetCollectionBook());

        // The answer reports A1 alone. A2 follows it in group 1 by sort_order and comes from the
        // tables, and A1 stays in the list though its reward has been taken.
        Assert.Equal(["A1", "A2"], Get<CollectionBookModel>().CollectionMissions.Select(mission => mission.MissionCode));
        Assert.Equal(4, Get<CollectionBookModel>().Collection.Level);
        // Only the album that had changed made the units recalculate.
        Assert.Equal(1, units());

        // An answer without the album doesn't remove it.
        Server.Answers["collection_book"] = """{"user_data":{}}""";
        Call(Get<CollectionBookModel>().GetCollectionBook());
        Assert.Equal(4, Get<CollectionBookModel>().Collection.Level);
    }
}

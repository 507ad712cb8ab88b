/*
 * Puts single badges on an otherwise empty button and checks what they show for given master
 * tables and player data. A test loads its tables with Tables, has CreateMasterDic build the
 * lookups where quests are involved, and fills the models before it creates a badge. Badge leaves
 * the badge in the scene, to watch it follow later changes; MarkOf reads it once and removes it.
 * Mark reads the texts of the whole game, so only one badge with a text may be present at a time.
 * Marks without a text are checked by their active child objects.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Player;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Presenter;
using Tarvo.Shared;
using Tarvo.View;
using static Tarvo.Presenter.BadgePresenter;

namespace Tarvo.Client.Tests.Frame;

/// <summary>Each badge on a button, with data as the server sends it. It is Wednesday noon.</summary>
public sealed class BadgeTests : ProgressTest
{
    BadgePresenter Badge(BadgeType type, string code = "")
    {
        // The scene's frame is built only once per test, so a test can call this repeatedly.
        if (Game.Stage.Scenes.Active.FindAny<DialogManager>() is null)
            SceneSkeleton.BuildEmpty(Game.Stage.Scenes.Active);
        var badge = new BadgePresenter(type, code);
        // The button's own label is empty, so any text found later comes from the badge.
        Game.Stage.Scenes.Find("UICanvas")!.Put(Ui.Secondary("").Marked(badge));
        Game.Step(2);
        return badge;
    }

    /// <summary>The badge's text; empty for none.</summary>
    string Mark()
    {
        Game.Step();
        // Joining the texts makes a leftover badge visible: two marks would read "!|!" and fail
        // the comparison.
        return string.Join("|", Game.Texts());
    }

    string MarkOf(BadgeType type, string code = "")
    {
        var badge = Badge(type, code);
        var mark = Mark();
        // Removed, with a frame to take effect, so that the next reading does not include this
        // badge.
        badge.Object.Destroy();
        Game.Step();
        return mark;
    }

    [Fact]
    public void A_count_follows_the_player_while_the_badge_is_enabled()
    {
        var badge = Badge(BadgeType.Home_PresentBox);
        // A count of zero shows no mark at all, not a "0".
        Assert.Equal("", Mark());
        var presents = Get<NotificationModel>();
        presents.SetPresentBoxCount(12);
        Assert.Equal("12", Mark());
        // The count changes while the badge is inactive. Once active again it must show the
        // present 3, not the 12 it showed before.
        badge.Object.Active = false;
        presents.SetPresentBoxCount(3);
        badge.Object.Active = true;
        Assert.Equal("3", Mark());
        // After the change of type the badge must no longer listen to the present box: the 4 stays
        // unseen, and only the panel mission brings a mark.
        badge.Initialize(BadgeType.Home_PanelMission, "");
        presents.SetPresentBoxCount(4);
        Assert.Equal("", Mark());
        presents.SetPanelMissionAchieve(true);
        Assert.Equal("!", Mark());
        badge.Object.Destroy();
        Game.Step();
        // Nothing is asserted here: the change must simply not fail on the destroyed badge.
        presents.SetPanelMissionAchieve(false);
    }

    /// <summary>
    /// Q1 to Q5 share the three missions of group M, so G12 has 4 × 3 = 12 stars and G3 has 3. The
    /// groups D and L have no row of their own; their quests are only looked at through quest
    /// icons. The event category also holds a group that is already over and has no quests, which
    /// must not disturb the result for G3.
    /// </summary>
    const string Quests = """
        {
          "quest_category_masters": [{ "code": "main", "category": 0 }, { "code": "event", "category": 2 }],
          "quest_group_masters": [
            { "code": "G12", "category_code": "main" },
            { "code": "G3", "category_code": "event" },
            { "code": "over", "category_code": "event", "end_at": "2031-05-01 00:00:00" }
          ],
          "quest_masters": [
            { "code": "Q1", "quest_group_code": "G12", "mission_group_code": "M" },
            { "code": "Q2", "quest_group_code": "G12", "mission_group_code": "M" },
            { "code": "Q3", "quest_group_code": "G12", "mission_group_code": "M" },
            { "code": "Q4", "quest_group_code": "G12", "mission_group_code": "M" },
            { "code": "Q5", "quest_group_code": "G3", "mission_group_code": "M" },
            { "code": "daily", "quest_group_code": "D", "try_limit_kind": 1, "try_limit_count": 3 },
            { "code": "clouded", "quest_group_code": "D", "try_limit_kind": 1, "try_limit_count": 3, "release_condition_codes": "keepsakes" },
            { "code": "locked", "quest_group_code": "L", "quest_type": 1, "release_quest_code": "Q1" }
          ],
          "quest_release_condition_masters": [{ "code": "keepsakes", "kind": 1, "kind_code": "keepsake", "kind_value": 3 }],
          "quest_mission_masters": [
            { "code": "1", "mission_group_code": "M" },
            { "code": "2", "mission_group_code": "M" },
            { "code": "3", "mission_group_code": "M" }
          ],
          "quest_group_achievement_masters": [
            { "code": "A1", "quest_group_code": "G12", "progress": 1 },
            { "code": "A2", "quest_group_code": "G12", "progress": 2 },
            { "code": "A3", "quest_group_code": "G12", "progress": 3 },
            { "code": "B1", "quest_group_code": "G3", "progress": 1 },
            { "code": "B2", "quest_group_code": "G3", "progress": 2 }
          ]
        }
        """;

    /// <summary>Of twelve stars, every four fill a box. Of three stars, the first fills one box, and all three the last.</summary>
    [Theory]
    [InlineData("G12", 3, "", "")]
    [InlineData("G12", 4, "", "!")]
    [InlineData("G12", 7, "A1", "")]
    [InlineData("G12", 8, "A1", "!")]
    [InlineData("G12", 12, "A3", "")]
    [InlineData("G3", 0, "", "")]
    [InlineData("G3", 1, "", "!")]
    [InlineData("G3", 2, "B1", "")]
    [InlineData("G3", 3, "B1", "!")]
    public void A_treasure_waits_when_enough_stars_are_won(string group, int stars, string received, string mark)
    {
        Tables(Quests);
        // Must follow Tables, because the lookups are built from the rows loaded there.
        Get<MastersAggregationModel>().CreateMasterDic();
        var quests = group == "G12" ? new[] { "Q1", "Q2", "Q3", "Q4" } : ["Q5"];
        // Hands out the stars quest by quest, at most three each: 7 stars become 3, 3, 1 and 0.
        // Every quest counts as cleared once, even one without stars.
        Get<QuestModel>()
            .SetQuestsAtLogin([
                .. quests.Select(
                    (code, i) =>
                        new QuestDTO
                        {
                            QuestCode = code,
                            TotalClearCount = 1,
                            CompleteMissionCodes = [.. Enumerable.Range(1, Math.Clamp(stars - i * 3, 0, 3)).Select(n => $"{n}")],
                        }
                ),
            ]);
        // Names only the latest box received, and the boxes before it count as received too: with
        // A3 nothing is left at 12 stars.
        if (received.Length > 0)
            Get<QuestGroupAchievementModel>()
                .SetQuestGroupAchievementsAtLogin([new() { QuestGroupCode = group, LatestReceivedAchievementCode = received }]);
        // With A1 received, the next box of G12 needs 8 stars, so 7 give no mark and 8 do. The
        // badge is asked about the category, not about the group.
        Assert.Equal(mark, MarkOf(BadgeType.Quest_Category, group == "G12" ? "main" : "event"));
    }

    [Fact]
    public void Quests_wait_while_they_can_be_played()
    {
        Tables(Quests);
        Get<MastersAggregationModel>().CreateMasterDic();
        var quests = Get<QuestModel>();
        // The player has no record of this quest yet, so all three tries of the day are left.
        Assert.Equal("!", MarkOf(BadgeType.QuestMap_QuestIcon, "daily"));
        // The three clears of today use up the limit of 3. The total of 9 plays no part in it.
        quests.SetQuestsAtLogin([
            new()
            {
                QuestCode = "daily",
                TotalClearCount = 9,
                DailyClearCount = 3,
            },
        ]);
        Assert.Equal("", MarkOf(BadgeType.QuestMap_QuestIcon, "daily"));
        // It has its tries left, but its condition asks for three keepsakes and the player has
        // none.
        Assert.Equal("", MarkOf(BadgeType.QuestMap_QuestIcon, "clouded"));
        Get<ItemModel>().SetItemsAtLogin([new() { ItemCode = "keepsake", Quantity = 3 }]);
        Assert.Equal("!", MarkOf(BadgeType.QuestMap_QuestIcon, "clouded"));
        Assert.Equal("", MarkOf(BadgeType.QuestMap_QuestIcon, "locked"));
        // This badge stays in place while Q1 is cleared, so the mark must appear through the
        // update and not through a new badge.
        Badge(BadgeType.QuestMap_QuestIcon, "locked");
        quests.UpdateQuests([new() { QuestCode = "Q1", TotalClearCount = 1 }]);
        Assert.Equal("!", Mark());
    }

    [Theory]
    [InlineData(99, "", "")]
    [InlineData(100, "", "!")]
    [InlineData(250, "S1", "!")]
    [InlineData(250, "S2", "")]
    public void The_highest_step_reached_decides_about_rewards_for_points(int points, string received, string mark)
    {
        // The steps lie at 100 and 200 points, with the higher one listed first, so the result may
        // not depend on the order of the rows. At 250 points S2 is the highest step reached:
        // having received only S1 leaves a mark, while S2 alone clears it, although S1 is not
        // listed as received.
        Tables(
            """
            {
              "event_masters": [{ "code": "E" }],
              "event_section_masters": [{ "code": "1", "event_code": "E", "kind": 0, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }],
              "event_contents_masters": [{ "code": "1", "event_code": "E", "kind": 3, "kind_code": "K" }],
              "contents_point_masters": [{ "code": "P", "kind_code": "K" }],
              "contents_point_item_masters": [
                { "code": "S2", "contents_point_code": "P", "value": 200 },
                { "code": "S1", "contents_point_code": "P", "value": 100 }
              ]
            }
            """
        );
        Get<ContentsPointModel>().SetContentsPoints([new() { ContentsPointCode = "P", Value = points }], false);
        Get<ContentsPointModel>().SetContentsPointRewards([new() { ContentsPointItemCode = received }], false);
        Assert.Equal(mark, MarkOf(BadgeType.Event_NotReceivedReward, "E"));
    }

    [Theory]
    [InlineData("event", "")]
    [InlineData("battle", "!")]
    public void The_battle_without_an_event_is_marked_for_its_own_rewards_alone(string points, string mark)
    {
        // The event and the regular battle each have points and a step at 100, and the player
        // reaches just one of them. The badge is asked about R, so the event's points must not
        // mark it although the event is running.
        Tables(
            """
            {
              "event_masters": [{ "code": "E" }],
              "event_section_masters": [{ "code": "1", "event_code": "E", "kind": 0, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }],
              "event_contents_masters": [{ "code": "1", "event_code": "E", "kind": 3, "kind_code": "event" }],
              "regular_masters": [{ "code": "R", "kind": 2 }],
              "regular_section_masters": [{ "code": "1", "regular_code": "R", "kind": 0, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }],
              "regular_contents_masters": [{ "code": "1", "regular_code": "R", "kind": 3, "kind_code": "battle" }],
              "contents_point_masters": [{ "code": "event" }, { "code": "battle" }],
              "contents_point_item_masters": [
                { "code": "S1", "contents_point_code": "event", "value": 100 },
                { "code": "S2", "contents_point_code": "battle", "value": 100 }
              ]
            }
            """
        );
        Get<ContentsPointModel>().SetContentsPoints([new() { ContentsPointCode = points, Value = 100 }], false);
        Assert.Equal(mark, MarkOf(BadgeType.AllOutBattle_NotReceivedReward, "R"));
    }

    [Theory]
    [InlineData("2031-05-17 04:00:00", "")]
    [InlineData("2031-05-10 04:00:00", "!")]
    public void A_list_is_marked_for_a_quest_of_certain_days_only_while_it_is_open(string begin, string mark)
    {
        // With two dollar signs only {{begin}} is filled in, and the single braces remain JSON. On
        // Wednesday 14 May, a quest that begins on the 17th is still closed and one that began on
        // the 10th is open.
        Tables(
            $$"""
            {
              "quest_category_masters": [{ "code": "C", "category": 2 }],
              "quest_group_masters": [{ "code": "G", "category_code": "C" }],
              "quest_masters": [
                { "code": "Q", "quest_group_code": "G", "beginning_at": "{{begin}}", "end_at": "2031-06-01 04:00:00" }
              ]
            }
            """
        );
        Get<MastersAggregationModel>().CreateMasterDic();
        Assert.Equal(mark, MarkOf(BadgeType.QuestGroup_QuestNotClear, "G"));
    }

    /// <summary>
    /// Both quests allow three tries a day, but the second waits for a quest that is never won. Its
    /// unused tries must not keep the mark alive once those of Q are spent.
    /// </summary>
    const string Challenges = """
        {
          "event_masters": [{ "code": "E" }],
          "event_section_masters": [{ "code": "1", "event_code": "E", "kind": 0, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }],
          "event_contents_masters": [{ "code": "1", "event_code": "E", "kind": 1, "kind_code": "G" }],
          "quest_category_masters": [{ "code": "event", "category": 2 }],
          "quest_group_masters": [{ "code": "G", "category_code": "event" }],
          "quest_masters": [
            { "code": "Q", "quest_group_code": "G", "quest_type": 4, "try_limit_kind": 1, "try_limit_count": 3 },
            { "code": "locked", "quest_group_code": "G", "release_quest_code": "never won", "quest_type": 4, "try_limit_kind": 1, "try_limit_count": 3 }
          ]
        }
        """;

    [Theory]
    [InlineData(BadgeType.Event_ChalengeQuest, "E", 2, true)]
    [InlineData(BadgeType.Event_ChalengeQuest, "E", 3, false)]
    [InlineData(BadgeType.Event_ChalengeQuest, "other", 0, false)]
    [InlineData(BadgeType.Event_EXChalengeQuest, "", 2, true)]
    [InlineData(BadgeType.Event_EXChalengeQuest, "", 3, false)]
    [InlineData(BadgeType.EventMap_EXDaily, "Q", 2, true)]
    [InlineData(BadgeType.EventMap_EXDaily, "Q", 3, false)]
    [InlineData(BadgeType.Gacha_TabButton, "", 0, false)]
    public void A_challenge_waits_until_the_days_tries_are_used(BadgeType type, string code, int today, bool waits)
    {
        Tables(Challenges);
        Get<MastersAggregationModel>().CreateMasterDic();
        // With 2 of 3 tries used one is left, and the badge waits; with 3 it does not. The total
        // of 9 clears is above the limit in both cases and must not count.
        Get<QuestModel>()
            .SetQuestsAtLogin([
                new()
                {
                    QuestCode = "Q",
                    TotalClearCount = 9,
                    DailyClearCount = today,
                },
            ]);
        // Asks for an active child object, as this mark is not told by a text.
        Assert.Equal(waits, Badge(type, code).Object.Children.Any(mark => mark.ActiveSelf));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(3, false)]
    public void An_adventure_waits_for_what_its_last_open_stage_has_today(int today, bool waits)
    {
        // The quests before and after Q have all their tries left. When Q's three are used up the
        // badge must still go out, so neither the stage left behind nor the one not yet open may
        // count. The event's contents name just the first group; the others belong to the same
        // category and follow by sort order.
        Tables(
            """
            {
              "event_masters": [{ "code": "E" }],
              "event_section_masters": [{ "code": "1", "event_code": "E", "kind": 0, "beginning_at": "2031-05-01 00:00:00", "end_at": "2031-06-01 00:00:00" }],
              "event_contents_masters": [{ "code": "1", "event_code": "E", "kind": 1, "kind_code": "first" }],
              "quest_category_masters": [{ "code": "event", "category": 2 }],
              "quest_group_masters": [
                { "code": "first", "category_code": "event", "sort_order": 1 },
                { "code": "second", "category_code": "event", "sort_order": 2 },
                { "code": "third", "category_code": "event", "sort_order": 3 }
              ],
              "quest_masters": [
                { "code": "left behind", "quest_group_code": "first", "try_limit_kind": 1, "try_limit_count": 3 },
                { "code": "Q", "quest_group_code": "second", "try_limit_kind": 1, "try_limit_count": 3 },
                { "code": "not yet open", "quest_group_code": "third", "try_limit_kind": 1, "try_limit_count": 3 }
              ]
            }
            """
        );
        Get<MastersAggregationModel>().CreateMasterDic();
        Get<QuestModel>()
            .SetQuestsAtLogin([
                new()
                {
                    QuestCode = "Q",
                    TotalClearCount = 9,
                    DailyClearCount = today,
                },
            ]);
        Assert.Equal(waits, Badge(BadgeType.Event_EXChalengeQuest, "E").Object.Children.Any(mark => mark.ActiveSelf));
    }

    [Fact]
    public void A_unit_never_looked_at_is_new_and_the_home_screen_says_so()
    {
        Get<UnitModel>().SetUnitsAtLogin([new() { Id = 1, UnitCode = "U1" }]);
        Assert.Equal("NEW", MarkOf(BadgeType.Unit_UnitIcon, "U1"));
        // The list's badge stays in the scene while the unit is recorded as seen, so it must drop
        // its mark without being built again.
        Badge(BadgeType.Unit_List);
        Assert.Equal("NEW", Mark());
        Get<BadgesSaveModel>().AddUnitCode("U1");
        Assert.Equal("", Mark());
    }

    [Theory]
    [InlineData("open", "!")]
    [InlineData("over", "")]
    public void A_free_draw_waits_while_its_gacha_is_on_offer(string gacha, string mark)
    {
        var masters = Get<GachaMasterModel>();
        masters.MastersSetup<GachaMaster>([new() { Code = "open", GachaTabCode = "tab" }]);
        // A first draw that costs 0 is the free one. The button belongs to the gacha under test,
        // and "over" has no row among the gachas, so its free draw must not be announced.
        masters.MastersSetup<GachaButtonMaster>([
            new()
            {
                Code = "x1",
                GachaCode = gacha,
                FirstRequires = [new() { ItemAmount = 0 }],
            },
        ]);
        // The gacha counts as seen, which leaves the free draw as the reason for a mark.
        Get<BadgesSaveModel>().AddGachaCode("open");
        Assert.Equal(mark, MarkOf(BadgeType.Home_Gacha));
    }

    [Fact]
    public void No_type_fails_without_data()
    {
        // Goes through the enum itself, so a type added later is covered too. No tables are
        // loaded, and each badge must cope with finding nothing.
        foreach (var type in Enum.GetValues<BadgeType>())
            MarkOf(type);
        // An exception that is caught and logged during a frame would not fail the test by itself,
        // so the error lines are searched for one.
        Assert.DoesNotContain(Game.LinesOf(LogLevel.Error), line => line.Contains("Exception"));
    }
}

/*
 * Checks master rows for quests, events, missions, towers, story effects, journeys and mini games:
 * which keys they read, how their dates and lists are derived, and when they count as open. Rows
 * are read from short JSON texts or built with new, then asked for derived values at fixed times.
 * Dates in the data carry an offset, but the expected values use the clock time as written. The
 * journey test also needs a World, which collects the logged errors.
 */
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using static Tarvo.Data.Master.StorySceneEffectMaster;

namespace Tarvo.Data.Tests;

public class ContentRowsTests
{
    [Fact]
    public void Every_key_of_a_quest_is_read_and_written_back()
    {
        // The line breaks are removed because the written form is a single line, and the
        // comparison below is exact. The keys must therefore stand in the order in which the row
        // declares them; a property added or moved in the row needs the same change here.
        var quest = """
            {"id":7,"code":"q1","title":"t","quest_type":99,"enemy_type":1,"sort_order":3,"try_limit_kind":1,"try_limit_count":5,
            "skippable_kind":1,"skippable_count":2,"recommended_power":900,"map_object_name":"icon","map_display_name":"山",
            "description":"d","quest_group_code":"g","mission_group_code":"m","release_quest_code":"q0","bg_asset_name":"battle_bg",
            "bgm_name":"b","thumbnail_asset_name":"th","enemy_detail_asset_name":"e","enemy_group_codes":"e1,,e2",
            "beginning_at":"2024-05-01T04:00:00+09:00","end_at":"","is_ex":true,"is_sp":true,"is_displayed_when_available":true,
            "quest_level_type":1,"release_condition_codes":"c1,c2","rule_codes":""}
            """.Replace("\n", "");

        var row = RecordJson.Read<QuestMaster>(quest);

        Assert.Equal(quest, RecordJson.Write(row));
        // The empty piece in "e1,,e2" keeps its place, so positions in the list match the text,
        // while an entirely empty text gives no entries.
        Assert.Equal(["e1", "", "e2"], row.EnemyGroupCodes);
        Assert.Equal(["c1", "c2"], row.ReleaseConditionCodes);
        Assert.Empty(row.RuleCodes);
        // No key holds this name; the row derives it, with bg_asset_name being "battle_bg".
        Assert.Equal("detail_bg", row.DetailBgName);
        // The +09:00 offset is not applied, so 04:00 stays 04:00. An empty end becomes the latest
        // possible date.
        Assert.Equal((new DateTime(2024, 5, 1, 4, 0, 0), DateTime.MaxValue), (row.BeginningAt, row.EndAt));
    }

    /// <summary>
    /// Counted from 10:00 on 1 May, smaller units are dropped: 2 days 5 hours give 2 days, 3 hours
    /// 59 minutes give 3 hours. At the exact end the text is still 0 minutes; one second later it
    /// is empty.
    /// </summary>
    [Theory]
    [InlineData("2024-05-03T15:00:00+09:00", "2日")]
    [InlineData("2024-05-01T13:59:00+09:00", "3時間")]
    [InlineData("2024-05-01T10:00:59+09:00", "0分")]
    [InlineData("2024-05-01T10:00:00+09:00", "0分")]
    [InlineData("2024-05-01T09:59:59+09:00", "")]
    public void The_remaining_time_is_given_in_its_largest_whole_unit(string end, string text) =>
        Assert.Equal(text, new QuestGroupMaster { EndAtText = end }.GetRemainTimeText(new DateTime(2024, 5, 1, 10, 0, 0)));

    [Fact]
    public void An_empty_end_means_open_for_some_rows_and_over_for_others()
    {
        // The default differs by row type: MaxValue never ends, MinValue has already ended, and
        // null leaves the decision to the caller. Unifying these defaults would open or close rows
        // whose end is empty.
        Assert.Equal(DateTime.MaxValue, new EventContentsMaster().EndAtDateTime);
        Assert.Equal(DateTime.MaxValue, RecordJson.Read<MissionMaster>("{}").EndAt);
        Assert.Equal(DateTime.MinValue, new EventSectionMaster().EndAtDateTime);
        Assert.Equal(DateTime.MinValue, new RegularSectionMaster().EndAtDateTime);
        Assert.Equal(DateTime.MinValue, new BattlePassMaster().EndAtDateTime);
        Assert.Equal(DateTime.MinValue, new HomeButtonMaster().EndAtDateTime);
        Assert.Null(RecordJson.Read<TipsMaster>("{}").EndAt);
    }

    [Fact]
    public void Revised_status_needs_both_bounds()
    {
        var now = new DateTime(2024, 5, 1);
        Assert.False(Read("""{"beginning_at":"2024-04-01T00:00:00+09:00"}""").IsActive(now));
        Assert.False(Read("""{"end_at":"2024-06-01T00:00:00+09:00"}""").IsActive(now));
        // The end itself is still inside the period, as now equals end_at here.
        Assert.True(Read("""{"beginning_at":"2024-04-01T00:00:00+09:00","end_at":"2024-05-01T00:00:00+09:00"}""").IsActive(now));

        static QuestRevisedStatusMaster Read(string json) => RecordJson.Read<QuestRevisedStatusMaster>(json);
    }

    [Fact]
    public void A_towers_day_runs_from_four_to_four()
    {
        var tower = RecordJson.Read<TowerMaster>("""{"open_days":"6,0"}""");
        Assert.Equal("土・日", tower.OpenDaysString);
        // Monday 03:59 still counts as Sunday, day 0 in the list; at 04:00 Monday begins and the
        // tower closes.
        Assert.True(tower.IsTowerEnableNowTime(new DateTime(2024, 5, 6, 3, 59, 0)));
        Assert.False(tower.IsTowerEnableNowTime(new DateTime(2024, 5, 6, 4, 0, 0)));
        // Without open_days the tower is open on no day, and a day number above 6 already fails
        // while the row is read.
        Assert.False(RecordJson.Read<TowerMaster>("{}").IsTowerEnableNowTime(new DateTime(2024, 5, 5)));
        Assert.Throws<FormatException>(() => RecordJson.Read<TowerMaster>("""{"open_days":"7"}"""));
    }

    [Fact]
    public void Effect_tables_are_sent_in_tenths()
    {
        var table = RecordJson.Read<EventBattleEffectTableMaster>("""{"base_give_damage":15,"bonus_heal_ex":1}""");
        // The raw 15 is divided by ten. A nonzero damage or heal column marks the table as offense
        // or heal; with no defense column set, IsDefense stays false.
        Assert.Equal(1.5f, table.BaseGiveDamage);
        Assert.True(table.IsOffense && table.IsHeal && !table.IsDefense);
    }

    /// <summary>
    /// The value is split at colons into asset, x and y, and a missing coordinate is 0. Commands
    /// other than BattleEffect give an empty name and the zero position, whatever their value
    /// holds.
    /// </summary>
    [Theory]
    [InlineData(CommandKeyEnum.BattleEffect, "fx", "fx", 0, 0)]
    [InlineData(CommandKeyEnum.BattleEffect, "fx:1.5", "fx", 1.5f, 0)]
    [InlineData(CommandKeyEnum.BattleEffect, "fx:1.5:-2", "fx", 1.5f, -2)]
    [InlineData(CommandKeyEnum.Wait, "fx:1:2", "", 0, 0)]
    public void A_story_effect_names_its_asset_and_place(CommandKeyEnum key, string value, string asset, float x, float y) =>
        Assert.Equal((asset, new(x, y, 0)), new StorySceneEffectMaster(1, (int)key, value, 0).BattleEffectData);

    [Fact]
    public void An_invalid_date_closes_one_journey_and_no_mini_game()
    {
        // The world must exist before the row is read, because the errors are logged during
        // reading.
        using var world = new World();
        var journey = RecordJson.Read<JourneyMaster>("""{"beginning_at":"soon","end_at":"later"}""");
        // Unreadable dates don't throw here: both become MinValue, which puts the journey in the
        // past, and each one logs its own line.
        Assert.Equal((DateTime.MinValue, DateTime.MinValue), (journey.BeggingAt, journey.EndAt));
        Assert.Equal(
            [
                "Error: <color=\"yellow\">journey_master</color> の <color=\"yellow\"begging_at<color> のフォーマットが正しくありません soon",
                "Error: <color=\"yellow\">journey_master</color> の <color=\"yellow\"end_at<color> のフォーマットが正しくありません later",
            ],
            world.Lines
        );

        var game = RecordJson.Read<MiniGameMaster>("""{"display_at":"2024-05-01T00:00:00+09:00","end_at":"later"}""");
        var display = new DateTime(2024, 5, 1);
        // At the very moment of display_at the game is available and displayed, yet can't be
        // challenged. The unreadable end_at doesn't close it.
        Assert.True(game.IsAvailable(display) && game.IsDisplay(display) && !game.IsChallenge(display));
        // The document has no story code, so this one comes from the row itself.
        Assert.Equal("story_aob_0001_00", game.StartStoryCode);
    }
}

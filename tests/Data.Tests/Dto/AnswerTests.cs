/*
 * Checks the values that server answers and tutorial files derive after being read: parts that may
 * be absent, granted titles, asset folders, journey times, random numbers and dates. Each test
 * reads a small JSON text and compares the result. Much of it turns on telling an absent part from
 * an empty one.
 */
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests.Dto;

public sealed class AnswerTests
{
    [Fact]
    public void An_empty_answer_has_no_parts_and_changes_nothing()
    {
        var answer = RecordJson.Read<GachaDTOs>("{}");
        // Absent parts are null, while counts and plain lists fall back to 0 and empty.
        Assert.Null(answer.NotPreservationMaster);
        Assert.Null(answer.Gacha);
        Assert.Null(answer.GachaMasters);
        Assert.Equal(0, RecordJson.Read<EventDTOs>("{}").MissionRewardReceivableCount);
        Assert.Empty(RecordJson.Read<QuestDTOs>("{}").Quests);
    }

    [Fact]
    public void Tables_that_an_answer_leaves_out_stay_absent()
    {
        var answer = RecordJson.Read<StoryMasterDTOs>("""{"master":{"story_masters":[{"code":"s"}],"story_scene_masters":[]}}""");
        Assert.Equal("s", Assert.Single(answer.StoryMasters!).Code);
        // A table sent empty is an empty list and one left out is null, so callers must check for
        // null before using it.
        Assert.Empty(answer.StorySceneMasters!);
        Assert.Null(answer.StoryCategoryMasters);
    }

    [Fact]
    public void Granted_titles_are_those_of_the_reward()
    {
        var answer = RecordJson.Read<MissionCompleteResultDTO>(
            """{"user_data":{"titles":[{}],"missions":[{"cleared":true}]},"reward":{}}"""
        );
        // The title under user_data isn't counted because the reward names none; missions, by
        // contrast, are taken from user_data.
        Assert.Empty(answer.Titles);
        Assert.True(answer.CollectionMissions.Single().Cleared);
    }

    /// <summary>
    /// The folder joins version and hash, as in "/12_ab12". Version 0 gives no folder even when a
    /// hash is present.
    /// </summary>
    [Theory]
    [InlineData("""{"release_version":{"asset":12,"asset_hash":"ab12"}}""", "/12_ab12")]
    [InlineData("""{"release_version":{"asset":0,"asset_hash":"ab12"}}""", "")]
    [InlineData("{}", "")]
    public void Assets_have_a_folder_for_each_version(string json, string folder) =>
        Assert.Equal(folder, RecordJson.Read<AccessPointDTO>(json).AssetFolderName);

    /// <summary>
    /// The time left is in whole seconds, cut toward zero: half a second gives 0 though the journey
    /// isn't complete, and 1.9 seconds past the end gives -1. A journey that hasn't started has
    /// int.MaxValue left.
    /// </summary>
    [Theory]
    [InlineData("", "2024-05-01 11:00:00", false, int.MaxValue)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 10:59:59.5", false, 0)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 11:00:00", true, 0)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 11:00:01.9", true, -1)]
    public void A_journey_ends_after_its_minutes(string start, string now, bool complete, double left)
    {
        var journey = RecordJson.Read<JourneyDTO>($$"""{"start_time":"{{start}}"}""");
        // The duration, 60 minutes, comes from the master, so it must be set before the times are
        // asked for.
        journey.SetMasters(new JourneyMaster { Time = 60 }, [], null);
        var time = DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal((complete, left), (journey.IsComplete(time), journey.GetRemainTime(time)));
    }

    [Fact]
    public void The_mini_game_draws_what_its_seed_says()
    {
        var run = RecordJson.Read<MiniGameStartDTO>("""{"id":1,"random_seed":2463534242}""");
        // Each call advances the state, so the order of calls matters, while StartRandomSeed keeps
        // the first value. The seed is unsigned, as this one is above int.MaxValue.
        Assert.Equal([723471715u, 2497366906u, 2064144800u], [run.RandomValue(), run.RandomValue(), run.RandomValue()]);
        Assert.Equal(2463534242u, run.StartRandomSeed);
    }

    /// <summary>
    /// Only the form yyyyMMdd is understood; anything else gives year 1 instead of an exception.
    /// </summary>
    [Theory]
    [InlineData("20240501", 2024)]
    [InlineData("", 1)]
    [InlineData("2024-05-01", 1)]
    public void An_unreadable_date_is_the_earliest_one(string date, int year) =>
        Assert.Equal(year, RecordJson.Read<DairyRankingDTO>($$"""{"date":"{{date}}"}""").DateTime.Year);

    [Fact]
    public void A_missing_part_of_a_tutorial_file_equals_a_new_one()
    {
        // Equality goes by content: two blank files are equal, but an empty story table differs
        // from a missing one. Blank files of different types are not equal.
        Assert.Equal(new Scenario2TutorialData(), RecordJson.Read<Scenario2TutorialData>("{}"));
        Assert.NotEqual(new Scenario2TutorialData(), RecordJson.Read<Scenario2TutorialData>("""{"story_masters":[]}"""));
        Assert.False(new Scenario1TutorialData().Equals(new Scenario2TutorialData()));
    }
}

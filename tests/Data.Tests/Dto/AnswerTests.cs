using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;

namespace Tarvo.Data.Tests.Dto;

public sealed class AnswerTests
{
    [Fact]
    public void AnEmptyAnswerHasNoPartsAndChangesNothing()
    {
        var answer = RecordJson.Read<GachaDTOs>("{}");
        Assert.Null(answer.NotPreservationMaster);
        Assert.Null(answer.Gacha);
        Assert.Null(answer.GachaMasters);
        Assert.Equal(0, RecordJson.Read<EventDTOs>("{}").MissionRewardReceivableCount);
        Assert.Empty(RecordJson.Read<QuestDTOs>("{}").Quests);
    }

    [Fact]
    public void TablesThatAnAnswerLeavesOutStayAbsent()
    {
        var answer = RecordJson.Read<StoryMasterDTOs>("""{"master":{"story_masters":[{"code":"s"}],"story_scene_masters":[]}}""");
        Assert.Equal("s", Assert.Single(answer.StoryMasters!).Code);
        Assert.Empty(answer.StorySceneMasters!);
        Assert.Null(answer.StoryCategoryMasters);
    }

    [Fact]
    public void GrantedTitlesAreThoseOfTheReward()
    {
        var answer = RecordJson.Read<MissionCompleteResultDTO>(
            """{"user_data":{"titles":[{}],"missions":[{"cleared":true}]},"reward":{}}"""
        );
        Assert.Empty(answer.Titles);
        Assert.True(answer.CollectionMissions.Single().Cleared);
    }

    [Theory]
    [InlineData("""{"release_version":{"asset":12,"asset_hash":"ab12"}}""", "/12_ab12")]
    [InlineData("""{"release_version":{"asset":0,"asset_hash":"ab12"}}""", "")]
    [InlineData("{}", "")]
    public void AssetsHaveAFolderForEachVersion(string json, string folder) =>
        Assert.Equal(folder, RecordJson.Read<AccessPointDTO>(json).AssetFolderName);

    [Theory]
    [InlineData("", "2024-05-01 11:00:00", false, int.MaxValue)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 10:59:59.5", false, 0)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 11:00:00", true, 0)]
    [InlineData("2024-05-01T10:00:00+09:00", "2024-05-01 11:00:01.9", true, -1)]
    public void AJourneyEndsAfterItsMinutes(string start, string now, bool complete, double left)
    {
        var journey = RecordJson.Read<JourneyDTO>($$"""{"start_time":"{{start}}"}""");
        journey.SetMasters(new JourneyMaster { Time = 60 }, [], null);
        var time = DateTime.Parse(now, System.Globalization.CultureInfo.InvariantCulture);
        Assert.Equal((complete, left), (journey.IsComplete(time), journey.GetRemainTime(time)));
    }

    [Fact]
    public void TheMiniGameDrawsWhatItsSeedSays()
    {
        var run = RecordJson.Read<MiniGameStartDTO>("""{"id":1,"random_seed":2463534242}""");
        Assert.Equal([723471715u, 2497366906u, 2064144800u], [run.RandomValue(), run.RandomValue(), run.RandomValue()]);
        Assert.Equal(2463534242u, run.StartRandomSeed);
    }

    [Theory]
    [InlineData("20240501", 2024)]
    [InlineData("", 1)]
    [InlineData("2024-05-01", 1)]
    public void AnUnreadableDayIsTheEarliest(string date, int year) =>
        Assert.Equal(year, RecordJson.Read<DairyRankingDTO>($$"""{"date":"{{date}}"}""").DateTime.Year);

    [Fact]
    public void APartOfATutorialFileThatIsMissingEqualsANewOne()
    {
        Assert.Equal(new Scenario2TutorialData(), RecordJson.Read<Scenario2TutorialData>("{}"));
        Assert.NotEqual(new Scenario2TutorialData(), RecordJson.Read<Scenario2TutorialData>("""{"story_masters":[]}"""));
        Assert.False(new Scenario1TutorialData().Equals(new Scenario2TutorialData()));
    }
}

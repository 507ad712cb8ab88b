using Tarvo.Data.Enum.Share;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;

namespace Tarvo.Server.Tests;

/// <summary>The story can be won, and lost.</summary>
public class BalanceTests
{
    const int Won = 1;
    const int Lost = 2;
    const int Tries = 20;

    [Theory]
    [InlineData("quest_01_0001", 1, 4, Won)]
    [InlineData("quest_01_0010", 17, 6, Won)]
    [InlineData("quest_03_0005", 26, 10, Won)]
    [InlineData("quest_05_0009", 60, 12, Won)]
    [InlineData("quest_05_0009", 24, 12, Lost)]
    [InlineData("quest_05_0001", 10, 4, Lost)]
    public async Task Parties_of_the_right_level_win(string quest, int level, int heroes, int result)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.Raise(level, heroes);
        await player.Ok("POST", "parties/auto_set_parties", Party(quest));

        var finish = await BattleClient.Play(player, quest);

        Assert.Equal(result, finish["battle.result"].GetInt32());
    }

    [Fact]
    public async Task A_leader_of_the_front_row_leads_nobody_behind_it()
    {
        await using var server = await TestServer.Start();

        var plan = server.Plan("quest_01_0001", 10, "3 1 4 7");

        Assert.Equal([true, false, false, true], plan.Heroes.Select(hero => hero.IsLed));
    }

    /// <summary>
    /// Both parties have the same level and seals, and fight as automatic play does. The second one has answers to the boss.
    /// </summary>
    [Theory]
    [InlineData("quest_02_0010", 48, "30 9 16 2 / 37 23 17 10", "8 1 4 2 / 22 19 15 14")] // many red hits for a green guard
    [InlineData("quest_03_0010", 62, "1 4 17 19 / 21 28 37 31 / 12 34 29 23", "18 39 6 2 / 3 11 4 10 / 33 25 26 14")] // piercing and healing for a mirror
    [InlineData("quest_04_0005", 66, "3 1 4 2 / 7 17 8 27 / 33 11 22 14", "3 6 17 10 / 18 39 31 24 / 33 16 27 14")] // piercing and green for a blue vault
    [InlineData("quest_04_0010", 56, "1 4 17 19 / 21 28 37 31 / 39 9 11 23", "20 6 19 2 / 33 28 5 14 / 3 31 23 27")] // a ward for avalanches
    [InlineData("quest_05_0005", 60, "1 4 17 19 / 21 28 37 31 / 39 9 11 23", "33 19 6 26 / 3 39 5 40 / 7 1 4 35")] // remedies for poison
    [InlineData("quest_05_0010", 75, "3 1 4 2 / 7 6 9 5 / 8 11 12 10", "20 6 19 2 / 33 4 5 14 / 3 39 23 27")] // hits and a ward for the king
    public async Task A_thoughtless_party_loses_where_a_suitable_one_wins(string quest, int level, string thoughtless, string fitting)
    {
        await using var server = await TestServer.Start();

        Assert.InRange(Wins(server, quest, level, thoughtless), 0, 7);
        Assert.InRange(Wins(server, quest, level, fitting), 12, Tries);
    }

    /// <summary>For each chapter, a party of heroes that the story has brought, and the level at which they beat its bosses.</summary>
    static readonly (string Heroes, int Boss)[] _friends =
    [
        ("3 1 4 2", 18),
        ("3 1 4 2 / 7 17 8 27 / 14", 45),
        ("3 1 4 2 / 7 17 8 27 / 33 11 22 14", 60),
        ("3 1 4 2 / 7 17 8 27 / 33 11 31 14", 78),
        ("20 1 4 2 / 7 17 21 27 / 33 11 31 14", 78),
    ];

    public static TheoryData<int> EachChapter => [.. Enumerable.Range(1, Chapters.All.Count)];

    /// <summary>The party has the level of each quest. Only bosses need more.</summary>
    [Theory]
    [MemberData(nameof(EachChapter))]
    public async Task The_story_can_be_won_without_a_draw(int chapter)
    {
        Assert.True(chapter <= _friends.Length, $"Chapter {chapter} is new: say here which friends can win it, and at what level.");
        var (heroes, boss) = _friends[chapter - 1];
        await using var server = await TestServer.Start();

        Assert.All(Enumerable.Range(1, 10).Select(quest => Chapters.QuestCode(chapter, quest)), (quest, index) =>
        {
            var isBoss = server.Get<GameWorld>().Get<QuestMaster>(quest).EnemyType == QuestEnum.ENEMY_TYPE.Boss;
            var level = isBoss ? boss : (int)Math.Ceiling(Chapters.LevelOf(chapter, index + 1));
            Assert.InRange(Wins(server, quest, level, heroes), Tries / 2, Tries);
        });
    }

    static int Wins(TestServer server, string quest, int level, string heroes) =>
        Enumerable.Range(1, Tries).Count(seed => server.Plan(quest, level, heroes, 1, 2, 3, 4).Spar(seed).Outcome.IsWon);

    [Fact]
    public void Every_ability_of_the_world_works_in_battle()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        Assert.Empty(
            world.Rows<ActiveAbilityEffectMaster>().Where(row => !Fight.Knows((ActiveAbilityEnum.KIND)row.Kind)).Select(row => row.Code)
        );
    }

    static object Party(string quest) =>
        new
        {
            quest_code = quest,
            attribute_kind = 0,
            special = false,
            extra_squad = false,
        };
}

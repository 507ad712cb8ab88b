/*
 * Checks that the story carries a player who uses only what its quests give: fights are won at the
 * level that earned coins pay for, experience keeps up with the rank, and groups and seals fit the
 * quests. The tests of coins and rank walk Road, which lists the quests in playing order, and keep
 * a running total of what Brings finds in the clear rewards. They add to that total after the
 * check, so a quest must be within reach with the gains of earlier quests alone.
 */
using Tarvo.Data.Master;
using Tarvo.Server.Api;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>The story for a new player without any gifts.</summary>
public class FirstDayTests
{
    /// <summary>Without draws and repeated quests, the story's coins raise its heroes far enough. Only the first boss needs more.</summary>
    [Fact]
    public async Task The_story_pays_for_itself_into_the_second_chapter()
    {
        await using var server = await TestServer.Start();
        var world = server.Get<GameWorld>();
        var prices = world.Rows<UnitLevelRequiredItemMaster>().Take(HeroContent.MaxLevel).Select(row => row.ItemAmount).ToList();
        var (friends, coins) = (new List<int> { 3, 1, 4, 2 }, 0);

        foreach (var (chapter, quest) in Road.TakeWhile(stop => stop != (2, 7)))
        {
            var code = Chapters.QuestCode(chapter, quest);
            // Finds the highest level that the whole group can reach together, counted from level
            // 1. With prices of 100 and 200 and four friends, level 2 costs 400 and level 3 costs
            // 1200, so 1000 coins give level 2. Level 1 costs nothing, so Last finds a match even
            // without coins.
            var level = Enumerable.Range(1, prices.Count).Last(level => friends.Count * prices.Take(level - 1).Sum() <= coins);
            var squads = string.Join(" / ", friends.Chunk(4).Select(squad => string.Join(' ', squad)));
            // One win among five seeds is enough, so a fight may depend on luck but may not be
            // hopeless.
            Assert.True(
                quest == 10 || Enumerable.Range(1, 5).Any(seed => server.Plan(code, level, squads, 1, 2, 3, 4).Spar(seed).Outcome.IsWon),
                code
            );
            coins += Brings(world, code, Codes.UnitCoin);
            // A friend joins once the quest's rewards contain the hero's item, and from then on
            // makes each further level dearer for the group.
            friends.AddRange(Chapters.All[chapter - 1].Friends.Where(hero => Brings(world, code, Codes.ItemOf(Codes.Unit(hero))) > 0));
        }
    }

    /// <summary>Not even by a player who raises nobody, changes nothing and forgets the special abilities.</summary>
    [Fact]
    public async Task The_first_six_quests_are_never_lost()
    {
        await using var server = await TestServer.Start();

        foreach (var code in Enumerable.Range(1, 6).Select(quest => Chapters.QuestCode(1, quest)))
        foreach (var seed in Enumerable.Range(1, 20))
        {
            // A new player is made for each seed, so no fight starts with what an earlier one left
            // behind.
            var call = server.Get<ApiDispatcher>().Newcomer();
            var quest = call.World.Get<QuestMaster>(code);
            var fight = new Fight(Muster.Plan(call, quest, call.PartyFor(quest), isBuffed: false), new Random(seed));
            fight.Start();
            while (!fight.IsOver)
            {
                fight.Advance();
                fight.Pause(false);
            }

            Assert.True(fight.Outcome.IsWon, $"{code} {seed}");
        }
    }

    /// <summary>The player's rank limits the level of units, so the levels for which quests are made must be within reach.</summary>
    [Fact]
    public void The_rank_keeps_pace_with_the_story()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;
        var exp = 0;

        foreach (var (chapter, quest) in Road)
        {
            var (code, rank) = (Chapters.QuestCode(chapter, quest), (int)Chapters.LevelOf(chapter, quest) - 2);
            // Experience must cover the ranks below the wanted one. For a quest of level 12 the
            // rank is 10, so the rows of ranks 1 to 9 are added up.
            Assert.True(exp >= world.Rows<PlayerLevelStatusMaster>().Where(row => row.Level < rank).Sum(row => row.Exp), code);
            exp += Brings(world, code, Codes.PlayerExp);
        }
    }

    /// <summary>A win that opens a group leads to the list of chapters, and not back to the map.</summary>
    [Fact]
    public void Only_the_end_of_a_chapter_opens_a_group()
    {
        var (services, world) = TestWorld.Create();
        using var _ = services;

        // The last quest of a chapter may open a group only if the chapter has no Reading. Ten
        // quests without one leave 1 to 9 on the way; with one, all ten are on the way.
        var onTheWay = Chapters.All.SelectMany(
            (chapter, index) =>
                Enumerable
                    .Range(1, chapter.Quests.Length - (chapter.Reading is null ? 1 : 0))
                    .Select(quest => Chapters.QuestCode(index + 1, quest))
        );

        Assert.Empty(onTheWay.Intersect(world.Rows<QuestGroupMaster>().Select(group => group.ReleaseQuestCode)));
    }

    [Fact]
    public void The_first_chapter_promises_seals_that_a_new_player_lacks() =>
        Assert.Empty(ChapterContent.SealsOfQuests().Take(10).SelectMany(seals => seals).Intersect(LessonContent.FirstStickers));

    [Fact]
    public async Task The_seal_of_a_first_win_counts_as_found_there()
    {
        await using var server = await TestServer.Start();
        var (player, quest) = (await server.Player(), Chapters.QuestCode(1, 1));

        await BattleClient.Play(player, quest);

        var found = (await player.Get("quests")).Find("user_data.quests", "quest_code", quest).GetProperty("dropped_seal_codes");
        Assert.Contains(Codes.Seal(ChapterContent.SealsOfQuests()[0][0]), found.EnumerateArray().Select(code => code.GetString()));
    }

    static IEnumerable<(int Chapter, int Quest)> Road =>
        Chapters.All.SelectMany((chapter, index) => Enumerable.Range(1, chapter.Quests.Length).Select(quest => (index + 1, quest)));

    /// <summary>
    /// An item can stand in several reward rows, so their amounts are added up. An item that the
    /// quest does not give yields 0.
    /// </summary>
    static int Brings(GameWorld world, string quest, string item) =>
        world.Of<QuestClearRewardMaster>(row => row.QuestCode, quest).Where(row => row.ItemCode == item).Sum(row => row.ItemAmount);
}

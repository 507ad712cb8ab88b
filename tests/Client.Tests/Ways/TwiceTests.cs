/*
 * Opens the same screen twice in a row for different things and checks that stepping back restores
 * each one. Every way runs from home to the first, the second and then the units screen. One step
 * back must show the second again, and another the first. Notes taken on the way there are the
 * expected values, and differences from all ways are asserted together.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Data.Master;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Ways;

/// <summary>The same screen twice on one way, each time for something else.</summary>
public sealed class TwiceTests(ServerFixture server)
{
    [Fact]
    public void The_way_back_leads_to_what_each_screen_was_opened_for()
    {
        using var game = HomeGame.OfVeteran(server);
        game.KnowAll(server);
        // Takes one quest per Element category: the first quest of its first group. First throws
        // for a category without a group or a group without a quest.
        var works = server
            .World.Rows<QuestCategoryMaster>()
            .Where(static row => row.Category == QuestEnum.CATEGORY.Element)
            .Select(row => server.World.Rows<QuestGroupMaster>().First(group => group.CategoryCode == row.Code).Code)
            .Select(group => server.World.Rows<QuestMaster>().First(quest => quest.QuestGroupCode == group).Code)
            .ToList();
        // Each pair below must lead to visibly different screens, so works needs at least two
        // entries with different content for works[0] and works[^1].
        var (passes, stages) = (server.World.Rows<BattlePassMaster>(), server.World.Rows<QuestStageMaster>());
        (SceneCodes Screen, string First, string Second)[] ways =
        [
            (SceneCodes.Shop, ShopContent.CodeOf(2), ShopContent.CodeOf(3)),
            (SceneCodes.Shop, ShopContent.CodeOf(2), ""),
            (SceneCodes.Gacha, "gacha_0002", "gacha_0008"),
            (SceneCodes.Gacha, "gacha_0008", ""),
            (SceneCodes.ElementQuestList, works[0], works[^1]),
            (SceneCodes.ElementQuestList, works[0], ""),
            (SceneCodes.ElementQuestList, "", works[0]),
            (SceneCodes.MainQuest, Chapters.GroupCode(1), Chapters.GroupCode(3)),
            (SceneCodes.TowerDetail, TowerContent.CodeOf(1), TowerContent.CodeOf(2)),
            (SceneCodes.BattlePass, passes[0].Code, passes[1].Code),
            (SceneCodes.EXBossQuest, stages[0].Code, stages[^1].Code),
            (SceneCodes.EventMap, Fairs.NightMarket, Fairs.WaxFeast),
        ];
        var found = new List<string>();
        foreach (var (screen, first, second) in ways)
        {
            game.Visit("home");
            game.Visit(screen, first);
            var before = game.Notes();
            game.Visit(screen, second);
            var between = game.Notes();
            // If both visits looked alike, going back to the wrong one would go unnoticed.
            Assert.NotEmpty(Visits.Differences("", before, between));
            game.Visit("units");
            game.GoBack();
            found.AddRange(Visits.Differences($"{screen} {second} again", between, game.Notes()));
            game.GoBack();
            found.AddRange(Visits.Differences($"{screen} {first} again, after {second}", before, game.Notes()));
        }
        Visits.AssertNone(found);
    }
}

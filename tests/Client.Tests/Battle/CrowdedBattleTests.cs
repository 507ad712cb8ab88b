/*
 * Takes a veteran player into the last quest of the story's category with an automatically filled
 * party, saves pictures during the last wave and the result, and requires a log without warnings.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Master;
using Tarvo.Model.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Battle;

/// <summary>All squads and seals against the story's last quest: most of what the server can send, on the real screen.</summary>
public sealed class CrowdedBattleTests(ServerFixture server)
{
    [Fact]
    public void The_last_quest_is_fought_to_a_result_with_nothing_in_the_log()
    {
        var world = server.World;
        // "Last" follows the order of the rows; quests without a category are passed over.
        var last = world.Rows<QuestMaster>().Last(quest => world.CategoryOf(quest)?.Code == ChapterContent.CategoryCode);
        using var game = HomeGame.OfVeteran(server);
        var (core, scene) = (game.Get<CoreModel>(), game.Get<SceneModel>());
        game.GoToParty(last.Code);
        game.TapThrough("おまかせ", "編成する");
        scene.UpdateAutoSpecialAbility(true);
        game.Tap("出発");
        game.UntilStatus(CoreModel.STATUS.LOOP);
        // The last wave's number equals the count of waves. IsOver ends the wait if the battle
        // finishes before that wave.
        game.Until(() => scene.CurrentWave == game.Get<EnemyPartyModel>().WaveUnits.Count || core.IsOver, "the last wave", 240);
        for (var moment = 0; moment < 4; moment++)
        {
            game.Run(3);
            game.Save($"battle-crowded-{moment}");
        }
        game.UntilResult();
        game.Run(6);
        game.Save("battle-crowded-result");
        game.PassResult();
        Assert.Empty(game.LinesOf(LogLevel.Warning).Distinct());
    }
}

/*
 * Loads the staged battle scene and lets it run, resuming it at each of its two pauses, until its
 * end command arrives.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Model.DirectionBattle;

namespace Tarvo.Client.Tests.Battle;

public sealed class DirectionBattleTests(ServerFixture server) : IDisposable
{
    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_staged_battle_stops_for_words_and_leads_on_at_its_end()
    {
        var (scene, wait) = (_game.Get<SceneModel>(), _game.Get<WaitClickModel>());
        var (talks, isOver) = (0, false);
        // Both subscriptions precede the loading, so no command sent early is missed.
        using var talking = scene.TalkCommand.Subscribe(_ => talks++);
        using var ending = scene.EndCommand.Subscribe(_ => isOver = true);
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.DirectionBattle));
        _game.Settle();
        for (var i = 1; i <= 2; i++)
        {
            _game.Until(() => wait.IsPause, "words");
            _game.Run(3);
            // At pause i exactly i talks have begun and the end hasn't come.
            Assert.Equal((i, false), (talks, isOver));
            wait.Resume();
        }
        _game.Until(() => isOver, "the end");
        Assert.Empty(_game.LinesOf(LogLevel.Error));
    }
}

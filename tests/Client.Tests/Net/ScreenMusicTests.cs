/*
 * Runs a whole client against the test server, checks that each music row's code names a screen,
 * then visits three screens and waits for each one's track.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Net;

public sealed class ScreenMusicTests(ServerFixture server)
{
    [Fact]
    public void The_servers_music_belongs_to_screens_and_changes_with_them()
    {
        using var game = new HomeGame(server);
        var player = game.Get<BGMPlayer>();
        Assert.All(game.Get<BGMMasterModel>().BGMMasters, row => Assert.Contains(row.Code, Enum.GetNames<SceneCodes>()));

        foreach (
            var (screen, music) in new[] { (SceneCodes.Shop, "bgm_shop"), (SceneCodes.ItemList, "bgm_desk"), (SceneCodes.Home, "bgm_home") }
        )
        {
            game.Scenes.LoadScene(screen).Forget();
            // LoadScene is started but not awaited, so the test runs the game on until the new
            // track is playing.
            game.Until(() => player.CurrentBGMAssetName == music && player.IsPlaying, music);
            game.Idle();
        }
    }
}

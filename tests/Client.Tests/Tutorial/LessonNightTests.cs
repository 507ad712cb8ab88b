/*
 * Plays the tutorial on one device over many simulated days, with a server whose clock the test
 * moves. A first client goes from the title to the end while the clock jumps at each listed step;
 * two later clients open the same device folder and look at what home shows. The three runs build
 * on each other, so their order matters.
 */
using Mirel.MVRP;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Tutorial;

public sealed class LessonNightTests
{
    /// <summary>A new day, or a new week, begins at each of these steps.</summary>
    static readonly string[] _steps =
    [
        "SCENARIO_1",
        "DIRECTION_BATTLE",
        "PARTY_EDIT EXECUTE_BUTTON",
        "BATTLE SEAL",
        "PICTORIAL_BOOK",
        "PLAYER_NAME NAME_EDIT",
        "DOWNLOAD",
        "GACHA TALK_2",
        "GACHA TALK_3",
    ];

    [Theory]
    [InlineData(1)]
    [InlineData(7)]
    public void The_tutorial_may_take_as_many_days_as_it_has_steps(int days)
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        server.Get<GameServerOptions>().SkipsTutorial = false;
        var device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
        Player.Title.LinkBundles(device, server);
        using (var game = new NewPlayerGame(server.Address, device))
        {
            game.ToTitle();
            // PlayUntil only goes forward, so the steps must stand in the order in which the
            // tutorial reaches them. With 7 days a step, the nine steps move the clock by 63 days.
            foreach (var step in _steps)
            {
                // Progress is read from the saved state, not from the screen, so it can match
                // while the title is still shown.
                game.PlayUntil(() => game.Progress == step && game.Screen != nameof(SceneCodes.Title), step);
                game.Run(1);
                server.Now = server.Now.AddDays(days);
            }
            game.PlayToTheEnd();

            Assert.Equal(1, game.Get<GachaModel>().GetGacha("gacha_9999_0001")?.Count);
            Assert.Equal(NewPlayerGame.Name, game.Get<PlayerDataModel>().Player.Name);
            Assert.Single(server.Get<PlayerStore>().All);
        }

        // A second start tells the stories that the tutorial's end left out. Nothing else is new yet.
        using (var game = new NewPlayerGame(server.Address, device))
        {
            game.ToHome();
            game.Until(() => game.Get<Model.Home.SceneModel>().Initialized, "what is new");
            Assert.Equal(["story_login_0002", "story_login_0001"], game.LoginStories.Distinct());
            Assert.All(game.Get<Model.Home.SceneModel>().HomePopups, static popup =>
                Assert.Equal(HomePopupDTO.PopupKindEnum.ExpiringBattlePass, popup.PopupKind)
            );
        }

        server.Now = server.Now.AddDays(1);
        using (var game = new NewPlayerGame(server.Address, device))
        {
            game.ToHome();
            Assert.Empty(game.LoginStories);
            Assert.Contains(game.Get<LoginBonusModel>().LoginBonuses, static bonus => bonus.PreviousReceiveDay == 2);
        }
        // The games were handed this folder and don't own it, so they leave it behind when they
        // are disposed.
        Directory.Delete(device, recursive: true);
    }
}

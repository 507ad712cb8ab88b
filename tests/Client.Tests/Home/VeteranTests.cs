/*
 * Opens home and four main screens for a veteran on a server of its own, whose clock stands late
 * on a Sunday. Before any screen is loaded, the test makes sure that the server's date and the
 * player's name have reached the client.
 */
using Mirel.MVRP;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Home;

/// <summary>Cases that a new player never sees on the usual Wednesday.</summary>
public sealed class VeteranTests
{
    [Fact]
    public void A_veteran_opens_the_main_screens_on_a_sunday_night()
    {
        // Counted from a Wednesday noon, 25 days are three weeks and four days, hence a Sunday,
        // and 11 hours more make it 23:00.
        var sunday = ServerFixture.Noon.AddDays(25).AddHours(11);
        using var server = ServerFixture.At(sunday);
        using var game = HomeGame.OfVeteran(server, player => player.Get<PlayerSection>().Name = "ふるつわもの");

        Assert.Equal(sunday.Date, ServerTime.Now.Date);
        Assert.Equal("ふるつわもの", game.Get<PlayerDataModel>().Player.Name);
        game.Save("veteran-home");
        foreach (var screen in (SceneCodes[])[SceneCodes.QuestList, SceneCodes.UnitList, SceneCodes.Gacha, SceneCodes.Shop])
        {
            game.Wait(game.Scenes.LoadScene(screen));
            game.Settle();
            game.Idle();
            game.Save($"veteran-{screen}");
            Assert.Equal(screen, game.Scenes.CurrentSceneCode);
        }
    }
}

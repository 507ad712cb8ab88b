/*
 * Plays against servers that change while the game is open: their clock moves on, they demand a
 * newer client, close for maintenance or get new tables. Each test has its own server, because it
 * alters the options, the time or the stored player. An open game learns of a change only with its
 * next call, so the tests make one with GetLoginBonus, wait for the message, and follow the way
 * over the title back to home.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Net;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Boot;

public sealed class WeekTurnTests
{
    [Fact]
    public void On_the_markets_last_nights_the_title_picture_comes_from_the_server()
    {
        using var server = ServerFixture.At(ServerFixture.Noon.AddDays(10));
        using var game = new BootGame(server.Address);
        game.ToTitle();
        game.Save("title-market");
        var picture = game.Stage.Scenes.Active.FindAny<View.Title.BgView>()!.Object.GetInChildren<Mirel.Engine.Animator>()!;
        // The parent tells where the picture comes from: under "Downloaded" it was fetched, not
        // built into the program.
        Assert.Equal("Downloaded", picture.Object.Parent!.Name);
        Assert.Empty(game.LinesOf(Mirel.Engine.LogLevel.Error));
    }

    [Fact]
    public void A_program_older_than_its_server_asks_for_an_update()
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        // No client reaches 99.0, so this one counts as too old. Lowering the limit to 1.0 further
        // down lets it in again without a restart.
        server.Get<GameServerOptions>().OldestClient = new(99, 0);
        using var game = new BootGame(server.Address);
        game.UntilSeen("新しいバージョンがあります。");
        game.Run(1);
        game.Save("old-program");
        game.Tap("アップデート");
        Assert.StartsWith(server.Address + "/help/", Assert.Single(game.Device.OpenedUrls));

        server.Get<GameServerOptions>().OldestClient = new(1, 0);
        game.Press("あとで");
        game.ToTitle();
    }

    [Fact]
    public void A_game_reads_encrypted_answers_and_notices_that_its_server_is_updated_or_closes()
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        var options = server.Get<GameServerOptions>();
        // Set before the game is created, so that even the first answers are encrypted.
        options.EnciphersAnswers = true;
        using var game = new BootGame(server.Address);
        game.ToHome();

        options.OldestClient = new(99, 0);
        Call("新しいバージョンがあります。");
        game.Press("OK");
        game.UntilSeen("アップデートしてから遊んでください。");
        options.OldestClient = new(1, 0);
        game.Press("あとで");
        game.ToHome();

        // Began an hour ago and lasts four more. Counted from noon, that gives the 16:00 in the
        // message.
        options.Maintenance = new(server.Now.AddHours(-1), server.Now.AddHours(4));
        Call("5月14日 16時00分に終わる予定です。");
        game.Save("maintenance");
        game.Press("OK");
        game.ToTitle();
        game.Tap("はじめる");
        game.UntilSeen("ただいまメンテナンス中です。");
        game.Press("OK");
        // Moves the clock to the announced end, after which the same game must get in without a
        // restart.
        server.Now = server.Now.AddHours(4);
        game.ToHome();

        // Makes a call only to let the client notice the server's new state, then gives the
        // message a second to settle before the caller presses a button.
        void Call(string message)
        {
            _ = game.Get<LoginBonusModel>().GetLoginBonus();
            game.UntilSeen(message);
            game.Run(1);
        }
    }

    [Fact]
    public void A_game_left_open_while_its_server_is_updated_gets_the_new_tables()
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        using var game = new BootGame(server.Address);
        game.ToHome();
        // Leaves the account one table version behind the server, which looks to the client as if
        // an update had come. Waiting for the change matters, as the next call must already see
        // it.
        game.Wait(server.Get<PlayerStore>().Change(1, player => player.Get<AccountSection>().MasterVersion--));

        _ = game.Get<LoginBonusModel>().GetLoginBonus();
        game.UntilSeen("データの更新があります");
        game.Press("OK");
        game.ToHome();
    }

    [Fact]
    public async Task A_login_repeated_after_an_update_gets_the_new_tables_with_the_new_bundles()
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        await using var relay = await Relay.Start(server.Address);
        using var game = new BootGame(relay.Address);
        game.ToHome();

        server.Now = server.Now.AddDays(7);
        // Removes cached bundles, so that after the week's change both bundles and tables have to
        // be fetched anew.
        Assert.True(game.Wait(AssetSystem.Current.ClearCached(["Preload"])));
        _ = game.Get<LoginBonusModel>().GetLoginBonus();
        game.Press("OK");
        game.ToTitle();
        // The first login after the update is refused. The second must still bring the new tables,
        // although the update was already noticed before the refusal.
        relay.Spoil = static answer => answer.Path.EndsWith("/users/login") ? answer.Refuse("こみあっています") : Task.CompletedTask;
        game.Tap("はじめる");
        game.UntilSeen("こみあっています");
        relay.Spoil = null;
        game.Press("OK");
        game.ToHome();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_game_left_open_over_monday_gets_the_new_tables_and_its_prize(bool isEnciphered)
    {
        using var server = ServerFixture.At(ServerFixture.Noon);
        server.Get<GameServerOptions>().EnciphersAnswers = isEnciphered;
        using var game = new BootGame(server.Address);
        game.ToHome();
        // Remembered to show at the end that the version of the tables has really changed.
        var tables = game.Get<AccessPointModel>().ReleaseVersion.Master;
        // The points have to be in place before the clock moves, since the prize is for the week
        // that ends then.
        game.Wait(server.Get<PlayerStore>().Change(1, player => player.SetPoints(server.World, "damage_0001_points", 5000)));

        server.Now = server.Now.AddDays(7);
        _ = game.Get<LoginBonusModel>().GetLoginBonus();
        game.UntilSeen("データの更新があります");
        game.Press("OK");
        game.ToHome();

        Assert.NotEqual(tables, game.Get<AccessPointModel>().ReleaseVersion.Master);
        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        var prizes = presents
            .Where(present => present.BodyText.StartsWith("ダメチャレのランキング"))
            .Select(present => present.ItemCode)
            .ToList();
        Assert.NotEmpty(prizes);
        // An item that appears twice would mean that the prize was handed out more than once.
        Assert.Distinct(prizes);
    }
}

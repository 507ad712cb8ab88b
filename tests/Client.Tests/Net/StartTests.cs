/*
 * Checks how a device gets, keeps and hands over an account, and how it fetches and loads the
 * table files. Start and Player build a TestGame on a device directory, restore its saved models
 * and then update the access point, from which Download takes the address and version of the
 * files. What one game saves in its directory is there for the next one, so a restart is played by
 * disposing a game and building another on the same directory.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Server.State;

namespace Tarvo.Client.Tests.Net;

/// <summary>From a new device's first start to a returning player.</summary>
public sealed class StartTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each one begins with an empty device of its
    /// own.
    /// </summary>
    readonly string _device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;

    public void Dispose() => Directory.Delete(_device, recursive: true);

    /// <summary>
    /// Stops short of the login, so that the caller can tell a new player from a known one by what
    /// Login returns.
    /// </summary>
    TestGame Start()
    {
        var game = new TestGame(server.Address, _device);
        Assert.True(game.Get<SystemModel>().RestoreSavableModels());
        Assert.True(game.Wait(game.Get<SystemModel>().UpdateAccessPoint(true)));
        return game;
    }

    /// <summary>
    /// Fetches parts 0 to MasterSplitCount - 1. The changed mark is cleared and saved only after
    /// the last part: a failed part ends the method first, and the files still count as due.
    /// </summary>
    static async Task Download(TestGame game)
    {
        var point = game.Get<AccessPointModel>();
        Directory.CreateDirectory(game.Get<SystemModel>().LocalMasterDirectory);
        for (var i = 0; i < point.ReleaseVersion.MasterSplitCount; i++)
        {
            var file = $"{point.MasterHost}/master/master_{point.ReleaseVersion.Master}_{point.ReleaseVersion.MasterHash}.{i}.json";
            Assert.True((await HttpCall.Download(file, game.Get<SystemModel>().LocalMasterPath(i)).Send()).IsSuccess);
        }
        point.ResetChangedVersionForMaster();
        point.SaveAccessPoint();
    }

    [Fact]
    public void A_new_player_starts_and_is_recognised_after_a_restart()
    {
        long player;
        using (var game = Start())
        {
            var (system, user) = (game.Get<SystemModel>(), game.Get<UserModel>());
            // Login returns true while the device has no player and false once it has one. Player
            // below relies on the same answer.
            Assert.True(game.Wait(user.Login(false)));
            game.Wait(user.CreatePlayer());
            game.Wait(user.FinishTutorial());
            Assert.False(game.Wait(user.Login(false)));
            player = game.Get<PlayerDataModel>().Player.ID;

            game.Wait(system.LoadUserDatas());
            Assert.True(game.Wait(system.GetMasterDownloadSize()) > 0);
            game.Wait(Download(game));
            Assert.Equal(0, game.Wait(system.GetMasterDownloadSize()));
            // The tables are loaded before LoadAfterMasterUserDatas, after which each unit must
            // hold the master row of its own code.
            game.Wait(system.LoadMasterJson());
            game.Wait(system.LoadAfterMasterUserDatas());

            var units = game.Get<UnitModel>().Units;
            Assert.NotEmpty(units);
            Assert.All(units, unit => Assert.Equal(unit.UnitCode, unit.UnitMaster?.Code));
            Assert.Empty(game.LinesOf(LogLevel.Error));
        }

        // The first game is already disposed, so this one knows only what was saved: the login
        // finds the same player, and no download is due.
        using var next = Start();
        Assert.False(next.Wait(next.Get<UserModel>().Login(false)));
        Assert.Equal(player, next.Get<PlayerDataModel>().Player.ID);
        Assert.Equal("プレイヤー", next.Get<PlayerDataModel>().Player.Name);
        Assert.Equal(0, next.Wait(next.Get<SystemModel>().GetMasterDownloadSize()));
    }

    [Fact]
    public void No_game_starts_with_a_missing_or_damaged_table_file()
    {
        using var game = Start();
        var system = game.Get<SystemModel>();
        game.Wait(Download(game));

        // Index 1 is the second part, so the tables must be split into at least two files. With
        // only one, File.Delete would do nothing.
        File.Delete(system.LocalMasterPath(1));
        Assert.ThrowsAny<IOException>(() => game.Wait(system.LoadMasterJson()));
        Assert.True(game.Wait(system.GetMasterDownloadSize()) > 0);

        // The file is there again, so the loading has to fail because of its content and not its
        // absence.
        File.WriteAllText(system.LocalMasterPath(1), "QUJD");
        Assert.ThrowsAny<Exception>(() => game.Wait(system.LoadMasterJson()));

        system.DeleteMasterFile();
        Assert.False(Directory.Exists(system.LocalMasterDirectory));
    }

    /// <summary>
    /// Works for a new device and a known one, since CreatePlayer runs only if the first Login
    /// returns true. The second Login then runs in both cases.
    /// </summary>
    TestGame Player(string device)
    {
        var game = new TestGame(server.Address, device);
        var user = game.Get<UserModel>();
        Assert.True(game.Get<SystemModel>().RestoreSavableModels());
        Assert.True(game.Wait(game.Get<SystemModel>().UpdateAccessPoint(true)));
        if (game.Wait(user.Login(false)))
            game.Wait(user.CreatePlayer());
        game.Wait(user.Login(false));
        return game;
    }

    [Fact]
    public void Another_device_takes_over_the_account_only_if_its_player_asks()
    {
        long player;
        using (var old = Player(_device))
            player = old.Get<PlayerDataModel>().Player.ID;

        var second = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
        try
        {
            using var game = Player(second);
            var (linkage, own) = (game.Get<DataLinkageModel>(), game.Get<LoginIdModel>().UUID);
            // The token stands for the first device's player, not for the one who is logged in
            // here.
            var token = server.Get<Tickets>().Issue(player, Tickets.Use.Account);
            var link = new Dictionary<string, string> { ["token"] = token, ["sns"] = "1" };

            // The link is refused before any address was asked for, and again after only the
            // inherit address was. The same token succeeds below after GetUserFederationURI, so a
            // refusal doesn't use it up.
            Assert.False(game.Wait(linkage.DataFederation(link)));
            Assert.StartsWith(server.Address, linkage.GetUserInheritURI());
            Assert.False(game.Wait(linkage.DataFederation(link)));
            Assert.Equal(own, game.Get<LoginIdModel>().UUID);

            linkage.GetUserInheritURI();
            game.Wait(linkage.DataInherit(link, true));

            // The next player doesn't inherit this one's daily warnings and paid buffs.
            var (popups, battles) = (game.Get<HomePopupViewModel>(), game.Get<AutoBattleSettingSaveModel>());
            popups.UpdateData("items", "2027-01-01 12:00:00", (int)HomePopupDTO.RepeatEnum.Daily);
            popups.UpdateData("fair", "2027-01-01 12:00:00", (int)HomePopupDTO.RepeatEnum.OneShot);
            battles.SetUseQuestBuff(true);

            linkage.GetUserFederationURI();
            Assert.True(game.Wait(linkage.DataFederation(link)));
            // The takeover leaves the player ID at "0". The next Login brings in the first
            // device's player.
            Assert.Equal("0", game.Get<PlayerConfigModel>().PlayerId);
            Assert.Equal(["fair"], popups.DataDict.Keys);
            Assert.False(battles.IsUseQuestBuff);
            Assert.False(game.Wait(game.Get<UserModel>().Login(false)));
            Assert.Equal(player, game.Get<PlayerDataModel>().Player.ID);

            // After its deletion here, the device forgets the linked account, but not its own earlier one.
            game.Get<LoginIdModel>().SetupUUID("");
            Assert.NotEmpty(game.Get<LoginIdModel>().UUID);
            Assert.Equal([own], game.Get<LoginIdModel>().FormerUUIDs);
        }
        finally
        {
            // The game is declared inside the try, so it is disposed before its directory is
            // deleted here.
            Directory.Delete(second, recursive: true);
        }
    }

    /// <summary>A link that is kept for later would close every further dialog at once.</summary>
    [Fact]
    public void A_link_reaches_only_current_listeners()
    {
        using var game = new TestGame(server.Address);
        var (links, heard) = (game.Get<QUILLONCallbackReceiver>(), new List<string>());
        links.NativeDelegate("zandoro-qp://callback/federation?token=SECRET&sns=1");
        // This step passes while nobody listens. Without it, a link still waiting for its turn
        // could reach the later subscriber.
        game.Step();
        using var _ = links.NativeResultMessage.Subscribe(heard.Add);
        game.Step();
        Assert.Empty(heard);

        links.NativeDelegate("zandoro-qp://callback/cancel");
        game.Step();
        Assert.Equal(["zandoro-qp://callback/cancel"], heard);
        Assert.DoesNotContain(game.LinesOf(LogLevel.Info), line => line.Contains("SECRET"));
    }
}

/*
 * Plays the way from the program's start over the title, the terms, the login and the download to
 * the home screen. The client talks to the server through a relay, whose Spoil callback sees the
 * answers and can delay, change, refuse or break them; setting it to null lets the server recover.
 * A test typically sets Spoil, waits for the message on the screen, clears Spoil and then shows
 * that the player still gets home. Games started in the same test share a device directory, so a
 * second one finds what the first has saved.
 */
using System.Collections.Concurrent;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Contests;
using Tarvo.Client.Tests.Net;
using Tarvo.Core;
using Tarvo.Model;

namespace Tarvo.Client.Tests.Boot;

/// <summary>The first minutes of every player, against the real server.</summary>
public sealed partial class StartToHomeTests(ServerFixture server) : IAsyncLifetime
{
    /// <summary>
    /// xUnit creates a new instance of the class for each test case, so a case begins with an empty
    /// device, while the games within it share this one.
    /// </summary>
    readonly string _device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
    Relay _relay = null!;

    /// <summary>
    /// Starting the relay is asynchronous and can't happen in a constructor. The field is null
    /// until xUnit has awaited this method, which it does before the test runs.
    /// </summary>
    public async ValueTask InitializeAsync() => _relay = await Relay.Start(server.Address);

    /// <summary>
    /// The games are disposed by the tests themselves, so nothing of theirs should still use the
    /// directory when it is deleted here.
    /// </summary>
    public async ValueTask DisposeAsync()
    {
        await _relay.DisposeAsync();
        Directory.Delete(_device, recursive: true);
    }

    BootGame Start() => new(_relay.Address, _device);

    /// <summary>Starts with all bundles on the device, for tests that aren't about the download.</summary>
    BootGame StartWithBundles()
    {
        Player.Title.LinkBundles(_device, server);
        return Start();
    }

    /// <summary>
    /// Counts the archives that are on the device now. Before the first download the directory may
    /// not exist, and GetFiles would throw, so that case gives 0.
    /// </summary>
    int Bundles =>
        Directory.Exists(Path.Combine(_device, "bundles")) ? Directory.GetFiles(Path.Combine(_device, "bundles"), "*.zip").Length : 0;

    [Fact]
    public void The_first_start_asks_and_downloads_and_the_second_does_neither()
    {
        using (var game = Start())
        {
            game.ToTitle();
            game.Tap("はじめる");
            // Refusing the terms must lead back to a title screen that can be tapped again.
            game.Press("同意しない");
            game.Press("はじめる");
            game.Press("同意する");
            game.UntilSeen("ダウンロード確認");
            Assert.Contains(game.Texts(), text => SizeText().IsMatch(text));
            game.Press("いいえ");
            game.ToHome();
            Assert.NotEmpty(game.Get<UnitModel>().Units);
            Assert.Contains("story_login_0001", game.LoginStories);
            Assert.Empty(game.LinesOf(LogLevel.Error));
        }

        // Filled by the relay while the test thread runs the game, hence a concurrent queue. It is
        // hooked in before the second game is created, so that its very first request is recorded
        // too.
        var asked = new ConcurrentQueue<string>();
        _relay.Spoil = answer =>
        {
            asked.Enqueue(answer.Path);
            return Task.CompletedTask;
        };
        using var next = Start();
        next.ToHome();
        // Master tables, archives and the catalog must all come from the device the second time.
        Assert.DoesNotContain(asked, path => path.StartsWith("/master/") || path.EndsWith(".zip") || path.EndsWith(".bundle"));
        Assert.DoesNotContain("story_login_0001", next.LoginStories);
        Assert.Empty(next.LinesOf(LogLevel.Error));

        // A return to the title within the same session must not block a second way home either.
        next.Wait(next.Stage.Scenes.Active.FindAny<Tarvo.Shared.SceneManager>()!.LoadScene(SceneCodes.Title));
        next.ToHome();
    }

    [Fact]
    public void Home_keeps_the_icons_but_none_of_the_large_pictures_of_other_screens()
    {
        using var game = StartWithBundles();
        game.ToHome();
        // Icons must have at least one holder while home is open, and gacha pictures none. A
        // nonzero count for the latter would mean that another screen's pictures stay in memory.
        Assert.All(game.Get<UnitModel>().Units, unit => Assert.NotEqual(0, HoldsOf(unit.UnitMaster!.IconName)));
        Assert.All(game.Get<GachaModel>().AllGachaMasters, gacha => Assert.Equal(0, HoldsOf(gacha.AssetName)));

        static int HoldsOf(string picture) => AddressableLoader.GetReferenceCount(picture + ".png");
    }

    /// <summary>
    /// Matches a download size with two decimals, such as 12.34MB.
    /// </summary>
    [GeneratedRegex(@"\d+\.\d\dMB")]
    private static partial Regex SizeText();

    /// <summary>The server fails for one kind of call, and recovers once the player has read the message.</summary>
    [Theory]
    [InlineData("/systems/access_points", false)]
    [InlineData("/library.bundle", false)]
    [InlineData("/systems/access_points", true)]
    [InlineData("/users/login", true)]
    [InlineData("/api/v2/units", true)]
    [InlineData(".size.json", true)]
    [InlineData(".1.json", true)]
    [InlineData("/missions", true)]
    [InlineData("/login_bonuses/receive", true)]
    public void Wherever_the_server_fails_the_player_is_told_and_still_gets_home(string path, bool fromTheTapOn)
    {
        // With fromTheTapOn, the way to the title is undisturbed and only later calls fail. That
        // is why access_points is listed twice: it is requested at the start and again after the
        // tap.
        using var game = StartWithBundles();
        if (fromTheTapOn)
            game.ToTitle();
        _relay.Spoil = answer => answer.Path.EndsWith(path) ? answer.Break() : Task.CompletedTask;
        if (fromTheTapOn)
            game.Tap("はじめる");
        // Depending on the call that failed, the message offers a retry or only an OK, and either
        // one will do.
        string[] ways = ["リトライ", "OK"];
        game.Until(
            () =>
            {
                // The terms can appear before the failing call is made, so they are accepted while
                // waiting.
                game.Agree();
                return game.Texts().Any(ways.Contains);
            },
            "a word about it",
            60
        );
        game.Run(1);
        // The server has to recover before the tap, or a retry would run into the same failure
        // again.
        _relay.Spoil = null;
        game.Tap(game.Texts().First(ways.Contains));
        game.Run(0.5);
        game.ToHome();
    }

    /// <summary>
    /// A refusal only shows a message, and the download screen has no exit of its own. The download itself hasn't failed.
    /// </summary>
    [Theory]
    [InlineData("/login_bonuses/receive")]
    [InlineData("/missions")]
    public void A_refusal_after_the_download_leads_back_to_the_title(string path)
    {
        // One case goes through a real download, the other starts with the bundles in place, so
        // the refusal is met on both ways.
        using var game = path == "/missions" ? StartWithBundles() : Start();
        _relay.Spoil = answer => answer.Path.EndsWith(path) ? answer.Refuse("いまは できません。") : Task.CompletedTask;
        game.ToTitle();
        game.Tap("はじめる");
        game.Press("同意する");
        game.Press("はい");
        game.UntilSeen("いまは できません。", 90);
        _relay.Spoil = null;
        game.Press("OK");
        // Waits for the right and the wrong outcome alike. A wrong message then fails at the
        // assertion below instead of running into the time limit.
        game.Until(() => game.Sees("はじめる") || game.Sees("ダウンロードに失敗しました"), "the title", 30);
        Assert.False(game.Sees("ダウンロードに失敗しました"));
        game.ToHome();
    }

    [Fact]
    public async Task A_failed_call_that_only_a_badge_needs_doesnt_block_the_way_home()
    {
        // This test needs a server at a certain day, so it doesn't use the shared one, nor the
        // relay in front of it. Disposal runs in reverse order: the game, its relay, then the
        // server.
        using var then = ContestWays.OnDay(16);
        await using var relay = await Relay.Start(then.Address);
        Player.Title.LinkBundles(_device, then);
        using var game = new BootGame(relay.Address, _device);
        var asked = 0;
        relay.Spoil = answer =>
        {
            if (!answer.Path.EndsWith("/all_out_battles"))
                return Task.CompletedTask;
            asked++;
            return answer.Break();
        };
        game.ToHome();
        // One request means that the client neither repeats the failed call nor, as the next line
        // shows, bothers the player with it.
        Assert.Equal(1, asked);
        Assert.False(game.Sees("OK"));
    }

    /// <summary>On the way out, the client reports to the server that has just failed.</summary>
    [Fact]
    public void A_lost_connection_is_reported_once_on_the_way_to_the_title()
    {
        using var game = StartWithBundles();
        game.ToHome();
        game.Get<PlayerModel>().SetTotalPower(-1);
        // Breaks both the call that starts the trouble and the report made on the way out. If the
        // second failure opened a message of its own, it would still be there at the end, where no
        // dialog may be left.
        _relay.Spoil = static answer =>
            answer.Path.EndsWith("/login_bonuses/receive") || answer.Path.EndsWith("/update_total_power")
                ? answer.Break()
                : Task.CompletedTask;
        // The task is dropped because the test waits for the message on the screen, not for the
        // call.
        _ = game.Get<LoginBonusModel>().GetLoginBonus();
        game.Press("OK");
        game.ToTitle();
        game.Run(1);
        Assert.False(game.Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!.IsShowAnyDialog());
    }

    /// <summary>The title picture of the day is optional: without it, the title screen shows the program's own.</summary>
    [Fact]
    public void A_missing_title_picture_doesnt_block_the_start()
    {
        _relay.Spoil = static answer =>
        {
            // Names a picture in the answer, whatever name or empty string the server sent, so
            // that the client has something to fetch. The archives then break, and the picture
            // can't arrive.
            if (answer.Path.EndsWith("access_points"))
                answer.Body = Encoding.UTF8.GetBytes(
                    Regex.Replace(Encoding.UTF8.GetString(answer.Body), "(\"gametitle_asset_name\":)\"\\w*\"", "$1\"title_bg_market\"")
                );
            return answer.Path.EndsWith(".zip") ? answer.Break() : Task.CompletedTask;
        };
        using var game = Start();
        game.ToTitle();
        // Leaves time for the failed fetch to show a message, which must not happen.
        game.Run(2);
        Assert.False(game.Stage.Scenes.Active.FindAny<Tarvo.Shared.DialogManager>()!.IsShowAnyDialog());
    }

    [Fact]
    public void A_refused_access_point_is_requested_again()
    {
        _relay.Spoil = static answer => answer.Path.EndsWith("access_points") ? answer.Refuse("こみあっています") : Task.CompletedTask;
        using var game = StartWithBundles();
        game.UntilSeen("こみあっています");
        _relay.Spoil = null;
        game.Press("リトライ");
        game.ToTitle();
    }

    [Fact]
    public void A_login_that_outlives_its_title_screen_doesnt_block_the_next_one()
    {
        // Puts a player and the bundles on the device, so the second game logs in as a known
        // player and needs no download.
        using (var first = StartWithBundles())
            first.ToHome();
        var (late, isHeld, hasEnded) = (new TaskCompletionSource(), false, false);
        using var game = Start();
        game.ToTitle();
        // Switched off for as long as the test holds an answer back, and on again once it is
        // released.
        game.AwaitsAnswers = false;
        // The held call must still be waiting when the test releases it. A shorter limit could end
        // it as a failure first.
        game.Get<ClientSettings>().CallTimeout = TimeSpan.FromMinutes(5);
        _relay.Spoil = answer =>
        {
            // The relay sees perk_tables last in a login, so this marks its end. Once true, it
            // stays true through later answers.
            hasEnded |= answer.Path.EndsWith("perk_tables");
            if (!answer.Path.EndsWith("shop_list"))
                return Task.CompletedTask;
            // From here on, the login hangs in the middle: shop_list is answered only when late is
            // completed.
            isHeld = true;
            return late.Task;
        };
        game.Tap("はじめる");
        game.Until(() => isHeld, "the login's late call");

        // The message about a failed earlier call does the same.
        var scene = game.Stage.Scenes.Active;
        scene.FindAny<Tarvo.Shared.SceneManager>()!.LoadScene(SceneCodes.Title).Forget();
        // Compares the scene objects, not their names, since the old scene and the new one are
        // both the title.
        game.Until(() => game.Stage.Scenes.Active != scene, "the end of the title");
        game.ToTitle();

        // The first login now runs to its end behind a title screen that it doesn't belong to. Its
        // loading overlay must not remain there.
        late.SetResult();
        game.Until(() => hasEnded, "the first login's last call");
        game.AwaitsAnswers = true;
        game.Run(1);
        Assert.False(OverlayLoadingManager.IsShown);
    }

    [Fact]
    public void With_preloaded_seals_every_picture_is_found()
    {
        using var game = StartWithBundles();
        game.ToTitle();
        // Set at the title, so that the preloading takes place on the way home. A picture that
        // isn't found would show up as an error in the log.
        game.Get<SystemConfigModel>().SetIsPreloadSealAsset(true);
        game.ToHome();
        Assert.Empty(game.LinesOf(LogLevel.Error));
    }

    [Fact]
    public void An_outdated_program_keeps_asking_for_an_update_after_opening_the_store()
    {
        _relay.Spoil = answer =>
        {
            // Rewrites the status in an otherwise genuine answer, so only the version check turns
            // out differently.
            if (answer.Path.EndsWith("access_points"))
                answer.Body = Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(answer.Body).Replace("\"status\":100", "\"status\":500"));
            return Task.CompletedTask;
        };
        using var game = Start();
        game.UntilSeen("あとで");
        game.Press("アップデート");
        game.Run(1);
        Assert.Single(game.Device.OpenedUrls);
        // The dialog has outlived the trip to the store. The later choice asks the server again,
        // which now gives its normal answer, so the title opens.
        _relay.Spoil = null;
        game.Press("あとで");
        game.ToTitle();
    }

    [Fact]
    public void An_interrupted_download_resumes_where_it_stopped()
    {
        using (var game = Start())
        {
            game.ToTitle();
            var given = 0;
            // The first 12 archives pass and the 13th and all later ones break. The counter is
            // interlocked because answers can be handled in parallel.
            _relay.Spoil = answer =>
                answer.Path.EndsWith(".zip") && Interlocked.Increment(ref given) > 12 ? answer.Break() : Task.CompletedTask;
            game.Tap("はじめる");
            game.Press("同意する");
            game.Press("はい");
            game.UntilSeen("ダウンロードに失敗しました", 60);
            // The closing bracket is left out on purpose of the comparison: any code that begins
            // with CE3003 is accepted.
            Assert.Contains(game.Texts(), text => text.Contains("(CE3003"));
            game.Press("OK");
            game.ToTitle();
        }
        var kept = Bundles;
        // Twelve archives were let through, but one that passed the relay need not have been saved
        // when the download stopped, so the count is only checked roughly.
        Assert.InRange(kept, 8, 13);

        var fetched = 0;
        _relay.Spoil = answer =>
        {
            if (answer.Path.EndsWith(".zip"))
                Interlocked.Increment(ref fetched);
            return Task.CompletedTask;
        };
        using var next = Start();
        next.ToHome();
        // Exactly the missing archives are fetched. If 12 of 100 had been kept, 88 requests would
        // be right, and 100 would mean starting over.
        Assert.Equal(Bundles - kept, fetched);
    }

    /// <summary>If the device couldn't save the login, the player would lose the account at the end of the game.</summary>
    [Fact]
    public void No_game_starts_while_the_disk_is_full()
    {
        using var game = StartWithBundles();
        // The storage is swapped after the game is created and before it takes its first steps to
        // the title, so the start itself meets the full disk.
        Storage.Open(new FullDisk(_device));
        game.UntilSeen("ゲームをはじめられません。");
        Storage.Open(_device);
        game.Press("OK");
        game.ToTitle();

        // The second round lets the start succeed and fills the disk just before the login has to
        // be saved.
        Storage.Open(new FullDisk(_device));
        game.Tap("はじめる");
        game.Press("同意する");
        game.UntilSeen("保存できませんでした。");
        game.Press("OK");
        game.ToTitle();
        // A login that couldn't be saved must not stay in memory either, so the ID is still 0.
        Assert.Equal(0, game.Get<PlayerDataModel>().Player.ID);

        Storage.Open(_device);
        game.ToHome();
    }

    [Fact]
    public void The_menu_clears_the_cache_and_keeps_the_player()
    {
        long player;
        using (var game = StartWithBundles())
        {
            game.ToHome();
            player = game.Get<PlayerDataModel>().Player.ID;
        }
        using var next = Start();
        next.ToTitle();
        // The options button has no label to tap by, so the test goes through its view and taps
        // the second child.
        next.Tap(next.Stage.Scenes.Active.FindAny<View.Title.OptionButtonView>()!.Object.Children[1]);
        next.Press("キャッシュクリア");
        next.Press("消す");
        next.UntilSeen("データを消しました");
        // Checked before going on, because the way home downloads the bundles again.
        Assert.Equal(0, Bundles);
        next.Press("OK");
        next.Until(() => !next.Sees("はじめる"));
        next.ToTitle();
        next.Tap("はじめる");
        next.UntilSeen("ダウンロード確認");
        next.GoHome();
        // Clearing the cache takes the downloaded data but not the login, so the same ID comes
        // back.
        Assert.Equal(player, next.Get<PlayerDataModel>().Player.ID);
    }

    [Theory]
    [InlineData(".bundle", 403, "このゲームは日本国内からのみご利用になれます")]
    [InlineData(".bundle", 500, "(CE300001)")]
    [InlineData(".hash", 404, "(CE300002)")]
    [InlineData(".bundle", 200, "(CE300003)")]
    public void A_catalog_that_cannot_be_loaded_is_reported_with_the_reason(string file, int status, string words)
    {
        // An undisturbed first start, so the failure below meets a device that has already been at
        // the title once.
        using (var game = Start())
            game.ToTitle();
        _relay.Spoil = answer =>
        {
            if (!answer.Path.EndsWith("library" + file))
                return Task.CompletedTask;
            // The body is replaced in all cases, but it matters most with status 200: there the
            // request succeeds, and only reading the catalog can fail.
            answer.Status(status);
            answer.Body = "no catalog"u8.ToArray();
            return Task.CompletedTask;
        };
        using var next = Start();
        next.UntilSeen(words);
        next.Run(0.4);
        _relay.Spoil = null;
        next.Tap("OK");
        next.Until(() => !next.Sees(words));
        next.ToTitle();
    }

    [Fact]
    public void A_player_who_deletes_their_data_starts_as_somebody_else()
    {
        using var game = Start();
        // Starts a new player and returns the ID. It insists on the welcome text, so the second
        // call also proves that the game no longer knows the first player.
        long Begin()
        {
            game.ToTitle();
            game.Tap("はじめる");
            game.UntilSeen("ホシハリのくにへようこそ！");
            game.Press("同意する");
            game.Press("いいえ");
            return game.Get<PlayerDataModel>().Player.ID;
        }
        var first = Begin();
        // Two local settings of the first player. They must be back at their defaults for the
        // second, not only the ID.
        game.Get<AutoBattleSettingSaveModel>().SetUseQuestBuff(true);
        game.Get<Model.MainQuestList.SceneModel>().SetLastPlayedQuestCode("quest_of_the_first");
        game.ToTitle();
        game.Tap(game.Stage.Scenes.Active.FindAny<View.Title.OptionButtonView>()!.Object.Children[1]);
        // A habitual second click, low on the same button, mustn't delete the player.
        game.UntilSeen("プレイヤーデータの削除");
        game.Run(1);
        var button = game.Labels()
            .Single(static label => label.Text == "プレイヤーデータの削除")
            .Object.GetInParents<Control>()!
            .Object.Place;
        // A point 40 % of the height below the centre. On a button 100 high, that is 10 above its
        // lower edge.
        var low = button.ToWorld(button.Box.Center - new Vector2(0, button.Box.Height * .4f));
        game.Tap(low);
        game.UntilSeen("元には戻せません");
        game.Run(1);
        // Same point as before, though the confirmation is open now. The tap may land on nothing
        // or close the dialog, but it must not confirm.
        game.Tap(low);
        game.Run(1);
        Assert.False(game.Sees("プレイヤーデータを消しました"));
        // The stray tap may already have closed the confirmation, so it is only cancelled if it is
        // still there.
        if (game.Sees("やめる"))
            game.Press("やめる");
        game.Run(1);
        game.Press("プレイヤーデータの削除");
        game.Press("消す");
        game.Press("OK");
        game.Press("閉じる");
        Assert.NotEqual(first, Begin());
        Assert.False(game.Get<AutoBattleSettingSaveModel>().IsUseQuestBuff);
        Assert.Equal("", game.Get<Model.MainQuestList.SceneModel>().LastPlayedQuestCode);
    }

    [Fact]
    public void A_new_catalog_while_the_title_is_open_leads_back_to_the_title_first()
    {
        using var game = StartWithBundles();
        game.ToTitle();
        var asset = game.Get<AccessPointModel>().ReleaseVersion.Asset;
        // Announces a version that the server doesn't have. The client asks for asset + 1, and the
        // relay fetches asset instead: with 7 as the current version, a request for /8_ gets the
        // content of /7_.
        _relay.Redirect = path => path.Replace($"/{asset + 1}_", $"/{asset}_");
        var catalogs = 0;
        _relay.Spoil = answer =>
        {
            if (answer.Path.EndsWith("access_points"))
                answer.Body = Encoding.UTF8.GetBytes(Encoding.UTF8.GetString(answer.Body).Replace($"{asset}", $"{asset + 1}"));
            if (answer.Path.Contains($"/{asset + 1}_") && answer.Path.EndsWith(".bundle"))
                catalogs++;
            return Task.CompletedTask;
        };
        game.Tap("はじめる");
        game.Press("同意する");
        game.UntilSeen("新しいデータが届いています");
        game.Press("OK");
        game.Until(() => !game.Sees("はじめる"));
        game.ToHome();
        // The new catalog is loaded once after the return to the title, not a second time on the
        // way home.
        Assert.Equal(1, catalogs);
    }

    [Fact]
    public void Escape_asks_before_the_game_ends_and_closes_what_is_open()
    {
        using var game = Start();
        // Before the title is there, Escape must not open the question.
        game.Press(Key.Escape);
        Assert.False(game.Sees("ゲームを終わりますか？"));
        game.ToTitle();
        game.Press(Key.Escape);
        game.UntilSeen("ゲームを終わりますか？");
        // Lets the dialog settle before the next key, which has to close it and not end the game.
        game.Run(0.4);
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("ゲームを終わりますか？"));
        game.Tap("はじめる");
        game.UntilSeen("同意する");
        game.Run(0.4);
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("同意する"));
        game.ToTitle();
        game.Press(Key.Escape);
        game.Press("終わる");
        // Only the explicit choice ends the game. The earlier Escapes just closed what was open.
        Assert.True(game.Device.QuitRequested);
    }
}

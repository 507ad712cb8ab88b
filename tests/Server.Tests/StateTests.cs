/*
 * Checks that players' state survives simultaneous calls, failed changes, restarts, damaged or
 * copied files and a full disk. Most tests start a TestServer with a folder of its own and create
 * one player, who gets number 1 and the file players/1.json. They then change that file, its
 * neighbours or the state in PlayerStore, restart the server so that it has to load from disk, and
 * look at the result through calls of the game or through the store. The server listens on a free
 * port that may differ after a restart, so a test must copy server.Address to its player before
 * that player calls again.
 */
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Routing;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

public class StateTests
{
    [Fact]
    public async Task Simultaneous_calls_of_one_player_dont_interfere()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        // An odd number of flips; a lost one would leave the unit as it was.
        var flips = await Task.WhenAll(Enumerable.Range(0, 41).Select(_ => player.Post("units/update_favorite", new { unit_id = 1 })));

        // Success alone doesn't show that a flip was kept. The unit starts as no favourite, so 41
        // flips must end at true, while 40 would end at false.
        Assert.All(flips, flip => Assert.Equal(AppStatus.Success, flip.Status));
        // The restart makes the last check read what reached the disk instead of what the first
        // server had in memory.
        await server.Restart();
        player.Address = server.Address;
        Assert.True((await player.Ok("GET", "units")).Find("user_data.units", "id", 1).GetProperty("is_favorite").GetBoolean());
    }

    [Fact]
    public async Task A_failure_leaves_the_player_as_in_the_file()
    {
        await using var server = await TestServer.Start();
        await server.Player();
        var players = server.Get<PlayerStore>();
        // The bytes are taken before the failing change, to compare the whole file with them
        // later.
        var file = File.ReadAllBytes(Path.Combine(server.StateFolder, "players", "1.json"));

        // The callback alters two sections before it throws, so undoing one section wouldn't be
        // enough. Change must also pass the exception on to its caller.
        await Assert.ThrowsAsync<InvalidOperationException>(() => players.Change(1, state =>
            {
                state.Get<ItemsSection>().FreeGems += 100;
                state.Get<UnitsSection>().Units.Clear();
                throw new InvalidOperationException("in the middle of a change");
            }));

        // Looks at the units through another change, which is what the next call of the game would
        // work on. It alters nothing, so the file must still be the same byte for byte afterwards.
        await players.Change(1, state => Assert.NotEmpty(state.Get<UnitsSection>().Units));
        Assert.Equal(file, File.ReadAllBytes(Path.Combine(server.StateFolder, "players", "1.json")));

        // A half-written file, as a kill leaves it, isn't a player.
        File.WriteAllText(Path.Combine(server.StateFolder, "players", "1.json.new"), "{\"pla");
        // The leftover 1.json.new is cut off in the middle of its JSON. Loading must neither fail
        // on it nor prefer it to 1.json.
        await server.Restart();
        Assert.NotEmpty(server.Get<PlayerStore>().Find(1)!.Peek<UnitsSection>().Units);
    }

    [Fact]
    public async Task A_player_whose_file_is_deleted_during_play_is_saved_with_the_next_call()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Removes the folder as well as the file, so the next save has to create both. The state
        // in memory is the only one left by then.
        Directory.Delete(Path.Combine(server.StateFolder, "players"), recursive: true);

        await player.Ok("POST", "units/update_favorite", new { unit_id = 1 });

        await server.Restart();
        Assert.NotEmpty(server.Get<PlayerStore>().Find(1)!.Peek<UnitsSection>().Units);
    }

    [Fact]
    public async Task Copies_of_a_file_arent_players_and_a_second_server_is_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var folder = Path.Combine(server.StateFolder, "players");
        // Three ways for a copy to look like a player: a name that isn't a number, a number
        // written differently from the one in 1.json, and a free number whose content belongs to
        // player 1.
        foreach (var copy in new[] { "1.monday.json", "01.json", "2.json" })
            File.Copy(Path.Combine(folder, "1.json"), Path.Combine(folder, copy));
        // The gems come after the copying, so the copies hold an older state. Finding 1500 after
        // the restart proves that 1.json was loaded and none of them.
        await server.GiveGems(1500);
        var told = Path.Combine(server.StateFolder, "server.address");
        // Leaves an address behind at which this server doesn't listen. Starting again must remove
        // it.
        File.WriteAllText(told, "http://127.0.0.1:9");

        await server.Restart();

        // Otherwise the game would look there for a server that was killed.
        Assert.False(File.Exists(told));
        player.Address = server.Address;
        Assert.Equal(1500, (await player.Login())["user_data.gem.free"].GetInt32());
        Assert.True(PlayerStore.IsInUse(server.StateFolder));
        // The server started by Restart still holds the folder, so a second one has to give up
        // with this exception instead of writing to the same files.
        await Assert.ThrowsAsync<StateFolderInUseException>(() =>
            GameServer.StartAsync(new() { StateFolder = server.StateFolder }, TestContext.Current.CancellationToken)
        );
    }

    [Fact]
    public async Task A_running_game_keeps_its_players_and_the_files_that_are_copied_over_them()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var folder = Path.Combine(server.StateFolder, "players");
        var file = Path.Combine(folder, "1.json");
        // The state before any gems, which stands for a backup that somebody copies back while the
        // server runs.
        var before = File.ReadAllBytes(file);
        await server.GiveGems(1500);

        // One copy replaces the file of a player in play, the other takes a number that no player
        // has yet.
        foreach (var copy in new[] { "1.json", "2.json" })
            File.WriteAllBytes(Path.Combine(folder, copy), before);
        // GiveGems sets the amount and doesn't add to it, as the 4500 at the end shows. The first
        // save finds the foreign file and puts it aside; the second must not put the server's own
        // file over the one kept as 1.json.replaced.
        await server.GiveGems(3000);
        await server.GiveGems(4500);
        // A new player needs a number and a file. The newcomer must not be saved over 2.json,
        // though no player of the running server has that number.
        var newcomer = server.Device();
        await newcomer.Login();
        await newcomer.Ok("POST", "players", new { player_name = "テスト", os_type = 2 });

        Assert.Equal(before, File.ReadAllBytes(file + ".replaced"));
        Assert.Equal(before, File.ReadAllBytes(Path.Combine(folder, "2.json")));
        await server.Restart();
        player.Address = server.Address;
        Assert.Equal(4500, (await player.Login())["user_data.gem.free"].GetInt32());
    }

    /// <summary>Another program has the file open, or another user owns it: once that is over, the player is back.</summary>
    [Fact]
    public async Task An_unreadable_file_makes_nobody_a_new_player()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.GiveGems(1500);
        var file = Path.Combine(server.StateFolder, "players", "1.json");

        using (Hold(file))
        {
            // Restarts while the file is held, so that the server has to start without being able
            // to read this player.
            await Restart();
            // The player must be told which file can't be opened. Letting the device in as a new
            // one would give its owner a second, empty account.
            Assert.Contains("（1.json）を開けません", (await Login(player)).Message);
            // A device that can't be this player's isn't affected by the held file.
            Assert.Equal(AppStatus.Success, (await Login(server.Device())).Status);
            // With the older copy held too, the list of devices still tells the player's device
            // from a stranger's. Once that list is held as well, any device might be the player's,
            // so even an unknown one is refused.
            using (Hold(file + ".old"))
            {
                Assert.Contains("（1.json）を開けません", (await Login(player)).Message);
                Assert.Equal(AppStatus.Success, (await Login(server.Device())).Status);
                using (Hold(file + ".devices"))
                    Assert.Contains("（1.json）を開けません", (await Login(server.Device())).Message);
            }
        }

        await Restart();
        Assert.Equal(1500, (await player.Login())["user_data.gem.free"].GetInt32());

        // FileShare.None keeps others from opening the file until the stream is disposed.
        // FileMode.Open throws when the file doesn't exist, so the test also fails if the server
        // hasn't written the copy or the list.
        static FileStream Hold(string path) => new(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);

        // Uses Post and not Ok, because a refusal is an expected answer here.
        static Task<TestReply> Login(TestPlayer device) => device.Post("users/login", new { uuid = device.Uuid, os_type = 2 });

        async Task Restart()
        {
            await server.Restart();
            player.Address = server.Address;
        }
    }

    [Fact]
    public void An_unsaved_list_of_devices_makes_nobody_a_stranger()
    {
        var folder = Directory.CreateTempSubdirectory("tarvo-server-");
        var path = Path.Combine(folder.FullName, "1.json");
        File.WriteAllText(path, "{}");
        var file = new PlayerFile(path);
        // This list can be written, so a list that names only "first" is on the disk when the next
        // one fails.
        file.NoteDevices(["first"]);
        // A folder in the file's place makes writing fail.
        folder.CreateSubdirectory("1.json.devices.new");
        file.NoteDevices(["first", "second"]);

        // With the player's file held, only the list could tell whose device it is, and the one on
        // disk lacks "second". MayMention must then answer yes: a wrong yes delays a login, a
        // wrong no makes the owner a new player.
        using (new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.True(file.MayMention("second"));
        folder.Delete(recursive: true);
    }

    [Fact]
    public async Task A_call_that_waited_while_its_player_logged_in_again_is_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var players = server.Get<PlayerStore>();
        // Takes the endpoint's delegate from the routing table, to run the call directly and know
        // when it has begun to wait. Single fails the test if the route is renamed.
        var finish = server
            .Get<EndpointDataSource>()
            .Endpoints.OfType<RouteEndpoint>()
            .Single(endpoint => endpoint.RoutePattern.RawText == "/api/v2/players/finish_tutorial");
        // Carries the token that is valid now; the login below replaces it while the call waits.
        var call = new DefaultHttpContext { Request = { Method = "POST", Headers = { ["Token"] = player.Token } } };
        var waiting = Task.CompletedTask;
        // Change holds the state of player 1 until its callback returns. The call starts inside
        // and can't get the state before the new login is complete, so a token checked only before
        // the wait would pass.
        await players.Change(1, state =>
        {
            // Without a network, the call is waiting for the player's state by the time this returns.
            waiting = finish.RequestDelegate!(call);
            players.Login(state);
        });

        // Must stay outside the change: the call can't finish until the change has released the
        // state.
        await waiting;
        // The D format gives the number of the status, which is how the header carries it.
        Assert.Equal($"{AppStatus.UnknownClient:D}", call.Response.Headers["App-Status"]);
    }

    [Fact]
    public async Task Play_goes_on_from_the_older_copy_even_while_the_disk_is_full()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var file = Path.Combine(server.StateFolder, "players", "1.json");
        await server.GiveGems(1500);
        // Network drives sometimes change a file's time, and nothing else.
        File.SetLastWriteTimeUtc(file, DateTime.UnixEpoch);
        // Only the time of the file has changed, so this save must still treat it as the server's
        // own and keep the state with 1500 gems as the older copy.
        await server.GiveGems(1600);
        // Damages the newest state, the one with 1600 gems, so that only the older copy can be
        // loaded.
        File.WriteAllText(file, "{\"pla");
        // A folder in the file's place makes writing fail.
        var obstacle = Directory.CreateDirectory(file + ".new");

        await server.Restart();
        player.Address = server.Address;
        // The player must hear that an earlier state is in use, even though nothing can be written
        // at this moment.
        Assert.Contains("ひとつ前の状態", (await player.Post("users/login", new { uuid = player.Uuid, os_type = 2 })).Message);
        obstacle.Delete();
        Assert.Equal(1500, (await player.Login())["user_data.gem.free"].GetInt32());

        // A second restart shows that the recovered state lasts and that the damaged file hasn't
        // pushed out the good copy.
        await server.Restart();
        player.Address = server.Address;
        Assert.Equal(1500, (await player.Login())["user_data.gem.free"].GetInt32());
    }

    [Fact]
    public async Task Changes_that_cant_be_saved_are_seen_by_nobody()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var says = new
        {
            channel = 1,
            room_id = 1,
            content = "きこえる？",
        };
        // A folder in the file's place makes writing fail.
        var obstacle = Directory.CreateDirectory(Path.Combine(server.StateFolder, "players", "1.json.new"));
        var token = player.Token;
        // Both calls would change the state and must report the failure instead of answering as if
        // it had been saved.
        Assert.Equal(AppStatus.ServerError, (await player.Post("users/login", new { uuid = player.Uuid, os_type = 2 })).Status);
        Assert.Equal(AppStatus.ServerError, (await player.Post("messages", says)).Status);
        obstacle.Delete();

        // TestPlayer takes over any token it is sent, so an unchanged one shows that the failed
        // login handed out no new token.
        Assert.Equal(token, player.Token);
        Assert.DoesNotContain("きこえる", (await player.Ok("GET", "messages?channel=1&room_id=1")).Text);
        // The same message goes through once writing works, so its absence before was due to the
        // failed save.
        Assert.Contains("きこえる", (await player.Ok("POST", "messages", says)).Text);
    }

    [Fact]
    public async Task Only_the_servers_own_user_reads_what_players_write()
    {
        // Windows has no Unix file modes, so there is nothing to check and the test passes.
        if (OperatingSystem.IsWindows())
            return;
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var players = Path.Combine(server.StateFolder, "players");
        var letters = Path.Combine(server.StateFolder, "letters.jsonl");
        // As an earlier version left them.
        File.WriteAllText(letters, "");
        // The modes are 644 for the file and 755 for the folder, which let other users read.
        // Starting the server again has to narrow what already exists, not just what it creates.
        File.SetUnixFileMode(letters, (UnixFileMode)0b110_100_100);
        File.SetUnixFileMode(players, (UnixFileMode)0b111_101_101);
        await server.Restart();
        player.Address = server.Address;

        await player.Login();
        using var browser = new HttpClient();
        var letter = new FormUrlEncodedContent(new Dictionary<string, string> { ["letter"] = "たのしい" });
        await browser.PostAsync(server.Address + "/index.html", letter, TestContext.Current.CancellationToken);

        // The mask keeps the bits of the group and of others. An unchanged 644 would leave 044
        // here instead of 0.
        foreach (var path in new[] { players, Path.Combine(players, "1.json"), letters })
            Assert.Equal(0, (int)File.GetUnixFileMode(path) & 0b000_111_111);
        Assert.Contains("たのしい", File.ReadAllText(letters));
    }

    [Fact]
    public async Task Belongings_that_have_lost_their_row_are_kept_aside_and_return_with_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var quest = BattleClient.Request("quest_01_0001");
        // Starts a battle while all belongings are still known, so the saved state also holds a
        // battle with the unit that is about to lose its row.
        await player.Ok("POST", "battles/start", quest);
        await server
            .Get<PlayerStore>()
            .Change(1, state =>
            {
                // Gives a unit, a seal, an item and a present codes that no row has. The last
                // present is of a known unit and must stay a normal one.
                state.Get<UnitsSection>().Units[0] = Renamed(state.Get<UnitsSection>().Units[0], "unit_code", "unit_gone");
                state.Get<SealsSection>().Seals[0] = Renamed(state.Get<SealsSection>().Seals[0], "seal_code", "seal_gone");
                state.Get<ItemsSection>().Amounts["item_gone"] = 3;
                state.Send("item_gone", 1, "");
                state.Send(Codes.ItemOf(Codes.Unit(30)), 1, "");
            });

        await server.Restart();
        player.Address = server.Address;
        Assert.DoesNotContain("_gone", (await player.Login()).Text);
        // Brings a new unit while the first is kept aside. It must not get the id of the absent
        // one.
        await player.Ok("POST", "presents/receive_all");
        await player.Ok("POST", "battles/start", quest);

        await server.Prepare<StraysSection>(strays =>
        {
            // One seal, three of the item and one present were kept aside; the present of the
            // known unit isn't among them.
            Assert.Equal((1, 3, 1), (strays.Seals.Count, strays.Items.Single().Quantity, strays.Presents.Count));
            // Giving the unit a known code again has the same effect as its row coming back.
            strays.Units[0] = Renamed(strays.Units[0], "unit_code", Codes.Unit(1));
        });
        await server.Restart();
        var units = server.Get<PlayerStore>().Find(1)!.Peek<UnitsSection>().Units;
        // The ids must be 1 up to the number of units. A missing unit would leave a gap, and an id
        // given out twice would appear as a duplicate.
        Assert.Equal(Enumerable.Range(1, units.Count), units.Select(unit => (int)unit.Id).Order());

        static T Renamed<T>(T record, string key, string code)
            where T : class
        {
            // Goes through the saved form, so the key is the name in the JSON. The result is a new
            // object that the caller must put in place of the old one. A misspelt key would be
            // added as a new property and not reported.
            var json = System.Text.Json.Nodes.JsonNode.Parse(ServerJson.Write(record))!;
            json[key] = code;
            return ServerJson.Read<T>(System.Text.Encoding.UTF8.GetBytes(json.ToJsonString()));
        }
    }

    [Fact]
    public async Task A_saved_unit_gains_what_its_hero_has_learnt_since()
    {
        var hp = 0;
        await using var server = await TestServer.Start();
        await server.Player();
        await server.Prepare<UnitsSection>(has =>
        {
            var unit = has.Units[0];
            (UnitGrowth.Of(unit) with { Ability = 3 }).Apply(server.Get<GameWorld>(), unit);
            // Takes away one ability and all leader abilities, and below the hit points, as if the
            // unit had been saved before its hero had them. The value to expect is kept in hp
            // first.
            unit.NormalActiveAbilities.RemoveAt(1);
            unit.LeaderPassiveAbilities.Clear();
            (hp, unit.BaseHp) = (unit.BaseHp, 0);
            // Higher than any unit can get.
            has.Units[1].Level = 1000;
        });

        // Loading has to complete the first unit and must not fail on the impossible level of the
        // second.
        await server.Restart();

        await server.Prepare<UnitsSection>(has =>
        {
            // The ability that was missing comes back at level 3 like its neighbour, not at the
            // level of a new unit.
            Assert.Equal([3, 3], has.Units[0].NormalActiveAbilities.Select(ability => ability.Level));
            Assert.Single(has.Units[0].LeaderPassiveAbilities);
            Assert.Equal(hp, has.Units[0].BaseHp);
        });
    }

    [Fact]
    public async Task A_body_that_is_too_long_is_refused()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();

        // The text alone has 1,048,576 characters, so the body is a little over 1 MiB. The refusal
        // must still be an answer the game understands, as Post fails on any HTTP status but 200.
        var reply = await player.Post(
            "users/sns_linkage",
            new
            {
                sns_kind = 1,
                linked = true,
                more = new string('x', 1 << 20),
            }
        );

        Assert.Equal(AppStatus.Dialog, reply.Status);
    }

    [Fact]
    public async Task A_second_device_joins_the_account_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var other = server.Device();
        // The ticket belongs to player 1 and is good for joining the account, so the other device
        // needs no login before.
        var ticket = server.Get<Tickets>().Issue(1, Tickets.Use.Account);
        var request = new
        {
            federation_token = ticket,
            new_uuid = other.Uuid,
            os_type = 2,
        };

        // A folder in the file's place makes writing fail, as on a full disk, which mustn't use up the ticket.
        var obstacle = Directory.CreateDirectory(Path.Combine(server.StateFolder, "players", "1.json.new"));
        var failure = await other.Post("users/federation", request);
        Assert.Equal(AppStatus.ServerError, failure.Status);
        Assert.Contains("ディスク", failure.Message);
        obstacle.Delete();

        Assert.Equal(other.Uuid, (await other.Ok("POST", "users/federation", request))["uuid"].GetString());
        // The same request from a third device is refused, because the success before has used up
        // the ticket.
        Assert.Equal(AppStatus.Dialog, (await server.Device().Post("users/federation", request)).Status);
        Assert.Equal(1, (await other.Login())["user_data.player.id"].GetInt64());
        // A uuid is all a device needs to log in, so the player's file must not contain it in
        // readable form.
        Assert.DoesNotContain(other.Uuid, File.ReadAllText(Path.Combine(server.StateFolder, "players", "1.json")));
    }
}

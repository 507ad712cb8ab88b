/*
 * Leads new players through the tutorial against a server and ends, breaks, declines or skips it
 * at chosen points, mostly to check that it still finishes with exactly one draw. The client talks
 * to the server through a relay, which records the paths asked for and can spoil an answer.
 * InitializeAsync switches the tutorial on and starts the relay, and DisposeAsync undoes both.
 * Start opens a client on the test's device folder, so a second Start within a test goes on from
 * what the first has saved.
 */
using System.Collections.Concurrent;
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Net;
using Tarvo.Model;
using Tarvo.Server;
using Tarvo.Server.Content;
using static Tarvo.Data.Enum.Shared.TutorialEnum;

namespace Tarvo.Client.Tests.Tutorial;

/// <summary>A new player's first steps, against the real server.</summary>
public sealed class TutorialTests(ServerFixture server) : IAsyncLifetime
{
    const string Draw = "/gachas/multiple_pick";

    readonly string _device = Directory.CreateTempSubdirectory("tarvo-device-").FullName;
    /// <summary>
    /// The relay's callback may add to it while the test is reading, so it has to bear concurrent
    /// use.
    /// </summary>
    readonly ConcurrentQueue<string> _asked = [];
    Relay _relay = null!;

    public async ValueTask InitializeAsync()
    {
        server.Get<GameServerOptions>().SkipsTutorial = false;
        _relay = await Relay.Start(server.Address);
        // Only listens: the path is returned as it came, so the request goes where it would have
        // gone anyway.
        _relay.Redirect = path =>
        {
            _asked.Enqueue(path);
            return path;
        };
    }

    public async ValueTask DisposeAsync()
    {
        // The option belongs to the server fixture, which is handed in from outside, so a changed
        // value would outlast this test.
        server.Get<GameServerOptions>().SkipsTutorial = true;
        await _relay.DisposeAsync();
        Directory.Delete(_device, recursive: true);
    }

    /// <param name="at">The progress that the device has saved; null for that of the last run.</param>
    NewPlayerGame Start(STATE? at = null)
    {
        // Without a state the client goes on from the device's own files. With one, the state is
        // set once the title is reached, so a test can begin in the middle without playing up to
        // that point.
        var game = new NewPlayerGame(_relay.Address, _device);
        game.ToTitle();
        if (at is { } state)
            game.State.SetNextState(state);
        return game;
    }

    /// <summary>
    /// Counts requests, not successes: a call whose answer was spoilt on the way back is counted
    /// too.
    /// </summary>
    int CountOf(string ending) => _asked.Count(path => path.EndsWith(ending));

    static void AssertFinishedWithOneDraw(NewPlayerGame game)
    {
        Assert.Equal(STATE.FINISH, game.State.CurrentState);
        Assert.Equal(1, game.Get<GachaModel>().GetGacha("gacha_9999_0001")?.Count);
        Assert.Equal(LessonContent.Prize.Amount, game.Get<ItemModel>().GetItemByCode(LessonContent.Prize.ItemCode)?.Quantity);
        // Nine or fewer units and seals together would mean that the draw was counted but its
        // contents never reached the player's models.
        Assert.True(game.Get<UnitModel>().Units.Count + game.Get<SealModel>().Seals.Count > 9, "The draw has brought nothing.");
    }

    [Fact]
    public void A_new_player_is_led_from_the_title_to_home()
    {
        using var game = Start();
        var (said, pictures) = (new List<string>(), 0);
        game.Looking = () =>
        {
            // Puts progress, scene, longer texts and the guide's target into one string. A picture
            // is saved only when this differs from the string before, but each string is kept for
            // the check of the guide's lines at the end.
            var now =
                $"{game.Progress} {game.Screen} {string.Join('|', game.Texts().Where(text => text.Length > 12 || text == "獲得報酬"))} {game.PointedAt?.Name}";
            if (said.LastOrDefault() != now)
                game.Save($"tutorial-{++pictures:000}");
            said.Add(now);
        };

        game.PlayUntil(() => game.Screen == nameof(SceneCodes.Scenario), "The first story");
        // Forgets the calls made up to the first story, so the check further down covers only the
        // stretch from there to the second download.
        _asked.Clear();
        game.PlayUntil(() => game.Progress == "PARTY_EDIT TALK_2", "A party");
        Assert.Equal(4, game.Get<PartyModel>().EditParty!.Squads.SelectMany(squad => squad.SquadUnits).Count(place => place.UnitID > 0));
        game.PlayUntil(() => game.State.CurrentState == STATE.DOWNLOAD, "The second download");
        // On this stretch no archive may be fetched and no party or battle call made. Joined into
        // one string, the names of unwanted calls appear in the failure message.
        Assert.Equal(
            "",
            string.Join(
                ' ',
                _asked.Where(path => path.EndsWith(".zip") || path.Contains("parties") || path.Contains("battles")).Select(Path.GetFileName)
            )
        );
        Assert.NotNull(game.Get<SealModel>().GetSealByCode("seal_0000_0008"));
        game.PlayToTheEnd();
        // Nothing comes between the guide's last words and home. The stories around the login bonus wait for the next login.
        game.Until(() => game.Get<Model.Home.SceneModel>().PanelMissionCode.Length == 0 && game.IsHome, "The first panel of missions");
        game.Run(1);
        game.Save("tutorial-home");
        Assert.Empty(game.Get<LoginMovieReadModel>().StoryCodes);
        Assert.DoesNotContain(game.LinesOf(LogLevel.Info), line => line.Contains("OnChangedScene: LoginBonus"));

        AssertFinishedWithOneDraw(game);
        Assert.Equal(NewPlayerGame.Name, game.Get<PlayerDataModel>().Player.Name);
        // The limit of 12 characters is the same as in Looking. Shorter texts are not recorded
        // there, so a lower limit here would look for lines that said cannot contain.
        var lines = server
            .World.Rows<Data.Master.TutorialSceneDataMaster>()
            .Where(row => row.SceneType == SceneType.SERIF && row.TypeValue.Length > 12);
        Assert.All(lines, line => Assert.Contains(said, screen => screen.Contains(line.TypeValue)));
        Assert.Empty(game.LinesOf(LogLevel.Error));
        Assert.DoesNotContain(game.LinesOf(LogLevel.Warning), line => line.Contains("nothing to point at"));
        // The guards may outlast the arrival at home by some frames, so their end is awaited
        // rather than asserted at once.
        game.Until(() => !game.Stage.Scenes.Kept.Roots.Any(root => root.Name == "Tutorial"), "The end of the tutorial's guards");
    }

    /// <summary>
    /// One player is stopped at twelve points and started again after each. Some steps resume
    /// exactly, such as GACHA TALK_3; others fall back to the start of a section, as BATTLE SEAL
    /// does to BATTLE BATTLE_START. The cases must follow the tutorial's order, because each one
    /// plays on from where the last restart left off.
    /// </summary>
    [Fact]
    public void The_next_start_goes_on_at_the_right_place_wherever_the_program_was_ended()
    {
        (string EndedAt, string GoesOnAt, SceneCodes On)[] cases =
        [
            ("SCENARIO_1", "SCENARIO_1", SceneCodes.Scenario),
            ("DIRECTION_BATTLE", "DIRECTION_BATTLE", SceneCodes.DirectionBattle),
            ("SCENARIO_2", "SCENARIO_2", SceneCodes.Scenario),
            ("PARTY_EDIT EXECUTE_BUTTON", "PARTY_EDIT TALK_1", SceneCodes.PartyEdit),
            ("BATTLE SEAL", "BATTLE BATTLE_START", SceneCodes.Battle),
            ("SCENARIO_3 NEW_ITEM", "SCENARIO_3 SCENARIO", SceneCodes.Scenario),
            ("PICTORIAL_BOOK", "PICTORIAL_BOOK", SceneCodes.SealPictorialBook),
            ("PLAYER_NAME NAME_EDIT", "PLAYER_NAME SCENARIO", SceneCodes.SealPictorialBook),
            ("AFTER_PLAYER_NAME", "AFTER_PLAYER_NAME", SceneCodes.SealPictorialBook),
            ("DOWNLOAD", "DOWNLOAD", SceneCodes.Download),
            ("GACHA TALK_2", "GACHA NONE", SceneCodes.Home),
            ("GACHA TALK_3", "GACHA TALK_3", SceneCodes.Home),
        ];
        // The variable is assigned anew in the loop, which a using declaration forbids, so the
        // finally block disposes of whichever game is the last.
        var game = Start();
        try
        {
            foreach (var (endedAt, goesOnAt, on) in cases)
            {
                game.PlayUntil(() => game.Progress == endedAt && game.Screen != nameof(SceneCodes.Title), endedAt);
                // The old game has to be closed before the next one opens the same device folder.
                game.Dispose();
                game = Start();
                // Passes over the time without a scene and the title, so that the first scene
                // after them is the one compared.
                game.PlayUntil(() => game.Screen is not ("" or nameof(SceneCodes.Title)), $"The screen after {endedAt}");
                Assert.Equal((goesOnAt, $"{on}"), (game.Progress, game.Screen));
            }
            game.PlayToTheEnd();
            AssertFinishedWithOneDraw(game);
            // Counted over all the restarts: going back within a section must not draw or send the
            // name a second time.
            Assert.Equal((1, 1), (CountOf(Draw), CountOf("/update_name")));
        }
        finally
        {
            game.Dispose();
        }
    }

    /// <summary>
    /// The server has carried out the call, but its answer breaks off, which leads to the title screen, or reads as a refusal.
    /// </summary>
    [Theory]
    [InlineData(STATE.PLAYER_NAME, STATE.PLAYER_NAME, "/update_name", true)]
    [InlineData(STATE.PLAYER_NAME, STATE.PLAYER_NAME, "/update_name", false)]
    [InlineData(STATE.DOWNLOAD, STATE.GACHA, Draw, true)]
    [InlineData(STATE.DOWNLOAD, STATE.GACHA, Draw, false)]
    [InlineData(STATE.DOWNLOAD, STATE.FINISH, "/finish_tutorial", true)]
    [InlineData(STATE.DOWNLOAD, STATE.FINISH, "/finish_tutorial", false)]
    [InlineData(STATE.DOWNLOAD, STATE.FINISH, "/users/login", true)]
    [InlineData(STATE.DOWNLOAD, STATE.FINISH, "/login_bonuses/receive", true)]
    public void A_failed_call_is_reported_and_the_tutorial_goes_on(STATE from, STATE failsIn, string call, bool isRefusal)
    {
        using var game = Start(from);
        var (state, spoilt) = (game.State, 0);
        _relay.Spoil = answer =>
        {
            // Spoils a single answer. State and path must match first; then the exchange returns 0
            // for the first match, which is spoilt, and 1 for later ones, which pass untouched,
            // even if two answers arrive at once.
            if (state.CurrentState != failsIn || !answer.Path.EndsWith(call) || Interlocked.Exchange(ref spoilt, 1) == 1)
                return Task.CompletedTask;
            return isRefusal ? answer.Refuse("いまは できません。") : answer.Break();
        };

        game.PlayUntil(() => spoilt == 1, call);
        // A refusal has to reach the player in its own words. An answer that breaks off carries
        // none, so the client's own notice is awaited.
        game.UntilSeen(isRefusal ? "いまは できません。" : "通信");
        game.Run(1);
        game.Save($"tutorial-failure{call.Replace('/', '-')}-{isRefusal}");
        game.PlayToTheEnd();

        AssertFinishedWithOneDraw(game);
        // The server has already carried out the spoilt draw, so the tutorial must go on without
        // asking for another.
        Assert.Equal(1, CountOf(Draw));
    }

    [Fact]
    public void The_tutorials_battle_waits_while_the_window_is_minimised()
    {
        using var game = Start(STATE.BATTLE);
        var battle = game.Get<Model.Battle.SceneModel>();
        game.PlayUntil(() => battle is { ElapsedTime: > 0, Pause: false }, "The battle");
        game.Stage.Pause(true);
        // Lets the pause take hold before the time is read, so that the comparison covers paused
        // frames only.
        game.Step(2);
        var before = battle.ElapsedTime;
        game.Run(5);
        Assert.Equal(before, battle.ElapsedTime);
        game.Stage.Pause(false);
        game.PlayUntil(() => game.State.CurrentState == STATE.SCENARIO_3, "The end of the battle");
    }

    /// <summary>
    /// The guide gets a single blank row instead of its talks. Looking hands it over before each
    /// move, because doing so once would last only until the next login.
    /// </summary>
    [Fact]
    public void Missing_rows_of_the_guides_talks_dont_block_the_tutorial()
    {
        using var game = Start(STATE.PICTORIAL_BOOK);
        // Each login loads the tables again.
        game.Looking = () => game.Get<TutorialAggregationModel>().MastersSetup([new Data.Master.TutorialSceneDataMaster()]);
        game.PlayToTheEnd();
        AssertFinishedWithOneDraw(game);
    }

    [Fact]
    public void A_damaged_tutorial_file_is_fetched_again()
    {
        using (var first = Start())
        {
            first.PlayUntil(() => first.Screen == nameof(SceneCodes.Scenario), "The first story");
            // The JSON breaks off after its first key, so the file exists but cannot be parsed.
            // The next client finds it on the same device.
            File.WriteAllText(first.Get<SystemModel>().LocalTutorialDataPath(0), "{\"scenario_1\":");
        }
        using var game = Start();
        // These steps are done one by one because PlayUntil would agree to the download by itself
        // and hide whether the question came up.
        game.Tap("はじめる");
        game.UntilSeen("ダウンロード確認");
        game.Press("はい");
        game.Until(() => game.Screen == nameof(SceneCodes.Scenario), "The first story", 90);
    }

    [Fact]
    public void A_player_who_declines_the_download_is_offered_the_title_and_goes_on_from_there()
    {
        using var game = Start(STATE.AFTER_PLAYER_NAME);
        // The goal is checked before each move, so play stops at the question before Act can
        // answer it with はい.
        game.PlayUntil(() => game.Sees("旅の続き"), "The question");
        game.Press("いいえ");
        game.Press("戻らない");
        game.Press("いいえ");
        game.Press("タイトルへ");
        game.ToTitle();
        // The state has moved on from AFTER_PLAYER_NAME, and declining must leave it at the
        // download, from where the player then finishes.
        Assert.Equal(STATE.DOWNLOAD, game.State.CurrentState);
        game.PlayToTheEnd();
    }

    /// <summary>Downloads stay when a player is deleted, so the next one on this device has nothing to fetch.</summary>
    [Theory]
    [InlineData("スキップする", "GACHA", SceneCodes.Home)]
    [InlineData("はじめから", "SCENARIO_1", SceneCodes.Scenario)]
    public void A_second_player_on_a_device_may_skip_but_draws_all_the_same(string answer, string state, SceneCodes screen)
    {
        using (var first = Start(STATE.DOWNLOAD))
        {
            first.PlayToTheEnd();
            first.Get<Model.Title.MenuDialogModels>().ClearUserData();
        }
        using var game = Start();
        game.PlayUntil(() => game.Sees("スキップしますか"), "The question");
        game.Run(1);
        // Escape must close the question without counting as an answer, so the next attempt has to
        // bring it up again.
        game.Press(Key.Escape);
        game.Until(() => !game.Sees("スキップしますか"), "its end");
        game.PlayUntil(() => game.Sees("スキップしますか"), "The question, left open, again");
        game.Press(answer);
        game.PlayUntil(() => game.Screen == $"{screen}", $"{screen}");
        Assert.StartsWith(state, game.Progress);
        // Only the player who skips is followed to the end, to show that the draw is not skipped
        // along with the rest.
        if (screen != SceneCodes.Home)
            return;
        game.PlayToTheEnd();
        AssertFinishedWithOneDraw(game);
    }

    [Fact]
    public void After_a_player_that_the_server_has_lost_the_next_one_starts_at_the_beginning()
    {
        using (var first = Start())
        {
            first.PlayUntil(() => first.Progress == "PARTY_EDIT TALK_1" && first.Screen == nameof(SceneCodes.PartyEdit), "A party");
            // An entry of the first player, which the last assertion expects to be gone for the
            // next one.
            first.Get<TowerOpenSaveModel>().AddStoryCode("tower");
            first.Get<LoginIdModel>().SetupUUID("");
        }
        using var game = Start();
        game.Tap("はじめる");
        // This label is not among those that PlayUntil agrees to, so the test has to press it.
        game.Press("はじめから");
        game.PlayUntil(() => game.Screen == nameof(SceneCodes.Scenario), "The first story");
        Assert.Equal("SCENARIO_1", game.Progress);
        Assert.False(game.Get<TowerOpenSaveModel>().IsStoryContains("tower"));
    }

    [Fact]
    public void A_player_of_another_server_is_told_so_before_a_new_player_is_created()
    {
        using var game = Start();
        game.Get<ClientSettings>().HasPlayedElsewhere = true;
        game.Tap("はじめる");
        game.Press("同意する");
        game.Press("やめる");
        game.Run(1);
        // Compares the last segment of each path with its slash: a path ending in /players gives a
        // match, /players/1 would give /1. Up to here the player has backed out, so no such call
        // may have been made.
        Assert.DoesNotContain("/players", _asked.Select(path => path[path.LastIndexOf('/')..]));
        game.Tap("はじめる");
        game.Press("はじめから");
        game.PlayUntil(() => game.Screen == nameof(SceneCodes.Scenario), "The first story");
    }
}

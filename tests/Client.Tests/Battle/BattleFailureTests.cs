/*
 * Fights battles against the test server, breaks something on the way and expects the player to
 * get on. Many tests put a Relay between game and server: Redirect changes the path of a request,
 * Spoil delays or replaces an answer, Tell rewrites a message of the battle, and Cut drops the
 * line. Begin enters the first battle and returns once it is running, so hooks set before it also
 * meet the start, and those set after it only what follows. PassResult then takes the game through
 * the end.
 */
using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Server.Content;
using STATUS = Tarvo.Model.Battle.CoreModel.STATUS;

namespace Tarvo.Client.Tests.Battle;

/// <summary>Failures on the real battle screen: the player can always go on.</summary>
public sealed class BattleFailureTests(ServerFixture server)
{
    [Theory]
    [InlineData("試す", SceneCodes.MainQuest)]
    [InlineData("タイトルへ", SceneCodes.Title)]
    public async Task A_refused_result_can_be_requested_again(string choice, SceneCodes to)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        // Turn it into another call, which the server refuses.
        relay.Redirect = static path => path.Replace("battles/finish", "battles/start");
        // The answer still carries the path that the client asked for, so it is matched by
        // "finish" although the request went to "start". As the server hasn't seen a finish, the
        // battle stays open and a second request can succeed.
        relay.Spoil = static answer => answer.Path.EndsWith("battles/finish") ? answer.Refuse("こみあっています。") : Task.CompletedTask;
        Begin(game);
        game.TapWhenFree("OK", 120);
        (relay.Redirect, relay.Spoil) = (static path => path, null);
        game.TapWhenFree(choice);
        // The way to the title skips the result, so there is nothing to pass.
        if (to != SceneCodes.Title)
            game.PassResult();
        game.Until(() => game.Scenes?.CurrentSceneCode == to, "the way on");
    }

    [Fact]
    public async Task A_player_who_misses_the_result_still_has_its_rewards()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        var gems = game.Get<PlayerDataModel>().Gem.TotalGem;
        // Without a Redirect the request does reach the server, which finishes the battle and
        // books the rewards; only the answer is lost. The second request then can't bring the
        // result back, and the client has to say so and go home.
        relay.Spoil = static answer => answer.Path.EndsWith("battles/finish") ? answer.Refuse("こみあっています。") : Task.CompletedTask;
        Begin(game);
        game.TapWhenFree("OK", 120);
        relay.Spoil = null;
        game.TapWhenFree("試す");
        game.UntilSeen("結果を表示できませんでした");
        game.TapWhenFree("OK");
        game.Until(() => game.Scenes?.CurrentSceneCode == SceneCodes.Home, "home");

        Assert.Equal(1, game.Get<QuestModel>().GetQuestByCode(BattleWays.First)?.TotalClearCount);
        Assert.True(game.Get<PlayerDataModel>().Gem.TotalGem > gems);
    }

    [Fact]
    public void A_new_day_before_the_closing_story_is_announced_once()
    {
        // This test changes the clock, so it has a server of its own instead of the shared one,
        // whose other tests would find themselves a day ahead.
        using var night = ServerFixture.At(ServerFixture.Noon);
        using var game = HomeGame.OfVeteran(night);
        var quest = Chapters.QuestCode(1, 5);
        game.GoToParty(quest);
        game.Wait(game.Get<CoreModel>().CreateBattle(quest, null, false));
        game.UntilResult();
        game.TapOn(() => game.Sees("ストーリーへ"));
        // The day changes while the story's button is already on the screen, so the next request
        // is the first to meet the new day, and the way leads to the title.
        night.Now = night.Now.AddDays(1);
        game.TapOn(() => game.Scenes?.CurrentSceneCode == SceneCodes.Title);
    }

    [Theory]
    [InlineData("もう一度", SceneCodes.PartyEdit)]
    [InlineData("マップへ", SceneCodes.MainQuest)]
    public async Task A_refused_repetition_leaves_the_result_with_both_its_buttons(string choice, SceneCodes to)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.GoToParty(BattleWays.First);
        game.Get<AutoBattleModel>().Initialize(true, true, QuestEnum.TYPE.Hard);
        game.Wait(game.Get<CoreModel>().CreateBattle(BattleWays.First, null, false));
        game.UntilStatus(STATUS.LOOP);
        // Set once the first battle is running, so only the start of the repetition fails. The
        // path leads nowhere to keep the server from opening a battle that the client knows
        // nothing about.
        relay.Redirect = static path => path.Replace("battles/start", "nowhere");
        relay.Spoil = static answer => answer.Path.EndsWith("battles/start") ? answer.Refuse("こみあっています。") : Task.CompletedTask;
        game.TapWhenFree("OK", 120);
        game.TapWhenFree("OK");
        game.TapWhenFree(choice);
        game.Until(() => game.Scenes?.CurrentSceneCode == to, "the way on");
    }

    [Fact]
    public void A_battle_with_missing_figures_is_fought_to_its_end()
    {
        using var game = new HomeGame(server);
        game.Tolerate("nobody");
        var models = game.Get<Models>();
        // The names are swapped at the status in which presenter and view are set up: the models
        // exist by then, but their figures aren't shown yet. The subscription has to be in place
        // before Begin, which runs through this status.
        using var spoiling = models
            .CoreModel.CurrentStatusObservable.Where(static status => status == STATUS.INIT_PRESENTER_AND_VIEW)
            .Subscribe(_ =>
            {
                foreach (
                    var unit in models
                        .EnemyPartyModel.WaveUnits.Values.SelectMany(static wave => wave)
                        .Concat<BaseUnitModel>(models.PlayerPartyModel.Units)
                )
                    unit.BattleSDName = "nobody";
            });
        game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        Begin(game);
        game.PassResult();
        Assert.Equal(1, game.Get<CoreModel>().GetClearCount());
    }

    [Theory]
    [InlineData("sync_all")]
    [InlineData("special_use_result")]
    [InlineData("gush_enemy")]
    public async Task The_content_of_an_unreadable_message_is_requested_again(string kind)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate("JsonReaderException");
        var isSpoilt = false;
        relay.Tell = message =>
        {
            // Only the first message of the kind loses its last character, which leaves its JSON
            // unclosed. Later ones pass whole, so the repeated content can be read.
            if (isSpoilt || !message.Contains(kind))
                return Task.FromResult<string[]>([message]);
            isSpoilt = true;
            return Task.FromResult<string[]>([message[..^1]]);
        };
        // Special abilities are used without a tap, which gives the server cause to send
        // "special_use_result".
        game.Get<SceneModel>().UpdateAutoSpecialAbility(true);
        Begin(game);
        game.PassResult();
        // Without the check of isSpoilt, a battle in which no such message was sent would pass
        // although nothing had been broken.
        Assert.Equal((true, 1), (isSpoilt, game.Get<CoreModel>().GetClearCount()));
    }

    [Fact]
    public async Task A_wave_whose_message_was_lost_is_requested_once_the_server_falls_silent()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        // Applies to the whole battle: no message that announces a wave gets through under its own
        // name, so the client has to notice the silence and ask.
        relay.Tell = static message => Task.FromResult<string[]>([message.Replace("gush_enemy", "ping")]);
        Begin(game);
        game.PassResult();
        Assert.Equal(1, game.Get<CoreModel>().GetClearCount());
    }

    [Fact]
    public async Task A_battle_that_sends_nothing_but_pings_is_given_up()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.TolerateLostAnswers();
        game.Tolerate("Send Connection Error"); // before the connection is open
        relay.Spoil = static answer => answer.Path.Contains("/mode/") ? answer.Break() : Task.CompletedTask;
        var core = game.Get<CoreModel>();
        game.Wait(core.CreateBattle(BattleWays.First, null, false));
        // A proxy made for the test, not the one of the battle screen, so that its time limit can
        // be set to 500 and the wait is short.
        using var line = new WebSocketProxy(core, game.Get<Models>()) { TIME_OUT = 500 };
        var isWithinLimits = true;
        // Subscribes before the line is opened, so that no change of the value is missed.
        line.IsWithinLimitsObservable.Subscribe(value => isWithinLimits = value);
        line.OpenBattleServer($"{core.BattleServerURL}?battle_id={core.BattleID}&player_id={core.PlayerID}", core.BattleServerIndex);
        // A command goes out each time the condition is checked, so pings keep coming back. The
        // line is plainly alive, and the limit is reached only if pings don't count as news of the
        // battle.
        game.Until(
            () =>
            {
                // The server answers each with a ping and nothing else.
                line.Send("""{"command_type":"reset_special_ability_units","unit_indexes":[]}""", isSuspend: true).Forget();
                return !isWithinLimits;
            },
            "the question to the player"
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_connection_lost_during_a_pause_is_restored(bool isMinimised)
    {
        using var game = new HomeGame(server);
        var (core, scene) = (game.Get<CoreModel>(), game.Get<SceneModel>());
        Begin(game);
        game.Stage.Pause(true);
        game.Until(() => scene.Pause, "the pause");
        // The client closes the line itself while the battle is paused. What follows differs in
        // who ends the pause: with a minimised window it is still on when the line is back,
        // otherwise the screen has already ended it.
        core.RealTimeBattleProxy!.CloseBattleServer();
        if (isMinimised)
            core.RealTimeBattleProxy.ShowUnConnectDialog();
        else
        {
            // The screen ends the pause, but can't tell the server.
            game.Tolerate("Send Connection Error");
            scene.UpdatePauseError().Forget();
        }
        game.Stage.Pause(false);
        game.TapWhenFree("つなぐ", 90);
        if (isMinimised)
        {
            // Both have to hold before the tap: the line is a restored one, and the state of the
            // battle has been fetched over it.
            game.Until(() => scene.IsReconnectSync && scene.Synchronized, "the line");
            game.TapWhenFree("続ける");
        }
        game.PassResult();
        Assert.Equal(1, core.GetClearCount());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task After_a_pause_at_the_end_of_a_wave_the_next_one_starts_only_when_it_is_seen(bool isLineLost)
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate("Connection Error");
        var (core, scene) = (game.Get<CoreModel>(), game.Get<SceneModel>());
        Begin(game);
        // Waits for the animation between two waves, since the pause has to fall after the end of
        // one and before the start of the next.
        game.UntilStatus(STATUS.WAVE_ANIMATION);
        // This pause was already under way when the last monster fell.
        Assert.True(game.Wait(scene.UpdatePause(isPause: true, isSuspend: true)));
        scene.UpdatePauseError().Forget();
        // Remembers the last battle time that the server sent. Had the next wave begun before it
        // was on the screen, newer times would have come in and the comparison below would fail.
        var before = scene.ReceivedElapsedTime;
        // A new connection fetches the battle's state again, and that mustn't set the wave going
        // early either.
        if (isLineLost)
            relay.Cut();

        game.Until(() => scene.CurrentWave == 2, "the next wave");

        Assert.Equal(before, scene.ReceivedElapsedTime);
        game.PassResult();
        Assert.Equal(1, core.GetClearCount());
    }

    [Fact]
    public async Task A_pause_that_was_lost_with_the_connection_holds_when_it_is_back()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate("Connection Error");
        var scene = game.Get<SceneModel>();
        Begin(game);
        // The screen is paused, but the server doesn't know.
        scene.Pause = true;
        relay.Cut();
        // First waits for the flag to fall, then for it to rise. Waiting only for the second would
        // succeed at once on the value from before the cut.
        game.Until(() => !scene.Synchronized, "the question how the battle stands");
        game.Until(() => scene.Synchronized, "the answer");
        // Real time, because the server runs by its own clock. The first wait lets messages that
        // are still under way arrive; during the second a running battle would send a newer time.
        game.Wait(Task.Delay(300));
        var before = scene.ReceivedElapsedTime;

        game.Wait(Task.Delay(400));

        Assert.Equal(before, scene.ReceivedElapsedTime);
        Assert.True(game.Wait(scene.UpdatePause(isPause: false, isSuspend: false)));
        game.PassResult();
    }

    [Fact]
    public async Task A_pause_is_not_undone_by_the_end_of_the_last_one()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        var scene = game.Get<SceneModel>();
        Begin(game);
        game.UntilStatus(STATUS.WAVE_ANIMATION);
        Assert.True(game.Wait(scene.UpdatePause(isPause: true, isSuspend: true)));
        scene.UpdatePauseError().Forget();
        // Commands ask the server for the battle's mode first, except when the window is minimised.
        relay.Spoil = static answer => answer.Path.Contains("/mode/") ? Task.Delay(100) : Task.CompletedTask;
        game.UntilStatus(STATUS.LOOP);
        // Only .05 seconds pass in the new wave, so the delayed command can still be outstanding
        // when the window is minimised.
        game.Run(.05);
        game.Stage.Pause(true);
        // Longer than the delay of 100 ms, so the older command has had its chance to undo the
        // pause before the time is read.
        game.Wait(Task.Delay(300));
        var before = scene.ReceivedElapsedTime;

        game.Wait(Task.Delay(400));

        Assert.Equal((true, before), (scene.Pause, scene.ReceivedElapsedTime));
        game.Stage.Pause(false);
        game.TapWhenFree("続ける");
        game.PassResult();
    }

    [Fact]
    public void The_battle_waits_after_the_lid_was_opened()
    {
        using var game = new HomeGame(server);
        Begin(game);
        // A single step of two hours is what the game sees when the computer wakes up. It has to
        // lead to the pause dialog instead of being played through.
        game.Stage.Step(TimeSpan.FromHours(2));
        game.TapWhenFree("続ける");
        game.PassResult();
    }

    [Fact]
    public async Task A_window_minimised_right_after_a_click_to_continue_pauses_the_battle_again()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        var scene = game.Get<SceneModel>();
        Begin(game);
        game.Stage.Pause(true);
        game.Stage.Pause(false);
        game.UntilSeen("続ける");
        // Set after the dialog is open, so it delays the command of the click by 300 ms and leaves
        // room to minimise the window before the answer.
        relay.Spoil = static answer => answer.Path.Contains("/mode/") ? Task.Delay(300) : Task.CompletedTask;
        game.TapWhenFree("続ける");
        game.Stage.Pause(true);
        // The order matters: until the dialog closes, Pause may still be true from the first pause
        // and would prove nothing about the second.
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the server's answer");
        game.Until(() => scene.Pause, "the second pause");
        game.Stage.Pause(false);
        game.TapWhenFree("続ける");
        game.PassResult();
    }

    [Fact]
    public async Task A_battle_that_reconnects_while_the_window_is_minimised_pauses()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate("Connection Error");
        Begin(game);
        // Fixes the order of two things that happen on different threads: the relay holds the new
        // connection until the test has minimised the window. Without Set the connection would
        // wait for ever.
        using var isMinimised = new ManualResetEventSlim();
        var isConnecting = false;
        // Set after Begin, so the battle's first connection isn't held up.
        relay.Redirect = path =>
        {
            if (path == "/battle")
            {
                isConnecting = true;
                isMinimised.Wait();
            }
            return path;
        };
        relay.Cut();
        // The window is minimised only once the connection is being made, when there is no open
        // line over which a pause could be sent.
        game.Until(() => isConnecting, "the next connection");
        game.Stage.Pause(true);
        isMinimised.Set();
        game.Until(() => game.Get<SceneModel>().Pause, "the pause");
        game.Stage.Pause(false);
        game.TapWhenFree("続ける");
        game.PassResult();
    }

    [Fact]
    public async Task A_question_that_is_late_does_not_open_over_the_pause_dialog()
    {
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Get<AutoBattleModel>().Initialize(true, false, QuestEnum.TYPE.Hard);
        Begin(game);
        var isAnswered = new TaskCompletionSource();
        // Answers about the mode are held until the test releases them, so the question that
        // Escape asks for is still waiting when the pause dialog opens.
        relay.Spoil = answer => answer.Path.Contains("/mode/") ? isAnswered.Task : Task.CompletedTask;
        // Asks whether to stop the repetition, once the battle is paused.
        game.Press(Key.Escape);
        game.Stage.Pause(true);
        game.Stage.Pause(false);
        game.Until(() => game.Dialogs.IsShowAnyDialog(), "the pause dialog");
        isAnswered.SetResult();
        game.Wait(Task.Delay(300));

        // The late answer has arrived by now. A count of 2 would mean that the question had opened
        // on top of the pause dialog.
        Assert.Equal((1, true), (game.Dialogs.GetDisplayDialogCount(), game.Get<SceneModel>().Pause));
        game.TapWhenFree("続ける");
        game.PassResult();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_player_who_leaves_while_the_battle_loads_finds_it_waiting(bool isAuto)
    {
        using var game = new HomeGame(server);
        game.GoToParty(BattleWays.First);
        var auto = game.Get<AutoBattleModel>();
        auto.Initialize(isAuto, false, QuestEnum.TYPE.Hard);
        auto.SetAutoBattleNum(1);
        // Doesn't use Begin, which would return only when the battle is running: the window has to
        // be minimised while it still loads.
        game.Wait(game.Get<CoreModel>().CreateBattle(BattleWays.First, null, false));
        game.Stage.Pause(true);
        game.Until(() => game.Get<SceneModel>().Pause, "the pause");
        game.Stage.Pause(false);
        game.TapWhenFree("続ける");
        game.PassResult();
        Assert.Equal(1, game.Get<CoreModel>().GetClearCount());
    }

    /// <summary>
    /// Goes through the party screen to the first battle and waits until it runs. Settings that
    /// have to hold from the start, such as automatic special abilities or repetition, are made
    /// before the call.
    /// </summary>
    static void Begin(HomeGame game)
    {
        game.GoToParty(BattleWays.First);
        game.Wait(game.Get<CoreModel>().CreateBattle(BattleWays.First, null, false));
        game.UntilStatus(STATUS.LOOP);
    }
}

/*
 * Plays the mini game in the client, which reaches its server through a relay, so that tests can
 * send calls elsewhere or break answers. The constructor starts server, relay and game in that
 * order and opens the mini game's top screen, where each test begins. Start begins a run and waits
 * out the count-down, Act makes one move by the game's own rules, and RunDown spends the remaining
 * time on misses. The tests then compare the run's score with the result, the rankings and the
 * stored best score.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Data.MiniGame;
using Tarvo.Model;
using Tarvo.Model.MiniGame;
using Tarvo.Server.Content;
using Tarvo.Shared;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Client.Tests.Events;

/// <summary>Each test has a server of its own, whose clock advances while a run is played.</summary>
public sealed class MiniGamePlayTests : IDisposable
{
    readonly ServerFixture _server = ServerFixture.At(ServerFixture.Noon);
    readonly Relay _relay;
    readonly HomeGame _game;

    public MiniGamePlayTests()
    {
        // A constructor cannot await. Task.Run starts the relay away from the test's
        // synchronization context, so blocking here does not hold up its continuations.
        _relay = Task.Run(() => Relay.Start(_server.Address)).GetAwaiter().GetResult();
        _game = new(_server, _relay.Address);
        // The story counts as seen before the button is tapped, so the tap leads to the top
        // screen.
        _game.Get<EventOpenSaveModel>().AddStoryCode(TaleContent.MiniGameStory);
        _game.TapThrough("ミニゲーム");
    }

    SceneModel Run => _game.Get<SceneModel>();

    public void Dispose()
    {
        // The using statement disposes of the server last, after the game and the relay that talk
        // to it, and does so even if one of them throws.
        using (_server)
        {
            _game.Dispose();
            Task.Run(() => _relay.DisposeAsync().AsTask()).GetAwaiter().GetResult();
        }
    }

    [Fact]
    public void Two_runs_are_counted_ranked_and_kept_in_the_calendar()
    {
        Assert.True(_game.Sees("2031/05/18 23:59まで"));
        Start("スタート");
        _game.Save("mini-game-dealt");
        // Step 20 asks for a miss, so the row of hits breaks once in the middle of the run. The
        // number of steps is open, as the run ends by its own clock.
        for (var step = 0; Run.GameState == GAME_STATE.RUNNING; step++)
        {
            Act(hits: step != 20);
            _game.Step(3);
            if (step is 60 or 100)
                _game.Save($"mini-game-playing-{step}");
            _game.Run(.3);
        }

        // Kept now, because the second run replaces the score in the model.
        var best = Run.Score;
        _game.UntilSeen("今回のスコア");
        _game.Until(() => IsNewRecord, "the new record");
        _game.Run(.4);
        _game.Save("mini-game-result");
        Assert.True(_game.Sees($"{best:N0}"));

        // The dialog stays open while the time runs out, then closes by itself.
        Start("もう一度");
        // One move for a hit and then only misses keep this run below the first, so no new record
        // may appear.
        Act(hits: true);
        RunDown();
        _game.Press(Key.Escape);
        _game.UntilSeen("ゲームをやめますか");
        _game.Run(.3);
        _game.Save("mini-game-retire");
        _game.UntilSeen("今回のスコア");
        _game.Run(3);
        Assert.False(IsNewRecord || _game.Sees("ゲームをやめますか"));

        _game.TapThrough("次へ");
        _game.UntilSeen($"{best:N0}");
        _game.Save("mini-game-top");
        // Each row opens a ranking, and each must show the first run's score: the weaker second
        // run may not replace it.
        foreach (var row in _game.Find<Presenter.MiniGameTop.ScoreBoardPresenter>().Object.GetAllInChildren<CustomButton>())
        {
            _game.Tap(row);
            _game.Idle();
            Assert.Equal(best, _game.Get<ContentsRankingModel>().MyRankingDTO!.Value);
            _game.TapThrough("閉じる");
        }

        _game.Press(Key.Escape);
        _game.Settle();
        Assert.Equal(SceneCodes.Home, _game.Scenes.CurrentSceneCode);
        _game.Until(() => _game.Home.Initialized, "the answer to the arrival");
        _game.Idle();

        // In the night after Sunday the same button shows the season's results.
        _server.Now = new(2031, 5, 19, 0, 30, 0, _server.Now.Offset);
        _game.Given(static _ => { });
        _game.TapThrough("ミニゲーム");
        _game.Save("mini-game-calendar");
        Assert.True(_game.Sees($"{best:N0}"));

        // On the next visit, home announces the prizes of the day and of the season.
        _game.TapThrough("閉じる", "おつかい");
        _game.Press(Key.Escape);
        _game.UntilSeen("本日のランキング");
        _game.Run(1);
        _game.Save("mini-game-prizes");
        Assert.True(_game.Sees("ぺたぺたシール合わせ"));
    }

    [Fact]
    public void The_tips_can_be_read_to_the_end()
    {
        _game.TapThrough("遊びかた");
        _game.Until(() => _game.Find<View.TipsDialogView>().Get<CanvasGroup>()!.Interactable, "the first picture");
        foreach (var page in Enumerable.Range(1, 6))
        {
            _game.Run(.4);
            _game.Save($"mini-game-tips-{page}");
            // The way forward is found as the button furthest to the right. It is tapped on the
            // sixth page too, and the dialog must still be open then, to be closed by its own
            // button.
            _game.Tap(_game.Find<View.TipsDialogView>().Object.GetAllInChildren<CustomButton>().MaxBy(button => button.Place.Position.X)!);
        }
        _game.TapThrough("閉じる");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void Hits_in_a_row_are_counted_until_a_miss()
    {
        Start("スタート");
        var combo = _game.Find<View.MiniGame.ComboView>().Object.GetInChildren<CanvasGroup>()!;
        // The loop goes by score and not by moves, because Act draws a new hand when no seal fits.
        // Such a draw may not break the row, which must read 4 at four times the base score.
        while (Run.Score < 4 * Data.DefineValue.MINI_GAME_BASE_SCORE)
        {
            Act(hits: true);
            _game.Step(2);
        }
        Assert.Equal((1, "4"), (combo.Alpha, combo.Object.GetInChildren<Label>()!.Text));

        RunDown();
        _game.Until(() => Run.DisplayTime == 3, "the last seconds");
        _game.Run(.4);
        _game.Save("mini-game-last-seconds");
        Assert.Equal(0, combo.Alpha);
    }

    [Fact]
    public void A_double_click_ends_the_count_but_leaves_time_to_read_the_score()
    {
        Start("スタート");
        Act(hits: true);
        RunDown();
        _game.UntilSeen("今回のスコア");
        _game.Run(1.2);
        var next = _game.Labels().Last(label => label.Text == "次へ").Object.Place;
        // The first tap cuts the counting short. The second follows a tenth of a second later and
        // must not leave the result; the tap after the pause does.
        for (var click = 0; click < 2; click++)
        {
            _game.Tap(next.ToWorld(next.Box.Center));
            _game.Run(.1);
        }

        _game.Run(.5);
        Assert.True(_game.Find<View.ScoreResultView>().IsEndAnimation && _game.Sees($"{Run.Score:N0}"));
        _game.Tap(next.ToWorld(next.Box.Center));
        _game.UntilSeen("ベストスコア");
    }

    [Fact]
    public void A_run_can_be_given_up_and_one_that_outlasts_the_season_leads_home()
    {
        Start("スタート");
        Act(hits: true);
        _game.Press(Key.Escape);
        _game.UntilSeen("ゲームをやめますか");
        _game.Run(.3);
        // The text may also stand outside a button, so only a label inside one is tapped.
        _game.Tap(_game.Labels().Last(label => label.Text == "リタイア" && label.Object.GetInParents<CustomButton>() is not null));
        _game.UntilSeen("ベストスコア");
        _game.Settle();
        _game.Idle();
        // A run that is given up does not count towards the best score.
        Assert.Equal(0, _game.Get<MiniGameModel>().BestScore);

        Start("スタート");
        // Only the client's clock jumps, past the end of the season, while the run is still going.
        Data.ServerTime.Set(Data.ServerTime.Now.AddDays(5));
        RunDown();
        _game.UntilSeen("開催期間が終了しました");
        _game.Run(.3);
        _game.TapThrough("OK");
        Assert.Equal(SceneCodes.Home, _game.Scenes.CurrentSceneCode);
    }

    [Fact]
    public void The_top_screen_stays_usable_after_its_story_and_after_a_refused_start()
    {
        _game.TapThrough("おはなし");
        _game.TapWhenFree("はい");
        _game.TapWhenFree("スキップ");
        _game.TapWhenFree("スキップする");
        _game.UntilSeen("2031/05/18 23:59まで");
        _game.Settle();
        _game.Idle();

        // Calls now go to a path that the server refuses, because no such battle is under way. The
        // function that returns its path unchanged restores the normal route below.
        _relay.Redirect = static _ => "/api/v2/all_out_battles/surrender";
        _game.Tolerate("StartMiniGame");
        _game.TapWhenFree("スタート");
        _game.TapWhenFree("OK");
        _game.Idle();
        _relay.Redirect = static path => path;
        Start("スタート");

        _game.Stage.Pause(true);
        _game.UntilSeen("ゲームをやめますか");
    }

    [Theory]
    [InlineData(true, "挑戦中の大乱戦がありません。")]
    [InlineData(false, "サーバーとの通信に失敗しました。")]
    public void A_refused_or_lost_result_can_be_sent_again(bool isRefused, string reason)
    {
        Start("スタート");
        Act(hits: true);
        if (isRefused)
            // A call that the server refuses with a message.
            _relay.Redirect = static _ => "/api/v2/all_out_battles/surrender";
        else
            _relay.Spoil = static answer => answer.Break();
        _game.Tolerate("CompleteMiniGame");
        _game.TolerateLostAnswers();
        RunDown();
        _game.UntilSeen(reason);
        _game.Run(.3);
        _game.TapThrough("OK");
        _game.UntilSeen("もう一度送りますか");
        _game.Run(.3);
        _game.Save($"mini-game-again-{isRefused}");

        (_relay.Redirect, _relay.Spoil) = (static path => path, null);
        // The relay passes everything on again by now, so the second attempt arrives. A broken
        // answer may hide a result that the server has already taken, and sending it again must
        // work then as well.
        _game.Tap("はい");

        _game.UntilSeen("今回のスコア");
        Assert.Equal(Run.Score, _game.Get<MiniGameModel>().BestScore);
    }

    /// <summary>
    /// Needs the result view on screen. The mark is found even while it is inactive, so a missing
    /// record reads as false.
    /// </summary>
    bool IsNewRecord => _game.Find<View.ScoreResultView>().Object.FindDeep("NewRecord")!.ActiveSelf;

    void Start(string button)
    {
        _game.Tap(button);
        _game.Until(() => Run.GameState == GAME_STATE.COUNT_DOWN, "the count-down");
        // Moved after the count-down has begun, so that for the server time passes between the
        // run's start and its result.
        _server.Now = _server.Now.AddMinutes(2);
        _game.Until(() => Run.GameState == GAME_STATE.RUNNING, "the start");
    }

    /// <summary>Plays misses until a few seconds are left.</summary>
    void RunDown()
    {
        // Ends at six seconds or less, which leaves the last seconds for the test to watch.
        while (Run.DisplayTime > 6)
        {
            Act(hits: false);
            _game.Step(2);
        }
    }

    void Act(bool hits)
    {
        // Takes the first seal whose outcome is the wanted one. If only the second of the hand
        // beats the target, a hit taps Hand1 and a miss taps Hand0. Without a match the index is
        // -1 and a new hand is drawn, so one call does not always play a seal.
        var slot = Run.Hands.ToList().FindIndex(seal => MiniGameRules.Beats(seal, Run.TargetSealMaster) == hits);
        if (slot < 0)
            _game.Tap("引き直す");
        else
            _game.Tap(_game.Stage.Scenes.Find($"Hand{slot}")!);
    }
}

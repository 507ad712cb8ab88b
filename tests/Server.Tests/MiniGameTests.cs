/*
 * Plays the mini game with the same rules and random numbers as the server and checks which
 * results it accepts and how rankings and prizes follow. `Play` starts a run over the network,
 * plays it locally to its end and returns a `Run`, which `Send` enciphers, signs and posts.
 * Playing takes no time on the server's clock, so a test must move that clock forward before the
 * result can be accepted. Game days change at four in the morning, but the season closes at
 * midnight after Sunday.
 */
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Data.MiniGame;
using Tarvo.Server.Content;
using static Tarvo.Data.Enum.MiniGameEnum;

namespace Tarvo.Server.Tests;

public class MiniGameTests
{
    const string Complete = "mini_game_threes/complete";

    [Fact]
    public async Task A_result_counts_once_and_only_when_it_follows_from_its_history()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var run = await Play(server, player, actionsPerSecond: 2);
        Assert.Equal(AppStatus.MiniGameMismatch, await run.Send()); // sooner than it can have been played
        server.Clock.Now = server.Clock.Now.AddMinutes(2);

        // Two of the forgeries below need a record in which a hand was really played: one repeats
        // it, the other changes its hand.
        var lastPlay = run.Histories.FindLastIndex(record => record.Type == GameHistory.SelectHand);
        // Each forgery changes one thing in the honest run. Unless the signature itself is
        // replaced, `Send` signs the changed body afresh, so a false score or history has to be
        // caught by its content. The refusals must not use up the run, since the honest result is
        // sent after them.
        foreach (
            var forged in (Run[])
                [
                    run with
                    {
                        Score = run.Score + 1000,
                    },
                    run with
                    {
                        State = run.State + 1,
                    },
                    run with
                    {
                        Timer = 600,
                    },
                    run with
                    {
                        Signature = "x",
                    },
                    run with
                    {
                        Text = "x",
                    },
                    run with
                    {
                        Histories = run.Histories[..^1],
                    },
                    run with
                    {
                        Histories = [.. run.Histories, run.Histories[lastPlay]],
                    },
                    run with
                    {
                        Histories = [.. run.Histories.Select((record, at) => at == lastPlay ? record with { HandIndex = 7 } : record)],
                    },
                    run with
                    {
                        Histories = [.. run.Histories.Select(record => record with { Timestamp = record.Timestamp / 2 })],
                    },
                ]
        )
            Assert.Equal(AppStatus.MiniGameMismatch, await forged.Send());
        Assert.Equal(AppStatus.Success, await run.Send());
        Assert.Equal(AppStatus.Success, await run.Send()); // again, since the answer was lost
        // A repeat is accepted only with the same content; a finished run can't be raised to a
        // better score.
        Assert.Equal(AppStatus.MiniGameMismatch, await (run with { Score = run.Score + 1000 }).Send());

        // This run is consistent in itself, but it acts twenty times a second and rerolls without
        // waiting, and is refused even though enough time has passed.
        var machine = await Play(server, player, actionsPerSecond: 20, rerollInterval: 0);
        server.Clock.Now = server.Clock.Now.AddMinutes(2);
        Assert.Equal(AppStatus.MiniGameMismatch, await machine.Send());

        await server.Survives(player, "mini_game_threes/", "mini_game_threes/ranking_result");
        var results = await player.Ok("GET", "mini_game_threes/ranking_result");
        Assert.Equal((run.Score, "20310514"), (results["total.score"].GetInt64(), results["daily.0.date"].GetString()));
    }

    [Fact]
    public async Task The_season_ends_with_sunday_and_its_prize_is_paid_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var run = await Play(server, player, actionsPerSecond: 2);
        server.Clock.Now = server.Clock.Now.AddMinutes(2);
        Assert.Equal(AppStatus.Success, await run.Send());
        // The 18th is a Sunday. The run begins at 23:50 and the clock then moves to exactly
        // midnight, when both its result and a new start are refused, although the game day would
        // last until four.
        server.Clock.Now = new DateTimeOffset(2031, 5, 18, 23, 50, 0, TimeSpan.FromHours(9));
        await player.Login();
        var late = await Play(server, player, actionsPerSecond: 3);

        server.Clock.Now = server.Clock.Now.AddMinutes(10);
        Assert.Equal(AppStatus.Dialog, await late.Send());
        await server.Refuses(player, "mini_game_threes/start");

        // The score stays on file through seasons in which the player doesn't play.
        for (var week = 0; week < 2; week++)
        {
            server.Clock.Now = server.Clock.Now.AddDays(7);
            await player.Login();
        }

        // Change serves here to look into the stored state. A single piece of news after two
        // further weekly logins shows that the prize wasn't paid again.
        await server
            .Get<State.PlayerStore>()
            .Change(1, state => Assert.Single(state.Get<State.PrizesSection>().News, news => news.Name == MiniGameContent.TotalRanking));
    }

    /// <summary>The season's ranking and a day's are shown side by side, and both have the best run.</summary>
    [Fact]
    public async Task Other_players_reach_their_best_of_the_season_on_one_of_its_days()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var days = new List<Dictionary<long, long>>();
        // The clock stands on Wednesday the 14th, so these are the days of the season so far, from
        // Monday on. The date code travels to the query behind the ranking's name.
        for (var day = 12; day <= 14; day++)
            days.Add(await Scores($"{MiniGameContent.DailyRanking}&date_code=203105{day}"));

        var season = await Scores(MiniGameContent.TotalRanking);

        Assert.NotEmpty(season);
        // Someone who is missing from a day's list counts as 0 there. With 300, nothing and 500 on
        // the three days, the season must show 500.
        Assert.All(season, best => Assert.Equal(days.Max(day => day.GetValueOrDefault(best.Key)), best.Value));

        async Task<Dictionary<long, long>> Scores(string ranking) =>
            (await player.Ok("GET", $"events/border_ranking_list?base_rank=150&range=200&ranking_code={ranking}"))["rankings"]
                .EnumerateArray()
                .ToDictionary(line => line.GetProperty("player_id").GetInt64(), line => line.GetProperty("value").GetInt64());
    }

    [Fact]
    public async Task A_run_that_outlasts_the_day_counts_for_the_day_on_which_it_began()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The run starts thirty seconds before the day ends. Ten seconds later it is refused as
        // too soon; at 04:01:40 it is accepted although the day has changed, while a new start
        // already asks for a login. The score must then stand under the 14th.
        server.Clock.Now = new DateTimeOffset(2031, 5, 15, 3, 59, 30, TimeSpan.FromHours(9));
        var run = await Play(server, player, actionsPerSecond: 2);
        server.Clock.Now = server.Clock.Now.AddSeconds(10);
        Assert.Equal(AppStatus.MiniGameMismatch, await run.Send());
        server.Clock.Now = server.Clock.Now.AddMinutes(2);
        Assert.Equal(AppStatus.Success, await run.Send());
        Assert.Equal(AppStatus.DateChanged, (await player.Post("mini_game_threes/start")).Status);

        await player.Login();
        var results = await player.Ok("GET", "mini_game_threes/ranking_result");
        Assert.Equal((run.Score, "20310514"), (results["daily.0.score"].GetInt64(), results["daily.0.date"].GetString()));
    }

    /// <summary>
    /// Maintenance begins thirty seconds after the run starts. A result sent after four minutes,
    /// three and a half into maintenance, still counts; after six it doesn't. Starting a new run is
    /// refused in both cases.
    /// </summary>
    [Theory]
    [InlineData(4, AppStatus.Success)]
    [InlineData(6, AppStatus.Maintenance)]
    public async Task A_run_that_maintenance_has_just_interrupted_counts(int minutes, AppStatus expected)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var run = await Play(server, player, actionsPerSecond: 2);
        server.Get<GameServerOptions>().Maintenance = new(server.Clock.Now.AddSeconds(30), server.Clock.Now.AddHours(1));
        server.Clock.Now = server.Clock.Now.AddMinutes(minutes);
        Assert.Equal(expected, await run.Send());
        Assert.Equal(AppStatus.Maintenance, (await player.Post("mini_game_threes/start")).Status);
    }

    [Fact]
    public async Task Each_day_that_was_played_pays_once_when_it_is_over()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        for (var day = 0; day < 2; day++)
        {
            var run = await Play(server, player, actionsPerSecond: 2);
            server.Clock.Now = server.Clock.Now.AddMinutes(2);
            Assert.Equal(AppStatus.Success, await run.Send());
            // The loop's number is also the expected count: nothing on the first day, then one for
            // the day before. Asking again must give 0, since entering home tells the news once.
            Assert.Equal(day, await DaysToldAtHome());
            Assert.Equal(0, await DaysToldAtHome());
            // The second day is settled only after its week is over.
            server.Clock.Now = server.Clock.Now.AddDays(day == 0 ? 1 : 9);
            await player.Login();
        }
        Assert.Equal(1, await DaysToldAtHome());

        async Task<int> DaysToldAtHome() =>
            (await player.Ok("GET", "players/enter_home"))["home_popups"]
                .EnumerateArray()
                .Count(news => news.GetProperty("name").GetString() == MiniGameContent.DailyRanking);
    }

    /// <summary>Plays heads first and never misses. With nothing to play, it rerolls as soon as it may.</summary>
    static async Task<Run> Play(TestServer server, TestPlayer player, int actionsPerSecond, float? rerollInterval = null)
    {
        var codes = (await player.Ok("GET", "mini_game_threes/"))["seal_codes"].EnumerateArray().Select(code => code.GetString()).ToList();
        var start = await player.Ok("POST", "mini_game_threes/start");
        var (seed, tuning) = (start["random_seed"].GetUInt32(), MiniGameTuning.Standard);
        // Seeded like the server's run, this yields the same sequence of random numbers. Its state
        // after the last draw is sent along with the result, so one draw too many or too few here
        // would make an honest run fail.
        var generator = new MiniGameStartDTO { RandomSeed = seed };
        var seals = server.Get<GameWorld>().Rows<SealMaster>().Where(seal => codes.Contains(seal.Code));
        var rules = new MiniGameRules(tuning, seals, generator.RandomValue, start["base_point"].GetInt64());
        rules.UpdateGameState(GAME_STATE.RUNNING);
        // Zero lets the first reroll happen at once; each reroll then moves the time of the next
        // one.
        var rerollAt = 0f;
        for (var step = 1; rules.GameState == GAME_STATE.RUNNING; step++)
        {
            // The cast keeps fractions: at two actions per second the steps fall at 0.5, 1.0, 1.5
            // and so on. Whole-number division would put the first step at 0.
            rules.AdvanceTo((float)step / actionsPerSecond);
            var hits = rules.Hands.Index().Where(hand => MiniGameRules.Beats(hand.Item, rules.TargetSealMaster)).ToList();
            if (hits.Count > 0)
                rules.SetSelectHandIndex(hits.MaxBy(hand => hand.Item.IsHead).Index);
            else if (rules.Timestamp >= rerollAt)
            {
                rerollAt = rules.Timestamp + (rerollInterval ?? tuning.RerollInterval);
                rules.Reroll();
            }
            // The displayed time runs in whole seconds, so it advances once per second of play:
            // after steps 2, 4 and 6 at two actions per second.
            if (step % actionsPerSecond == 0)
                rules.UpdateDisplayTime(1);
        }

        var texts = server.Get<SharedSettings>().MiniGame;
        return new(player, texts, start["id"].GetInt32(), seed, rules.Score, generator.RandomSeed, [.. rules.Histories]);
    }

    /// <summary>
    /// What `Play` produced and what `Send` needs. As a record it can be copied with one value
    /// changed, which leaves the honest run intact for later.
    /// </summary>
    sealed record Run(
        TestPlayer Player,
        SharedSettings.MiniGameSettings Texts,
        int ID,
        uint Seed,
        long Score,
        uint State,
        List<GameHistory> Histories
    )
    {
        public int Timer { get; init; } = (int)MiniGameTuning.Standard.DefaultLimitTime;
        /// <summary>
        /// Left null, the signature and the history text are worked out when sending, so they match
        /// whatever else was changed; a value replaces them as it stands.
        /// </summary>
        public string? Signature { get; init; }
        public string? Text { get; init; }

        public async Task<AppStatus> Send()
        {
            var text = Text ?? new GameHistoryPack { Histories = Histories }.Encipher(Texts, 1, Seed);
            // The body is written out by hand because the signature is taken over this exact text;
            // serializing it again could change it.
            var body = $$"""{"id":{{ID}},"score":{{Score}},"random_seed":{{State}},"timer":{{Timer}},"game_histories":"{{text}}"}""";
            return (await Player.SendText("POST", Complete, body, Signature ?? Texts.Signature(body, Seed, 1))).Status;
        }
    }
}

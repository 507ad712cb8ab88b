/*
 * Checks the ranking and reward dialogs without playing a contest. Tests reach a dialog through
 * the home menu, through a presenter made by Opener, or by showing it directly, and compare it
 * with the client's models and the server's master rows. Points are written twice where a test
 * needs them, on the server through OnServer and in the client through SetContentsPoints, and both
 * must hold the same value. One test calls the calendar's calculation alone, with no game.
 */
using Mirel.Engine;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Net;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Presenter;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Shared;
using Tarvo.View;
using Kind = Tarvo.Data.Master.ContentsRankingMaster.KIND;

namespace Tarvo.Client.Tests.Contests;

/// <summary>
/// The server fixture is handed in by the test framework. The test that depends on the time of day
/// creates its own instead of moving this one's clock.
/// </summary>
public sealed class RankingDialogTests(ServerFixture server)
{
    [Fact]
    public void The_menu_ranks_collectors_and_power_and_shows_the_parties_of_the_best()
    {
        using var game = HomeGame.OfVeteran(server);
        game.Tap(game.Find<View.Home.HeaderMenuView>().Object.FindDeep("Menu")!);
        game.Idle();
        game.TapThrough("ランキング");
        game.Save("ranking-collectors");
        Assert.True(game.Sees("1 位") && game.Sees("コレクターランク") && !game.Sees("編成"));

        var collectors = game.Get<ContentsRankingModel>().RankingDTOs.Select(row => row.CollectionBookLevel).ToList();
        // Comparing the list with its own sorted copy proves the order and allows equal levels
        // side by side.
        Assert.Equal(collectors.OrderDescending(), collectors);
        game.TapThrough("総戦力");
        game.Save("ranking-power");
        // Read after the change of tab, because the model's list then holds the power ranking.
        var best = game.Get<ContentsRankingModel>().RankingDTOs[0];
        Assert.True(game.Sees($"{best.Value:N0}"));

        game.Find<RankingCellPresenter>().Object.GetAllInChildren<CustomButton>()[^1].Click();
        game.Idle();
        game.Save("ranking-party");
        Assert.True(game.Sees($"{best.RankingParties[0].TotalPower}"));
        Assert.Equal(13, UnitsShown(game));
        // Computes the power of a squad again from its units and expects the total that the server
        // sent.
        Assert.All(best.RankingParties[0].Squads, squad =>
            Assert.Equal(squad.SquadUnits.Sum(unit => PowerOf(game, unit)), squad.TotalPower)
        );
        // With a single party there is no page heading. The paging test shows one as soon as there
        // are two.
        Assert.False(game.Sees("1回目編成"));

        // Only a tap outside a dialog closes it, not one on the dialog itself.
        game.Tap(new System.Numerics.Vector2(1490, 560));
        game.Idle();
        Assert.True(game.Sees("パーティ編成"));
        game.TapBesideDialog();
        Assert.False(game.Sees("パーティ編成"));
    }

    [Fact]
    public void Paging_to_a_smaller_party_leaves_no_unit_of_the_one_before()
    {
        using var game = new HomeGame(server);
        var rankings = game.Get<ContentsRankingModel>();
        game.Wait(rankings.GetTotalPower());
        var full = rankings.RankingDTOs[0].RankingParties[0];
        // The second page has one squad of four units. An icon left over from the full first page
        // would push the count above four.
        var small = new RankingPartyDTO { Squads = [full.Squads[0]] };
        // The task is not waited for, since the test works with the dialog while it is open.
        _ = game.Dialogs.Show(new ContentsRankingPartyDialogData([full, small]), SharedDialogs.RankingParty);
        game.Idle();

        game.Find<ContentsRankingPartyDialogPresenter>().Object.FindDeep("Next")!.Get<CustomButton>()!.Click();
        game.Idle();
        game.Save("ranking-party-second");
        Assert.True(game.Sees("2回目編成"));
        Assert.Equal(4, UnitsShown(game));
    }

    [Theory]
    [InlineData(Kind.MaxScoreAllOutBattle, "最大スコアランキング")]
    [InlineData(Kind.Tournament, "到達階数ランキング")]
    public void A_border_tab_shows_the_rows_around_its_last_place(Kind kind, string title)
    {
        using var game = new HomeGame(server);
        game.Wait(Opener(game).ShowRanking(RankingOf(kind)));
        game.Idle();
        // The dash stands in place of a rank for a player who has none.
        Assert.True(game.Sees(title) && game.Sees("1 位") && game.Sees("- 位"));
        Assert.False(game.Sees("100位"));

        // Without a space the text is the tab's label; with a space, as in the check below, it is
        // the place shown in a row.
        game.TapThrough("200位");
        game.Save($"ranking-border-{kind}");
        Assert.True(game.Sees("200 位"));
        game.TapThrough("トップ");
        Assert.True(game.Sees("2 位"));
    }

    [Fact]
    public void The_best_ranks_win_a_title_which_no_other_row_keeps()
    {
        using var game = new HomeGame(server);
        var point = server.World.Get<ContentsPointMaster>(AllOutContent.AllOutBattle + "_total");
        Opener(game).ShowRewards(point, server.World.Get<ContentsRankingMaster>(point.Code), 1);
        game.Idle();
        game.TapThrough("ランキング報酬");
        game.Save("rewards-title");
        Assert.Equal(3, Titles());

        // The point list comes after the rank list, so a title left behind by the change of tab
        // would be counted here.
        game.TapThrough("ポイント報酬");
        Assert.Equal(0, Titles());

        int Titles() => game.Find<ContentsRewardDialogView>().Object.GetAllInChildren<TitleItemPresenter>().Count;
    }

    [Fact]
    public void Reached_rewards_are_taken_once_and_the_lists_mark_what_is_reached()
    {
        var point = server.World.Rows<ContentsPointMaster>().First(row => row.Kind == (int)ContentsPointMaster.KIND.TotalScoreAllOutBattle);
        using var game = new HomeGame(server);
        var steps = game.Get<ContentsPointSteps>();
        var goals = steps.StepsOf(point.Code);
        // Exactly the value of the second goal. A goal counts as reached when it is equalled, so
        // two rewards are due.
        var record = Record(point, goals[1].Value);
        game.OnServer(player => player.SetPoints(server.World, point.Code, record.Value));
        game.Get<ContentsPointModel>().SetContentsPoints([record], reset: false);
        // The next reward is the first recommended step beyond the two reached, which need not be
        // the third. With goals of 100, 200, 300 and a recommended 400, a record of 200 would miss
        // 200.
        var next = goals.Skip(2).First(step => step.IsRecommend);
        Assert.Equal(next.Value - record.Value, steps.NextReward(point.Code)?.Missing);

        var opener = Opener(game);
        // The task is kept and waited for after the rewards have been seen and closed, because the
        // game has to go on running meanwhile.
        var taking = opener.ReceiveContentsPointReward(point);
        game.SeeRewards(left: 0);
        game.Wait(taking);
        Assert.Equal(2, game.Get<ContentsPointModel>().ContentsPointRewards.Count);
        // With nothing left to take, the second call ends at once, without a frame of the game
        // being run.
        Assert.True(opener.ReceiveContentsPointReward(point).IsCompletedSuccessfully);

        // Rank 1234 lies in the open range that begins at 251, and one row of the rank list is
        // marked as reached.
        opener.ShowRewards(point, RankingOf(Kind.TotalScoreAllOutBattle), 1234);
        game.Idle();
        game.Save("rewards-points");
        Assert.True(game.Sees($"{goals[1].Value:N0} Pt") && game.Sees("達成"));
        game.TapThrough("ランキング報酬");
        game.Save("rewards-ranks");
        Assert.Single(game.Texts(), "達成");
        Assert.True(game.Sees("251位 ~"));
    }

    [Fact]
    public async Task A_tab_whose_ranking_fails_to_load_can_be_tapped_again()
    {
        // The client talks to the server through this relay, which lets the test spoil chosen
        // answers.
        await using var relay = await Relay.Start(server.Address);
        using var game = new HomeGame(server, relay.Address);
        game.Tolerate(nameof(ConnectionErrorException));
        game.Wait(Opener(game).ShowRanking(RankingOf(Kind.Tournament)));
        game.Idle();
        // Set after the dialog has opened, so the top ranking is loaded normally. Just the list
        // behind the border tabs is refused; other answers pass unchanged.
        relay.Spoil = static answer =>
            answer.Path.EndsWith("border_ranking_list") ? answer.Refuse("いまは みられません") : Task.CompletedTask;
        game.Tap("200位");
        game.UntilSeen("いまは みられません");
        game.Run(.5);
        game.TapThrough("OK");
        game.Save("ranking-refused");
        Assert.True(game.Sees("1 位"));

        relay.Spoil = null;
        // The same tab is tapped again. The failed load must not have left it marked as already
        // shown.
        game.Tap("200位");
        game.UntilSeen("200 位");
    }

    [Fact]
    public void Before_dawn_climbers_are_being_counted_and_nobody_has_played_today()
    {
        // Seven and a half hours before noon is 4:30, ahead of the daily count at about 5:10 that
        // the dialog mentions.
        using var dawn = ServerFixture.At(ServerFixture.Noon.AddHours(-7.5));
        using var game = HomeGame.OfVeteran(dawn, static player =>
            player.Get<TowersSection>().Towers.Add(new("tower_0001") { CurrentLevel = 9 })
        );
        var model = game.Get<ContentsRankingDialogModel>();
        game.Wait(model.GetTowerProcessRankingDTOs("tower_0001", Kind.TowerProcess));
        game.Dialogs.Show(model).Forget();
        game.Idle();
        game.Save("ranking-counting");
        // The player stands at level 9, yet the dialog shows a dash for the floor while the count
        // is pending.
        Assert.True(game.Sees("※ランキングの集計は1日1回5:10頃に行われます") && game.Sees("- 階"));
        game.TapThrough("閉じる");

        // The daily ranking is asked for by its date, written as year, month and day without
        // separators and taken from the server's clock.
        game.Wait(Opener(game).ShowRanking(dawn.World.Get<ContentsRankingMaster>(MiniGameContent.DailyRanking), $"{dawn.Now:yyyyMMdd}"));
        game.Idle();
        game.Save("ranking-nobody");
        Assert.True(game.Sees("本日のランキング") && game.Sees("※ランキングの参加者がいません"));
    }

    /// <summary>
    /// Rounds 3 leaves a step that gives gems, and rounds 2 one that gives stamina. When stamina is
    /// already full, the reward goes to the presents and the message says so.
    /// </summary>
    [Theory]
    [InlineData(3, false, "×50")]
    [InlineData(2, false, "×60")]
    [InlineData(2, true, "プレゼントに")]
    public void A_step_that_gives_gems_or_stamina_alone_says_what_came_or_where_it_waits(long rounds, bool isFull, string told)
    {
        var point = server.World.Rows<ContentsPointMaster>().First(static row => row.Kind == (int)ContentsPointMaster.KIND.Tournament);
        using var game = new HomeGame(server);
        // The steps below the current round are marked as taken further down, so that the step for
        // this round is the one left to give.
        var steps = game.Get<ContentsPointSteps>().StepsOf(point.Code).Where(step => step.Value < rounds);
        game.OnServer(player =>
        {
            // Comes first, because the sum that the next line looks up must exist.
            player.SetPoints(server.World, point.Code, rounds);
            player.Get<PointsSection>().Sums[point.Code, point.BeginningAt]!.Taken.UnionWith(steps.Select(step => step.Code));
            if (isFull)
                player.Get<PlayerSection>().AddStamina(GameRules.MaxStamina, server.Now);
        });
        game.Get<ContentsPointModel>().SetContentsPoints([Record(point, rounds)], reset: false);

        Opener(game).ReceiveContentsPointReward(point).Forget();

        game.UntilSeen(told);
        game.Idle();
        game.Save($"rewards-alone-{rounds}-{isFull}");
        game.OnServer(player =>
            Assert.Equal(isFull, player.Get<PresentsSection>().Waiting.Exists(static row => row.ItemCode == Codes.Stamina))
        );
    }

    [Fact]
    public void The_calendar_labels_each_day_with_its_date()
    {
        var ranking = Read(new ContentsRankingMaster { BeginningAt = "2031-05-01 05:00:00", EndAt = "2031-05-05 04:59:00" });
        List<ContentsRankingBorderMaster> borders = [new() { RankMin = 1, RankMax = 1 }, new() { RankMin = 2, RankMax = 10 }];
        (string Date, int Rank)[] days = [("20310504", 50), ("20310430", 1), ("none", 1), ("20310502", 5), ("20310505", 0)];

        var calendar = RankingCalendarDialogPresenter.CreateDailyRankingData(
            ranking,
            [.. days.Select(day => Read(new DairyRankingDTO { Date = day.Date, Rank = day.Rank }))],
            borders
        );

        // One entry per day from the 1st to the 5th, whatever the order of the input. Rank 5 on
        // the 2nd falls in the border from 2 to 10, index 1. Rank 50 on the 4th is outside the
        // borders and gets -1. Rank 0 on the 5th gives a dash, as do days without a row. The 30th
        // of April and the unreadable date are dropped.
        Assert.Equal([new("-", 1, -1), new("5", 2, 1), new("-", 3, -1), new("圏外", 4, -1), new("-", 5, -1)], calendar);

        static T Read<T>(T record)
            where T : Data.Json.Record
        {
            // Called by hand because these records are built in code and not read from JSON, where
            // this step would follow.
            record.OnAfterDeserialize();
            return record;
        }
    }

    /// <summary>As the server would send it.</summary>
    ContentsPointDTO Record(ContentsPointMaster point, long value) =>
        new()
        {
            Id = server.World.IDOf(point),
            ContentsPointCode = point.Code,
            Value = value,
        };

    ContentsRankingMaster RankingOf(Kind kind) => server.World.Rows<ContentsRankingMaster>().First(row => row.Kind == (int)kind);

    /// <summary>The power that this player would see, without the bonus from their own album.</summary>
    static int PowerOf(HomeGame game, RankingSquadUnitDTO row)
    {
        var unit = game.Get<UnitModel>()
            .GetDummyUnitByCode(row.UnitCode, 0, row.Level, row.AttainmentCount, 1, 1, row.EvolutionCount, -1, row.BondLevel, [], 1);
        // Has to run before the power is read. The dummy album takes the place of the player's
        // own, whose bonus the server's total does not contain.
        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
        return unit.GetPower();
    }

    static int UnitsShown(HomeGame game) =>
        game.Find<ContentsRankingPartyDialogPresenter>().Object.GetAllInChildren<UnitIconPresenter>().Count;

    /// <summary>
    /// Copies the presenter from its template into the game's dialogs. Each call makes a new copy,
    /// so a test that needs the same presenter twice keeps it in a variable.
    /// </summary>
    static ContestDialogsPresenter Opener(HomeGame game) =>
        ObjectTemplate.Of<ContestDialogsPresenter>().Copy(game.Dialogs.Object).Get<ContestDialogsPresenter>()!;
}

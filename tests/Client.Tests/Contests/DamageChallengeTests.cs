/*
 * Plays the damage challenge in the client against a server fixture, both for the weekly contest
 * reached through the quest hub and for contests that belong to events. Each test creates its own
 * server at a chosen day and a veteran player's game on it, so no state passes between tests. They
 * steer by the labels on screen and compare what is shown with the client's scene model or the
 * server's player data. Fight is the common path from the challenge screen through party and
 * battle and back, and starts from that screen with its tips already closed.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View;

namespace Tarvo.Client.Tests.Contests;

/// <summary>The week's damage challenge and an event's, from the home screen.</summary>
public sealed class DamageChallengeTests
{
    [Fact]
    public void A_battle_brings_a_rank_and_coins_for_the_shop()
    {
        using var server = ContestWays.OnDay(2);
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough("クエスト");
        game.Tap("ダメチャレ");
        game.WaitForScreen(SceneCodes.DamageRanking);
        game.CloseTips();
        game.Save("damage-first");
        Assert.Superset(new HashSet<string> { "休館日の", "夜の館長ホウロ" }, game.Texts().ToHashSet());
        var boss = game.Find<ContestFigureView>();
        game.Tap(boss.Object);
        // The tap makes the boss react, so it stops waiting at once; the test goes on when it is
        // waiting again.
        Assert.False(boss.IsWaiting);
        game.Until(() => boss.IsWaiting, "the boss to calm down");

        Fight(game);

        var scene = game.Get<Model.DamageRanking.SceneModel>();
        Assert.True(scene.CurrentRanking > 0 && game.Sees($"{scene.CurrentDamageValue:N0}") && game.Sees($"{scene.CurrentRanking}"));
        // Keeps the quantity from before the rewards. Coins() reads the model again at each call,
        // so the two can be compared.
        var coins = Coins();
        game.TakeRewards();
        Assert.True(Coins() > coins && game.Sees($"{Coins():N0}"));
        game.Save("damage-ranked");
        game.TapThrough("ランキング");
        game.Save("damage-ranking");
        game.TapThrough("閉じる");
        game.Tap("交換所");
        game.WaitForScreen(SceneCodes.Shop);
        game.UntilSeen("称号「どんとこい」");
        game.GoBackTo(SceneCodes.DamageRanking);
        game.GoBackHome();

        int Coins() => game.Get<ItemModel>().GetItemByCode(Codes.DamageCoin)!.Quantity;
    }

    [Fact]
    public void An_event_has_no_ranking_and_is_locked_when_it_is_over()
    {
        using var server = ContestWays.OnDay(26);
        using var game = HomeGame.OfVeteran(server);
        game.OpenEvent(server, Fairs.DrumContest, SceneCodes.DamageRanking);
        game.CloseTips();
        Fight(game);
        game.Save("damage-event");
        // An event shows the damage but has no ranking button.
        Assert.True(
            game.Sees($"{game.Get<Model.DamageRanking.SceneModel>().CurrentDamageValue:N0}") && !game.Texts().Contains("ランキング")
        );

        // Both clocks have to pass the event's end before the data is loaded again. The screen
        // still opens afterwards, and the refusal comes when a challenge is tapped.
        game.PassTo(server, ServerTime.Now.AddDays(3));
        game.ComeAgain();
        game.OpenEvent(server, Fairs.DrumContest, SceneCodes.DamageRanking);
        game.Tap("挑戦する");
        game.UntilSeen("このイベントは終了しています");
        game.Save("damage-over");
    }

    [Fact]
    public void A_sign_on_a_map_leads_to_the_challenge_of_its_event_and_the_way_back_to_the_map()
    {
        using var server = ContestWays.OnDay(12);
        using var game = HomeGame.OfVeteran(server);
        Events.Fairgoing.Revisit(game, Fairs.LampNight);
        game.Save("foghorn-sign");
        game.Tap("霧笛ならし");
        game.WaitForScreen(SceneCodes.DamageRanking);
        game.Run(2);
        Fight(game);
        game.Save("foghorn");
        Assert.NotEqual(0, game.Get<Model.DamageRanking.SceneModel>().CurrentDamageValue);

        game.GoBackTo(SceneCodes.EventMap);
        Events.Fairgoing.ArriveAtMap(game);
        game.Save("foghorn-reward");
        // The unclaimed reward marks the challenge's own sign, not the one for rewards. Taking it
        // below clears the mark.
        Assert.Equal((true, false), (IsMarked("霧笛ならし"), IsMarked("報酬")));

        game.Tap("霧笛ならし");
        game.WaitForScreen(SceneCodes.DamageRanking);
        game.Run(2);
        game.TakeRewards();
        game.GoBackTo(SceneCodes.EventMap);
        Events.Fairgoing.ArriveAtMap(game);
        Assert.False(IsMarked("霧笛ならし"));

        // Climbs from the sign's label to the view that holds it and looks there for an
        // exclamation mark. A label that exists but is not live does not count.
        bool IsMarked(string sign) =>
            game.Labels()
                .First(label => label.Text == sign)
                .Object.GetInParents<View.EventMap.ContentView>()!
                .Object.GetAllInChildren<Label>()
                .Any(static label => label is { Text: "!", IsLive: true });
    }

    [Fact]
    public void A_player_who_starts_after_the_week_has_ended_is_told_so_and_finds_the_prize_at_home()
    {
        using var server = ContestWays.OnDay(2);
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough("クエスト");
        game.Tap("ダメチャレ");
        game.WaitForScreen(SceneCodes.DamageRanking);
        game.CloseTips();
        Fight(game);
        var scene = game.Get<Model.DamageRanking.SceneModel>();
        // Read before the clocks move, because the present's text is checked later against the
        // rank held during the week.
        var (rank, end) = (scene.CurrentRanking, scene.QuestMaster!.EndAt);

        // One minute past the end, with the challenge screen still open from before.
        game.PassTo(server, end.AddMinutes(1));
        game.TapThrough("挑戦する");
        Assert.True(game.Sees("「夜の館長に、一発」の\n開催期間が終了しました。"));
        game.TapThrough("OK");

        game.ComeAgain();
        game.OnServer(player =>
            Assert.Contains(player.Get<PresentsSection>().Waiting, present =>
                present.BodyText == $"ダメチャレのランキング{rank}位の報酬です。"
            )
        );
    }

    /// <summary>
    /// Waits for the text of a new record, so the result must beat the player's best. The tests
    /// call it once per game.
    /// </summary>
    static void Fight(HomeGame game)
    {
        game.Tap("挑戦する");
        game.WaitForScreen(SceneCodes.PartyEdit);
        game.FillParty();
        game.SetOut();
        var battle = game.Get<Model.Battle.SceneModel>();
        game.Until(() => battle.CurrentTotalDamage > 0, "the first blow", 90);
        game.Run(2);
        game.Save("damage-battle");
        game.UntilSeen("新記録", 240);
        game.Save("damage-result");
        // The damage counted blow by blow equals the server's total.
        Assert.Equal(game.Get<Model.DamageRanking.SceneModel>().CurrentDamageValue, battle.CurrentTotalDamage);
        game.LeaveBattleTo(SceneCodes.DamageRanking);
        game.UntilSeen("自己ベスト");
        game.Run(1);
    }
}

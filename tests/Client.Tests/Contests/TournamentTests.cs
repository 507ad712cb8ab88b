/*
 * Plays two contests, the tournament and the beach ring, through the game's screens, finding
 * buttons by their text. Each test makes a server for a chosen day and then a veteran's game on
 * it; the day decides whether an opponent waits or the event is over. The steps build on each
 * other, since each tap needs the dialog or scene that the one before it opened.
 */
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Model;
using Tarvo.Server.Content;

namespace Tarvo.Client.Tests.Contests;

/// <summary>The tournament as a player fights it, from the home screen.</summary>
public sealed class TournamentTests
{
    [Fact]
    public void A_player_wins_a_round_buys_strength_with_its_reward_and_goes_home()
    {
        using var server = ContestWays.OnDay(4);
        using var game = HomeGame.OfVeteran(server);
        game.TapThrough("クエスト");
        game.Tap("ひよこ騎士団 勝ちぬき道場");
        game.SkipStoryTo(SceneCodes.Tournament);
        game.UntilSeen("先鋒　にじみ組");
        game.Run(1);
        game.Save("tournament-first");
        game.TapThrough("敵の情報", "閉じる");

        game.Tap("挑戦する");
        game.WaitForScreen(SceneCodes.PartyEdit);
        game.FillParty();
        game.SetOut();
        game.LeaveBattleTo(SceneCodes.Tournament);
        // The next opponent's name shows that the win was counted, not just that the battle was
        // left.
        game.UntilSeen("次鋒　はさみ組");
        game.Run(1);
        game.Save("tournament-second");
        // The expected rank is read from the model, so the check holds for whichever rank the
        // server gave.
        Assert.True(game.Sees($"{game.Get<TournamentModel>().GetCurrentTournament!.Rank}"));
        game.TakeRewards();
        // No rank earns its prize before the tournament ends.
        Assert.Equal(0, game.Get<ContentsRewardDialogModel>().CurrentRanking);
        game.TapThrough("ランキング");
        game.Save("tournament-ranking");
        game.TapThrough("閉じる", "ミッション");
        game.UntilSeen("道場で1回勝つ");
        game.Save("tournament-missions");
        game.TapThrough("閉じる");

        game.Tap("強化ショップ");
        game.WaitForScreen(SceneCodes.Shop);
        game.UntilSeen("赤い提灯");
        game.Save("tournament-shop");
        game.Run(1);
        game.TapThrough("赤い提灯");
        game.Save("tournament-buy");
        game.TapThrough("購入する");
        game.SeeRewards(left: 0);
        game.GoBackTo(SceneCodes.Tournament);
        // The bonus bought in the shop has to show on the tournament screen after the way back.
        game.UntilSeen("+2%");

        game.TapThrough("ストーリー");
        game.Tap("再生する");
        game.SkipStoryTo(SceneCodes.Tournament);
        game.GoBackHome();
    }

    [Fact]
    public void A_ranking_without_prizes_is_one_list_that_counts_rounds()
    {
        using var server = ContestWays.OnDay(15);
        using var game = HomeGame.OfVeteran(server);
        game.OpenEvent(server, Fairs.BeachRing, SceneCodes.Tournament);
        game.Save("beach-ring");
        game.Tap("挑戦する");
        game.WaitForScreen(SceneCodes.PartyEdit);
        game.FillParty();
        game.SetOut();
        game.LeaveBattleTo(SceneCodes.Tournament);
        game.UntilSeen("前頭　よこあるき部屋");
        game.Run(1);
        game.TakeRewards();

        game.TapThrough("ランキング");
        game.Save("beach-ring-ranking");

        // One battle was won, so the list counts 1 Ｒ.
        Assert.True(game.Sees("到達Ｒ数ランキング") && game.Texts().Contains("1 Ｒ") && !game.Sees("トップ"));
    }

    [Fact]
    public void After_the_last_day_no_opponent_waits_and_the_buttons_are_locked()
    {
        using var server = ContestWays.OnDay(6);
        using var game = HomeGame.OfVeteran(server);
        game.OpenEvent(server, Fairs.Tournament, SceneCodes.Tournament);
        game.Save("tournament-over");
        Assert.True(game.Sees("開催期間が終了しました") && !game.Sees("挑戦する"));
        game.TapThrough("ミッション", "強化ショップ");
        // The two taps would betray themselves differently: ミッション opens a dialog and 強化ショップ leads
        // to the shop scene, as the first test shows. So both the dialogs and the scene are
        // checked.
        Assert.False(game.Dialogs.IsShowAnyDialog());
        Assert.Equal(SceneCodes.Tournament, game.Scenes.CurrentSceneCode);
    }
}

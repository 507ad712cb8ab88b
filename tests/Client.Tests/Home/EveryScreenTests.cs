/*
 * Walks from home to the screens listed in _ways by tapping labels, and checks that the lists
 * leave no screen out. The first test compares ScreenCatalog with _ways and _unasked, so a new
 * screen with a plan fails it until it is entered in one of them. The second runs once per day,
 * with one server and one game for that day's ways, and goes back home after each way. TapOnTheWay
 * and PassOn do the walking: PassOn clears stories and tips away until the wanted label or screen
 * is there.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Battle;
using Tarvo.Client.Tests.Contests;
using Tarvo.Shared;

namespace Tarvo.Client.Tests.Home;

/// <summary>Every screen can be reached from home by taps alone. The tests of its feature cover what it is for.</summary>
public sealed class EveryScreenTests
{
    /// <summary>
    /// Not a label but a marker: TapOnTheWay answers it with a tap at a fixed point instead of
    /// searching for text.
    /// </summary>
    const string Menu = "(menu)";

    /// <summary>The day of the round, the screen, and the labels to tap. Stories and first-visit tips on the way are skipped.</summary>
    static readonly (int Day, SceneCodes To, string[] Taps)[] _ways =
    [
        (2, SceneCodes.UnitList, ["ユニット", "ユニット強化"]),
        (2, SceneCodes.PerkGrant, ["ユニット", "天啓付与"]),
        (2, SceneCodes.SealList, ["シール"]),
        (2, SceneCodes.SealPictorialBook, ["シール図鑑"]),
        (2, SceneCodes.Shop, ["ショップ"]),
        (2, SceneCodes.BattlePass, ["バトルパス"]),
        (2, SceneCodes.Journey, ["おつかい"]),
        (2, SceneCodes.TipsList, [Menu, "ヒント"]),
        (2, SceneCodes.ItemList, [Menu, "アイテム"]),
        (2, SceneCodes.Gacha, ["ガチャ"]),
        (2, SceneCodes.GachaResult, ["ガチャ", "無料", "引く"]),
        (2, SceneCodes.MiniGameTop, ["ミニゲーム"]),
        (2, SceneCodes.MiniGame, ["ミニゲーム", "スタート"]),
        (2, SceneCodes.QuestList, ["クエスト"]),
        (2, SceneCodes.MainQuestList, ["クエスト", "メインクエスト", "第1部へ"]),
        (2, SceneCodes.MainQuest, ["クエスト", "メインクエスト", "第1部へ", "最初へ", "第1章"]),
        (2, SceneCodes.ElementQuestList, ["クエスト", "素材クエスト"]),
        (2, SceneCodes.EventMap, ["クエスト", "星ふる夜市"]),
        (2, SceneCodes.EXBossQuest, ["クエスト", "EXボス"]),
        (2, SceneCodes.Tower, ["クエスト", "塔"]),
        (2, SceneCodes.TowerDetail, ["クエスト", "塔", "注目の報酬"]),
        (2, SceneCodes.DamageRanking, ["クエスト", "ダメチャレ"]),
        (2, SceneCodes.PartyEdit, ["クエスト", "ダメチャレ", "挑戦する"]),
        (2, SceneCodes.Battle, ["クエスト", "ダメチャレ", "挑戦する", "出発"]),
        (2, SceneCodes.AllOutBattleChallenge, ["クエスト", "どんとこい祭り"]),
        (2, SceneCodes.AllOutBattle, ["クエスト", "どんとこい祭り", "よいしょ級", "模擬戦", "はじめる", "おまかせ", "編成する"]),
        (15, SceneCodes.Tournament, ["クエスト", "砂ずもう"]),
    ];

    /// <summary>These open by themselves: on the way home, in the tutorial, and before other screens.</summary>
    static readonly SceneCodes[] _unasked =
    [
        SceneCodes.Title,
        SceneCodes.Download,
        SceneCodes.LoginBonus,
        SceneCodes.Home,
        SceneCodes.DirectionBattle,
        SceneCodes.Scenario,
    ];

    /// <summary>
    /// Distinct leaves 2 and 15, hence two runs of the theory.
    /// </summary>
    public static TheoryData<int> Days => [.. _ways.Select(static way => way.Day).Distinct()];

    [Fact]
    public void Every_screen_can_be_reached()
    {
        using var game = new HeadlessGame();
        ClientStart.Prepare();
        var screens = Enum.GetValues<SceneCodes>().Where(static code => ScreenCatalog.Current.PlanOf(code) is not null);
        // This finds missing entries only: a screen that stands in both lists, or one without a
        // plan, passes unnoticed.
        Assert.Empty(screens.Except(_unasked).Except(_ways.Select(static way => way.To)));
    }

    [Theory]
    [MemberData(nameof(Days))]
    public void A_veteran_taps_their_way_to_every_screen(int day)
    {
        using var server = ContestWays.OnDay(day);
        using var game = HomeGame.OfVeteran(server);
        foreach (var (_, to, taps) in _ways.Where(way => way.Day == day))
        {
            foreach (var words in taps)
                TapOnTheWay(game, words);
            if (to == SceneCodes.AllOutBattle)
                game.SetOutAllOut();
            PassOn(game, $"{to}", () => game.Scenes.ActiveSceneCode == $"{to}");
            game.Save($"screen-{to}");
            if (to is SceneCodes.Battle or SceneCodes.AllOutBattle)
                game.PassResult();
            game.Go(SceneCodes.Home);
            // The next way starts in the same game, so no dialog may be left open over home.
            game.TapOn(() => !game.Dialogs.IsShowAnyDialog());
        }
    }

    static void TapOnTheWay(HomeGame game, string words)
    {
        if (words == Menu)
            game.Tap(new System.Numerics.Vector2(1860, 1020));
        else
        {
            PassOn(game, $"'{words}'", () => game.Labels().Any(label => label.Text.Contains(words) && game.IsFree(label.Object)));
            // Contains also matches longer labels, as "ユニット" is found in "ユニット強化". The shortest
            // text wins, here 4 characters against 6. MinBy finds at least one label, because
            // PassOn has just waited for it.
            game.Tap(
                game.Labels()
                    .Where(label => label.Text.Contains(words) && game.IsFree(label.Object))
                    .MinBy(static label => label.Text.Length)!
                    .Object
            );
        }
        game.Run(.6);
    }

    /// <summary>Skips stories and closes tips until the screen is idle and the condition holds.</summary>
    static void PassOn(HomeGame game, string what, Func<bool> isThere) =>
        game.Until(
            () =>
            {
                // The condition advances the game itself, one second per try, so that whatever the
                // last try tapped has time to take effect.
                game.Run(1);
                // While scenes change, nothing is looked for or tapped, not even the goal.
                if (Mirel.MVRP.SceneLoadingManager.IsLoading || game.Scenes is not { IsLoading: false, EndPreTransitionAnimation: true })
                    return false;
                if (isThere())
                    return true;
                // At most one thing is put away per try, a story before a tip, and the goal is
                // looked for again before the next.
                if (
                    game.Labels().LastOrDefault(label => label.Text is "スキップする" or "スキップ" && game.IsFree(label.Object)) is
                    { } skip
                )
                    game.Tap(skip.Object);
                else if (game.Dialogs.AllDisplayDialogs is [.., var top] && top.Name.Contains("Tips"))
                    game.CloseTips();
                return false;
            },
            what,
            60
        );
}

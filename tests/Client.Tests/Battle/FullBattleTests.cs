/*
 * Plays the game's first quest from the party editor through the result and on, by hand or as an
 * automatic repetition, and an all-out battle besides. Each test has its own game on the server
 * fixture handed to the class. SetOut brings a manual battle to LOOP, while the repetition tests
 * set up AutoBattleModel first and then create the battle directly. Opened looks at the top
 * dialog, and Wins reads the clear count that shows whether a battle was counted.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Model.Master;
using Tarvo.Players;
using Tarvo.Presenter.Battle;
using Tarvo.Presenter.Shared;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View.Battle;

namespace Tarvo.Client.Tests.Battle;

/// <summary>From the party editor to the battlefield and on, on the screens that a player sees.</summary>
public sealed class FullBattleTests(ServerFixture server) : IDisposable
{
    const string First = BattleWays.First;

    readonly HomeGame _game = new(server);

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Before the first clear the quest may have no record, which counts as 0.
    /// </summary>
    int Wins => _game.Get<QuestModel>().GetQuestByCode(First)?.TotalClearCount ?? 0;

    [Theory]
    [InlineData("マップへ", SceneCodes.MainQuest)]
    [InlineData("もう一度", SceneCodes.PartyEdit)]
    public void A_player_sets_out_wins_and_goes_on(string choice, SceneCodes to)
    {
        // One point short of the first level's threshold, so the experience from a single win
        // raises the rank. With a threshold of 100 the player would start at 99.
        _game.Given(player => player.Get<PlayerSection>().Exp = _game.Get<PlayerMasterModel>().PlayerLevelStatusMasters[0].Exp - 1);
        SetOut();
        _game.UntilSeen("次へ", 120);
        // Skipping the bars doesn't skip the new rank.
        _game.Tap("次へ");
        _game.Until(() => Opened<PlayerRankupModalPresenter>(), "the new rank");
        _game.TapOn(Opened<BattleResultRewardItemDialogPresenter>);
        _game.Run(3);
        _game.Save("battle-rewards");
        // Once one dialog is left, the rewards above the result are closed and its buttons can be
        // tapped.
        _game.TapOn(() => _game.Dialogs.GetDisplayDialogCount() == 1);
        _game.Run(2);
        _game.Save("battle-won");
        // The log has one line per opened dialog of this name, so a second rank dialog would fail
        // here.
        Assert.Single(_game.LinesOf(LogLevel.Info), line => line.StartsWith("Dialog: PlayerRankup"));

        _game.Tap(choice);
        _game.Until(() => _game.Scenes?.CurrentSceneCode == to, "the way back");
        _game.Settle();
        // The win is counted once, and the clock is back at normal speed after the battle.
        Assert.Equal((1, 1f), (Wins, Time.Scale));
        Assert.Empty(_game.LinesOf(LogLevel.Warning));
    }

    [Fact]
    public void Giving_up_and_trying_again_leave_nothing_in_the_log()
    {
        SetOut();
        _game.Tap(_game.Find<ConfigView>().Object.Find("Pause")!);
        _game.UntilSeen("続ける");
        _game.Run(1);
        _game.Save("battle-pause-alone");
        _game.Tap("あきらめる");
        // The question has a button with the same label as the pause dialog, so the second tap
        // must wait until the question is there.
        _game.UntilSeen("戻りません");
        _game.Run(1);
        _game.Tap("あきらめる");
        _game.TapWhenFree("がんばったのは、だれ？");
        _game.UntilSeen("みんなの活躍");
        _game.Run(1);
        _game.Save("battle-report");
        // Three squads of four and the ace, however few of them set out.
        Assert.Equal(
            13,
            _game.Find<BattleResultDamageDetailDialogView>().Object.GetAllInChildren<BattleResultDamageDetailDialogSingleUnitView>().Count
        );
        _game.TapWhenFree("閉じる");
        _game.Run(1);
        _game.Save("battle-lost");
        _game.Tap("もう一度");
        _game.Until(() => _game.Scenes?.CurrentSceneCode == SceneCodes.PartyEdit, "the party");
        _game.Settle();
        _game.Tap("出発");
        _game.PassResult();
        // The battle given up doesn't count; the one win comes from the second try.
        Assert.Equal(1, Wins);
        Assert.Empty(_game.LinesOf(LogLevel.Warning).Distinct());
    }

    [Fact]
    public void A_quest_repeats_by_itself_until_the_player_stops_it_at_a_result()
    {
        var auto = _game.Get<AutoBattleModel>();
        _game.GoToParty(BattleWays.First);
        // The repetition is set up before the battle is created, so that the first battle already
        // counts as 1 of 5.
        auto.Initialize(true, false, QuestEnum.TYPE.Hard);
        auto.SetAutoBattleNum(5);
        _game.Wait(_game.Get<CoreModel>().CreateBattle(First, null, false));
        _game.UntilStatus(CoreModel.STATUS.LOOP);
        Assert.Equal((true, true, 1.5f), (_game.Sees("1/5"), _game.Device.NeverSleep, Time.Scale));

        _game.UntilSeen("次のバトルへ", 240);
        _game.Save("battle-repeat-next");
        // The second win alone isn't enough, as its result may not be open yet; the label alone
        // could belong to the first result.
        _game.Until(() => Wins == 2 && _game.Sees("次へ"), "the second result", 240);
        Assert.True(_game.Sees("2/5"));
        _game.Save("battle-repeat");
        _game.Tap("やめる");
        _game.UntilSeen("やめますか");
        Assert.Equal(0, Time.Scale);
        _game.Run(1);
        _game.Tap("やめる");
        _game.PassResult();
        // Stopping keeps both wins, lets the device sleep again and leads to the map.
        Assert.Equal((2, false, SceneCodes.MainQuest), (Wins, _game.Device.NeverSleep, _game.Scenes.CurrentSceneCode));
        Assert.Empty(_game.LinesOf(LogLevel.Warning).Distinct());
    }

    [Fact]
    public void A_repetition_ends_when_the_stamina_is_used_up_and_says_why()
    {
        var auto = _game.Get<AutoBattleModel>();
        _game.GoToParty(First);
        // The amount is negative: a player who has NaturalStamina is left with 7. If that were
        // 100, -93 would be added. It lasts for one battle, as the single win below shows.
        _game.OnServer(player => player.Get<PlayerSection>().AddStamina(7 - GameRules.NaturalStamina, server.Now));
        auto.Initialize(true, false, QuestEnum.TYPE.Hard);
        auto.SetAutoBattleNum(5);
        _game.Wait(_game.Get<CoreModel>().CreateBattle(First, null, false));
        _game.UntilSeen("次のバトルをはじめられない", 120);
        _game.Run(1);
        _game.Save("battle-repeat-exhausted");
        _game.Tap("OK");
        _game.UntilSeen("スタミナが足りません");
        // The repetition has switched itself off; the test never tapped to stop it.
        Assert.False(auto.IsAutoBattle);

        _game.PassResult();
        Assert.Equal((1, SceneCodes.MainQuest), (Wins, _game.Scenes.CurrentSceneCode));
    }

    [Fact]
    public void Nothing_opens_over_the_question_whether_to_stop_while_the_clock_is_paused()
    {
        var auto = _game.Get<AutoBattleModel>();
        _game.GoToParty(First);
        auto.Initialize(true, false, QuestEnum.TYPE.Hard);
        auto.SetAutoBattleNum(5);
        _game.Wait(_game.Get<CoreModel>().CreateBattle(First, null, false));
        _game.Until(Opened<BattleResultRewardItemDialogPresenter>, "the rewards", 120);
        _game.Get<SharedSceneModel>().OnBackKey();
        _game.Run(3);
        // Opened dialogs are logged in order, so the question is the last line only if nothing
        // opened after it during the three seconds.
        Assert.Contains("AutoBattlePause", _game.LinesOf(LogLevel.Info).Last(line => line.StartsWith("Dialog: ")));

        // Escape closes the question without stopping the repetition, so the second battle must
        // follow.
        _game.Press(Key.Escape);
        _game.Until(() => _game.Sees("2/5"), "the next battle", 60);
    }

    [Fact]
    public void The_result_waits_for_the_players_answer_if_the_question_came_with_the_last_blow()
    {
        var auto = _game.Get<AutoBattleModel>();
        _game.GoToParty(First);
        auto.Initialize(true, false, QuestEnum.TYPE.Hard);
        auto.SetAutoBattleNum(5);
        _game.Wait(_game.Get<CoreModel>().CreateBattle(First, null, false));
        var isOver = () => _game.Get<CoreModel>().CurrentStatus == CoreModel.STATUS.RESULT;
        // The status changes while the last blow still plays slowly. A scale of 0 would be a pause
        // and 1 or more ordinary play, so neither is accepted.
        _game.Until(() => isOver() && Time.Scale is > 0 and < 1, "the last blow, seen slowly", 120);
        _game.Press(Key.Escape);
        _game.UntilSeen("やめますか");
        // Some battles may be won already: a slow server may have reported their ends too late.
        var before = Wins;
        _game.Run(15);
        // ShowsResult also finds a result beneath other dialogs, so this proves that none is
        // waiting under the question.
        Assert.False(_game.ShowsResult());

        _game.Tap("やめる");
        _game.PassResult();

        // Exactly one more win than before: the battle that ended behind the question is counted,
        // and no other follows it.
        Assert.Equal((before + 1, SceneCodes.MainQuest), (Wins, _game.Scenes.CurrentSceneCode));
    }

    [Fact]
    public void Surplus_perk_points_are_listed_last_among_the_rewards_as_coins()
    {
        _game.Given(player => player.Get<UnitsSection>().Units.Take(2).ToList().ForEach(unit => unit.PerkPoint = 100));
        SetOut();
        _game.UntilSeen("次へ", 120);
        _game.TapOn(Opened<BattleResultRewardItemDialogPresenter>);
        _game.UntilSeen("天啓の余り", 20);
        _game.Run(1);
        _game.Save("battle-exchange");
        // The last element is the reward listed last, where the converted points must stand.
        var last = _game.Find<BattleResultRewardItemDialogView>().Object.GetAllInChildren<RewardItemBlinkPresenter>()[^1];
        Assert.Contains(last.Object.GetAllInChildren<Label>(), label => label.Text.EndsWith("60"));
        Assert.Empty(_game.LinesOf(LogLevel.Warning));
    }

    /// <summary>
    /// True only if the topmost dialog has the given component. A missing or empty list of dialogs
    /// gives false, so it can be polled while scenes change.
    /// </summary>
    bool Opened<T>()
        where T : class => _game.Dialogs?.AllDisplayDialogs is [.., var top] && top.Get<T>() is not null;

    [Fact]
    public void An_all_out_battle_leaves_lasting_damage()
    {
        const string difficulty = "all_out_battle_0001_1";
        const string quest = "quest_" + difficulty;
        // The server must have the quest open before the difficulty is selected and the battle
        // created; the scene is loaded last, when there is a battle to show.
        _game.OnServer(player => player.Open(server.World, quest));
        _game.Wait(_game.Get<AllOutBattleModel>().SelectDifficulty(difficulty, false));
        _game.Wait(_game.Get<CoreModel>().CreateBattle(quest, null, false));
        _game.Go(SceneCodes.AllOutBattle);
        _game.Until(() => _game.Dialogs.IsShowAnyDialog(), "the result", 100);
        // Both bounds are included, so the boss must have lost at least 1 point and kept at least
        // 1. With 1000 HP, 1 to 999 passes.
        Assert.InRange(_game.Get<EnemyPartyModel>().BossUnits[1].RealHP, 1, _game.Get<EnemyPartyModel>().BossUnits[1].HP - 1);
    }

    /// <summary>
    /// Returns once the battle is in LOOP, so changes to the player that should affect it have to
    /// be made before this call.
    /// </summary>
    void SetOut()
    {
        _game.GoToParty(BattleWays.First);
        _game.Tap("出発");
        _game.UntilStatus(CoreModel.STATUS.LOOP);
    }
}

/*
 * Plays through the battle pass screen against a running server: missions, bought levels, the paid
 * course, rewards, and the notices for new and ended passes. Arrive enters from Home and stops at
 * the missions dialog, which a test has to close before it uses the screen beneath. BuyLevels ends
 * while the level-up animation plays, so its callers tap skip next. Receive takes the waiting
 * rewards. Results are read from the client's models as well as from the labels.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Ways;
using Tarvo.Data;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.View.BattlePass;
using SceneModel = Tarvo.Model.BattlePass.SceneModel;

namespace Tarvo.Client.Tests.Shop;

/// <summary>A player who raises a battle pass on the real server.</summary>
public sealed class BattlePassScreenTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// The 2000 gems cover the dearest purchase here, 30 levels at 60 gems, which is 1800.
    /// </summary>
    readonly HomeGame _game = new(server, given: static player => player.Get<ItemsSection>().FreeGems = 2000);

    SceneModel Pass => _game.Get<SceneModel>();

    public void Dispose() => _game.Dispose();

    /// <summary>Opens the battle pass. The reward for today's login waits, so the missions open by themselves.</summary>
    void Arrive()
    {
        _game.TapAndSettle("バトルパス");
        _game.PassGreetingsUntil("パスミッション");
    }

    void BuyLevels(int count)
    {
        _game.TapWhenFree("レベル購入");
        _game.UntilSeen("所持ジェム");
        _game.Idle();
        // The slider is set directly; the confirmation text below proves that the dialog took the
        // count over, with 540 gems for nine levels.
        _game.Find<LevelPurchaseDialogView>().Stepper.Slider.Value = count;
        _game.Look("pass-levels");
        _game.Tap("購入する");
        _game.UntilSeen($"ジェム{60 * count}個を消費して、{count}レベル上昇させます。");
        _game.TapWhenFree("はい");
        _game.UntilSeen("スキップ");
    }

    /// <summary>
    /// One tap on the leftmost button has to collect whatever is waiting, so no such button may
    /// remain afterwards.
    /// </summary>
    void Receive()
    {
        // Cells beyond the right edge of the list can't be tapped.
        _game.Tap(_game.Labels().Where(static label => label.Text == "受け取る").MinBy(static label => label.Place.Position.X)!.Object);
        _game.SeeRewards(0);
        Assert.False(_game.Sees("受け取る"));
    }

    [Fact]
    public void Missions_and_gems_raise_the_pass_and_both_courses_give_rewards()
    {
        _game.BeOfAge();
        // The 70 points set here and the 40 from the missions make 110: level 1, with 10 of the
        // next 100.
        _game.OnServer(player => player.PassOf(server.World, PassContent.Season).Exp = 70);
        Arrive();
        _game.Look("pass-missions");
        _game.TapWhenFree("受け取る");
        _game.SeeRewards();
        _game.UntilSeen("40 / 1,000");
        _game.Close();
        _game.UntilSeen("10 / 100");
        Assert.Equal(1, Pass.Level);

        BuyLevels(9);
        _game.TapWhenFree("スキップ");
        // The level and gauge are read only after the animation has ended, since skipping it still
        // takes some frames.
        _game.Until(() => !Pass.PlayingLevelUpAnimation, "the gauge to stand");
        _game.Look("pass");
        // Level 1 and nine bought levels make 10, and nine times 60 gems leaves 1460 of 2000. The
        // rewards collected next add 200.
        Assert.Equal((10, 2000 - 540), (Pass.Level, _game.Get<PlayerDataModel>().Gem.TotalGem));
        Receive();
        Assert.Equal(2000 - 540 + 200, _game.Get<PlayerDataModel>().Gem.TotalGem);

        _game.TapWhenFree("金ぴかコースを購入");
        _game.UntilSeen("旅の絵日記・金");
        _game.Look("pass-shop");
        _game.TapWhenFree("旅の絵日記・金");
        _game.TapWhenFree("バトルパスの注意事項");
        _game.Read("旅の絵日記の金のしおり\n有効期間");
        _game.Look("pass-confirm");
        _game.TapWhenFree("購入する");
        _game.TapWhenFree("支払う");
        _game.Read("購入が完了しました");
        _game.Close();
        // The rewards of the paid course for levels reached earlier become available with the
        // purchase, so there is something to receive again.
        Receive();
        _game.Look("pass-paid");
        Assert.False(Pass.CanBuyCourse);
        // The button still opens the shop after the purchase, but the product there has none left.
        _game.TapThrough("金ぴかコース 購入済");
        _game.UntilSeen("残り0/1回");
        _game.Close();
        // Both courses, free and paid, have to be received up to level 10.
        Assert.Equal([10, 10], Pass.Progress!.BattlePassCourses.Select(static course => course.ReceivedLevel));

        _game.Press(Key.Escape);
        _game.UntilSeen("もようがえ");
    }

    [Fact]
    public void The_festivals_pass_has_missions_a_product_and_rewards_of_its_own()
    {
        _game.BeOfAge();
        _game.Follow(Data.Enum.Shared.TransitionEnum.TYPE.BattlePass, PassContent.Festival);
        _game.UntilSeen("レベル購入");
        _game.PassGreetingsUntil("星まつりの毎日ミッション");
        _game.Look("festival-missions");
        _game.TapWhenFree("受け取る");
        _game.SeeRewards();
        _game.Close();
        _game.UntilSeen("15 / 45");

        _game.TapWhenFree("金ぴかコースを購入");
        _game.Order("星まつりの絵日記・金");
        _game.TapWhenFree("支払う");
        _game.Read("購入が完了しました");
        _game.Close();
        _game.Look("festival");
        Receive();
        Assert.Equal(40 + 120, _game.Get<ItemModel>().GetItemByCode(Fairs.CoinOf(Fairs.NightMarket))!.Quantity);
        // The two passes are paid for separately: buying the festival's must leave the season's
        // unpaid.
        Assert.False(_game.Get<BattlePassModel>().IsPaid(PassContent.Season));
    }

    [Fact]
    public void The_courses_scroll_together_and_at_the_top_nothing_is_left_to_do()
    {
        Arrive();
        _game.Close();
        // The finger moves 1000 units to the left over one course; the other has to follow.
        _game.Drag(new(1400, 380), new(400, 380));
        _game.Run(3);
        var lists = _game
            .Stage.Scenes.Active.Roots.SelectMany(static root => root.GetAllInChildren<CourseView>())
            .Select(static course => course.List.ScrollRect!.NormalizedPosition.X)
            .ToArray();
        // Without this check, two lists that never moved would pass the comparison below.
        Assert.True(lists[0] > 0);
        Assert.Equal(lists[0], lists[1], .001f);

        // Thirty levels reach the top of the pass, where the gauge has no next goal and shows
        // dashes.
        BuyLevels(30);
        _game.TapWhenFree("スキップ");
        _game.UntilSeen("- / -");
        _game.Look("pass-top");
        Assert.All(_game.Find<HeaderView>().Object.GetAllInChildren<Tarvo.Shared.CustomButton>().TakeLast(2), static button =>
            Assert.False(button.Interactable)
        );
    }

    [Fact]
    public void A_new_pass_is_announced_and_one_that_has_ended_leads_home()
    {
        // With another pass remembered as the last one announced, the current pass counts as new.
        _game.Get<PlayerConfigModel>().SetShowedDialogBattlePassCode("an earlier pass", isEvent: false);
        _game.TapAndSettle("バトルパス");
        _game.PassGreetingsUntil("がはじまりました！");
        _game.Read("がはじまりました！");
        _game.UntilSeen("パスミッション");
        _game.Close();

        // The clock passes the end while the screen is open, so the notice comes with the next
        // action and its OK leads Home.
        ServerTime.Set(Pass.BattlePassMaster!.EndAtDateTime.AddMinutes(1));
        _game.TapWhenFree("レベル購入");
        _game.UntilSeen("旅の絵日記の\n開催期間が終了しました。");
        _game.TapWhenFree("OK");
        _game.UntilSeen("もようがえ");
    }

    [Fact]
    public void Each_of_two_passes_is_announced_once()
    {
        _game.KnowAll(server);
        var passes = server.World.Rows<BattlePassMaster>().Take(2).Select(static pass => pass.Code).ToArray();
        // The remembered code is kept apart for event passes and others, so both are set,
        // whichever kind the two passes are.
        foreach (var isEvent in new[] { false, true })
            _game.Get<PlayerConfigModel>().SetShowedDialogBattlePassCode("an earlier pass", isEvent);
        var announced = new List<bool>();
        // The order is first, second, first, second. Announcing the second pass must not make the
        // first count as new again, hence two announcements and then none.
        foreach (var code in passes.Concat(passes))
        {
            _game.Wait(_game.Scenes.EnterScene(SceneCodes.BattlePass, code));
            _game.Settle();
            _game.Idle();
            announced.Add(_game.Sees("がはじまりました！"));
            _game.Rest();
        }
        Assert.Equal([true, true, false, false], announced);
    }
}

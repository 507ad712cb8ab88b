/*
 * Plays a player's draws through the real screens, against a server whose state the tests can
 * change. Most tests go through Open, which enters from home, closes the notice about expired
 * points and chooses a gacha; Ask then brings up the confirmation, and DrawAndSkip or GreetAll
 * carries the draw to its result. Progress is read from the state of the shared
 * GachaResultSceneModel, whose order GreetAll relies on. Client and server keep separate data, so
 * a test that changes one side has to change the other too, unless the difference is the point.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Home;
using Tarvo.Client.Tests.Shop;
using Tarvo.Core;
using Tarvo.Data;
using Tarvo.Model;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using static Tarvo.Model.GachaResultSceneModel;

namespace Tarvo.Client.Tests.Gacha;

/// <summary>A player's draws, from the home screen to the result and back.</summary>
public sealed partial class GachaScreenTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// Several tests count on these amounts: 5000 free gems and no paid ones, and 250 points that
    /// appear as "250 Pt". The points on gacha_0004 belong to a gacha that is over, which brings up
    /// the notice that Open closes.
    /// </summary>
    readonly HomeGame _game = new(server, given: player =>
    {
        player.Get<ItemsSection>().FreeGems = 5000;
        player.SetGachaPoints(server.World, "gacha_0002", 250);
        player.SetGachaPoints(server.World, "gacha_0004", 30);
    });

    GachaResultSceneModel Result => _game.Get<GachaResultSceneModel>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Waits for the model's selection and not only for the scene, because the callers read
    /// CurrentGachaMaster. It leaves the notice about expired points open.
    /// </summary>
    void Enter()
    {
        _game.TapAndSettle("ガチャ");
        _game.Until(() => _game.Get<GachaSceneModel>().CurrentGachaMaster is not null, "the gachas");
        _game.Run(.5);
        _game.Run(.5);
    }

    /// <summary>Opens a gacha, and closes the message about expired points.</summary>
    void Open(string code)
    {
        // The notice must appear, or the wait fails, so this suits the first visit of a game.
        // Later switches use Choose.
        Enter();
        _game.UntilSeen("交換Ptの変換");
        _game.Press(Key.Escape);
        _game.Run(.5);
        Choose(code);
    }

    /// <summary>
    /// Needs the gacha screen with no dialog in front. The tab is tapped, but the gacha itself is
    /// selected through the model. First throws if the gacha isn't available at the moment.
    /// </summary>
    void Choose(string code)
    {
        var model = _game.Get<GachaSceneModel>();
        var gacha = model.GetAvailableGachaMasters().First(gacha => gacha.Code == code);
        _game.Tap(model.GetGachaTabMasters().First(tab => tab.Code == gacha.GachaTabCode).Name);
        model.SelectCurrentGachaMaster(gacha);
        _game.Idle();
        _game.Save("top-" + code);
    }

    /// <summary>
    /// Takes the name of the button's object, such as gacha_0002_x10, and returns once the
    /// confirmation is open.
    /// </summary>
    void Ask(string button)
    {
        _game.Tap(_game.Find<View.Gacha.GachaButtonsView>().Object.FindDeep(button)!);
        _game.UntilSeen("ガチャを引く");
        _game.Run(.5);
    }

    /// <summary>
    /// Starts from an open confirmation. On a repeated draw the state still stands at the previous
    /// result, so waiting for OpenBox makes sure that the skip hits the new presentation.
    /// </summary>
    void DrawAndSkip()
    {
        _game.TapWhenFree("引く");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.TapWhenFree("スキップ");
        GreetAll();
    }

    /// <summary>Asserts that the player has every hero and seal of the draw.</summary>
    void AssertOwned()
    {
        // A pick can come without a SubIcon, hence the null checks. Parts that are neither hero
        // nor seal are passed over.
        var parts = Result.GachaResultPicks.SelectMany(static pick => new[] { pick.RewardItem.MainIcon, pick.RewardItem.SubIcon });
        foreach (var part in parts)
            if (part?.UnitMaster is { } unit)
                Assert.NotNull(_game.Get<UnitModel>().GetUnitByCode(unit.Code));
            else if (part?.SealMaster is { } seal)
                Assert.NotNull(_game.Get<SealModel>().GetSealByCode(seal.Code));
    }

    /// <summary>
    /// Taps through the greetings until the state reaches ShowResult. It relies on the order of
    /// StateEnum, in which the states before the result compare as lower.
    /// </summary>
    void GreetAll()
    {
        while (Result.State < StateEnum.ShowResult)
        {
            _game.Until(() => Result.State >= StateEnum.ShowResult || _game.Sees("クリックで次へ"), "a greeting or the result");
            // The wait can end for either reason, so the state is checked again; a tap after the
            // last greeting would land on the result screen.
            if (Result.State < StateEnum.ShowResult)
                _game.Tap(new System.Numerics.Vector2(300, 500));
            _game.Run(.3);
        }
        // Gives the result time to move on to its buttons where it does so by itself.
        _game.Run(1);
    }

    /// <summary>They are on another tab than the one that the gachas usually open with.</summary>
    [Fact]
    public void Home_leads_to_the_ten_free_draws_that_it_promises()
    {
        Enter();
        Assert.Equal("幸運の小袋", _game.Get<GachaSceneModel>().CurrentGachaMaster?.Name);
    }

    /// <summary>They are large: all stay loaded while the player switches between gachas, and none afterwards.</summary>
    [Fact]
    public void The_landscapes_stay_loaded_as_long_as_the_gacha_screen()
    {
        Enter();
        // Gachas with a prefab have no landscape. The suffix makes each name the key under which
        // the loader counts its references.
        var landscapes = _game
            .Get<GachaSceneModel>()
            .GetAvailableGachaMasters()
            .Where(gacha => !gacha.AssetName.EndsWith(".prefab", StringComparison.Ordinal))
            .Select(gacha => gacha.AssetName + ".png")
            .ToList();
        // Guards the checks below, which an empty list would pass without testing anything.
        Assert.True(landscapes.Count > 2);
        _game.Until(() => landscapes.TrueForAll(IsHeld), "the landscapes");
        _game.Press(Key.Escape);
        _game.Run(.5);
        // Leaving the scene is what has to release the pictures, so the count is checked only
        // after home has settled.
        _game.Wait(_game.Scenes.LoadScene(SceneCodes.Home));
        _game.Settle();
        Assert.DoesNotContain(landscapes, IsHeld);

        static bool IsHeld(string picture) => AddressableLoader.GetReferenceCount(picture) > 0;
    }

    [Fact]
    public void Tickets_bought_over_the_confirmation_are_what_it_then_names()
    {
        // Five tickets don't cover ten draws, so the question first names gems, of which the
        // player has none.
        _game.Given(static player => (player.Get<ItemsSection>().FreeGems, player.Get<ItemsSection>().Amounts[Codes.GachaTicket]) = (0, 5));
        _game.BeOfAge();
        Open("gacha_0002");
        Ask("gacha_0002_x10");
        Assert.True(_game.Sees($"ジェムを{Prices.OfDraws("gacha_0002", 10)}個消費"));
        // Without the gems, this leads to an offer to visit the shop instead of to a draw.
        _game.TapWhenFree("引く");
        _game.TapWhenFree("ショップへ");
        _game.Order("旅立ちのお弁当");
        _game.TapWhenFree("支払う");
        _game.Read("購入が完了しました");
        _game.Close();
        // Closing the shop uncovers the same confirmation, which must have changed from gems to
        // tickets by itself.
        _game.Look("question");
        Assert.True(_game.Sees("めくりチケットを10個消費"));
        _game.TapWhenFree("引く");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
    }

    [Fact]
    public void Ten_draws_are_paid_and_presented_and_can_be_repeated()
    {
        Open("gacha_0002");
        _game.Run(1);
        // Read before the draw, so that the check below shows the price was taken exactly once.
        var before = _game.Get<PlayerDataModel>().Gem.TotalGem;
        Ask("gacha_0002_x10");
        _game.Save("confirm");
        _game.Tap("引く");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.Run(1.5);
        _game.Save("box");
        Assert.True(_game.Sees("クリックで開ける"));
        _game.Tap("クリックで開ける");
        _game.Run(1.6);
        _game.Save("burst");
        _game.Until(() => Result.State == StateEnum.AlignDravels, "the packets");
        _game.Run(2);
        _game.Save("packets");
        _game.Tap("スキップ");
        GreetAll();
        _game.Save("result");
        Assert.Equal(10, Result.GachaResultPicks.Count);
        AssertOwned();
        Assert.Equal(before - Prices.OfDraws("gacha_0002", 10), _game.Get<PlayerDataModel>().Gem.TotalGem);
        Assert.True(_game.Sees("もう一度引く"));
        _game.TapAndSettle("戻る");
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);

        _game.Tap("提供割合");
        _game.UntilSeen("ガチャの履歴");
        _game.Save("detail");
        Page().NormalizedPosition = new(0, .99f);
        _game.Run(.5);
        // Read back after the run instead of assuming .99, since the view may settle on a slightly
        // different value.
        var place = Page().NormalizedPosition;
        _game.Tap("ガチャの履歴");
        _game.Until(
            () => _game.Find<View.Gacha.LogDialogView>().Object.GetInChildren<View.Gacha.LogListItemView>() is not null,
            "the history"
        );
        _game.Run(.5);
        _game.Save("log");

        // The page reopens where the player left it.
        _game.Press(Key.Escape);
        _game.Idle();
        Assert.Equal(place, Page().NormalizedPosition);
        _game.Tap("ガチャの注意事項");

        // Looks the view up on each call, because the page is closed for the history and opened
        // again.
        ScrollView Page() => _game.Find<View.Shared.SimpleWebViewDialogView>().Object.GetInChildren<ScrollView>()!;
    }

    [Fact]
    public void Points_buy_an_item()
    {
        // Enters without Open, which would close the very notice that is checked here.
        Enter();
        // On entry, the points of a gacha that has ended were converted to an item.
        Assert.Contains("交換Ptの変換", _game.Texts());
        // The client must already show the converted amount that the server holds, without a
        // further request by the test.
        _game.OnServer(player =>
            Assert.Equal(
                player.Get<ItemsSection>().Amounts[DefineValue.SHINE_STAR],
                _game.Get<ItemModel>().GetItemByCode(DefineValue.SHINE_STAR)!.Quantity
            )
        );
        _game.Save("expired");
        _game.Press(Key.Escape);
        _game.Run(.5);
        Choose("gacha_0002");
        _game.Run(.5);
        Assert.True(_game.Sees("250 Pt"));
        _game.Tap("ポイント交換");
        _game.Run(1);
        _game.Save("exchange");
        // Scrolls to the end, so that the last offer is on screen when it is tapped.
        _game.Find<View.Gacha.PointExchangeDialogView>().Object.GetInChildren<ScrollView>()!.NormalizedPosition = default;
        _game.Run(.3);
        _game.Tap(
            _game
                .Find<View.Gacha.PointExchangeDialogView>()
                .Object.GetAllInChildren<Presenter.Gacha.ExchangeItemListItemPresenter>()
                .Last()
                .Object.FindDeep("交換")!
        );
        _game.UntilSeen("交換の確認");
        _game.Run(.5);
        _game.Save("exchange-confirm");
        _game.Tap("交換する");
        _game.UntilSeen("交換しました");
        _game.Run(.5);
        _game.Save("exchange-result");
        _game.Tap("OK");
        // The item costs 10 points, so 250 become 240. The dialog has to show this at once, and
        // the gacha screen after closing.
        _game.UntilSeen("240/10");
        _game.Run(.5);
        _game.Tap("閉じる");
        _game.Run(.5);
        Assert.True(_game.Sees("240 Pt"));
    }

    [Fact]
    public void A_hero_for_points_is_presented_like_a_drawn_one()
    {
        Open("gacha_0002");
        _game.Run(.5);
        _game.Tap("ポイント交換");
        _game.Run(1);
        _game.Tap(_game.Find<Presenter.Gacha.ExchangeCharacterListItemPresenter>().Object.FindDeep("交換")!);
        _game.UntilSeen("交換の確認");
        _game.Run(.5);
        _game.Tap("交換する");
        _game.Until(() => Result.State == StateEnum.OpenBox, "the box");
        _game.Run(.5);
        _game.Tap("スキップ");
        _game.Until(() => Result.State == StateEnum.GetItem, "the greeting");
        // The pauses add up: the pictures are taken about .9, 1.7 and 3.3 seconds into the
        // greeting.
        foreach (var (moment, seconds) in new[] { ("spark", .9), ("burst", .8), ("seal", 1.6) })
        {
            _game.Run(seconds);
            _game.Save("rarest-" + moment);
        }
        Assert.Equal(3, Result.GachaResultPicks[0].RewardItem.SubIcon!.SealMaster!.Rarity);
        GreetAll();
        _game.Save("result-points");
        // A purchase gives a single pick, and its seal must belong to the same hero.
        var pick = Assert.Single(Result.GachaResultPicks).RewardItem;
        Assert.Equal(pick.MainIcon.UnitCode, pick.SubIcon?.SealMaster?.UnitCode);
        AssertOwned();
        _game.Run(.8);
        _game.Save("result-points-seal");
        // A purchase with points has no draw to repeat, so the button must be missing.
        Assert.False(_game.Sees("もう一度引く"));
    }

    [Fact]
    public void A_festival_has_its_own_box_and_line_up_and_ends_in_a_list()
    {
        Open("gacha_0006");
        Ask("gacha_0006_x10");
        _game.Tap("引く");
        _game.UntilSeen("クリックで開ける");
        _game.Save("rocket");
        _game.TapWhenFree("クリックで開ける");
        _game.Run(1.9);
        _game.Save("rocket-burst");
        _game.Until(() => Result.State == StateEnum.AlignDravels, "the packets");
        Assert.True(_game.Find<View.Gacha.GachaResult_02DravelsVariantView>().Object.ActiveSelf);
        _game.UntilSeen("クリックで開ける");
        _game.Save("lanterns");
        _game.Tap("クリックで開ける");
        _game.Until(() => Result.State == StateEnum.GetItem, "the greetings");
        _game.UntilSeen("クリックで次へ");
        _game.Save("greeting");
        GreetAll();
        _game.Run(.5);
        _game.Save("list");

        // Unlike other gachas, this one stays at ShowResult until the player taps on to the list
        // of items.
        Assert.Equal(StateEnum.ShowResult, Result.State);
        Assert.Contains("500", _game.Texts());
        // A duplicate alternates with what it was converted to; no cell stays empty.
        var cells = _game
            .Find<View.Gacha.GachaResult_04ShowResultView>()
            .Object.GetAllInChildren<View.Shared.RewardItemBlinkView>()
            .ToList();
        // The faces fade in and out, so this waits for a moment when the first face of all cells
        // is fully opaque at once.
        _game.Until(() => cells.All(static cell => cell.Object.Find("Main/First")!.Get<CanvasGroup>()!.Alpha == 1), "all picks");
        _game.Tap("次へ");
        _game.Run(1);
        _game.Save("all-items");

        Assert.True(_game.Sees("獲得アイテム一覧"));
        AssertOwned();
        _game.TapAndSettle("戻る");
        // One point for each of the ten draws; the setup gave this gacha none.
        Assert.True(_game.Sees("10 Pt"));
    }

    [Fact]
    public void Gems_ordered_for_another_draw_arrive_on_the_result_that_waits_for_them()
    {
        // Pays for one draw and leaves 100 gems, so the repeat falls short and leads to the shop.
        _game.Given(static player => player.Get<ItemsSection>().FreeGems = Prices.OfDraws("gacha_0002", 10) + 100);
        _game.BeOfAge();
        Open("gacha_0002");
        Ask("gacha_0002_x10");
        DrawAndSkip();
        _game.TapWhenFree("もう一度引く");
        _game.TapWhenFree("引く");
        _game.TapWhenFree("ショップへ");
        _game.UntilSeen("ジェム 100個");
        _game.Order("ジェム 100個");
        _game.TapWhenFree("あとで支払う");
        _game.Read("注文を受けつけました");
        // Moves the clock past the delay of a deferred payment, with twice the delay as margin.
        // The order is then completed while the result screen is still open.
        ServerTime.AddSeconds(2 * Model.Shop.LocalStore.DeferredSeconds);
        _game.UntilSeen("購入完了", 15);
    }

    [Fact]
    public void The_last_draw_of_a_day_offers_no_retry_and_closes_its_button()
    {
        Open("gacha_0011");
        Assert.True(_game.Sees("あと3回"));
        Ask("gacha_0011_x1");
        Assert.True(_game.Sees("無料でガチャを1回"));
        DrawAndSkip();
        // The gacha allows three free draws a day. The first is done above; each round checks that
        // another is still free and takes it, so after two rounds all three are used up.
        for (var again = 0; again < 2; again++)
        {
            Assert.True(IsMarkedFree());
            _game.TapWhenFree("もう一度引く");
            _game.UntilSeen("ガチャを引く");
            _game.Run(.5);
            DrawAndSkip();
        }

        Assert.False(IsMarkedFree());
        Assert.False(_game.Sees("もう一度引く"));
        _game.Press(Key.Escape);
        _game.UntilSeen("4時リセット");
        _game.Settle();
        _game.Save("limit");
        Assert.True(_game.Sees("本日はもう引きました"));

        // Asks the model and not the screen. Single also asserts that this gacha has just one free
        // button.
        bool IsMarkedFree()
        {
            var gachas = _game.Get<GachaModel>();
            return gachas
                .FreeGachaButtonMasters.Single(static button => button.GachaCode == "gacha_0011")
                .isFree(gachas.GetGacha("gacha_0011"));
        }
    }

    [Fact]
    public void Free_gems_do_not_pay_for_a_paid_draw()
    {
        Open("gacha_0005");
        Ask("gacha_0005_x1");
        // The player has 5000 free gems but no paid ones, so the draw must end in an offer to open
        // the shop.
        _game.Tap("引く");
        _game.UntilSeen("ショップを開きますか");
        _game.Run(.5);
        _game.Save("short");
        _game.Press(Key.Escape);
        // One press has to close the offer and the confirmation beneath it.
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "both questions to close");

        Assert.Equal(5000, _game.Get<PlayerDataModel>().Gem.Free);
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void A_paid_draw_brings_its_three_stars_and_then_its_gacha_is_gone()
    {
        // The price plus 100, so that the remainder shows which purse was charged.
        var gems = Prices.OfDraws("gacha_0005", 1) + 100;
        _game.OnServer(player => player.Get<ItemsSection>().PaidGems = gems);
        // OnServer changes only the server, so the client gets the same amounts by hand; otherwise
        // it would still believe there are no paid gems.
        _game.Get<PlayerDataModel>().UpdateGem(new() { Free = 5000, Paid = gems });
        Open("gacha_0005");
        Ask("gacha_0005_x1");
        DrawAndSkip();

        var hero = _game.Get<UnitModel>().GetUnitByCode(Assert.Single(Result.GachaResultPicks).RewardItem.MainIcon.UnitCode)!;
        var left = _game.Get<PlayerDataModel>().Gem;
        // The hero arrives with three stars, the free gems are untouched, and the paid ones drop
        // to the 100 left over.
        Assert.Equal((3, 5000, 100), (hero.AttainmentCount, left.Free, left.Paid));
        Assert.False(_game.Sees("もう一度引く"));
        _game.TapAndSettle("戻る");
        // The gacha that was open is no longer offered, so the screen falls back to another one.
        Assert.Equal("gacha_0002", _game.Get<GachaSceneModel>().CurrentGachaMaster!.Code);
    }

    [Fact]
    public void Links_lead_to_the_gem_shop_and_to_the_shop_and_back()
    {
        Open("gacha_0005");
        _game.Tap("ジェムを買う");
        _game.Until(_game.Dialogs.IsShowAnyDialog, "the gem shop");
        _game.Settle();
        _game.Idle();
        _game.Save("link-gems");
        // The dialog could also be an error message, which the wait above would accept.
        Assert.False(_game.Sees("エラーが発生しました"));
        _game.Press(Key.Escape);
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "the gem shop to close");

        Choose("gacha_0006");
        _game.Tap("ショップ");
        _game.Until(() => _game.Scenes.CurrentSceneCode == SceneCodes.Shop, "the shop");
        _game.Settle();
        _game.Wait(_game.Scenes.LoadPrevScene());
        _game.Settle();
        // Coming back restores the gacha that was left, not the one that opens by default.
        Assert.Equal(("Gacha", "gacha_0006"), (_game.Scenes.ActiveSceneCode, _game.Get<GachaSceneModel>().CurrentGachaMaster!.Code));
    }

    [Theory]
    [InlineData(true, "販売は終了しています")]
    [InlineData(false, "現在は入手できません")]
    public void A_link_whose_sale_is_over_says_so(bool wasOverBefore, string words)
    {
        Open("gacha_0008");
        var model = _game.Get<GachaSceneModel>();
        var gacha = model.CurrentGachaMaster!;
        // One minute past the end of the gacha's first link, on the client's clock.
        Data.ServerTime.Set(model.GetCurrentGachaTransitionMaster()![0].EndAt.AddMinutes(1));
        // Switching away and back rebuilds the view after the end, which gives one wording.
        // Otherwise the link was set up while the sale still ran and finds out only when tapped,
        // which gives the other.
        if (wasOverBefore)
        {
            Choose("gacha_0005");
            model.SelectCurrentGachaMaster(gacha);
            _game.Idle();
        }
        _game.Tap("ショップ");
        _game.UntilSeen(words);
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void One_featured_hero_has_a_film_and_the_gacha_its_tips()
    {
        Open("gacha_0002");
        var model = _game.Get<GachaSceneModel>();
        // Hidden objects are included, because the film is inactive for heroes who have none.
        var film = _game.Find<View.Gacha.GachaIntroductionView>().Object.GetAllInChildren<RawImage>(inactive: true).Single();
        var shown = new List<bool>();
        // The loop only counts the heroes; the index moves the screen on, one hero a round.
        foreach (var _ in model.PickUpGachaItemMasters)
        {
            shown.Add(film.Object.ActiveInTree);
            _game.Save($"featured-{model.CurrentPickupIndex}");
            model.AddIndexCurrentPickupIndex(1);
            _game.Idle();
        }
        // Sorting puts false before true, so this asks for exactly one film among three heroes,
        // whichever of them has it.
        Assert.Equal([false, false, true], shown.Order());

        _game.TapThrough("ピックアップ");
        _game.Save("pickup");
        var cells = _game.Find<View.Gacha.PickUpDetailsDialogView>().Object.GetAllInChildren<View.Gacha.PickUpDetailCellView>();
        Assert.Equal(3, cells.Count(static cell => cell.Object.FindDeep("Seal")!.ActiveSelf));
        _game.Press(Key.Escape);
        _game.Idle();

        _game.Tap(_game.Find<View.Gacha.GachaDetailsView>().Object.FindDeep("Tips")!);
        _game.Until(() => _game.Dialogs.IsShowAnyDialog(), "the tips");
        _game.Idle();
        _game.Save("tips");
        foreach (var (page, foot) in new[] { (2, "2 / 3"), (3, "閉じる") })
        {
            // The button to the next page has no name to go by here, so the one furthest to the
            // right is taken.
            _game.Tap(
                _game
                    .Find<View.ContentTipsDialogView>()
                    .Object.GetAllInChildren<Tarvo.Shared.CustomButton>()
                    .MaxBy(static button => button.Place.Position.X)!
                    .Object
            );
            _game.UntilSeen(foot);
            _game.Idle();
            _game.Save($"tips-{page}");
        }
    }

    [Fact]
    public void A_draw_of_items_stays_on_the_screen_and_uses_up_the_free_one()
    {
        Open("gacha_0009");
        Assert.Contains("無料", _game.Texts());
        // Counted before the draw, because other badges may be on screen too. Using the free draw
        // must remove exactly one.
        var marks = Marks();
        Ask("gacha_0009_x1");
        _game.Tap("引く");
        _game.UntilSeen("ぷくりのおみくじ結果");
        _game.Idle();
        _game.Save("luck");
        _game.TapThrough("閉じる");

        Assert.DoesNotContain("無料", _game.Texts());
        Assert.Equal(marks - 1, Marks());

        int Marks() => _game.Texts().Count(static text => text == "!");
    }

    [Fact]
    public void The_first_ten_seals_are_free_and_marked_as_such_from_home_on()
    {
        _game.Idle();

        _game.Save("home-free-ten");
        Open("gacha_0008");
        _game.Save("gacha-free-ten");

        Ask("gacha_0008_x10");
        Assert.True(_game.Sees("無料でガチャを10回"));
        DrawAndSkip();

        // The draws were free, so the gems of the setup are all still there.
        Assert.Equal(5000, _game.Get<PlayerDataModel>().Gem.TotalGem);
        _game.TapAndSettle("戻る");
        _game.Save("after-free-ten");
    }

    [Fact]
    public void A_draw_whose_presentation_is_missing_still_shows_its_result()
    {
        Open("gacha_0003");
        _game.Tolerate("gacha_box_gone");
        // Draws through the model, without the confirmation, so that the next line can name an
        // effect that doesn't exist.
        _game.Wait(_game.Get<GachaModel>().MultiplePick("gacha_0003_x10", 0));
        Result.SetGachaConfirmDialogData(new() { GachaMaster = new() { EffectAssetNameText = "gacha_box_gone" } });

        _game.Scenes.LoadScene(SceneCodes.GachaResult, addHistory: false).Forget();
        // With no box to open, the scene has to reach its buttons without a single tap.
        _game.Until(() => Result.State == StateEnum.ShowButtons, "the result");
        _game.Settle();

        Assert.True(_game.Sees("ガチャ結果"));
        _game.TapAndSettle("戻る");
        Assert.Equal("Gacha", _game.Scenes.ActiveSceneCode);
    }

    [Fact]
    public void A_refused_draw_leaves_the_screen_ready_for_the_next()
    {
        Open("gacha_0003");
        _game.Tolerate("Connection");
        // Only the server loses the gems. The client still counts 5000 and sends the request, so
        // the refusal comes from the server.
        _game.OnServer(static player => player.Get<ItemsSection>().FreeGems = 0);
        Ask("gacha_0003_x10");
        _game.Tap("引く");
        _game.UntilSeen("足りません");
        _game.Idle();
        _game.TapWhenFree("OK");
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "the refusal to close");
        _game.Settle();

        // The server still has no gems for this player, so the single draw has to work without
        // them.
        Ask("gacha_0003_x1");
        DrawAndSkip();

        Assert.Single(Result.GachaResultPicks);
    }

    /// <summary>
    /// With 100 pieces the hero can still use more, so the purchase goes straight to the box. 9999
    /// cover all needs, so another copy would be surplus and the game asks first.
    /// </summary>
    [Theory]
    [InlineData(100, false)]
    [InlineData(9999, true)]
    public void Buying_a_hero_for_points_warns_only_when_no_piece_is_missing(int pieces, bool isWarned)
    {
        Open("gacha_0002");
        var offer = _game.Get<GachaSceneModel>().GetGachaCeilingItemMasters("gacha_0002_ceiling")![0];
        _game.OnServer(player => player.SetGachaPoints(server.World, "gacha_0002", 400));
        // Buys the hero once to own them, since the warning concerns a hero the player already
        // has. The 400 points set just above pay for it.
        _game.Wait(_game.Get<GachaModel>().PointTrade("gacha_0002", offer.Code, 400));
        var hero = _game.Get<UnitModel>().GetUnitByCode(Result.GachaResultPicks[0].RewardItem.MainIcon.UnitCode)!;
        var items = _game.Get<ItemModel>();
        // A hero's abilities cost several kinds of items; only the hero's pieces decide about the
        // warning.
        var piece = hero
            .UnitSpecialAbilityRequiredItemMastersDic.Values.SelectMany(static costs => costs)
            .First(cost => items.GetItemByCode(cost.ItemCode)!.ItemMaster.Kind == Data.Master.ItemMaster.ITEM_KIND.UnitPiece);
        items.UpdateItems([new() { ItemCode = piece.ItemCode, Quantity = pieces }]);
        // Forgets the first purchase on the server, so that the same offer is open again, and the
        // next line brings the client up to date.
        _game.OnServer(static player => player.Get<GachasSection>().Trades.Clear());
        _game.Wait(_game.Get<GachaModel>().Get(false, false));

        _game.TapThrough("ポイント交換");
        _game.Tap(_game.Find<Presenter.Gacha.ExchangeCharacterListItemPresenter>().Object.FindDeep("交換")!);
        _game.UntilSeen("交換の確認");
        _game.TapWhenFree("交換する");
        // Accepts either outcome, so a missing or needless warning fails at the assertion and not
        // as a timeout.
        _game.Until(() => _game.Sees("それでも交換しますか") || Result.State == StateEnum.OpenBox, "the warning or the box");

        Assert.Equal(isWarned, _game.Sees("奥義に使う分"));
    }
}

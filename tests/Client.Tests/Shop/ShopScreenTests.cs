/*
 * Shopping trips are played through the game's screen against a real server world. Most tests
 * first set the player's balance with Given, then open the shop with Enter, which waits until the
 * scene's model is ready. They then drive cards and dialogs by their visible text, with the
 * helpers that extend HomeGame. The outcome is read from the client's models, or from the server
 * through OnServer where the client's word isn't enough. Balances are chosen so that the amount
 * left over proves exactly what was charged.
 */
using Tarvo.Client.Tests.Home;
using Tarvo.Core.Component;
using Tarvo.Data.Enum.Shared;
using Tarvo.Model;
using Tarvo.Model.Shop;
using Tarvo.Players;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Client.Tests.Shop;

/// <summary>A player who goes shopping on the real server.</summary>
public sealed class ShopScreenTests(ServerFixture server) : IDisposable
{
    /// <summary>
    /// xUnit builds a new instance for each test, so each one starts with a game of its own and 150
    /// free gems. A Given inside a test overwrites that amount where it needs another.
    /// </summary>
    readonly HomeGame _game = new(server, given: player => player.Get<ItemsSection>().FreeGems = 150);

    SceneModel Model => _game.Get<SceneModel>();

    public void Dispose() => _game.Dispose();

    /// <summary>
    /// Initialized only tells that the model has its shops, so the game runs on a little before a
    /// test looks for cards.
    /// </summary>
    void Enter()
    {
        _game.TapAndSettle("ショップ");
        _game.Until(() => Model.Initialized, "the shops");
        _game.Run(1);
    }

    [Fact]
    public void Goods_are_bought_several_at_once_until_none_are_left()
    {
        // Three loaves use up everything but 30 gems. That 30 is what the dialog must announce,
        // what must be left after the purchase and what the refused purchase must not touch.
        _game.Given(static player => player.Get<ItemsSection>().FreeGems = 3 * Prices.OfGoods("焼きたてパン") + 30);
        Enter();
        _game.Save("shop");
        Assert.True(_game.Sees("残り3/3回") && _game.Sees("毎日更新"));
        _game.TapGoods("焼きたてパン");
        _game.UntilSeen("購入の確認");
        _game.Run(.5);
        Assert.True(_game.Sees("/3"));
        // The stepper starts at one, so two taps on Plus order the three pieces that are left.
        _game.Tap(_game.Find<View.Shop.BuyConfirmationDialogView>().Stepper.Plus);
        _game.Tap(_game.Find<View.Shop.BuyConfirmationDialogView>().Stepper.Plus);
        _game.Run(.3);
        _game.Save("confirm");
        // This looks for a text that is exactly "30", not for one that merely contains it.
        Assert.Contains("30", _game.Texts());
        _game.Tap("購入する");
        _game.UntilSeen("獲得アイテム一覧");
        _game.Run(1);
        _game.Save("result");
        _game.SeeRewards(0);
        _game.Save("after");
        Assert.Equal(30, _game.Get<PlayerDataModel>().Gem.TotalGem);
        Assert.True(_game.Sees("残り0/3回") && _game.Sees("購入済"));
        // A sold-out card stays on the shelf, and tapping it brings a message instead of the
        // confirmation.
        _game.TapGoods("焼きたてパン");
        _game.UntilSeen("購入上限に達しています");

        // Too few gems for the next one: the game offers to sell some, and nothing is bought.
        _game.TapGoods("めくりチケット");
        _game.UntilSeen("購入の確認");
        _game.Run(.5);
        _game.Save("poor");
        // The price is above 30, so the remainder shown here is negative.
        Assert.True(_game.Sees($"{30 - Prices.OfGoods("めくりチケット")}"));
        _game.Tap("購入する");
        _game.UntilSeen("ジェムを見る");
        Assert.Equal(30, _game.Get<PlayerDataModel>().Gem.TotalGem);
    }

    [Fact]
    public void Other_shops_take_other_currencies()
    {
        Enter();
        _game.Tap("星くず屋");
        _game.Run(1);
        _game.Save("stars");
        Assert.Equal("shop_0002", Model.TargetShopCode);
        Assert.True(_game.Sees("特別訓練チケット") && !_game.Sees("焼きたてパン"));
        _game.TapGoods("特別訓練チケット");
        _game.UntilSeen("購入の確認");
        _game.Run(.5);
        _game.Tap("購入する");
        // Just the ending is matched, so the test doesn't depend on the words that name what is
        // short.
        _game.Until(() => _game.Texts().Any(static text => text.EndsWith("が足りません", StringComparison.Ordinal)), "the refusal");
        _game.Tap("やめる");
        _game.Run(.5);
        _game.Tap("旅の仕立て屋");
        _game.Run(1);
        _game.Save("tailor");
        _game.TapGoods("波もようの額縁");
        _game.UntilSeen("購入の確認");
        _game.Run(.5);
        _game.Tap("購入する");
        _game.UntilSeen("獲得アイテム一覧");
        _game.SeeRewards(0);
        _game.Save("frame");
        // The player owns it now, so the shop no longer offers it.
        Assert.False(_game.Sees("波もようの額縁"));
        // The client's own profile has to know the frame, not only the server.
        Assert.Contains(_game.Get<ProfileModel>().IconFrames, static frame => frame.IconFrameCode == "icon_frame_0002");
    }

    [Fact]
    public void A_pack_shows_its_contents_and_takes_only_paid_gems()
    {
        _game.Given(static player => player.Get<ItemsSection>().PaidGems = Prices.OfGoods("金の星セット") + 100);
        Enter();
        _game.Tap("宝石箱の特選店");
        _game.Run(.5);
        _game.Look("packs");
        _game.TapGoods("金の星セット");
        _game.UntilSeen("×300");
        _game.Look("pack-confirm");
        Assert.False(_game.Sees("所持数"));
        _game.Tap("購入する");
        _game.UntilSeen("獲得アイテム一覧");
        _game.SeeRewards(0);
        var gem = _game.Get<PlayerDataModel>().Gem;
        // The 100 paid gems are what was given beyond the price. The 450 free gems are the 150
        // from the start plus the 300 in the pack, so the purchase took no free gems.
        Assert.Equal((100, 450), (gem.Paid, gem.Free));
    }

    [Fact]
    public void Goods_whose_sale_ends_during_the_confirmation_are_not_bought()
    {
        var price = Prices.OfGoods("今週の修行セット");
        // The player owns exactly the price, so a purchase would succeed if the sale were still
        // open.
        _game.Given(player => player.Get<ItemsSection>().PaidGems = price);
        Enter();
        _game.Tap("宝石箱の特選店");
        _game.Run(1);
        _game.TapGoods("今週の修行セット");
        _game.UntilSeen("購入の確認");
        // Time jumps seven days ahead while the dialog is already open, so the sale ends between
        // the offer and the tap.
        Data.ServerTime.AddSeconds(TimeSpan.FromDays(7).TotalSeconds);
        _game.TapWhenFree("購入する");
        _game.Read("販売は終わりました");
        Assert.False(_game.Dialogs.IsShowAnyDialog());
        // The server is asked directly, because the client's balance alone wouldn't prove that
        // nothing was charged.
        _game.OnServer(player => Assert.Equal(price, player.Get<ItemsSection>().PaidGems));
    }

    [Fact]
    public void A_link_opens_its_shop_and_a_bought_title_is_presented()
    {
        // The link is followed from home without Enter, so it has to open the shop and pick the
        // right one by its code.
        _game.Follow(TransitionEnum.TYPE.Shop, "shop_0004");
        _game.UntilSeen("どっかん商店");
        _game.Settle();
        Assert.Equal("shop_0004", Model.TargetShopCode);
        // The coins are added on the server while the shop is already open, so GetShops has to
        // fetch the shops again before the purchase.
        _game.OnServer(static player => player.Get<ItemsSection>().Amounts[Codes.DamageCoin] = Prices.OfGoods("称号「どんとこい」"));
        _game.Wait(Model.GetShops());
        _game.Idle();
        _game.TapGoods("称号「どんとこい」");
        _game.TapWhenFree("購入する");
        _game.UntilSeen("獲得アイテム一覧");
        _game.TapWhenFree("OK");
        _game.UntilSeen("称号を獲得しました");
    }

    [Fact]
    public void A_ticket_among_the_contents_leads_to_the_page_of_its_gacha()
    {
        Enter();
        _game.TapThrough("星くず屋");
        _game.TapGoods("金の星チケット");
        _game.UntilSeen("購入の確認");
        _game.Idle();
        _game.Tap(_game.Find<View.Shop.ShopMiniItemView>().Object);
        _game.UntilSeen("ガチャ詳細");
        _game.Look("ticket-page");
        // Close ends just the topmost dialog, so the confirmation beneath must be there again.
        _game.Close();
        Assert.True(_game.Sees("購入の確認"));
    }

    [Fact]
    public void A_unit_whose_pieces_already_fill_its_special_ability_is_bought_only_after_a_warning()
    {
        // Unit codes count from 1 and the list of heroes from 0, so code 15 and index 14 mean the
        // same hero.
        var (unit, name, coin) = (Codes.Unit(15), Heroes.All[14].Name, Fairs.CoinOf(Fairs.NightMarket));
        var price = Prices.OfGoods(name);
        _game.Given(player =>
        {
            // The coins pay for exactly one purchase, and 999 pieces are enough to fill the
            // special ability. The unit itself is only sent as a present here.
            var amounts = player.Get<ItemsSection>().Amounts;
            (amounts[coin], amounts[Codes.PieceOf(unit)]) = (price, 999);
            player.Send(Codes.ItemOf(unit), 1, "");
        });
        // Receiving the present makes the unit the player's own, which the first dialog's notice
        // depends on.
        _game.Wait(_game.Get<PresentBoxModel>().ReceiveAll(false, ""));
        Enter();
        _game.TapThrough("夜市の木札堂");
        _game.Look("fair-shop");
        _game.TapGoods(name);
        _game.UntilSeen("もう持っているので");
        _game.TapWhenFree("購入する");
        _game.UntilSeen("ユニットの奥義が最大をこえる");
        _game.Look("unit-warning");
        // The full price is still there while the warning is open, so nothing is charged before
        // the second confirmation.
        Assert.Equal(price, _game.Get<ItemModel>().GetItemByCode(coin)!.Quantity);
        _game.TapWhenFree("購入する");
        _game.UntilSeen("入れかわったもの");
        _game.Look("unit-exchanged");
        _game.SeeRewards(0);
        Assert.Equal(0, _game.Get<ItemModel>().GetItemByCode(coin)!.Quantity);
    }

    /// <summary>
    /// Nothing is equipped between the purchase and the list, so owning the set has to be enough
    /// for its effects to count.
    /// </summary>
    [Fact]
    public void The_effects_of_lanterns_are_in_the_list_of_effects()
    {
        _game.Given(static player =>
            player.Get<ItemsSection>().Amounts[Fairs.CoinOf(Fairs.NightMarket)] = Prices.OfGoods("夜市の提灯セット")
        );
        Enter();
        _game.TapThrough("夜市の木札堂");
        _game.TapGoods("夜市の提灯セット");
        _game.TapWhenFree("購入する");
        _game.SeeRewards(0);
        _game.TapThrough("効果一覧");
        _game.Look("effects");
        Assert.True(_game.Sees("敏捷性") && _game.Sees("+1.5%") && _game.Sees("+2%"));
    }

    [Fact]
    public void A_fully_grown_seal_is_bought_only_after_a_warning()
    {
        var (seal, price) = (Codes.Seal(107), Prices.OfGoods("余白のお守り"));
        // The highest count in the server's table is the last step of growth, so a seal that has
        // it can't grow further.
        var last = server.World.Rows<Data.Master.SealLimitBreakStatusMaster>().Max(static row => row.LimitBreakCount);
        _game.Given(player =>
        {
            player.Get<ItemsSection>().Amounts[Data.DefineValue.SHINE_STAR] = price;
            player
                .Get<SealsSection>()
                .Seals.Add(
                    new()
                    {
                        Id = 9000,
                        SealCode = seal,
                        Level = 1,
                        LimitBreakCount = last,
                    }
                );
        });
        Enter();
        _game.TapThrough("星くず屋");
        _game.Find<View.Shop.ShopItemListView>().Object.GetInChildren<InfiniteScroll>()!.MovePos(0);
        _game.Run(.5);
        // Goes as far as the warning and no further. It runs twice: the first order is cancelled
        // there and the second is confirmed.
        void Order()
        {
            _game.TapGoods("余白のお守り");
            _game.TapWhenFree("購入する");
            _game.UntilSeen("シールの限界突破が最大をこえる");
            _game.Idle();
        }

        Order();
        _game.Press(Mirel.Engine.Key.Escape);
        // One press of Escape has to leave no dialog open, and the stars must still be there
        // afterwards.
        _game.Until(() => !_game.Dialogs.IsShowAnyDialog(), "the shelves");
        _game.Idle();
        Assert.Equal(price, _game.Get<ItemModel>().GetItemByCode(Data.DefineValue.SHINE_STAR)!.Quantity);
        Order();
        _game.TapWhenFree("購入する");
        _game.UntilSeen("入れかわったもの");
        _game.Look("exchanged");
    }

    [Fact]
    public void Free_goods_are_marked_until_they_are_taken()
    {
        Enter();
        // First throws if no goods are free, so the test can't pass on a shop without any.
        var free = Model.CurrentShopItems.First(static item => item.IsFree);
        Assert.Equal(Model.CurrentShopItems.Count(static item => item.IsFree), Marks());
        var before = Marks();
        // The purchase goes straight through the model, without a card or a dialog. The list must
        // still drop the mark by itself.
        _game.Wait(Model.PurchaseItem(free.Code, free.Stock, free.IsRandom));
        _game.SeeRewards(left: 0);
        Assert.Equal(before - 1, Marks());

        // Marks are counted inside the list of goods only, so an exclamation mark elsewhere on the
        // screen doesn't disturb the count.
        int Marks() =>
            _game.Find<View.Shop.ShopItemListView>().Object.GetAllInChildren<Mirel.Engine.Label>().Count(static label => label.Text == "!");
    }
}

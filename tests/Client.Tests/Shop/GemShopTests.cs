/*
 * Plays a player who spends money in the gem shop, with a HomeGame that runs against the server
 * from the shared ServerFixture. Each test starts its own game, opens the shop, orders products by
 * the label they carry and picks an answer in the store's dialog. It then checks the messages, the
 * models and the dialogs left open. The birthday has to be settled before the shop sells anything:
 * one test types it into the age dialog, another sets it on the model, and the rest call BeOfAge
 * first.
 */
using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Client.Tests.Events;
using Tarvo.Client.Tests.Home;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Presenter.Shop;
using Tarvo.Server;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Tarvo.View.Shop;
using Status = Tarvo.Data.Enum.Share.IAPEnum.APP_PURCHASE_STATUS;

namespace Tarvo.Client.Tests.Shop;

/// <summary>A player who spends money on the real server.</summary>
public sealed class GemShopTests(ServerFixture server)
{
    /// <summary>
    /// Type takes no target, so the tap has to come first to put the focus into the named field.
    /// </summary>
    static void Enter(HomeGame game, string field, string text)
    {
        game.Tap(game.Find<AgeConfirmationDialogView>().Object.FindDeep(field)!);
        game.Type(text);
    }

    /// <summary>
    /// Needs an open shop and a product that goes straight to the store's dialog. Products with a
    /// confirmation of their own need a tap on the buy button before the payment, so they can't
    /// come through here.
    /// </summary>
    static void Buy(HomeGame game, string product)
    {
        game.Order(product);
        game.TapWhenFree("支払う");
        game.Read("購入が完了しました");
    }

    [Fact]
    public void A_child_tells_its_age_buys_up_to_its_limit_and_sees_what_its_gems_cost()
    {
        // The 1,234 free gems are given so that the breakdown at the end can be told apart from
        // the pack's own numbers.
        using var game = new HomeGame(server, given: static player => player.Get<ItemsSection>().FreeGems = 1234);
        game.Look("home");
        game.Tap(game.GemChip().Plus);
        game.UntilSeen("年齢確認");
        game.Idle();
        // Leaving the age question unanswered has to close the shop as well, so the wait is for no
        // dialog at all rather than for the question to go.
        game.Press(Key.Escape);
        game.Until(() => !game.Dialogs.IsShowAnyDialog(), "the shop to close without a birthday");

        game.Tap(game.GemChip().Plus);
        game.UntilSeen("16歳未満");
        game.Idle();
        // June 2031 is still ahead on the server's calendar, so it can't be a birthday and the
        // entry is refused.
        Enter(game, "Year", "2031");
        Enter(game, "Month", "6");
        game.Tap("決定");
        game.Read("正しく入力してください");
        // Turns sixteen next month.
        Enter(game, "Year", "2015");
        Enter(game, "Month", "6");
        game.Look("age");
        game.Tap("決定");
        game.UntilSeen("でよろしいですか？");
        game.TapWhenFree("決定");
        game.UntilSeen("ジェム 4,000＋1,000個");
        game.Run(1.5);
        game.Look("gems");

        game.Order("ジェム 4,000＋1,000個");
        game.UntilSeen("お金はいっさいかかりません");
        game.Look("store");
        game.TapWhenFree("支払う");
        game.Read("購入が完了しました");
        // The smallest pack costs 120, so this refusal shows that the big pack has left less than
        // that of the child's monthly limit.
        game.TapWhenFree("ジェム 100個");
        game.Read("年齢による上限");
        game.Close();

        game.Tap(game.GemChip().Button);
        game.UntilSeen("無償ジェムから先に消費されます");
        game.Look("breakdown");
        // The pack's bonus counts as free gems: 1,234 + 1,000 = 2,234. The 4,000 that were paid
        // for are listed apart.
        Assert.True(game.Sees("2234") && game.Sees("4000"));
        game.Tap("有償の内訳");
        game.UntilSeen("4000個");
        game.Look("detail");
        Assert.True(game.Sees("1.23円"));
    }

    [Fact]
    public void A_childs_unpaid_orders_count_for_the_month()
    {
        using var game = new HomeGame(server);
        // A child born in January 2020 is eleven in 2031 and so falls under a limit. Setting the
        // birthday on the model skips the age dialog.
        game.Get<PlayerConfigModel>().SetBirthday(2020, 1);
        game.OpenGemShop();
        game.Order("ジェム 4,000＋1,000個");
        // The order stays unpaid, yet the next one is refused. Otherwise a child could pass its
        // limit by placing many orders and paying for them later.
        game.TapWhenFree("あとで支払う");
        game.Read("注文を受けつけました");
        game.TapWhenFree("ジェム 100個");
        game.Read("年齢による上限");
    }

    [Fact]
    public void Only_paid_orders_arrive_and_one_time_products_leave_the_shop()
    {
        using var game = new HomeGame(server);
        game.BeOfAge();
        game.OpenGemShop();
        // Both failures use the one-time product that is bought afterwards, so they also show that
        // a failed order doesn't use up the single chance to buy it.
        foreach (
            var (choice, message) in new[] { ("キャンセル", "購入をキャンセルしました"), ("支払いに失敗する", "支払いに問題がありました") }
        )
        {
            game.Order("旅立ちのお弁当");
            game.UntilSeen("お試しストア");
            game.TapWhenFree(choice);
            game.Read(message);
            Assert.Equal(0, game.Get<PlayerDataModel>().Gem.Paid);
        }
        // The player may own bread from the start, so the test compares with the amount before the
        // purchase.
        var bread = game.Get<ItemModel>().GetItemByCode(Codes.StaminaBread)!.Quantity;
        Buy(game, "旅立ちのお弁当");
        Assert.Equal(
            (400, bread + 5),
            (game.Get<PlayerDataModel>().Gem.Paid, game.Get<ItemModel>().GetItemByCode(Codes.StaminaBread)!.Quantity)
        );
        Assert.False(game.Sees("旅立ちのお弁当"));
        // The monthly pack stays on offer, though it is sold out for this month.
        for (var bought = 0; bought < 3; bought++)
            Buy(game, "月はじめの旅支度");
        // Three purchases use up the three of this month, and the pack is still listed with its
        // count at zero.
        Assert.True(game.Sees("残り0/3回"));
    }

    [Fact]
    public void A_pack_with_something_that_the_player_already_has_is_covered()
    {
        using var game = new HomeGame(server);
        game.BeOfAge();
        game.OpenGemShop();
        game.TapGoods("一番星セット");
        game.UntilSeen("おまけのジェムは");
        game.Look("adorned");
        game.TapWhenFree("購入する");
        game.TapWhenFree("支払う");
        game.Read("購入が完了しました");
        // The pack brings this title. Owning it is what makes the same pack show as owned and
        // raises the warning on the second tap.
        Assert.Contains(game.Get<ProfileModel>().Titles, static title => title.TitleCode == HomeContent.TitleOf(16));
        Assert.True(game.Sees("所持済"));
        game.TapGoods("一番星セット");
        game.UntilSeen("これ以上持てないものが含まれています");
        game.Look("covered");
    }

    [Fact]
    public void An_ended_subscription_is_announced_at_home_and_renewed_from_there()
    {
        // The subscription ended three days before the server's present time. The visit is marked
        // as coming from the title before home starts, since the notice belongs to the greetings
        // there.
        using var game = new HomeGame(
            server,
            isGreeted: true,
            before: static game => game.Home.SetIsTransitionFromTitle(true),
            given: player =>
                player
                    .Get<PaymentsSection>()
                    .Subscriptions.Add(
                        new SubscriptionDTO
                        {
                            SubscriptionCode = PaymentContent.MailSubscription,
                            ExpiredAtText = server.Now.AddDays(-3).Text(),
                        }
                    )
        );
        game.BeOfAge();
        game.PassGreetingsUntil("定期便のお知らせ");
        game.Look("subscription-over");
        Assert.True(game.Sees("期限切れ"));
        game.TapWhenFree("ショップへ");
        game.UntilSeen("ジェム 100個");
        game.Idle();
        // The search stays within the shop's dialog because the notice about the same subscription
        // is still open beneath it.
        game.Tap(
            game.Find<PaymentShopDialogView>().Object.GetAllInChildren<Label>().First(static label => label.Text == "かもめの定期便").Object
        );
        game.UntilSeen("有効期間 30日");
        game.Look("subscription-confirm");
        game.TapWhenFree("購入する");
        game.TapWhenFree("支払う");
        game.Read("購入が完了しました");
        // By now slightly less than the 30 days remain, and the shop shows 29.
        game.UntilSeen("あと29日有効");
        game.Look("subscribed");
        game.TapWhenFree("閉じる");
        game.Until(() => !game.Sees("定期便のお知らせ"), "the notice to close with the shop");
        // The remembered date is the end of the lapsed subscription, three days before the
        // server's time, and not the end of the renewed one.
        Assert.StartsWith(
            PaymentContent.MailSubscription + "|05/11/2031",
            Storage.Preferences.GetString(PreferenceKey.EXPIRED_SUBSCRIPTIONS)
        );
    }

    /// <summary>
    /// The last value tells whether the shop stays open after the message. A status without a text
    /// of its own is reported by its number, as 302 is here. Even COMPLETE counts as a failure at
    /// this point, because nothing has been bought yet.
    /// </summary>
    [Theory]
    [InlineData(Status.OVER_BUY_COUNT_ERROR, "お問い合わせください", false)]
    [InlineData(Status.PENDING_DEFERRED_PURCHASE, "お問い合わせください", true)]
    [InlineData(Status.COMPLETE, "購入失敗\n status: 401", true)]
    [InlineData((Status)302, "購入失敗\n status: 302", true)]
    public void A_refusal_before_the_store_opens_is_reported_and_may_close_the_shop(Status status, string message, bool staysOpen)
    {
        using var game = new HomeGame(server);
        game.BeOfAge();
        game.OpenGemShop();
        game.Idle();
        // False tells the caller not to go on to the store. The text that the player reads depends
        // on the status, not on the one passed in.
        Assert.False(game.Get<PaymentPurchaseFlow>().PurchaseStatusProcess(status, "だめです"));
        game.Read(message);
        Assert.Equal(staysOpen, game.Dialogs.IsShowAnyDialog());
    }

    [Fact]
    public void The_web_store_opens_only_when_asked_and_a_receipt_that_fails_leads_to_the_title()
    {
        using var game = new HomeGame(server);
        game.BeOfAge();
        game.OpenGemShop();
        game.Until(() => game.Stage.Scenes.Find("AppPay") is { ActiveInTree: true }, "the web store's button");
        // The first try has no browser, so agreeing to open the page ends in a message. The shop
        // must survive that for the second try.
        game.Device.HasBrowser = false;
        game.Idle();
        game.Tap(game.Stage.Scenes.Find("AppPay")!);
        game.TapWhenFree("開く");
        game.UntilSeen("ブラウザでページを開けませんでした");

        game.Device.HasBrowser = true;
        game.Idle();
        game.Tap(game.Stage.Scenes.Find("AppPay")!);
        game.UntilSeen("ブラウザで開きます");
        // Neither the failed try nor the question alone may have opened a page; only the tap that
        // follows does.
        Assert.Empty(game.Device.OpenedUrls);
        game.TapWhenFree("開く");
        game.Idle();
        Assert.Single(game.Device.OpenedUrls);

        // Unlike the statuses in the test above, a failed receipt takes the player out of the shop
        // to the title once the message is confirmed.
        game.Get<PaymentPurchaseFlow>().PurchaseStatusProcess(Status.RECEIPT_FAILED, "だめです");
        game.TapWhenFree("OK");
        game.Until(() => game.IsOn(SceneCodes.Title), "the title");
    }
}

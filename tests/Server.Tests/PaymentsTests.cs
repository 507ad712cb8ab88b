/*
 * Plays through purchases against a running test server, in the game's API and in the web store.
 * In the game, payments/prepare opens an order and payments/purchase hands in a receipt; the tests
 * read the purchase_status of the answers and then the gems, letters or prices that the player
 * ended up with. Web store orders are posted as a form by a plain HTTP client and reach the game
 * through payments/force_sync. Each test starts its own server and moves that server's clock where
 * the date matters, so the steps within a test build on each other while the tests don't.
 */
using System.Text.Json;
using System.Text.RegularExpressions;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using PurchaseStatus = Tarvo.Data.Enum.Share.IAPEnum.APP_PURCHASE_STATUS;

namespace Tarvo.Server.Tests;

public class PaymentsTests
{
    static readonly HttpClient _browser = new();

    /// <summary>
    /// The lowercase names are the field names of the request, the same that the anonymous objects
    /// in these tests use.
    /// </summary>
    sealed record Purchase(string payment_code, string transaction_id, string receipt_data, int? year, int month);

    /// <summary>
    /// The receipt "{}" doesn't state a purchaseState, and the tests expect it to count as paid.
    /// Orders that are still unpaid replace it with a purchaseState of 4.
    /// </summary>
    static Purchase Receipt(string payment, string transaction, int? year = null, int month = 1) =>
        new(payment, transaction, "{}", year, month);

    [Fact]
    public async Task A_receipt_counts_once_whoever_brings_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var receipt = Receipt(PaymentContent.FirstGems, "t-1");
        Assert.Equal(0, (await player.Ok("POST", "payments/prepare", receipt))["purchase_status"].GetInt32());

        // The store delivers twice at once, and again after a restart.
        var both = await Task.WhenAll(player.Ok("POST", "payments/purchase", receipt), player.Ok("POST", "payments/purchase", receipt));
        // Either request may win, so the statuses are sorted before comparing. Whichever answer
        // comes first, it has to show 120 yen for the month and not 240.
        Assert.Equal([401, 402], both.Select(answer => answer["purchase_status"].GetInt32()).Order());
        Assert.Equal(120, both[0]["user_data.purchase_info.monthly_purchase_price"].GetInt32());
        await server.Survives(player, "payments/paid_gem_detail", "units");
        var again = await player.Ok("POST", "payments/purchase", receipt);
        Assert.Equal((402, 100), (again["purchase_status"].GetInt32(), again["user_data.gem.paid"].GetInt32()));

        // Another player gets neither the gems nor the buyer's repeat status of 402. A receipt
        // with an empty transaction id is turned down with a dialog, as nothing could tell it from
        // others.
        var thief = await server.Player();
        var stolen = await thief.Ok("POST", "payments/purchase", receipt);
        Assert.Equal((105, 0), (stolen["purchase_status"].GetInt32(), stolen["user_data.gem.paid"].GetInt32()));
        Assert.Equal(AppStatus.Dialog, (await thief.Post("payments/purchase", Receipt(PaymentContent.FirstGems, ""))).Status);

        // The order stays open until its buyer has received it.
        var ordered = Receipt(PaymentContent.FirstGems, "t-2") with { receipt_data = """{"purchaseState":4}""" };
        // While the order is unpaid it already belongs to its buyer, so the other player's paid
        // receipt with the same id gets 108 and no delivery.
        await player.Ok("POST", "payments/purchase", ordered);
        Assert.Equal(
            108,
            (await thief.Ok("POST", "payments/purchase", Receipt(PaymentContent.FirstGems, "t-2")))["purchase_status"].GetInt32()
        );
    }

    [Fact]
    public async Task A_product_for_a_rank_is_there_once_the_player_has_reached_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var condition = server.Get<GameWorld>().Rows<Data.Master.PaymentConditionMaster>()[0];
        // Tries the rank just below the condition and then the rank itself. The list of offers and
        // the answer to prepare have to agree both times; otherwise the shop would show what it
        // won't sell, or hide what it would.
        foreach (var (rank, status) in new[] { (condition.KindValue - 1, 303), (condition.KindValue, 0) })
        {
            await server.Get<PlayerStore>().Change(1, state => state.Get<PlayerSection>().Level = rank);
            var offers = (await player.Ok("POST", "payments"))["update_player_entity.master.payment_masters"].EnumerateArray();
            Assert.Equal(status == 0, offers.Any(offer => offer.GetProperty("code").GetString() == condition.PaymentCode));
            var begun = await player.Ok("POST", "payments/prepare", new { payment_code = condition.PaymentCode });
            Assert.Equal(status, begun["purchase_status"].GetInt32());
        }
    }

    [Fact]
    public async Task An_order_that_is_paid_late_stands_for_its_own_product_only()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        const string onlyOnce = "payment_0004";
        // Leaves out year and month altogether, unlike Receipt, so the server also has to cope
        // with a request without them.
        var unpaid = new
        {
            payment_code = PaymentContent.FirstGems,
            transaction_id = "t-2",
            receipt_data = """{"purchaseState":4}""",
        };
        Assert.Equal(PurchaseStatus.COMPLETE, await Buy(Receipt(onlyOnce, "t-1")));
        Assert.Equal(PurchaseStatus.PENDING_DEFERRED_PURCHASE, await Buy(unpaid));
        // Some stores wrap their receipt in another one.
        var wrapped = JsonSerializer.Serialize(new { Payload = JsonSerializer.Serialize(new { json = unpaid.receipt_data }) });
        Assert.Equal(
            PurchaseStatus.ALREADY_DEFERRED_PURCHASE,
            await Buy(Receipt(PaymentContent.FirstGems, "t-2") with { receipt_data = wrapped })
        );

        // t-2 was registered for the first gems, so it can't be exchanged for another product. The
        // refusal must not use up the order either, since the next line completes it.
        await server.Refuses(player, "payments/purchase", Receipt(onlyOnce, "t-2"));
        Assert.Equal(PurchaseStatus.COMPLETE, await Buy(Receipt(PaymentContent.FirstGems, "t-2")));
        var garbled = Receipt(PaymentContent.FirstGems, "t-3") with { receipt_data = """{"half a character":"\ud800"}""" };
        Assert.Equal(PurchaseStatus.COMPLETE, await Buy(garbled));

        async Task<PurchaseStatus> Buy(object receipt) =>
            (PurchaseStatus)(await player.Ok("POST", "payments/purchase", receipt))["purchase_status"].GetInt32();
    }

    [Fact]
    public async Task Limits_hold_by_count_and_by_age()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Each row gives product, year and month of birth, and the expected status. The second row
        // fails by count, the third by age: the two products together cost 5,390 yen, which is
        // over the 5,000 a month for the younger player. The birth date comes with each request,
        // so the same player can be tried at several ages.
        var purchases = new[]
        {
            ("payment_0004", 2000, 1, 401),
            ("payment_0004", 2000, 1, 103),
            // Born in June, the player is still fifteen; born in May, sixteen.
            ("payment_0003", 2015, 6, 102),
            ("payment_0003", 2015, 5, 401),
        };
        foreach (var (payment, year, month, expected) in purchases)
        {
            // A fresh id for each purchase, so that no refusal can come from a repeated
            // transaction.
            var answer = await player.Ok("POST", "payments/purchase", Receipt(payment, Guid.NewGuid().ToString(), year, month));
            Assert.Equal(expected, answer["purchase_status"].GetInt32());
        }

        // Only the two accepted purchases count towards the month; the refused ones leave no trace
        // in the sum.
        Assert.Equal(
            490 + 4900,
            (await player.Ok("POST", "payments"))["update_player_entity.user_data.purchase_info.monthly_purchase_price"].GetInt32()
        );
    }

    [Fact]
    public async Task The_game_and_the_web_store_share_the_age_limit()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The page is read anew before each order. With the first shelf, the second order would be
        // turned away as a repeat and never reach the age limit.
        var page = await WebStoreOf(player, bornIn: 2020);

        // 4,900 of the month's 5,000 yen.
        Assert.Contains("届きます", await Order(page, await Read(page)));
        Assert.Contains("年齢による上限", await Order(page, await Read(page)));
        Assert.Equal(102, (await player.Ok("POST", "payments/prepare", Receipt("payment_0003", "", 2020)))["purchase_status"].GetInt32());

        // The web store's sale reaches the player with this sync. 4000 gems show that just the
        // first of the two orders was delivered.
        await player.Ok("POST", "payments/force_sync");
        Assert.Equal(4000, (await player.Login())["user_data.gem.paid"].GetInt32());
    }

    [Fact]
    public async Task The_web_store_sells_once_for_each_time_it_was_opened()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var page = await WebStoreOf(player, bornIn: 1990);

        // The shop in the game stays open meanwhile, and its button leads to the same address again.
        for (var visit = 0; visit < 2; visit++)
        {
            // A shelf is good for one order: sending it again is answered as already taken, while
            // reading the page again yields a new one. Two visits with two attempts each therefore
            // bring 2 * 4000 gems, not four times as many.
            var shelf = await Read(page);
            Assert.Contains("まいど", await Order(page, shelf));
            Assert.Contains("もう受けつけた", await Order(page, shelf));
        }

        await player.Ok("POST", "payments/force_sync");
        Assert.Equal(2 * 4000, (await player.Login())["user_data.gem.paid"].GetInt32());
    }

    [Fact]
    public async Task The_player_can_go_back_to_a_receipt_of_the_web_store()
    {
        await using var server = await TestServer.Start();
        var page = await WebStoreOf(await server.Player(), bornIn: 1990);
        // HttpClient follows redirects, and RequestMessage then holds the last request, so this is
        // the address where the buyer ended up. Reading it with a plain GET has to show the
        // receipt again, as going back in a browser would.
        using var receipt = await Post(page, await Read(page));
        Assert.Contains("まいど", await Read(receipt.RequestMessage!.RequestUri!.AbsoluteUri));
    }

    /// <summary>
    /// The banner's address is what ties the web store to this player. The year of birth given here
    /// is also the one that the store applies to its age limit.
    /// </summary>
    static async Task<string> WebStoreOf(TestPlayer player, int bornIn) =>
        (await player.Ok("POST", "payments", new { year = bornIn, month = 1 }))["payment_banners.0.action_address"].GetString()!;

    static Task<string> Read(string page) => _browser.GetStringAsync(page, TestContext.Current.CancellationToken);

    static async Task<string> Order(string page, string shelf)
    {
        using var answer = await Post(page, shelf);
        return await answer.Content.ReadAsStringAsync(TestContext.Current.CancellationToken);
    }

    /// <summary>Submits the first form on the store's page.</summary>
    static Task<HttpResponseMessage> Post(string page, string shelf)
    {
        // Finds just those hidden fields whose attributes stand in exactly this order and whose
        // values consist of word characters; a change in the page's markup would leave the form
        // without them.
        var fields = Regex.Matches(shelf, "type=\"hidden\" name=\"(\\w+)\" value=\"(\\w+)\"");
        var form = new FormUrlEncodedContent(fields.Select(field => KeyValuePair.Create(field.Groups[1].Value, field.Groups[2].Value)));
        // The form goes to the address without its query.
        return _browser.PostAsync(page.Split('?')[0], form, TestContext.Current.CancellationToken);
    }

    [Fact]
    public async Task A_paid_order_is_delivered_even_if_it_could_no_longer_be_started()
    {
        const string adornments = "payment_0010";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The order is opened while the player may still buy the product. The title that is added
        // next would rule out a new one, so t-1 is delivered on the strength of this order, and
        // t-2, which has none left, gets 103.
        await player.Ok("POST", "payments/prepare", Receipt(adornments, ""));
        await server.Prepare<BelongingsSection>(has => has.Titles.Add(HomeContent.TitleOf(16)));

        Assert.Equal(401, await Buy("t-1"));
        Assert.Equal(103, await Buy("t-2"));

        async Task<int> Buy(string transaction) =>
            (await player.Ok("POST", "payments/purchase", Receipt(adornments, transaction)))["purchase_status"].GetInt32();
    }

    [Fact]
    public async Task Orders_paid_on_two_computers_at_once_are_both_delivered()
    {
        const string onlyOnce = "payment_0004";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Each login stands for one computer, and the clock moves on by a minute between them.
        // Preparing twice after one login, once given up and once paid, must leave a single order:
        // four calls allow two deliveries, and the third transaction gets 103.
        for (var computer = 0; computer < 2; computer++, server.Clock.Now += TimeSpan.FromMinutes(1))
        {
            await player.Login();
            foreach (var _ in (string[])["given up", "paid"])
                await player.Ok("POST", "payments/prepare", Receipt(onlyOnce, ""));
        }

        foreach (var (transaction, status) in ((string, int)[])[("t-1", 401), ("t-2", 401), ("t-3", 103)])
            Assert.Equal(
                status,
                (await player.Ok("POST", "payments/purchase", Receipt(onlyOnce, transaction)))["purchase_status"].GetInt32()
            );
    }

    /// <summary>A second payment would buy nothing. But the computer with the first order may never be used again.</summary>
    [Fact]
    public async Task A_pass_that_is_to_be_paid_on_one_computer_is_not_sold_on_another_that_day()
    {
        const string pass = "payment_0006";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // Both products get an unpaid order, so that the different answers below come from the
        // product and not from the state of its order.
        foreach (var (product, transaction) in new[] { (pass, "t-1"), (PaymentContent.FirstGems, "t-2") })
            await player.Ok("POST", "payments/purchase", Receipt(product, transaction) with { receipt_data = """{"purchaseState":4}""" });
        await player.Login();
        Assert.Equal(PurchaseStatus.ALREADY_DEFERRED_PURCHASE, await Begin(pass));
        // Gems can be bought as often as the player likes.
        Assert.Equal(PurchaseStatus.START, await Begin(PaymentContent.FirstGems));

        // Two days later the waiting order no longer blocks a new one, yet it hasn't lost its
        // worth: t-1 is still delivered when it is paid, and only then is the pass sold out for
        // this player.
        await server.ComeBack(player, 2);
        Assert.Equal(PurchaseStatus.START, await Begin(pass));
        await player.Ok("POST", "payments/purchase", Receipt(pass, "t-1"));
        Assert.Equal(PurchaseStatus.OVER_BUY_COUNT_ERROR, await Begin(pass));

        async Task<PurchaseStatus> Begin(string product) =>
            (PurchaseStatus)(await player.Ok("POST", "payments/prepare", Receipt(product, "")))["purchase_status"].GetInt32();
    }

    [Fact]
    public async Task An_unpaid_pass_of_the_last_season_doesnt_keep_the_new_one_from_being_sold()
    {
        const string pass = "payment_0006";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var end = GameTime.Read(server.Get<GameWorld>().Get<Data.Master.PaymentMaster>(pass).EndAtText);
        // The two attempts lie four hours apart, one on each side of the season's end. That is too
        // short for the order to lapse by age alone, so the new sale has to come from the change
        // of season.
        foreach (var (hours, status) in new[] { (-2, PurchaseStatus.ALREADY_DEFERRED_PURCHASE), (2, PurchaseStatus.START) })
        {
            server.Clock.Now = end.AddHours(hours);
            await player.Login();
            // Only the old season gets an unpaid order; a second one would block the new season's
            // sale by itself.
            if (hours < 0)
                await player.Ok("POST", "payments/purchase", Receipt(pass, "t-1") with { receipt_data = """{"purchaseState":4}""" });
            var begun = await player.Ok("POST", "payments/prepare", Receipt(pass, ""));
            Assert.Equal(status, (PurchaseStatus)begun["purchase_status"].GetInt32());
        }
    }

    [Fact]
    public async Task Orders_that_were_never_paid_are_forgotten_but_a_late_payment_is_not()
    {
        const string onlyOnce = "payment_0004";
        await using var server = await TestServer.Start();
        var player = await server.Player();
        // The days add up, so orders are prepared on days 0, 1, 2 and 92, each after a login of
        // its own. If all were kept, four transactions would be delivered instead of two.
        foreach (var days in (int[])[0, 1, 1, 90])
        {
            server.Clock.Now += TimeSpan.FromDays(days);
            await player.Login();
            await player.Ok("POST", "payments/prepare", Receipt(onlyOnce, ""));
        }

        // Two orders are left: the latest, and an older one that another computer may still report.
        foreach (var (transaction, status) in ((string, int)[])[("t-1", 401), ("t-2", 401), ("t-3", 103)])
            Assert.Equal(
                status,
                (await player.Ok("POST", "payments/purchase", Receipt(onlyOnce, transaction)))["purchase_status"].GetInt32()
            );
    }

    [Fact]
    public async Task A_daily_delivery_brings_a_letter_for_each_day_until_it_ends()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var first = await player.Ok("POST", "payments/purchase", Receipt(PaymentContent.DailyMail, "mail"));
        Assert.Equal(PaymentContent.MailSubscription, first["reward.subscriptions.0.subscription_code"].GetString());

        // Each pair gives the days that pass and the letters received so far. Days without a visit
        // are made up at the next one, so 9 days lift 2 letters to 11. After 25 more there would
        // be 36, but the delivery ends at 30 and another day adds nothing.
        foreach (var (days, letters) in ((int, int)[])[(0, 1), (1, 2), (0, 2), (9, 11), (25, 30), (1, 30)])
        {
            await server.ComeBack(player, days);
            var left = (await player.Ok("GET", "players/enter_home"))["subscriptions.0.remain_days"].GetDouble();
            // The remaining days turn negative exactly when the last letter has come.
            Assert.Equal(letters == 30, left < 0);
            var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
            Assert.Equal(letters, presents.Count(static present => present.BodyText.StartsWith("定期便")));
        }
    }

    /// <param name="ordered">
    /// How many days off the date is when the mail is ordered; <paramref name="next"/> is the same for the evening after that.
    /// </param>
    [Theory]
    [InlineData(0, 2)]
    [InlineData(0, 60)]
    [InlineData(0, -8000)]
    [InlineData(8000, 0)]
    [InlineData(-8000, 3)]
    public async Task All_letters_arrive_whatever_the_date_was_in_between(int ordered, int next)
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await server.ComeBack(player, ordered);
        await player.Ok("POST", "payments/purchase", Receipt(PaymentContent.DailyMail, "mail"));
        // Each number is a step from the date before: first to next, then back to the true date,
        // then 31 single days. With -8000 and 3 the steps are 8003 and -3, which together undo the
        // -8000. The daily visits then leave time for the full 30 letters, and the exact count
        // also rules out extra ones from the jumps.
        foreach (var days in new[] { next - ordered, -next }.Concat(Enumerable.Repeat(1, 31)))
        {
            await server.ComeBack(player, days);
            await player.Ok("GET", "players/enter_home");
        }

        var presents = server.Get<PlayerStore>().Find(1)!.Peek<PresentsSection>().Waiting;
        Assert.Equal(30, presents.Count(static present => present.BodyText.StartsWith("定期便")));
    }

    [Fact]
    public async Task Letters_that_are_paid_late_come_on_top_of_the_largest_order()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        var late = Receipt(PaymentContent.DailyMail, "late");
        await player.Ok("POST", "payments/purchase", late with { receipt_data = """{"purchaseState":4}""" });
        // The late order is registered first but paid last, under its old id, when three others
        // have already been bought. All four have to be accepted, and its 30 letters are added to
        // theirs: 4 * 30, less the one delivered.
        foreach (var receipt in new[] { "a", "b", "c" }.Select(static id => Receipt(PaymentContent.DailyMail, id)).Append(late))
            Assert.Equal(401, (await player.Ok("POST", "payments/purchase", receipt))["purchase_status"].GetInt32());

        // The first letter has already come.
        var letters = server.Get<PlayerStore>().Find(1)!.Peek<PaymentsSection>().LettersLeft;
        Assert.Equal(4 * 30 - 1, letters[PaymentContent.MailSubscription]);
    }

    [Fact]
    public async Task Paid_gems_are_spent_after_free_ones_and_the_oldest_first()
    {
        await using var server = await TestServer.Start();
        var player = await server.Player();
        await player.Ok("POST", "payments/purchase", Receipt(PaymentContent.FirstGems, "a"));
        await player.Ok("POST", "payments/purchase", Receipt("payment_0002", "b"));
        await player.Ok("POST", "shops/buy_stamina", new { count = 5 });

        var details = await player.Ok("GET", "payments/paid_gem_detail");

        // 100 free gems came with the second purchase; 150 more were taken from the first and the second.
        Assert.Equal(["1.23:750"], Lines(details));

        static IEnumerable<string> Lines(TestReply reply) =>
            reply["user_data.paid_gem_details"]
                .EnumerateArray()
                .Select(line => $"{line.GetProperty("unit_price").GetString()}:{line.GetProperty("quantity")}");
    }
}

using System.Collections.Concurrent;
using System.Text.Json;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.Pages;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using Status = Tarvo.Data.Enum.Share.IAPEnum.APP_PURCHASE_STATUS;

namespace Tarvo.Server.Api;

/// <summary>
/// Purchases with money, which cost nothing here. A store may deliver the same purchase again and again until the client reports it as
/// done, so each transaction counts once, whoever sends it.
/// </summary>
sealed class PaymentsApi(PlayerStore players, Tickets tickets) : IApi
{
    const int LongestReceipt = 100_000;

    /// <summary>The state of a purchase that is to be paid later, in stores' receipts.</summary>
    const int Deferred = 4;

    // The player of each transaction: from the files at first, then from new purchases.
    readonly ConcurrentDictionary<string, long> _buyers = new(
        players
            .All.SelectMany(player =>
                player
                    .Peek<PaymentsSection>()
                    .Orders.Select(order => order.Transaction)
                    .OfType<string>()
                    .Select(digest => KeyValuePair.Create(digest, player.ID))
            )
            .DistinctBy(purchase => purchase.Key)
    );

    public void Map(ApiRoutes routes)
    {
        routes.UserList("payments", call => call.State.Get<PaymentsSection>().Payments.Select(payment => Orders.Counted(call, payment)));
        routes.UserList("subscriptions", Subscriptions.All);
        routes.UserList("paid_gem_details", PaidGems);
        routes.UserRecord("purchase_info", call => new PurchaseInfoDTO
        {
            MonthlyPurchasePrice = call.State.Get<PaymentsSection>().SpentInMonthOf(call.Moment),
        });
        routes.Grants(Kind.Subscription, gift => Subscriptions.Extend(gift.Call, gift.Item.KindCode, gift.Amount));
        // Includes the products of battle passes, which clients don't show here: a leftover purchase of one is delivered with this list.
        routes.Post("payments", call =>
        {
            RememberBirthday(call);
            return List(call, call.World.Rows<PaymentMaster>().Where(payment => IsFor(call, payment)));
        });
        routes.Get("payments/paid_battle_pass", ListForPass);
        routes.Post("payments/prepare", call =>
        {
            var payment = call.World.Get<PaymentMaster>(call.Text("payment_code"));
            var status = Orders.IsAwaited(call, payment) ? Status.ALREADY_DEFERRED_PURCHASE : Check(call, payment);
            if (status == Status.START)
                Orders.Begin(call, payment);
            return new PaymentPrepareDTO { Message = MessageOf(status), PurchaseStatus = status };
        });
        routes.Post("payments/purchase", Purchase);
        routes.Post("payments/consume_async", call => call.Answer());
        routes.Get("payments/paid_gem_detail", call => call.AnswerWhole("u.paid_gem_details"));
        routes.Post("payments/force_sync", FetchWebOrders);
    }

    object List(Call call, IEnumerable<PaymentMaster> payments)
    {
        var host = call.Visit.Host;
        call.Master.Set("payment_masters", payments);
        return new
        {
            payment_banners = new[]
            {
                new HomeBannerDTO
                {
                    AssetURL = host + WebShopPage.BannerPath,
                    ActionAddress = host + WebShopPage.PathFor(tickets.Issue(call.State.ID, Tickets.Use.WebShop)),
                },
            },
            update_player_entity = call.AnswerWhole(
                "u.payments u.subscriptions u.purchase_info m.payment_masters m.payment_store_masters m.payment_condition_masters "
                    + "m.payment_product_masters m.payment_product_reward_item_masters"
            ),
        };
    }

    object ListForPass(Call call)
    {
        var pass = call.World.Get<BattlePassMaster>(call.Text("battle_pass_code"));
        return List(
            call,
            call.World.Rows<PaymentMaster>().Where(payment => Orders.RewardsOf(call, payment).Any(reward => Opens(call, reward, pass.Code)))
        );
    }

    object Purchase(Call call)
    {
        var payment = call.World.Get<PaymentMaster>(call.Text("payment_code"));
        var (transaction, receipt) = (call.Text("transaction_id"), call.Text("receipt_data"));
        if (transaction.Length is 0 or > 500 || receipt.Length > LongestReceipt)
            throw Refusal.BadRequest();
        var digest = CryptoLib.Sha256(transaction);
        var order = call.State.Get<PaymentsSection>().Orders.Find(order => order.Transaction == digest);
        if (order is { IsPaid: true })
            return Answer(call, Status.ALREADY_COMPLETED);
        var buyer = _buyers.GetOrAdd(digest, call.State.ID);
        if (buyer != call.State.ID)
            return Answer(call, StatusForOthers(buyer, digest));
        if (order != null && order.Product != payment.Code)
            throw Refusal.BadRequest();

        // An order that is paid late was checked, and its price counted, when it was placed.
        var isNew = order == null;
        if (order == null)
        {
            // A purchase that was allowed to begin is paid by now, whatever the player has bought or received since.
            order = Orders.BegunOf(call, payment);
            if (order == null && Check(call, payment) is not Status.START and var refusal)
            {
                _buyers.TryRemove(digest, out _);
                return Answer(call, refusal);
            }
            order ??= Orders.Begin(call, payment);
            Orders.Report(call, payment, order, digest);
        }

        if (IsUnpaid(receipt))
            return Answer(call, isNew ? Status.PENDING_DEFERRED_PURCHASE : Status.ALREADY_DEFERRED_PURCHASE);
        Orders.Pay(call, payment, order);
        return Answer(call, Status.COMPLETE);
    }

    /// <summary>Whether a receipt says "ordered, but not paid yet". Stores nest their receipts as texts in others.</summary>
    static bool IsUnpaid(string receipt)
    {
        try
        {
            using var json = JsonDocument.Parse(receipt);
            return IsUnpaid(json.RootElement);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException)
        {
            // InvalidOperationException is thrown for half a surrogate pair in a text.
            return false;
        }
    }

    static bool IsUnpaid(JsonElement json) =>
        json.ValueKind switch
        {
            JsonValueKind.Object => json.EnumerateObject()
                .Any(member =>
                    member.NameEquals("purchaseState")
                        ? member.Value.ValueKind == JsonValueKind.Number && member.Value.GetDouble() == Deferred
                        : IsUnpaid(member.Value)
                ),
            JsonValueKind.String => json.GetString() is ['{', ..] inner && IsUnpaid(inner),
            _ => false,
        };

    /// <summary>The answer if another player's purchase is sent: whether the buyer has received it, or still waits for it.</summary>
    Status StatusForOthers(long buyer, string digest) =>
        players.Find(buyer)?.Peek<PaymentsSection>().Orders.Exists(order => order.Transaction == digest && order.IsPaid) == true
            ? Status.ALREADY_SUCCEED_RECEIPT_ERROR
            : Status.DEFERRED_OTHER_PLAYER_RECEIPT;

    static Envelope FetchWebOrders(Call call)
    {
        var section = call.State.Get<PaymentsSection>();
        foreach (var payment in section.WebOrders.Select(call.World.Find<PaymentMaster>).OfType<PaymentMaster>())
        {
            Orders.Deliver(call, payment, call.Moment);
            call.User.List("app_pay_items")
                .Add(
                    new AppPayItemDTO
                    {
                        ProductId = payment.Code,
                        ItemPrice = payment.Price,
                        ItemNum = 1,
                        CurrencyCode = "JPY",
                    }
                );
        }

        section.WebOrders.Clear();
        return call.Answer("u.gem u.app_pay_items");
    }

    static Envelope Answer(Call call, Status status)
    {
        call.Touch("subscriptions");
        call.Touch("battle_passes");
        return call.RewardAnswer(
                "u.purchase_info u.present_boxes u.payments u.subscriptions u.battle_passes r.units r.seals r.subscriptions"
            )
            .With("message", MessageOf(status))
            .With("purchase_status", (int)status);
    }

    /// <summary>Whether the player's rank is high enough to see the product.</summary>
    static bool IsFor(Call call, PaymentMaster payment) =>
        call
            .World.Of<PaymentConditionMaster>(row => row.PaymentCode, payment.Code)
            .All(condition => condition.Kind != PaymentContent.RankReached || call.State.Get<PlayerSection>().Level >= condition.KindValue);

    /// <summary>Returns START if a purchase may begin, or else the reason why not.</summary>
    static Status Check(Call call, PaymentMaster payment)
    {
        RememberBirthday(call);
        if (!IsFor(call, payment))
            return Status.MASTER_CHECK_ERROR;
        var section = call.State.Get<PaymentsSection>();
        var bought = section.Payments.Find(record => record.PaymentCode == payment.Code);
        if (!call.Moment.IsWithin(payment.BeginningAtText, payment.EndAtText))
            return Status.NOT_DURING_PURCHASE_TERMS;
        if (payment.BuyLimitCount > 0 && bought != null && Orders.Counted(call, bought).BuyCount >= payment.BuyLimitCount)
            return Status.OVER_BUY_COUNT_ERROR;
        var items = Orders.RewardsOf(call, payment).Select(reward => call.World.Get<ItemMaster>(reward.ItemCode));
        if (
            items.Any(item =>
                Subscriptions.IsFull(call, item) || item.Kind is Kind.IconFrame or Kind.Title && call.Owns(item.Kind, item.KindCode)
            )
        )
            return Status.OVER_BUY_COUNT_ERROR;
        return section.Allows(payment.Price, call.Moment) ? Status.START : Status.OVER_TOTAL_PRICE_ERROR;
    }

    /// <summary>Clients send the month of birth with every purchase. If the player never gave it, they send none, or the year 1.</summary>
    static void RememberBirthday(Call call)
    {
        var (year, month) = (call.Int("year", 1), call.Int("month", 1));
        if (year is > 1 and < 10_000 && month is >= 1 and <= 12)
            call.State.Get<PaymentsSection>().BornIn = new DateOnly(year, month, 1);
    }

    static string MessageOf(Status status) =>
        status switch
        {
            Status.MASTER_CHECK_ERROR => "この商品は、まだ購入できません。",
            Status.NOT_DURING_PURCHASE_TERMS => "この商品は販売期間外です。",
            Status.OVER_TOTAL_PRICE_ERROR => "今月の購入上限額を超えています。",
            Status.OVER_BUY_COUNT_ERROR => "この商品の購入回数の上限に達しています。",
            Status.ALREADY_SUCCEED_RECEIPT_ERROR => "この購入はすでに処理されています。",
            Status.DEFERRED_OTHER_PLAYER_RECEIPT => "この購入は別のプレイヤーのものです。",
            Status.PENDING_DEFERRED_PURCHASE or Status.ALREADY_DEFERRED_PURCHASE => "前に注文した分の支払いが、まだ済んでいません。",
            _ => "",
        };

    static bool Opens(Call call, ItemAmountMaster reward, string pass) =>
        call.World.Get<ItemMaster>(reward.ItemCode) is { Kind: Kind.PaidBattlePassTicket } ticket && ticket.KindCode == pass;

    /// <summary>What is left of each purchase. The oldest gems are spent first, so the newest are still there.</summary>
    static IEnumerable<PaidGemDetailDTO> PaidGems(Call call)
    {
        var left = call.State.Get<ItemsSection>().PaidGems;
        foreach (var bought in Enumerable.Reverse(call.State.Get<PaymentsSection>().BoughtGems))
        {
            var quantity = Math.Min(left, bought.Quantity);
            left -= quantity;
            if (quantity > 0)
                yield return new PaidGemDetailDTO { UnitPrice = bought.UnitPrice, Quantity = quantity };
        }

        if (left > 0)
            yield return new PaidGemDetailDTO { UnitPrice = "0", Quantity = left };
    }
}

using Tarvo.Art;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Pages;

/// <summary>
/// The store outside the game, which the gem shop's banner opens. It only takes orders: the game fetches them when the player returns home.
/// </summary>
sealed class WebShopPage(PlayerStore players, Tickets tickets, Almanac almanac, GameServerOptions options) : IEndpoints
{
    public const string BannerPath = "/web_shop/banner.png";
    const string Path = "/web_shop/index.html";
    const string Title = "Webストア";
    const int Keeper = 11;
    const int MostOrders = 10;

    readonly Lazy<byte[]> _banner = new(static () => ArtWork.ToPng(ArtKind.WideButton, ArtSubject.Of("web_shop") with { Label = Title }));

    IEnumerable<PaymentMaster> Offers => almanac.World.Rows<PaymentMaster>().Where(payment => payment.WithAppPay);

    public static string PathFor(string ticket) => $"{Path}?token={ticket}";

    public void Map(IEndpointRouteBuilder endpoints)
    {
        endpoints.MapGet(BannerPath, () => Results.Bytes(_banner.Value, "image/png"));
        endpoints.MapGet(Path, (string? token, string? bought) => bought == null ? Shelf(token ?? "") : Receipt(token ?? "", bought));
        endpoints.MapPost(Path, Order);
    }

    Page Shelf(string ticket)
    {
        var id = tickets.Read(ticket, Tickets.Use.WebShop);
        if (id == 0)
            return Closed();
        var order = tickets.Issue(id, Tickets.Use.WebOrder);
        return new Page(
            Title,
            Keeper,
            "いらっしゃい。ここで買ったものは、ホームに届けておくよ。",
            $"""<p>このサーバーは、お金を受け取りません。どの商品も、お試しで手に入ります。</p>{Offers.Select(offer => Form(offer, ticket, order))}"""
        );
    }

    static Html Form(PaymentMaster offer, string ticket, string order) =>
        $"""
            <form method="post" action="{Path}">
            <h2>{offer.Name}</h2>
            <p>{offer.SubName}</p>
            <input type="hidden" name="token" value="{ticket}"><input type="hidden" name="order" value="{order}">
            <input type="hidden" name="product" value="{offer.Code}">
            <p class="act"><button class="button">{offer.Price}円で買う</button></p>
            </form>
            """;

    /// <summary>Each order uses up a ticket of its own: a second click or a reload buys nothing more, and the page says so.</summary>
    async Task<IResult> Order(HttpRequest request)
    {
        var form = await PageForm.Read(request);
        if (Offers.FirstOrDefault(offer => offer.Code == form["product"]) is not { } product)
            return Page.Missing;
        var id = tickets.Read(form["token"], Tickets.Use.WebShop);
        if (id == 0)
            return Closed();
        // A browser that goes back may show the offers of an earlier order. Choosing one of them buys nothing.
        var answer = ToReceipt(form["token"], "");
        await players.Change(id, player =>
        {
            if (tickets.Read(form["order"], Tickets.Use.WebOrder) != player.ID)
                return;
            if (Refuse(product, player) is { } refusal)
            {
                answer = refusal;
                return;
            }
            tickets.Take(player, form["order"], Tickets.Use.WebOrder);
            Take(product, player);
            answer = ToReceipt(form["token"], product.Code);
        });
        return answer;
    }

    Page? Refuse(PaymentMaster product, PlayerState player)
    {
        var payments = player.Get<PaymentsSection>();
        if (payments.WebOrders.Count >= MostOrders)
            return new Page(Title, Keeper, "荷物がいっぱいだよ。", $"<p>先にゲームでホームに入って、買ったものを受け取ってください。</p>");
        return payments.Allows(product.Price, options.Clock.Now())
            ? null
            : new Page(
                Title,
                Keeper,
                "おっと、今月はここまでだよ。",
                $"<p>今月の購入額が年齢による上限をこえるため、「{product.Name}」は購入できません。</p>"
            );
    }

    void Take(PaymentMaster product, PlayerState player)
    {
        var payments = player.Get<PaymentsSection>();
        payments.WebOrders.Add(product.Code);
        payments.Spent["", options.Clock.Now().GameMonth().Text()] += product.Price;
    }

    /// <summary>An address of its own for the receipt: if the player goes back, the browser doesn't send the order again.</summary>
    static IResult ToReceipt(string ticket, string bought) => Results.Redirect($"{PathFor(ticket)}&bought={bought}");

    /// <param name="bought">The product's code; empty for an order that had already been taken.</param>
    Page Receipt(string ticket, string bought)
    {
        if (tickets.Read(ticket, Tickets.Use.WebShop) == 0)
            return Closed();
        var (word, goods) = Offers.FirstOrDefault(offer => offer.Code == bought) is { } product
            ? ("まいど！", $"「{product.Name}」")
            : ("このページの注文は、もう受けつけたよ。ほかにもほしいときは、買いものを続けてね。", "買ったもの");
        return new Page(
            Title,
            Keeper,
            word,
            $"""
            <p>{goods}は、ゲームでホームに入ると届きます。いまホームにいるときは、ほかの画面へ行って、戻ってください。</p>
            <p><a href="{PathFor(ticket)}">買いものを続ける</a></p>
            """
        );
    }

    static Page Closed() =>
        new(Title, Keeper, "おや、どちらさまかな。", $"<p>ページの期限が切れました。ゲームから、もう一度開いてください。</p>");
}

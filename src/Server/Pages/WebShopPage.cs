using Tarvo.Art;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Pages;

/// <summary>
/// The store outside the game to which the gem shop's banner leads. It only takes orders: the game fetches them when the player comes home.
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
        endpoints.MapGet(Path, (string? token) => Shelf(token ?? ""));
        endpoints.MapPost(Path, Order);
    }

    Page Shelf(string ticket) =>
        tickets.Read(ticket, Tickets.Use.WebShop) == 0
            ? Closed()
            : new Page(
                Title,
                Keeper,
                "いらっしゃい。ここで買ったものは、ホームに届けておくよ。",
                $"""<p>このサーバーは、お金を受け取りません。どの商品も、お試しで手に入ります。</p>{Offers.Select(offer => Form(offer, ticket))}"""
            );

    static Html Form(PaymentMaster offer, string ticket) =>
        $"""
            <form method="post" action="{Path}">
            <h2>{offer.Name}</h2>
            <p>{offer.SubName}</p>
            <input type="hidden" name="token" value="{ticket}"><input type="hidden" name="product" value="{offer.Code}">
            <p class="act"><button class="button">{offer.Price}円で買う</button></p>
            </form>
            """;

    /// <summary>An order uses its ticket up, so that loading the page again buys nothing twice.</summary>
    async Task<Page> Order(HttpRequest request)
    {
        var form = await PageForm.Read(request);
        if (Offers.FirstOrDefault(offer => offer.Code == form["product"]) is not { } product)
            return Page.Missing;
        var id = tickets.Read(form["token"], Tickets.Use.WebShop);
        if (id == 0)
            return Closed();
        var answer = Closed();
        await players.Change(id, player =>
        {
            if (tickets.Take(player, form["token"], Tickets.Use.WebShop))
                answer = Take(product, player);
        });
        return answer;
    }

    Page Take(PaymentMaster product, PlayerState player)
    {
        var payments = player.Get<PaymentsSection>();
        var orders = payments.WebOrders;
        if (orders.Count >= MostOrders)
            return new Page(Title, Keeper, "荷物がいっぱいだよ。", $"<p>先にホームを開いて、買ったものを受け取ってください。</p>");
        var now = options.Clock.Now();
        if (!payments.Allows(product.Price, now))
            return new Page(
                Title,
                Keeper,
                "おっと、今月はここまでだよ。",
                $"<p>今月の購入額が年齢による上限をこえるため、「{product.Name}」は購入できません。</p>"
            );
        orders.Add(product.Code);
        payments.Spent["", now.GameMonth().Text()] += product.Price;
        return new Page(
            Title,
            Keeper,
            "まいど！",
            $"""
            <p>「{product.Name}」は、次にホームを開いたときに届きます。</p>
            <p><a href="{PathFor(tickets.Issue(player.ID, Tickets.Use.WebShop))}">買いものを続ける</a></p>
            """
        );
    }

    static Page Closed() =>
        new(Title, Keeper, "おや、どちらさまかな。", $"<p>ページの期限が切れました。ゲームから、もう一度開いてください。</p>");
}

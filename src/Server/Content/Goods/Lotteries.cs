using Land = Tarvo.Art.Land;

namespace Tarvo.Server.Content;

/// <summary>All gachas, the most wanted first.</summary>
static class Lotteries
{
    public enum Pool
    {
        /// <summary>Heroes and seals.</summary>
        Heroes,
        Seals,

        /// <summary>Only heroes with three stars.</summary>
        Stars,

        /// <summary>Small things, for the day's luck.</summary>
        Luck,
    }

    public const string StarTicket = "item_ticket_star";
    public const string LuckTicket = "item_ticket_luck";
    public const string CharmTicket = "item_ticket_charm";

    /// <summary>The lucky bag is there until Friday afternoon of each week. Its ticket says so, and is sold for as long.</summary>
    public static readonly Days CharmDays = new(0, 4.5, 1);

    /// <param name="Price">In gems, for one draw; 0 if it takes only tickets.</param>
    public sealed record Lottery(string Code, string Name, string Call, Pool Pool, int Price)
    {
        /// <summary>Null for always.</summary>
        public Days? Days { get; init; }

        /// <summary>Numbers of heroes who appear more often, come with their own seals, and can be bought with points.</summary>
        public int[] Featured { get; init; } = [];

        /// <summary>The element of the heroes in it; all by default.</summary>
        public UnitEnum.ELEMENT Element { get; init; }

        /// <summary>Empty for none.</summary>
        public string Ticket { get; init; } = Codes.GachaTicket;

        /// <summary>How many tickets a draw takes.</summary>
        public int Tickets { get; init; } = 1;

        /// <summary>How often the player can draw in all, or in each of its periods.</summary>
        public int Limit { get; init; }
        public int[] Draws { get; init; } = [1, 10];
        public bool IsFreeDaily { get; init; } = true;

        /// <summary>Whether the first ten draws at once are free in each of its periods. Then there is no free daily draw.</summary>
        public bool IsFirstTenFree { get; init; }

        /// <summary>How often the player can draw per day. Without a price and a ticket, those draws are free.</summary>
        public int DailyLimit { get; init; }

        /// <summary>The number of the hero whose seal its points buy, in a gacha without heroes; 0 for no points.</summary>
        public int Patron { get; init; }

        /// <summary>Whether every draw is a point, and points buy something.</summary>
        public bool HasCeiling => Pool == Pool.Heroes || Patron > 0;

        /// <summary>Whether it takes only gems that were bought.</summary>
        public bool IsPaid { get; init; }

        /// <summary>Additional items with each draw.</summary>
        public Prize[] Extras { get; init; } = [];

        /// <summary>The number of the featured hero who is shown in a film.</summary>
        public int Filmed { get; init; }

        /// <summary>Whether it has a presentation of its own.</summary>
        public bool HasFireworks { get; init; }

        /// <summary>Whether a button explains its featured heroes and its points.</summary>
        public bool HasTips { get; init; }

        /// <summary>The emblem, two colours and lettering of its poster and banner.</summary>
        public required string Livery { get; init; }

        /// <summary>The setting of its posters.</summary>
        public Land Land { get; init; } = Land.Night;
        public Link? Link { get; init; }
    }

    /// <summary>A button beside a gacha that leads to where the player can get its price.</summary>
    /// <param name="Days">When it is sold there; null for always.</param>
    public sealed record Link(TransitionEnum.TYPE To, string Code = "", Days? Days = null);

    static readonly Link _gemShop = new(TransitionEnum.TYPE.Payment);

    public static readonly IReadOnlyList<Lottery> All =
    [
        new("gacha_0002", "星ふる夜市ガチャ", "ツヅリとヨミテ、姉妹そろって登場率アップ！", Pool.Heroes, 120)
        {
            Livery = "shooting-star indigo gold ribbon",
            Days = (0, 14),
            Featured = [12, 40, 15],
            Filmed = 12,
            HasTips = true,
        },
        new("gacha_0006", "赤の夜、火の粉ガチャ", "あらわれるユニットは、赤属性だけ！", Pool.Heroes, 120)
        {
            Livery = "flame wine lemon brush",
            Days = new(0, 7, 2),
            Featured = [29],
            Land = Land.Ember,
            Element = UnitEnum.ELEMENT.Red,
            HasFireworks = true,
            Extras = [(Codes.Stamina, 2), (Codes.SealCoin, 50)],
            Link = new(TransitionEnum.TYPE.Shop, ShopContent.CodeOf(1)),
        },
        new(GachaContent.Everybody, "島めくりガチャ", "ページをめくると、だれかが顔を上げる。", Pool.Heroes, 120)
        {
            Livery = "open-book teal paper askew",
            Land = Land.Meadow,
        },
        new("gacha_0005", "旅立ちガチャ", "★3の仲間が必ずひとり！　一度きり", Pool.Stars, 1500)
        {
            Livery = "boat indigo aqua leaning",
            Limit = 1,
            Land = Land.Shore,
            IsPaid = true,
            Ticket = "",
            Draws = [1],
            IsFreeDaily = false,
            Link = _gemShop,
        },
        new("gacha_0010", "日めくりガチャ", "1日1回、有償ジェム40個で引ける。", Pool.Heroes, 40)
        {
            Livery = "calendar orange paper plaque",
            DailyLimit = 1,
            Land = Land.Dusk,
            IsPaid = true,
            Ticket = "",
            Draws = [1],
            IsFreeDaily = false,
            Link = _gemShop,
        },
        new("gacha_0007", "金の星ガチャ", "金の星チケットで、★3の仲間に会いに行こう。", Pool.Stars, 0)
        {
            Livery = "first-star ink gold plaque",
            Ticket = StarTicket,
            Land = Land.Snow,
            Draws = [1],
            IsFreeDaily = false,
        },
        new(GachaContent.SealBag, "シールの小袋", "ふくろを開ける音も、たのしみのうち。", Pool.Seals, 30)
        {
            Livery = "pouch green lime askew",
            // It takes no common ticket, which is worth four of its draws.
            Ticket = "",
            Land = Land.Meadow,
        },
        new("gacha_0011", "朝刊のおまけシール", "毎朝3枚、無料で引ける。", Pool.Seals, 0)
        {
            Livery = "newspaper ink paper ribbon",
            DailyLimit = 3,
            Land = Land.Shore,
            Ticket = "",
            Draws = [1],
            IsFreeDaily = false,
        },
        new("gacha_0008", "幸運の小袋", "SSR以上のシールが出やすい！　はじめの「10回引く」は無料。", Pool.Seals, 60)
        {
            Livery = "charm violet lilac plaque",
            Days = CharmDays,
            Ticket = CharmTicket,
            IsFirstTenFree = true,
            Link = new(TransitionEnum.TYPE.Shop, ShopContent.CodeOf(2), CharmDays),
        },
        new(Luck, "ぷくりのおみくじ", "今日の運だめし。1日1回、無料！", Pool.Luck, 20)
        {
            Livery = "lots scarlet paper ribbon",
            Ticket = LuckTicket,
            Land = Land.Dusk,
            Draws = [1],
        },
        new("gacha_0012", "夜市の福引き", "1日5回、木札でがらがらぽん！", Pool.Luck, 0)
        {
            Livery = "raffle-drum brown lemon brush",
            Days = Fairs.DaysOf(Fairs.NightMarket),
            Land = "market lanterns",
            Ticket = Fairs.CoinOf(Fairs.NightMarket),
            Tickets = 30,
            Draws = [1],
            // Without a limit, its gems and bread would bring more coins than the draws cost.
            DailyLimit = 5,
            IsFreeDaily = false,
        },
        new("gacha_0013", "蜜つぼの福引き", "1日5回まで。はじめの1回は無料！", Pool.Luck, 0)
        {
            Days = Fairs.DaysOf(Fairs.WaxFeast),
            Livery = "bee orange lemon ribbon",
            Land = "valley day honeypot",
            Ticket = Fairs.CoinOf(Fairs.WaxFeast),
            Tickets = 20,
            Draws = [1],
            DailyLimit = 5,
            Patron = 32,
        },
        new(GachaContent.Bygone, "灯台の夜ガチャ", "またいつか、灯りのともる夜に。", Pool.Heroes, 120)
        {
            Days = new(-14, -1, 1),
            Livery = "lighthouse teal lemon leaning",
            Featured = [30],
        },
    ];

    /// <summary>The gacha that the slip on the home screen opens.</summary>
    public const string Luck = "gacha_0009";

    /// <summary>The lots of the daily luck, from small to great.</summary>
    public static readonly IReadOnlyList<(int Weight, Prize Prize)> Lots =
    [
        (40, (Codes.UnitCoin, 300)),
        (25, (Codes.SealCoin, 200)),
        (15, (Codes.StaminaBread, 1)),
        (10, (Codes.FreeGem, 30)),
        (6, (Codes.FreeGem, 100)),
        (3, (Codes.GachaTicket, 1)),
        (1, (Codes.FreeGem, 777)),
    ];
}

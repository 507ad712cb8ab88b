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

    /// <summary>A button of a gacha, and what it costs.</summary>
    /// <param name="Draws">How many draws it makes at once.</param>
    /// <param name="Ticket">The tickets or coins that it takes; null for none.</param>
    /// <param name="Gems">The gems that it takes from players without enough tickets; null for none.</param>
    public sealed record Button(int Draws, Prize? Ticket = null, Prize? Gems = null)
    {
        /// <summary>How often it is free each day.</summary>
        public int FreePerDay { get; init; }

        /// <summary>How often it is free in each of the gacha's periods.</summary>
        public int FreePerPeriod { get; init; }

        public int Free => FreePerDay + FreePerPeriod;

        /// <summary>How often the player can press it each day; 0 for no limit.</summary>
        public int PerDay { get; init; }

        /// <summary>How often the player can press it in all, or in each of the gacha's periods; 0 for no limit.</summary>
        public int Limit { get; init; }
    }

    public sealed record Lottery(string Code, string Name, string Call, Pool Pool)
    {
        /// <summary>The one for single draws comes first.</summary>
        public required Button[] Buttons { get; init; }

        /// <summary>Null for always.</summary>
        public Days? Days { get; init; }

        /// <summary>Numbers of heroes who appear more often, come with their own seals, and can be bought with points.</summary>
        public int[] Featured { get; init; } = [];

        /// <summary>The element of the heroes in it; all by default.</summary>
        public UnitEnum.ELEMENT Element { get; init; }

        /// <summary>Whether the most common seals are drawn less often.</summary>
        public bool IsLucky { get; init; }

        /// <summary>The number of the hero whose seal its points buy, in a gacha without heroes; 0 for no points.</summary>
        public int Patron { get; init; }

        /// <summary>Whether every draw is a point, and points buy something.</summary>
        public bool HasCeiling => Pool == Pool.Heroes || Patron > 0;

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

    static readonly Button[] _usualButtons =
    [
        new(1, (Codes.GachaTicket, 1), (Codes.FreeGem, 120)) { FreePerDay = 1 },
        new(10, (Codes.GachaTicket, 10), (Codes.FreeGem, 1200)),
    ];

    public static readonly IReadOnlyList<Lottery> All =
    [
        new("gacha_0002", "星ふる夜市ガチャ", "ツヅリとヨミテ、姉妹そろって登場率アップ！", Pool.Heroes)
        {
            Buttons = _usualButtons,
            Livery = "shooting-star indigo gold ribbon",
            Days = (0, 14),
            Featured = [12, 40, 15],
            Filmed = 12,
            HasTips = true,
        },
        new("gacha_0006", "赤の夜、火の粉ガチャ", "あらわれるユニットは、赤属性だけ！", Pool.Heroes)
        {
            Buttons = _usualButtons,
            Livery = "flame wine lemon brush",
            Days = new(0, 7, 2),
            Featured = [29],
            Land = Land.Ember,
            Element = UnitEnum.ELEMENT.Red,
            HasFireworks = true,
            Extras = [(Codes.Stamina, 2), (Codes.SealCoin, 50)],
            Link = new(TransitionEnum.TYPE.Shop, ShopContent.CodeOf(1)),
        },
        new(GachaContent.Everybody, "島めくりガチャ", "ページをめくると、だれかが顔を上げる。", Pool.Heroes)
        {
            Buttons = _usualButtons,
            Livery = "open-book teal paper askew",
            Land = Land.Meadow,
        },
        new("gacha_0005", "旅立ちガチャ", "★3の仲間が必ずひとり！　一度きり", Pool.Stars)
        {
            Buttons = [new(1, Gems: (Codes.PaidGem, 1500)) { Limit = 1 }],
            Livery = "boat indigo aqua leaning",
            Land = Land.Shore,
            Link = _gemShop,
        },
        new("gacha_0010", "日めくりガチャ", "1日1回、有償ジェム40個で引ける。", Pool.Heroes)
        {
            Buttons = [new(1, Gems: (Codes.PaidGem, 40)) { PerDay = 1 }],
            Livery = "calendar orange paper plaque",
            Land = Land.Dusk,
            Link = _gemShop,
        },
        new("gacha_0007", "金の星ガチャ", "金の星チケットで、★3の仲間に会いに行こう。", Pool.Stars)
        {
            Buttons = [new(1, (StarTicket, 1))],
            Livery = "first-star ink gold plaque",
            Land = Land.Snow,
        },
        new(GachaContent.SealBag, "シールの小袋", "ふくろを開ける音も、たのしみのうち。", Pool.Seals)
        {
            // They take no common tickets, since one of those is worth four of these draws.
            Buttons = [new(1, Gems: (Codes.FreeGem, 30)) { FreePerDay = 1 }, new(10, Gems: (Codes.FreeGem, 300))],
            Livery = "pouch green lime askew",
            Land = Land.Meadow,
        },
        new("gacha_0011", "朝刊のおまけシール", "毎朝3枚、無料で引ける。", Pool.Seals)
        {
            Buttons = [new(1) { FreePerDay = 3, PerDay = 3 }],
            Livery = "newspaper ink paper ribbon",
            Land = Land.Shore,
        },
        new("gacha_0008", "幸運の小袋", "SSR以上のシールが出やすい！　はじめの「10回引く」は無料。", Pool.Seals)
        {
            Buttons =
            [
                new(1, (CharmTicket, 1), (Codes.FreeGem, 60)),
                new(10, (CharmTicket, 10), (Codes.FreeGem, 600)) { FreePerPeriod = 1 },
            ],
            IsLucky = true,
            Livery = "charm violet lilac plaque",
            Days = CharmDays,
            Link = new(TransitionEnum.TYPE.Shop, ShopContent.CodeOf(2), CharmDays),
        },
        new(Luck, "ぷくりのおみくじ", "今日の運だめし。1日1回、無料！", Pool.Luck)
        {
            Buttons = [new(1, (LuckTicket, 1), (Codes.FreeGem, 20)) { FreePerDay = 1 }],
            Livery = "lots scarlet paper ribbon",
            Land = Land.Dusk,
        },
        new("gacha_0012", "夜市の福引き", "1日5回、木札でがらがらぽん！", Pool.Luck)
        {
            // Without a limit, its gems and bread would bring more coins than the draws cost.
            Buttons = [new(1, (Fairs.CoinOf(Fairs.NightMarket), 30)) { PerDay = 5 }],
            Livery = "raffle-drum brown lemon brush",
            Days = Fairs.DaysOf(Fairs.NightMarket),
            Land = "market lanterns",
        },
        new("gacha_0013", "蜜つぼの福引き", "1日5回まで。はじめの1回は無料！", Pool.Luck)
        {
            Buttons = [new(1, (Fairs.CoinOf(Fairs.WaxFeast), 20)) { FreePerDay = 1, PerDay = 5 }],
            Days = Fairs.DaysOf(Fairs.WaxFeast),
            Livery = "bee orange lemon ribbon",
            Land = "valley day honeypot",
            Patron = 32,
        },
        new(GachaContent.Bygone, "灯台の夜ガチャ", "またいつか、灯りのともる夜に。", Pool.Heroes)
        {
            Buttons = _usualButtons,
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

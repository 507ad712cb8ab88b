using Reset = Tarvo.Data.Enum.Shared.ShopEnum.ResetKindType;

namespace Tarvo.Server.Content;

/// <summary>The goods of each shop. Add new shops at the end: their place is their number, and clients know number 4.</summary>
static class Shops
{
    /// <param name="Finds">Goods of which a few are offered each day, at random.</param>
    public sealed record Shop(string Name, string Currency, Goods[] Goods, params Goods[] Finds)
    {
        /// <summary>The fair for which it sells lanterns, and nothing else; empty for other shops.</summary>
        public string LanternsOf { get; init; } = "";
    }

    /// <param name="Item">A shop sells an item only once, but may also give some away.</param>
    /// <param name="Stock">How many there are until they are restocked; 0 for no limit.</param>
    public sealed record Goods(string Name, string Item, int Amount, int Price, int Stock = 0, Reset Renewed = Reset.Daily)
    {
        /// <summary>In a fair's shop: whether the goods are restocked each time the fair comes round.</summary>
        public bool ComesWithFair { get; init; }

        /// <summary>The other items in it. With any, it is a pack.</summary>
        public (string Item, int Amount)[] More { get; init; } = [];

        /// <summary>The only days on which it is sold. It is restocked each time.</summary>
        public Days? Days { get; init; }
        public bool IsHot { get; init; }
    }

    public static readonly IReadOnlyList<Shop> All =
    [
        new(
            "桟橋のよろず屋",
            Codes.FreeGem,
            [
                new("銅のしおり", Codes.UnitCoin, 500, 20, 10),
                new("わざ覚え書き", Codes.SkillNote, 10, 30, 5),
                new("焼きたてパン", Codes.StaminaBread, 1, 40, 3),
                new("めくりチケット", Codes.GachaTicket, 1, 100, 5) { IsHot = true },
                new("今日の訓練チケット", DefineValue.TRAINING_TICKET_NORMAL, 3, 0, 1),
                new("訓練チケット", DefineValue.TRAINING_TICKET_NORMAL, 3, 15, 3),
                new("のり壺", Codes.SealCoin, 500, 20, 10),
            ],
            new("拾いものの箱", BoxContent.JunkBox, 1, 10),
            new("インクの小箱", BoxContent.InkBox, 5, 25),
            new("夕焼け茶葉", Codes.TeaLeaves, 10, 20),
            new("海色の砥石", Codes.Whetstone, 10, 20),
            new("旅支度の箱", BoxContent.SupplyBox, 1, 15),
            new("スピリット", PerkContent.ExpItem, 1, 30),
            new("朝つゆの触媒", PerkContent.SmallCatalyst, 1, 50),
            new("三つ葉の触媒", PerkContent.SureCatalyst, 1, 150)
        ),
        new(
            "星くず屋",
            DefineValue.SHINE_STAR,
            [
                new("金の星チケット", Lotteries.StarTicket, 1, 300, 1, Reset.Monthly),
                new("めくりチケット", Codes.GachaTicket, 1, 30, 5, Reset.Weekly),
                new("特別訓練チケット", DefineValue.TRAINING_TICKET_EX, 1, 15, 3, Reset.Weekly),
                new("夕焼けの触媒", PerkContent.MiddleCatalyst, 1, 40, 2, Reset.Weekly),
                new("真夜中の触媒", PerkContent.LargeCatalyst, 1, 100, 1, Reset.Weekly),
                new("流れ星の触媒", PerkContent.RareCatalyst, 1, 300, 1, Reset.Monthly),
                new("インクの小箱", BoxContent.InkBox, 10, 10, 5, Reset.Weekly),
                new("星の金箔", Codes.GoldLeaf, 1, 25, 3, Reset.Weekly),
                new("余白のお守り", Codes.ItemOf(Codes.Seal(107)), 1, 500, 1, Reset.Permanently),
                new("幸運の引換券", Lotteries.CharmTicket, 1, 15, 5, Reset.Permanently) { Days = Lotteries.CharmDays },
            ]
        ),
        new("夜市の木札堂", Fairs.CoinOf(Fairs.NightMarket), [.. OfFair(15, 7), Lanterns]),
        new(
            "どっかん商店",
            Codes.DamageCoin,
            [
                new("称号「どんとこい」", Codes.ItemOf(HomeContent.TitleOf(9)), 1, 300, 1, Reset.Permanently),
                new("めくりチケット", Codes.GachaTicket, 1, 60, 3, Reset.Weekly),
                new("銅のしおり", Codes.UnitCoin, 3000, 30, 10, Reset.Weekly),
                new("わざ覚え書き", Codes.SkillNote, 20, 30, 10, Reset.Weekly),
                new("拾いものの箱", BoxContent.JunkBox, 5, 50, 4, Reset.Weekly),
            ]
        ),
        new("みつろうの出店", Fairs.CoinOf(Fairs.WaxFeast), OfFair(39, 8)),
        new(
            "旅の仕立て屋",
            Codes.FreeGem,
            [
                .. Wardrobe.Rooms.Index().Skip(1).Select(room => Once(room.Item.Name, $"home_bg_{room.Index + 1:D4}", 200)),
                .. Wardrobe.Frames.Index().Skip(1).Select(frame => Once(frame.Item.Name, $"icon_frame_{frame.Index + 1:D4}", 100)),
                .. Wardrobe.Cards.Index().Skip(1).Select(card => Once(card.Item.Name, $"profile_bg_{card.Index + 1:D4}", 80)),
                .. Wardrobe.Logos.Index().Skip(1).Select(logo => Once($"ロゴ「{logo.Item.Name}」", $"logo_{logo.Index + 1:D4}", 30)),
                .. Wardrobe.Faces.Select(face => Once($"スタンプ「{Heroes.All[face - 1].Name}」", "stamp_" + Codes.Unit(face), 20)),
                .. Wardrobe
                    .Titles.Index()
                    // The titles before are prizes, or sold elsewhere.
                    .Skip(11)
                    .Where(title => Chapters.All.All(chapter => chapter.Honour != title.Index + 1))
                    .Select(title => Once($"称号「{title.Item.Name}」", HomeContent.TitleOf(title.Index + 1), 50)),
                .. Wardrobe
                    .Words.Index()
                    .Skip(HomeContent.FirstStamps)
                    .Select(words => Once($"スタンプ「{words.Item.Text}」", HomeContent.StampOf(words.Index + 1), 20)),
            ]
        ),
        new("灯台守の道具箱", Fairs.CoinOf(Fairs.LampNight), OfFair(37, 16)),
        new("図書館の購買部", Fairs.CoinOf(Fairs.RainyLibrary), OfFair(33, 15)),
        new(
            "宝石箱の特選店",
            Codes.PaidGem,
            [
                new("金の星セット", Lotteries.StarTicket, 1, 1500, 1, Reset.Monthly)
                {
                    More = [(Codes.GachaTicket, 10), (Codes.FreeGem, 300)],
                    IsHot = true,
                },
                new("今週の修行セット", Codes.SkillNote, 100, 300, 3, Reset.Permanently)
                {
                    More = [(Codes.UnitCoin, 20_000), (Codes.Whetstone, 50), (Codes.TeaLeaves, 50)],
                    Days = new(0, 7, 1),
                },
                new("めくりチケット", Codes.GachaTicket, 1, 50, 1),
            ]
        ),
        LanternStall("夜市の提灯屋", Fairs.NightMarket),
        LanternStall("みつろうの提灯屋", Fairs.WaxFeast),
        LanternStall("岬の提灯屋", Fairs.LampNight),
        LanternStall("図書館の提灯屋", Fairs.RainyLibrary),
        LanternStall("道場の提灯屋", Fairs.Tournament),
        LanternStall("浜の提灯屋", Fairs.BeachRing),
    ];

    /// <summary>Fairs and their shops, by number.</summary>
    public static readonly IReadOnlyList<(string Fair, int Shop)> OfFairs =
    [
        (Fairs.NightMarket, 3),
        (Fairs.WaxFeast, 5),
        (Fairs.LampNight, 7),
        (Fairs.RainyLibrary, 8),
    ];

    /// <summary>The fair with which a shop opens and closes; null for one that stays.</summary>
    public static string? FairOf(int shop) =>
        All[shop - 1].LanternsOf is { Length: > 0 } fair ? fair : OfFairs.FirstOrDefault(row => row.Shop == shop).Fair;

    static Shop LanternStall(string name, string fair) =>
        new(
            name,
            Fairs.CoinOf(fair),
            [.. CharmContent.SoldAt(fair).Select(lantern => EachTime(lantern.Name, lantern.Item, lantern.Amount, 120, 10))]
        )
        {
            LanternsOf = fair,
        };

    /// <summary>They strengthen the party in the quests of the night market. Their amounts are ten-thousandths.</summary>
    static Goods Lanterns =>
        new("夜市の提灯セット", ShopContent.YellowLantern, 150, 250, 2, Reset.Permanently)
        {
            More = [(ShopContent.WhiteLantern, 200)],
            Days = Fairs.DaysOf(Fairs.NightMarket),
        };

    /// <summary>Goods that disappear once the player has them.</summary>
    static Goods Once(string name, string code, int price) => new(name, Codes.ItemOf(code), 1, price, 1, Reset.None);

    static Goods EachTime(string name, string item, int amount, int price, int stock) =>
        new(name, item, amount, price, stock, Reset.Permanently) { ComesWithFair = true };

    /// <summary>A fair sells one of its friends with keepsakes, a title, and what everybody needs.</summary>
    static Goods[] OfFair(int hero, int title) =>
        [
            new(Heroes.All[hero - 1].Name, Codes.ItemOf(Codes.Unit(hero)), 1, 1500, 1, Reset.Permanently),
            EachTime($"{Heroes.All[hero - 1].Name}の思い出", Codes.PieceOf(Codes.Unit(hero)), 10, 300, 8),
            new($"称号「{Wardrobe.Titles[title - 1].Name}」", Codes.ItemOf(HomeContent.TitleOf(title)), 1, 400, 1, Reset.Permanently),
            EachTime("めくりチケット", Codes.GachaTicket, 1, 200, 10),
            EachTime("おみくじ券", Lotteries.LuckTicket, 1, 50, 5),
            EachTime("焼きたてパン", Codes.StaminaBread, 1, 80, 10),
            EachTime("インクの小箱", BoxContent.InkBox, 5, 100, 10),
            new("銅のしおり", Codes.UnitCoin, 1000, 40, 99),
            new("のり壺", Codes.SealCoin, 500, 40, 99),
        ];
}

/*
 * Builds the draws, their buttons, pools and point exchanges from the list of gachas. For each
 * one, Fill adds the gacha with a single looping step, buttons for one and ten draws, and two
 * pools: the full one and a "best" one without the commonest things. Buttons name their pools by
 * code, with the endings _pool and _best, which AddButton and Fill must spell alike. Pages with
 * heroes also get a ceiling, where points are exchanged.
 */
using Rarity = Tarvo.Data.Enum.Share.SealEnum.RARITY;

namespace Tarvo.Server.Content;

/// <summary>Draws: a page is turned, and somebody or something looks up from it.</summary>
sealed class GachaContent : IContent
{
    public const string Everybody = "gacha_0001";
    public const string SealBag = "gacha_0003";

    /// <summary>Its time is over, its points are not lost.</summary>
    public const string Bygone = "gacha_0004";

    /// <summary>
    /// At a point a draw, this is twenty presses of the button for ten.
    /// </summary>
    const int PointsForHero = 200;

    /// <param name="Days">From when to when, in days from Monday; none is always.</param>
    /// <param name="Featured">Numbers of heroes who turn up more often.</param>
    sealed record Gacha(string Code, string Name, Page Page, int Price, (double From, double To)? Days = null, params int[] Featured);

    /// <summary>
    /// Decides the tab, whether there is a ceiling, and what the pools hold.
    /// </summary>
    enum Page
    {
        /// <summary>
        /// Heroes and seals mixed: the heroes are added to the seals, which stay in the pool.
        /// </summary>
        Heroes,
        /// <summary>
        /// Seals alone, and no ceiling.
        /// </summary>
        Seals,
    }

    /// <summary>
    /// The place in this list gives the Id, counted from 1, and the Priority, counted down from 4
    /// to 1. Moving a row therefore changes both, though not its code. Days may be negative: (-14,
    /// -1) ended before this week's Monday.
    /// </summary>
    static readonly Gacha[] _gachas =
    [
        new("gacha_0002", "灯台の夜ガチャ", Page.Heroes, 120, (-4, 10), 2, 5),
        new(Everybody, "島めくりガチャ", Page.Heroes, 120),
        new(SealBag, "シールの小袋", Page.Seals, 30),
        new(Bygone, "先週の忘れものガチャ", Page.Heroes, 120, (-14, -1), 3),
    ];

    public void Fill(Tables tables)
    {
        tables.Add(
            new GachaTabMaster { Code = "gacha_tab_0001", Name = "キャラ" },
            new GachaTabMaster { Code = "gacha_tab_0002", Name = "シール" }
        );
        foreach (var (index, gacha) in _gachas.Index())
        {
            var step = gacha.Code + "_step";
            // The ceiling's code stays empty for seals, in step with the condition on AddCeiling
            // below; otherwise it would point to a row that nobody adds. Without Days, both times
            // are empty.
            tables.Add(
                new GachaMaster
                {
                    Id = index + 1,
                    Code = gacha.Code,
                    Name = gacha.Name,
                    GachaCeilingCode = gacha.Page == Page.Heroes ? gacha.Code + "_ceiling" : "",
                    GachaTabCode = gacha.Page == Page.Heroes ? "gacha_tab_0001" : "gacha_tab_0002",
                    Priority = _gachas.Length - index,
                    BannerAssetName = gacha.Code + "_banner",
                    AssetName = gacha.Code,
                    DetailButton = true,
                    BeginningAtText = gacha.Days is { } days ? tables.Day(days.From) : "",
                    EndAtText = gacha.Days is { } period ? tables.Day(period.To) : "",
                }
            );
            tables.Add(
                new GachaStepMaster
                {
                    Id = index + 1,
                    Code = step,
                    GachaCode = gacha.Code,
                    Count = 1,
                    IsLoop = true,
                }
            );
            AddButton(tables, gacha, step, 1);
            AddButton(tables, gacha, step, 10);
            AddPool(tables, gacha, gacha.Code + "_pool", isBest: false);
            AddPool(tables, gacha, gacha.Code + "_best", isBest: true);
            if (gacha.Page == Page.Heroes)
                AddCeiling(tables, gacha);
        }
    }

    /// <summary>
    /// For example, gacha_0001_x10 for ten draws.
    /// </summary>
    public static string ButtonOf(string gacha, int draws) => $"{gacha}_x{draws}";

    /// <summary>One draw a day is free, or takes a ticket; ten at once bring something good for certain.</summary>
    static void AddButton(Tables tables, Gacha gacha, string step, int draws)
    {
        var code = ButtonOf(gacha.Code, draws);
        // The priority is part of the code, so each price of a button needs its own: 1 for gems, 2
        // for tickets, 3 for the free draw.
        GachaButtonRequiredMaster Price(string item, int amount, int priority) =>
            new()
            {
                Code = $"{code}_{priority}",
                GachaButtonCode = code,
                ItemCode = item,
                ItemAmount = amount,
                Priority = priority,
            };
        // Ten draws cost exactly ten times one: 10 tickets, or 1200 gems at a price of 120. The
        // free draw is a price of 0 gems in FirstRequires, left out for ten draws and for the
        // bygone gacha.
        tables.Add(
            new GachaButtonMaster
            {
                Code = code,
                GachaCode = gacha.Code,
                GachaStepCode = step,
                ResetTimeStrings = draws == 1 ? "4" : "",
                Comment = draws == 1 ? "1日1回無料！" : "SR以上が1枠確定！",
                AssetName = $"gacha_button_{draws}",
                Requires = [Price(Codes.GachaTicket, draws, 2), Price(Codes.FreeGem, gacha.Price * draws, 1)],
                FirstRequires = draws == 1 && gacha.Code != Bygone ? [Price(Codes.FreeGem, 0, 3)] : [],
            }
        );
        // Drops the second pick of a single draw, whose count is 0. One draw thus takes 1 from the
        // pool; ten take 9 from the pool and 1 from the best.
        tables.Add(Picks().Where(pick => pick.Count > 0));

        IEnumerable<GachaPickMaster> Picks() =>
            [
                new()
                {
                    Code = code + "_a",
                    GachaButtonCode = code,
                    GachaItemGroupCode = gacha.Code + "_pool",
                    Count = draws == 1 ? 1 : draws - 1,
                },
                new()
                {
                    Code = code + "_b",
                    GachaButtonCode = code,
                    GachaItemGroupCode = gacha.Code + "_best",
                    Count = draws == 1 ? 0 : 1,
                },
            ];
    }

    /// <summary>Weights say how often each one comes in a hundred thousand draws or so; those of a rarity share theirs.</summary>
    static void AddPool(Tables tables, Gacha gacha, string group, bool isBest)
    {
        // Heroes are numbered from 1, in their codes as in Featured, hence the index + 1 in both
        // places.
        var heroes = Heroes.All.Select(
            (hero, index) => (Code: Codes.Unit(index + 1), hero.Stars, IsFeatured: gacha.Featured.Contains(index + 1))
        );
        var seals = Stickers.All.Select((sticker, index) => (Code: Codes.Seal(index + 1), sticker.Rarity));
        // The weight belongs to a whole rarity, not to one seal. The best pool keeps SR and above,
        // which relies on the order of the enum's values.
        var entries = seals
            .GroupBy(seal => seal.Rarity)
            .Where(rarity => !isBest || rarity.Key >= Rarity.SR)
            .SelectMany(rarity =>
                Share(
                    rarity.Select(seal => (seal.Code, false)).ToList(),
                    rarity.Key switch
                    {
                        Rarity.R => 45_000,
                        Rarity.SR => 20_000,
                        Rarity.SSR => 5_000,
                        _ => 1_000,
                    }
                )
            );
        // Heroes join with weights on the same scale as the seals. The best pool leaves out those
        // with one star.
        if (gacha.Page == Page.Heroes)
            entries = entries.Concat(
                heroes
                    .GroupBy(hero => hero.Stars)
                    .Where(stars => !isBest || stars.Key >= 2)
                    .SelectMany(stars =>
                        Share(
                            stars.Select(hero => (hero.Code, hero.IsFeatured)).ToList(),
                            stars.Key switch
                            {
                                1 => 20_000,
                                2 => 8_000,
                                _ => 3_000,
                            }
                        )
                    )
            );
        // The factor of 5 comes after the sharing, so a featured hero adds to the weight of its
        // stars instead of taking from the others. With ten heroes of three stars, each has 300;
        // featuring one makes it 1500, and the sum 4200 instead of 3000.
        foreach (var (thing, isFeatured, weight) in entries)
        {
            // The group is part of the code because the same thing can be in both pools of a
            // gacha.
            var code = $"{group}_{thing}";
            tables.Add(
                new GachaItemMaster
                {
                    Code = code,
                    GroupCode = group,
                    Weight = isFeatured ? 5 * weight : weight,
                    IsPickUp = isFeatured ? "1" : "",
                    Rewards =
                    [
                        new()
                        {
                            Code = code,
                            GachaItemCode = code,
                            ItemCode = Codes.ItemOf(thing),
                            ItemAmount = 1,
                        },
                    ],
                }
            );
        }
    }

    /// <summary>
    /// The division rounds down: 20,000 among 3 things gives 6,666 each. At least 1 is left, so
    /// that nothing in a very large group drops to a weight of 0.
    /// </summary>
    static IEnumerable<(string Code, bool IsFeatured, int Weight)> Share(List<(string Code, bool IsFeatured)> things, int weight) =>
        things.Select(thing => (thing.Code, thing.IsFeatured, Math.Max(1, weight / things.Count)));

    /// <summary>Every draw is a point; enough of them buy a hero, or the star of a memory.</summary>
    static void AddCeiling(Tables tables, Gacha gacha)
    {
        var ceiling = gacha.Code + "_ceiling";
        tables.Add(new GachaCeilingMaster { Code = ceiling });
        // Without featured heroes, the first four with three stars are offered, in the order of
        // Heroes.All. Featured ones are offered whatever their stars.
        var heroes =
            gacha.Featured.Length > 0
                ? gacha.Featured
                : [.. Enumerable.Range(1, Heroes.All.Count).Where(hero => Heroes.All[hero - 1].Stars == 3).Take(4)];
        foreach (var hero in heroes)
            Offer(Codes.ItemOf(Codes.Unit(hero)), 1, PointsForHero, 1);
        Offer(DefineValue.SHINE_STAR, 10, 10, 0);

        void Offer(string item, int amount, int points, int limit)
        {
            // Built from the item, so one ceiling can offer the same item only once.
            var code = $"{ceiling}_{item}";
            // The same object goes into the table of rewards and into the offer's own list, so the
            // two cannot differ.
            var reward = new GachaCeilingItemRewardMaster
            {
                Code = code,
                GachaCeilingItemCode = code,
                ItemCode = item,
                ItemAmount = amount,
            };
            tables.Add(reward);
            tables.Add(
                new GachaCeilingItemMaster
                {
                    Code = code,
                    GachaCeilingCode = ceiling,
                    ExchangeLimit = limit,
                    RequiredPoint = points,
                    Rewards = [reward],
                }
            );
        }
    }
}

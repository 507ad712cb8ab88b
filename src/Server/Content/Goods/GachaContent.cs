/*
 * Turns each lottery in Lotteries.All into the rows of a gacha: its step, buttons, prices,
 * weighted groups of prizes and the offers that points buy. Fill adds the shared tabs and tickets,
 * then calls AddLottery for each. The rows meet only through codes built from the gacha's code: a
 * button's picks name groups ending in _pool and _best, and AddPool or AddLots must fill groups of
 * the same names. The compiler can't notice if a suffix changes in one place only.
 */
using Lottery = Tarvo.Server.Content.Lotteries.Lottery;
using Pool = Tarvo.Server.Content.Lotteries.Pool;
using Rarity = Tarvo.Data.Enum.Share.SealEnum.RARITY;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of <see cref="Lotteries"/>.</summary>
sealed class GachaContent : IContent
{
    public const string Everybody = "gacha_0001";
    public const string SealBag = "gacha_0003";

    /// <summary>A gacha whose period is over. Its points aren't lost.</summary>
    public const string Bygone = "gacha_0004";

    /// <summary>The name of the presentation with fireworks.</summary>
    public const string Fireworks = "gacha_box_0002";

    /// <summary>If the name of a featured hero's picture begins like this, clients play it as a film.</summary>
    public const string FilmPrefix = "gacha_mov_";

    /// <summary>The picture of a gacha's only button.</summary>
    public const string OnlyButton = "gacha_button_only";

    public const int TipPages = 3;
    /// <summary>
    /// At one point per draw, a hero costs twenty presses of a ten-draw button, and a seal six.
    /// </summary>
    public const int PointsForHero = 200;
    const int PointsForSeal = 60;

    public void Fill(Tables tables)
    {
        // Pool.Stars has no row because TabOf puts it under the tab of Heroes. A new value of Pool
        // needs a row here, or its gachas would name a missing tab.
        tables.Add(
            new GachaTabMaster { Code = TabOf(Pool.Heroes), Name = "ユニット" },
            new GachaTabMaster { Code = TabOf(Pool.Seals), Name = "シール" },
            new GachaTabMaster { Code = TabOf(Pool.Luck), Name = "おみくじ" }
        );
        tables.Add(
            ItemRows.Of(
                Lotteries.StarTicket,
                "金の星チケット",
                ItemMaster.ITEM_KIND.UniqueGachaTicket,
                "「金の星ガチャ」で、★3の仲間に会える。",
                rarity: 3
            ),
            ItemRows.Of(
                Lotteries.CharmTicket,
                "幸運の引換券",
                ItemMaster.ITEM_KIND.UniqueGachaTicket,
                "「幸運の小袋」を、1回引ける。小袋は毎週、月曜から金曜の16:00まで。"
            ),
            ItemRows.Of(
                Lotteries.LuckTicket,
                "おみくじ券",
                ItemMaster.ITEM_KIND.UniqueFortuneGachaTicket,
                "「ぷくりのおみくじ」を、もう一度引ける。"
            )
        );
        foreach (var (index, lottery) in Lotteries.All.Index())
            AddLottery(tables, lottery, index);
    }

    /// <summary>
    /// Only the number of draws tells a gacha's buttons apart, as in gacha_0002_x1 and
    /// gacha_0002_x10. Two buttons with equal draws would share a code, and FreeDrawsOf would add
    /// up their free draws.
    /// </summary>
    public static string ButtonOf(string gacha, int draws) => $"{gacha}_x{draws}";

    /// <summary>Returns how often a button is free, per day or per period of its gacha.</summary>
    public static int FreeDrawsOf(string code) =>
        Lotteries
            .All.SelectMany(lottery => lottery.Buttons.Where(button => ButtonOf(lottery.Code, button.Draws) == code))
            .Sum(button => button.Free);

    /// <summary>The group of everything that a single draw can bring.</summary>
    public static string PoolOf(string gacha) => gacha + "_pool";

    static string TabOf(Pool pool) => $"gacha_tab_{(pool == Pool.Stars ? Pool.Heroes : pool)}".ToLowerInvariant();

    static void AddLottery(Tables tables, Lottery lottery, int index)
    {
        var step = lottery.Code + "_step";
        // Id and Priority both come from the place in the list, in opposite directions: of 13
        // lotteries, the first gets Id 1 and Priority 13. IsDisplayedWhenAvailable is true if the
        // first button takes tickets or coins and no gems, as in gacha_0007. A lottery without
        // buttons would throw here.
        tables.Add(
            new GachaMaster
            {
                Id = index + 1,
                Code = lottery.Code,
                Name = lottery.Name,
                GachaCeilingCode = lottery.HasCeiling ? lottery.Code + "_ceiling" : "",
                GachaTabCode = TabOf(lottery.Pool),
                Priority = Lotteries.All.Count - index,
                IsDisplayedWhenAvailable = lottery.Buttons[0] is { Ticket: not null, Gems: null },
                BannerAssetName = lottery.Code + "_banner",
                AssetName = lottery.HasFireworks ? lottery.Code + ".prefab" : lottery.Code,
                EffectAssetNameText = lottery.HasFireworks ? Fireworks : "",
                TipsCount = lottery.HasTips ? TipPages : 0,
                SubAssetName = lottery.Code + "_sub",
                DetailButton = true,
                BeginningAtText = tables.From(lottery.Days),
                EndAtText = tables.To(lottery.Days),
            }
        );
        tables.Add(
            new GachaStepMaster
            {
                Id = index + 1,
                Code = step,
                GachaCode = lottery.Code,
                Count = 1,
                IsLoop = true,
            }
        );
        if (lottery.Link is { } link)
            tables.Add(
                new GachaTransitionMaster
                {
                    Code = lottery.Code + "_link",
                    GachaCode = lottery.Code,
                    TransitionType = link.To,
                    TransitionCode = link.Code,
                    BeginningAtText = tables.From(link.Days),
                    EndAtText = tables.To(link.Days),
                }
            );
        foreach (var button in lottery.Buttons)
            AddButton(tables, lottery, step, button);
        // Lots have their own list of prizes. Other gachas get a full group and a better one, from
        // which the guaranteed draw of a ten-draw button comes.
        if (lottery.Pool == Pool.Luck)
            AddLots(tables, lottery);
        else
        {
            AddPool(tables, lottery, PoolOf(lottery.Code), isBest: false);
            AddPool(tables, lottery, lottery.Code + "_best", isBest: true);
            // The tutorial promises new companions, and the first party is already there.
            if (lottery.Code == Everybody)
                AddPool(tables, lottery, PoolOf(LessonContent.Gacha), isBest: false, firstHero: LessonContent.FirstHeroes.Count + 1);
        }

        if (lottery.HasCeiling)
            AddCeiling(tables, lottery);
    }

    /// <summary>Several lots drawn at once include one from the rarer half.</summary>
    static void AddLots(Tables tables, Lottery lottery)
    {
        // Lots run from small to great, so position stands for value. With seven lots, 7 / 2 gives
        // 3, and the better group takes numbers 3 to 6 with their usual weights of 10, 6, 3 and 1.
        foreach (var (number, lot) in Lotteries.Lots.Index())
        {
            var isGreatest = number == Lotteries.Lots.Count - 1;
            AddEntry(tables, PoolOf(lottery.Code), $"{number + 1}", [lot.Prize], lot.Weight, isGreatest);
            if (lottery.Buttons.Length > 1 && number >= Lotteries.Lots.Count / 2)
                AddEntry(tables, lottery.Code + "_best", $"{number + 1}", [lot.Prize], lot.Weight, isGreatest);
        }
    }

    /// <summary>Ten draws at once guarantee something good.</summary>
    static void AddButton(Tables tables, Lottery lottery, string step, Lotteries.Button button)
    {
        var (code, draws) = (ButtonOf(lottery.Code, button.Draws), button.Draws);
        // The first matching case wins, so the order of cases matters. In Comment, gacha_0013 has
        // a free draw and a daily limit of five, and shows the free one; gacha_0011 has three free
        // draws, misses the first case and shows its daily limit. In Kind, a total limit comes
        // before a daily one paid in paid gems.
        tables.Add(
            new GachaButtonMaster
            {
                Code = code,
                GachaCode = lottery.Code,
                GachaStepCode = step,
                BuyLimit = button.Limit,
                DailyGachaCount = button.PerDay,
                ResetTimeStrings = button.FreePerDay > 0 || button.PerDay > 0 ? "4" : "",
                Comment =
                    button.FreePerDay == 1 ? "1日1回無料！"
                    : draws > 1 && lottery.Pool == Pool.Luck ? "当たりが1枠確定！"
                    : draws > 1 ? (lottery.Pool == Pool.Heroes ? "★2かSR以上が1枠確定！" : "SR以上が1枠確定！")
                    : lottery.Pool == Pool.Stars ? "★3確定！"
                    : button.PerDay > 0 ? $"1日{button.PerDay}回まで"
                    : "",
                AssetName = lottery.Buttons.Length == 1 ? OnlyButton : $"gacha_button_{draws}",
                Requires = [.. Price(button.Ticket, 2), .. Price(button.Gems, 1)],
                // Clients mark only draws with such a price as free.
                FirstRequires = button.Free > 0 ? [.. Price((Codes.FreeGem, 0), 3)] : [],
                Kind =
                    button.Limit > 0 ? GachaButtonMaster.KIND.Limit
                    : button is { PerDay: > 0, Gems.Item: Codes.PaidGem } ? GachaButtonMaster.KIND.PaidOne
                    : GachaButtonMaster.KIND.None,
            }
        );
        // Extras count per draw, so the ten-draw button of gacha_0006 brings 20 stamina and 500
        // coins instead of 2 and 50.
        tables.Add(
            lottery.Extras.Select(extra => new GachaButtonRewardMaster
            {
                Code = $"{code}_{extra.Item}",
                GachaButtonCode = code,
                ItemCode = extra.Item,
                ItemAmount = extra.Amount * draws,
            })
        );
        // The guaranteed draw replaces one of the usual ones, so ten draws are nine from the full
        // group and one from the better group. A single draw has no guarantee.
        AddPick("_pool", draws == 1 ? 1 : draws - 1);
        if (draws > 1)
            AddPick("_best", 1);

        // Yields nothing for a null price, so a button without a cost gets an empty list. The
        // priority also ends the row's code, which keeps the prices for tickets (2), gems (1) and
        // free draws (3) apart.
        IEnumerable<GachaButtonRequiredMaster> Price(Prize? price, int priority)
        {
            if (price is { } cost)
                yield return new()
                {
                    Code = $"{code}_{priority}",
                    GachaButtonCode = code,
                    ItemCode = cost.Item,
                    ItemAmount = cost.Amount,
                    Priority = priority,
                };
        }

        void AddPick(string group, int count) =>
            tables.Add(
                new GachaPickMaster
                {
                    Code = code + group,
                    GachaButtonCode = code,
                    GachaItemGroupCode = lottery.Code + group,
                    Count = count,
                }
            );
    }

    /// <summary>Weights are roughly draws in a hundred thousand. The items of a rarity share its weight.</summary>
    /// <param name="firstHero">The number of the first hero that it can bring.</param>
    static void AddPool(Tables tables, Lottery lottery, string group, bool isBest, int firstHero = 1)
    {
        // A seal's number is its place in Stickers.All, counted from 1. Index must come before the
        // filters, or leaving out a seal would shift the numbers of those after it.
        if (lottery.Pool != Pool.Stars)
            foreach (
                var rarity in Stickers
                    .All.Index()
                    .Where(seal => seal.Index + 1 != Stickers.LostLetter)
                    .GroupBy(seal => seal.Item.Rarity)
                    .Where(rarity => !isBest || rarity.Key >= Rarity.SR)
            )
            {
                // Lowering R alone raises the share of all other rarities. In a gacha of seals
                // with one rarity above SSR, the total falls from 71,000 to 36,000, so SSR and
                // better rise from about 8 to 17 in a hundred.
                var weight = rarity.Key switch
                {
                    Rarity.R => lottery.IsLucky ? 10_000 : 45_000,
                    Rarity.SR => 20_000,
                    Rarity.SSR => 5_000,
                    _ => 1_000,
                };
                // The division drops remainders, and the minimum keeps a weight from becoming 0
                // when many seals share it.
                foreach (var (index, _) in rarity)
                    Add(Codes.Seal(index + 1), Math.Max(1, weight / rarity.Count()));
            }

        if (lottery.Pool == Pool.Seals)
            return;
        // Heroes are also numbered before any are left out. A firstHero of 4 skips heroes 1 to 3,
        // and the next one is still number 4.
        var heroes = Heroes
            .All.Index()
            .Skip(firstHero - 1)
            .Where(hero => lottery.Element is UnitEnum.ELEMENT.All || hero.Item.Element == lottery.Element);
        // Pool.Stars admits only three stars in either group. Elsewhere the better group begins at
        // two stars, as the text on the ten-draw button promises.
        foreach (
            var stars in heroes
                .GroupBy(hero => hero.Item.Stars)
                .Where(stars =>
                    stars.Key
                    >= (
                        lottery.Pool == Pool.Stars ? 3
                        : isBest ? 2
                        : 1
                    )
                )
        )
        {
            // The weight of a tier stays the same however many heroes the filters leave, so in a
            // gacha of one element fewer heroes share it and each gets more. A tier without heroes
            // forms no group, and its weight is simply missing from the total.
            var weight = stars.Key switch
            {
                1 => 20_000,
                2 => 8_000,
                _ => 3_000,
            };
            foreach (var (index, _) in stars)
                AddHero(index + 1, Math.Max(1, weight / stars.Count()));
        }

        void Add(string thing, int weight) => AddEntry(tables, group, thing, [(Codes.ItemOf(thing), 1)], weight, isFeatured: false);

        // The fivefold weight comes on top and isn't taken from the others. If ten heroes share
        // 3,000 and three of them are featured, the tier grows to 7 × 300 + 3 × 1,500 = 6,600.
        void AddHero(int hero, int weight)
        {
            var unit = Codes.Unit(hero);
            if (lottery.Featured.Contains(hero))
                AddEntry(
                    tables,
                    group,
                    unit,
                    WithSeal(hero),
                    5 * weight,
                    isFeatured: true,
                    (hero == lottery.Filmed ? FilmPrefix : "gacha_recommend_") + unit
                );
            else
                Add(unit, weight);
        }
    }

    /// <summary>
    /// The hero must come first, because AddCeiling names an offer after its first prize. With the
    /// seal in front, this offer would get the same code as the one for the seal alone.
    /// </summary>
    static Prize[] WithSeal(int hero) => [(Codes.ItemOf(Codes.Unit(hero)), 1), (SealOf(hero), 1)];

    /// <summary>The item of the hero's own seal.</summary>
    public static string SealOf(int hero) => Codes.ItemOf(Codes.Seal(Stickers.All.Index().First(seal => seal.Item.Hero == hero).Index + 1));

    /// <param name="shownBy">The picture or film with which the screen features it.</param>
    static void AddEntry(Tables tables, string group, string name, Prize[] prizes, int weight, bool isFeatured, string shownBy = "")
    {
        // The group is part of the code, so the same hero can be in the full, the better and the
        // tutorial's group without a clash.
        var code = $"{group}_{name}";
        tables.Add(
            new GachaItemMaster
            {
                Code = code,
                GroupCode = group,
                Weight = weight,
                IsPickUp = isFeatured ? "1" : "",
                RecommendAssetName = shownBy,
                Rewards =
                [
                    .. prizes.Select(prize => new GachaItemRewardMaster
                    {
                        Code = $"{code}_{prize.Item}",
                        GachaItemCode = code,
                        ItemCode = prize.Item,
                        ItemAmount = prize.Amount,
                    }),
                ],
            }
        );
    }

    /// <summary>Adds what points buy. Every draw is a point; enough of them buy a hero, a seal, a ticket or the star of a memory.</summary>
    static void AddCeiling(Tables tables, Lottery lottery)
    {
        var ceiling = lottery.Code + "_ceiling";
        tables.Add(new GachaCeilingMaster { Code = ceiling });
        if (lottery.Patron > 0)
            Offer([(SealOf(lottery.Patron), 1)], PointsForSeal, 1);
        // A gacha of Heroes that features nobody offers the first four three-star heroes by
        // number. Any other gacha offers just its featured ones, which may be none.
        var heroes =
            lottery.Pool != Pool.Heroes || lottery.Featured.Length > 0
                ? lottery.Featured
                : [.. Enumerable.Range(1, Heroes.All.Count).Where(hero => Heroes.All[hero - 1].Stars == 3).Take(4)];
        foreach (var hero in heroes)
            Offer(lottery.Featured.Length > 0 ? WithSeal(hero) : [(Codes.ItemOf(Codes.Unit(hero)), 1)], PointsForHero, 1);
        foreach (var hero in lottery.Featured)
            Offer([(SealOf(hero), 1)], PointsForSeal, 2);
        Offer([(Codes.GachaTicket, 1)], 20, 3);
        Offer([(DefineValue.SHINE_STAR, 10)], 10, 0);

        void Offer(Prize[] prizes, int points, int limit)
        {
            // Only the first prize goes into the code, so no two offers of a gacha may begin with
            // the same item.
            var code = $"{ceiling}_{prizes[0].Item}";
            GachaCeilingItemRewardMaster[] rewards =
            [
                .. prizes.Select(prize => new GachaCeilingItemRewardMaster
                {
                    Code = $"{code}_{prize.Item}",
                    GachaCeilingItemCode = code,
                    ItemCode = prize.Item,
                    ItemAmount = prize.Amount,
                }),
            ];
            tables.Add(rewards);
            tables.Add(
                new GachaCeilingItemMaster
                {
                    Code = code,
                    GachaCeilingCode = ceiling,
                    ExchangeLimit = limit,
                    RequiredPoint = points,
                    Rewards = rewards,
                }
            );
        }
    }
}

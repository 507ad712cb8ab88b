/*
 * Adds the rows that set the game's scales. Fill writes the levels of players, collections and
 * perks and the perk rarities in plain loops, then hands the same tables to AddElements, which
 * turns _wheel into damage multipliers, and to AddFilters, which describes the filters of four
 * lists. Rows refer to each other by code: a reward names its collection level and a filter
 * attribute names its filter, so both sides must build the code the same way. The length of the
 * collection scale follows from the number of stickers, so new stickers lengthen it without a
 * change here.
 */
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;

namespace Tarvo.Server.Content;

/// <summary>The game's scales: levels of players, album and perks, the strengths of elements, and the filters of lists.</summary>
sealed class RuleContent : IContent
{
    /// <summary>
    /// The last level, as the loop in Fill includes it. It gets a MaxPartyCost of 320 and an Exp of
    /// 2560, against 122 and 85 at level 1.
    /// </summary>
    const int MaxPlayerLevel = 100;
    /// <summary>
    /// Also inclusive, so the required points run from 100 to 500.
    /// </summary>
    const int MaxPerkLevel = 5;

    /// <summary>
    /// Two rings, in which each beats the next: three colours, blue with double strength; and light over ink, ink over paper, paper over
    /// stain, stain over light.
    /// </summary>
    static readonly Dictionary<(Element Winner, Element Loser), float> _wheel = new()
    {
        [(Element.Red, Element.Green)] = 1.5f,
        [(Element.Green, Element.Blue)] = 1.5f,
        [(Element.Blue, Element.Red)] = 2,
        [(Element.Yellow, Element.Black)] = 1.5f,
        [(Element.Black, Element.White)] = 1.5f,
        [(Element.White, Element.Purple)] = 1.5f,
        [(Element.Purple, Element.Yellow)] = 1.5f,
    };

    /// <summary>Gifts for every so many ranks of collectors, besides the gems.</summary>
    static readonly (int Every, string Item, int Amount)[] _collectorGifts =
    [
        (2, Codes.SealCoin, 200),
        (10, Codes.GachaTicket, 1),
        (25, BoxContent.SealBox, 1),
    ];

    public void Fill(Tables tables)
    {
        // The cap on unit levels follows the player's level one for one until HeroContent.MaxLevel
        // stops it.
        for (var level = 1; level <= MaxPlayerLevel; level++)
            tables.Add(
                new PlayerLevelStatusMaster
                {
                    Id = level,
                    Code = Codes.Step("player", level),
                    Level = level,
                    Exp = 60 + 25 * level,
                    MaxUnitLevel = Math.Min(HeroContent.MaxLevel, level),
                    MaxPartyCost = 120 + 2 * level,
                }
            );
        // One level for each sticker that exists. Divisions drop the remainder: InitialCost is 1
        // up to level 9 and 2 from level 10, and the rarity in the asset's name has the value 0 up
        // to level 29 and 1 from level 30, until Math.Min holds it at UR.
        for (var level = 1; level <= Stickers.All.Count; level++)
        {
            // Level, gem reward and further gifts share this code. The gem row uses it unchanged,
            // and the gifts add a suffix to stay distinct.
            var code = Codes.Step("collection", level);
            tables.Add(
                new CollectionLevelMaster
                {
                    Id = level,
                    Code = code,
                    Level = level,
                    InitialCost = 1 + level / 10,

                    // Parties have five places for seals from the start, and all of them work in battle.
                    MaxHoldCountInHand = 5,
                    MaxRegularSealCount = 5,

                    // The word determines the colour, so that a great collector's album doesn't look like a beginner's.
                    AssetName = $"collection_{(Art.Rarity)Math.Min((int)Art.Rarity.UR, level / 30)}",
                }
            );
            tables.Add(
                new CollectionLevelRewardItemMaster
                {
                    Code = code,
                    CollectionLevelCode = code,
                    ItemCode = Codes.FreeGem,
                    ItemAmount = 20,
                }
            );
            // Level 50 divides by 2, 10 and 25, so it brings all three gifts on top of the gems,
            // with codes that end in _2, _10 and _25. Two gifts with the same Every would get the
            // same code, and an Every of 0 would throw on the remainder.
            tables.Add(
                _collectorGifts
                    .Where(gift => level % gift.Every == 0)
                    .Select(gift => new CollectionLevelRewardItemMaster
                    {
                        Code = $"{code}_{gift.Every}",
                        CollectionLevelCode = code,
                        ItemCode = gift.Item,
                        ItemAmount = gift.Amount,
                    })
            );
        }

        for (var level = 1; level <= MaxPerkLevel; level++)
            tables.Add(
                new PerkLevelMaster
                {
                    Id = level,
                    Code = Codes.Step("perk", level),
                    Level = level,
                    RequiredPoint = 100 * level,
                }
            );
        // Starts at 0, unlike the levels. Math.Max gives rarity 0 a power of 50 instead of
        // nothing; rarity 1 has 100 and rarity 2 has 200.
        for (var rarity = 0; rarity <= PerkContent.HighestRarity; rarity++)
            tables.Add(
                new PerkRarityMaster
                {
                    Code = $"perk_rarity_{rarity}",
                    Rarity = rarity,
                    Power = Math.Max(50, 100 * rarity),
                }
            );

        AddElements(tables);
        AddFilters(tables);
    }

    /// <summary>
    /// Every declared element gets a row, also any below Red, which AddFilters leaves out of its
    /// choices.
    /// </summary>
    static void AddElements(Tables tables)
    {
        foreach (var element in Enum.GetValues<Element>())
            tables.Add(
                new UnitAttributeMaster
                {
                    Code = $"element_{(int)element}",
                    Kind = element,
                    Name = HeroContent.ElementName(element),
                }
            );
        // One entry makes two rows: red against green deals 1.5, and green against red 0.75. The
        // way back is 0.75 for blue's double strength too. Pairs that aren't in _wheel get no row.
        // Enter a pair in one direction only, because its reverse would produce the same two codes
        // again.
        foreach (var ((winner, loser), multiplier) in _wheel)
        {
            Add(winner, loser, multiplier);
            Add(loser, winner, 0.75f);
        }

        // The code names the attacker's element first, so the two directions of a pair stay
        // distinct.
        void Add(Element own, Element target, float multiplier) =>
            tables.Add(
                new UnitAttributeEffectivenessMaster
                {
                    Code = $"element_{(int)own}_{(int)target}",
                    UnitType = UnitEnum.UNIT_TYPE.BOTH,
                    OwnAttributeKind = own,
                    TargetAttributeKind = target,
                    DamageMultiplier = multiplier,
                }
            );
    }

    static void AddFilters(Tables tables)
    {
        // Each name becomes both the filter's code, after "filter_", and its CategoryText.
        string[] unitLists = ["unit_list", "journey_unit_list"];
        string[] sealLists = ["seal_reinforce", "seal_book"];
        // Clients show these words, and compare them with those of units and seals.
        (FilterSortEnum.FILTER_KIND Kind, string Label, IEnumerable<string> Values)[] unitFilters =
        [
            (FilterSortEnum.FILTER_KIND.Attribute, "属性", Words(Enum.GetValues<Element>().Where(e => e >= Element.Red))),
            (FilterSortEnum.FILTER_KIND.Position, "配置", Words(Enum.GetValues<UnitEnum.POSITION>())),
            (FilterSortEnum.FILTER_KIND.Lineage, "系統", Words(Enum.GetValues<UnitEnum.KIND>())),
            (FilterSortEnum.FILTER_KIND.Race, "種族", Words(Enum.GetValues<UnitEnum.CATEGORY>())),
            (FilterSortEnum.FILTER_KIND.Star, "スター", Stars(5)),
            (FilterSortEnum.FILTER_KIND.BasisStar, "基礎スター", Stars(3)),
            (FilterSortEnum.FILTER_KIND.BondLevel, "絆Lv", Numbers(Enumerable.Range(0, BondContent.MaxLevel + 1))),
        ];
        (FilterSortEnum.FILTER_KIND Kind, string Label, IEnumerable<string> Values)[] sealFilters =
        [
            (FilterSortEnum.FILTER_KIND.Role, "タイプ", Words(Enum.GetValues<SealEnum.KIND>(), "NOTIFY_LABEL")),
            (FilterSortEnum.FILTER_KIND.Rarity, "レアリティ", Enum.GetNames<SealEnum.RARITY>()),
            (FilterSortEnum.FILTER_KIND.Race, "種族", Words(Enum.GetValues<SealEnum.UNIT_CATEGORY>())),
            (FilterSortEnum.FILTER_KIND.Volume, "登場弾", Numbers(Stickers.Volumes.Select(volume => volume.Number))),
        ];
        // Both lists of a kind share one array. Most of its values are lazy queries, which run
        // again for each list.
        foreach (var list in unitLists)
            Add(list, unitFilters);
        foreach (var list in sealLists)
            Add(list, sealFilters);

        // OfType drops the values that have no word under the key, so they don't become empty
        // choices.
        static IEnumerable<string> Words<T>(IEnumerable<T> values, string key = "LABEL")
            where T : struct, Enum => values.Select(value => value.GetValue<string>(key)).OfType<string>();

        static IEnumerable<string> Numbers(IEnumerable<int> values) => values.Select(value => $"{value}");

        // Stars(3) gives ★, ★★ and ★★★.
        static IEnumerable<string> Stars(int most) => Enumerable.Range(1, most).Select(count => new string('★', count));

        // The place in the array sets both code and order, counted from 1, so a filter put in the
        // middle renumbers those after it. The values are joined with commas, which means that no
        // single word may contain one.
        void Add(string list, (FilterSortEnum.FILTER_KIND Kind, string Label, IEnumerable<string> Values)[] filters)
        {
            var code = "filter_" + list;
            tables.Add(new FilterMaster { Code = code, CategoryText = list });
            tables.Add(
                filters.Select(
                    (filter, index) =>
                        new FilterAttributeMaster
                        {
                            Code = $"{code}_{index + 1}",
                            FilterCode = code,
                            Order = index + 1,
                            Kind = filter.Kind,
                            Label = filter.Label,
                            ValuesText = string.Join(',', filter.Values),
                        }
                )
            );
        }
    }
}

/*
 * Fills the tables for journeys: the journeys themselves, what they can bring back, the units that
 * earn a bonus, the conditions that raise success, and the guide's lines. Fill drives it all and
 * turns each entry of _journeys into one master row plus two drop groups, whose names are built
 * from the journey's code. The conditions and the bonus units are written once, and every journey
 * points to the same two groups. Codes come from positions in the arrays, so the order of entries
 * is part of the data.
 */
using System.Globalization;
using Kind = Tarvo.Data.Enum.JourneyEnum.KIND;
using Serif = Tarvo.Data.Enum.JourneyEnum.SERIF_KIND;

namespace Tarvo.Server.Content;

/// <summary>Journeys that units go on by themselves, and the guide's words when they are back.</summary>
sealed class JourneyContent : IContent
{
    /// <summary>
    /// Finds carry a chance in percent, whereas Treasures carry none, because they go into the
    /// separate featured group. Land holds words for the scenery and reaches no table here; it is
    /// only read through LandOf. Minutes does more than set the duration: Fill and Trifles derive
    /// amounts and chances from it, so changing it also changes the rewards.
    /// </summary>
    sealed record Journey(
        string Title,
        string Land,
        int Minutes,
        (string Item, int Amount, int Chance)[] Finds,
        params (string Item, int Amount)[] Treasures
    );

    /// <summary>Add new ones at the end.</summary>
    static readonly Journey[] _journeys =
    [
        new("桟橋でおつかい", "shore pier", 30, [(Codes.UnitCoin, 60, 80)], (Codes.StaminaBread, 1)),
        new("栞の森の落としものさがし", "woods", 60, [(Codes.UnitCoin, 120, 80), (Codes.SkillNote, 1, 40)], (Codes.SkillNote, 5)),
        new("のりの泉くみ", "valley dawn glue", 120, [(Codes.SealCoin, 200, 80)], (Codes.SealCoin, 1000), (Codes.GachaTicket, 1)),
        new("岩礁の石ひろい", "cape boulder", 180, [(Codes.Whetstone, 2, 70)], (Codes.Whetstone, 10)),
        new("茶畑のてつだい", "terraces", 240, [(Codes.TeaLeaves, 3, 70)], (Codes.TeaLeaves, 15)),
        new(
            "空とぶ郵便",
            "clouds letters",
            360,
            [(Codes.TeaLeaves, 3, 60), (Codes.FreeGem, 3, 50)],
            (Codes.FreeGem, 50),
            (Codes.ItemOf(Codes.Seal(Stickers.LostLetter)), 1)
        ),
        new(
            "流れ星の観測",
            "balcony night starfall",
            480,
            [(DefineValue.SHINE_STAR, 2, 60), (PerkContent.ExpItem, 1, 40)],
            (Codes.GachaTicket, 2),
            (PerkContent.SmallCatalyst, 1)
        ),
        new(
            "海図のない海",
            "sea dusk lighthouse",
            720,
            [(Codes.FreeGem, 6, 60), (Codes.UnitCoin, 800, 90)],
            (Codes.FreeGem, 120),
            (Codes.GachaTicket, 3)
        ),
        new("パン屋までひとっ走り", "town stall", 3, [(Codes.UnitCoin, 10, 100)], (Codes.SealCoin, 50)),
        new(
            "雪原の迷子さがし",
            "snow tent",
            600,
            [(Codes.SealCoin, 600, 80), (Codes.ItemOf(Codes.Seal(13)), 1, 10)],
            (Codes.ItemOf(Codes.Unit(12)), 1)
        ),
        new(
            "書庫の虫ぼし",
            "library",
            90,
            [(Codes.SkillNote, 1, 70)],
            (Codes.ItemOf(Codes.Seal(14)), 1),
            (Codes.ItemOf(Codes.Seal(15)), 1)
        ),
    ];

    /// <summary>
    /// The position gives each line its code, journey_line_1 for the first, so moving lines changes
    /// which code has which words. The mark [NAME] goes into the table as it stands.
    /// </summary>
    static readonly (Serif Kind, string Line)[] _lines =
    [
        (Serif.NORMAL, "おかえり！　[NAME]、いい顔をしてるね。"),
        (Serif.HUGE_SUCCESS, "大成功！　[NAME]が歌いながら帰ってきたよ。"),
        (Serif.FEATURED_DROP, "見て見て、[NAME]がすごいもの拾った！"),
        (Serif.HUGE_SUCCESS_AND_FEATURED_DROP, "かばんがはちきれそう！　[NAME]、英雄だ！"),
    ];

    /// <summary>
    /// Passes CodeOf along, so that the lookup follows the same numbering as the rows that Fill
    /// writes.
    /// </summary>
    public static string LandOf(string code) => Codes.SourceOf(code, _journeys, CodeOf).Land;

    /// <summary>
    /// Takes a number that starts at 1, not an index: the first journey is journey_0001.
    /// </summary>
    static string CodeOf(int number) => $"journey_{number:D4}";

    public void Fill(Tables tables)
    {
        AddConditions(tables);
        // Each hero gets one row in the one group that all journeys name as their bonus units. A
        // new hero therefore counts for every journey without a change here.
        tables.Add(
            Heroes.All.Select(
                (_, index) =>
                    new JourneyBonusUnitMaster
                    {
                        UnitCode = Codes.Unit(index + 1),
                        GroupCode = "journey_friends",
                        Percent = 10,
                    }
            )
        );
        tables.Add(
            _lines.Select(
                (line, index) =>
                    new JourneyMascotSerifMaster
                    {
                        Code = $"journey_line_{index + 1}",
                        Kind = line.Kind,
                        Serif = line.Line,
                    }
            )
        );
        // Numbers start at 1, hence index + 1 for both the code and the four-digit asset name. The
        // names of the two drop groups below must match those given to AddDrops, or the journey
        // would point to groups without rows.
        foreach (var (index, journey) in _journeys.Index())
        {
            var code = CodeOf(index + 1);
            tables.Add(
                new JourneyMaster
                {
                    Code = code,
                    Title = journey.Title,
                    AssetName = $"{index + 1:D4}",
                    Time = journey.Minutes,
                    SuccessConditionGroupCode = "journey_conditions",
                    BonusUnitGroupCode = "journey_friends",
                    DropItemGroupCode = code + "_finds",
                    FeaturedDropItemGroupCode = code + "_treasures",
                    BonusUnitFromMasterNum = DefineValue.JOURNEY_MAX_ORGANIZE_UNIT,
                }
            );

            // Every journey brings experience.
            (string Item, int Amount, int Chance)[] lessons =
            [
                (Codes.PlayerExp, Math.Max(1, journey.Minutes / 20), 100),
                (PerkContent.JourneyExpItem, Math.Max(1, journey.Minutes / 6), 100),
            ];
            // Row codes follow this order: experience, the journey's own finds, then trifles. The
            // first journey, with 30 minutes, gets 1 player experience (30 / 20), 5 perk
            // experience (30 / 6), its 60 coins, and three trifles, so journey_0001_finds_1 to _6.
            AddDrops(tables, code + "_finds", [.. lessons, .. journey.Finds, .. Trifles(journey)]);
            // Treasures have no chance of their own, so 0 fills the drop rate.
            AddDrops(tables, code + "_treasures", [.. journey.Treasures.Select(treasure => (treasure.Item, treasure.Amount, 0))]);
        }
    }

    /// <summary>Common finds, unless the journey is for them anyway.</summary>
    static IEnumerable<(string Item, int Amount, int Chance)> Trifles(Journey journey)
    {
        (string Item, int Amount, int Chance)[] trifles =
        [
            (Codes.UnitCoin, Math.Max(1, journey.Minutes / 4), 70),
            (Codes.SealCoin, Math.Max(1, journey.Minutes / 4), 70),
            (Codes.TeaLeaves, 1, Math.Min(50, journey.Minutes / 6)),
            (Codes.Whetstone, 1, Math.Min(40, journey.Minutes / 10)),
        ];
        // Integer division makes the chances of tea and whetstones 0 on short trips, and such rows
        // are left out. The three-minute errand keeps just one SealCoin at 70: UnitCoin is already
        // among its finds. Treasures are not compared, so its SealCoin treasure doesn't remove
        // that trifle.
        return trifles.Where(trifle => trifle.Chance > 0 && journey.Finds.All(find => find.Item != trifle.Item));
    }

    /// <summary>
    /// Numbers the rows within their group from 1, so codes stay unique as long as each group is
    /// added once.
    /// </summary>
    static void AddDrops(Tables tables, string group, (string Item, int Amount, int Chance)[] drops) =>
        tables.Add(
            drops.Select(
                (drop, index) =>
                    new JourneyDropItemMaster
                    {
                        Code = $"{group}_{index + 1}",
                        GroupCode = group,
                        ItemCode = drop.Item,
                        ItemAmount = drop.Amount,
                        DropRate = drop.Chance,
                    }
            )
        );

    /// <summary>
    /// Writes one condition for each value of three kinds, all in the group that every journey
    /// shares.
    /// </summary>
    static void AddConditions(Tables tables)
    {
        // Keeps All and the elements from Red upwards; other values below Red get no condition.
        // The comparison relies on the enum's numeric order.
        Add(
            Kind.AttributeKind,
            Enum.GetValues<UnitEnum.ELEMENT>()
                .Where(element => element is UnitEnum.ELEMENT.All or >= UnitEnum.ELEMENT.Red)
                .Select(element => (int)element)
        );
        Add(Kind.Kind, Enum.GetValues<UnitEnum.KIND>().Select(kind => (int)kind));
        // Takes only kins that some hero has. Distinct is needed because the value is part of the
        // row's code, and two heroes of one kin would otherwise produce the same code twice.
        Add(Kind.Category, Heroes.All.Select(hero => (int)hero.Kin).Distinct().Order());

        // The kind's number in the code keeps equal values of different kinds apart.
        void Add(Kind kind, IEnumerable<int> values) =>
            tables.Add(
                values.Select(value => new JourneySuccessConditionMaster
                {
                    Code = $"journey_condition_{(int)kind}_{value}",
                    GroupCode = "journey_conditions",
                    Kind = kind,
                    KindCode = value.ToString(CultureInfo.InvariantCulture),
                    Percent = 30,
                })
            );
    }
}

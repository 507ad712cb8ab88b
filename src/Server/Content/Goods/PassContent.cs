/*
 * Builds the tables of two battle passes from the short descriptions in _passes. Fill goes through
 * them and writes for each the pass, its levels, a free and a paid course with their rewards, and
 * two hidden items, one for experience and one that opens the paid course. The rows refer to each
 * other by codes made from the pass's code, so these must be put together the same way wherever
 * they are used. The static lookups give other content the same days and item codes, so a ticket
 * can be sold for just as long as its pass runs.
 */
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Battle passes. The game presents them as picture diaries.</summary>
sealed class PassContent : IContent
{
    public const string Season = "battle_pass_0001";
    public const string Festival = "battle_pass_0002";

    /// <summary>
    /// Each pass needs one entry in Extras for every ten levels. With 30 levels AddCourse reads the
    /// places 0 to 2; with 40 it would read place 3 as well, and throw until each pass has a fourth
    /// extra.
    /// </summary>
    const int Levels = 30;

    /// <param name="FirstExp">Experience for each of the first levels. Players who do the missions on most days reach the last one.</param>
    sealed record Pass(string Code, string Title, string About, BattlePassMaster.BattlePassKindEnum Kind, Days Days, int FirstExp)
    {
        /// <summary>The number of the hero who presents it, and the place.</summary>
        public required (int Hero, string Land) Host { get; init; }

        /// <summary>The rewards of the levels, in turn. The paid course has three times as much.</summary>
        public required (string Item, int Amount)[] Rewards { get; init; }

        /// <summary>Additional rewards of the paid course, one for every tenth level.</summary>
        public required (string Item, int Amount)[] Extras { get; init; }
    }

    /// <summary>
    /// AddCourse repeats Rewards from the start when they run out, so they may have any length but
    /// zero. With five, each comes up six times in the free course. In the paid course the fifth is
    /// given only at levels 5, 15 and 25, as 10, 20 and 30 have a prize of their own.
    /// </summary>
    static readonly Pass[] _passes =
    [
        new(
            Season,
            "旅の絵日記",
            "ミッションで日記を埋めて、ごほうびをもらおう。",
            BattlePassMaster.BattlePassKindEnum.Normal,
            (0, 28),
            100
        )
        {
            Host = (18, "meadow"),
            Rewards = [(Codes.UnitCoin, 500), (Codes.SealCoin, 300), (Codes.SkillNote, 5), (Codes.StaminaBread, 1), (Codes.FreeGem, 100)],
            Extras = [(Codes.FreeGem, 300), (Codes.ItemOf(Codes.Seal(107)), 1), (Lotteries.StarTicket, 1)],
        },
        new(
            Festival,
            "星まつりの絵日記",
            "星まつりのあいだだけの、きらきらした一冊。",
            BattlePassMaster.BattlePassKindEnum.Event,
            (0, 14),
            45
        )
        {
            Host = (4, "market lanterns"),
            Rewards =
            [
                (Fairs.CoinOf(Fairs.NightMarket), 40),
                (Codes.TeaLeaves, 5),
                (DefineValue.SHINE_STAR, 3),
                (Codes.Whetstone, 5),
                (Codes.FreeGem, 50),
            ],
            Extras = [(Lotteries.LuckTicket, 5), (BoxContent.SealBox, 1), (Lotteries.StarTicket, 1)],
        },
    ];

    /// <summary>
    /// Throws for a code that isn't in _passes. The sale of the tickets takes its dates from here,
    /// so changing a pass's days moves both.
    /// </summary>
    public static Days DaysOf(string pass) => _passes.First(row => row.Code == pass).Days;

    public static (int Hero, string Land) HostOf(string pass) => _passes.First(row => row.Code == pass).Host;

    /// <summary>
    /// Puts the code together without checking that there is such a pass. Fill makes the item's row
    /// through the same method.
    /// </summary>
    public static string ExpItemOf(string pass) => $"item_exp_{pass}";

    /// <summary>The item that opens the paid course.</summary>
    public static string TicketOf(string pass) => $"item_ticket_{pass}";

    public void Fill(Tables tables)
    {
        foreach (var pass in _passes)
        {
            // The levels are grouped under the pass's own code, which the pass row below names as
            // its level group.
            AddLevels(tables, pass);
            tables.Add(
                new BattlePassMaster
                {
                    Code = pass.Code,
                    Title = pass.Title,
                    Kind = pass.Kind,
                    AssetName = pass.Code,
                    BeginningAt = tables.From(pass.Days),
                    EndAt = tables.To(pass.Days),
                    BattlePassLevelGroupCode = pass.Code,
                    Description = pass.About,
                    RequireGemAmount = 60,
                    WeeklyExpLimit = 1000,
                }
            );
            AddCourse(tables, pass, "無料コース", isPaid: false);
            AddCourse(tables, pass, "金ぴかコース", isPaid: true);
            tables.Add(
                ItemRows.Of(
                    ExpItemOf(pass.Code),
                    $"{pass.Title}の経験値",
                    Kind.BattlePassExpDaily,
                    "バトルパスのレベルを上げる。",
                    pass.Code,
                    isShown: false
                ),
                ItemRows.Of(
                    TicketOf(pass.Code),
                    $"{pass.Title}の金のしおり",
                    Kind.PaidBattlePassTicket,
                    "金ぴかコースを開く。",
                    pass.Code,
                    isShown: false
                )
            );
        }
    }

    /// <summary>
    /// Makes 31 rows, for the levels 0 to 30. The division drops the remainder, so the experience
    /// rises by 5 at every fifth level: the season's pass has 100 for levels 0 to 4, 105 for 5 to
    /// 9, and 130 for level 30.
    /// </summary>
    static void AddLevels(Tables tables, Pass pass) =>
        tables.Add(
            Enumerable
                .Range(0, Levels + 1)
                .Select(level => new BattlePassLevelMaster
                {
                    Code = Codes.Step(pass.Code + "_level", level),
                    GroupCode = pass.Code,
                    Level = level,
                    Exp = pass.FirstExp + 5 * (level / 5),
                })
        );

    static void AddCourse(Tables tables, Pass pass, string name, bool isPaid)
    {
        // Names both the course and its group of rewards, such as battle_pass_0001_free. The
        // reward rows below must carry it as their group.
        var code = $"{pass.Code}_{(isPaid ? "paid" : "free")}";
        tables.Add(
            new BattlePassCourseMaster
            {
                Code = code,
                BattlePassCode = pass.Code,
                Name = name,
                IsPaid = isPaid,
                BattlePassRewardItemGroupCode = code,
                SortOrder = isPaid ? 2 : 1,
            }
        );
        // Starts at 1: level 0 has experience but no reward, and would give a negative place in
        // Rewards.
        for (var level = 1; level <= Levels; level++)
        {
            // At level 7 the place is 6 % 5 = 1, so the season's free course gives 300 seal coins
            // and the paid one 900.
            var (item, amount) = pass.Rewards[(level - 1) % pass.Rewards.Length];
            var isGreat = isPaid && level % 10 == 0;
            tables.Add(
                new BattlePassRewardItemMaster
                {
                    Code = Codes.Step(code, level),
                    GroupCode = code,
                    Level = level,
                    ItemCode = isGreat ? Codes.GachaTicket : item,
                    ItemAmount =
                        isGreat ? 5
                        : isPaid ? 3 * amount
                        : amount,
                    IsPickup = level % 10 == 0,
                }
            );
            // The check of isGreat must come first, since level 9 would give the place 9 / 10 - 1
            // = -1. The pattern after it matches every pair and only names its parts. Level 20
            // takes the second extra, in a row of its own beside the five tickets; the ending of
            // its code keeps the two rows apart.
            if (isGreat && pass.Extras[level / 10 - 1] is var (extra, count))
                tables.Add(
                    new BattlePassRewardItemMaster
                    {
                        Code = Codes.Step(code, level) + "_extra",
                        GroupCode = code,
                        Level = level,
                        ItemCode = extra,
                        ItemAmount = count,
                    }
                );
        }
    }
}

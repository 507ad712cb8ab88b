/*
 * Lists all mission pages as plain data in All, which MissionContent.Fill walks to make the
 * tables. A Page holds Missions, a Mission holds Goals, and a Goal holds an amount with its
 * rewards. Pages that differ only by fair are built by FairPage and TournamentPage, and repeated
 * missions by WholeChapter and GatherCoins. The list is built once, when the class is first used,
 * and takes codes, coins and dates from the classes for fairs, chapters and passes. Codes, kinds,
 * subjects, levels and amounts go into the code under which progress is saved, so changing one of
 * them in a live mission starts it afresh.
 */
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;
using Kind = Tarvo.Data.Enum.Shared.MissionEnum.KIND;
using Reset = Tarvo.Data.Enum.Shared.MissionEnum.RESET_KIND;

namespace Tarvo.Server.Content;

/// <summary>The missions, page by page. A mission with several goals shows one after the other.</summary>
static class MissionPages
{
    /// <summary>
    /// The last mission asks for 4 cleared, while the others make five rows, since the quest
    /// mission has two goals. A player can therefore leave one out.
    /// </summary>
    public const string Daily = "mission_daily";
    /// <summary>
    /// The last mission asks for 6 cleared, and the others make eight rows, since quests and unit
    /// levels have two goals each.
    /// </summary>
    public const string Beginner = "mission_beginner";
    public const string FirstSeals = "mission_seal_1";
    /// <summary>
    /// Here SealLevel counts seals, 3 of them from level 5, whereas on the first seal page the
    /// amount is the level itself and From stays 0. The text names level 5 in words, so it must
    /// change together with From.
    /// </summary>
    public const string SecondSeals = "mission_seal_2";
    /// <summary>
    /// A panel has ten missions. The last is for completing it and asks for 9 cleared, the number
    /// of the others, so adding or removing one means changing that amount too. Each has one goal,
    /// because a second would make an eleventh row.
    /// </summary>
    public const string FirstPanel = "mission_panel_1";
    public const string SecondPanel = "mission_panel_2";
    /// <summary>
    /// Repeats kinds with higher amounts, such as 15 and then 40 quests. They are separate
    /// missions, not goals of one, so both are there from the start, and their amounts keep their
    /// codes apart.
    /// </summary>
    public const string FestivalPanel = "mission_panel_3";
    /// <summary>
    /// Uses SealLevel twice, from level 5 and from level 10. Both have a goal of 10 seals, and only
    /// From keeps their codes apart: mission_album_seallevel__5_10 and
    /// mission_album_seallevel__10_10.
    /// </summary>
    public const string Album = "mission_album";

    /// <summary>
    /// The album's goals give these items in steps that add up. Goals for 5, 15, 30, 60 and 120
    /// seals give 50, 50, 100, 150 and 250 of this one, 600 in all. MissionContent makes an item
    /// row for each of the five codes, so a new one has to be added there too.
    /// </summary>
    public const string MoreHp = "item_album_hp";
    public const string MoreOffense = "item_album_offense";
    public const string MoreIntellect = "item_album_intellect";
    /// <summary>
    /// Given in smaller steps than the others, 25, 50 and 100, so 175 in all.
    /// </summary>
    public const string MoreCritical = "item_album_critical";
    public const string MoreCriticalDamage = "item_album_critical_damage";

    /// <summary>
    /// The order of the missions is the order on the page. A page with a single mission must write
    /// new Mission, and a mission with a single goal new Goal, because a lone new(...) would be
    /// taken for the whole params array and not compile.
    /// </summary>
    public sealed record Page(string Code, string Name, Category Kind, Reset Reset, params Mission[] Missions)
    {
        /// <summary>The page whose rewards the player must all have taken first; empty for none.</summary>
        public string After { get; init; } = "";

        /// <summary>Null for a page that is always there.</summary>
        public Days? Days { get; init; }
    }

    /// <param name="Text">The task; {0} is the number of times.</param>
    public sealed record Mission(string Text, Kind Kind, params Goal[] Goals)
    {
        /// <summary>The code of its subject; empty for all.</summary>
        public string Of { get; init; } = "";

        /// <summary>The level from which something counts.</summary>
        public int From { get; init; }

        /// <summary>Whether it appears only after the reward of the mission before it has been taken.</summary>
        public bool Follows { get; init; }

        /// <summary>The chapter on whose map the task is; empty if it isn't tied to one.</summary>
        public string Chapter { get; init; } = "";
    }

    /// <param name="More">Further rewards; a mission shows three at most.</param>
    public sealed record Goal(int Amount, string Item, int Count, params (string Item, int Count)[] More);

    /// <summary>
    /// These two must stay above All. Static fields are set in the order of the text, so below it
    /// they would still be null while the pages are built, and the pass missions would have no
    /// reward item.
    /// </summary>
    static readonly string _season = PassContent.ExpItemOf(PassContent.Season);
    static readonly string _festival = PassContent.ExpItemOf(PassContent.Festival);

    /// <summary>
    /// The order of the pages gives their sort order, and that of the panels their place among
    /// panels. A mission that Follows must stand right after the one it waits for: ten seal levels
    /// give the item for the diary story, and the next mission asks the player to read it. The
    /// chapters come last on their page, spread from Chapters.All, so a new chapter gets its
    /// mission by itself.
    /// </summary>
    public static readonly IReadOnlyList<Page> All =
    [
        new(
            Beginner,
            "はじめて",
            Category.Beginner,
            Reset.Total,
            new("島に到着する", Kind.Immediately, new Goal(1, Codes.FreeGem, 100)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new(1, Codes.GachaTicket, 1), new(5, Codes.FreeGem, 200)),
            new("ユニットのレベルを{0}回上げる", Kind.UnitLevelUp, new(1, Codes.UnitCoin, 500), new(10, Codes.UnitCoin, 2000)),
            new("シールのレベルを{0}回上げる", Kind.SealLevelUp, new Goal(1, Codes.SealCoin, 500)),
            new("ガチャを{0}回引く", Kind.EventGacha, new Goal(1, Codes.FreeGem, 120)),
            new("プロフィールを変える", Kind.EditProfile, new Goal(1, Codes.FreeGem, 30)),
            new("「はじめて」のミッションを{0}個クリアする", Kind.ClearCount, new Goal(6, Codes.GachaTicket, 10))
        ),
        new(
            Daily,
            "デイリー",
            Category.Permanent,
            Reset.Daily,
            new("ログインする", Kind.LoginDay, new Goal(1, Codes.FreeGem, 10)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new(1, Codes.UnitCoin, 200), new(3, Codes.StaminaBread, 1)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(30, DefineValue.TRAINING_TICKET_NORMAL, 3)),
            new("ユニットのレベルを{0}回上げる", Kind.UnitLevelUp, new Goal(1, Codes.SkillNote, 2)),
            new("デイリーを{0}個クリアする", Kind.ClearCount, new Goal(4, Codes.FreeGem, 30))
        ),
        new(
            "mission_weekly",
            "ウィークリー",
            Category.Permanent,
            Reset.Weekly,
            new("{0}日ログインする", Kind.LoginDay, new Goal(5, Codes.GachaTicket, 1)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new(10, Codes.FreeGem, 50), new(30, Codes.FreeGem, 100)),
            new("シールのレベルを{0}回上げる", Kind.SealLevelUp, new Goal(10, Codes.SealCoin, 2000, (BoxContent.JunkBox, 1))),
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(100, Codes.UnitCoin, 3000, (Codes.SkillNote, 5), (Codes.Whetstone, 5))),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(400, Codes.Stamina, 60))
        ),
        new(
            "mission_long",
            "実績",
            Category.Permanent,
            Reset.Total,
            [
                new(
                    "ランク{0}に到達する",
                    Kind.PlayerLevel,
                    new(5, Codes.FreeGem, 50),
                    new(10, Codes.FreeGem, 50),
                    new(20, Codes.FreeGem, 100),
                    new(40, Codes.GachaTicket, 5),
                    new(80, Codes.GachaTicket, 10)
                ),
                new(
                    "ユニットを{0}人集める",
                    Kind.UnitCount,
                    new(5, Codes.FreeGem, 50),
                    new(10, Codes.FreeGem, 100),
                    new(25, Codes.FreeGem, 300)
                ),
                new("ユニットをレベル{0}にする", Kind.UnitLevel, new(10, Codes.UnitCoin, 1000), new(30, Codes.UnitCoin, 5000)),
                new("クエストを{0}種類クリアする", Kind.QuestKind, new(10, Codes.FreeGem, 100), new(30, Codes.FreeGem, 300)),
                new("メニューからデータ連携をする", Kind.AccountLink, new Goal(1, Codes.FreeGem, 100)),
                new("チャットで{0}回話す", Kind.Chat, new Goal(1, Codes.FreeGem, 30)),
                new(
                    "シールを{0}枚集める",
                    Kind.CollectionBookLevel,
                    new(20, Codes.ItemOf(Codes.Seal(25)), 1),
                    new(50, Codes.ItemOf(Codes.Unit(12)), 1),
                    new(100, Codes.ItemOf(HomeContent.TitleOf(11)), 1)
                ),
                new("星読みの塔を10階までのぼる", Kind.TowerBreakThrough, new Goal(1, Codes.GachaTicket, 1))
                {
                    Of = TowerContent.CodeOf(1),
                    From = 10,
                },
                new("シールのレベルを{0}回上げる", Kind.SealLevelUp, new Goal(10, Codes.ItemOf(TaleContent.DiaryStory), 1)),
                new("お話「ぷくりの日記」を読む", Kind.Story, new Goal(1, Codes.FreeGem, 50))
                {
                    Of = TaleContent.DiaryStory,
                    Follows = true,
                },
                .. Chapters.All.Select((chapter, index) => WholeChapter(index + 1, chapter.Honour)),
            ]
        ),
        new(
            "mission_event",
            "星まつり",
            Category.Event,
            Reset.Total,
            new("クエストを{0}回クリアする", Kind.QuestCount, new(5, DefineValue.SHINE_STAR, 5), new(20, DefineValue.SHINE_STAR, 20)),
            new("またたく星を{0}個集める", Kind.EventItem, new Goal(20, Codes.GachaTicket, 3)) { Of = DefineValue.SHINE_STAR }
        )
        {
            // The star festival's login bonus has the same days and gives 15 of the same stars, 5
            // and then 10. The quest goals here give another 25. Dates are written out in each
            // place, so moving the festival means changing all of them.
            Days = (0, 14),
        },
        FairPage(Fairs.LampNight, "灯台の夜"),
        FairPage(Fairs.RainyLibrary, "図書館"),
        TournamentPage(Fairs.Tournament, "道場"),
        TournamentPage(Fairs.BeachRing, "土俵"),
        new(
            "mission_campaign",
            "応援中",
            Category.Campaign,
            Reset.Total,
            new Mission("ガチャを{0}回引く", Kind.EventGacha, new(10, Codes.FreeGem, 100), new(30, Codes.GachaTicket, 5))
        )
        {
            // Belongs to the page and so covers both goals, 10 and 30 draws.
            Days = (0, 28),
        },
        new(
            FirstSeals,
            "シール修行 初級",
            Category.Seal,
            Reset.Total,
            new("シールをレベル{0}にする", Kind.SealLevel, new Goal(2, Codes.SealCoin, 500)),
            new("シールのレベルを{0}回上げる", Kind.SealLevelUp, new Goal(3, Codes.SealCoin, 500))
        ),
        new(
            SecondSeals,
            "シール修行 中級",
            Category.Seal,
            Reset.Total,
            new("シールを{0}枚レベル5にする", Kind.SealLevel, new Goal(3, Codes.SealCoin, 3000)) { From = 5 },
            new("シールを{0}回限界突破する", Kind.SealLimitBreak, new Goal(1, Codes.FreeGem, 100, (BoxContent.SealBox, 1)))
        )
        {
            // Refers to the page by its code, which MissionContent writes as the category that is
            // required first.
            After = FirstSeals,
        },
        new(
            FirstPanel,
            "一枚目",
            Category.PanelMission,
            Reset.Total,
            new("クエストを{0}回クリアする", Kind.QuestCount, new Goal(3, Codes.UnitCoin, 500)),
            new("ユニットのレベルを{0}回上げる", Kind.UnitLevelUp, new Goal(5, Codes.UnitCoin, 500, (Codes.SkillNote, 2))),
            new("シールのレベルを{0}回上げる", Kind.SealLevelUp, new Goal(5, Codes.SealCoin, 500)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(50, Codes.StaminaBread, 2)),
            new("ガチャを{0}回引く", Kind.EventGacha, new Goal(10, Codes.GachaTicket, 1)),
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(20, Codes.Whetstone, 5)),
            new("クエストを{0}種類クリアする", Kind.QuestKind, new Goal(5, Codes.Stamina, 30)),
            new("ユニットをレベル{0}にする", Kind.UnitLevel, new Goal(10, Codes.UnitCoin, 800, (Codes.TeaLeaves, 3), (Codes.SkillNote, 3))),
            new("ランク{0}に到達する", Kind.PlayerLevel, new Goal(5, Codes.FreeGem, 50)),
            new("一枚目を完成させる", Kind.ClearCount, new Goal(9, Codes.FreeGem, 300, (BoxContent.SealBox, 1)))
        ),
        new(
            SecondPanel,
            "二枚目",
            Category.PanelMission,
            Reset.Total,
            new("クエストを{0}回クリアする", Kind.QuestCount, new Goal(20, Codes.UnitCoin, 2000)),
            new("ユニットをレベル{0}にする", Kind.UnitLevel, new Goal(20, Codes.SkillNote, 20)),
            new("ユニットを{0}人集める", Kind.UnitCount, new Goal(12, Codes.GachaTicket, 3)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(300, Codes.StaminaBread, 5)),
            new("シールを{0}枚レベル5にする", Kind.SealLevel, new Goal(5, Codes.SealCoin, 3000)) { From = 5 },
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(150, Codes.Whetstone, 15, (BoxContent.InkBox, 3))),
            new("クエストを{0}種類クリアする", Kind.QuestKind, new Goal(20, Codes.FreeGem, 100)),
            new("シールを{0}回限界突破する", Kind.SealLimitBreak, new Goal(1, Codes.SealCoin, 1500)),
            new("ランク{0}に到達する", Kind.PlayerLevel, new Goal(15, BoxContent.SupplyBox, 3)),
            new("二枚目を完成させる", Kind.ClearCount, new Goal(9, Codes.FreeGem, 500, (Codes.GachaTicket, 5), (BoxContent.SealBox, 1)))
        )
        {
            // The panels form a line: the first opens the second, and the second opens the
            // festival's.
            After = FirstPanel,
        },
        new(
            FestivalPanel,
            "星夜の一枚",
            Category.PanelMission,
            Reset.Total,
            new("{0}日ログインする", Kind.LoginDay, new Goal(3, Codes.FreeGem, 30)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new Goal(15, Codes.UnitCoin, 2000)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(200, Codes.StaminaBread, 3)),
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(100, Codes.Whetstone, 10)),
            new("ガチャを{0}回引く", Kind.EventGacha, new Goal(10, Codes.GachaTicket, 1)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new Goal(40, Codes.SealCoin, 2000)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(600, Codes.SkillNote, 10)),
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(300, BoxContent.InkBox, 5)),
            new("{0}日ログインする", Kind.LoginDay, new Goal(7, Codes.FreeGem, 70)),
            new("星夜の一枚を完成させる", Kind.ClearCount, new Goal(9, Codes.FreeGem, 300, (BoxContent.SealBox, 1)))
        )
        {
            // Both limits hold together. The page needs the second panel's rewards and is also
            // bound to its days, so a player who finishes the second panel late has less time for
            // this one.
            After = SecondPanel,
            Days = (3, 24),
        },
        new(
            "mission_pass",
            "デイリー",
            Category.BattlePass,
            Reset.Daily,
            new("ログインする", Kind.LoginDay, new Goal(1, _season, 40)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new(1, _season, 30), new(5, _season, 60)),
            new("スタミナを{0}使う", Kind.UseStamina, new Goal(60, _season, 50))
        ),
        new(
            "mission_pass_weekly",
            "ウィークリー",
            Category.BattlePass,
            Reset.Weekly,
            new("クエストを{0}回クリアする", Kind.QuestCount, new(10, _season, 100), new(30, _season, 150)),
            new("敵を{0}体倒す", Kind.BattleEnemyCount, new Goal(150, _season, 100)),
            new("ユニットのレベルを{0}回上げる", Kind.UnitLevelUp, new Goal(5, _season, 60)),
            new("ガチャを{0}回引く", Kind.EventGacha, new Goal(5, _season, 60))
        ),
        new(
            "mission_festival_pass",
            "星まつりの毎日",
            Category.EventBattlePass,
            Reset.Daily,
            new("ログインする", Kind.LoginDay, new Goal(1, _festival, 60)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new Goal(3, _festival, 80))
        )
        {
            // Same days as the page of totals below, so both pages of the festival pass start and
            // end together.
            Days = (0, 14),
        },
        new(
            "mission_festival_pass_total",
            "星まつりの目標",
            Category.EventBattlePass,
            Reset.Total,
            new("クエストを{0}回クリアする", Kind.QuestCount, new(10, _festival, 100), new(30, _festival, 200)),
            GatherCoins(Fairs.NightMarket, new(300, _festival, 100), new(1500, _festival, 200))
        )
        {
            // The coins gathered here are the night market's, but the days are fixed numbers and
            // aren't read from Fairs.DaysOf. If the market moves, check them as well.
            Days = (0, 14),
        },
        new(
            Album,
            "コレクション",
            Category.Collection,
            Reset.Total,
            new(
                "シールを{0}枚集める",
                Kind.CollectionBookLevel,
                new(5, MoreHp, 50),
                new(15, MoreHp, 50),
                new(30, MoreHp, 100),
                new(60, MoreHp, 150),
                new(120, MoreHp, 250)
            ),
            new("シールを{0}枚レベル5にする", Kind.SealLevel, new(1, MoreOffense, 50), new(10, MoreOffense, 100), new(40, MoreOffense, 200))
            {
                From = 5,
            },
            new(
                "シールを{0}枚限界突破する",
                Kind.SealLimitBreak,
                new(1, MoreIntellect, 50),
                new(10, MoreIntellect, 100),
                new(40, MoreIntellect, 200)
            )
            {
                From = 1,
            },
            new(
                "シールを{0}枚レベル10にする",
                Kind.SealLevel,
                new(1, MoreCritical, 25),
                new(10, MoreCritical, 50),
                new(30, MoreCritical, 100)
            )
            {
                From = 10,
            },
            new(
                "シールを{0}枚EX限界突破する",
                Kind.SealExBreak,
                new(1, MoreCriticalDamage, 100),
                new(5, MoreCriticalDamage, 200),
                new(20, MoreCriticalDamage, 300)
            )
            {
                From = 1,
            }
        ),
    ];

    /// <summary>
    /// Both kinds of fair pages take their code from here, so a fair can have only one of them; a
    /// second would repeat the category's code.
    /// </summary>
    public static string OfFair(string fair) => "mission_" + fair;

    /// <summary>Each chapter has a title for players who have completed it.</summary>
    static Mission WholeChapter(int chapter, int title) =>
        new($"第{chapter}章をすべてクリアする", Kind.QuestKind, new Goal(1, Codes.ItemOf(HomeContent.TitleOf(title)), 1))
        {
            // The last quest stands for the whole chapter, so clearing that one quest, an amount
            // of 1, is the task. Chapter 1 doesn't follow, and so starts a chain of its own
            // instead of joining the diary's; all later chapters join it and appear one by one.
            // Setting Chapter makes the guide open that chapter's map and not the general list of
            // quests.
            Of = Chapters.LastQuest(chapter),
            Follows = chapter > 1,
            Chapter = Chapters.GroupCode(chapter),
        };

    /// <summary>
    /// Resets daily, so the coins for 1 win and for 5 wins, 180 each, can be earned every day, 360
    /// together. The place is joined to the text with +, which leaves {0} for MissionContent to
    /// fill in.
    /// </summary>
    static Page TournamentPage(string fair, string place) =>
        new(
            OfFair(fair),
            place + "の日課",
            Category.Event,
            Reset.Daily,
            new Mission(place + "で{0}回勝つ", Kind.QuestCategoryCount, new(1, Fairs.CoinOf(fair), 180), new(5, Fairs.CoinOf(fair), 180))
            {
                // Limits the count to this fair's quests, and lets MissionContent recognize the
                // fair. Without it, no screen would be found for this kind and making the tables
                // would throw.
                Of = Fairs.CategoryOf(fair),
            }
        )
        {
            // Taken from the fair, so the page moves with it.
            Days = Fairs.DaysOf(fair),
        };

    /// <summary>
    /// Unlike a tournament's page, this one never resets, so each reward comes once. Its quest
    /// goals give 100 and 300 of the fair's coins, while the coin goals ask for 200 and 1000.
    /// GatherCoins looks up the coin's name with First, which throws for a fair that isn't in
    /// Fairs.All. The name becomes part of a format text, so it can't contain braces.
    /// </summary>
    static Page FairPage(string fair, string name) =>
        new(
            OfFair(fair),
            name,
            Category.Event,
            Reset.Total,
            GatherCoins(fair, new(200, Codes.FreeGem, 50), new(1000, Codes.GachaTicket, 1)),
            new("クエストを{0}回クリアする", Kind.QuestCount, new(5, Fairs.CoinOf(fair), 100), new(20, Fairs.CoinOf(fair), 300))
        )
        {
            // Covers the quest mission too. That one has no subject, so quests outside the fair
            // count, but only on these days.
            Days = Fairs.DaysOf(fair),
        };

    /// <summary>Each fair has a coin of its own, since fairs overlap.</summary>
    static Mission GatherCoins(string fair, params Goal[] goals) =>
        new(Fairs.All.First(row => row.Code == fair).CoinName + "を{0}枚集める", Kind.EventItem, goals) { Of = Fairs.CoinOf(fair) };
}

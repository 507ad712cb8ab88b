/*
 * Builds everything a tower needs from the list of towers: its quests, missions, feather, ranking
 * and the seals shown on its screen. Fill first adds the rows that all towers share, then calls
 * AddTower for each one, and finally ties the tales to quests of the first tower. AddTower in turn
 * calls AddMissions, AddFeather, AddTenFloors for each row of Floors, and AddShownSeals. Codes
 * come from a tower's place in the list, and seals from SealOf, which bosses, missions and the
 * screen must all ask with matching steps. In most methods a ten counts from 0, but in AddMissions
 * from 1.
 */
namespace Tarvo.Server.Content;

/// <summary>Towers, climbed floor by floor. Every ten floors share their quests; then they get harder.</summary>
sealed class TowerContent : IContent
{
    /// <summary>
    /// A tower names this code in its Rule, and Fill adds the one rule row behind it, however many
    /// towers use it.
    /// </summary>
    public const string SmallRule = "rule_small";

    /// <summary>The last floor of an endless tower with a mission.</summary>
    const int LastMission = 100;

    /// <param name="OpenDays">0 is Sunday.</param>
    /// <param name="Floors">Four floors of every ten, then their boss; one row for each ten.</param>
    sealed record Tower(string Name, string Story, string OpenDays, string Land, string Rule, string[][] Floors)
    {
        /// <summary>Whether the last ten floors repeat for ever.</summary>
        public bool IsEndless { get; init; }

        /// <summary>The last floor with rewards of its own.</summary>
        public int Top => IsEndless ? LastMission : 10 * Floors.Length;

        /// <summary>When the last ten floors can be climbed; null for always.</summary>
        public Days? UpperDays { get; init; }

        /// <summary>
        /// Goes to the tower's row as it is; the endless tower switches it off.
        /// </summary>
        public bool CanAuto { get; init; } = true;
        public int FloorsPerDay { get; init; } = 10;

        /// <summary>Additional rewards of the last floor's mission.</summary>
        public Prize[] Crown { get; init; } = [];
    }

    /// <summary>Add new ones at the end.</summary>
    static readonly Tower[] _towers =
    [
        new(
            "星読みの塔",
            "のぼるほど、はがれた星のあとが近くなる。",
            "0,1,2,3,4,5,6",
            "night",
            "",
            [
                ["12 1 / 12 12", "7 12 / 1 7", "3 5 / 3 3", "9 9 / 11 9", "1 1 / 4"],
                ["17 5 / 8 17", "6 18 / 6", "13 15 / 13 13", "14 / 20 14", "17 17 / 16"],
                ["22 24 / 22 22", "25 11 / 25 25", "19 31 / 19", "2 14 / 2 2", "18 18 / 26"],
                ["21 33 / 21 35", "36 23 / 36", "37 13 / 37 37", "29 34 / 29 34", "35 35 / 28"],
                ["34 36 / 34 34", "20 37 / 20 20", "14 31 14 / 31", "35 23 35 / 35 23", "33 33 / 32"],
            ]
        )
        {
            // These come on top of the usual prizes of the mission for floor 50, this tower's top.
            Crown = [(Codes.ItemOf(HomeContent.TitleOf(10)), 1), (Lotteries.StarTicket, 1)],
        },
        new(
            "ひよこの塔",
            "小さな勇気のための塔。生まれつき★3の仲間は、入り口でお茶を飲んで待つ。",
            "0,3,6",
            "meadow",
            SmallRule,
            [
                ["12 12 / 17", "1 25 / 25", "10 10 / 10 10", "24 / 24 12", "8 8 / 14"],
                ["17 29 / 17", "22 10 / 22", "11 35 / 11", "31 7 / 7 31", "20 8 / 32"],
            ]
        )
        {
            FloorsPerDay = 5,
            Crown = [(Lotteries.StarTicket, 1)],
        },
        new(
            "たそがれの塔",
            "てっぺんを見た人は、まだいない。上の階は、雲が晴れている日にだけ開く。",
            "1,2,4,5,6",
            "dusk",
            "",
            [
                ["22 24 / 22 22", "6 18 / 6", "19 31 / 19", "14 / 20 14", "18 18 / 26"],
                ["21 33 / 21 35", "25 11 / 25 25", "37 13 / 37 37", "2 14 / 2 2", "17 17 / 16"],
                ["34 36 / 34 34", "36 23 / 36", "14 31 14 / 31", "29 34 / 29 34", "35 35 / 28"],
            ]
        )
        {
            IsEndless = true,
            UpperDays = (3, 27),
            CanAuto = false,
            FloorsPerDay = 3,
        },
    ];

    /// <summary>
    /// Counts from 1, so the first tower is tower_0001. Quests, missions, feathers and rankings
    /// build their codes on this one, which is why moving a tower in the list would rename all of
    /// them.
    /// </summary>
    public static string CodeOf(int tower) => $"tower_{tower:D4}";

    /// <summary>
    /// Passes CodeOf along to the lookup, so that the form of a tower's code is written down in one
    /// place.
    /// </summary>
    public static string LandOf(string code) => Codes.SourceOf(code, _towers, CodeOf).Land;

    /// <summary>
    /// AddFeather makes the item with this code, while the tenth floors and the missions give it
    /// away; all of them must get the code from here. The first tower's is item_tower_0001_feather.
    /// </summary>
    static string FeatherOf(string code) => $"item_{code}_feather";

    public void Fill(Tables tables)
    {
        tables.Add(
            new QuestRuleMaster
            {
                Code = SmallRule,
                Kind = QuestEnum.RULE_KIND.UNIT_RARITY_BELOW,
                KindValue = 3,
                KindAmount = 0,
                Description = "基礎スター（仲間になったときの★）が3のユニットは参加できません",
            }
        );
        tables.Add(
            new RegularMaster
            {
                Code = "regular_tower",
                Name = "塔",
                Priority = 2,
                AssetName = "regular_tower",
                Kind = RegularMaster.KIND.Tower,
            }
        );
        // The end lies 365 days on, far past the single week for which a world is built.
        tables.Add(
            new RegularSectionMaster
            {
                Code = "regular_tower",
                RegularCode = "regular_tower",
                Kind = (int)RegularSectionMaster.KIND.Challenge,
                TopAssetName = "regular_tower",
                BGMAssetName = "bgm_trial",
                EndAt = tables.Day(365),
            }
        );
        GroupRows.AddCategory(tables, "category_tower", QuestEnum.CATEGORY.Tower, "塔クエスト", "一階ずつ、空へ近づく。");
        foreach (var (index, tower) in _towers.Index())
            AddTower(tables, CodeOf(index + 1), tower, index);
        // Tales belong to the first tower only. Its quests end in _1 to _6 in each table, and _6
        // is the tenth floor: floor 50 gives quest_tower_0001_table_5_6. So a tale's floor should
        // be a multiple of ten that the tower has; floor 15 would land on the quest of floor 10.
        foreach (var tale in TowerTales.All)
            TaleContent.Add(
                tables,
                $"{TaleContent.TowerStory}_floor_{tale.Floor}{(tale.After ? "_after" : "")}",
                TaleContent.EventShelf,
                tale.Title,
                tale.Script,
                tale.After ? StoryEnum.CONDITION_KIND.AfterBattle : StoryEnum.CONDITION_KIND.BeforeBattle,
                $"quest_{CodeOf(1)}_table_{tale.Floor / 10}_6"
            );
    }

    static void AddTower(Tables tables, string code, Tower tower, int index)
    {
        GroupRows.AddGroup(tables, "group_" + code, "category_tower", "塔", tower.Name, index + 1);
        // AddMissions runs while this row is being made: it adds the missions to their own tables
        // and returns the category's code. MaxLevel is 50 for five rows of floors and 20 for two,
        // but 0 for an endless tower, whose Top is merely the end of its missions.
        tables.Add(
            new TowerMaster
            {
                Code = code,
                Name = tower.Name,
                AssetName = code,
                OpenDaysText = tower.OpenDays,
                SortOrder = index + 1,
                QuestTableGroupCode = code,
                FreeClearLevel = 10,
                DailyClearLimitCount = tower.FloorsPerDay,
                MissionCategoryCode = AddMissions(tables, code, tower, index),
                CanAuto = tower.CanAuto,
                StartStoryCode = index == 0 ? TaleContent.TowerStory : "",
                MaxLevel = tower.IsEndless ? 0 : 10 * tower.Floors.Length,
            }
        );
        tables.Add(
            new RegularContentsMaster
            {
                Code = "regular_" + code,
                RegularCode = "regular_tower",
                Kind = (int)RegularContentsMaster.KIND.Tower,
                KindCode = code,
            }
        );
        // The null stands where tournaments pass their fair's days: a tower's ranking has no
        // period.
        ContestRows.AddRanking(tables, code + "_ranking", ContentsRankingMaster.KIND.TowerProcess, code, null);
        AddFeather(tables, code, tower, index);
        for (var ten = 0; ten < tower.Floors.Length; ten++)
            AddTenFloors(tables, code, tower, index, ten);
        AddShownSeals(tables, code, tower, index);
    }

    /// <summary>
    /// KindCode binds the feather to its own tower, so each tower needs one. The asset's name lacks
    /// the "item_" that the code has.
    /// </summary>
    static void AddFeather(Tables tables, string code, Tower tower, int index) =>
        tables.Add(
            new ItemMaster
            {
                Code = FeatherOf(code),
                AssetNameText = $"{code}_feather",
                Name = $"{tower.Name}の羽根",
                Kind = ItemMaster.ITEM_KIND.TowerRecover,
                KindCode = code,
                Rarity = 2,
                SortOrder = 300 + index,
                Description = $"{tower.Name}の、今日の挑戦回数が元に戻る。",
            }
        );

    /// <summary>
    /// Adds the quests of ten floors. The boss appears twice. On the tenth floor it is stronger, and guards a seal and a feather.
    /// </summary>
    static void AddTenFloors(Tables tables, string code, Tower tower, int index, int ten)
    {
        var table = $"{code}_table_{ten + 1}";
        // FromLevel is 1, 11, 21 and so on. An endless tower gets no rows beyond its last ten;
        // that one has to serve for all higher floors.
        tables.Add(
            new TowerQuestGroupMaster
            {
                Code = table,
                GroupCode = code,
                FromLevel = 10 * ten + 1,
                TowerQuestTableCode = table,
            }
        );
        // Just the last row of floors is bound to UpperDays. The rows below it get null, and so
        // does the last one of a tower without such days.
        var days = ten == tower.Floors.Length - 1 ? tower.UpperDays : null;
        var floors = tower.Floors[ten];
        // Appending the last entry makes six quests out of five: places 0 to 3 are ordinary
        // floors, 4 is the boss, and 5 the same boss again for the tenth floor.
        foreach (var (place, waves) in floors.Append(floors[^1]).Index())
        {
            // The tenth floor counts as a boss, too, so wherever the two are treated differently,
            // isTenth has to be asked first.
            var (isBoss, isTenth) = (place >= floors.Length - 1, place == floors.Length);
            var quest = $"quest_{table}_{place + 1}";
            // The last number given to the quest grows by 1 a place and 11 a ten: 4 to 9 in the
            // first ten, 15 to 20 in the second. An endless tower starts at 30 instead of 4. Order
            // leaves gaps, 1 to 6 and then 11 to 16, so that the tens stay in sequence. The seal
            // has an even step here; the missions take the odd ones.
            QuestRows.Add(
                tables,
                new(
                    quest,
                    "group_" + code,
                    isBoss ? $"{tower.Name}　踊り場の主" : tower.Name,
                    tower.Story,
                    waves,
                    (tower.IsEndless ? 30 : 4) + 11 * ten + place
                )
                {
                    Type = QuestEnum.TYPE.Tower,
                    Land = $"{tower.Land} tower",
                    Order = 10 * ten + place + 1,
                    ReleasedBy = Chapters.OpensTowers,
                    StarGroup = QuestRows.NoStars,
                    Rules = tower.Rule,
                    SkipsPerDay = 0,
                    Cost = (Codes.Stamina, 0),
                    Begin = tables.From(days),
                    End = tables.To(days),
                    Drops = isBoss ? [(Codes.Whetstone, 1 + ten), (Codes.SkillNote, 1 + ten)] : [],
                    FirstRewards = isTenth ? [(SealOf(index, 2 * ten), 1), (FeatherOf(code), 1)] : [],
                    Rewards = isBoss
                        ? [(Codes.FreeGem, 50), (BoxContent.JunkBox, 2 + ten)]
                        : [(Codes.UnitCoin, 300 * (ten + 1)), (Codes.SealCoin, 150 * (ten + 1))],
                }
            );
            // Index counts separately for each kind: 1 to 4 for ordinary floors, then 1 for the
            // boss and 2 for its stronger return on the tenth floor.
            tables.Add(
                new TowerQuestTableMaster
                {
                    GroupCode = table,
                    Code = quest,
                    Kind = isBoss ? TowerQuestTableMaster.KIND.Boss : TowerQuestTableMaster.KIND.Normal,
                    Index =
                        isTenth ? 2
                        : isBoss ? 1
                        : place + 1,
                    QuestCode = quest,
                }
            );
        }
    }

    /// <summary>Adds the seals that the tower's screen shows: one for every ten floors, and none above the top.</summary>
    static void AddShownSeals(Tables tables, string code, Tower tower, int index)
    {
        // Runs one past the last ten, to a row with an empty item that ends the display: a tower
        // of 50 floors gets levels 1 to 41 with seals and 51 without. In the endless tower, tens 0
        // to 2 show the bosses' seals. From ten 3 on, step 2 * 3 + 1 = 7 is the seal of the
        // mission for floor 40, which AddMissions reaches as 2 * 4 - 1.
        for (var ten = 0; ten <= tower.Top / 10; ten++)
            tables.Add(
                new TowerRewardPickUpMaster
                {
                    TowerCode = code,
                    Level = 10 * ten + 1,
                    ItemCode =
                        ten == tower.Top / 10 ? ""
                        : ten < tower.Floors.Length ? SealOf(index, 2 * ten)
                        // The bosses of an endless tower give their seals only once. On its higher floors, only missions give any.
                        : SealOf(index, 2 * ten + 1),
                }
            );
    }

    /// <summary>
    /// Both numbers count from 0. Bosses use even steps and missions odd ones, so the two never ask
    /// for the same place within a tower: the first tower's boss of floor 10 has place 18, its
    /// mission 25. The three towers keep apart as well, because neither 23 nor 46 is a multiple of
    /// 7.
    /// </summary>
    static string SealOf(int tower, int step) => Stickers.PrizeAt(18 + 23 * tower + 7 * step);

    /// <summary>Adds missions for three of every ten floors, up to <see cref="Tower.Top"/>.</summary>
    /// <returns>The code of their category.</returns>
    static string AddMissions(Tables tables, string code, Tower tower, int index)
    {
        var category = "mission_" + code;
        tables.Add(
            new MissionCategoryMaster
            {
                Code = category,
                Name = tower.Name,
                Kind = MissionEnum.CATEGORY_KIND.Tower,
                SortOrder = 100 + index,
                ResetType = MissionEnum.RESET_KIND.Total,
                TabAssetName = $"mission_tab_{(int)MissionEnum.CATEGORY_KIND.Tower}",
            }
        );
        // Keeps floors 2, 5, 10, 12, 15, 20 and so on: 15 missions for 50 floors, 30 for the
        // endless tower.
        foreach (var floor in Enumerable.Range(1, tower.Top).Where(floor => floor % 10 is 0 or 2 or 5))
        {
            // Here the ten counts from 1, and adding 9 before dividing keeps the tenth floor in
            // its own ten: floor 10 gives 1, floor 12 gives 2.
            var (mission, ten) = (Codes.Step(category, floor), (floor + 9) / 10);
            tables.Add(
                new MissionMaster
                {
                    Code = mission,
                    CategoryCode = category,
                    SortOrder = floor,
                    GroupCode = category,
                    Name = $"{tower.Name}の{floor}階をクリアする",
                    Kind = MissionEnum.KIND.TowerBreakThrough,
                    KindCode = code,
                    KindValue = floor,
                    KindAmount = 1,
                }
            );
            // The last case can only be a tenth floor, as the filter above lets no other digits
            // through. Coins, notes and whetstones grow with the ten, while gems and tickets stay
            // the same.
            Prize[] prizes = (floor % 10) switch
            {
                2 => [(Codes.FreeGem, 30), (Codes.UnitCoin, 1000 * ten)],
                5 => [(Codes.GachaTicket, 1), (FeatherOf(code), 1), (Codes.SkillNote, 5 * ten)],
                _ => [(SealOf(index, 2 * ten - 1), 1), (Codes.FreeGem, 100), (Codes.SealCoin, 1000 * ten), (Codes.Whetstone, 5 * ten)],
            };
            // The crown goes in front, and the codes count the joined list. On floor 50 of the
            // first tower, its two crown prizes are numbers 1 and 2, and the usual four follow as
            // 3 to 6.
            tables.Add(
                (floor == tower.Top ? tower.Crown : [])
                    .Concat(prizes)
                    .Select(
                        (prize, place) =>
                            new MissionRewardItemMaster
                            {
                                Code = Codes.Step(mission, place + 1),
                                MissionCode = mission,
                                ItemCode = prize.Item,
                                Amount = prize.Amount,
                            }
                    )
            );
        }
        return category;
    }
}

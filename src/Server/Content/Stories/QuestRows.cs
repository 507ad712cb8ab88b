using System.Globalization;
using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>The level of a quest's enemies. Clients don't get this table; they see the recommended power.</summary>
public sealed class QuestLevel : Record
{
    public string Code { get; init; } = "";
    public double Level { get; init; }
}

/// <summary>An item and its amount.</summary>
readonly record struct Prize(string Item, int Amount)
{
    public static implicit operator Prize((string Item, int Amount) prize) => new(prize.Item, prize.Amount);
}

/// <summary>Makes all tables of a quest, wherever it is played.</summary>
static class QuestRows
{
    public const string Stars = "stars_main";
    public const string NoStars = "";

    /// <param name="Waves">Numbers of <see cref="Monsters"/>, front first; "12 12 / 12 1" has two waves. Empty for no fight.</param>
    /// <param name="Level">About the level of units that can win it.</param>
    public sealed record Quest(string Code, string Group, string Title, string About, string Waves, double Level)
    {
        public QuestEnum.TYPE Type { get; init; }

        /// <summary>In the words of <see cref="Art.Land"/>.</summary>
        public string Land { get; init; } = "meadow";
        public int Order { get; init; } = 1;
        public string ReleasedBy { get; init; } = "";

        /// <summary>Requirements besides another quest: an item that is spent, and one that the player only has to own.</summary>
        public Prize? Key { get; init; }
        public Prize? Proof { get; init; }
        public Prize Cost { get; init; } = (Codes.Stamina, 6);
        public string StarGroup { get; init; } = Stars;
        public string MapObject { get; init; } = "";
        public string MapName { get; init; } = "";
        public string Rules { get; init; } = "";
        public int TriesPerDay { get; init; }

        /// <summary>Returns the code of the enemy for a number in the waves.</summary>
        public Func<int, string> EnemyOf { get; init; } = Codes.Enemy;

        /// <summary>Whether it can be won only once.</summary>
        public bool IsOnce { get; init; }

        /// <summary>Whether its dialog shows its last enemy at full length, like a rematch.</summary>
        public bool ShowsEnemy { get; init; }

        /// <summary>Whether it is beside the way through its group.</summary>
        public bool IsSP { get; init; }

        /// <summary>Whether it is off the road of its map, and shows its prize.</summary>
        public bool IsEX { get; init; }

        /// <summary>How often the quest can be skipped per day; no more often than it can be played.</summary>
        public int SkipsPerDay { get; init; } = GameRules.MaxSkips;
        public string Begin { get; init; } = "";
        public string End { get; init; } = "";

        /// <summary>Whether lists hide it outside its period. Others are shown locked.</summary>
        public bool IsOnlySeenThen { get; init; }

        /// <summary>Whether lists show a picture of its place.</summary>
        public bool HasPicture { get; init; } = true;

        public IEnumerable<Prize> FirstRewards { get; init; } = [];
        public IEnumerable<Prize> Rewards { get; init; } = [];
        public IEnumerable<Prize> Drops { get; init; } = [];

        /// <summary>Drops that the quest's dialog doesn't list.</summary>
        public IEnumerable<Prize> Surprises { get; init; } = [];

        /// <summary>Whether lists warn that it is harder than its neighbours.</summary>
        public bool IsHard { get; init; }
    }

    public static void Add(Tables tables, Quest quest)
    {
        var waves = quest.Waves.Split('/', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
        var groups = waves.Select((_, wave) => $"{quest.Code}_wave{wave + 1}").ToList();
        var isBoss = HasBoss(quest.Waves);
        foreach (var (group, enemies) in groups.Zip(waves))
        {
            tables.Add(new EnemyGroupMaster { Code = group });
            foreach (var (place, number) in enemies.Split(' ').Select(int.Parse).Index())
                tables.Add(
                    new EnemyGroupMemberMaster
                    {
                        Code = $"{group}_{place}",
                        EnemyGroupCode = group,
                        EnemyUnitCode = quest.EnemyOf(number),
                        PositionIndex = place,
                    }
                );
        }

        tables.Add(new QuestLevel { Code = quest.Code, Level = quest.Level });
        tables.Add(
            new QuestMaster
            {
                ID = tables.Next<QuestMaster>(),
                Code = quest.Code,
                Title = quest.Title,
                Description = quest.About,
                QuestType = quest.Type,
                EnemyType = isBoss ? QuestEnum.ENEMY_TYPE.Boss : QuestEnum.ENEMY_TYPE.Normal,
                SortOrder = quest.Order,
                IsSP = quest.IsSP,
                IsEX = quest.IsEX,
                QuestLevelType = (int)(quest.IsHard ? QuestEnum.QUEST_LEVEL_TYPE.Hard : QuestEnum.QUEST_LEVEL_TYPE.Normal),
                TryLimitKind = quest.TriesPerDay > 0 ? QuestEnum.LIMIT_KIND.Daily : QuestEnum.LIMIT_KIND.Default,
                TryLimitCount = quest.IsOnce ? 1 : quest.TriesPerDay,
                SkippableKind = quest.SkipsPerDay > 0 ? QuestEnum.SKIP_KIND.Daily : QuestEnum.SKIP_KIND.NoSkip,
                SkippableCount = quest.TriesPerDay > 0 ? Math.Min(quest.SkipsPerDay, quest.TriesPerDay) : quest.SkipsPerDay,
                RecommendedPower = waves.Length > 0 ? PowerFor(quest.Level, waves.Max(StrengthOf), isBoss) : 0,
                MapObjectName = quest.MapObject,
                MapDisplayName = quest.MapName,
                QuestGroupCode = quest.Group,
                MissionGroupCode = quest.StarGroup,
                ReleaseQuestCode = quest.ReleasedBy,
                BgAssetName = $"battle_bg_{Codes.OfLand(quest.Land)}",
                BgmName = LandMusic.OfBattle(quest.Land, isBoss),
                ThumbnailAssetName = quest.HasPicture ? $"quest_thumbnail_{Codes.OfLand(quest.Land)}" : "",
                EnemyDetailAssetName =
                    quest.ShowsEnemy || quest.Type == QuestEnum.TYPE.BossRematch ? $"enemy_detail_{waves[^1].Split(' ')[^1]}" : "",
                EnemyGroupCodesText = string.Join(',', groups),
                RuleCodesText = quest.Rules,
                ReleaseConditionCodesText = string.Join(',', AddConditions(tables, quest)),
                BeginningAtText = quest.Begin,
                EndAtText = quest.End,
                IsDisplayedWhenAvailable = quest.IsOnlySeenThen,
            }
        );
        tables.Add(
            new QuestRequiredItemMaster
            {
                ID = tables.Next<QuestRequiredItemMaster>(),
                Code = quest.Code,
                QuestCode = quest.Code,
                ItemCode = quest.Cost.Item,
                ItemAmount = quest.Cost.Amount,
            }
        );
        AddGifts(tables, quest);
    }

    /// <returns>The codes of the conditions.</returns>
    static List<string> AddConditions(Tables tables, Quest quest)
    {
        (Prize? Item, QuestReleaseConditionMaster.CONDITION_KIND Kind)[] conditions =
        [
            (quest.Key, QuestReleaseConditionMaster.CONDITION_KIND.ITEM),
            (quest.Proof, QuestReleaseConditionMaster.CONDITION_KIND.NoItemConsumption),
        ];
        var codes = new List<string>();
        foreach (var (item, kind) in conditions)
            if (item is { } needed)
            {
                codes.Add($"{quest.Code}_{kind}".ToLowerInvariant());
                tables.Add(
                    new QuestReleaseConditionMaster
                    {
                        Id = tables.Next<QuestReleaseConditionMaster>(),
                        Code = codes[^1],
                        Kind = (int)kind,
                        KindCode = needed.Item,
                        KindValue = needed.Amount,
                    }
                );
            }

        return codes;
    }

    static void AddGifts(Tables tables, Quest quest)
    {
        var rewards = quest.FirstRewards.Select(gift => (gift, IsFirst: true)).Concat(quest.Rewards.Select(gift => (gift, IsFirst: false)));
        foreach (var (index, (gift, isFirst)) in rewards.Index())
            tables.Add(
                new QuestClearRewardMaster
                {
                    ID = tables.Next<QuestClearRewardMaster>(),
                    Code = $"{quest.Code}_r{index + 1}",
                    QuestCode = quest.Code,
                    ItemCode = gift.Item,
                    ItemAmount = gift.Amount,
                    FirstOnlyFlag = isFirst,
                    IsPickUp = isFirst && index == 0,
                }
            );
        foreach (var (index, gift) in quest.Drops.Concat(quest.Surprises).Index())
            tables.Add(
                new QuestDropItemMaster
                {
                    ID = tables.Next<QuestDropItemMaster>(),
                    Code = $"{quest.Code}_d{index + 1}",
                    QuestCode = quest.Code,
                    ItemCode = gift.Item,
                    ItemAmount = gift.Amount,
                    IsHidden = index >= quest.Drops.Count(),
                    IsPickUp = index == 0 && quest.Drops.Any(),
                }
            );
    }

    /// <summary>The pay for every win, first or repeated.</summary>
    public static Prize[] PayFor(double level, int times = 1) =>
        [(Codes.PlayerExp, times * (10 + (int)level)), (Codes.UnitCoin, times * (100 + (int)(20 * level)))];

    /// <summary>
    /// The recommended power. With this much a player nearly always wins, and with three quarters of it more often than not, as
    /// tools/Progress shows. A party of the level has two more squads, which fill up on the way to level 30, and needs less of its power if
    /// the strongest wave is weak. A boss with its tricks takes more power than a group of the same strength.
    /// </summary>
    static int PowerFor(double level, double strength, bool isBoss) =>
        (int)(SquadPower(level) * Math.Min(3, 1 + (level - 1) / 15) * (isBoss ? 0.515 : 0.4) * Math.Pow(strength, 0.37) / 100) * 100;

    static bool HasBoss(string waves) =>
        waves
            .Split([' ', '/'], StringSplitOptions.RemoveEmptyEntries)
            .Any(number => Monsters.All[int.Parse(number, CultureInfo.InvariantCulture) - 1].Boss);

    static double StrengthOf(string wave) =>
        wave.Split(' ').Sum(number => Monsters.All[int.Parse(number, CultureInfo.InvariantCulture) - 1].Strength);

    /// <summary>About the power of four units of that level, up to the highest level of units. Boosts are worth six more levels.</summary>
    static double SquadPower(double level) => 4 * (1380 + 100 * (Math.Min(level, HeroContent.MaxLevel + 6) - 1));

    /// <summary>Adds a quest's stars. The kinds are 1 for a win, 2 for one without losses, 3 for one within a number of seconds.</summary>
    public static void AddStars(Tables tables, string group, int gems, params (int Kind, int Amount, string Text)[] stars)
    {
        tables.Add(new QuestMissionGroupMaster { ID = tables.Next<QuestMissionGroupMaster>(), Code = group });
        foreach (var (index, star) in stars.Index())
            tables.Add(
                new QuestMissionMaster
                {
                    ID = tables.Next<QuestMissionMaster>(),
                    Code = string.Create(CultureInfo.InvariantCulture, $"{group}_{index + 1}"),
                    MissionGroupCode = group,
                    Kind = star.Kind,
                    KindAmount = star.Amount,
                    ItemCode = gems > 0 ? Codes.FreeGem : "",
                    ItemAmount = gems,
                    Description = star.Text,
                }
            );
    }
}

using System.Text.Json.Serialization;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.State;

/// <summary>
/// Files of earlier versions have one record of each thing that comes round. Those that last find their places in
/// <see cref="ByTime{T}"/>; what was counted for a day is forgotten. Each class below is a section as it was.
/// </summary>
static class EarlierFiles
{
    public static void Read(PlayerState player, GameWorld world)
    {
        var (open, login) = (player.Get<RoundsSection>().OpenDays, player.Peek<AccountSection>().LastLoginAt);
        if (open.Count > 0 || login == default)
            return;
        open.Add(login.GameDay());
        var rounds = player.Peek<Rounds>().Began;

        var (old, quests) = (player.Peek<Quests>(), player.Get<QuestsSection>());
        foreach (var quest in old.Opened)
            quests.Records[quest.QuestCode, BeganWith(world.Find<QuestMaster>(quest.QuestCode)?.QuestGroupCode ?? "")] = quest;
        foreach (var boxes in old.GroupAchievements)
            quests.StarBoxes[boxes.QuestGroupCode, BeganWith(boxes.QuestGroupCode)] = boxes;
        foreach (var charms in old.RevisedStatuses)
            if (world.Find<QuestRevisedStatusMaster>(charms.QuestRevisedStatusCode) is { } row)
                quests.Charms[row.Code, Began(row.QuestCategoryCode, row.BeginningAtText)] = charms;

        foreach (var (code, day) in player.Peek<LoginBonuses>().Received)
            player.Get<LoginBonusesSection>().Counts[code, Began(code, world.Find<LoginBonusMaster>(code)?.BeginningAtText)] = day;

        var points = player.Peek<Points>();
        foreach (var point in points.Values)
            player.Get<PointsSection>().Sums[point.ContentsPointCode, points.Periods.GetValueOrDefault(point.ContentsPointCode, "")] = new()
            {
                Value = point.Value,
                Taken =
                [
                    .. points
                        .Rewards.Where(taken => taken.PointId == point.Id)
                        .Select(taken => EarlierCodes.Renew(taken.ContentsPointItemCode)),
                ],
            };

        foreach (var (code, battle) in player.Peek<AllOutBattles>().Battles)
            player.Get<AllOutBattlesSection>().Periods[code, battle.Period] = new()
            {
                BestScore = battle.BestScore,
                BestDifficulty = battle.BestDifficulty,
                TotalScore = battle.TotalScore,
                Challenge =
                    battle.Difficulty.Length == 0
                        ? null
                        : new()
                        {
                            Difficulty = battle.Difficulty,
                            IsMock = battle.IsMock,
                            EnemyHp = battle.EnemyHp,
                            Milliseconds = battle.Milliseconds,
                            Parties = battle.Parties,
                        },
            };

        if (player.Peek<MiniGame>() is { Season.Length: > 0 } game)
            player.Get<MiniGameSection>().Seasons["", game.Season] = new() { BestScore = game.BestScore, DailyScores = game.DailyScores };

        foreach (var (key, round) in player.Peek<Tournaments>().Levels)
            player.Get<TournamentsSection>().Wins[key.Split(' ')[0], key.Split(' ')[1]] = round - 1;

        var gachas = player.Peek<Gachas>();
        foreach (var ceiling in gachas.Ceilings)
        {
            var gacha = world.Rows<GachaMaster>().FirstOrDefault(row => row.GachaCeilingCode == ceiling.GachaCeilingCode);
            player.Get<GachasSection>().Points[ceiling.GachaCeilingCode, Began(gacha?.Code ?? "", gacha?.BeginningAtText)] = ceiling.Point;
        }

        // They are of a time long past.
        foreach (var (ceiling, left) in gachas.LeftPoints)
            player.Get<GachasSection>().Points[ceiling, default(DateOnly).Text()] = left;

        var passes = player.Peek<BattlePasses>();
        foreach (var pass in passes.Passes)
            player.Get<BattlePassesSection>().Rounds[pass.BattlePassCode, passes.Began.GetValueOrDefault(pass.Id, "")] = pass;

        var missions = player.Peek<Missions>();
        foreach (var mission in missions.Progress.Values)
            if (world.Find<MissionMaster>(EarlierCodes.Renew(mission.MissionCode)) is { } row)
            {
                var begin = World.Missions.BeginOf(world, row, missions.Day);
                if (begin.Length > 0 && begin == row.BeginningAtText)
                    begin = Began(row.CategoryCode, begin);
                mission.MissionCode = row.Code;
                player.Get<MissionsSection>().Progress[row.Code, begin] = mission;
            }

        foreach (var story in player.Get<StoriesSection>().Stories)
            story.StoryCode = EarlierCodes.Renew(story.StoryCode);

        foreach (var (goods, bought) in player.Peek<Shops>().Bought)
            player.Get<ShopsSection>().Purchases[EarlierCodes.Renew(goods), bought.Since == default ? "" : bought.Since.Text()] =
                bought.Count;

        var (payments, orders) = (player.Get<PaymentsSection>(), player.Peek<Payments>());
        payments.Orders =
        [
            .. orders.Transactions.Select(paid => new PaymentsSection.Order { Transaction = paid, IsPaid = true }),
            .. orders.Unpaid.Select(unpaid => new PaymentsSection.Order
            {
                Product = unpaid.Value,
                Transaction = unpaid.Key,
                BegunAt = orders.BegunAt.GetValueOrDefault(unpaid.Key, login),
            }),
            .. orders.Begun.Select(begun => new PaymentsSection.Order
            {
                Product = begun,
                BegunAt = orders.BegunAt.GetValueOrDefault(begun, login),
            }),
        ];
        foreach (var payment in payments.Payments.Where(payment => payment.LastBoughtAtText.Length > 0))
            if (world.Find<PaymentMaster>(payment.PaymentCode) is { } row)
                payments.Purchases[row.Code, PaymentsApi.PeriodOf(row, GameTime.Read(payment.LastBoughtAtText))] = payment.BuyCount;
        foreach (var subscription in payments.Subscriptions.Where(subscription => subscription.LastReceivedAtText.Length > 0))
        {
            var last = GameTime.Read(subscription.LastReceivedAtText).GameDay();
            payments.Letters[subscription.SubscriptionCode, last.Text()] = 1;
            payments.LettersLeft[subscription.SubscriptionCode] = Math.Max(
                0,
                GameTime.Read(subscription.ExpiredAtText).GameDay().DayNumber - last.DayNumber - 1
            );
        }

        string BeganWith(string questGroup) =>
            World.Quests.BeginOf(world, questGroup) is { Length: > 0 } begin
                ? Began(world.Get<QuestGroupMaster>(questGroup).CategoryCode, begin)
                : "";

        // The begin that was noted. What has none has come round only once so far.
        string Began(string code, string? begin) => rounds.GetValueOrDefault(code, begin ?? "");
    }

    public sealed class Rounds
    {
        /// <summary>When each thing has begun last, by code.</summary>
        public Dictionary<string, string> Began { get; set; } = [];
    }

    public sealed class Quests
    {
        [JsonPropertyName("quests")]
        public List<QuestDTO> Opened { get; set; } = [];
        public List<QuestGroupAchievementDTO> GroupAchievements { get; set; } = [];
        public List<QuestRevisedStatusDTO> RevisedStatuses { get; set; } = [];
    }

    public sealed class LoginBonuses
    {
        public Dictionary<string, int> Received { get; set; } = [];
    }

    public sealed class Points
    {
        [JsonPropertyName("points")]
        public List<ContentsPointDTO> Values { get; set; } = [];
        public Dictionary<string, string> Periods { get; set; } = [];
        public List<ContentsPointRewardDTO> Rewards { get; set; } = [];
    }

    public sealed class AllOutBattles
    {
        public Dictionary<string, Standing> Battles { get; set; } = [];

        public sealed record Standing(
            string Period,
            long BestScore,
            string BestDifficulty,
            long TotalScore,
            string Difficulty,
            bool IsMock,
            long EnemyHp,
            long Milliseconds,
            List<AllOutBattlePartyDTO> Parties
        );
    }

    public sealed class MiniGame
    {
        public string Season { get; set; } = "";
        public long BestScore { get; set; }
        public SortedDictionary<string, long> DailyScores { get; set; } = [];
    }

    public sealed class Tournaments
    {
        /// <summary>The round to play next, by code and begin.</summary>
        public Dictionary<string, int> Levels { get; set; } = [];
    }

    public sealed class Gachas
    {
        public List<GachaCeilingDTO> Ceilings { get; set; } = [];
        public Dictionary<string, int> LeftPoints { get; set; } = [];
    }

    public sealed class BattlePasses
    {
        public List<BattlePassDTO> Passes { get; set; } = [];
        public Dictionary<long, string> Began { get; set; } = [];
    }

    public sealed class Missions
    {
        [JsonPropertyName("missions")]
        public Dictionary<string, MissionDTO> Progress { get; set; } = [];
        public DateOnly Day { get; set; }
    }

    public sealed class Shops
    {
        public Dictionary<string, Purchases> Bought { get; set; } = [];

        public sealed record Purchases(int Count, DateOnly Since);
    }

    public sealed class Payments
    {
        /// <summary>What was paid, by the digests of the store's transactions.</summary>
        public List<string> Transactions { get; set; } = [];

        /// <summary>Products that were allowed to begin, by code, and orders to be paid later: their products by the digests.</summary>
        public List<string> Begun { get; set; } = [];
        public Dictionary<string, string> Unpaid { get; set; } = [];

        /// <summary>When either was begun, by the same keys.</summary>
        public Dictionary<string, DateTimeOffset> BegunAt { get; set; } = [];
    }
}

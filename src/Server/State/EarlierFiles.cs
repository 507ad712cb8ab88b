using System.Globalization;
using System.Text.Json.Serialization;
using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.World;

namespace Tarvo.Server.State;

/// <summary>
/// Files of earlier versions have one record of each thing that comes round, and say elsewhere which time it is of. Here they get their
/// places in <see cref="ByTime{T}"/>. Each class is a section as it was, and finds nothing once that has been saved in the new form.
/// </summary>
static class EarlierFiles
{
    public static void Read(PlayerState player, GameWorld world)
    {
        new Records
        {
            Rounds = player.Peek<Rounds>(),
            LoginBonuses = player.Peek<LoginBonuses>(),
            Points = player.Peek<Points>(),
            Prizes = player.Peek<Prizes>(),
            AllOutBattles = player.Peek<AllOutBattles>(),
            MiniGame = player.Peek<MiniGame>(),
            Gachas = player.Peek<Gachas>(),
            BattlePasses = player.Peek<BattlePasses>(),
            Missions = player.Peek<Missions>(),
            Shops = player.Peek<Shops>(),
            Payments = player.Peek<Payments>(),
            Tournaments = player.Peek<Tournaments>(),
            Quests = player.Get<QuestsSection>(),
        }.Move(player, world);

        var (open, login) = (player.Get<RoundsSection>().OpenDays, player.Peek<AccountSection>().LastLoginAt);
        if (open.Count == 0 && login != default)
            open.Add(login.GameDay());
    }

    public sealed class Rounds
    {
        public Dictionary<string, string> Began { get; set; } = [];
        public DateOnly LatestDay { get; set; }

        /// <summary>All as it was before the machine's date made a leap.</summary>
        public Records? Bookmark { get; set; }
    }

    public sealed class LoginBonuses
    {
        public DateOnly Day { get; set; }
        public Dictionary<string, int> Received { get; set; } = [];
    }

    public sealed class Points
    {
        [JsonPropertyName("points")]
        public List<ContentsPointDTO> Values { get; set; } = [];
        public Dictionary<string, string> Periods { get; set; } = [];
        public List<ContentsPointRewardDTO> Rewards { get; set; } = [];
    }

    public sealed class Prizes
    {
        public Dictionary<string, string> Given { get; set; } = [];
    }

    public sealed class AllOutBattles
    {
        public Dictionary<string, Standing> Battles { get; set; } = [];

        public sealed class Standing : AllOutBattlesSection.Standing
        {
            public string Period { get; set; } = "";
        }
    }

    public sealed class MiniGame
    {
        public string Season { get; set; } = "";
        public long BestScore { get; set; }
        public SortedDictionary<string, long> DailyScores { get; set; } = [];
    }

    public sealed class Gachas
    {
        [JsonPropertyName("gachas")]
        public List<GachaDTO> Draws { get; set; } = [];
        public List<GachaCeilingDTO> Ceilings { get; set; } = [];
        public List<GachaCeilingItemDTO> CeilingItems { get; set; } = [];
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
        public SortedDictionary<string, MissionDTO> Progress { get; set; } = [];
        public DateOnly Day { get; set; }
    }

    public sealed class Shops
    {
        public Dictionary<string, Purchases> Bought { get; set; } = [];

        public sealed class Purchases
        {
            public int Count { get; set; }
            public DateOnly Since { get; set; }
        }
    }

    public sealed class Payments
    {
        public int? MonthlyPrice { get; set; }
        public DateOnly Month { get; set; }
    }

    public sealed class Tournaments
    {
        /// <summary>The round to play next, by code and begin.</summary>
        public Dictionary<string, int> Levels { get; set; } = [];
    }

    public sealed class Records
    {
        public Rounds Rounds { get; set; } = new();
        public LoginBonuses LoginBonuses { get; set; } = new();
        public Points Points { get; set; } = new();
        public Prizes Prizes { get; set; } = new();
        public AllOutBattles AllOutBattles { get; set; } = new();
        public MiniGame MiniGame { get; set; } = new();
        public Gachas Gachas { get; set; } = new();
        public BattlePasses BattlePasses { get; set; } = new();
        public Missions Missions { get; set; } = new();
        public Shops Shops { get; set; } = new();
        public Payments Payments { get; set; } = new();
        public Tournaments Tournaments { get; set; } = new();
        public QuestsSection Quests { get; set; } = new();

        public void Move(PlayerState player, GameWorld world)
        {
            Rounds.Bookmark?.Move(player, world);
            if (Rounds.LatestDay != default)
                player.Get<RoundsSection>().OpenDays.Add(Rounds.LatestDay);

            var quests = player.Get<QuestsSection>();
            foreach (var fair in Fairs.All)
                if (Rounds.Began.TryGetValue(Fairs.CategoryOf(fair.Code), out var began))
                {
                    if (Quests != quests)
                        player.Get<FairsSection>().Times[fair.Code, began] = Quests.TakeFair(world, fair);
                    else
                        quests.FairsBegan[fair.Code] = began;
                }

            if (LoginBonuses.Day != default)
                player.Get<TalliesSection>().Counts[nameof(LoginBonusesDTO), LoginBonuses.Day.Text()] = 1;
            foreach (var (code, count) in LoginBonuses.Received)
                player.Get<LoginBonusesSection>().Counts[code, Began(code, world.Find<LoginBonusMaster>(code)?.BeginningAtText)] = count;

            foreach (var point in Points.Values)
            {
                var (code, begin) = (point.ContentsPointCode, world.Find<ContentsPointMaster>(point.ContentsPointCode)?.BeginningAt ?? "");
                player.Get<PointsSection>().Sums[code, Points.Periods.GetValueOrDefault(code, begin)] = new()
                {
                    Value = point.Value,
                    Taken = [.. Points.Rewards.Where(taken => taken.PointId == point.Id).Select(taken => taken.ContentsPointItemCode)],
                };
            }

            foreach (var (battle, standing) in AllOutBattles.Battles)
                player.Get<AllOutBattlesSection>().Standings[battle, standing.Period] = standing;

            if (MiniGame.Season.Length > 0)
                player.Get<MiniGameSection>().Seasons["", MiniGame.Season] = new()
                {
                    BestScore = MiniGame.BestScore,
                    DailyScores = MiniGame.DailyScores,
                };

            // The best place leaves nothing to be paid.
            var places = player.Get<PrizesSection>().Places;
            foreach (var (ranking, end) in Prizes.Given)
                places[ranking, end] = 1;
            if (Prizes.Given.TryGetValue(MiniGameContent.DailyRanking, out var last))
                foreach (
                    var day in MiniGame.DailyScores.Keys.Select(day => DateOnly.ParseExact(day, "yyyyMMdd", CultureInfo.InvariantCulture))
                )
                    if (day.AddDays(1).Begin() <= GameTime.Read(last))
                        places[MiniGameContent.DailyRanking, day.AddDays(1).Begin().Text()] = 1;

            var gachas = player.Get<GachasSection>();
            foreach (var record in Gachas.Draws)
            {
                var begin = Began(record.GachaCode, world.Find<GachaMaster>(record.GachaCode)?.BeginningAtText);
                gachas.Draws[record.GachaCode, begin] = record;
                if (record.LastDiscountPickedAtText.Length > 0)
                    player.Get<TalliesSection>().Counts[World.Gachas.FirstDrawOf(record.GachaCode), begin] = 1;
            }

            foreach (var ceiling in Gachas.Ceilings)
            {
                var gacha = world.Rows<GachaMaster>().FirstOrDefault(row => row.GachaCeilingCode == ceiling.GachaCeilingCode);
                var begin = Began(gacha?.Code ?? "", gacha?.BeginningAtText);
                gachas.Points[ceiling.GachaCeilingCode, begin] = ceiling.Point;
                foreach (var taken in Gachas.CeilingItems.Where(taken => taken.GachaCeilingId == ceiling.Id))
                    gachas.Trades[taken.GachaCeilingItemCode, begin] = taken.Count;
            }

            // They are of a time long past.
            foreach (var (ceiling, points) in Gachas.LeftPoints)
                gachas.Points[ceiling, default(DateOnly).Text()] = points;

            foreach (var pass in BattlePasses.Passes)
            {
                var begin = Began(pass.BattlePassCode, world.Find<BattlePassMaster>(pass.BattlePassCode)?.BeginningAt);
                player.Get<BattlePassesSection>().Rounds[pass.BattlePassCode, BattlePasses.Began.GetValueOrDefault(pass.Id, begin)] = pass;
            }

            foreach (var (code, mission) in Missions.Progress)
                if (world.Find<MissionMaster>(code) is { } row)
                {
                    var begin = World.Missions.BeginOf(world, row, Missions.Day);
                    begin = begin == row.BeginningAtText && begin.Length > 0 ? Began(row.CategoryCode, begin) : begin;
                    player.Get<MissionsSection>().Progress[code, begin] = mission;
                }

            foreach (var (key, level) in Tournaments.Levels)
                player.Get<TournamentsSection>().Wins[key.Split(' ')[0], key.Split(' ')[1]] = level - 1;

            foreach (var (goods, bought) in Shops.Bought)
                player.Get<ShopsSection>().Purchases[goods, bought.Since == default ? "" : bought.Since.Text()] = bought.Count;

            if (Payments.MonthlyPrice is { } spent)
                MovePayments(player.Get<PaymentsSection>(), world, spent);
        }

        void MovePayments(PaymentsSection payments, GameWorld world, int spent)
        {
            payments.Spent["", Payments.Month.Text()] = spent;
            foreach (var payment in payments.Payments.Where(payment => payment.LastBoughtAtText.Length > 0))
                if (world.Find<PaymentMaster>(payment.PaymentCode) is { } row)
                    payments.Purchases[row.Code, PaymentsApi.PeriodOf(row, GameTime.Read(payment.LastBoughtAtText))] = payment.BuyCount;
            foreach (var subscription in payments.Subscriptions.Where(subscription => subscription.LastReceivedAtText.Length > 0))
            {
                var last = GameTime.Read(subscription.LastReceivedAtText).GameDay();
                var left = GameTime.Read(subscription.ExpiredAtText).GameDay().DayNumber - last.DayNumber - 1;
                payments.LettersLeft[subscription.SubscriptionCode] = Math.Max(0, left);
                payments.Letters[subscription.SubscriptionCode, last.Text()] = 1;
            }
        }

        /// <summary>The begin that was noted. What has none has come round only once so far.</summary>
        string Began(string code, string? begin) => Rounds.Began.GetValueOrDefault(code, begin ?? "");
    }
}

/*
 * Converts a player's old records into the present sections, in place. Read gets the old forms
 * through the nested classes, which only carry data, and files each record under its code and the
 * begin of its round. That begin is the one the old file recorded, else the one in the master
 * tables, else empty. Numbered codes go through EarlierCodes on the way. An entry in OpenDays
 * marks a player as converted, so that a second call leaves the newer records alone.
 */
using System.Globalization;
using System.Text.Json.Serialization;
using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>
/// Reads files from before 30 December 2026. Those from before 28 December have one record of each thing that comes round. Lasting records
/// move to <see cref="ByTime{T}"/>; of the daily counts, only that of login presents is kept. Each class below is a section as it was.
/// Delete this class, and <see cref="EarlierCodes"/>, once no player is expected back who last played before then.
/// </summary>
static class EarlierFiles
{
    /// <summary>
    /// Changes the player directly and returns nothing. The parties come before the check for
    /// converted files, so they are put right in those as well.
    /// </summary>
    public static void Read(PlayerState player, GameWorld world)
    {
        // Later parties of an all-out battle replaced the first one, which was set aside under this key.
        var parties = player.Get<PartiesSection>().Parties;
        // The right side is read before anything is assigned, so this is a swap: the first party
        // returns to its own key, and the one that had replaced it moves to Later. Remove has
        // taken the old key away, so it happens once.
        if (parties.Remove("all_out_battle_first", out var first))
            (parties[first.PartyKindCode], parties[PartiesSection.Later]) = (first, parties[first.PartyKindCode]);

        // Open days exist only in converted or newer files, and a default login time means that
        // there was no login yet. Either way there is nothing to convert.
        var (open, login) = (player.Get<RoundsSection>().OpenDays, player.Peek<AccountSection>().LastLoginAt);
        if (open.Count > 0 || login == default)
            return;
        // From here on the file counts as converted. The last login gives the day, since old files
        // have no list of days.
        open.Add(login.GameDay());
        var (rounds, tallies) = (player.Peek<Rounds>().Began, player.Get<TalliesSection>().Counts);

        var (old, quests) = (player.Peek<Quests>(), player.Get<QuestsSection>());
        // A quest that is no longer in the tables still keeps its record, looked up with an empty
        // group code.
        foreach (var quest in old.Opened)
            quests.Records[quest.QuestCode, BeganWith(world.Find<QuestMaster>(quest.QuestCode)?.QuestGroupCode ?? "")] = quest;
        foreach (var boxes in old.GroupAchievements)
            quests.StarBoxes[boxes.QuestGroupCode, BeganWith(boxes.QuestGroupCode)] = boxes;
        // Without its row, the category and beginning of a charm are unknown, so it is dropped.
        foreach (var charms in old.RevisedStatuses)
            if (world.Find<QuestRevisedStatusMaster>(charms.QuestRevisedStatusCode) is { } row)
                quests.Charms[row.Code, Began(row.QuestCategoryCode, row.BeginningAtText)] = charms;

        var bonuses = player.Peek<LoginBonuses>();
        // Only the last day is known, and a count of 1 marks its presents as received.
        tallies[nameof(LoginBonusesDTO), bonuses.Day.Text()] = 1;
        foreach (var (code, day) in bonuses.Received)
            player.Get<LoginBonusesSection>().Counts[code, Began(code, world.Find<LoginBonusMaster>(code)?.BeginningAtText)] = day;

        var points = player.Peek<Points>();
        // Old rewards point to their sum by id. Now each sum holds the codes of its own taken
        // steps, renewed: event_0001_points_3 becomes event_0001_points_at_600.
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

        // An empty difficulty meant that no challenge was under way, which is null now. Sent and
        // Counted have no old counterpart and keep their defaults, null and 0.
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

        var game = player.Peek<MiniGame>();
        // An empty season means that there is nothing to move. The code is empty because the
        // season alone tells these records apart.
        if (game.Season.Length > 0)
            player.Get<MiniGameSection>().Seasons["", game.Season] = new() { BestScore = game.BestScore, DailyScores = game.DailyScores };

        // Place 1 leaves no prize to be sent. Of the daily rankings, these files have only the latest one that was paid.
        var (given, places) = (player.Peek<Prizes>().Given, player.Get<PrizesSection>().Places);
        foreach (var (ranking, end) in given)
            places[ranking, end] = 1;
        // The keys are days such as 20261220. One in any other form makes ParseExact throw.
        foreach (var day in game.DailyScores.Keys.Select(day => DateOnly.ParseExact(day, "yyyyMMdd", CultureInfo.InvariantCulture)))
        {
            // A day's ranking ends where the next day begins. If the last paid end is the begin of
            // the 21st, the score of the 20th is marked as paid and that of the 21st isn't.
            // Without a paid end, CompareOrdinal compares with null and gives a positive number,
            // so no day is marked.
            var end = day.AddDays(1).Begin().Text();
            if (string.CompareOrdinal(end, given.GetValueOrDefault(MiniGameContent.DailyRanking)) <= 0)
                places[PrizesSection.CodeOf(day), end] = 1;
        }

        // The key is code and begin with a space between. The old number is the round to play
        // next, so 4 means 3 wins.
        foreach (var (key, round) in player.Peek<Tournaments>().Levels)
            player.Get<TournamentsSection>().Wins[key.Split(' ')[0], key.Split(' ')[1]] = round - 1;

        var (gachas, draws) = (player.Peek<Gachas>(), player.Get<GachasSection>());
        foreach (var drawn in gachas.Drawn)
        {
            var begin = Began(drawn.GachaCode, world.Find<GachaMaster>(drawn.GachaCode)?.BeginningAtText);
            draws.Draws[drawn.GachaCode, begin] = drawn;
            // A discount picked after the round began has been used in this round, so its first
            // draw counts as made. An empty time is never greater than the begin.
            if (string.CompareOrdinal(drawn.LastDiscountPickedAtText, begin) > 0)
                tallies[GachasSection.FirstDrawOf(drawn.GachaCode), begin] = 1;
        }

        foreach (var ceiling in gachas.Ceilings)
        {
            // A ceiling has no beginning of its own, so it takes that of the first gacha that uses
            // it. If there is none, the begin is empty.
            var gacha = world.Rows<GachaMaster>().FirstOrDefault(row => row.GachaCeilingCode == ceiling.GachaCeilingCode);
            var begin = Began(gacha?.Code ?? "", gacha?.BeginningAtText);
            draws.Points[ceiling.GachaCeilingCode, begin] = ceiling.Point;
            // Trades get the same begin as the points, so that both belong to one round.
            foreach (var taken in gachas.CeilingItems.Where(taken => taken.GachaCeilingId == ceiling.Id))
                draws.Trades[taken.GachaCeilingItemCode, begin] = taken.Count;
        }

        // Store them under a time long past.
        foreach (var (ceiling, left) in gachas.LeftPoints)
            draws.Points[ceiling, default(DateOnly).Text()] = left;

        var passes = player.Peek<BattlePasses>();
        foreach (var pass in passes.Passes)
        {
            // The begin recorded for this very pass goes first, since the code alone doesn't tell
            // its rounds apart.
            var begin = passes.Began.GetValueOrDefault(pass.Id)
                ?? Began(pass.BattlePassCode, world.Find<BattlePassMaster>(pass.BattlePassCode)?.BeginningAt);
            player.Get<BattlePassesSection>().Rounds[pass.BattlePassCode, begin] = pass;
            tallies[pass.BattlePassCode, passes.Week.Text()] = pass.WeeklyExp;
        }

        var missions = player.Peek<Missions>();
        // Missions that the tables don't know, even by their renewed code, are dropped.
        foreach (var mission in missions.Progress.Values)
            if (world.Find<MissionMaster>(EarlierCodes.Renew(mission.MissionCode)) is { } row)
            {
                var begin = MissionsSection.BeginOf(world, row, missions.Day);
                // Only a begin taken from the row itself can be out of date, so only that one
                // gives way to the recorded begin. Others, worked out from the day, stay.
                if (begin.Length > 0 && begin == row.BeginningAtText)
                    begin = Began(row.CategoryCode, begin);
                // The record must carry the same code as its new key.
                mission.MissionCode = row.Code;
                player.Get<MissionsSection>().Progress[row.Code, begin] = mission;
            }

        // Stories never come round, so only their codes change: story_main_4 becomes
        // story_main_quest_01_0011.
        foreach (var story in player.Get<StoriesSection>().Stories)
            story.StoryCode = EarlierCodes.Renew(story.StoryCode);

        // A default date marks goods whose count isn't tied to a period; they go under the empty
        // begin.
        foreach (var (goods, bought) in player.Peek<Shops>().Bought)
            player.Get<ShopsSection>().Purchases[EarlierCodes.Renew(goods), bought.Since == default ? "" : bought.Since.Text()] =
                bought.Count;

        var (payments, orders) = (player.Get<PaymentsSection>(), player.Peek<Payments>());
        // Three old collections become one list. Paid orders have only their transaction, unpaid
        // ones also a product, and begun ones no transaction yet. Where no time was recorded, the
        // last login stands in.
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
        payments.Spent["", orders.Month.Text()] = orders.MonthlyPrice;
        // The time of the last purchase decides the period, so a count from an earlier period
        // doesn't use up the present one.
        foreach (var payment in payments.Payments.Where(payment => payment.LastBoughtAtText.Length > 0))
            if (world.Find<PaymentMaster>(payment.PaymentCode) is { } row)
                payments.Purchases[row.Code, PaymentsSection.PeriodOf(row, GameTime.Read(payment.LastBoughtAtText))] = payment.BuyCount;
        foreach (var subscription in payments.Subscriptions.Where(subscription => subscription.LastReceivedAtText.Length > 0))
        {
            var last = GameTime.Read(subscription.LastReceivedAtText).GameDay();
            payments.Letters[subscription.SubscriptionCode, last.Text()] = 1;
            // Counts the days after the last letter and before the day of expiry: last on day 10
            // and expiry on day 15 leave 4. Expiry on the same day would give -1, hence the lower
            // limit of 0.
            payments.LettersLeft[subscription.SubscriptionCode] = Math.Max(
                0,
                GameTime.Read(subscription.ExpiredAtText).GameDay().DayNumber - last.DayNumber - 1
            );
        }

        // An empty begin means that the group doesn't come round. The group's row is fetched only
        // otherwise, so an unknown group needs none.
        string BeganWith(string questGroup) =>
            QuestsSection.BeginOf(world, questGroup) is { Length: > 0 } begin
                ? Began(world.Get<QuestGroupMaster>(questGroup).CategoryCode, begin)
                : "";

        // The recorded beginning. If there is none, the thing has come round only once so far.
        string Began(string code, string? begin) => rounds.GetValueOrDefault(code, begin ?? "");
    }

    public sealed class Rounds
    {
        /// <summary>The last beginning of each thing, by code.</summary>
        public Dictionary<string, string> Began { get; set; } = [];
    }

    public sealed class Quests
    {
        /// <summary>
        /// A member can't have the name of its class, so the attribute keeps the name used in the
        /// file.
        /// </summary>
        [JsonPropertyName("quests")]
        public List<QuestDTO> Opened { get; set; } = [];
        public List<QuestGroupAchievementDTO> GroupAchievements { get; set; } = [];
        public List<QuestRevisedStatusDTO> RevisedStatuses { get; set; } = [];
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

    public sealed class AllOutBattles
    {
        public Dictionary<string, Standing> Battles { get; set; } = [];

        /// <summary>
        /// BestDifficulty belongs to the best score, Difficulty to the challenge under way.
        /// </summary>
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

    public sealed class Prizes
    {
        /// <summary>The end of the last period with prizes sent, by ranking.</summary>
        public Dictionary<string, string> Given { get; set; } = [];
    }

    public sealed class Tournaments
    {
        /// <summary>The round to play next, by code and begin.</summary>
        public Dictionary<string, int> Levels { get; set; } = [];
    }

    public sealed class Gachas
    {
        [JsonPropertyName("gachas")]
        public List<GachaDTO> Drawn { get; set; } = [];
        public List<GachaCeilingDTO> Ceilings { get; set; } = [];
        /// <summary>
        /// Each refers to its ceiling by id, not by code.
        /// </summary>
        public List<GachaCeilingItemDTO> CeilingItems { get; set; } = [];
        public Dictionary<string, int> LeftPoints { get; set; } = [];
    }

    public sealed class BattlePasses
    {
        public List<BattlePassDTO> Passes { get; set; } = [];
        /// <summary>
        /// By the id of the pass.
        /// </summary>
        public Dictionary<long, string> Began { get; set; } = [];
        /// <summary>
        /// One week for all passes; their weekly points are filed under it.
        /// </summary>
        public DateOnly Week { get; set; }
    }

    public sealed class Missions
    {
        [JsonPropertyName("missions")]
        public Dictionary<string, MissionDTO> Progress { get; set; } = [];
        /// <summary>
        /// The day that the progress belongs to, from which Read works out the begins.
        /// </summary>
        public DateOnly Day { get; set; }
    }

    public sealed class Shops
    {
        public Dictionary<string, Purchases> Bought { get; set; } = [];

        public sealed record Purchases(int Count, DateOnly Since);
    }

    public sealed class Payments
    {
        /// <summary>Digests of the store transactions that were paid.</summary>
        public List<string> Transactions { get; set; } = [];

        /// <summary>Codes of products whose purchase was allowed to begin; and products to be paid later, by order digest.</summary>
        public List<string> Begun { get; set; } = [];
        public Dictionary<string, string> Unpaid { get; set; } = [];

        /// <summary>The time when either began, by the same keys.</summary>
        public Dictionary<string, DateTimeOffset> BegunAt { get; set; } = [];

        /// <summary>The money spent in the month that begins on <see cref="Month"/>.</summary>
        public int MonthlyPrice { get; set; }
        public DateOnly Month { get; set; }
    }
}

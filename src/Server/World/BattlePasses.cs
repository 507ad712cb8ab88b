using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Category = Tarvo.Data.Enum.Shared.MissionEnum.CATEGORY_KIND;

namespace Tarvo.Server.World;

/// <summary>Everybody has the free course of every open pass; the paid one is bought.</summary>
static class BattlePasses
{
    /// <summary>The open passes, in table order. One without progress has no record, and is returned as it begins.</summary>
    public static List<BattlePassDTO> OpenPasses(this Call call) =>
        [
            .. call
                .World.Rows<BattlePassMaster>()
                .Where(row => IsOpen(call, row))
                .Select(row =>
                    Told(call, call.State.Get<BattlePassesSection>().Rounds[row.Code, row.BeginningAt] ?? Begun(call.World, row))
                ),
        ];

    /// <summary>The open passes with progress or a paid course. The client gets no record of the others.</summary>
    public static IEnumerable<BattlePassDTO> BegunPasses(this Call call) =>
        call.OpenPasses()
            .Where(pass =>
                pass.Level > 0
                || pass.Exp > 0
                || pass.BattlePassCourses.Any(course =>
                    call.World.Find<BattlePassCourseMaster>(course.BattlePassCourseCode) is { IsPaid: true }
                )
            );

    /// <summary>The record of an open pass, to change it; null if it isn't open.</summary>
    public static BattlePassDTO? FindPass(this Call call, string code) =>
        call.World.Find<BattlePassMaster>(code) is { } row && IsOpen(call, row)
            ? Told(call, call.State.Get<BattlePassesSection>().Rounds[row.Code, row.BeginningAt] ??= Begun(call.World, row))
            : null;

    public static BattlePassDTO OpenPass(this Call call, string code) =>
        call.FindPass(code) ?? throw new Refusal("このバトルパスは開催期間外です。");

    public static BattlePassMaster RowOf(Call call, BattlePassDTO pass) => call.World.Find<BattlePassMaster>(pass.BattlePassCode)!;

    public static IReadOnlyList<BattlePassLevelMaster> LevelsOf(Call call, BattlePassDTO pass) =>
        call.World.Of<BattlePassLevelMaster>(row => row.GroupCode, RowOf(call, pass).BattlePassLevelGroupCode);

    /// <summary>Missions with a reward to take. Past the week's experience limit they bring nothing, so they don't count.</summary>
    public static int ReadyMissions(Call call, Category kind)
    {
        var passKind =
            kind == Category.EventBattlePass ? BattlePassMaster.BattlePassKindEnum.Event : BattlePassMaster.BattlePassKindEnum.Normal;
        var isFull = call.OpenPasses()
            .Any(pass => RowOf(call, pass) is { WeeklyExpLimit: > 0 } row && row.Kind == passKind && pass.WeeklyExp >= row.WeeklyExpLimit);
        return isFull ? 0 : Missions.ReadyCount(call, kind);
    }

    /// <summary>Adds experience up to the week's limit. Beyond the last level it is lost.</summary>
    /// <returns>The amount that counted.</returns>
    public static int AddExp(Call call, string passCode, int amount)
    {
        // The pass may have ended since the reward was earned.
        if (call.FindPass(passCode) is not { } pass)
            return 0;
        var (row, levels) = (RowOf(call, pass), LevelsOf(call, pass));
        var gain = row.WeeklyExpLimit > 0 ? Math.Clamp(row.WeeklyExpLimit - pass.WeeklyExp, 0, amount) : amount;
        pass.WeeklyExp = call.Tallies[passCode, call.Moment.GameWeek().Text()] += gain;
        pass.Exp += gain;
        var highest = levels.Max(level => level.Level);
        while (pass.Level < highest && pass.Exp >= ExpOf(pass.Level))
        {
            pass.Exp -= ExpOf(pass.Level);
            pass.Level++;
        }

        if (pass.Level == highest)
            pass.Exp = 0;
        return gain;

        int ExpOf(int level) => levels.First(other => other.Level == level).Exp;
    }

    /// <summary>
    /// Adds the paid courses to the pass that was open when they were ordered, including the rewards of all levels reached so far. If that
    /// pass ended before the payment arrived, the rewards are sent at once.
    /// </summary>
    public static bool OpenPaidCourses(Call call, string passCode, DateTimeOffset orderedAt)
    {
        var row = call.World.Get<BattlePassMaster>(passCode);
        var length = GameTime.Read(row.EndAt) - GameTime.Read(row.BeginningAt);
        var (begin, ordered) = call
            .State.Get<BattlePassesSection>()
            .Rounds.GetValueOrDefault(passCode, [])
            .FirstOrDefault(round =>
                round.Key.Length > 0 && orderedAt >= GameTime.Read(round.Key) && orderedAt < GameTime.Read(round.Key) + length
            );
        if ((ordered ?? call.FindPass(passCode)) is not { } pass)
            return false;
        var isNew = AddCourses(call.World, pass, isPaid: true);
        if (ordered != null && (begin != row.BeginningAt || !IsOpen(call, row)))
            SendLeftRewards(call, pass);
        return isNew;
    }

    /// <summary>Marks the reached levels as received in every course. The caller hands over the rewards.</summary>
    public static List<BattlePassRewardItemMaster> TakeRewards(Call call, BattlePassDTO pass)
    {
        var rewards = new List<BattlePassRewardItemMaster>();
        foreach (var course in pass.BattlePassCourses.Where(course => course.ReceivedLevel < pass.Level))
        {
            var group = call.World.Find<BattlePassCourseMaster>(course.BattlePassCourseCode)?.BattlePassRewardItemGroupCode ?? "";
            rewards.AddRange(
                call.World.Of<BattlePassRewardItemMaster>(reward => reward.GroupCode, group)
                    .Where(reward => reward.Level > course.ReceivedLevel && reward.Level <= pass.Level)
            );
            course.ReceivedLevel = pass.Level;
        }

        return rewards;
    }

    /// <summary>Sends the rewards that the player has reached but not taken in passes that have ended.</summary>
    public static void SendLeftRewards(Call call)
    {
        foreach (var row in call.World.Rows<BattlePassMaster>().Where(row => call.HasEnded(row.EndAt)))
            if (call.State.Get<BattlePassesSection>().Rounds[row.Code, row.BeginningAt] is { } pass)
                SendLeftRewards(call, pass);
    }

    /// <summary>Sends one present for each item.</summary>
    static void SendLeftRewards(Call call, BattlePassDTO pass)
    {
        foreach (var item in TakeRewards(call, pass).GroupBy(reward => reward.ItemCode, reward => reward.ItemAmount))
            call.SendLeft(item.Key, item.Sum(), $"「{RowOf(call, pass).Title}」で受け取っていなかった報酬です。");
    }

    static bool IsOpen(Call call, BattlePassMaster row) => row.EndAt.Length > 0 && call.Moment.IsWithin(row.BeginningAt, row.EndAt);

    static BattlePassDTO Told(Call call, BattlePassDTO pass)
    {
        pass.WeeklyExp = call.Tallies[pass.BattlePassCode, call.Moment.GameWeek().Text()];
        return pass;
    }

    /// <summary>A new pass, at its lowest level.</summary>
    public static BattlePassDTO Begun(GameWorld world, BattlePassMaster row)
    {
        var levels = world.Of<BattlePassLevelMaster>(level => level.GroupCode, row.BattlePassLevelGroupCode);
        var pass = new BattlePassDTO
        {
            Id = world.IDOf(row),
            BattlePassCode = row.Code,
            Level = levels.Min(level => level.Level),
        };
        AddCourses(world, pass, isPaid: false);
        return pass;
    }

    static bool AddCourses(GameWorld world, BattlePassDTO pass, bool isPaid)
    {
        var known = pass.BattlePassCourses;
        var added = world
            .Of<BattlePassCourseMaster>(row => row.BattlePassCode, pass.BattlePassCode)
            .Where(row => row.IsPaid == isPaid && known.All(course => course.BattlePassCourseCode != row.Code))
            .Select((row, index) => new BattlePassCourseDTO { Id = 100 * pass.Id + known.Count + index, BattlePassCourseCode = row.Code })
            .ToList();
        pass.BattlePassCourses = [.. known, .. added];
        return added.Count > 0;
    }
}

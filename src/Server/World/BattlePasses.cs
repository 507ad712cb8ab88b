using Tarvo.Server.Api;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Everybody has the free course of every open pass; the paid one is bought.</summary>
static class BattlePasses
{
    /// <summary>How many records of a pass are kept beside that of the present round.</summary>
    const int RoundsKept = 2;

    /// <summary>The open passes, in table order; a new one begins at its lowest level.</summary>
    public static List<BattlePassDTO> OpenPasses(this Call call)
    {
        var section = call.State.Get<BattlePassesSection>();
        if (call.Noted(section.Week) < call.Now.GameWeek())
        {
            section.Week = call.Now.GameWeek();
            section.Passes.ForEach(pass => pass.WeeklyExp = 0);
        }

        return [.. call.World.Rows<BattlePassMaster>().Where(row => IsOpen(call, row)).Select(row => Find(call, section, row))];
    }

    /// <summary>Those in which the player has done something; of the others the client gets no record.</summary>
    public static IEnumerable<BattlePassDTO> BegunPasses(this Call call) =>
        call.OpenPasses()
            .Where(pass =>
                pass.Level > 0
                || pass.Exp > 0
                || pass.BattlePassCourses.Any(course =>
                    call.World.Find<BattlePassCourseMaster>(course.BattlePassCourseCode) is { IsPaid: true }
                )
            );

    public static BattlePassDTO OpenPass(this Call call, string code) =>
        call.OpenPasses().Find(pass => pass.BattlePassCode == code) ?? throw new Refusal("このバトルパスは開催期間外です。");

    public static BattlePassMaster RowOf(Call call, BattlePassDTO pass) => call.World.Find<BattlePassMaster>(pass.BattlePassCode)!;

    public static IReadOnlyList<BattlePassLevelMaster> LevelsOf(Call call, BattlePassDTO pass) =>
        call.World.Of<BattlePassLevelMaster>(row => row.GroupCode, RowOf(call, pass).BattlePassLevelGroupCode);

    /// <summary>Experience counts up to the week's limit and within a level; beyond the last level it is lost.</summary>
    public static void AddExp(Call call, string passCode, int amount)
    {
        // A reward for a pass that has ended since does nothing.
        if (call.OpenPasses().Find(pass => pass.BattlePassCode == passCode) is not { } pass)
            return;
        var (row, levels) = (RowOf(call, pass), LevelsOf(call, pass));
        var gain = row.WeeklyExpLimit > 0 ? Math.Clamp(row.WeeklyExpLimit - pass.WeeklyExp, 0, amount) : amount;
        pass.WeeklyExp += gain;
        pass.Exp += gain;
        var highest = levels.Max(level => level.Level);
        while (pass.Level < highest && pass.Exp >= ExpOf(pass.Level))
        {
            pass.Exp -= ExpOf(pass.Level);
            pass.Level++;
        }

        if (pass.Level == highest)
            pass.Exp = 0;

        int ExpOf(int level) => levels.First(other => other.Level == level).Exp;
    }

    /// <summary>
    /// Adds the paid courses to the pass that was open when they were ordered; rewards of the levels reached so far wait in them. Those of
    /// a pass that ended before the money came are sent at once.
    /// </summary>
    public static bool OpenPaidCourses(Call call, string passCode, DateTimeOffset orderedAt)
    {
        var open = call.OpenPasses().Find(pass => pass.BattlePassCode == passCode);
        var section = call.State.Get<BattlePassesSection>();
        var ordered = section
            .Passes.Where(pass => pass.BattlePassCode == passCode && orderedAt.IsWithin(section.Began.GetValueOrDefault(pass.Id, ""), ""))
            .MaxBy(pass => section.Began.GetValueOrDefault(pass.Id) is { } begin ? GameTime.Read(begin) : default);
        if ((ordered ?? open) is not { } pass)
            return false;
        var isNew = AddCourses(call, pass, isPaid: true);
        if (pass != open)
            SendLeftRewards(call, pass);
        return isNew;
    }

    /// <summary>Marks the levels reached as received in every course; the caller hands over their rewards.</summary>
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

    /// <summary>Sends the rewards that were reached in passes that have ended, and never taken.</summary>
    public static void SendLeftRewards(Call call)
    {
        foreach (var pass in call.State.Get<BattlePassesSection>().Passes)
            if (call.World.Find<BattlePassMaster>(pass.BattlePassCode) is { } row && call.HasEnded(row.EndAt))
                SendLeftRewards(call, pass);
    }

    /// <summary>One present for each item.</summary>
    static void SendLeftRewards(Call call, BattlePassDTO pass)
    {
        foreach (var item in TakeRewards(call, pass).GroupBy(reward => reward.ItemCode, reward => reward.ItemAmount))
            call.State.Send(item.Key, item.Sum(), $"「{RowOf(call, pass).Title}」で受け取っていなかった報酬です。", call.Now.AddDays(30));
    }

    static bool IsOpen(Call call, BattlePassMaster row) => row.EndAt.Length > 0 && call.Now.IsWithin(row.BeginningAt, row.EndAt);

    /// <summary>The player's record of the round that the row tells of. Those of the last rounds are kept: money may still come for them.</summary>
    static BattlePassDTO Find(Call call, BattlePassesSection section, BattlePassMaster row)
    {
        var known = section.Passes.FindAll(pass => pass.BattlePassCode == row.Code);
        // Files of earlier versions tell the round of the only one elsewhere.
        foreach (var pass in known)
            section.Began.TryAdd(pass.Id, call.State.Get<RoundsSection>().Began.GetValueOrDefault(row.Code, row.BeginningAt));
        if (known.Find(pass => section.Began[pass.Id] == row.BeginningAt) is { } current)
            return current;
        foreach (var old in known.SkipLast(RoundsKept))
        {
            section.Passes.Remove(old);
            section.Began.Remove(old.Id);
        }

        var begun = new BattlePassDTO
        {
            Id = section.Passes.Select(other => other.Id).DefaultIfEmpty().Max() + 1,
            BattlePassCode = row.Code,
        };
        section.Passes.Add(begun);
        section.Began.Add(begun.Id, row.BeginningAt);
        begun.Level = LevelsOf(call, begun).Min(level => level.Level);
        AddCourses(call, begun, isPaid: false);
        return begun;
    }

    static bool AddCourses(Call call, BattlePassDTO pass, bool isPaid)
    {
        var known = pass.BattlePassCourses;
        var added = call
            .World.Of<BattlePassCourseMaster>(row => row.BattlePassCode, pass.BattlePassCode)
            .Where(row => row.IsPaid == isPaid && known.All(course => course.BattlePassCourseCode != row.Code))
            .Select((row, index) => new BattlePassCourseDTO { Id = 100 * pass.Id + known.Count + index, BattlePassCourseCode = row.Code })
            .ToList();
        pass.BattlePassCourses = [.. known, .. added];
        return added.Count > 0;
    }
}

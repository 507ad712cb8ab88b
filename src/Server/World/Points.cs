using Tarvo.Server.Api;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Master.ContentsPointMaster.KIND;

namespace Tarvo.Server.World;

/// <summary>Points of events and contests: gathered, or the best so far.</summary>
static class Points
{
    /// <summary>Adds to the points that are about the subject: a quest, an item, an all-out battle.</summary>
    public static void AddPoints(this Call call, Kind kind, string subject, long amount) =>
        Change(call, kind, subject, value => value + amount);

    /// <summary>Keeps the higher value.</summary>
    public static void RaisePoints(this Call call, Kind kind, string subject, long value) =>
        Change(call, kind, subject, old => Math.Max(old, value));

    public static long PointsOf(this Call call, Kind kind, string subject) =>
        Rows(call, kind, subject).Select(row => Find(call, row.Code)?.Value ?? 0).FirstOrDefault();

    /// <summary>What the player has in the points named, and the rewards taken for them.</summary>
    public static (List<ContentsPointDTO> Points, List<ContentsPointRewardDTO> Rewards) PointsIn(this Call call, IEnumerable<string> codes)
    {
        var section = call.State.Get<PointsSection>();
        var points = codes.Select(code => Find(call, code)).OfType<ContentsPointDTO>().ToList();
        return (points, section.Rewards.FindAll(reward => points.Exists(point => point.Id == reward.PointId)));
    }

    /// <summary>Points about a contest.</summary>
    public static (List<ContentsPointDTO> Points, List<ContentsPointRewardDTO> Rewards) PointsAbout(this Call call, string subject) =>
        call.PointsIn(call.World.Of<ContentsPointMaster>(row => row.KindCode, subject).Select(row => row.Code));

    /// <summary>Marks as taken every step that the points have reached and that was not taken before.</summary>
    /// <returns>The records of these steps; the caller hands over <see cref="RewardsOf"/> each.</returns>
    public static List<ContentsPointRewardDTO> TakeSteps(this Call call, string code)
    {
        if (call.PointsIn([code]) is not ([var point], var taken))
            return [];
        var rewards = call.State.Get<PointsSection>().Rewards;
        var lastID = rewards.Select(reward => reward.Id).DefaultIfEmpty().Max();
        var steps = call
            .World.Of<ContentsPointItemMaster>(row => row.ContentsPointCode, code)
            .Where(step => step.Value <= point.Value && !taken.Exists(reward => reward.ContentsPointItemCode == step.Code))
            .Select(step => new ContentsPointRewardDTO
            {
                Id = ++lastID,
                PointId = point.Id,
                ContentsPointItemCode = step.Code,
            })
            .ToList();
        rewards.AddRange(steps);
        return steps;
    }

    public static IReadOnlyList<ContentsPointRewardMaster> RewardsOf(Call call, ContentsPointRewardDTO step) =>
        call.World.Of<ContentsPointRewardMaster>(row => row.ContentsPointItemCode, step.ContentsPointItemCode);

    /// <summary>Sends the rewards that were reached in a period that has ended, and never taken.</summary>
    public static void SendLeftRewards(Call call)
    {
        foreach (var row in call.World.Rows<ContentsPointMaster>().Where(row => call.HasEnded(row.EndAt)))
        foreach (var reward in call.TakeSteps(row.Code).SelectMany(step => RewardsOf(call, step)))
            call.State.Send(reward.ItemCode, reward.ItemAmount, "受け取っていなかったポイント報酬です。", call.Now.AddDays(30));
    }

    /// <summary>Forgets the points of a period that is over: what comes back begins anew.</summary>
    static void Renew(Call call, ContentsPointMaster row)
    {
        var section = call.State.Get<PointsSection>();
        if (section.Periods.TryAdd(row.Code, row.BeginningAt) || !call.IsLaterRound(row.BeginningAt, section.Periods[row.Code]))
            return;
        section.Periods[row.Code] = row.BeginningAt;
        if (section.Points.Find(point => point.ContentsPointCode == row.Code) is not { } old)
            return;
        old.Value = 0;
        section.Rewards.RemoveAll(reward => reward.PointId == old.Id);
    }

    static void Change(Call call, Kind kind, string subject, Func<long, long> change)
    {
        var section = call.State.Get<PointsSection>();
        foreach (var row in Rows(call, kind, subject).Where(row => call.Now.IsWithin(row.BeginningAt, row.EndAt)))
        {
            var point = Find(call, row.Code);
            var value = change(point?.Value ?? 0);
            if (value == (point?.Value ?? 0))
                continue;
            if (point == null)
                section.Points.Add(
                    point = new()
                    {
                        Id = section.Points.Count + 1,
                        PlayerId = call.State.ID,
                        ContentsPointCode = row.Code,
                    }
                );
            SendRepeated(call, row.Code, point.Value, value);
            point.Value = value;
            call.User.Changed("contents_points", point);
        }
    }

    /// <summary>A step that repeats is taken once like any other. Each further time its reward comes by mail.</summary>
    static void SendRepeated(Call call, string code, long before, long after)
    {
        var steps = call.World.Of<ContentsPointItemMaster>(row => row.ContentsPointCode, code).ToLookup(step => step.IsLoop.Length > 0);
        foreach (var step in steps[true])
        {
            var distance = step.Value - steps[false].Max(other => other.Value);
            var times = Times(after) - Times(before);
            if (times <= 0)
                continue;
            foreach (var reward in call.World.Of<ContentsPointRewardMaster>(row => row.ContentsPointItemCode, step.Code))
                call.State.Send(
                    reward.ItemCode,
                    (int)(reward.ItemAmount * times),
                    $"ポイント報酬です。{distance:N0}Ptごとに届きます。",
                    call.Now.AddDays(30)
                );

            long Times(long points) => Math.Max(0, points - step.Value) / distance;
        }
    }

    static IEnumerable<ContentsPointMaster> Rows(Call call, Kind kind, string subject) =>
        call.World.Of<ContentsPointMaster>(row => row.KindCode, subject).Where(row => row.Kind == (int)kind);

    static ContentsPointDTO? Find(Call call, string code)
    {
        if (call.World.Find<ContentsPointMaster>(code) is { } row)
            Renew(call, row);
        return call.State.Get<PointsSection>().Points.Find(point => point.ContentsPointCode == code);
    }
}

using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Master.ContentsPointMaster.KIND;

namespace Tarvo.Server.World;

/// <summary>Points of events and contests: accumulated, or the best result so far.</summary>
static class Points
{
    /// <summary>Adds to the points for a subject: a quest, an item or an all-out battle.</summary>
    public static void AddPoints(this Call call, Kind kind, string subject, long amount) =>
        Change(call, kind, subject, value => value + amount);

    /// <summary>Keeps the higher value.</summary>
    public static void RaisePoints(this Call call, Kind kind, string subject, long value) =>
        Change(call, kind, subject, old => Math.Max(old, value));

    public static long PointsOf(this Call call, Kind kind, string subject) =>
        Rows(call, kind, subject).Select(row => SumOf(call, row)?.Value ?? 0).FirstOrDefault();

    /// <summary>The player's points with the given codes, and the rewards taken for them.</summary>
    public static (List<ContentsPointDTO> Points, List<ContentsPointRewardDTO> Rewards) PointsIn(this Call call, IEnumerable<string> codes)
    {
        var (points, rewards) = (new List<ContentsPointDTO>(), new List<ContentsPointRewardDTO>());
        foreach (var row in codes.Select(call.World.Find<ContentsPointMaster>).OfType<ContentsPointMaster>())
        {
            if (SumOf(call, row) is not { } sum)
                continue;
            points.Add(Record(call, row, sum));
            rewards.AddRange(StepsOf(call, row).Where(step => sum.Taken.Contains(step.Code)).Select(step => Record(call, row, step)));
        }

        return (points, rewards);
    }

    /// <summary>The player's points for a contest.</summary>
    public static (List<ContentsPointDTO> Points, List<ContentsPointRewardDTO> Rewards) PointsAbout(this Call call, string subject) =>
        call.PointsIn(call.World.Of<ContentsPointMaster>(row => row.KindCode, subject).Select(row => row.Code));

    /// <summary>Marks all reached steps as taken.</summary>
    /// <returns>The records of the steps that weren't taken before. The caller hands over the <see cref="RewardsOf"/> each.</returns>
    public static List<ContentsPointRewardDTO> TakeSteps(this Call call, string code)
    {
        if (call.World.Find<ContentsPointMaster>(code) is not { } row || SumOf(call, row) is not { } sum)
            return [];
        var steps = StepsOf(call, row).Where(step => step.Value <= sum.Value && !sum.Taken.Contains(step.Code)).ToList();
        sum.Taken.UnionWith(steps.Select(step => step.Code));
        return steps.ConvertAll(step => Record(call, row, step));
    }

    public static IReadOnlyList<ContentsPointRewardMaster> RewardsOf(Call call, ContentsPointRewardDTO step) =>
        call.World.Of<ContentsPointRewardMaster>(row => row.ContentsPointItemCode, step.ContentsPointItemCode);

    /// <summary>Sends the rewards that the player has reached but not taken in periods that have ended.</summary>
    public static void SendLeftRewards(Call call)
    {
        foreach (var row in call.World.Rows<ContentsPointMaster>().Where(row => call.HasEnded(row.EndAt)))
        foreach (var reward in call.TakeSteps(row.Code).SelectMany(step => RewardsOf(call, step)))
            call.SendLeft(reward.ItemCode, reward.ItemAmount, "受け取っていなかったポイント報酬です。");
    }

    static void Change(Call call, Kind kind, string subject, Func<long, long> change)
    {
        foreach (var row in Rows(call, kind, subject).Where(row => call.Moment.IsWithin(row.BeginningAt, row.EndAt)))
        {
            var before = SumOf(call, row)?.Value ?? 0;
            var value = change(before);
            if (value == before)
                continue;
            SendRepeated(call, row.Code, before, value);
            var sum = call.State.Get<PointsSection>().Sums[row.Code, row.BeginningAt] ??= new();
            sum.Value = value;
            call.User.Changed("contents_points", Record(call, row, sum));
        }
    }

    /// <summary>Sends the reward of a repeating step as a present, except for the first time, when it is taken like any other.</summary>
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
                call.Send(reward.ItemCode, (int)(reward.ItemAmount * times), $"ポイント報酬です。{distance:N0}Ptごとに届きます。");

            long Times(long points) => Math.Max(0, points - step.Value) / distance;
        }
    }

    static IEnumerable<ContentsPointMaster> Rows(Call call, Kind kind, string subject) =>
        call.World.Of<ContentsPointMaster>(row => row.KindCode, subject).Where(row => row.Kind == (int)kind);

    static PointsSection.Sum? SumOf(Call call, ContentsPointMaster row) => call.State.Get<PointsSection>().Sums[row.Code, row.BeginningAt];

    static IReadOnlyList<ContentsPointItemMaster> StepsOf(Call call, ContentsPointMaster row) =>
        call.World.Of<ContentsPointItemMaster>(step => step.ContentsPointCode, row.Code);

    static ContentsPointDTO Record(Call call, ContentsPointMaster row, PointsSection.Sum sum) =>
        new()
        {
            Id = call.World.IDOf(row),
            PlayerId = call.State.ID,
            ContentsPointCode = row.Code,
            Value = sum.Value,
        };

    static ContentsPointRewardDTO Record(Call call, ContentsPointMaster row, ContentsPointItemMaster step) =>
        new()
        {
            Id = call.World.IDOf(step),
            PointId = call.World.IDOf(row),
            ContentsPointItemCode = step.Code,
        };
}

namespace Tarvo.Data;

/// <summary>A goal and what it gives: a number of points, some ranks, a floor.</summary>
public sealed record RewardRow(string Goal, bool IsReached, IReadOnlyList<(string ItemCode, int Amount)> Rewards);

namespace Tarvo.Data;

/// <summary>A goal, such as a number of points, some ranks or a floor, and its rewards.</summary>
public sealed record RewardRow(string Goal, bool IsReached, IReadOnlyList<(string ItemCode, int Amount)> Rewards);

namespace Tarvo.Data;

/// <summary>All random choices that are made without the server. Tests replace the source with a seeded one.</summary>
public static class GameRandom
{
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>Returns at least 0 and less than the bound.</summary>
    public static int Next(int bound) => Source.Next(bound);

    public static int Next(int from, int bound) => Source.Next(from, bound);

    public static double NextDouble() => Source.NextDouble();
}

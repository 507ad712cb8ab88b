namespace Tarvo.Data;

/// <summary>Every lot that is drawn without the server; a test puts a seeded source in its place.</summary>
public static class GameRandom
{
    public static Random Source { get; set; } = Random.Shared;

    /// <summary>At least 0 and below the bound.</summary>
    public static int Next(int bound) => Source.Next(bound);

    public static int Next(int from, int bound) => Source.Next(from, bound);

    public static double NextDouble() => Source.NextDouble();
}

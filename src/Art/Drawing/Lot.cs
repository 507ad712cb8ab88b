namespace Tarvo.Art;

/// <summary>
/// Makes repeatable random choices from a seed. Each trait has its own name and random number, so a new trait never changes an old figure.
/// </summary>
public static class Lot
{
    public static int Pick(int seed, string trait, int count)
    {
        var h = 2166136261u ^ (uint)seed * 2654435769u;
        foreach (var ch in trait)
            h = (h ^ ch) * 16777619u;
        h ^= h >> 15;
        h *= 2246822519u;
        h ^= h >> 13;
        return (int)(h % (uint)count);
    }

    public static T Of<T>(int seed, string trait, params T[] from) => from[Pick(seed, trait, from.Length)];
}

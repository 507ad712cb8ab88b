/*
 * Looks up a motif's painter by its word and runs it on a fresh Cutout, so no two calls share a
 * drawing. The private helpers build paths with holes in them.
 */
namespace Tarvo.Art;

/// <summary>The things that seals, emblems and diagrams show. Each is named by one word and within 50 units of the origin.</summary>
public static partial class Motifs
{
    /// <summary>
    /// ToDictionary throws on a duplicate key, so a word may occur only once across Home and
    /// Abroad.
    /// </summary>
    static readonly Dictionary<string, Func<Cutout, Cutout>> _all = Home.Concat(Abroad).ToDictionary();

    public static IReadOnlyCollection<string> Words => _all.Keys;

    public static bool Has(string word) => _all.ContainsKey(word);

    public static Cutout Of(string word) =>
        _all.TryGetValue(word, out var paint) ? paint(new()) : throw new FormatException($"\"{word}\" is no motif.");

    /// <summary>
    /// The inner circle runs the other way, so the windings cancel to zero there and leave a hole.
    /// </summary>
    static SKPath Ring(float outer, float inner) =>
        Shape.Make(b =>
        {
            b.AddCircle(0, 0, outer);
            b.AddCircle(0, 0, inner, SKPathDirection.CounterClockwise);
        });

    static SKPath Perforated()
    {
        var holes = Shape.Make(b =>
        {
            for (var i = -3; i <= 3; i++)
                foreach (var side in (int[])[-1, 1])
                {
                    b.AddCircle(side * 38, i * 13, 4);
                    // The top and bottom rows stop at 26, since the next hole, at 39, would lie
                    // beyond the corner at 38.
                    if (Math.Abs(i) < 3)
                        b.AddCircle(i * 13, side * 45, 4);
                }
        });
        return Shape.Svg("M-38-45H38V45H-38Z").Op(holes, SKPathOp.Difference)!;
    }
}

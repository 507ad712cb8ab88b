/*
 * Builds outlines whose ownership depends on how they were made. Svg and Stroke keep one shared
 * path per key in _known, so callers must neither dispose nor change the result. Make builds a new
 * path on each call, which belongs to the caller; Moved goes through it, so a cached path can be
 * placed or mirrored without being touched.
 */
using System.Collections.Concurrent;

namespace Tarvo.Art;

/// <summary>Creates shapes from SVG path data or from parameters.</summary>
public static class Shape
{
    static readonly ConcurrentDictionary<string, SKPath> _known = [];

    /// <summary>
    /// Data that can't be parsed throws and leaves nothing in the cache.
    /// </summary>
    public static SKPath Svg(string data) => _known.GetOrAdd(data, d => SKPath.ParseSvgPathData(d) ?? throw new FormatException(d));

    /// <summary>Returns the area that a round pen of this width covers along a path.</summary>
    public static SKPath Stroke(string data, float width) => _known.GetOrAdd($"{width} wide {data}", _ =>
        {
            using var pen = Ink.Line(White, width);
            var covered = pen.GetFillPath(Svg(data), 4)!;
            // Simplify removes the overlaps where the stroke crosses itself, and ToWinding makes
            // the result fill correctly under the winding rule. The raw outline serves if this
            // yields null.
            return covered.Simplify()?.ToWinding() ?? covered;
        });

    public static SKPath Make(Action<SKPathBuilder> draw)
    {
        using var b = new SKPathBuilder();
        draw(b);
        return b.Detach();
    }

    public static SKPath Oval(float x, float y, float rx, float ry) => Make(b => b.AddOval(new(x - rx, y - ry, x + rx, y + ry)));

    public static SKPath Circle(float x, float y, float r) => Oval(x, y, r, r);

    public static SKPath Round(SKRect r, float radius) => Make(b => b.AddRoundRect(new SKRoundRect(r, radius)));

    /// <summary>Beams from a point, each as wide as the gap after it.</summary>
    public static SKPath Rays(SKPoint middle, float radius, int count) =>
        Make(b =>
        {
            // With 8 beams, the steps are 45° apart and beam 0 spans -11.25° to 11.25°, so beams
            // fill half the circle.
            for (var i = 0; i < count; i++)
                b.AddPoly([middle, At(i - .25f), At(i + .25f)], true);

            SKPoint At(float beam) =>
                new(middle.X + MathF.Cos(beam * MathF.Tau / count) * radius, middle.Y + MathF.Sin(beam * MathF.Tau / count) * radius);
        });

    /// <summary>A shape and its mirror image left of x = 0.</summary>
    public static SKPath Both(SKPath p) =>
        Make(b =>
        {
            b.AddPath(p);
            // Mirroring flips the direction of the contour. Adding it in reverse restores it, so
            // overlapping halves don't cancel out under the winding rule.
            b.ReverseAddPath(p.Moved(SKMatrix.CreateScale(-1, 1)));
        });

    /// <summary>A star, a burst or a gem, with rounded corners at two alternating radii.</summary>
    public static SKPath Star(float x, float y, float r, int points = 5, float inner = .52f, float soft = .2f) =>
        Make(b =>
        {
            SKPoint Corner(int i)
            {
                // Corner 0 points straight up; even corners lie on the outer radius, odd ones on
                // the inner.
                var (a, k) = (i * MathF.PI / points - MathF.PI / 2, i % 2 == 0 ? r : r * inner);
                return new(x + MathF.Cos(a) * k, y + MathF.Sin(a) * k);
            }
            SKPoint Between(int i, float t)
            {
                var (p, q) = (Corner(i), Corner(i + 1));
                return new(p.X + (q.X - p.X) * t, p.Y + (q.Y - p.Y) * t);
            }
            b.MoveTo(Between(0, soft));
            // Each edge is straight from soft to 1 - soft, and the corner itself is only the
            // control point of the curve to the next edge. At .2, the middle 60% stays straight;
            // at .5, nothing does.
            for (var i = 0; i < points * 2; i++)
            {
                b.LineTo(Between(i, 1 - soft));
                b.QuadTo(Corner(i + 1), Between(i + 1, soft));
            }
            b.Close();
        });

    /// <summary>A ring of round bumps: clouds, curls, wool, seals.</summary>
    public static SKPath Scallop(float x, float y, float rx, float ry, int bumps) =>
        Make(b =>
        {
            SKPoint At(int i)
            {
                var a = i * MathF.Tau / bumps;
                return new(x + MathF.Cos(a) * rx, y + MathF.Sin(a) * ry);
            }
            // Half the average spacing along the ellipse, plus 12%, so the bumps are a little
            // flatter than semicircles. Where the points lie further apart than 2r, ArcTo enlarges
            // the radius to reach.
            var r = MathF.PI * (rx + ry) / 2 / bumps * 1.12f;
            b.MoveTo(At(0));
            for (var i = 1; i <= bumps; i++)
                b.ArcTo(r, r, 0, SKPathArcSize.Small, SKPathDirection.Clockwise, At(i).X, At(i).Y);
            b.Close();
        });

    /// <summary>
    /// The matrix applies from the last factor to the first: scale, turn, then move.
    /// </summary>
    public static SKPath At(this SKPath p, float x, float y, float scale = 1, float degrees = 0) =>
        p.Moved(
            SKMatrix
                .CreateTranslation(x, y)
                .PreConcat(SKMatrix.CreateRotationDegrees(degrees))
                .PreConcat(SKMatrix.CreateScale(scale, scale))
        );

    public static SKPath Moved(this SKPath p, SKMatrix m) => Make(b => b.AddPath(p, in m));

    /// <summary>
    /// If the union fails, the result is a itself, not a copy.
    /// </summary>
    public static SKPath Plus(this SKPath a, SKPath b) => a.Op(b, SKPathOp.Union) ?? a;
}

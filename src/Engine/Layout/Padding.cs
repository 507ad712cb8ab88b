/*
 * Holds the margins that groups subtract from their size, summed or picked by axis; a plain number
 * converts to four equal margins.
 */
namespace Mirel.Engine;

/// <summary>Room kept free at the edges.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all)
        : this(all, all, all, all) { }

    internal float Sum(int axis) => axis == 0 ? Left + Right : Top + Bottom;

    internal float First(int axis) => axis == 0 ? Left : Top;

    public static implicit operator Padding(float all) => new(all);
}

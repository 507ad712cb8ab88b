namespace Tarvo.Art;

/// <summary>A named motion, with its length and the events that it sends.</summary>
public sealed class Motion
{
    /// <summary>The easing from the previous stance.</summary>
    internal enum Pace
    {
        Smooth,
        Faster,
        Slower,
        Steady,
    }

    internal readonly record struct Key(float Time, Stance Stance, Pace Pace = Pace.Smooth);

    readonly Func<Stance, Key[]> _keys;
    readonly Func<Stance, Key[]> _between = static _ => [];

    internal Motion(string name, bool loops, Func<Stance, Key[]> keys, params Cue[] sounds)
    {
        (Name, Loops, _keys, Length) = (name, loops, keys, keys(new())[^1].Time);
        Cues = loops ? sounds : [.. sounds.Append(new(Length / 2, "PlayEffect")).OrderBy(c => c.Time)];
    }

    public string Name { get; }
    public float Length { get; }

    /// <summary>Whether it loops: it ends as it starts. Other motions hold their last stance.</summary>
    public bool Loops { get; }
    public IReadOnlyList<Cue> Cues { get; }

    /// <summary>The key stances between two repetitions, for a motion that doesn't loop but is played repeatedly.</summary>
    internal Func<Stance, Key[]> Between
    {
        init => (_between, Rest) = (value, value(new())[^1].Time);
    }

    /// <summary>The pause between two repetitions, in seconds. It follows the end of the motion.</summary>
    public float Rest { get; private init; }

    /// <summary>Returns the key stances of the motion and of the rest after it, for a figure with this stance at ease.</summary>
    internal Key[] Keys(Stance ease) => [.. _keys(ease), .. Later(Length, _between(ease))];

    internal static IEnumerable<Key> Later(float by, Key[] keys) => keys.Select(key => key with { Time = key.Time + by });

    internal static Stance At(Key[] keys, float time)
    {
        var i = 1;
        while (i < keys.Length - 1 && keys[i].Time < time)
            i++;
        if (keys.Length == 1)
            return keys[0].Stance;
        var (from, to) = (keys[i - 1], keys[i]);
        var t = Math.Clamp((time - from.Time) / Math.Max(to.Time - from.Time, .001f), 0, 1);
        t = to.Pace switch
        {
            Pace.Faster => t * t,
            Pace.Slower => 1 - (1 - t) * (1 - t),
            Pace.Steady => t,
            _ => t * t * (3 - 2 * t),
        };
        return Stance.Between(from.Stance, to.Stance, t);
    }
}

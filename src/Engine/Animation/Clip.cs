using System.Numerics;

namespace Mirel.Engine;

/// <summary>A keyframe. The value eases from here to the next keyframe.</summary>
public readonly record struct Frame<T>(float Time, T Value, Ease Ease = Ease.InOutSine);

/// <summary>
/// An animation of an object and its descendants, built in code: <c>new Clip("Pop", .3f).Scale("", (0, .6f), (.2f, 1.15f), (.3f, 1))</c>.
/// </summary>
public sealed class Clip(string name, float length, bool loops = false)
{
    readonly List<Action<SceneObject, float>> _tracks = [];
    readonly List<ClipEvent> _events = [];

    public string Name { get; } = name;
    public float Length { get; } = length;
    public bool Loops { get; } = loops;

    /// <summary>Sorted by time.</summary>
    public IReadOnlyList<ClipEvent> Events => _events;

    public Clip Event(float time, string operation, int number = 0, string text = "")
    {
        _events.Insert(_events.FindLastIndex(e => e.Time <= time) + 1, new(time, operation, number, text));
        return this;
    }

    /// <summary>Animates the anchored position of the object at the path.</summary>
    public Clip Position(string path, params Frame<Vector2>[] frames) =>
        Track(path, frames, Vector2.Lerp, static (o, v) => o.Place.AnchoredPosition = v);

    public Clip Scale(string path, params Frame<Vector2>[] frames) =>
        Track(path, frames, Vector2.Lerp, static (o, v) => o.Place.LocalScale = new(v, 1));

    public Clip Scale(string path, params (float Time, float Value)[] frames) =>
        Scale(path, [.. frames.Select(f => new Frame<Vector2>(f.Time, new(f.Value)))]);

    /// <summary>Degrees about z.</summary>
    public Clip Rotation(string path, params (float Time, float Value)[] frames) =>
        Track(path, Frames(frames), float.Lerp, static (o, v) => o.Place.LocalRotation = o.Place.LocalRotation with { Z = v });

    /// <summary>Degrees about y: 90 is edge on, 180 the back.</summary>
    public Clip Turn(string path, params (float Time, float Value)[] frames) =>
        Track(path, Frames(frames), float.Lerp, static (o, v) => o.Place.LocalRotation = o.Place.LocalRotation with { Y = v });

    /// <summary>Fades the object's <see cref="CanvasGroup"/> or, if it has none, its text or picture.</summary>
    public Clip Alpha(string path, params (float Time, float Value)[] frames) => Track(path, Frames(frames), float.Lerp, static (o, v) =>
        {
            if (o.Get<CanvasGroup>() is { } group)
                group.Alpha = v;
            else if (o.Get<Graphic>() is { } graphic)
                graphic.Alpha = v;
        });

    public Clip Active(string path, params (float Time, bool Value)[] frames)
    {
        _tracks.Add(
            (target, time) =>
            {
                if (Find(target, path) is { } at)
                    at.Active = frames.LastOrDefault(f => f.Time <= time, frames[0]).Value;
            }
        );
        return this;
    }

    /// <summary>Applies the clip to the object as it is at this time. Ignores paths that don't exist.</summary>
    public void Sample(SceneObject target, float time)
    {
        foreach (var track in _tracks)
            track(target, time);
    }

    static Frame<float>[] Frames((float Time, float Value)[] frames) => [.. frames.Select(f => new Frame<float>(f.Time, f.Value))];

    static SceneObject? Find(SceneObject from, string path) => path.Length == 0 ? from : from.Find(path);

    Clip Track<T>(string path, Frame<T>[] frames, Func<T, T, float, T> between, Action<SceneObject, T> set)
    {
        _tracks.Add(
            (target, time) =>
            {
                if (Find(target, path) is { } at)
                    set(at, At(frames, time, between));
            }
        );
        return this;
    }

    static T At<T>(Frame<T>[] frames, float time, Func<T, T, float, T> between)
    {
        var next = Array.FindIndex(frames, f => f.Time > time);
        if (next == 0)
            return frames[0].Value;
        if (next < 0)
            return frames[^1].Value;
        var (a, b) = (frames[next - 1], frames[next]);
        return between(a.Value, b.Value, a.Ease.At((time - a.Time) / (b.Time - a.Time)));
    }
}

using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>The animation of a breaking lock: it shakes, swells and disappears. The lock is the animator's child of that name.</summary>
static class LockBreak
{
    public const string State = "LockBreak";
    const float Length = .9f;

    public static Clip Clip(string name, string part) =>
        new Clip(name, Length)
            .Rotation(part, (0, 0), (.1f, 9), (.2f, -9), (.3f, 9), (.4f, -9), (.5f, 0))
            .Scale(part, (0, 1), (.5f, 1), (.65f, 1.25f), (Length, 0));

    /// <summary>Adds an animator to the object's parent. It plays the animation in each of the states.</summary>
    public static AnimatorPresenter Of(SceneObject parent, string part, params ReadOnlySpan<string> states)
    {
        AnimatorState[] known = [new("Idle")];
        foreach (var state in states.Length > 0 ? states : [State])
            known = [.. known, new(state, Clip(state, part), "Idle")];
        return new AnimatorPresenter(parent.Add(new Animator(AnimatorGraph.Of(known))));
    }
}

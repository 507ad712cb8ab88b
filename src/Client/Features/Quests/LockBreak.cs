using Tarvo.Presenter;

namespace Tarvo.Shared;

/// <summary>How a lock goes: it shakes, swells and is off. The part that moves is below the animator, under the name given.</summary>
static class LockBreak
{
    public const string State = "LockBreak";
    const float Length = .9f;

    public static Clip Clip(string name, string part) =>
        new Clip(name, Length)
            .Rotation(part, (0, 0), (.1f, 9), (.2f, -9), (.3f, 9), (.4f, -9), (.5f, 0))
            .Scale(part, (0, 1), (.5f, 1), (.65f, 1.25f), (Length, 0));

    /// <summary>Puts an animator on the part's parent that knows the breaking under each of the names.</summary>
    public static AnimatorPresenter Of(SceneObject parent, string part, params ReadOnlySpan<string> states)
    {
        AnimatorState[] known = [new("Idle")];
        foreach (var state in states.Length > 0 ? states : [State])
            known = [.. known, new(state, Clip(state, part), "Idle")];
        return new AnimatorPresenter(parent.Add(new Animator(AnimatorGraph.Of(known))));
    }
}

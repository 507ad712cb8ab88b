/*
 * Plays members from a list sorted by start time, and advances the child tweens itself, because
 * the flag InSequence makes their own Step do nothing. Show first plays out the loops that have
 * passed, then Play brings the members to the time within the current loop. Rewinding resets the
 * children too.
 */
namespace Mirel.Engine;

/// <summary>Tweens, pauses and calls on one time axis. They may overlap.</summary>
public sealed class Sequence() : Tween(0)
{
    readonly record struct Member(float At, Tween? Tween, Action? Call);

    readonly List<Member> _members = [];
    float _lastStart;
    int _called;

    public Sequence Append(Tween tween) => Insert(Duration, tween);

    /// <summary>Starts the tween together with the member added last.</summary>
    public Sequence Join(Tween tween) => Insert(_lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        tween.InSequence = true;
        // Whole is read now, so the tween's delay and loops must be set before it is added.
        return Put(new(at, tween, null), tween.Whole);
    }

    /// <summary>
    /// Adds no member, so a Join after it still starts with the member before the pause.
    /// </summary>
    public Sequence Interval(float seconds)
    {
        Duration += seconds;
        return this;
    }

    public Sequence Call(Action action) => Put(new(Duration, null, action), 0);

    Sequence Put(Member member, float length)
    {
        _lastStart = member.At;
        // Sorted by time. Members that start together keep the order in which they were added.
        var index = _members.FindLastIndex(m => m.At <= member.At) + 1;
        _members.Insert(index, member);
        Duration = Math.Max(Duration, member.At + length);
        return this;
    }

    private protected override void Begin() { }

    int _loop;

    private protected override void Show(float seconds, float duration)
    {
        // With 3 loops of 2 s, 5 s plays two loops to their end, then 1 s of the third. The last
        // loop isn't rewound, so its end state stays.
        if (duration > 0)
            for (var loop = Math.Min((int)(seconds / duration), LoopCount < 0 ? int.MaxValue : LoopCount - 1); _loop < loop; _loop++)
            {
                Play(duration);
                _called = 0;
                foreach (var member in _members)
                    member.Tween?.Rewind();
            }
        Play(seconds - _loop * duration);
    }

    void Play(float until)
    {
        for (var i = 0; i < _members.Count && _members[i].At <= until; i++)
        {
            var (at, tween, call) = _members[i];
            // Advance takes a difference, so the time already elapsed is subtracted.
            tween?.Advance(until - at - tween.Elapsed);
            if (call is not null && i >= _called)
                call();
            // Only grows within a loop, so that each call runs once per loop.
            _called = Math.Max(_called, i + 1);
        }
    }

    private protected override void OnRewind()
    {
        (_called, _loop) = (0, 0);
        foreach (var member in _members)
            member.Tween?.Rewind();
    }
}

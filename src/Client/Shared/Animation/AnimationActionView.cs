namespace Tarvo.Shared;

/// <summary>Actions that the events of a clip call by number.</summary>
public sealed class AnimationActionView(params IEnumerable<Action> events) : Component
{
    readonly List<Action> _events = [.. events];

    public void AddEvent(Action action) => _events.Add(action);

    public void PlayEvent(int index) => _events[index]();
}

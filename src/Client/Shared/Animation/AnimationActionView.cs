namespace Tarvo.Shared;

/// <summary>Actions that the events of an animation clip call by index.</summary>
public sealed class AnimationActionView(params IEnumerable<Action> events) : Component
{
    readonly List<Action> _events = [.. events];

    public void AddEvent(Action action) => _events.Add(action);

    public void PlayEvent(int index) => _events[index]();
}

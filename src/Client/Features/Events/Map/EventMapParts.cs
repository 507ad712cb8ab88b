namespace Tarvo.Presenter.EventMap;

/// <summary>The parts of an event's map other than its quests.</summary>
public sealed record EventMapParts(IReadOnlyList<ContentPresenter> Contents, LogoPresenter Logo)
{
    /// <summary>Only adventures have one.</summary>
    public TimerPresenter? Timer { get; init; }

    /// <summary>Only events with chapters have one.</summary>
    public EventMapTransitionPresenter? TransitionMenu { get; init; }
}

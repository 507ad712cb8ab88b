namespace Tarvo.Presenter.EventMap;

/// <summary>What an event's map has beside its quests.</summary>
public sealed record EventMapParts(IReadOnlyList<ContentPresenter> Contents, LogoPresenter Logo)
{
    /// <summary>Only adventures have one.</summary>
    public TimerPresenter? Timer { get; init; }

    /// <summary>Only events with chapters have one.</summary>
    public EventMapTransitionPresenter? TransitionMenu { get; init; }
}

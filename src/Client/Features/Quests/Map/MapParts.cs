namespace Tarvo.Presenter.MainQuest;

/// <summary>The objects on a map, which its presenter binds to the rows by name.</summary>
public sealed record MapParts
{
    public IReadOnlyList<MapIconPresenter> Icons { get; init; } = [];
    public IReadOnlyList<MapContentPresenter> Contents { get; init; } = [];
    public IReadOnlyList<QuestMapAreaPresenter> Areas { get; init; } = [];
    public IReadOnlyList<MapEffectPresenter> Effects { get; init; } = [];

    /// <summary>Only some maps lock their roads.</summary>
    public IReadOnlyList<MapRoadPresenter> Roads { get; init; } = [];
}

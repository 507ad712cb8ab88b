namespace Mirel.Engine;

/// <param name="Next">The state to enter when the clip has ended; null to stay.</param>
public sealed record AnimatorState(string Name, Clip? Clip = null, string? Next = null, params string[] Tags);

/// <summary>A transition, taken as soon as the condition holds. <paramref name="From"/> is null for any state.</summary>
public sealed record AnimatorWay(string? From, string To, Func<Animator, bool> When);

public sealed record AnimatorLayer(string Name, params AnimatorState[] States)
{
    public IReadOnlyList<AnimatorWay> Ways { get; init; } = [];
}

/// <summary>An animator's layers and their states. Each layer starts in its first state.</summary>
public sealed class AnimatorGraph(params AnimatorLayer[] layers)
{
    public const string BaseLayer = "Base Layer";

    public IReadOnlyList<AnimatorLayer> Layers { get; } = layers;

    /// <summary>A graph with a single layer.</summary>
    public static AnimatorGraph Of(params AnimatorState[] states) => new(new AnimatorLayer(BaseLayer, states));
}

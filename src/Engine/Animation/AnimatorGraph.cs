namespace Mirel.Engine;

/// <summary>A state of an animator's layer.</summary>
/// <param name="Next">Entered when the clip has ended; none: the state stays.</param>
public sealed record AnimatorState(string Name, Clip? Clip = null, string? Next = null, params string[] Tags);

/// <summary>From a state (none: from any) to another as soon as the condition holds.</summary>
public sealed record AnimatorWay(string? From, string To, Func<Animator, bool> When);

public sealed record AnimatorLayer(string Name, params AnimatorState[] States)
{
    public IReadOnlyList<AnimatorWay> Ways { get; init; } = [];
}

/// <summary>The states that an animator knows. The first state of each layer is where it starts.</summary>
public sealed class AnimatorGraph(params AnimatorLayer[] layers)
{
    public const string BaseLayer = "Base Layer";

    public IReadOnlyList<AnimatorLayer> Layers { get; } = layers;

    /// <summary>One layer.</summary>
    public static AnimatorGraph Of(params AnimatorState[] states) => new(new AnimatorLayer(BaseLayer, states));
}

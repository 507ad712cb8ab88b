namespace Tarvo.Art;

/// <summary>How a setting looks on a map.</summary>
/// <param name="Growth">One of the many things that cover the country, some 100 high on its foot.</param>
sealed record Terrain(SKColor Far, SKColor Near, SKColor Road, Action<Easel> Growth)
{
    /// <summary>How far apart the things grow.</summary>
    public float Spacing { get; init; } = 92;

    /// <summary>The colour of the islands on which things stand, where the country is water or air.</summary>
    public SKColor? Islands { get; init; }
}

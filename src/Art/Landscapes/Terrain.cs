namespace Tarvo.Art;

/// <summary>The look of a setting on a map.</summary>
/// <param name="Growth">Paints one of the many things that cover the land, about 100 units high.</param>
sealed record Terrain(SKColor Far, SKColor Near, SKColor Road, Action<Easel> Growth)
{
    /// <summary>The minimum distance between these things.</summary>
    public float Spacing { get; init; } = 92;

    /// <summary>Whether the things stand in rows, as stalls do.</summary>
    public bool IsInRows { get; init; }

    /// <summary>A small thing that lies between the others; null for none.</summary>
    public Action<Easel>? Litter { get; init; }

    /// <summary>The colour of the islands on which things stand, where the country is water or air.</summary>
    public SKColor? Islands { get; init; }

    /// <summary>Paints what covers the ground itself, such as paving; null for plain ground.</summary>
    public Action<Easel>? Paving { get; init; }
}

namespace Tarvo.Art;

/// <summary>The look of a setting on a map.</summary>
/// <param name="Growth">Paints one of the many things that cover the land, about 100 units high.</param>
sealed record Terrain(SKColor Far, SKColor Near, SKColor Road, Action<Easel> Growth)
{
    /// <summary>The minimum distance between these things.</summary>
    public float Spacing { get; init; } = 92;

    /// <summary>Whether they are in rows, like stalls.</summary>
    public bool IsInRows { get; init; }

    /// <summary>Paints a small thing between them; null for none.</summary>
    public Action<Easel>? Litter { get; init; }

    /// <summary>The colour of the islands under landmarks and places, if the land is water or air.</summary>
    public SKColor? Islands { get; init; }

    /// <summary>Paints the ground's surface, such as paving; null for plain ground.</summary>
    public Action<Easel>? Paving { get; init; }
}

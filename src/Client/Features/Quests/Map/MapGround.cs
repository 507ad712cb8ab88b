using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>The description from which a map is painted. Without a road, it is a landscape.</summary>
/// <param name="Road">Its bends; x to the right, y down.</param>
public sealed record MapGround(Land Land, int Seed, SKPoint[] Road, float Width = 1920)
{
    /// <summary>The places on the road, with their landmarks beside it.</summary>
    public (Land Land, SKPoint At)[] Sights { get; init; } = [];

    /// <summary>Areas behind the screen's controls, which are kept free of plants.</summary>
    public SKRect[] Clearings { get; init; } = [];
}

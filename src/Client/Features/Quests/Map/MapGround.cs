using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.MainQuest;

/// <summary>What a map is painted from. Without a road it is a landscape.</summary>
/// <param name="Road">Its bends; x to the right, y down.</param>
public sealed record MapGround(Land Land, int Seed, SKPoint[] Road, float Width = 1920)
{
    /// <summary>The places on the road, whose landmarks stand beside it.</summary>
    public (Land Land, SKPoint At)[] Sights { get; init; } = [];

    /// <summary>Where the screen's signs lie over the map, so that nothing is to grow there.</summary>
    public SKRect[] Clearings { get; init; } = [];
}

namespace Tarvo.Server.Files;

/// <summary>Something that a client loads by its address.</summary>
/// <param name="Type">"texture", "sprite", "atlas", "sound", "film", "template" or "settings".</param>
/// <param name="Labels">Groups to download with; the first one also decides the bundle.</param>
/// <param name="Recipe">Everything that the content follows from, so that it is made again exactly when that changes.</param>
/// <param name="Make">Makes the files that go into the bundle: the asset itself, and what it is made of.</param>
public sealed record Asset(string Address, string Type, string[] Labels, string Recipe, Func<IEnumerable<(string Name, byte[] Data)>> Make)
{
    /// <summary>The code that follows the recipe, as one of <see cref="Makers"/>; when it changes, the asset is made again.</summary>
    public string Maker { get; init; } = Makers.All;

    /// <summary>The address of an asset with the same content. This one is then neither made nor stored: the catalog points there.</summary>
    public string? SameAs { get; init; }
}

namespace Tarvo.Server.Files;

/// <summary>Something that clients load by its address.</summary>
/// <param name="Type">"texture", "sprite", "atlas", "sound", "film", "template" or "settings".</param>
/// <param name="Labels">Groups for downloads. The first one also decides the bundle.</param>
/// <param name="Recipe">Everything that the content depends on, so that it is made again exactly when that changes.</param>
/// <param name="Make">Makes the files for the bundle: the asset itself, and its parts.</param>
public sealed record Asset(string Address, string Type, string[] Labels, string Recipe, Func<IEnumerable<(string Name, byte[] Data)>> Make)
{
    /// <summary>The code that makes the asset, as one of <see cref="Makers"/>. When it changes, the asset is made again.</summary>
    public string Maker { get; init; } = Makers.All;

    /// <summary>The address of an asset with the same content, to which the catalog then points. This one is never made.</summary>
    public string? SameAs { get; init; }
}

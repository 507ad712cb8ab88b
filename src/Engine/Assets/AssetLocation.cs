namespace Mirel.Engine;

/// <summary>An asset's address and the bundles needed to load it. A catalog has one instance per asset or bundle.</summary>
public sealed class AssetLocation
{
    internal AssetLocation(string key, AssetKind kind, IReadOnlyList<AssetLocation> dependencies, AssetBundle? bundle)
    {
        (PrimaryKey, Kind, Dependencies, Bundle) = (key, kind, dependencies, bundle);
    }

    public string PrimaryKey { get; }
    public AssetKind Kind { get; }

    /// <summary>The asset's own bundle comes first. Empty for a bundle.</summary>
    public IReadOnlyList<AssetLocation> Dependencies { get; }

    /// <summary>Size of the bundle's file; null for an asset.</summary>
    public long? BundleSize => Kind == AssetKind.Bundle ? Bundle!.Size : null;

    internal AssetBundle? Bundle { get; }

    /// <summary>The asset's name inside its bundle: its address, unless it is stored once for several addresses.</summary>
    internal string Entry { get; init; } = "";

    /// <summary>Whether the asset can be loaded as this type: pictures as textures and as sprites, and every asset as an object.</summary>
    public bool Is(Type type) =>
        Kind switch
        {
            AssetKind.Bundle => false,
            _ when type == typeof(object) => true,
            AssetKind.Texture or AssetKind.Sprite => type == typeof(Texture) || type == typeof(Sprite),
            AssetKind.Atlas => type == typeof(SpriteAtlas),
            AssetKind.Sound => type == typeof(AudioClip),
            AssetKind.Film => type == typeof(VideoClip),
            AssetKind.Template => type == typeof(ObjectTemplate),
            _ => type == typeof(RawAsset),
        };

    public override string ToString() => PrimaryKey;
}

/// <summary>A downloadable file with assets in it. Its hash is its name in the cache, so a new version is a new file.</summary>
sealed record AssetBundle(string Key, string File, long Size, string Hash);

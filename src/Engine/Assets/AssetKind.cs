namespace Mirel.Engine;

/// <summary>The types of assets, by the names that the catalog uses.</summary>
public enum AssetKind
{
    Texture,
    Sprite,
    Atlas,
    Sound,
    Film,
    Template,
    Settings,

    /// <summary>Not an asset, but a file that holds some.</summary>
    Bundle,
}

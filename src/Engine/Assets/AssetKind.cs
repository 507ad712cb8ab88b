namespace Mirel.Engine;

/// <summary>What an asset is, as the catalog says.</summary>
public enum AssetKind
{
    Texture,
    Sprite,
    Atlas,
    Sound,
    Film,
    Template,
    Settings,

    /// <summary>No asset, but a file that holds some.</summary>
    Bundle,
}

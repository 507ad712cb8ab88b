namespace Tarvo.Shared;

/// <summary>The endings of asset addresses, which tell the asset's type.</summary>
public static class AssetSuffix
{
    public const string Template = ".prefab";
}

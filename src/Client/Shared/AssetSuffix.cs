namespace Tarvo.Shared;

/// <summary>What tells the kind of an asset at the end of its address.</summary>
public static class AssetSuffix
{
    public const string Template = ".prefab";
}

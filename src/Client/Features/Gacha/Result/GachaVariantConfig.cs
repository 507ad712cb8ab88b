using Mirel.Engine;

namespace Tarvo.Model;

/// <summary>What a gacha with a presentation of its own puts in the place of the usual one.</summary>
public sealed class GachaVariantConfig
{
    public static GachaVariantConfig Default { get; } = new();

    public ObjectTemplate? OpenBoxPrefab { get; init; }
    public ObjectTemplate? DravelsPrefab { get; init; }
    public bool UseCollaboCommonNewItemOverlay { get; init; }
    public ObjectTemplate? BGPrefab { get; init; }
}

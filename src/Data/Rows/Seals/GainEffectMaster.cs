namespace Tarvo.Data.Master;

/// <summary>The effect that plays when the player gets a seal.</summary>
public sealed class GainEffectMaster : Record
{
    public string Code { get; init; } = "";
    public string SealCode { get; init; } = "";
    public string AssetName { get; init; } = "";
}

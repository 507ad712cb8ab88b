namespace Tarvo.Data.Master;

/// <summary>A piece of music that can be chosen for the home screen.</summary>
public sealed class BGMMaster : Record
{
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public bool isDefault { get; init; }
}

namespace Tarvo.Data.Master;

/// <summary>A logo shown before the title screen.</summary>
public sealed class LogoMaster : Record
{
    public string Code { get; init; } = "";
    public string AssetName { get; init; } = "";
    public int SortOrder { get; init; }
}

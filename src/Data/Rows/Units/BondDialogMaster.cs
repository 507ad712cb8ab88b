namespace Tarvo.Data.Master;

/// <summary>A unit's line at a bond level.</summary>
public sealed class BondDialogMaster : Record
{
    public string Code { get; init; } = "";
    public string BondCode { get; init; } = "";
    public int Level { get; init; }
    public string Message { get; init; } = "";
}

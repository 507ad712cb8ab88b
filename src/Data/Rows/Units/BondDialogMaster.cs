namespace Tarvo.Data.Master;

/// <summary>The line that a unit speaks at a bond level.</summary>
public sealed class BondDialogMaster : Record
{
    public string Code { get; init; } = "";
    public string BondCode { get; init; } = "";
    public int Level { get; init; }
    public string Message { get; init; } = "";
}

namespace Tarvo.Data.Master;

/// <summary>A seal's cell in the album.</summary>
public sealed class SealOrderMaster : Record
{
    public string Code { get; init; } = "";
    public string SealCode { get; init; } = "";
    public string Name { get; init; } = "";
    public int Volume { get; init; }
    public int RowNumber { get; init; }
    public int ColumnNumber { get; init; }

    /// <summary>True for cells without a row, which the album creates itself and draws in a different colour.</summary>
    public bool UnImplement { get; private set; } = true;

    public override void OnAfterDeserialize() => UnImplement = false;
}

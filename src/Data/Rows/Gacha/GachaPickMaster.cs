namespace Tarvo.Data.Master;

/// <summary>How many results a button draws from an item group.</summary>
public sealed class GachaPickMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GachaButtonCode { get; init; } = "";
    public string GachaItemGroupCode { get; init; } = "";
    public int Count { get; init; }
}

namespace Tarvo.Data.Master;

/// <summary>An emblem earned with EX-boss points.</summary>
public sealed class EmblemMaster : Record
{
    public string Code { get; init; } = "";
    public int RequiredPoint { get; init; }
    public string ItemCode { get; init; } = "";
}

namespace Tarvo.Data.Master;

/// <summary>A step of a step-up gacha.</summary>
public sealed class GachaStepMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string GachaCode { get; init; } = "";
    public int Count { get; init; }
    public bool IsLoop { get; init; }
}

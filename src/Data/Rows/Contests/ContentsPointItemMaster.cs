namespace Tarvo.Data.Master;

/// <summary>A reward step, reached at this many points.</summary>
public sealed class ContentsPointItemMaster : Record
{
    public string Code { get; init; } = "";
    public string ContentsPointCode { get; init; } = "";
    public int Value { get; init; }
    public string IsLoop { get; init; } = ""; // a flag, sent as text
    public bool IsRecommend { get; init; }
}

namespace Tarvo.Data.Master;

/// <summary>A tag that a seal carries.</summary>
public sealed class SealTagMaster : Record
{
    public string Code { get; init; } = "";
    public string SealCode { get; init; } = "";
    public string TagCode { get; init; } = "";
}

using Tarvo.Interface;

namespace Tarvo.Data.Master;

/// <summary>A tag that seals carry.</summary>
public sealed class TagMaster : Record, ILinkTag
{
    public string Code { get; init; } = "";
    public string Name { get; init; } = "";

    /// <summary>Whether the tag is a person's name.</summary>
    public bool IsPersonName { get; init; }
}

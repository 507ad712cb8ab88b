namespace Tarvo.Data.Master;

/// <summary>A condition under which a story plays automatically.</summary>
public sealed class StoryConditionMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCode { get; init; } = "";
    public StoryEnum.CONDITION_KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
}

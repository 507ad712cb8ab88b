namespace Tarvo.Data.Master;

/// <summary>Places one story in one category.</summary>
public sealed class StoryIntermediateMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCategoryCode { get; init; } = "";
    public string StoryCode { get; init; } = "";
}

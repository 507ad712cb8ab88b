namespace Tarvo.Data.Master;

/// <summary>Assigns a story to a category.</summary>
public sealed class StoryIntermediateMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCategoryCode { get; init; } = "";
    public string StoryCode { get; init; } = "";
}

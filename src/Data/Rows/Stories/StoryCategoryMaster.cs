/*
 * Describes a category for display as plain data. It doesn't list its stories:
 * StoryIntermediateMaster rows make that link, through StoryCategoryCode and StoryCode.
 */
namespace Tarvo.Data.Master;

/// <summary>A category of the story library.</summary>
public sealed class StoryCategoryMaster : Record
{
    public enum CategoryEnum
    {
        MainStory = 1,
        EventStory = 2,
        UnitStory = 3,
    }

    public long Id { get; init; }
    public string Code { get; init; } = "";
    public CategoryEnum Category { get; init; }
    public string Title { get; init; } = "";
    public string SubTitle { get; init; } = "";
    public string BannerAssetName { get; init; } = "";
    public string BgAssetName { get; init; } = "";
}

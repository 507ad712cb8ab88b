/*
 * Holds the rows that make up the story library, joined by string codes rather than object
 * references. To list a category's stories, take the StoryIntermediateMaster rows with its code
 * and look up each StoryCode. Conditions and rewards point straight to their story in the same
 * way. The rows do no parsing or checking, so a reader must handle a code that matches nothing.
 */
namespace Tarvo.Data.Master;

/// <summary>A shelf of the story library.</summary>
public sealed class StoryCategoryMaster : Record
{
    /// <summary>
    /// The numbers start at 1, so a row that sets no category holds 0, which equals no member.
    /// </summary>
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

/// <summary>One story.</summary>
public sealed class StoryMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string Title { get; init; } = "";
    public string SubTitle { get; init; } = "";
    public string AssetName { get; init; } = "";
    /// <summary>
    /// Stays text, as does EndAt, and has to be parsed before it is compared with a time.
    /// </summary>
    public string BeginningAt { get; init; } = "";
    public string EndAt { get; init; } = "";
}

/// <summary>Places one story in one category.</summary>
public sealed class StoryIntermediateMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCategoryCode { get; init; } = "";
    public string StoryCode { get; init; } = "";
}

/// <summary>Where a story plays by itself.</summary>
public sealed class StoryConditionMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCode { get; init; } = "";
    public StoryEnum.CONDITION_KIND Kind { get; init; }
    public string KindCode { get; init; } = "";
}

/// <summary>What a story gives.</summary>
public sealed class StoryRewardItemMaster : Record
{
    public long Id { get; init; }
    public string Code { get; init; } = "";
    public string StoryCode { get; init; } = "";
    public string ItemCode { get; init; } = "";
    public int ItemAmount { get; init; }
}

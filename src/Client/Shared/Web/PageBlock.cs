namespace Tarvo.Data;

/// <summary>One piece of a page, as it is shown in the game.</summary>
/// <param name="Detail">What stands small beside it: a period, a second column.</param>
/// <param name="Address">Where a tap leads; where a picture lies; the name of a field.</param>
public sealed record PageBlock(PageBlock.KIND Kind, string Text, string Detail = "", string Address = "", bool IsMarked = false)
{
    /// <summary>That which a field, choice or submit button belongs to.</summary>
    public PageForm? Form { get; init; }

    public IReadOnlyList<(string Text, string Value)> Options { get; init; } = [];

    public enum KIND
    {
        /// <summary>Somebody of the islands says a word.</summary>
        Speech,
        Title,
        Heading,
        Text,
        Note,
        Warning,

        /// <summary>To write down.</summary>
        Code,
        Fact,
        Picture,
        Link,
        Button,
        Field,
        Choice,

        /// <summary>Sends its form.</summary>
        Submit,
    }
}

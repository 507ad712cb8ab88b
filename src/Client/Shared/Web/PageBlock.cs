namespace Tarvo.Data;

/// <summary>A block of a page, as the game shows it.</summary>
/// <param name="Detail">Small text beside it, such as a period or a second column.</param>
/// <param name="Address">The address of a link or a picture, or the name of a field.</param>
public sealed record PageBlock(PageBlock.KIND Kind, string Text, string Detail = "", string Address = "", bool IsMarked = false)
{
    /// <summary>The form that a field, choice or submit button belongs to.</summary>
    public PageForm? Form { get; init; }

    public IReadOnlyList<(string Text, string Value)> Options { get; init; } = [];

    public enum KIND
    {
        /// <summary>One of the game's characters says something.</summary>
        Speech,
        Title,
        Heading,
        Text,
        Note,
        Warning,

        /// <summary>A code for the player to write down.</summary>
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

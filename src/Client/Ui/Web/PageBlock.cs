namespace Tarvo.Data;

/// <summary>One piece of a page, as it is shown in the game.</summary>
/// <param name="Detail">What stands small beside it: a period, a second column.</param>
/// <param name="Address">Where a tap leads; the picture of whoever speaks; the name of a field.</param>
public sealed record PageBlock(PageBlock.KIND Kind, string Text, string Detail = "", string Address = "", bool IsMarked = false)
{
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
        Link,
        Button,
        Field,

        /// <summary>Sends the fields before it.</summary>
        Submit,
    }
}

namespace Tarvo.Data.Master;

/// <summary>A line that a navigator says.</summary>
public sealed class NavigatorCommentMaster : Record
{
    public string Code { get; init; } = "";
    public string CommentCode { get; init; } = "";
    public string Comment { get; init; } = "";
}

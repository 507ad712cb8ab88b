namespace Tarvo.Data.Master;

/// <summary>A line of a navigator.</summary>
public sealed class NavigatorCommentMaster : Record
{
    public string Code { get; init; } = "";
    public string CommentCode { get; init; } = "";
    public string Comment { get; init; } = "";
}

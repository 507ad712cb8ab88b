namespace Tarvo.Data.Master;

/// <summary>Who accompanies the player on a screen.</summary>
public sealed class SceneNavigatorMaster : Record
{
    public string Code { get; init; } = "";
    public NavigatorEnum.FUNCTION_KIND Kind { get; init; }
}

/// <summary>A line of a navigator.</summary>
public sealed class NavigatorCommentMaster : Record
{
    public string Code { get; init; } = "";
    public string CommentCode { get; init; } = "";
    public string Comment { get; init; } = "";
}

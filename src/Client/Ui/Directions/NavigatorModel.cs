namespace Tarvo.Model;

/// <summary>The guide on a screen, who comments on it.</summary>
public sealed class NavigatorModel : BaseModel
{
    public Signal InitializeCommand { get; } = new();

    /// <summary>Sent to show another comment.</summary>
    public Signal UpdateCommentCommand { get; } = new();

    /// <summary>The guide's figure; null for the usual one.</summary>
    public ObjectTemplate? Sd { get; private set; }
    public NavigatorEnum.FUNCTION_KIND Kind { get; private set; }

    public void Initialize(NavigatorEnum.FUNCTION_KIND kind, ObjectTemplate? sd)
    {
        (Kind, Sd) = (kind, sd);
        InitializeCommand.Send();
    }

    public void UpdateComment() => UpdateCommentCommand.Send();
}

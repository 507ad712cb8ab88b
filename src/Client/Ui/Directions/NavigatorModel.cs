namespace Tarvo.Model;

/// <summary>Somebody who stands on a screen and says something about it.</summary>
public sealed class NavigatorModel : BaseModel
{
    public Signal InitializeCommand { get; } = new();

    /// <summary>Something else is to be said.</summary>
    public Signal UpdateCommentCommand { get; } = new();

    /// <summary>The figure.</summary>
    public ObjectTemplate? Sd { get; private set; }
    public NavigatorEnum.FUNCTION_KIND Kind { get; private set; }

    public void Initialize(NavigatorEnum.FUNCTION_KIND kind, ObjectTemplate? sd)
    {
        (Kind, Sd) = (kind, sd);
        InitializeCommand.Send();
    }

    public void UpdateComment() => UpdateCommentCommand.Send();
}

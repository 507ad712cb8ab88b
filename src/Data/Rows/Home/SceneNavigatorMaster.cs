namespace Tarvo.Data.Master;

/// <summary>The character that accompanies the player on a screen.</summary>
public sealed class SceneNavigatorMaster : Record
{
    public string Code { get; init; } = "";
    public NavigatorEnum.FUNCTION_KIND Kind { get; init; }
}

namespace Tarvo.Data.Master;

/// <summary>Who accompanies the player on a screen.</summary>
public sealed class SceneNavigatorMaster : Record
{
    public string Code { get; init; } = "";
    public NavigatorEnum.FUNCTION_KIND Kind { get; init; }
}

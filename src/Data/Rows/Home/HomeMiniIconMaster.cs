namespace Tarvo.Data.Master;

/// <summary>A small icon of the home screen and its destination.</summary>
public sealed class HomeMiniIconMaster : Record
{
    public string AssetName { get; init; } = "";
    public TransitionEnum.TYPE Action { get; init; }
    public string ActionCode { get; init; } = "";
    public int SortOrder { get; init; }
}

namespace Tarvo.Data.Master;

/// <summary>The speaker in a step of the tutorial.</summary>
public sealed class TutorialNavigatorMaster : Record
{
    public string Code { get; init; } = "";
    public int KindState { get; init; } // the "NAVIGATION_INDEX" of a tutorial state
    public string AssetName { get; init; } = "";
}

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Effects that appear on the bound object, each for as long as its own animation lasts.</summary>
public sealed class InstantiateTrack : TimelineTrack
{
    public InstantiateTrack Show(float time, InstantiateBehaviour effect)
    {
        Add(new InstantiateAsset(time, effect));
        return this;
    }
}

/*
 * Wraps an effect's settings as a timeline clip.
 */
namespace Tarvo.Presenter.DirectionBattle;

public sealed class InstantiateAsset(float start, InstantiateBehaviour template) : TrackClip(start, 0)
{
    public override string DisplayName => template.AssetName;

    /// <summary>
    /// Works on a copy, in which the track's binding replaces any Target of the template.
    /// </summary>
    public override TimelineBehaviour CreateBehaviour(TimelineTrack track) => template with { Target = track.Binding };
}

using Tarvo.Model.DirectionBattle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>The animations over the field: large words, and the cut-in of a special ability.</summary>
public sealed class UIAnimatorTrack(SceneModel sceneModel) : TimelineTrack
{
    public UIAnimatorTrack Play(float time, string stateName)
    {
        Add(new UIAnimatorClip(time, new(sceneModel, stateName)));
        return this;
    }
}

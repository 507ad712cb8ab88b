using Tarvo.Model.DirectionBattle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>What the screen plays over the field: large words, and the entry of a special ability.</summary>
public sealed class UIAnimatorTrack(SceneModel sceneModel) : TimelineTrack
{
    public UIAnimatorTrack Play(float time, string stateName)
    {
        Add(new UIAnimatorClip(time, new(sceneModel, stateName)));
        return this;
    }
}

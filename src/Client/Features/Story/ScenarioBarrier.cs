namespace Tarvo.Presenter.Scenario;

/// <summary>A component of the story that blocks the next step while it is busy.</summary>
public abstract class ScenarioBarrier : BasePresenter
{
    protected bool _blocked { get; set; }

    public bool Blocked => _blocked;
}

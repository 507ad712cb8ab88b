namespace Tarvo.Presenter.Scenario;

/// <summary>A part of the story that holds the next step back for as long as it is busy.</summary>
public abstract class ScenarioBarrier : BasePresenter
{
    protected bool _blocked { get; set; }

    public bool Blocked => _blocked;
}

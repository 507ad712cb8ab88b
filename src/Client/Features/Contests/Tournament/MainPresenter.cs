using Tarvo.View;

namespace Tarvo.Presenter.Tournament;

/// <summary>Shows the opponent of the next round, or nobody once the tournament is over.</summary>
public sealed class MainPresenter : BasePresenter
{
    [Inject]
    readonly Model.Tournament.SceneModel _sceneModel;

    readonly ContestFigureView _view = new(390);

    public MainPresenter() => _view.Object.Add(this);

    public Task Initialize(bool isOpen) =>
        isOpen && _sceneModel.CurrentTournamentQuestTableMaster is { SDName.Length: > 0 } row
            ? _view.CreateSD(row.SDName)
            : Task.CompletedTask;
}

/*
 * Keeps the board's panels in step with the journeys and decides what a tap does. Initialize waits
 * for the scene model, draws once, and then calls Refresh on each change from the server. The
 * panels send their taps into two shared signals: one leads to ShowDetail, the other to
 * OnClickAction, which opens the progress dialog or completes the journey and plays the
 * homecoming.
 */
using Tarvo.Data.Enum;
using Tarvo.Model;
using Tarvo.Model.Journey;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows a panel for each journey. Depending on its state, a tap opens its party, its progress or its homecoming.</summary>
public sealed class JourneyListPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _model;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly JourneyDetailDialogModel _detailDialogModel;

    [Inject]
    readonly JourneyDialogModel _dialogModel;

    [Inject]
    readonly JourneyDirectionModel _directionModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    readonly JourneyListView _view = new();
    /// <summary>
    /// The panel at an index shows the journey at that index. The list only grows; spare panels are
    /// hidden and used again later.
    /// </summary>
    readonly List<JourneyPanelPresenter> _panels = [];
    readonly Signal<JourneyDTO> _onSelectedJourneyObservable = new();
    readonly Signal<JourneyDTO> _onSelectedJourneyOnJourneyObservable = new();

    public JourneyListPresenter() => _view.Object.Add(this);

    protected override void OnStarted() => Initialize().Forget();

    async Task Initialize()
    {
        await Wait.Until(() => _model.Initialized, Gone);
        Refresh();
        _journeyModel.ServerChangedObservable.Subscribe(_ => Refresh()).AddTo(this);
        // The limit sits on the shared signal, so quick taps on two different panels also count as
        // one.
        _onSelectedJourneyObservable.FirstOfEach(.5f).Subscribe(ShowDetail).AddTo(this);
        _onSelectedJourneyOnJourneyObservable.FirstOfEach(.5f).Subscribe(journey => OnClickAction(journey).Forget()).AddTo(this);
    }

    /// <summary>Updates the panels. The number of journeys may have changed.</summary>
    void Refresh()
    {
        // Journeys without a master are dropped before counting, so they leave no gap between the
        // panels.
        var journeys = _model.Journeys.Where(static journey => journey.Master is not null).ToList();
        foreach (var (index, journey) in journeys.Index())
        {
            // Initialize subscribes to the panel's timer, so it runs once per panel; later data
            // goes through UpdateContent. With three panels and four journeys, three are updated
            // and one is added.
            if (index < _panels.Count)
                _panels[index].UpdateContent(journey);
            else
                AddPanel().Initialize(journey);
            // Showing a journey only sets the timer up, so it has to be started after both
            // branches.
            _panels[index].StartTimer();
        }

        // With three panels and two journeys the third is hidden. A panel hidden earlier is shown
        // again when its index is needed.
        foreach (var (index, panel) in _panels.Index())
            panel.Object.Active = index < journeys.Count;
        _view.SetEmpty(journeys.Count == 0);
    }

    JourneyPanelPresenter AddPanel()
    {
        var panel = _view.CreatePanel(ObjectTemplate.Of<JourneyPanelPresenter>()).Get<JourneyPanelPresenter>()!;
        panel.OnSelectedJourneyObservable.Subscribe(_onSelectedJourneyObservable.Send).AddTo(this);
        panel.OnClickAnyActionButtonObservable.Subscribe(_onSelectedJourneyOnJourneyObservable.Send).AddTo(this);
        _panels.Add(panel);
        return panel;
    }

    void ShowDetail(JourneyDTO journey)
    {
        _detailDialogModel.SetSelectedJourney(journey);
        // Clears what an earlier dialog left in the shared unit list, before the new one opens.
        _unitListModel.FirstSelectUnit = null;
        _unitListModel.UpdateFilteredUnits(keepScrollPos: false);
        ShowModelDialog(_detailDialogModel);
    }

    async Task OnClickAction(JourneyDTO journey)
    {
        // Asks the server's clock at the time of the tap instead of relying on the journey's
        // status.
        if (!journey.IsComplete(ServerTime.Now))
        {
            _dialogModel.SetSelectedJourney(journey);
            ShowModelDialog(_dialogModel);
            return;
        }

        // Get the units first: the server's answer replaces them, and the result starts from their values before the reward.
        var units = _journeyModel.UnitsOf(journey);
        // Without an answer no cutscene is played, and the direction model keeps its data.
        if (await _model.CompleteJourney(journey.Id, units) is not { } answer)
            return;
        // Done before SetData, so that the cutscene's result receives an answer that knows its
        // master.
        answer.SetJourneyMaster(journey.Master);
        _directionModel.SetData(journey.Master, units, answer);
        await _directionModel.PlayDirection(JourneyEnum.DIRECTION_ENUM.EndJourney);
    }
}

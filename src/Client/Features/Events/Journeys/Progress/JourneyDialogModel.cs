/*
 * Gives the progress dialog its journey and passes its requests on to JourneyModel, where the
 * selection is kept. SetSelectedJourney has to come first: SelectedJourney throws without a
 * selection, and so do Party and CancelJourney, which read it.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>The running journey whose progress the player is looking at.</summary>
public sealed class JourneyDialogModel : DialogModel
{
    [Inject]
    readonly JourneyModel _journeyModel;

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<Presenter.JourneyDialogPresenter>();

    public JourneyDTO SelectedJourney => _journeyModel.SelectedJourney ?? throw new InvalidOperationException("No journey is selected.");
    /// <summary>
    /// Looked up anew on each read.
    /// </summary>
    public IReadOnlyList<UnitDTO> Party => _journeyModel.UnitsOf(SelectedJourney);

    public void SetSelectedJourney(JourneyDTO journey) => _journeyModel.SetSelectedJourneyForSuspend(journey);

    public Task<bool> CancelJourney() => _journeyModel.CancelJourney(SelectedJourney.Id);

    public void ResetEditJourneyUnits() => _journeyModel.ResetEditJourneyUnits(inEdit: false);
}

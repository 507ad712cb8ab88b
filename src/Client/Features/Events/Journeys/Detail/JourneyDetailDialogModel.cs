/*
 * Stands between the journey dialog and JourneyModel, which holds the chosen journey and the units
 * under edit. Only the selected slot and the edit mode are kept here. Slots hold unit ids, and
 * UnitIn turns them into units; Party is built anew from the slots at each read, so it follows
 * every change to them.
 */
using Mirel.MVRP.Model;

namespace Tarvo.Model;

/// <summary>The journey whose party the player is putting together, and the selected slot.</summary>
public sealed class JourneyDetailDialogModel : DialogModel
{
    public const int NoPosition = -1;

    [Inject]
    readonly JourneyModel _journeyModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly ReactiveProperty<int> _selectedPositionIndex = new(NoPosition);
    readonly Signal<bool> _onChangeEditModeSubject = new();

    public override ObjectTemplate? DialogPrefab { get; set; } = ObjectTemplate.Of<Presenter.JourneyDetailDialogPresenter>();

    /// <summary>
    /// Throws until a journey is selected, so SetSelectedJourney must come before the dialog's
    /// presenter is initialised.
    /// </summary>
    public JourneyDTO SelectedJourney => _journeyModel.SelectedJourney ?? throw new InvalidOperationException("No journey is selected.");
    public int SelectedPositionIndex => _selectedPositionIndex.Value;
    public Observable<int> SelectedPositionIndexObservable => _selectedPositionIndex;

    /// <summary>Whether the player is filling a slot from the list of units.</summary>
    public bool IsEditMode { get; private set; }

    public Observable<bool> OnChangeEditModeObservable => _onChangeEditModeSubject;
    public Observable<ExchangeUnit> ExchangeUnitObservable => _journeyModel.ExchangeUnitObservable;

    /// <summary>The units in the slots, without gaps.</summary>
    public IReadOnlyList<UnitDTO> Party => [.. _journeyModel.EditJourneyUnits.Select((_, slot) => UnitIn(slot)).OfType<UnitDTO>()];

    public IReadOnlyList<JourneyCondition> Conditions =>
        [.. _journeyModel.SelectedJourneySuccessConditionsDic.Select(static pair => new JourneyCondition(pair.Key, pair.Value))];

    /// <summary>
    /// An id of 0 or less marks an empty slot. ElementAtOrDefault gives 0 outside the list, so
    /// NoPosition yields null too.
    /// </summary>
    public UnitDTO? UnitIn(int slot) =>
        _journeyModel.EditJourneyUnits.ElementAtOrDefault(slot) is > 0 and var id ? _unitModel.GetUnitByID(id) : null;

    public void SetSelectedJourney(JourneyDTO journey)
    {
        SetSelectedPositionIndex(NoPosition);
        _journeyModel.SetSelectedJourney(journey, isAutoSet: false);
    }

    /// <summary>
    /// IsEditMode is set before the signal goes out, so observers that read it see the new value.
    /// The signal is sent even if the mode stays the same.
    /// </summary>
    public void SetEditMode(bool isEdit) => _onChangeEditModeSubject.Send(IsEditMode = isEdit);

    public void SetSelectedPositionIndex(int index) => _selectedPositionIndex.OnNext(index);

    /// <summary>Puts the unit into the selected slot. If it was in another slot, the two units change places.</summary>
    public void SetSelectedUnit(UnitDTO? unit) => _journeyModel.SetSelectedUnit(SelectedPositionIndex, unit);

    public void OnNextExchangeUnitEvent(UnitDTO? sourceUnit, UnitDTO? targetUnit) =>
        _journeyModel.OnNextExchangeUnitEvent(sourceUnit, targetUnit);

    public void ResetEditJourneyUnits(bool inEdit) => _journeyModel.ResetEditJourneyUnits(inEdit);

    /// <summary>
    /// Empty slots are left out: units 7, none and 9 are sent as [7, 9].
    /// </summary>
    public Task<bool> StartJourney() => _journeyModel.StartJourney(SelectedJourney.Id, [.. Party.Select(static unit => unit.Id)]);

    public Task<bool> AutoSetParty() => _journeyModel.AutoSetParty(SelectedJourney.Id);
}

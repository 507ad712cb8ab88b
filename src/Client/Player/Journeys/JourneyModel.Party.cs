using Tarvo.Data.Enum;

namespace Tarvo.Model;

/// <summary>The party for a journey, while the player puts it together.</summary>
partial class JourneyModel
{
    const int SlotCount = DefineValue.JOURNEY_MAX_ORGANIZE_UNIT;

    readonly Subject<ExchangeUnit> _exchangeUnit = new();

    /// <summary>Sent when a slot gets another unit. If that unit was in another slot, the two change places.</summary>
    public Observable<ExchangeUnit> ExchangeUnitObservable => _exchangeUnit;

    /// <summary>The journey that the screen shows.</summary>
    public JourneyDTO? SelectedJourney { get; set; }

    /// <summary>The unit in each slot; 0 for an empty one.</summary>
    public List<long> EditJourneyUnits { get; private set; } = [];

    /// <summary>The units that are away, except those that the current screen may move.</summary>
    public IReadOnlyList<UnitDTO> UsedUnits { get; set; } = [];

    /// <summary>The conditions for the selected journey to be a great success.</summary>
    public IReadOnlyDictionary<
        JourneyEnum.KIND,
        IReadOnlyList<JourneySuccessConditionDTO>
    > SelectedJourneySuccessConditionsDic { get; set; } = new Dictionary<JourneyEnum.KIND, IReadOnlyList<JourneySuccessConditionDTO>>();

    public IReadOnlyList<string> GetUsedUnitCodes() => [.. UsedUnits.Select(unit => unit.UnitCode)];

    /// <summary>The units on a journey, in the order of the slots and without gaps.</summary>
    public IReadOnlyList<UnitDTO> UnitsOf(JourneyDTO journey) =>
        [.. journey.JourneyUnits.Where(slot => slot.UnitId > 0).Select(slot => _unitModel.GetUnitByID(slot.UnitId)).OfType<UnitDTO>()];

    /// <param name="isAutoSet">Whether to fill the slots with the journey's own party.</param>
    public void SetSelectedJourney(JourneyDTO selectedJourney, bool isAutoSet)
    {
        Select(selectedJourney);
        EditJourneyUnits = [.. Enumerable.Range(0, SlotCount).Select(slot => isAutoSet ? UnitIn(slot) : 0)];
        SetUsedUnits(EditJourneyUnits);

        long UnitIn(int slot) => selectedJourney.JourneyUnits.ElementAtOrDefault(slot)?.UnitId ?? 0;
    }

    /// <summary>Selects a journey that is in progress.</summary>
    public void SetSelectedJourneyForSuspend(JourneyDTO selectedJourney)
    {
        Select(selectedJourney);
        SetUsedUnits([.. selectedJourney.JourneyUnits.Select(slot => slot.UnitId)]);
    }

    /// <summary>Puts a unit into a slot. If it is already in another slot, the two change places.</summary>
    public void SetSelectedUnit(int positionIndex, UnitDTO? selectedUnit)
    {
        var before = selectedUnit is null ? -1 : EditJourneyUnits.IndexOf(selectedUnit.Id);
        if (before >= 0)
            EditJourneyUnits[before] = EditJourneyUnits[positionIndex];
        EditJourneyUnits[positionIndex] = selectedUnit?.Id ?? 0;
    }

    public void OnNextExchangeUnitEvent(UnitDTO? sourceUnit, UnitDTO? targetUnit) => _exchangeUnit.OnNext(new(sourceUnit, targetUnit));

    public void ResetEditJourneyUnits(bool inEdit) => EditJourneyUnits = inEdit ? [.. new long[SlotCount]] : [];

    void Select(JourneyDTO journey)
    {
        SelectedJourney = journey;
        SelectedJourneySuccessConditionsDic = journey
            .JourneySuccessConditions.Where(condition => condition.SuccessConditionMaster is not null)
            .GroupBy(condition => condition.SuccessConditionMaster!.Kind)
            .ToDictionary(group => group.Key, IReadOnlyList<JourneySuccessConditionDTO> (group) => [.. group]);
    }

    /// <summary>Units on a finished journey count as away until the player completes it.</summary>
    void SetUsedUnits(IReadOnlyList<long> ignoredIds) =>
        UsedUnits = [.. _journeys.Where(journey => journey.IsOnJourney).SelectMany(UnitsOf).Where(unit => !ignoredIds.Contains(unit.Id))];
}

/*
 * Holds the player's journeys and keeps them in step with the server. Each call goes through
 * JourneyProxy; its answer is either a whole new list, which Replace takes over, or some changed
 * journeys, which Merge puts in by id. Both finish in Changed, which works out again which units
 * are away and then notifies the screens. Master rows are attached before that, except when Get
 * runs ahead of the master tables; SetMastersAtLogin must then follow.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The journeys that units are sent on, and which units are away.</summary>
public sealed partial class JourneyModel : BaseModel
{
    [Inject]
    readonly JourneyMasterModel _journeyMasterModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly RewardModel _rewardModel;

    readonly Signal _serverChanged = new();
    List<JourneyDTO> _journeys = [];

    public IReadOnlyList<JourneyDTO> Journeys => _journeys;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetMastersAtLogin() => _journeys.ForEach(SetMasters);

    public JourneyDTO? GetJourney(long id)
    {
        var journey = _journeys.Find(known => known.Id == id);
        if (journey is null)
            Log.Error($"JourneyModel.GetJourney id: {id} に一致する JourneyDTO が見つかりませんでした");
        return journey;
    }

    /// <summary>In the order of the ids; unknown ones are left out.</summary>
    public IReadOnlyList<JourneyDTO> GetJourneys(IReadOnlyList<long> journeyIds) =>
        [.. journeyIds.Select(id => _journeys.Find(known => known.Id == id)).OfType<JourneyDTO>()];

    /// <summary>Whether to hide a drop. Every journey gives experience, so the screens don't list it.</summary>
    public bool CheckHideDropItem(ItemMaster itemMaster) =>
        itemMaster.Kind is ItemMaster.ITEM_KIND.PlayerExp or ItemMaster.ITEM_KIND.JourneyPerkExp;

    // --- calls; false or null means that the server refused and the player has been told

    /// <param name="getOnly">Whether the master tables aren't loaded yet.</param>
    public async Task Get(bool getOnly)
    {
        if (await new JourneyProxy(this).GetJourneys() is { } answer)
            Replace(answer.Journeys, !getOnly);
    }

    public async Task<bool> StartJourney(long id, IReadOnlyList<long> unitIds) =>
        Merge(await new JourneyProxy(this).StartJourney(id, unitIds));

    public async Task<bool> CancelJourney(long id) => Merge(await new JourneyProxy(this).CancelJourney(id));

    /// <summary>Pays for a new set of journeys.</summary>
    public async Task<bool> ResetJourney()
    {
        if (await new JourneyProxy(this).ResetJourney() is not { } answer)
            return false;
        // The gems are updated before Replace sends its signal, so listeners already see the new
        // balance.
        PlayerData.UpdateGem(answer.Gem);
        Replace(answer.Journeys, true);
        return true;
    }

    /// <summary>Lets the server choose the party, and puts it into the slots.</summary>
    public async Task<bool> AutoSetParty(long id)
    {
        if (!Merge(await new JourneyProxy(this).AutoSetParty(id)))
            return false;
        // Merge has just counted all units on journeys as away. Selecting the journey again fills
        // the slots from the merged record and frees its own party for editing.
        if (GetJourney(id) is { } journey)
            SetSelectedJourney(journey, true);
        return true;
    }

    /// <summary>Brings the units home.</summary>
    /// <param name="organizedUnits">The party, to show which unit brought which items.</param>
    public async Task<JourneyCompleteDTO?> CompleteJourney(long id, IReadOnlyList<UnitDTO> organizedUnits)
    {
        if (await new JourneyProxy(this).CompleteJourney(id) is not { } answer)
            return null;
        _rewardModel.Receive(answer);
        // Only the first quest result is used; without one, there are no drops.
        var drops = answer.QuestResults.FirstOrDefault()?.Drops ?? [];
        _rewardModel.SetMasters(drops);
        _rewardModel.SetMasters(answer.PerkPointExchangeResult);
        // Groups the drops by the unit that brought them. Units without a master row are left out
        // and repeated rows removed, since a dictionary refuses null and duplicate keys. With
        // units A and B and drops held by A, A and B, the lists have 2 and 1 entries; a unit that
        // brought nothing gets an empty list.
        answer.SetRewardItem2DTO(
            organizedUnits
                .Select(unit => unit.UnitMaster)
                .OfType<UnitMaster>()
                .Distinct()
                .ToDictionary(
                    master => master,
                    IReadOnlyList<RewardItem2DTO> (master) => [.. drops.Where(d => d.ItemHolderUnitCode == master.Code)]
                )
        );
        Replace(answer.Journeys, true);
        return answer;
    }

    /// <summary>
    /// Journeys missing from the new list are dropped. Null changes nothing and sends no signal,
    /// but an empty list clears the journeys.
    /// </summary>
    void Replace(IReadOnlyList<JourneyDTO>? journeys, bool setMasters)
    {
        if (journeys is null)
            return;
        _journeys = [.. journeys];
        if (setMasters)
            SetMastersAtLogin();
        Changed();
    }

    /// <summary>
    /// Journeys missing from the answer stay as they are. Null, the result of a refused call, gives
    /// false; an empty list still counts as success.
    /// </summary>
    bool Merge(IReadOnlyList<JourneyDTO>? journeys)
    {
        if (journeys is null)
            return false;
        foreach (var journey in journeys)
        {
            SetMasters(journey);
            _journeys.ReplaceOrAdd(journey, known => known.Id);
        }
        Changed();
        return true;
    }

    void Changed()
    {
        // Nothing is exempt here, so this also ends the exemption of the party being edited, until
        // a journey is selected again.
        SetUsedUnits([]);
        _serverChanged.Send();
    }

    void SetMasters(JourneyDTO journey)
    {
        // Without a master row, the drop group is looked up with a null code.
        var master = _journeyMasterModel.GetMaster(journey.JourneyCode);
        journey.SetMasters(
            master,
            _journeyMasterModel.GetDropItemMasters(master?.DropItemGroupCode),
            _journeyMasterModel.GetDropItemMaster(journey.FeaturedDropItemCode)
        );
        foreach (var bonus in journey.JourneyBonusUnits)
        {
            var unit = _unitMasterModel.GetUnitMaster(bonus.UnitCode);
            // Ownership is read once, here, so the player's units must be loaded before this runs.
            bonus.SetData(unit, unit is not null && _unitModel.CheckHasUnitByCode(unit.Code));
        }
        // Empty slots have the id 0 and get null, as do units that the player's list doesn't
        // contain.
        foreach (var slot in journey.JourneyUnits)
            slot.SetData(slot.UnitId > 0 ? _unitModel.GetUnitByID(slot.UnitId)?.UnitMaster : null);
        foreach (var condition in journey.JourneySuccessConditions)
            condition.SetMaster(_journeyMasterModel.GetSuccessConditionMaster(condition.SuccessConditionCode));
    }
}

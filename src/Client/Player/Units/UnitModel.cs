namespace Tarvo.Model;

/// <summary>
/// The player's units with their master rows and status. Each change replaces the unit's record, so callers that keep one have to look it
/// up again after <see cref="ServerChangedObservable"/>.
/// </summary>
public sealed partial class UnitModel : BaseModel
{
    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    readonly Signal _serverChanged = new();
    readonly Signal _updateStatus = new();
    List<UnitDTO> _units = [];

    public IReadOnlyList<UnitDTO> Units => _units;

    /// <summary>Updated by each load or merge. Badges compare it with the count last seen.</summary>
    public int UnitInventoryCount { get; private set; }

    /// <summary>Sent when a response or a growth step has changed the list.</summary>
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    /// <summary>Sent when the status of units has been recalculated.</summary>
    public Observable<Unit> UpdateStatusObservable => _updateStatus;

    /// <param name="getOnly">Whether the master tables aren't loaded yet.</param>
    public async Task GetUnits(bool getOnly, bool cancelAutoHideLoadingFlag)
    {
        var answer = await new UnitProxy(this).GetUnits(cancelAutoHideLoadingFlag);
        SetUnitsAtLogin(answer.Units);
        UnitInventoryCount = _units.Count;
        // A response without the album contains an empty one, which would remove every unit's bonus.
        if (answer.CollectionBook.Id != 0)
            _collectionBookModel.UpdateData(answer.CollectionBook, false);
        if (getOnly)
            return;
        SetMasters();
        _serverChanged.Send();
    }

    public void SetUnitsAtLogin(IReadOnlyList<UnitDTO> units)
    {
        _units = [.. units];
        ForgetGrowth();
    }

    public void SetMasters()
    {
        foreach (var unit in _units)
            SetMaster(unit);
        UpdateStatuses();
    }

    public void UpdateCollectionBookStatusesForAllUnits() => UpdateStatuses();

    /// <param name="questRevisedStatus">The quest's bonus, for a party that is put together for it.</param>
    public void UpdateUnitStatus(IReadOnlyList<long> unitIds, QuestRevisedStatusDTO? questRevisedStatus)
    {
        foreach (var id in unitIds)
            if (GetUnitByID(id) is { } unit)
                UpdateStatus(unit, questRevisedStatus);
    }

    /// <summary>Merges changed units by their code, and appends new ones.</summary>
    public void UpdateUnits(IReadOnlyList<UnitDTO>? units) => Merge(units, null);

    /// <summary>Like <see cref="UpdateUnits"/>, but returns the known units as they were before; null if there were no changes.</summary>
    public IReadOnlyList<UnitDTO>? UpdateUnitsReturnPrevUnits(IReadOnlyList<UnitDTO>? units)
    {
        if (units is not { Count: > 0 })
            return null;
        var previous = new List<UnitDTO>();
        Merge(units, previous);
        return previous;
    }

    public UnitDTO? GetUnitByID(long id) => _units.Find(unit => unit.Id == id);

    public UnitDTO? GetUnitByCode(string code) => _units.Find(unit => unit.UnitCode == code);

    public bool CheckHasUnitByCode(string code) => GetUnitByCode(code) is not null;

    public int GetTotalPower() => _units.Sum(unit => unit.GetPower());

    /// <summary>Toggles whether the unit is a favourite.</summary>
    public async Task<bool> UpdateFavorite(UnitDTO dto)
    {
        var answer = await new UnitProxy(this).UpdateFavorite(dto.Id);
        var changed = Answered(answer.Units);
        GetUnitByID(changed.Id)?.UpdateFavorite(changed.IsFavorite);
        // Keep the favourite even if unsent growth is reverted.
        _beforeGrowth.GetValueOrDefault(changed.Id)?.UpdateFavorite(changed.IsFavorite);
        return true;
    }

    public void AfterLoginCachingKeys(List<string> keys) =>
        keys.AddRange(_units.Select(unit => unit.UnitMaster).OfType<UnitMaster>().Select(master => master.IconName + ".png"));

    void Merge(IReadOnlyList<UnitDTO>? units, List<UnitDTO>? previous)
    {
        if (units is not { Count: > 0 })
            return;
        var added = new List<UnitDTO>();
        foreach (var unit in units)
        {
            SetMaster(unit);
            UpdateStatus(unit, null);
            var index = _units.FindIndex(owned => owned.UnitCode == unit.UnitCode);
            if (index >= 0)
            {
                previous?.Add(_units[index].DeepCopy());
                _units[index] = unit;
            }
            else
            {
                _units.Add(unit);
                added.Add(unit);
            }
            _beforeGrowth.Remove(unit.Id);
        }
        _sealModel.SetUnitsToSealMaster(added);
        UnitInventoryCount = _units.Count;
        _serverChanged.Send();
        _updateStatus.Send();
    }

    void UpdateStatuses()
    {
        foreach (var unit in _units)
            UpdateStatus(unit, null);
        _updateStatus.Send();
    }

    /// <summary>A unit missing from the master tables has no status.</summary>
    void UpdateStatus(UnitDTO unit, QuestRevisedStatusDTO? questRevisedStatus)
    {
        if (unit.UnitMaster is not null)
            unit.UpdateStatus(_collectionBookModel.Collection, questRevisedStatus);
    }

    static UnitDTO Answered(IReadOnlyList<UnitDTO> units) =>
        units.Count > 0 ? units[0] : throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
}

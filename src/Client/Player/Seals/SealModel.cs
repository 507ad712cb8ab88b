namespace Tarvo.Model;

/// <summary>
/// The player's seals with their master rows. Each change replaces the seal's record, so callers that keep one have to look it up again
/// afterwards.
/// </summary>
public sealed partial class SealModel : BaseModel
{
    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    readonly ReactiveProperty<IReadOnlyList<SealDTO>?> _updateSealsInfo = new(null);
    readonly Signal<IReadOnlyList<SealDTO>> _updateSeal = new();
    readonly ReactiveProperty<int> _updatedSealCount = new(0);
    readonly ReactiveProperty<int> _collectableSealCount = new(0);
    List<SealDTO> _seals = [];
    IReadOnlyList<SealDTO>? _lastMerged;

    public IReadOnlyList<SealDTO> Seals => _seals;

    /// <summary>Updated by each load or merge. A badge compares it with the count last seen.</summary>
    public int SealInventoryCount { get; private set; }

    /// <summary>The number of seals that count for the album.</summary>
    public int CollectableSealCount => _collectableSealCount.Value;

    /// <summary>Sends the seals whose unit the player has just obtained.</summary>
    public Observable<IReadOnlyList<SealDTO>?> UpdateSealsInfoObservable => _updateSealsInfo;

    /// <summary>Sends the seals from a skipped quest, once its result has been closed.</summary>
    public Observable<IReadOnlyList<SealDTO>> UpdateSealObservable => _updateSeal;
    public Observable<int> OnUpdatedSealCountObservable => _updatedSealCount;
    public Observable<int> OnCollectableSealCountObservable => _collectableSealCount;

    public SealDTO? GetSealByCode(string code) => _seals.Find(seal => seal.SealCode == code);

    public SealDTO? GetSealById(long id) => _seals.Find(seal => seal.Id == id);

    /// <param name="getOnly">Whether the master tables aren't loaded yet.</param>
    public async Task GetSeal(bool getOnly, bool cancelAutoHideLoadingFlag)
    {
        var answer = await new SealProxy(this).Get(cancelAutoHideLoadingFlag);
        SetSealsAtLogin(answer.Seals ?? []);
        SealInventoryCount = _seals.Count;
        if (getOnly)
            return;
        SetMasters();
        CountCollectable();
    }

    public void SetSealsAtLogin(IReadOnlyList<SealDTO> seals) => _seals = [.. seals];

    /// <summary>Merges changed seals by their code, and appends new ones.</summary>
    public void UpdateSeals(IReadOnlyList<SealDTO>? seals)
    {
        if (seals is not { Count: > 0 })
            return;
        foreach (var seal in seals)
        {
            SetMaster(seal);
            _seals.ReplaceOrAdd(seal, known => known.SealCode);
        }
        SealInventoryCount = _seals.Count;
        _lastMerged = seals;
        _updatedSealCount.Value = _seals.Count;
        CountCollectable();
    }

    /// <summary>Marks the seals that show these new units, since the units' figures can now stand beside them.</summary>
    public void SetUnitsToSealMaster(IReadOnlyList<UnitDTO> units)
    {
        var codes = units.Select(unit => unit.UnitCode).ToHashSet();
        List<SealDTO> shown = [.. _seals.Where(seal => seal.SealMaster is { } master && codes.Contains(master.UnitCode))];
        if (shown.Count == 0)
            return;
        shown.ForEach(seal => seal.SetHasUnitSD(true));
        UpdateSeals(shown);
        _updateSealsInfo.OnNext(shown);
    }

    /// <summary>Updates the screens below the result, once for all seals.</summary>
    public void OnEndSkipResult()
    {
        if (_lastMerged is not { } seals)
            return;
        _lastMerged = null;
        _updateSeal.Send(seals);
    }

    /// <summary>The seals with the highest support bonus of one type, best first.</summary>
    public IReadOnlyList<SealDTO> GetSupportBonusList(SealStatus.SupportBonus type, int takeCount) =>
        [
            .. _seals
                .Select(seal => (Seal: seal, Bonus: seal.NowLimitBreakMaster?.SupportOf(type) ?? 0))
                .Where(entry => entry.Bonus > 0)
                .OrderByDescending(entry => entry.Bonus)
                .Take(takeCount)
                .Select(entry => entry.Seal),
        ];

    /// <summary>The level that the seal can reach with the player's items, without another limit break.</summary>
    public int CanReinforceMaxLevel(SealDTO seal)
    {
        var max = seal.NowLimitBreakMaster?.MaxLevel ?? seal.Level;
        var costs = seal.SealLevelRequiredItemMasters.ToLookup(cost => cost.SealLevelStatusCode);
        var totals = new Dictionary<string, int>();
        foreach (var row in seal.SealLevelStatusMasters.Between(row => row.Level, seal.Level, max).OrderBy(row => row.Level))
        {
            foreach (var cost in costs[row.Code])
                totals[cost.ItemCode] = totals.GetValueOrDefault(cost.ItemCode) + cost.ItemAmount;
            if (totals.Any(total => (_itemModel.GetItemByCode(total.Key)?.Quantity ?? 0) < total.Value))
                return row.Level;
        }
        return max;
    }

    public async Task<(bool Success, IReadOnlyList<StampDTO>? Stamps)> LevelUp(SealDTO? targetSeal, int add_level)
    {
        if (targetSeal is null)
            return (false, null);
        var answer = await new SealProxy(this).LevelUp(targetSeal.SealCode, add_level);
        if (!Replace(answer.Seals))
            return (false, null);
        _itemModel.UpdateItems(answer.Items);
        return (true, answer.StampReward);
    }

    public async Task<bool> LimitBreak(SealDTO? targetSeal, int add_count)
    {
        if (targetSeal is null)
            return false;
        var answer = await new SealProxy(this).LimitBreak(targetSeal.SealCode, add_count);
        if (!Replace(answer.Seals))
            return false;
        _itemModel.UpdateItems(answer.Items);
        _collectionBookModel.UpdateWithUnits(answer.UserDataDTO?.CollectionBook);
        return true;
    }

    /// <summary>Toggles whether the seal is a favourite.</summary>
    public async Task<bool> UpdateFavorite(SealDTO? targetSeal) =>
        targetSeal is not null && Replace((await new SealProxy(this).UpdateFavorite(targetSeal.SealCode)).Seals);

    /// <summary>Replaces all of the seals or none: a response about a seal that the player doesn't own can't be trusted.</summary>
    bool Replace(IReadOnlyList<SealDTO>? seals)
    {
        if (seals is null)
            return false;
        List<int> places = [.. seals.Select(seal => _seals.FindIndex(owned => owned.Id == seal.Id))];
        if (places.Contains(-1))
            throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
        foreach (var (seal, place) in seals.Zip(places))
        {
            SetMaster(seal);
            _seals[place] = seal;
        }
        return true;
    }

    void CountCollectable() => _collectableSealCount.Value = _seals.Count(seal => seal.SealMaster is { IsExcludeCollection: false });
}

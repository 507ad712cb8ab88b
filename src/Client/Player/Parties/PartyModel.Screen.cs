namespace Tarvo.Model;

/// <summary>The content and selection of the party screens, which set it themselves: it follows from neither copy of the party.</summary>
partial class PartyModel
{
    readonly ReactiveProperty<ExchangeUnit?> _exchangeUnit = new(null);
    readonly ReactiveProperty<SelectUnitModel?> _selectUnit = new(null);
    readonly ReactiveMap<PartyEnum.PARTY_INDEX, UnitDTO?> _leaderDic = new();
    readonly ReactiveMap<PartyEnum.PARTY_INDEX, Dictionary<PartyEnum.POSITION_INDEX, UnitDTO?>> _unitDic = new();
    readonly ReactiveProperty<bool> _isChangeAllParty = new(false);
    readonly ReactiveProperty<bool> _isChangeDeck = new(false);
    readonly ReactiveProperty<bool> _isChangeFormation = new(false);

    public ExchangeUnit? ExchangeUnit
    {
        get => _exchangeUnit.Value;
        set => _exchangeUnit.Value = value;
    }

    public SelectUnitModel? SelectUnit
    {
        get => _selectUnit.Value;
        set => _selectUnit.Value = value;
    }

    public bool IsChangeAllParty
    {
        get => _isChangeAllParty.Value;
        set => _isChangeAllParty.Value = value;
    }

    public bool IsChangeDeck
    {
        get => _isChangeDeck.Value;
        set => _isChangeDeck.Value = value;
    }

    public bool IsChangeFormation
    {
        get => _isChangeFormation.Value;
        set => _isChangeFormation.Value = value;
    }

    public IReadOnlyDictionary<PartyEnum.PARTY_INDEX, UnitDTO?> LeaderDic => new Dictionary<PartyEnum.PARTY_INDEX, UnitDTO?>(_leaderDic);

    /// <summary>The units of all squads, with null for empty places.</summary>
    public IReadOnlyList<UnitDTO?> PartyUnits => [.. _unitDic.Values.SelectMany(units => units.Values)];

    public Observable<ExchangeUnit?> OnExchangeUnitObservable => _exchangeUnit;
    public Observable<SelectUnitModel?> OnSelectUnitObservable => _selectUnit;
    public Observable<MapReplace<PartyEnum.PARTY_INDEX, UnitDTO?>> OnLeaderDicReplaceObservable => _leaderDic.Replaced;

    /// <summary>Sent when a place in a squad has changed. The old and the new value are the same map.</summary>
    public Observable<MapReplace<PartyEnum.PARTY_INDEX, Dictionary<PartyEnum.POSITION_INDEX, UnitDTO?>>> OnUnitDicReplaceObservable =>
        _unitDic.Replaced;

    public Observable<bool> OnChangeAllPartyObservable => _isChangeAllParty;
    public Observable<bool> OnChangeDeckObservable => _isChangeDeck;
    public Observable<bool> OnChangeFormationObservable => _isChangeFormation;

    public int GetPartyPower(PartyEnum.PARTY_INDEX partyIndex) => Sum(partyIndex, unit => unit.GetPower());

    public int GetPartyCost(PartyEnum.PARTY_INDEX partyIndex) => Sum(partyIndex, unit => unit.GetCost());

    /// <summary>Notifies observers even if the place is already selected.</summary>
    public void SetSelectUnit(SelectUnitModel? selectUnit) => _selectUnit.OnNext(selectUnit);

    public void SetLeader(PartyEnum.PARTY_INDEX partyIndex, UnitDTO? unit)
    {
        if (!_leaderDic.TryGetValue(partyIndex, out var leader) || unit is null || unit != leader)
            _leaderDic[partyIndex] = unit;
    }

    public void SetUnit(PartyEnum.PARTY_INDEX partyIndex, PartyEnum.POSITION_INDEX positionIndex, UnitDTO? unit)
    {
        if (_unitDic.TryGetValue(partyIndex, out var units))
        {
            units[positionIndex] = unit;
            _unitDic[partyIndex] = units;
        }
        else
        {
            units = [];
            _unitDic.Add(partyIndex, units);
            units[positionIndex] = unit;
        }
    }

    /// <summary>
    /// Whether a whole squad is empty although a unit that is in no squad could join it. Ignores the ace squad, and single empty places:
    /// the player may leave them empty on purpose.
    /// </summary>
    /// <param name="cost">How much a further unit may cost.</param>
    public bool HasSquadForIdle(IEnumerable<UnitDTO> units, int cost)
    {
        var busy = PartyUnits.OfType<UnitDTO>().Select(static unit => unit.Id).ToHashSet();
        return _unitDic.Any(static squad => squad.Key != PartyEnum.PARTY_INDEX.Ace && squad.Value.Values.All(static unit => unit is null))
            && units.Any(unit => !busy.Contains(unit.Id) && unit.GetCost() <= cost);
    }

    public void CreateExchangeUnit(UnitDTO? sourceUnit, UnitDTO? targetUnit) => ExchangeUnit = new(sourceUnit, targetUnit);

    public void EndScene()
    {
        _unitDic.Clear();
        SetSelectUnit(null);
        _usedUnitIds?.Clear();
        _usedSealIds?.Clear();
    }

    int Sum(PartyEnum.PARTY_INDEX partyIndex, Func<UnitDTO, int> value) =>
        _unitDic.TryGetValue(partyIndex, out var units) ? units.Values.OfType<UnitDTO>().Sum(value) : 0;
}

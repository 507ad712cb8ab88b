/*
 * Holds the player's units for one battle, once in a flat list and once by party, with the same
 * objects in both. Initialize must run first: it clears the last battle, creates each unit from
 * its record and master data, and then builds the faces from the battle indexes. Lookups by party
 * and position or by battle index serve the face and automatic parts of the class, which share
 * these lists and the flags for commands being sent. After a lost connection,
 * CatchUpTransformations compares a unit's ability groups with a report and replays the
 * transformations it missed.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>The player's side: all units by party, and the faces that can use special abilities.</summary>
public sealed partial class PlayerPartyModel : BaseBattleModel
{
    public enum PARTY_INDEX
    {
        MAIN = 0,
        SUB_ONE = 1,
        SUB_TWO = 2,
        ACE = 3,
    }

    /// <summary>
    /// FRONT to BACK must stay 0 to 3 without a gap: GetSlots counts through them, and GetUnit
    /// compares the numbers with a unit's PositionIndex.
    /// </summary>
    public enum POSITION_INDEX
    {
        FRONT = 0,
        CENTER_ONE = 1,
        CENTER_TWO = 2,
        BACK = 3,
        ACE = 4,
    }

    public const int MAX_FACE_UNIT_COUNT = 4;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    [Inject]
    readonly ActiveAbilityTransformMasterModel _activeAbilityTransformMasterModel;

    [Inject]
    readonly SpecialAbilityPointModel _specialAbilityPointModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityModel;

    [Inject]
    readonly BuffMasterModel _buffMasterModel;

    readonly List<PlayerUnitModel> _units = [];
    /// <summary>
    /// Each defined party gets its list here and keeps it; only the contents change. A lookup
    /// therefore fails only for a number outside the enum.
    /// </summary>
    readonly Dictionary<PARTY_INDEX, List<PlayerUnitModel>> _parties = Enum.GetValues<PARTY_INDEX>()
        .ToDictionary(index => index, _ => new List<PlayerUnitModel>());
    readonly ReactiveProperty<PlayerUnitModel?> _selectingSpecialAbilityUnit = new(null);
    /// <summary>
    /// Renewed for each battle. Its token ends the waits of automatic choices that began in the
    /// battle before.
    /// </summary>
    CancellationTokenSource? _cancellationTokenSource;

    /// <summary>In the order of the party.</summary>
    public IReadOnlyList<PlayerUnitModel> Units => _units;

    /// <summary>The unit whose special ability the player is choosing; null for none.</summary>
    public PlayerUnitModel? SelectingSpecialAbilityUnit => _selectingSpecialAbilityUnit.Value;
    public Observable<PlayerUnitModel?> OnSelectingSpecialAbilityUnitObservable => _selectingSpecialAbilityUnit;

    /// <summary>Whether a special ability that the player chose is being sent.</summary>
    public bool NowCallingSpecialAbilityCMD { get; set; }

    /// <summary>Whether a special ability that the game chose is being sent.</summary>
    public bool NowCallingAutoSpecialAbilityCMD { get; set; }

    /// <summary>The link skills in effect.</summary>
    public IReadOnlyList<PassiveAbilityMaster?> PassiveAbilityMasters { get; set; } = [];

    public void Initialize(BattlePartyDTO battlePartyDTO)
    {
        // Without this, the units of the last battle would stay in the lists, and a lookup by
        // battle index could find one of them first.
        ReleaseData();
        _specialActiveAbilityBattleIndexes = [.. battlePartyDTO.SpecialActiveAbilityUnitIndexes];
        _specialActiveAbilityWaitUnitIndexes = battlePartyDTO.SpecialActiveAbilityWaitUnitIndexes;
        _currentAutoSpecialAbilityAllOutBattleIndex = 0;
        // A choice from the last battle may still be waiting with these set, which would block
        // automatic choices in this one.
        _selectingAutoSpecialAbility = _isWaitFaceRefreshAllOutBattle = false;
        NowCallingSpecialAbilityCMD = NowCallingAutoSpecialAbilityCMD = false;
        foreach (var record in battlePartyDTO.BattleUnits)
        {
            var unit = Create(record);
            _units.Add(unit);
            DividingParty(unit);
        }
        // Has to follow the loop, since the faces and the next unit are looked up by battle index
        // in _units.
        SetFaceUnits();
        Tasks.Renew(ref _cancellationTokenSource);
    }

    public void ReleaseData()
    {
        _units.Clear();
        foreach (var party in _parties.Values)
            party.Clear();
        // Tells subscribers that the selection is gone, so that they don't hold on to a unit of
        // the old battle.
        SetSelectingSpecialAbilityUnit(null);
    }

    /// <summary>
    /// A unit with an undefined party index is in no party, but can still be found by its battle
    /// index.
    /// </summary>
    public void DividingParty(PlayerUnitModel unit) => _parties.GetValueOrDefault(unit.PartyIndex)?.Add(unit);

    /// <summary>
    /// Returns the list itself and not a copy, so the caller sees it emptied and refilled by the
    /// next Initialize. An undefined party is logged and gives an empty list.
    /// </summary>
    public IReadOnlyList<PlayerUnitModel> GetPartyUnitList(PARTY_INDEX partyIndex)
    {
        if (_parties.TryGetValue(partyIndex, out var party))
            return party;
        Log.Error($"存在しないPARTY_INDEX:{(int)partyIndex}がきました");
        return [];
    }

    /// <summary>
    /// In the ace party the position is ignored and the first unit is taken. Elsewhere an
    /// unoccupied position gives null.
    /// </summary>
    public PlayerUnitModel? GetUnit(PARTY_INDEX partyIndex, POSITION_INDEX positionIndex) =>
        GetPartyUnitList(partyIndex).FirstOrDefault(unit => partyIndex == PARTY_INDEX.ACE || unit.PositionIndex == (int)positionIndex);

    /// <summary>The units at a party's positions, from the front; the ace has a single one.</summary>
    public IEnumerable<PlayerUnitModel?> GetSlots(PARTY_INDEX partyIndex) =>
        Enumerable
            .Range(0, partyIndex == PARTY_INDEX.ACE ? 1 : (int)POSITION_INDEX.BACK + 1)
            .Select(position => GetUnit(partyIndex, (POSITION_INDEX)position));

    /// <summary>
    /// Null if no unit has the index; a face with such an index then stays empty.
    /// </summary>
    public PlayerUnitModel? GetUnit(int battleIndex) => _units.Find(unit => unit.BattleIndex == battleIndex);

    /// <summary>
    /// A new list, which doesn't change when a unit dies later.
    /// </summary>
    public IReadOnlyList<PlayerUnitModel> GetAllAliveUnits() => [.. _units.Where(unit => unit.IsAlive)];

    public void SetSelectingSpecialAbilityUnit(PlayerUnitModel? unit) => _selectingSpecialAbilityUnit.Value = unit;

    public void SetNowCallingSpecialAbilityCMD(bool isNowCallingSpecialAbilityCMD) =>
        NowCallingSpecialAbilityCMD = isNowCallingSpecialAbilityCMD;

    public void SetPassiveAbilityMasters(IReadOnlyList<string> passiveAbilityCodes) =>
        PassiveAbilityMasters = _passiveAbilityModel.GetMastersByCodesWithList(passiveAbilityCodes);

    /// <param name="time">Milliseconds since the last frame.</param>
    public void UpdateAbilityRecast(int time)
    {
        foreach (var unit in _units)
            unit.UpdateAbilityRecast(time);
    }

    /// <summary>Updates abilities that have become others while the connection was lost. The report has the current ones.</summary>
    public void CatchUpTransformations(UnitInfo report)
    {
        if (GetUnit(report.BattleIndex) is not { BattlePlayerUnitDTO: var record } unit)
            return;
        // Compares groups and not codes, so that another level of the same ability doesn't count
        // as a transformation.
        var now = report
            .AbilityInfo.Concat(report.SpecialAbilityInfo)
            .Select(ability => _activeAbilityMasterModel.GetActiveAbilityMaster(ability.Code)?.GroupCode)
            .ToHashSet();
        // If the unit has groups A and B and the report has B and C, only A is outdated.
        var outdated = record
            .ActiveAbilities.Concat(record.SpecialAbilities)
            .Select(ability => ability.GroupCode)
            .Except(now)
            .OfType<string>();
        // If A becomes C in the master data, A is replaced by C here; a group with no later form
        // in the report is left alone. ToList completes the query first, because it reads the
        // records of the unit being transformed.
        foreach (var before in outdated.ToList())
            if (LaterForms(before).FirstOrDefault(now.Contains) is { } after)
                unit.TransformAbilities([new() { BeforeCode = before, AfterCode = after }]);
    }

    /// <summary>Returns the groups that a group of abilities becomes, step by step, until they repeat.</summary>
    IEnumerable<string> LaterForms(string groupCode)
    {
        var rows = _activeAbilityTransformMasterModel.ActiveAbilityTransformMasters;
        var seen = new HashSet<string> { groupCode };
        // With the rows A to B, B to C and C to A, a start at A yields B and C. Adding A again
        // then fails, which ends the loop; without the set it would never end. The assignment
        // inside Add is also the step to the next group. If a group has several rows, the first
        // one counts.
        while (
            rows.FirstOrDefault(row => row.ActiveAbilityGroupCode == groupCode) is { } row
            && seen.Add(groupCode = row.TransformActiveAbilityGroupCode)
        )
            yield return groupCode;
    }

    PlayerUnitModel Create(BattlePlayerUnitDTO record)
    {
        var master = _unitMasterModel.GetUnitMaster(record.UnitCode);
        // Normal abilities come before special ones. A missing master gives an empty order, and
        // codes without an ability master are left out of it.
        record.SortAbility(SlotOrder(master));
        record.CreateBattleActiveAbilityDTO(
            _activeAbilityMasterModel.NonSpecialAbilityMasters,
            _activeAbilityMasterModel.SpecialAbilityMasters
        );
        var unit = new PlayerUnitModel();
        unit.Initialize(record, CoreModel, _buffMasterModel, _passiveAbilityModel, _activeAbilityTransformMasterModel);
        unit.SetMasterData(master);
        unit.SetSpecialAbilityPointModel(_specialAbilityPointModel);
        return unit;
    }

    /// <summary>The unit's abilities in the order of its slots, at all their levels.</summary>
    IReadOnlyList<string> SlotOrder(UnitMaster? master) =>
        [
            .. (master?.InitialActiveAbilityCodes ?? [])
                .Concat(master?.InitialSpecialAbilityCodes ?? [])
                .Select(code => _activeAbilityMasterModel.GetActiveAbilityMaster(code)?.GroupCode)
                .OfType<string>()
                .SelectMany(group => _activeAbilityMasterModel.GetActiveAbilityMastersByGroupCode(group) ?? [])
                .Select(ability => ability.Code),
        ];
}

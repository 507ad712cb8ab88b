namespace Tarvo.Model.Battle;

/// <summary>
/// The faces by which the player uses special abilities. Mostly they are the main party; in an all-out battle the server sends other
/// units to a face as its unit has acted.
/// </summary>
public sealed partial class PlayerPartyModel
{
    readonly List<IDisposable> _nextFaceUnitDisposable = [];
    readonly ReactiveProperty<int> _specialRepickCount = new(0);
    readonly Signal<(int Slot, int BattleIndex)> _faceRefreshCommand = new();
    readonly Signal _updateNextFaceUnit = new();
    List<PlayerUnitModel?> _currentFaceUnits = [];
    List<int> _specialActiveAbilityBattleIndexes = [];
    IReadOnlyList<int> _specialActiveAbilityWaitUnitIndexes = [];

    /// <summary>The unit that takes the next free face.</summary>
    public PlayerUnitModel? NextFaceUnit { get; private set; }
    public Observable<Unit> OnUpdateNextFaceUnitObservable => _updateNextFaceUnit;

    /// <summary>How often the player may still choose the faces anew.</summary>
    public int SpecialRepickCount => _specialRepickCount.Value;
    public Observable<int> OnSpecialRepickCountObservable => _specialRepickCount;

    /// <summary>A face that shows another unit from now on.</summary>
    public Observable<(int Slot, int BattleIndex)> OnFaceRefreshObservable => _faceRefreshCommand;

    public void UpdateSpecialRepickCount(int specialRepickCount) => _specialRepickCount.Value = specialRepickCount;

    /// <summary>The screen says so when it has changed a face.</summary>
    public void SetWaitFaceRefreshAllOutBattle(bool isWaitFaceRefreshAllOutBattle) =>
        _isWaitFaceRefreshAllOutBattle = isWaitFaceRefreshAllOutBattle;

    public IReadOnlyList<PlayerUnitModel?> GetCurrentFaceUnits()
    {
        if (_currentFaceUnits.Count == 0)
            _currentFaceUnits = [.. GetPartyUnitList(PARTY_INDEX.MAIN).OrderBy(unit => unit.PositionIndex)];
        return _currentFaceUnits;
    }

    public void SetFaceUnits()
    {
        _currentFaceUnits = [.. _specialActiveAbilityBattleIndexes.Select(GetUnit)];
        SetNextFaceUnit();
    }

    /// <summary>The first of those who wait that lives; looked for again when one of them falls or gets up.</summary>
    public void SetNextFaceUnit()
    {
        _nextFaceUnitDisposable.ForEach(subscription => subscription.Dispose());
        _nextFaceUnitDisposable.Clear();
        NextFaceUnit = null;
        foreach (var unit in _specialActiveAbilityWaitUnitIndexes.Select(GetUnit).OfType<PlayerUnitModel>())
        {
            _nextFaceUnitDisposable.Add(unit.OnIsAliveObservable.Skip(1).Subscribe(_ => SetNextFaceUnit()));
            if (!unit.IsAlive)
                continue;
            NextFaceUnit = unit;
            break;
        }
        _updateNextFaceUnit.Send();
    }

    public void UpdateSpecialActiveAbilityUnitIndexes(
        IReadOnlyList<int> specialAbilityBattleIndexes,
        IReadOnlyList<int> specialActiveAbilityWaitUnitIndexes
    )
    {
        var changes = specialAbilityBattleIndexes
            .Select((battleIndex, slot) => (Slot: slot, BattleIndex: battleIndex))
            .Where(face =>
                face.Slot >= _specialActiveAbilityBattleIndexes.Count || _specialActiveAbilityBattleIndexes[face.Slot] != face.BattleIndex
            )
            .ToArray();
        if (changes.Length == 0)
        {
            _isWaitFaceRefreshAllOutBattle = false;
            return;
        }
        _specialActiveAbilityBattleIndexes =
        [
            .. specialAbilityBattleIndexes,
            .. _specialActiveAbilityBattleIndexes.Skip(specialAbilityBattleIndexes.Count),
        ];
        _specialActiveAbilityWaitUnitIndexes = specialActiveAbilityWaitUnitIndexes;
        SetFaceUnits();
        foreach (var change in changes)
            _faceRefreshCommand.Send(change);
    }
}

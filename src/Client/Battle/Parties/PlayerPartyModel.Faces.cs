namespace Tarvo.Model.Battle;

/// <summary>
/// The faces with which the player uses special abilities. Usually they are the main party. In an all-out battle, the server gives a face
/// to another unit when its unit has acted.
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

    /// <summary>The unit that gets the next free face; null for none.</summary>
    public PlayerUnitModel? NextFaceUnit { get; private set; }
    public Observable<Unit> OnUpdateNextFaceUnitObservable => _updateNextFaceUnit;

    /// <summary>How often the player can still redraw faces.</summary>
    public int SpecialRepickCount => _specialRepickCount.Value;
    public Observable<int> OnSpecialRepickCountObservable => _specialRepickCount;

    /// <summary>Sent when a face changes to another unit.</summary>
    public Observable<(int Slot, int BattleIndex)> OnFaceRefreshObservable => _faceRefreshCommand;

    public void UpdateSpecialRepickCount(int specialRepickCount) => _specialRepickCount.Value = specialRepickCount;

    /// <summary>Called by the screen when it has changed a face.</summary>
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

    /// <summary>Finds the first living unit in the queue, and does so again when one of them dies or is revived.</summary>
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

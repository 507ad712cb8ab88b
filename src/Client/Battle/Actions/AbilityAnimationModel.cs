using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>Holds the actions that are being played. The server reports an action in an instant, but showing it takes time.</summary>
public sealed class AbilityAnimationModel : BaseBattleModel
{
    /// <summary>The progress of a special ability's animation.</summary>
    public enum SPECIAL_ANIMATION_KIND
    {
        NONE = 0,
        CHECK = 1,
        CUT_IN = 2,
        EFFECT = 3,
        END = 4,
    }

    const double ReflectionSearchSeconds = 2;
    const int ReflectionFrames = 60;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    readonly ReactiveList<BattleAbilityAnimationInfo> _abilityAnimationInfo = new();
    readonly ReactiveList<(ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability)> _reflectionAnimationInfo = new();
    readonly List<BattleAbilityAnimationInfo> _sealAbilityAnimationInfos = [];
    readonly ReactiveProperty<BattleAbilityAnimationInfo?> _finalAbilityAnimationInfo = new(null);
    CancellationTokenSource? _cancellationTokenSource;
    int _battle;

    /// <summary>The actions being played, oldest first.</summary>
    public IReadOnlyList<BattleAbilityAnimationInfo> AbilityAnimationInfo => _abilityAnimationInfo;
    public Observable<ListAdd<BattleAbilityAnimationInfo>> OnAbilityAnimationInfoObservable => _abilityAnimationInfo.Added;

    /// <summary>Sent for reflected damage, with the ability that it came from, if that was found.</summary>
    public Observable<ListAdd<(ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability)>> OnReflectionAnimationInfoObservable =>
        _reflectionAnimationInfo.Added;
    public IReadOnlyList<BattleAbilityAnimationInfo> SealAbilityAnimationInfos => _sealAbilityAnimationInfos;

    /// <summary>The special ability reported last, and the unit that used it.</summary>
    public (UnitInfo? Actor, BattleAbilityAnimationInfo? Ability) SpecialAbilityData { get; private set; }

    /// <summary>The blow that ended the battle.</summary>
    public BattleAbilityAnimationInfo? FinalAbilityAnimationInfo
    {
        get => _finalAbilityAnimationInfo.Value;
        set => _finalAbilityAnimationInfo.Value = value;
    }
    public Observable<BattleAbilityAnimationInfo?> OnFinalAbilityAnimationInfoObservable => _finalAbilityAnimationInfo;

    public SPECIAL_ANIMATION_KIND CurrentSpecialAnimationKind { get; private set; }

    public void SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND kind) => CurrentSpecialAnimationKind = kind;

    /// <summary>Whether a special ability has the field to itself, and this one has nothing to do with it.</summary>
    public bool IsInterrupted(BattleAbilityAnimationInfo ability) =>
        CurrentSpecialAnimationKind != SPECIAL_ANIMATION_KIND.NONE && ability.ActiveAbilityMaster is not { Special: true };

    public void Initialize()
    {
        _battle++;
        Tasks.Renew(ref _cancellationTokenSource);
        _abilityAnimationInfo.Clear();
        _reflectionAnimationInfo.Clear();
        _sealAbilityAnimationInfos.Clear();
        FinalAbilityAnimationInfo = null;
        // If the last battle was left during a cut-in, everything in this one would wait for its end.
        CurrentSpecialAnimationKind = SPECIAL_ANIMATION_KIND.NONE;
    }

    public void AddActionInfo(ActionInfo actionInfo)
    {
        var ability = GetAbilityAnimationInfo(actionInfo);
        if (actionInfo.FinalAttack && actionInfo is { Actor.UnitType: (int)BaseUnitModel.UNIT_TYPE.PLAYER } or { SealActor: not null })
            FinalAbilityAnimationInfo = ability;
        _abilityAnimationInfo.Add(ability);
        if (actionInfo.SealActor is not null)
        {
            _sealAbilityAnimationInfos.Add(ability);
            RemoveSealAbilityAnimationInfo(ability).Forget();
        }
        RemoveActionInfo(ability).Forget();
    }

    /// <summary>Prepares an action for playing. A special ability interrupts the battle for its cut-in.</summary>
    public BattleAbilityAnimationInfo GetAbilityAnimationInfo(ActionInfo actionInfo)
    {
        var ability = new BattleAbilityAnimationInfo(
            actionInfo,
            GetActiveAbilityMaster(actionInfo.AbilityCode),
            _activeAbilityMasterModel.GetActiveAbilityEffectMasters(actionInfo.AbilityCode)
        );
        if (ability.ActiveAbilityMaster is { Special: true })
        {
            SpecialAbilityData = (actionInfo.Actor, ability);
            SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND.CUT_IN);
            CoreModel.SetCurrentStatus(CoreModel.STATUS.SPECIAL_ABILITY_ANIMATION);
        }
        return ability;
    }

    /// <summary>Finds the ability whose damage was reflected, which may be reported a little later, and plays the reflection.</summary>
    public async Task AddReflectionInfo(ReflectionInfo reflectionInfo)
    {
        var battle = _battle;
        var ability = await SearchAbilityAnimationInfo(reflectionInfo);
        if (battle != _battle)
            return;
        if (ability is not null && reflectionInfo is { FinalAttack: true, Target.UnitType: (int)BaseUnitModel.UNIT_TYPE.ENEMY })
            FinalAbilityAnimationInfo = ability;
        var reflection = (reflectionInfo, ability);
        _reflectionAnimationInfo.Add(reflection);
        RemoveReflectionInfo(reflection).Forget();
    }

    public async Task<BattleAbilityAnimationInfo?> SearchAbilityAnimationInfo(ReflectionInfo reflectionInfo)
    {
        // The target of reflected damage is the unit that dealt the original damage.
        for (var end = Time.UnscaledNow + ReflectionSearchSeconds; Time.UnscaledNow < end; await Wait.NextFrame())
            if (
                _abilityAnimationInfo.FirstOrDefault(ability =>
                    ability.ActionInfo.AbilityCode == reflectionInfo.AbilityCode
                    && ability.ActionInfo.Actor?.BattleIndex == reflectionInfo.Target?.BattleIndex
                ) is
                { } found
            )
                return found;
        return null;
    }

    public ActiveAbilityMaster? GetActiveAbilityMaster(string abilityCode) => _activeAbilityMasterModel.GetActiveAbilityMaster(abilityCode);

    /// <summary>Ends all actions that are being played.</summary>
    public void ClearActionInfo()
    {
        foreach (var ability in _abilityAnimationInfo)
            ability.SetForceEnd();
        Tasks.Renew(ref _cancellationTokenSource);
    }

    async Task RemoveActionInfo(BattleAbilityAnimationInfo ability)
    {
        var cancelled = await End(ability);
        if (!cancelled && ability.ActiveAbilityMaster is { Special: true })
            SetCurrentSpecialAnimationKind(SPECIAL_ANIMATION_KIND.END);
        _abilityAnimationInfo.Remove(ability);
    }

    async Task RemoveSealAbilityAnimationInfo(BattleAbilityAnimationInfo ability)
    {
        await End(ability);
        _sealAbilityAnimationInfos.Remove(ability);
    }

    async Task RemoveReflectionInfo((ReflectionInfo, BattleAbilityAnimationInfo?) reflection)
    {
        await (reflection.Item2 is { } ability ? End(ability) : Wait.Frames(ReflectionFrames, Token).OrCancelled());
        _reflectionAnimationInfo.Remove(reflection);
    }

    /// <returns>Whether the wait was cancelled.</returns>
    Task<bool> End(BattleAbilityAnimationInfo ability) => Wait.Until(() => ability.IsEnd, Token).OrCancelled();

    CancellationToken Token => _cancellationTokenSource?.Token ?? default;
}

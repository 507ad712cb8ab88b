using System.Numerics;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Container;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.AbilityAnimationModel;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// Plays the actions and hits that the server reports for a unit. Marks the progress of each action on its record, so that effects, numbers
/// and HP stay in step.
/// </summary>
public abstract partial class BaseUnitPresenter : BasePresenter
{
    [Inject]
    protected readonly UnitShareAssets _unitShareAsset;

    [Inject]
    protected readonly SceneModel _sceneModel;

    [Inject]
    readonly BattleConfigModel _battleConfigModel;

    [Inject]
    protected readonly AbilityAnimationModel _abilityAnimationModel;

    protected readonly UnitView _unitView;
    protected readonly Animator _animator;
    protected readonly AnimatorPresenter _animatorPresenter;
    protected readonly AudioMixerGroup _audioMixerGroup = AudioMixer.Main.Se;

    protected BaseUnitModel? _baseUnitModel;
    protected CompositeDisposable? _battleUnitPresenterDisposable;
    protected AbilityAnimationPresenter? _abilityAnimationPresenter;
    protected UnitHPGaugePresenter? _unitHPGaugePresenter;
    SpeechBalloonPresenter? _speechBalloonPresenter;
    protected bool _motionPlaying;
    protected bool _isPoison;
    protected bool _isLoaded;
    bool _isReviveDuringMotion;
    bool _isSyncDead;
    bool _isActivatingTransform;
    IReadOnlyList<UnitEnum.VARIATION> _formChangeVariationList = [];
    CancellationTokenSource? _deadTimerCancellationTokenSource;

    /// <param name="animator">Moves the whole unit across the field.</param>
    protected BaseUnitPresenter(UnitView unitView, Animator animator)
    {
        (_unitView, _animator) = (unitView, animator);
        animator.Object.Add(this);
        _animatorPresenter = new AnimatorPresenter(animator);
        this.Put(unitView);
    }

    protected bool IsAllOutBattle => _sceneModel.CoreModel.IsAllOutBattle;

    /// <summary>Sets the unit's position and size. Call it before the figure is created.</summary>
    private protected void TakeStand(Formation.Stand stand) =>
        (Object.Parent!.Place.AnchoredPosition, _unitView.Size, _unitView.Nearness) = (stand.At, stand.Size, stand.Nearness);

    /// <summary>Where the unit stands on the field, at half its height.</summary>
    internal Vector2 Middle => Object.Parent!.Place.AnchoredPosition + new Vector2(0, _unitView.Height / 2);

    internal bool IsReached(BattleAbilityAnimationInfo record, string effectCode) =>
        TargetOf(record)?.EffectInfos.Any(effect => effect.EffectCode == effectCode) == true;

    protected void CreateUnitSD(string assetPath, string startMotion, IReadOnlyList<UnitEnum.VARIATION>? formChangeVariationList)
    {
        _formChangeVariationList = formChangeVariationList ?? [];
        _unitView.CreateUnitSD(assetPath, startMotion, _formChangeVariationList.Count > 0);
    }

    protected virtual void SetDisposable()
    {
        var unit = _baseUnitModel!;
        // Left over from the previous unit in this slot.
        _isSyncDead = false;
        _battleUnitPresenterDisposable?.Dispose();
        _battleUnitPresenterDisposable =
        [
            _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(OnAbilityAnimationInfo),
            _abilityAnimationModel.OnReflectionAnimationInfoObservable.OnMainThread().Subscribe(OnAddReflectionInfosAdd),
            _sceneModel.OnSynchronizedObservable.Skip(1).Subscribe(OnSynchronizedObservable),
            unit.OnIsAliveObservable.Skip(1).OnMainThread().Subscribe(OnIsAlive),
            unit.OnAddStartBuffInfoAddObservable.OnMainThread().Subscribe(added => OnAddStartBuffInfo(added.Value)),
            unit
                .OnUpdateBuffInfosActionCodeAddObservable.OnMainThread()
                .Subscribe(added => OnUpdateBuffInfosActionCode(added.Value.ActionCode).Forget()),
            unit.OnForcePlayDeadMotionObservable.OnMainThread().Subscribe(ForcePlayDeadMotion),
            _unitView.AssetLoadedObservable.Skip(1).Subscribe(AssetLoaded),
            unit.OnAddHotDotInfosAddObservable.OnMainThread().Subscribe(added => OnAddHotDotInfosAdd(added.Value)),
            unit.OnAddHpConsumptionInfosAddObservable.OnMainThread().Subscribe(added => OnAddHpConsumptionInfosAdd(added.Value)),
        ];
    }

    protected virtual void AssetLoaded(bool assetLoaded)
    {
        if (!assetLoaded || _baseUnitModel is not { } unit)
            return;
        _isLoaded = true;
        CancelDeadTimer();
        Find<DamageNumParentPresenter>()?.Initialize(unit);
        Find<SealUseAnimationAreaPresenter>()?.Initialize(unit, _audioMixerGroup);
        Find<StartBuffPositionPresenter>()?.Initialize(unit, _battleConfigModel.BattleConfigDTO);
        _speechBalloonPresenter = Find<SpeechBalloonPresenter>();
        _speechBalloonPresenter?.Initialize(unit, _battleConfigModel.BattleConfigDTO);
    }

    protected T? Find<T>()
        where T : Component => _unitView.Object.GetInChildren<T>(inactive: true);

    /// <summary>Completes when the unit has finished its motion.</summary>
    public async Task MotionPlaying()
    {
        if (_baseUnitModel is not null && _unitView.IsActive && _motionPlaying)
            await Wait.While(() => _motionPlaying && _unitView.IsActive, Gone);
    }

    /// <summary>Shows the unit again after a special ability, with its gauge and effects.</summary>
    public void SpecialEnd()
    {
        _unitHPGaugePresenter?.SetActive(true);
        _speechBalloonPresenter?.SetActiveView(true);
        if (_baseUnitModel is not null)
            _unitView.SetActiveAllEffect(true);
        SetActive(true);
        if (_baseUnitModel is not null && !_unitView.IsActive)
            BreakOffMotion();
    }

    public void SetActive(bool isActive)
    {
        if (_baseUnitModel is { } unit)
            _unitView.SetActive(isActive && (unit.IsAlive || FallsOtherwise("dead")));
    }

    /// <summary>
    /// Ends the motion of a hidden figure, which doesn't advance. Otherwise the hit of a unit that died meanwhile would never land, and a
    /// revived unit would first finish falling.
    /// </summary>
    void BreakOffMotion()
    {
        if (GetNormalMotionName(_unitView.CurrentAnimName) != "wait")
            _unitView.PlayMotion(GetMotionName("wait"), isLoop: true, isAfterWait: true);
        _motionPlaying = false;
    }

    public static bool IsLoopMotion(string targetMotion) => targetMotion is "move" or "wait" or "wait_R";

    protected string GetMotionName(string motionName) => _unitView.GetMotionName(motionName);

    /// <summary>Returns the motion's name without the suffix of the unit's form.</summary>
    protected string GetNormalMotionName(string? name)
    {
        if (name is null)
            return "";
        var suffix = _formChangeVariationList.Select(UnitEnum.GetAssetSuffix).FirstOrDefault(s => s.Length > 0 && name.Contains(s));
        return suffix is null ? name : name.Replace(suffix, "");
    }

    UnitInfo? TargetOf(BattleAbilityAnimationInfo record) =>
        record.ActionInfo.Targets.FirstOrDefault(target => target.BattleIndex == _baseUnitModel?.BattleIndex);

    static string WoundOf(UnitInfo target) =>
        !target.EffectInfos.Any(effect => effect.HpValue.Any(value => value < 0)) ? ""
        : target.RealHp != 0 ? "damage"
        : "dead";

    string SelectMotion(BattleAbilityAnimationInfo record)
    {
        if (record.ActionInfo.Actor?.BattleIndex == _baseUnitModel!.BattleIndex)
            return GetMotionName(record.ActiveAbilityMaster?.MotionName is { Length: > 0 } motion ? motion : "attack");
        if (TargetOf(record) is { } target)
            return WoundOf(target) is { Length: > 0 } wound ? GetMotionName(wound) : "";
        if (record.ActiveAbilityMaster is { Special: true })
            StepAside();
        return "";
    }

    /// <summary>Hides a unit that takes no part in a special ability. A flinch isn't finished afterwards, long after its hit.</summary>
    void StepAside()
    {
        if (GetNormalMotionName(_unitView.CurrentAnimName) == "damage")
            BreakOffMotion();
        SetActive(false);
    }

    void OnAbilityAnimationInfo(ListAdd<BattleAbilityAnimationInfo> added)
    {
        var record = added.Value;
        if (record.ActiveAbilityMaster is { Special: true })
        {
            _unitHPGaugePresenter?.SetActive(false);
            _speechBalloonPresenter?.SetActiveView(false);
            _unitView.SetActiveAllEffect(false);
        }
        PlayMotion(record).Forget();
        UpdateDisplayHP(record).Forget();
    }

    async Task PlayMotion(BattleAbilityAnimationInfo record)
    {
        var unit = _baseUnitModel!;
        var motionName = SelectMotion(record);
        var normalName = GetNormalMotionName(motionName);
        var isDeadAfterSkill = !unit.IsAlive && normalName != "dead";
        if (motionName.Length == 0)
            return;
        await Wait.While(() => _abilityAnimationModel.CurrentSpecialAnimationKind == SPECIAL_ANIMATION_KIND.CUT_IN, Gone);
        var isWound = normalName is "damage" or "dead";
        if (isWound)
        {
            await Wait.Until(() => record.StartDamageAnimation, Gone);
            PlayReductions(TargetOf(record));
        }
        switch (GetNormalMotionName(_unitView.CurrentAnimName))
        {
            case "dead":
                if (isWound)
                    record.SetEndAttackMotion();
                else
                    ReleaseRecord(record);
                return;
            case "wait" or "damage" or "end":
            case var _ when normalName == "dead":
                break;
            default:
                if (isWound)
                    return;
                // The unit is busy: start the effects without the motion.
                ReleaseRecord(record);
                return;
        }
        // A hidden figure plays no motion: it would flinch only on its return, and its effects would never start.
        if (!_unitView.IsActive)
        {
            if (!isWound)
                ReleaseRecord(record);
            return;
        }
        // There is another unit in this slot by now, or a boss that has its own death animation.
        if (_baseUnitModel != unit || FallsOtherwise(normalName))
            return;
        (_isReviveDuringMotion, _motionPlaying) = (false, true);
        _unitView.AddUserDataCallback("PlayEffect", _ => StartEffects(record));
        _unitView.PlayMotion(
            _unitView.IsFormChangeEnhanced ? motionName : normalName,
            isLoop: false,
            isAfterWait: true,
            () =>
            {
                if (isDeadAfterSkill && !_isReviveDuringMotion)
                    PlayAfterDeadMotion(record).Forget();
                else
                    EndMotion(normalName == "dead");
            },
            () =>
            {
                if (!isWound)
                    ReleaseRecord(record);
            }
        );
    }

    /// <summary>Starts the ability's effects. An ability without any hits at once.</summary>
    static void StartEffects(BattleAbilityAnimationInfo record)
    {
        record.SetStartAbilityEffect();
        if (record.EndAbilityEffect)
            record.SetStartDamageAnimation();
    }

    void ReleaseRecord(BattleAbilityAnimationInfo record)
    {
        StartEffects(record);
        record.SetEndAttackMotion();
        if (_unitView.HasFormChangeSD && record.ActiveAbilityMaster is { Special: true } && !_unitView.IsFormChangeEnhanced)
            _isActivatingTransform = false;
    }

    bool FallsOtherwise(string normalName) => IsAllOutBattle && this is EnemyUnitPresenter && normalName == "dead";

    /// <summary>Called when a motion has ended. A dead unit then leaves the field.</summary>
    void EndMotion(bool wasDeadMotion)
    {
        _motionPlaying = false;
        if (wasDeadMotion && _baseUnitModel is not { IsAlive: true })
            HideDead();
    }

    protected void HideDead()
    {
        _unitView.SetActive(false);
        CancelDeadTimer();
    }

    async Task UpdateDisplayHP(BattleAbilityAnimationInfo record)
    {
        if (TargetOf(record) is not { } target || _baseUnitModel is not { } unit)
            return;
        if (IsStillToHit(record))
            await Wait.While(() => IsStillToHit(record), Gone);
        foreach (var effect in target.EffectInfos.Where(effect => effect.HpValue.Count > 0))
            unit.UpdateDisplayHP(effect.HpValue.Sum(), effect.EffectType, target.InfoUnixTimeSerial, record.ActionInfo.AbilityCode);
        SettleDisplayHP(unit);
    }

    /// <summary>Shows the unit's actual HP when no more hits on it are waiting.</summary>
    void SettleDisplayHP(BaseUnitModel unit)
    {
        if (
            !_abilityAnimationModel.AbilityAnimationInfo.Any(other =>
                IsStillToHit(other) && other.ActionInfo.Targets.Any(hit => hit.BattleIndex == unit.BattleIndex)
            )
        )
            unit.SettleDisplayHP();
    }

    /// <summary>Whether the action has yet to hit. One that was cut short, as at the end of a wave, counts as a hit.</summary>
    static bool IsStillToHit(BattleAbilityAnimationInfo record) => !record.StartDamageAnimation && !record.ForceEnd;

    // --- reflected damage

    void OnAddReflectionInfosAdd(ListAdd<(ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability)> added)
    {
        var (reflection, record) = added.Value;
        if (reflection.Target is not { } target || target.BattleIndex != _baseUnitModel?.BattleIndex)
            return;
        PlayReflectionDamageMotion(target, record).Forget();
        ReflectionDisplayHP(target);
    }

    void ReflectionDisplayHP(UnitInfo target)
    {
        foreach (var effect in target.EffectInfos.Where(effect => effect.HpValue.Count > 0))
            ShowAtOnce(effect.HpValue.Sum(), effect.EffectType, target);
    }

    /// <summary>Shows a change at once, then settles it: an HP buff that ended in the same report may have included it.</summary>
    void ShowAtOnce(int hpValue, int effectType, UnitInfo? report)
    {
        if (_baseUnitModel is not { } unit)
            return;
        unit.UpdateDisplayHP(hpValue, effectType, report?.InfoUnixTimeSerial ?? long.MaxValue);
        SettleDisplayHP(unit);
    }

    async Task PlayReflectionDamageMotion(UnitInfo target, BattleAbilityAnimationInfo? record)
    {
        var unit = _baseUnitModel;
        if (record is not null)
            await Wait.Until(() => record.ActiveAbilityMaster is { Special: true } ? record.StartDamageAnimation : record.IsEnd, Gone);
        if (_abilityAnimationModel.CurrentSpecialAnimationKind != SPECIAL_ANIMATION_KIND.NONE)
            await Wait.Until(IsSpecialOver, Gone);
        var normalName = WoundOf(target);
        if (normalName.Length == 0 || _baseUnitModel != unit || unit is null)
            return;
        var isDeadAfterSkill = !unit.IsAlive && normalName != "dead";
        PlayReductions(target);
        var current = GetNormalMotionName(_unitView.CurrentAnimName);
        if (
            !_unitView.IsActive
            || current == "dead"
            || (normalName != "dead" && current is not ("wait" or "damage" or "end"))
            || FallsOtherwise(normalName)
        )
            return;
        (_isReviveDuringMotion, _motionPlaying) = (false, true);
        _unitView.PlayMotion(GetMotionName(normalName), isLoop: false, isAfterWait: true, () =>
        {
            if (isDeadAfterSkill && !_isReviveDuringMotion)
                FallNextFrame().Forget();
            else
                EndMotion(normalName == "dead");
        });
    }

    /// <summary>NONE counts too: the special ability may be over before this is checked.</summary>
    bool IsSpecialOver() => _abilityAnimationModel.CurrentSpecialAnimationKind is SPECIAL_ANIMATION_KIND.END or SPECIAL_ANIMATION_KIND.NONE;
}

/*
 * Turns the battle events of one unit into rising numbers. Initialize stores the unit and
 * subscribes to abilities, reflections, effects over time and HP consumption. Hits of abilities
 * and reflections first wait for the right moment of the animation, while the other two kinds show
 * at once. All of them end in the view's CreateNumImages.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Container;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the numbers that rise from a unit: damage and healing, hit by hit.</summary>
public sealed class DamageNumParentPresenter : BasePresenter
{
    const int DRAW_DAMAGE_WAIT_MILLI_SEC = 300;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    [Inject]
    readonly UnitShareAssets _unitShareAsset;

    readonly DamageNumParentView _damageNumParentView = new();
    BaseUnitModel _baseUnitModel = null!;

    public DamageNumParentPresenter() => _damageNumParentView.Object.Add(this);

    public void Initialize(BaseUnitModel baseUnitModel)
    {
        _baseUnitModel = baseUnitModel;
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(OnAbilityAnimationInfo).AddTo(this);
        _abilityAnimationModel.OnReflectionAnimationInfoObservable.OnMainThread().Subscribe(OnReflectionInfo).AddTo(this);
        baseUnitModel.OnAddHotDotInfosAddObservable.OnMainThread().Subscribe(added => OnAddHotDotInfosAdd(added.Value)).AddTo(this);
        baseUnitModel
            .OnAddHpConsumptionInfosAddObservable.OnMainThread()
            .Subscribe(added => Show(added.Value.Value, isPoison: false, isSp: false))
            .AddTo(this);
    }

    void OnAbilityAnimationInfo(ListAdd<BattleAbilityAnimationInfo> added)
    {
        var record = added.Value;
        // Each effect starts a task of its own, so several effects on this unit run side by side,
        // and only the values within one effect are spaced out. If the unit isn't a target, the
        // list is empty and nothing starts.
        foreach (var damage in record.ActionInfo.Targets.FirstOrDefault(IsOwn)?.EffectInfos ?? [])
            CreateNumImages(record, damage).Forget();
    }

    bool IsOwn(UnitInfo target) => target.BattleIndex == _baseUnitModel.BattleIndex;

    void OnReflectionInfo(ListAdd<(ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability)> added)
    {
        var (reflection, record) = added.Value;
        if (reflection.Target is not { } target || !IsOwn(target))
            return;
        // A player's unit whose real HP is already 0 gets null in place of the record below, so
        // its numbers don't wait for the ability's animation.
        var isSkipWait = target is { UnitType: (int)BaseUnitModel.UNIT_TYPE.PLAYER, RealHp: 0 };
        foreach (var damage in target.EffectInfos)
            CreateNumImagesForReflection(damage, isSkipWait ? null : record, reflection.FinalAttack).Forget();
    }

    async Task CreateNumImagesForReflection(EffectInfo damage, BattleAbilityAnimationInfo? record, bool isFinalAttack)
    {
        // The reflection of a final attack shows as soon as the ability's damage starts, any other
        // only when the record has ended. Without a record, just the wait for a special ability
        // remains.
        if (record is not null)
            await Wait.Until(() => isFinalAttack ? record.StartDamageAnimation : record.IsEnd, Gone);
        await AbilityAnimationPresenter.WaitSpecialEnd(_abilityAnimationModel, Gone);
        await ShowOneByOne(damage);
    }

    async Task CreateNumImages(BattleAbilityAnimationInfo record, EffectInfo damage)
    {
        // ForceEnd releases the wait too, so the numbers still appear if it is set before the
        // damage animation starts.
        await Wait.Until(() => record.StartDamageAnimation || record.ForceEnd, Gone);
        await ShowOneByOne(damage, record.ActiveAbilityMaster is { Special: true });
    }

    async Task ShowOneByOne(EffectInfo damage, bool isSpecial = false)
    {
        // The position is drawn once, so all values of the effect rise from the same spot. HP
        // values come before MP values, 300 ms apart: two HP values and one MP value appear at
        // about 0, 300 and 600 ms.
        var start = _damageNumParentView.LotteryDamageNumPosition();
        foreach (var (value, isSp) in damage.HpValue.Select(v => (v, false)).Concat(damage.MpValue.Select(v => (v, true))))
        {
            _damageNumParentView.CreateNumImages(value, start, damage, _unitShareAsset, isPoison: false, isSp, isSpecial);
            await Wait.Delay(DRAW_DAMAGE_WAIT_MILLI_SEC, token: Gone);
        }
    }

    void OnAddHotDotInfosAdd(HotDotInfo tick)
    {
        Show(tick.Value, tick.IsPoison, tick.IsSp);
        if (tick.Dead)
            _baseUnitModel.SetForcePlayDeadMotion(true);
    }

    /// <summary>
    /// Passes null for the effect, so the number has no critical mark, weapon or shield, and the
    /// sign of the value decides whether it counts as healing.
    /// </summary>
    void Show(int value, bool isPoison, bool isSp) =>
        _damageNumParentView.CreateNumImages(value, _damageNumParentView.LotteryDamageNumPosition(), null, _unitShareAsset, isPoison, isSp);
}

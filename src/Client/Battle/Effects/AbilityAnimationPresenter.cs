using System.Numerics;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Model.Battle.AbilityAnimationModel;

namespace Tarvo.Presenter.Battle;

/// <summary>
/// Plays the effects of abilities in one place: on a unit, over a party, or over a whole side. It picks its own effects from each action,
/// and marks on the action's record when they have hit and when they are over.
/// </summary>
public sealed class AbilityAnimationPresenter : BasePresenter
{
    public enum KIND
    {
        NONE = 0,
        UNIT = 1,
        PARTY = 2,
        ALL = 3,
    }

    /// <summary>The scale of effects for a whole party or side.</summary>
    public static readonly Vector3 PartyScale = new(1.6f, 1.6f, 1),
        SideScale = new(1.8f, 1.8f, 1);

    /// <summary>Half the way between two neighbours in a row, and a little more.</summary>
    const float MostGap = 130;

    [Inject]
    readonly AbilityAnimationModel _abilityAnimationModel;

    readonly KIND _kind;
    readonly AbilityAnimationView _abilityAnimationView = new();
    int _kindElement;
    bool _isPlayer;

    /// <param name="scatter">How far from the centre a blow may land.</param>
    public AbilityAnimationPresenter(KIND kind, float scatter = 0)
    {
        (_kind, _abilityAnimationView.Scatter) = (kind, scatter);
        _abilityAnimationView.Object.Add(this);
    }

    /// <summary>The units of the party or side. Each effect is played in the middle of those that it reaches.</summary>
    internal IReadOnlyList<BaseUnitPresenter> Units { private get; set; } = [];

    /// <param name="kindElement">The index of the unit, party or side.</param>
    public void Initialize(int kindElement, bool isPlayer, AudioMixerGroup? mixerGroup = null)
    {
        (_kindElement, _isPlayer) = (kindElement, isPlayer);
        _abilityAnimationModel.OnAbilityAnimationInfoObservable.OnMainThread().Subscribe(OnAbilityAnimationInfo).AddTo(this);
        _abilityAnimationModel
            .OnReflectionAnimationInfoObservable.OnMainThread()
            .Subscribe(added => OnReflectionAnimationInfo(added.Value).Forget())
            .AddTo(this);
        _abilityAnimationView.Initialize(mixerGroup);
    }

    void OnAbilityAnimationInfo(ListAdd<BattleAbilityAnimationInfo> added)
    {
        var record = added.Value;
        // Seals are played by SealUseAnimationAreaPresenter.
        if (record.ActionInfo.Actor is null)
            return;
        if (_kind != KIND.UNIT && record.ActiveAbilityMaster is { Special: true })
            _abilityAnimationView.HideAll();
        foreach (var effect in record.ActiveAbilityEffectMasters)
        {
            if (effect.AssetPlayType != (int)_kind || !record.CheckKindElement(effect.Code, _kindElement))
                continue;
            var playSE = !record.SECaller;
            record.SetSECaller();
            if (GetEffectName(record, effect) is { Length: > 0 } effectName)
                PlayAbilityAnimation(record, effect, effectName, playSE).Forget();
            else
                record.UpdateEndAbilityEffectCount();
        }
    }

    /// <summary>Returns the effect, or "" for none. If it hits both sides, the actor's own side gets a different one.</summary>
    string GetEffectName(BattleAbilityAnimationInfo record, ActiveAbilityEffectMaster effect)
    {
        var actsForEnemy = record.ActionInfo.Actor!.UnitType == (int)BaseUnitModel.UNIT_TYPE.ENEMY;
        if (!record.CheckUseSubEffect(effect.Code) || actsForEnemy == _isPlayer)
            return effect.EffectName;
        return record.ActiveAbilityMaster is { Special: true } ? "" : effect.SubEffectName;
    }

    async Task PlayAbilityAnimation(BattleAbilityAnimationInfo record, ActiveAbilityEffectMaster effect, string effectName, bool playSE)
    {
        await Wait.Until(() => record.StartAbilityEffect, Gone);
        var isBlow =
            (ActiveAbilityEnum.KIND)effect.Kind
            is ActiveAbilityEnum.KIND.Attack
                or ActiveAbilityEnum.KIND.PenetrationAttack
                or ActiveAbilityEnum.KIND.Drain;
        // A special ability hides the units that an effect for a whole party would surround.
        if (_kind == KIND.UNIT || !_abilityAnimationModel.IsInterrupted(record))
            await _abilityAnimationView.CreateAbilityAnimation(
                effectName,
                playSE ? record.ActiveAbilityMaster?.SE : null,
                record.SetStartDamageAnimation,
                isBlow,
                MiddleOf(record, effect, isBlow)
            );
        // Report the hit even if the effect couldn't be shown, or the action and the seals that join it would wait for ever.
        EndTriggeredSeals(record);
        record.SetStartDamageAnimation();
        record.UpdateEndAbilityEffectCount();
    }

    /// <summary>
    /// Returns the middle of the units that the effect reaches, from here. A blow hits them all from there. Other effects surround the
    /// nearest unit if nobody stands there any more.
    /// </summary>
    Vector2 MiddleOf(BattleAbilityAnimationInfo record, ActiveAbilityEffectMaster effect, bool isBlow)
    {
        var reached = Units.Where(unit => unit.IsReached(record, effect.Code)).Select(static unit => unit.Middle).ToList();
        if (reached.Count == 0)
            return default;
        var middle = new Vector2(reached.Average(static at => at.X), reached.Average(static at => at.Y));
        var nearest = reached.MinBy(at => Vector2.Distance(at, middle));
        var place = isBlow || Vector2.Distance(nearest, middle) <= MostGap ? middle : nearest;
        return (place - Place.AnchoredPosition) / Place.LocalScale.X;
    }

    /// <summary>Ends the seals that a special ability has triggered.</summary>
    void EndTriggeredSeals(BattleAbilityAnimationInfo record)
    {
        if (record.ActiveAbilityMaster is not { Special: true })
            return;
        foreach (var seal in record.ActionInfo.TriggeredSealActors)
            if (
                _abilityAnimationModel.SealAbilityAnimationInfos.FirstOrDefault(other =>
                    other.ActionInfo.SealActor?.HandIndex == seal.HandIndex
                ) is
                { } found
            )
            {
                found.SetStartDamageAnimation();
                found.SetForceEnd();
            }
    }

    async Task OnReflectionAnimationInfo((ReflectionInfo Reflection, BattleAbilityAnimationInfo? Ability) pair)
    {
        var (reflection, record) = pair;
        if (_kind != KIND.UNIT || reflection.Target is not { } target || target.BattleIndex != _kindElement)
            return;
        var isFallenPlayer = target is { UnitType: (int)BaseUnitModel.UNIT_TYPE.PLAYER, RealHp: 0 };
        if (record is not null && !isFallenPlayer)
            await Wait.Until(() => reflection.FinalAttack ? record.StartDamageAnimation : record.IsEnd, Gone);
        await WaitSpecialEnd(_abilityAnimationModel, Gone);
        await _abilityAnimationView.CreateAbilityAnimation(DefineValue.REFLECTION_EFFECT_NAME, DefineValue.REFLECTION_SE_NAME);
    }

    /// <summary>Waits until no special ability is being played.</summary>
    internal static async Task WaitSpecialEnd(AbilityAnimationModel abilities, CancellationToken token)
    {
        if (abilities.CurrentSpecialAnimationKind != SPECIAL_ANIMATION_KIND.NONE)
            await Wait.Until(
                () => abilities.CurrentSpecialAnimationKind is SPECIAL_ANIMATION_KIND.END or SPECIAL_ANIMATION_KIND.NONE,
                token
            );
    }

    public Task PlayPassiveAbilityAnimation(string passiveAbilityAssetName, string? passiveAbilitySEName) =>
        passiveAbilityAssetName.Length > 0
            ? _abilityAnimationView.CreateAbilityAnimation(passiveAbilityAssetName, passiveAbilitySEName)
            : Task.CompletedTask;

    public Task PlayAllOutBattleExplosionAnimation(string effectName, string seName, Action effectCallAction) =>
        _abilityAnimationView.CreateAbilityAnimation(effectName, seName, effectCallAction);
}

using Tarvo.Data.Battle.EventInfo;

namespace Tarvo.Model.Battle;

/// <summary>An action as the screen plays it. The presenters that play it record their progress here.</summary>
public sealed class BattleAbilityAnimationInfo
{
    /// <summary>How often an effect is played: once per target, per party or per side.</summary>
    enum PlayType
    {
        None = 0,
        Unit = 1,
        Party = 2,
        Side = 3,
    }

    readonly Dictionary<string, IReadOnlySet<int>> _kindElements = [];
    readonly HashSet<string> _usesSubEffect = [];
    int _waitingAbilityEffectCount;

    public BattleAbilityAnimationInfo(
        ActionInfo actionInfo,
        ActiveAbilityMaster? activeAbilityMaster,
        IReadOnlyList<ActiveAbilityEffectMaster> activeAbilityEffectMasters
    )
    {
        ActionInfo = actionInfo;
        ActiveAbilityMaster = activeAbilityMaster;
        ActiveAbilityEffectMasters = activeAbilityEffectMasters;
        foreach (var effect in activeAbilityEffectMasters)
        {
            UnitInfo[] targets = [.. actionInfo.Targets.Where(target => target.EffectInfos.Any(info => info.EffectCode == effect.Code))];
            if (GetKindElements(targets, effect) is not { } elements)
                continue;
            _kindElements[effect.Code] = elements;
            if (targets.DistinctBy(target => target.UnitType).Count() > 1)
                _usesSubEffect.Add(effect.Code);
        }
        // A seal is stamped on each of its targets once, however many effects it has.
        _waitingAbilityEffectCount = actionInfo.SealActor is null
            ? _kindElements.Values.Sum(elements => elements.Count)
            : actionInfo.Targets.DistinctBy(target => target.BattleIndex).Count();
        // Seals have no attack motion.
        StartAbilityEffect = EndAttackMotion = actionInfo.Actor is null;
    }

    public ActionInfo ActionInfo { get; }

    /// <summary>Null for an ability that this client doesn't know.</summary>
    public ActiveAbilityMaster? ActiveAbilityMaster { get; }
    public IReadOnlyList<ActiveAbilityEffectMaster> ActiveAbilityEffectMasters { get; }

    /// <summary>Whether a presenter already plays the ability's sound.</summary>
    public bool SECaller { get; private set; }

    /// <summary>Whether the attacker's motion has reached the point where the effects begin.</summary>
    public bool StartAbilityEffect { get; private set; }

    /// <summary>Whether the effects have hit, so that damage and HP may be shown.</summary>
    public bool StartDamageAnimation { get; private set; }
    public bool EndAttackMotion { get; private set; }
    public bool ForceEnd { get; private set; }

    public bool EndAbilityEffect => _waitingAbilityEffectCount <= 0;
    public bool IsEnd => ForceEnd || (EndAbilityEffect && (EndAttackMotion || !StartDamageAnimation));

    /// <summary>Whether the effect is played on this unit, party or side, depending on its play type.</summary>
    public bool CheckKindElement(string code, int kindElement) =>
        _kindElements.TryGetValue(code, out var elements) && elements.Contains(kindElement);

    /// <summary>Whether the effect hits both sides.</summary>
    public bool CheckUseSubEffect(string code) => _usesSubEffect.Contains(code);

    /// <summary>Returns the units, parties or sides on which the effect is played; null if it isn't played at all.</summary>
    public static IReadOnlySet<int>? GetKindElements(IEnumerable<UnitInfo> targets, ActiveAbilityEffectMaster activeAbilityEffectMaster) =>
        (PlayType)activeAbilityEffectMaster.AssetPlayType switch
        {
            PlayType.Unit => targets.Select(target => target.BattleIndex).ToHashSet(),
            PlayType.Party => targets.Select(target => target.PartyIndex).ToHashSet(),
            PlayType.Side => targets.Select(target => target.UnitType).ToHashSet(),
            _ => null,
        };

    public void SetSECaller() => SECaller = true;

    public void SetStartAbilityEffect() => StartAbilityEffect = true;

    public void SetStartDamageAnimation() => StartDamageAnimation = true;

    /// <summary>Called when one effect has been played, or had nothing to play.</summary>
    public void UpdateEndAbilityEffectCount() => _waitingAbilityEffectCount--;

    public void SetEndAttackMotion() => EndAttackMotion = true;

    public void SetForceEnd() => ForceEnd = true;
}

/*
 * Keeps the state that player and enemy units share, with HP, position and collected damage in the
 * BattleUnitDTO that Initialize supplies. Server reports come in through UpdateUnitData, which
 * drops old ones and then writes HP, life, buffs and damage. Other methods put a value into a
 * reactive field, whose observable passes it on to subscribers. HP, RealHP and ReceivedUnixTime
 * are also what the displayed HP is computed from.
 */
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>
/// A unit on the field, as the server reported it last. The HP on the screen is kept separately, and changes only when the screen plays the
/// hit.
/// </summary>
public abstract partial class BaseUnitModel : BaseBattleModel
{
    public enum UNIT_TYPE
    {
        PLAYER = 1,
        ENEMY = 2,
    }

    readonly ReactiveProperty<StanceInfo?> _stanceInfo = new(null);
    readonly Signal<BuffInfo.EFFECT_STATUS> _buffEffectStatus = new();
    readonly ReactiveProperty<bool> _isAlive = new(false);
    readonly ReactiveProperty<bool> _updatedBuffInfos = new(false);
    readonly ReactiveList<(string ActionCode, double Time)> _updateBuffInfosActionCode = new();
    readonly ReactiveList<BuffInfo> _startBuffInfos = new();
    readonly ReactiveList<HotDotInfo> _hotDotInfos = new();
    readonly ReactiveList<HpConsumptionInfo> _hpConsumptionInfos = new();
    readonly ReactiveProperty<bool> _forcePlayDeadMotion = new(false);
    readonly Signal<UnitEnum.VARIATION> _updateFormChange = new();

    /// <summary>
    /// Null until Initialize sets it, so reading HP or BattleIndex before that throws.
    /// </summary>
    public BattleUnitDTO BattleUnitDTO { get; set; } = null!;
    public BuffMasterModel BuffMasterModel { get; private set; } = null!;

    /// <summary>Identifies the unit in messages and commands.</summary>
    public int BattleIndex => BattleUnitDTO.BattleIndex;
    public int PositionIndex => BattleUnitDTO.PositionIndex;

    /// <summary>The maximum HP.</summary>
    public int HP => BattleUnitDTO.MaxHp;

    /// <summary>The HP on the server.</summary>
    public int RealHP => BattleUnitDTO.RealHp;
    public Observable<int> OnHPObservable => Watch.Value(() => BattleUnitDTO.RealHp);

    /// <summary>The damage taken during a buff, by the ability that gave the buff.</summary>
    public IReadOnlyDictionary<string, List<int>> Damages => BattleUnitDTO.DamageInfos;

    /// <summary>
    /// Initialize sets it to true, and each applied report sets it from RealHp, so a value set from
    /// elsewhere lasts only until the next one.
    /// </summary>
    public bool IsAlive
    {
        get => _isAlive.Value;
        set => _isAlive.Value = value;
    }
    public Observable<bool> OnIsAliveObservable => _isAlive;

    public Observable<StanceInfo?> OnStanceInfoObservable => _stanceInfo;
    public Observable<BuffInfo.EFFECT_STATUS> BuffEffectStatusObservable => _buffEffectStatus;

    public IReadOnlyList<BuffInfo> GetBuffInfos { get; private set; } = [];

    /// <summary>One for each buff; null for a buff that this client doesn't know.</summary>
    public IReadOnlyList<BuffMaster?> GetBuffMasters { get; private set; } = [];
    /// <summary>
    /// Distinct drops repeated masters, so the two lists can differ in length and mustn't be paired
    /// by index. Masters A, A, B with three infos give A, B here.
    /// </summary>
    public (IReadOnlyList<BuffMaster?> Masters, IReadOnlyList<BuffInfo> Infos) GetMastersAndBuffInfos =>
        ([.. GetBuffMasters.Distinct()], GetBuffInfos);

    /// <summary>Sends false, then true, at each change.</summary>
    public Observable<bool> OnUpdatedBuffInfosObservable => _updatedBuffInfos;
    public Observable<ListAdd<(string ActionCode, double Time)>> OnUpdateBuffInfosActionCodeAddObservable =>
        _updateBuffInfosActionCode.Added;
    public Observable<ListAdd<BuffInfo>> OnAddStartBuffInfoAddObservable => _startBuffInfos.Added;
    public Observable<ListAdd<HotDotInfo>> OnAddHotDotInfosAddObservable => _hotDotInfos.Added;
    public Observable<ListAdd<HpConsumptionInfo>> OnAddHpConsumptionInfosAddObservable => _hpConsumptionInfos.Added;
    public Observable<bool> OnForcePlayDeadMotionObservable => _forcePlayDeadMotion;

    public string BattleSDName { get; set; } = "";

    /// <summary>The serial time of the newest report that was applied.</summary>
    public long ReceivedUnixTime { get; set; }
    public UnitEnum.VARIATION FormChangeVariation { get; set; }
    public Observable<UnitEnum.VARIATION> UpdateFormChangeObservable => _updateFormChange;

    public virtual void Initialize(BattleUnitDTO battleUnitDTO, CoreModel coreModel, BuffMasterModel buffMasterModel)
    {
        SetCoreModel(coreModel);
        BuffMasterModel = buffMasterModel;
        BattleUnitDTO = battleUnitDTO;
        // Here -1 stands for full HP: with a MaxHp of 900, RealHp becomes 900, while 0 is kept.
        // This has to come before the displayed HP is copied from it.
        if (battleUnitDTO.RealHp == -1)
            battleUnitDTO.RealHp = battleUnitDTO.MaxHp;
        // Also makes UpdateDisplayHP skip earlier serial times. On a new unit ReceivedUnixTime is
        // 0, so changes with a time below 1 are skipped.
        ForceUpdateDisplayHP();
        IsAlive = true;
    }

    /// <summary>Applies a report of the server, and ignores one that is older than the last.</summary>
    /// <param name="deleteBuffAbilityCode">The ability whose buff ended.</param>
    /// <param name="updateActionCode">The ability that caused the report.</param>
    public virtual void UpdateUnitData(
        UnitInfo unitInfo,
        string deleteBuffAbilityCode = "",
        string updateActionCode = "",
        int countUntilTransform = -1,
        BuffInfo.EFFECT_STATUS effectStatus = BuffInfo.EFFECT_STATUS.NONE
    )
    {
        // Equal times pass, so reports that share a serial time are applied in the order they
        // come. After 500, a report with 499 is dropped whole, along with its buff deletion, while
        // 500 and 501 are applied.
        if (unitInfo.InfoUnixTimeSerial < ReceivedUnixTime)
            return;
        ReceivedUnixTime = unitInfo.InfoUnixTimeSerial;
        _buffEffectStatus.Send(effectStatus);
        (BattleUnitDTO.MaxHp, BattleUnitDTO.RealHp) = (unitInfo.MaxHp, unitInfo.RealHp);
        IsAlive = unitInfo.RealHp > 0;
        UpdateBuffs(unitInfo, updateActionCode);
        CollectDamage(unitInfo);
        // Comes after CollectDamage, which would otherwise create the entry again if the report
        // still lists the ended buff.
        if (deleteBuffAbilityCode.Length > 0)
            BattleUnitDTO.DamageInfos.Remove(deleteBuffAbilityCode);
    }

    public void AddStartBuff(BuffInfo buffInfo) => _startBuffInfos.Add(buffInfo);

    public void RemoveStartBuff(BuffInfo buffInfo) => _startBuffInfos.Remove(buffInfo);

    public void AddHotDot(HotDotInfo hotDotInfo) => _hotDotInfos.Add(hotDotInfo);

    public void RemoveHotDot(HotDotInfo hotDotInfo) => _hotDotInfos.Remove(hotDotInfo);

    public void AddHpConsumption(HpConsumptionInfo hpConsumptionInfo) => _hpConsumptionInfos.Add(hpConsumptionInfo);

    /// <param name="stanceInfo">Null when the unit no longer prepares anything.</param>
    public void SetStanceVoice(StanceInfo? stanceInfo) => _stanceInfo.Value = stanceInfo;

    public void AddUpdateBuffInfosActionCode((string ActionCode, double Time) actionCode) => _updateBuffInfosActionCode.Add(actionCode);

    public void RemoveUpdateBuffInfosActionCode((string ActionCode, double Time) actionCode) =>
        _updateBuffInfosActionCode.Remove(actionCode);

    public void SetUpdatedBuffInfos(bool updatedBuffInfos) => _updatedBuffInfos.Value = updatedBuffInfos;

    public void SetForcePlayDeadMotion(bool forcePlayDeadMotion) => _forcePlayDeadMotion.Value = forcePlayDeadMotion;

    /// <summary>
    /// Sets the property before sending, so that subscribers can read the new form from it. Setting
    /// the property alone notifies nobody.
    /// </summary>
    public void UpdateFormChangeVariation(UnitEnum.VARIATION activeForm)
    {
        FormChangeVariation = activeForm;
        _updateFormChange.Send(activeForm);
    }

    void UpdateBuffs(UnitInfo unitInfo, string updateActionCode)
    {
        // Without a change nothing is sent, and the former BuffInfo objects stay, even if fields
        // that IsSame leaves out differ.
        if (IsSame(unitInfo.Buffs, GetBuffInfos))
            return;
        // Resets the flag first, so that the true at the end is a change even if the flag was
        // still true. Both lists are replaced in between, so whoever reacts to true finds them
        // matching.
        SetUpdatedBuffInfos(false);
        GetBuffMasters = [.. unitInfo.Buffs.Select(buff => BuffMasterModel.GetBuffMaster(buff.BuffCode))];
        GetBuffInfos = unitInfo.Buffs;
        AddUpdateBuffInfosActionCode((updateActionCode, unitInfo.InfoUnixTime));
        SetUpdatedBuffInfos(true);
    }

    /// <summary>
    /// Compares by position, so the same buffs in another order count as a change. So does a stack
    /// count that goes from 1 to 2.
    /// </summary>
    static bool IsSame(IReadOnlyList<BuffInfo> one, IReadOnlyList<BuffInfo> other) =>
        one.Count == other.Count
        && one.Zip(other)
            .All(pair =>
                pair.First.BuffCode == pair.Second.BuffCode
                && pair.First.StackCount == pair.Second.StackCount
                && pair.First.CancelRemainingValue == pair.Second.CancelRemainingValue
            );

    /// <summary>
    /// Adds the report's damage to the list of each ability whose buff is in the same report. The
    /// lists grow until UpdateUnitData removes them by ability code.
    /// </summary>
    void CollectDamage(UnitInfo unitInfo)
    {
        foreach (var effect in unitInfo.EffectInfos)
        {
            // Only negative values are damage: from -120, 0 and 30, just -120 is kept.
            var damage = effect.HpValue.Where(value => value < 0).ToList();
            if (damage.Count == 0)
                continue;
            foreach (var buff in unitInfo.Buffs)
            {
                // Each new entry gets its own copy of the list. With a shared one, a later
                // AddRange for one ability would add to the others too.
                if (BattleUnitDTO.DamageInfos.TryGetValue(buff.AbilityCode, out var collected))
                    collected.AddRange(damage);
                else
                    BattleUnitDTO.DamageInfos[buff.AbilityCode] = [.. damage];
            }
        }
    }
}

using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>The points that special abilities cost. The server counts them; the gauge follows at its own pace.</summary>
public sealed class SpecialAbilityPointModel : BaseBattleModel
{
    const int NormalMaxPoint = 3000;

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    readonly ReactiveProperty<float> _specialAbilityPoint = new(0);

    public float SpecialAbilityPoint => _specialAbilityPoint.Value;
    public Observable<float> OnSpecialAbilityPointObservable => _specialAbilityPoint;

    /// <summary>The points that the gauge shows.</summary>
    public float DisplaySpecialAbilityPoint { get; private set; }
    public int MaxPoint { get; private set; } = NormalMaxPoint;

    public void Initialize()
    {
        _specialAbilityPoint.Value = DisplaySpecialAbilityPoint = 0;
        var setting = CoreModel.IsAllOutBattle
            ? _allOutBattleMasterModel.GetAllOutBattleSettingMasterByQuestCode(CoreModel.QuestCode)
            : null;
        MaxPoint = setting?.MaxBP ?? NormalMaxPoint;
    }

    /// <param name="overwriting">Whether the value replaces the current one. Otherwise it is added, within the limits.</param>
    public void UpdateSpecialAbilityPoint(float specialAbilityPoint, bool overwriting) =>
        _specialAbilityPoint.Value = overwriting ? specialAbilityPoint : Math.Clamp(SpecialAbilityPoint + specialAbilityPoint, 0, MaxPoint);

    public void UpdateDisplaySpecialAbilityPoint(float displaySpecialAbilityPoint) =>
        DisplaySpecialAbilityPoint = displaySpecialAbilityPoint;
}

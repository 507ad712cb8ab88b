using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>After how many uses abilities change.</summary>
public sealed class ActiveAbilityTransformMasterModel : MasterModel
{
    readonly MasterTable<ActiveAbilityTransformMaster> _activeAbilityTransformMasters;
    readonly MasterIndex<string, IReadOnlyList<ActiveAbilityTransformMaster>> _activeAbilityGroupCodeDic;

    public ActiveAbilityTransformMasterModel()
    {
        _activeAbilityTransformMasters = Table<ActiveAbilityTransformMaster>();
        _activeAbilityGroupCodeDic = _activeAbilityTransformMasters.ByParent(r => r.ActiveAbilityGroupCode);
    }

    public IReadOnlyList<ActiveAbilityTransformMaster> ActiveAbilityTransformMasters => _activeAbilityTransformMasters.Rows;

    /// <summary>The uses until an ability group first changes; -1 when it never does.</summary>
    public int GetActiveAbilityFirstTransformCount(string? abilityGroupCode) =>
        _activeAbilityGroupCodeDic.Get(abilityGroupCode)?.Min(r => r.CountUntilTransform) ?? -1;

    public bool IsActiveAbilityFirstTransformCountVisible(string? abilityGroupCode) =>
        _activeAbilityGroupCodeDic.Get(abilityGroupCode)?.All(r => r.IsCountVisible) ?? true;
}

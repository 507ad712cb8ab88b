using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The number of uses after which abilities transform.</summary>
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

    /// <summary>Returns how many uses an ability group has before it first transforms; -1 if it never does.</summary>
    public int GetActiveAbilityFirstTransformCount(string? abilityGroupCode) =>
        _activeAbilityGroupCodeDic.Get(abilityGroupCode)?.Min(r => r.CountUntilTransform) ?? -1;

    public bool IsActiveAbilityFirstTransformCountVisible(string? abilityGroupCode) =>
        _activeAbilityGroupCodeDic.Get(abilityGroupCode)?.All(r => r.IsCountVisible) ?? true;
}

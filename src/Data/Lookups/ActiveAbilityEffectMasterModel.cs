/*
 * Holds the effect rows and groups them by the code of their ability, since one ability can have
 * several. ActiveAbilityMasterModel passes its effect queries on to this class.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The effects of active abilities.</summary>
public sealed class ActiveAbilityEffectMasterModel : MasterModel
{
    readonly MasterTable<ActiveAbilityEffectMaster> _activeAbilityEffectMasters;
    readonly MasterIndex<string, IReadOnlyList<ActiveAbilityEffectMaster>> _activeAbilityCodeDic;

    public ActiveAbilityEffectMasterModel()
    {
        _activeAbilityEffectMasters = Table<ActiveAbilityEffectMaster>();
        _activeAbilityCodeDic = _activeAbilityEffectMasters.ByParent(r => r.ActiveAbilityCode);
    }

    public IReadOnlyList<ActiveAbilityEffectMaster> ActiveAbilityEffectMasters => _activeAbilityEffectMasters.Rows;

    /// <summary>
    /// An ability without effects gives an empty list, so callers can loop without a null check.
    /// </summary>
    internal IReadOnlyList<ActiveAbilityEffectMaster> GetByActiveAbilityCode(string? code) => _activeAbilityCodeDic.Get(code) ?? [];
}

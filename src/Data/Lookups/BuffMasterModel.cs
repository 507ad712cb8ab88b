/*
 * Finds buff rows by code through an index, or by kind through a search of the rows.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The names, icons and descriptions of buffs and debuffs.</summary>
public sealed class BuffMasterModel : MasterModel
{
    readonly MasterTable<BuffMaster> _buffMasters;
    readonly MasterIndex<string, BuffMaster> _buffMasterDic;

    public BuffMasterModel()
    {
        _buffMasters = Table<BuffMaster>();
        _buffMasterDic = _buffMasters.ByKey(r => r.Code);
    }

    public IReadOnlyList<BuffMaster> BuffMasters => _buffMasters.Rows;

    public BuffMaster? GetBuffMaster(string? code) =>
        _buffMasterDic.Get(code, Miss.Error("BuffMasterModel.GetBuffMaster: code=", " のバフマスターが見つかりません"));

    /// <summary>
    /// Kind alone is not enough, since the buff flag must match too. The first matching row wins; a
    /// miss gives null and, unlike GetBuffMaster, reports nothing.
    /// </summary>
    public BuffMaster? GetBuffMasterByKind(int kind, bool isBuff) => BuffMasters.FirstOrDefault(r => r.Kind == kind && r.Buff == isBuff);
}

/*
 * Keeps the chat stamp rows in table order and finds one by its code, through an index that is
 * rebuilt when rows are loaded and throws if two share a code.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The stamps of the chat.</summary>
public sealed class StampMasterModel : MasterModel
{
    readonly MasterTable<StampMaster> _masters;
    readonly MasterIndex<string, StampMaster> _stampMasterDic;

    public StampMasterModel()
    {
        _masters = Table<StampMaster>();
        _stampMasterDic = _masters.ByKey(row => row.Code);
    }

    public IReadOnlyList<StampMaster> Masters => _masters.Rows;

    public StampMaster? GetMaster(string? code) =>
        _stampMasterDic.Get(code, Miss.Error("StampMasterModel.GetMaster: code=", " のスタンプマスターが見つかりません"));
}

/*
 * Keeps the tag rows in table order and finds one by its code. Loading throws on duplicate codes,
 * and a lookup that finds nothing logs an error and returns null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The tags of seals, which link abilities require.</summary>
public sealed class TagMasterModel : MasterModel
{
    readonly MasterTable<TagMaster> tagMasters;
    readonly MasterIndex<string, TagMaster> _tagMasterDic;

    public TagMasterModel()
    {
        tagMasters = Table<TagMaster>();
        _tagMasterDic = tagMasters.ByKey(r => r.Code);
    }

    public IReadOnlyList<TagMaster> TagMasters => tagMasters.Rows;

    public TagMaster? GetTagMasterByCode(string? code) =>
        _tagMasterDic.Get(code, Miss.Error("TagMasterModel.GetTagMasterByCode: code=", " のタグマスターが見つかりません"));
}

/*
 * Looks up content points, the items under a point and the rewards under an item. A caller walks
 * down that chain itself: the code of a point gives its items, and the code of an item gives its
 * rewards. Points and items each have two indexes over the same table, one for a single row by its
 * code and one for the rows that share a parent.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>
/// The points of competitive content, with their steps and rewards. Much content has none, so unknown codes aren't logged.
/// </summary>
public sealed class ContentsPointMasterModel : MasterModel
{
    readonly MasterIndex<string, ContentsPointMaster> _contentsPointMasterDic;
    /// <summary>
    /// Several points can share a KindCode, hence a list and not a single row.
    /// </summary>
    readonly MasterIndex<string, IReadOnlyList<ContentsPointMaster>> _contentsPointKindCodeToContentsPointMasterDic;
    readonly MasterIndex<string, ContentsPointItemMaster> _contentsPointItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<ContentsPointItemMaster>> _contentsPointCodeToPointItemMasterDic;
    readonly MasterIndex<string, IReadOnlyList<ContentsPointRewardMaster>> _contentsPointItemCodeToPointRewardMasterDic;

    public ContentsPointMasterModel()
    {
        var points = Table<ContentsPointMaster>();
        _contentsPointMasterDic = points.ByKey(row => row.Code);
        _contentsPointKindCodeToContentsPointMasterDic = points.ByParent(row => row.KindCode);
        // Kept in a local because both item indexes are built from it and no member lists its rows
        // later.
        var items = Table<ContentsPointItemMaster>();
        _contentsPointItemMasterDic = items.ByKey(row => row.Code);
        _contentsPointCodeToPointItemMasterDic = items.ByParent(row => row.ContentsPointCode);
        _contentsPointItemCodeToPointRewardMasterDic = Table<ContentsPointRewardMaster>().ByParent(row => row.ContentsPointItemCode);
    }

    public ContentsPointMaster? GetContentsPointMaster(string? contentsPointCode) => _contentsPointMasterDic.Get(contentsPointCode);

    public IReadOnlyList<ContentsPointMaster>? GetContentsPointMasterByKindCode(string? kindCode) =>
        _contentsPointKindCodeToContentsPointMasterDic.Get(kindCode);

    public ContentsPointItemMaster? GetContentsPointItemMasterByCode(string? code) => _contentsPointItemMasterDic.Get(code);

    /// <summary>
    /// Null, not an empty list, if the point has no items, so callers must check before they
    /// enumerate. The same holds for the other list getters here.
    /// </summary>
    public IReadOnlyList<ContentsPointItemMaster>? GetContentsPointItemMastersByContentsPointCode(string? contentsPointCode) =>
        _contentsPointCodeToPointItemMasterDic.Get(contentsPointCode);

    public IReadOnlyList<ContentsPointRewardMaster>? GetContentsPointRewardMastersByContentsPointItemCode(string? contentsPointItemCode) =>
        _contentsPointItemCodeToPointRewardMasterDic.Get(contentsPointItemCode);
}

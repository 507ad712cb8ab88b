/*
 * Offers collection levels and reward items, as whole tables or as single rows by code. The two
 * tables are indexed apart and nothing here joins them, so a level's code does not lead to its
 * rewards through this class.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>The levels of the seal album and their rewards.</summary>
public sealed class CollectionMastersModel : MasterModel
{
    readonly MasterTable<CollectionLevelMaster> _collectionLevelMasters;
    readonly MasterTable<CollectionLevelRewardItemMaster> _collectionLevelRewardItemMasters;
    readonly MasterIndex<string, CollectionLevelMaster> _levelMasterDic;
    /// <summary>
    /// Keyed by the reward row's own Code, so a lookup yields one row and not the list of a level's
    /// rewards.
    /// </summary>
    readonly MasterIndex<string, CollectionLevelRewardItemMaster> _levelRewardItemMasterDic;

    public CollectionMastersModel()
    {
        _collectionLevelMasters = Table<CollectionLevelMaster>();
        _collectionLevelRewardItemMasters = Table<CollectionLevelRewardItemMaster>();
        _levelMasterDic = _collectionLevelMasters.ByKey(r => r.Code);
        _levelRewardItemMasterDic = _collectionLevelRewardItemMasters.ByKey(r => r.Code);
    }

    public IReadOnlyList<CollectionLevelMaster> LevelMasters => _collectionLevelMasters.Rows;
    public IReadOnlyList<CollectionLevelRewardItemMaster> LevelRewardItemMasters => _collectionLevelRewardItemMasters.Rows;

    /// <summary>
    /// Null for an unknown code, after the miss is reported as an error; callers must check the
    /// result.
    /// </summary>
    public CollectionLevelMaster? GetLevelMaster(string? code) =>
        _levelMasterDic.Get(code, Miss.Error("CollectionMastersModel.GetLevelMaster: code=", " のレベルマスターが見つかりません"));

    public CollectionLevelRewardItemMaster? GetLevelRewardItemMaster(string? code) =>
        _levelRewardItemMasterDic.Get(
            code,
            Miss.Error("CollectionMastersModel.GetLevelRewardItemMaster: code=", " の報酬アイテムマスターが見つかりません")
        );
}

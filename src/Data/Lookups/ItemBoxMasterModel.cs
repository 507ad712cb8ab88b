using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Items that can be opened for other items, and a lookup of the boxes that contain an item.</summary>
public sealed class ItemBoxMasterModel : MasterModel
{
    readonly MasterTable<ItemBoxRewardMaster> _itemBoxRewardMasters;
    readonly MasterTable<ItemBoxRewardItemMaster> _itemBoxRewardItemMasters;

    readonly MasterIndex<string, ItemBoxMaster> _itemBoxMasterDic;
    readonly MasterIndex<string, IReadOnlyList<ItemBoxRewardMaster>> _itemBoxRewardMasterDic;
    readonly MasterIndex<string, IReadOnlyList<ItemBoxRewardItemMaster>> _itemBoxRewardItemMasterDic;

    public ItemBoxMasterModel()
    {
        _itemBoxMasterDic = Table<ItemBoxMaster>().ByKey(row => row.Code);
        _itemBoxRewardMasters = Table<ItemBoxRewardMaster>();
        _itemBoxRewardMasterDic = _itemBoxRewardMasters.ByParent(row => row.ItemBoxCode);
        _itemBoxRewardItemMasters = Table<ItemBoxRewardItemMaster>();
        _itemBoxRewardItemMasterDic = _itemBoxRewardItemMasters.ByParent(row => row.ItemBoxRewardCode);
    }

    /// <summary>By item code: the codes of the boxes that are opened automatically to get the item, in opening order.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<string>> ItemBoxRewardItemReverseLookupDic { get; private set; } =
        new Dictionary<string, IReadOnlyList<string>>();

    public ItemBoxMaster? GetItemBoxMasterByCode(string? code) =>
        _itemBoxMasterDic.GetUnlessEmpty(
            code,
            Miss.Error("ItemBoxMasterModel.GetItemBoxMasterByCode: code=", " のItemBoxMasterが見つかりません")
        );

    public IReadOnlyList<ItemBoxRewardMaster>? GetItemBoxRewardMastersByItemBoxMasterCode(string? code) =>
        _itemBoxRewardMasterDic.GetUnlessEmpty(
            code,
            Miss.Error("ItemBoxMasterModel.GetItemBoxRewardMastersByItemBoxMasterCode: code=", " のItemBoxRewardMasterが見つかりません")
        );

    /// <summary>Returns the items of each reward of a box. Rewards without items are skipped.</summary>
    public IReadOnlyDictionary<string, IReadOnlyList<ItemBoxRewardItemMaster>>? GetItemBoxRewardItemMastersByItemBoxMasterCode(string? code)
    {
        if (string.IsNullOrEmpty(code))
            return null;
        var items = new OrderedDictionary<string, IReadOnlyList<ItemBoxRewardItemMaster>>();
        foreach (var reward in GetItemBoxRewardMastersByItemBoxMasterCode(code) ?? [])
            if (_itemBoxRewardItemMasterDic.Get(reward.Code) is { } rewardItems)
                items[reward.Code] = rewardItems;
        return items;
    }

    public IReadOnlyList<ItemBoxRewardMaster>? GetItemBoxRewardMastersByItemCode(string? code) =>
        string.IsNullOrEmpty(code)
            ? null
            :
            [
                .. _itemBoxRewardMasters.Rows.Where(reward =>
                    _itemBoxRewardItemMasterDic.Get(reward.Code)?.Any(item => item.ItemCode == code) == true
                ),
            ];

    /// <summary>Returns a box once for each of its rewards that contains the item.</summary>
    public IReadOnlyList<ItemBoxMaster>? GetItemBoxMastersByRewardItemCode(string? code) =>
        GetItemBoxRewardMastersByItemCode(code) is { Count: > 0 } rewards
            ? _itemBoxMasterDic.GetAll(rewards.Select(reward => reward.ItemBoxCode))
            : null;

    /// <summary>Needs all three tables, so it must be called after the last of them is loaded.</summary>
    public void CreateReverseLookupDic()
    {
        var boxOfReward = new Dictionary<string, ItemBoxMaster?>();
        foreach (var reward in _itemBoxRewardMasters.Rows)
            boxOfReward.TryAdd(reward.Code, _itemBoxMasterDic.Get(reward.ItemBoxCode));

        ItemBoxRewardItemReverseLookupDic = _itemBoxRewardItemMasters
            .Rows.Select(item => (item.ItemCode, Box: boxOfReward.GetValueOrDefault(item.ItemBoxRewardCode)))
            .Where(entry => entry.Box is { IsAutoUse: true })
            .GroupBy(entry => entry.ItemCode, entry => entry.Box!)
            .ToDictionary(
                boxes => boxes.Key,
                IReadOnlyList<string> (boxes) => [.. boxes.OrderBy(box => box.Priority).Select(box => box.Code)]
            );
    }
}

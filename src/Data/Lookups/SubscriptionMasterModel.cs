/*
 * Looks up subscriptions by code and their reward rows by subscription code, and fills a
 * SubscriptionDTO from both. The constructor declares the two tables, so the lookups find nothing
 * until these are loaded. SetSubscriptionMaster combines the two lookups with a search of the item
 * rows held by ItemMasterModel.
 */
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Subscriptions and what they grant.</summary>
public sealed class SubscriptionMasterModel : MasterModel
{
    readonly MasterTable<SubscriptionMaster> _subscriptionMasters;
    readonly MasterIndex<string, SubscriptionMaster> _subscriptionMasterDic;
    readonly MasterIndex<string, IReadOnlyList<SubscriptionRewardItemMaster>> _subscriptionRewardItemMasterDic;

    [Shared]
    readonly ItemMasterModel _itemMasterModel;

    public SubscriptionMasterModel()
    {
        _subscriptionMasters = Table<SubscriptionMaster>();
        _subscriptionMasterDic = _subscriptionMasters.ByKey(row => row.Code);
        // Many rewards may share a subscription code, so this index has no duplicates to report
        // and is built on the first lookup after a load.
        _subscriptionRewardItemMasterDic = Table<SubscriptionRewardItemMaster>().ByParent(row => row.SubscriptionCode);
    }

    public IReadOnlyList<SubscriptionMaster> SubscriptionMasters => _subscriptionMasters.Rows;

    public SubscriptionMaster? GetSubscriptionMasterByCode(string? subscriptionCode) =>
        _subscriptionMasterDic.Get(
            subscriptionCode,
            Miss.Error(
                "SubscriptionMasterModel.GetSubscriptionMasterByCode: subscriptionCode=",
                " のサブスクリプションマスターが見つかりません"
            )
        );

    public IReadOnlyList<SubscriptionRewardItemMaster>? GetSubscriptionRewardItemMastersByCode(string? subscriptionCode) =>
        _subscriptionRewardItemMasterDic.Get(
            subscriptionCode,
            Miss.Error(
                "SubscriptionMasterModel.GetSubscriptionRewardItemMastersByCode: subscriptionCode=",
                " のサブスクリプション報酬アイテムマスターが見つかりません"
            )
        );

    /// <summary>Attaches the subscription's row, its rewards and the item that represents it.</summary>
    public void SetSubscriptionMaster(SubscriptionDTO dto)
    {
        var subscription = GetSubscriptionMasterByCode(dto.SubscriptionCode);
        // A subscription without reward rows logs an error here, but the DTO still gets an empty
        // list instead of null.
        var rewards = GetSubscriptionRewardItemMastersByCode(dto.SubscriptionCode);
        // Items have no index by KindCode here, so this scans them and takes the first match in
        // table order, or null.
        var item = subscription is null ? null : _itemMasterModel.ItemMasters.FirstOrDefault(row => row.KindCode == subscription.Code);
        dto.SetMasters(subscription, rewards ?? [], item);
    }
}

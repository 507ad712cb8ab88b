/*
 * Finds items by code, by kind, and by the code of another row that an item stands for. The
 * constructor gets the table from the base class, derives two indexes from it and registers
 * FindWellKnownItems to run on the rows. Until that has run, the well-known items are null and the
 * list of status codes is empty. A lookup of a single item that finds nothing returns null.
 */
using Tarvo.Data.Master;

namespace Tarvo.Model.Master;

/// <summary>Everything that can be owned or received.</summary>
public sealed class ItemMasterModel : MasterModel
{
    readonly MasterTable<ItemMaster> _itemMasters;
    readonly MasterIndex<string, ItemMaster> _itemMasterDic;
    readonly MasterIndex<ItemMaster.ITEM_KIND, IReadOnlyDictionary<string, ItemMaster>> _kindCodeItemMasterDic;

    public ItemMasterModel()
    {
        _itemMasters = Table<ItemMaster>();
        _itemMasterDic = _itemMasters.ByKey(r => r.Code);
        // Indexes by kind first, then by KindCode. Rows with an empty KindCode stand for no other
        // row and are left out; otherwise several of one kind would share the empty key.
        _kindCodeItemMasterDic = _itemMasters.ByParent(r => r.Kind, r => r.KindCode, r => r.KindCode.Length > 0);
        _itemMasters.Then(FindWellKnownItems);
    }

    public IReadOnlyList<ItemMaster> ItemMasters => _itemMasters.Rows;
    public ItemMaster? FreeGemItemMaster { get; private set; }
    public ItemMaster? PayedGemItemMaster { get; private set; }
    public ItemMaster? StaminaItemMaster { get; private set; }
    public ItemMaster? UnitCurrencyItemMaster { get; private set; }
    public ItemMaster? SkipTicketItemMaster { get; private set; }
    public IReadOnlyList<string> CollectionStatusUpItemCodes { get; private set; } = [];

    public ItemMaster? GetMasterByCode(string? item_code) =>
        _itemMasterDic.GetUnlessEmpty(
            item_code,
            Miss.Error("ItemMasterModel.GetMasterByCode: item_code=", " のアイテムマスターが見つかりません")
        );

    /// <summary>Returns the item that represents another row, such as a story, a stamp or a tower's recovery.</summary>
    public ItemMaster? GetItemMasterByKindCode(ItemMaster.ITEM_KIND kind, string? kindCode)
    {
        // An empty code gives null without a log entry, because the index holds no empty KindCode.
        if (string.IsNullOrEmpty(kindCode))
            return null;
        var items = _kindCodeItemMasterDic.Get(
            kind,
            Miss.Error("ItemMasterModel.GetItemMasterByKindCode: kind=", " のアイテムマスターが見つかりません")
        );
        if (items is null)
            return null;
        if (items.TryGetValue(kindCode, out var master))
            return master;
        Log.Error($"ItemMasterModel.GetItemMasterByKindCode: kind={kind} kindCode={kindCode} のアイテムマスターが見つかりません");
        return null;
    }

    public IReadOnlyList<ItemMaster> GetMastersByKind(ItemMaster.ITEM_KIND kind) => [.. ItemMasters.Where(r => r.Kind == kind)];

    void FindWellKnownItems(IReadOnlyList<ItemMaster> items)
    {
        // The first row of a kind in table order wins, and a kind without a row gives null. Each
        // run overwrites all six properties, so nothing from earlier rows remains.
        FreeGemItemMaster = items.FirstOrDefault(r => r.Kind == ItemMaster.ITEM_KIND.FreeGem);
        PayedGemItemMaster = items.FirstOrDefault(r => r.Kind == ItemMaster.ITEM_KIND.PaidGem);
        StaminaItemMaster = items.FirstOrDefault(r => r.Kind == ItemMaster.ITEM_KIND.Stamina);
        UnitCurrencyItemMaster = items.FirstOrDefault(r => r.Kind == ItemMaster.ITEM_KIND.UnitReinforceCurrency);
        SkipTicketItemMaster = items.FirstOrDefault(r => r.Kind == ItemMaster.ITEM_KIND.SkipTicket);
        CollectionStatusUpItemCodes = [.. items.Where(r => r.IsCollectionStatusUp).Select(r => r.Code)];
    }
}

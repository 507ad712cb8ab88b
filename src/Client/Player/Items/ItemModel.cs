using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The player's quantity of each item. An item that was never owned gets a record with a quantity of 0 on request.</summary>
public sealed partial class ItemModel : BaseModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    readonly Dictionary<string, (ItemDTO? Item, int Quantity)> _itemBoxDictionary = [];
    readonly Signal<ItemDTO> _updateCurrencyCommand = new();
    readonly Signal _serverChanged = new();
    List<ItemDTO> _items = [];
    Dictionary<string, ItemDTO> _itemsByCode = [];

    public IReadOnlyList<ItemDTO> Items => _items;

    /// <summary>All item boxes, with the player's record of each. The growth screens count what the boxes can cover.</summary>
    public IReadOnlyDictionary<string, (ItemDTO? Item, int Quantity)> ItemBoxDictionary => _itemBoxDictionary;

    /// <summary>Sent when a response has changed the currency for growing units.</summary>
    public Observable<ItemDTO> UpdateCurrencyCommand => _updateCurrencyCommand;
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    public void SetItemsAtLogin(IReadOnlyList<ItemDTO> items)
    {
        _items = [.. items];
        _spent.Clear();
        Index();
    }

    public void SetMasters()
    {
        SetMaster(_items);
        _itemBoxDictionary.Clear();
        foreach (var master in _itemMasterModel.GetMastersByKind(ItemMaster.ITEM_KIND.ItemBox))
        {
            var item = _itemsByCode.GetValueOrDefault(master.Code);
            _itemBoxDictionary[master.Code] = (item, item?.Quantity ?? 0);
        }
    }

    public void SetMaster(ItemDTO item) => item.SetMaster(_itemMasterModel.GetMasterByCode(item.ItemCode)!);

    public void SetMaster(IEnumerable<ItemDTO> items)
    {
        foreach (var item in items)
            SetMaster(item);
    }

    /// <returns>Null only if no item has this code.</returns>
    public ItemDTO? GetItemByCode(string? item_code)
    {
        if (string.IsNullOrEmpty(item_code))
            return null;
        if (_itemsByCode.TryGetValue(item_code, out var item))
            return item;
        return _itemMasterModel.GetMasterByCode(item_code) is { } master ? Create(master) : null;
    }

    public IReadOnlyList<ItemDTO> GetItemsByKind(ItemMaster.ITEM_KIND kind)
    {
        List<ItemDTO> owned = [.. _items.Where(item => item.ItemMaster?.Kind == kind)];
        return owned.Count > 0 ? owned : [.. _itemMasterModel.GetMastersByKind(kind).Select(Create)];
    }

    /// <summary>Returns the items to show in the item list.</summary>
    public IReadOnlyList<ItemDTO> GetItemList()
    {
        // Gems are counted separately, so update their record here. Like every change, this makes a new record.
        var gems = _items.FindIndex(static item => item.ItemMaster?.Kind == ItemMaster.ITEM_KIND.FreeGem);
        if (gems >= 0 && _items[gems] is var old && old.Quantity != PlayerData.Gem.TotalGem)
            _items[gems] = _itemsByCode[old.ItemCode] = new(old.ItemMaster) { Quantity = PlayerData.Gem.TotalGem };
        return
        [
            .. _items
                .Where(item => item is { Quantity: > 0, ItemMaster: { IsShow: true, IsDuring: true } })
                .OrderBy(item => item.ItemMaster.SortOrder),
        ];
    }

    /// <summary>Merges changed items by their code.</summary>
    public void UpdateItems(IReadOnlyList<ItemDTO>? items)
    {
        if (items is not { Count: > 0 })
            return;
        SetMaster(items);
        var currency = _itemMasterModel.UnitCurrencyItemMaster?.Code;
        foreach (var item in items)
        {
            if (_itemsByCode.TryGetValue(item.ItemCode, out var old))
                _items[_items.IndexOf(old)] = item;
            else
                _items.Add(item);
            _itemsByCode[item.ItemCode] = item;
            // The server doesn't know yet what unsent growth has cost.
            if (_spent.TryGetValue(item.ItemCode, out var spent))
                item.UpdateQuantity(item.Quantity - spent);
            UpdateBox(item);
            if (item.ItemCode == currency)
                _updateCurrencyCommand.Send(item);
        }
        _serverChanged.Send();
    }

    public void AfterLoginCachingKeys(List<string> keys) =>
        keys.AddRange(_itemMasterModel.ItemMasters.Select(master => master.AssetName + ".png"));

    ItemDTO Create(ItemMaster master)
    {
        if (_itemsByCode.TryGetValue(master.Code, out var known))
            return known;
        var item = new ItemDTO(master);
        _items.Add(item);
        _itemsByCode[master.Code] = item;
        return item;
    }

    void UpdateBox(ItemDTO item)
    {
        if (_itemBoxDictionary.ContainsKey(item.ItemCode))
            _itemBoxDictionary[item.ItemCode] = (item, item.Quantity);
    }

    void Index()
    {
        _itemsByCode = [];
        foreach (var item in _items)
            _itemsByCode[item.ItemCode] = item;
    }
}

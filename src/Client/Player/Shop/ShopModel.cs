/*
 * Keeps the shops, their items and the master rows that explain them, and links these when a list
 * arrives or a purchase changes an item. SetUpMasters rebuilds everything from one answer;
 * UpdateItem then swaps in the purchased item and signals observers. Two views of the items are
 * kept in step: ShopItems has every item with a master row and a known shop, while the dictionary
 * by shop has only what is displayed, sorted. Both steps read owned quantities from the item
 * model, so it has to be updated first.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>The item shops, as last sent by the server. Their master tables come with the list of shops, not with the others.</summary>
public sealed class ShopModel : BaseModel
{
    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly PlayerDataModel _playerDataModel;

    [Inject]
    readonly Purse _purse;

    /// <summary>
    /// Sent by UpdateItem only; loading a new list with SetUpMasters doesn't send it.
    /// </summary>
    readonly Signal _serverChanged = new();
    /// <summary>
    /// The displayed items by shop code, already filtered and sorted by SortItems.
    /// </summary>
    readonly Dictionary<string, List<ShopItemDTO>> _shopItemDic = new(StringComparer.Ordinal);
    NotPreservationMaster _master = new();
    /// <summary>
    /// By shop item code, then by the row's own code, as is the random table below.
    /// </summary>
    Dictionary<string, Dictionary<string, ShopRewardItemMaster>> _shopRewardItemMasterDic = [];
    Dictionary<string, Dictionary<string, ShopRandomRewardItemMaster>> _shopRandomRewardItemMasterDic = [];
    Dictionary<string, ShopCurrencyMaster[]> _shopCurrencyMasterDic = [];

    /// <summary>In display order.</summary>
    public IReadOnlyList<ShopDTO> Shops { get; private set; } = [];

    /// <summary>All shop items received, whether listed or not.</summary>
    public IReadOnlyList<ShopItemDTO> ShopItems { get; private set; } = [];

    /// <summary>
    /// Rebuilt by SetUpMasters only. A purchase leaves it as it is.
    /// </summary>
    public IReadOnlyList<ShopItemMaster> PaidGemShopItemMasters { get; private set; } = [];
    /// <summary>
    /// Collected anew on each read from the displayed items, so a sold-out item that can be bought
    /// only once isn't among them.
    /// </summary>
    public IReadOnlyList<ShopItemDTO> FreeShopItems => [.. _shopItemDic.Values.SelectMany(static items => items.Where(i => i.IsFree))];
    public bool IsRemainFreeItemShop => FreeShopItems.Any(static item => !item.IsSoldOut);
    public Observable<Unit> ServerChangedObservable => _serverChanged;

    /// <summary>
    /// The order matters. SetShopItemMaster needs the new quantities, the grouped tables and the
    /// finished Shops, so the items come last.
    /// </summary>
    public void SetUpMasters(ShopModelDTO answer)
    {
        _itemModel.UpdateItems(answer.Items);
        _playerDataModel.UpdateGem(answer.Gem);
        // Without master tables, no shop finds its row, and both Shops and ShopItems end up empty.
        _master = answer.Master ?? new();
        _shopRewardItemMasterDic = Group(_master.ShopRewardItemMasters ?? []);
        _shopRandomRewardItemMasterDic = Group(_master.ShopRandomRewardItemMasters ?? []);
        _shopCurrencyMasterDic = (_master.ShopCurrencyMasters ?? [])
            .GroupBy(static row => row.ShopItemCode)
            .ToDictionary(static rows => rows.Key, static rows => rows.ToArray());
        // SetShopMaster both filters and attaches the row, so ShopMaster is set by the time the
        // sort reads it.
        Shops = [.. answer.Shops.Where(SetShopMaster).OrderBy(static shop => shop.ShopMaster.SortOrder)];
        ShopItems = [.. answer.ShopItems.Where(SetShopItemMaster)];
        // Shops that are missing from the new answer must not keep their old items.
        _shopItemDic.Clear();
        foreach (var shop in ShopItems.GroupBy(static item => item.ShopCode))
            _shopItemDic[shop.Key] = SortItems(shop);
        PaidGemShopItemMasters =
        [
            .. ShopItems
                .Where(static item => item.CurrencyItemMaster?.Kind == ItemMaster.ITEM_KIND.PaidGem)
                .Select(static item => item.ShopItemMaster)
                .OfType<ShopItemMaster>(),
        ];
    }

    /// <summary>Updates the stock after a purchase.</summary>
    public void UpdateItem(PurchaseItemDTO answer)
    {
        // Only the first item of the answer is used. If there is none, or it can't be linked to
        // its rows and shop, nothing changes and no signal is sent.
        if (answer.ShopItems is not [var item, ..] || !SetShopItemMaster(item))
            return;
        var items = _shopItemDic.GetValueOrDefault(item.ShopCode) ?? [];
        items.ReplaceOrAdd(item, known => known.Code);
        // Sorting again also removes the item if this purchase used up its only stock.
        _shopItemDic[item.ShopCode] = SortItems(items);
        ShopItems = [.. ShopItems.Select(known => known.Code == item.Code ? item : known)];
        // Sent last, so that observers already read the new item from both views.
        _serverChanged.Send();
    }

    /// <summary>The items that the shop displays, in order.</summary>
    public IReadOnlyList<ShopItemDTO> GetShopItemsByShopCode(string shopCode) => [.. _shopItemDic.GetValueOrDefault(shopCode) ?? []];

    /// <summary>An item as of the last purchase, even if the shop no longer displays it.</summary>
    public ShopItemDTO? GetShopItemByCode(string code) => ShopItems.FirstOrDefault(item => item.Code == code);

    public ShopMaster? GetShopMasterByCode(string shopCode) => _master.ShopMasters?.FirstOrDefault(row => row.Code == shopCode);

    public IReadOnlyList<ShopItemMaster> GetShopItemMastersByShopCode(string shopCode) =>
        [.. (_master.ShopItemMasters ?? []).Where(row => row.ShopCode == shopCode)];

    public ShopItemMaster? GetShopItemMasterByCode(string code) => _master.ShopItemMasters?.FirstOrDefault(row => row.Code == code);

    public ShopRandomItemMaster? GetShopRandomItemMasterByCode(string code) =>
        _master.ShopRandomItemMasters?.FirstOrDefault(row => row.Code == code);

    /// <returns>The contents of a shop item, by row code.</returns>
    public IReadOnlyDictionary<string, ShopRewardItemMaster>? GetShopRewardItemMasterByCode(string code) =>
        _shopRewardItemMasterDic.GetValueOrDefault(code);

    /// <inheritdoc cref="GetShopRewardItemMasterByCode"/>
    public IReadOnlyDictionary<string, ShopRandomRewardItemMaster>? GetShopRandomRewardItemMasterByCode(string code) =>
        _shopRandomRewardItemMasterDic.GetValueOrDefault(code);

    /// <returns>The prices of a shop item, random or not.</returns>
    public IReadOnlyList<ShopCurrencyMaster>? GetShopCurrencyMasterByCode(string code) => _shopCurrencyMasterDic.GetValueOrDefault(code);

    /// <summary>The contents of a shop item, from whichever of the two tables has it.</summary>
    public IReadOnlyList<ShopRewardItemMaster> GetRewards(ShopItemDTO item) =>
        item.IsRandom
            ? [.. GetShopRandomRewardItemMasterByCode(item.Code)?.Values ?? []]
            : [.. GetShopRewardItemMasterByCode(item.Code)?.Values ?? []];

    /// <summary>
    /// Checks the first price only, for a single purchase, and doesn't look at the stock. An item
    /// without a price row can be bought, but a price of 0 or less can't be paid. At a price of
    /// 300, a purse with 300 is enough and one with 299 isn't.
    /// </summary>
    public bool CanBuyItem(ShopItemDTO item) =>
        item.ShopCurrencyMasters is not [var price, ..]
        || (price.ItemAmount > 0 && item.CurrencyItemMaster is { } currency && _purse.GetInventoryItemAmount(currency) >= price.ItemAmount);

    /// <summary>
    /// Rows A/1, A/2 and B/3 become A with 1 and 2, and B with 3. Row codes must be unique within a
    /// shop item, or ToDictionary throws.
    /// </summary>
    static Dictionary<string, Dictionary<string, T>> Group<T>(IEnumerable<T> rows)
        where T : ShopRewardItemMaster =>
        rows.GroupBy(static row => row.ShopItemCode)
            .ToDictionary(static goods => goods.Key, static goods => goods.ToDictionary(static row => row.Code));

    /// <summary>Returns false for a shop without a master row, which has no name to show and is left out.</summary>
    bool SetShopMaster(ShopDTO shop)
    {
        if (GetShopMasterByCode(shop.Code) is not { } master)
            return false;
        shop.SetMaster(master);
        return true;
    }

    /// <returns>False for items missing from the master tables.</returns>
    bool SetShopItemMaster(ShopItemDTO item)
    {
        // Random items have their own table. GetRewards makes the same choice for the contents.
        var master = item.IsRandom ? GetShopRandomItemMasterByCode(item.Code) : GetShopItemMasterByCode(item.Code);
        // An item is also refused if its shop isn't in Shops, for example because the shop has no
        // master row.
        if (master is null || Shops.FirstOrDefault(known => known.Code == item.ShopCode) is not { } shop)
            return false;
        var rewards = GetRewards(item);
        var prices = GetShopCurrencyMasterByCode(item.Code) ?? [];
        // The first price row decides the currency, which is null for an item without prices.
        item.SetUpMasters(
            shop,
            master,
            GetShopRewardItemMasterByCode(item.Code),
            GetShopRandomRewardItemMasterByCode(item.Code),
            prices,
            [.. rewards.Select(row => _itemMasterModel.GetMasterByCode(row.ItemCode)).OfType<ItemMaster>()],
            prices is [var price, ..] ? _itemMasterModel.GetMasterByCode(price.ItemCode) : null
        );
        // One reward that reaches the limit is enough. An item the player doesn't own counts as 0,
        // and the cast to long keeps the sum from overflowing. Owning one less than the limit and
        // getting 1 already counts.
        item.SetIncludedPossessionLimitItem(
            rewards.Any(row =>
                (_itemModel.GetItemByCode(row.ItemCode)?.Quantity ?? 0) + (long)row.ItemAmount >= DefineValue.ITEM_POSSESSION_LIMIT_NUM
            )
        );
        return true;
    }

    /// <summary>Sorts the items. Omits sold-out ones that can be bought only once.</summary>
    static List<ShopItemDTO> SortItems(IEnumerable<ShopItemDTO> items) =>
        [
            .. items
                .Where(static item => !(item is { IsFirstTimeOnly: true, IsSoldOut: true, HasReset: false }))
                .OrderBy(static item => item.Master.SortOrder),
        ];
}

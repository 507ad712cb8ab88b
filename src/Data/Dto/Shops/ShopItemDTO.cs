/*
 * Combines the player's state of one shop item with its table rows, and derives price, limit and
 * reset flags from them. IsRandom decides which pair of row and reward dictionary is in use, so it
 * must have its final value before SetUpMasters stores one of the pairs. After that, Master hides
 * the difference from the other properties, which fail if they are read earlier.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A shop's item, with its current state for the player. Randomly offered items have their own kind of row.</summary>
public sealed class ShopItemDTO : Record
{
    public string Code { get; set; } = "";
    public string ShopCode { get; set; } = "";

    /// <summary>The number of purchases left.</summary>
    public int Stock { get; set; }
    public bool IsHot { get; set; }
    public bool IsNew { get; set; }
    public bool IsRandom { get; set; }

    [JsonPropertyName("expire_at")]
    public string ExpireAtText { get; set; } = "";

    [JsonIgnore]
    public DateTime? ExpireAt { get; private set; }

    public ShopDTO ShopDTO { get; private set; } = null!;

    public ShopItemMaster? ShopItemMaster { get; private set; }

    public ShopRandomItemMaster? ShopRandomItemMaster { get; private set; }

    /// <summary>
    /// Filled for items that aren't random; for the others it stays null and the random dictionary
    /// is used.
    /// </summary>
    public IReadOnlyDictionary<string, ShopRewardItemMaster>? ShopRewardItemMasterDic { get; private set; }

    public IReadOnlyDictionary<string, ShopRandomRewardItemMaster>? ShopRandomRewardItemMasterDic { get; private set; }

    public IReadOnlyList<ShopCurrencyMaster> ShopCurrencyMasters { get; private set; } = [];

    public IReadOnlyList<ItemMaster> RewardItemMasters { get; private set; } = [];

    public ItemMaster? CurrencyItemMaster { get; private set; }

    /// <summary>Whether buying it would take an item to the most that a player can hold.</summary>
    public bool IncludedPossessionLimitItem { get; private set; }

    /// <summary>
    /// Free means no currency rows, or a first row with amount 0. Later rows aren't looked at:
    /// amounts 0, 100 count as free, but 100, 0 don't. Before SetUpMasters the list is empty, so
    /// this is true.
    /// </summary>
    public bool IsFree => ShopCurrencyMasters is [] or [{ ItemAmount: 0 }, ..];
    public bool HasLimit => Master.Stock > 0;
    /// <summary>
    /// Stock is what the player has left, while Master.Stock is the row's limit. With a limit of 5
    /// and 0 left the item is sold out; with a limit of 0 it never is, even though Stock may be 0.
    /// </summary>
    public bool IsSoldOut => HasLimit && Stock == 0;
    public bool IsFirstTimeOnly => ExpireAt is null && HasLimit;
    public bool HasReset => Master.ResetKind != 0;
    public bool IsPack => Master.IsPack;
    /// <summary>
    /// Counts the entries of the dictionary that belongs to the item's kind, which must have been
    /// passed to SetUpMasters.
    /// </summary>
    public int ItemCount => IsRandom ? ShopRandomRewardItemMasterDic!.Count : ShopRewardItemMasterDic!.Count;

    /// <summary>The item's row, from either table.</summary>
    [JsonIgnore]
    public ShopItemMaster Master => IsRandom ? ShopRandomItemMaster! : ShopItemMaster!;

    public override void OnAfterDeserialize() => ExpireAt = ExpireAtText.ToOptionalDateTime();

    public void SetUpMasters(
        ShopDTO shopDTO,
        ShopItemMaster shopItemMaster,
        IReadOnlyDictionary<string, ShopRewardItemMaster>? shopRewardItemMasterDic,
        IReadOnlyDictionary<string, ShopRandomRewardItemMaster>? shopRandomRewardItemMasterDic,
        IReadOnlyList<ShopCurrencyMaster> shopCurrencyMasters,
        IReadOnlyList<ItemMaster> rewardItemMasters,
        ItemMaster? currencyItemMaster
    )
    {
        ShopDTO = shopDTO;
        if (IsRandom)
        {
            // The row must be a ShopRandomItemMaster here. Any other type becomes null without an
            // exception, and the error appears only when Master is used.
            ShopRandomItemMaster = shopItemMaster as ShopRandomItemMaster;
            ShopRandomRewardItemMasterDic = shopRandomRewardItemMasterDic;
        }
        else
        {
            ShopItemMaster = shopItemMaster;
            ShopRewardItemMasterDic = shopRewardItemMasterDic;
        }
        RewardItemMasters = rewardItemMasters;
        ShopCurrencyMasters = shopCurrencyMasters;
        CurrencyItemMaster = currencyItemMaster;
    }

    public void SetIncludedPossessionLimitItem(bool included) => IncludedPossessionLimitItem = included;
}

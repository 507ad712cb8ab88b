using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes rows for items that other classes add for their own content.</summary>
static class ItemRows
{
    /// <param name="means">The code of what the item stands for.</param>
    /// <param name="isShown">Whether it appears in the player's bag. If not, it turns into something at once.</param>
    public static ItemMaster Of(
        string code,
        string name,
        Kind kind,
        string about,
        string means = "",
        int value = 0,
        int rarity = 2,
        bool isShown = true
    ) =>
        new()
        {
            Code = code,
            AssetNameText = code["item_".Length..],
            Name = name,
            Kind = kind,
            KindCode = means,
            KindValue = value,
            Rarity = rarity,
            Category = isShown ? ItemMaster.CATEGORY.Show : ItemMaster.CATEGORY.Hide,
            SortOrder = 2_000 + (int)kind,
            Description = about,
        };
}

using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Calls;

/// <summary>
/// Grants and charges items of every kind. Items that aren't simply counted are granted by the domain that owns them
/// (<see cref="ApiRoutes.Grants"/>). The new state and the gain are added to the answer automatically.
/// </summary>
public static class Goods
{
    /// <summary>How much of an item the player can spend now.</summary>
    public static int Owned(this Call call, string itemCode)
    {
        var items = call.State.Get<ItemsSection>();
        return call.World.Get<ItemMaster>(itemCode).Kind switch
        {
            ItemMaster.ITEM_KIND.FreeGem => items.FreeGems + items.PaidGems,
            ItemMaster.ITEM_KIND.PaidGem => items.PaidGems,
            ItemMaster.ITEM_KIND.Stamina => call.State.Get<PlayerSection>().StaminaAt(call.Moment),
            _ => items.Amounts.GetValueOrDefault(itemCode),
        };
    }

    /// <summary>Whether the player has what an item of this kind stands for.</summary>
    public static bool Owns(this Call call, ItemMaster.ITEM_KIND kind, string code)
    {
        var belongings = call.State.Get<BelongingsSection>();
        return kind switch
        {
            ItemMaster.ITEM_KIND.Unit => call.State.Get<UnitsSection>().Units.Exists(unit => unit.UnitCode == code),
            ItemMaster.ITEM_KIND.Seal => call.State.Get<SealsSection>().Seals.Exists(seal => seal.SealCode == code),
            ItemMaster.ITEM_KIND.Title => belongings.Titles.Contains(code),
            ItemMaster.ITEM_KIND.IconFrame => belongings.IconFrames.Contains(code),
            ItemMaster.ITEM_KIND.ProfileBackground => belongings.ProfileBackgrounds.Contains(code),
            ItemMaster.ITEM_KIND.Logo => belongings.Logos.Contains(code),
            ItemMaster.ITEM_KIND.HomeBackground => belongings.HomeBackgrounds.Contains(code),
            ItemMaster.ITEM_KIND.Stamp => belongings.Stamps.Contains(code),
            _ => false,
        };
    }

    /// <summary>Whether some of the amount would be lost because of the limit on stamina. Other items have no limit.</summary>
    public static bool WastesStamina(this Call call, string itemCode, long amount) =>
        call.World.Get<ItemMaster>(itemCode).Kind == ItemMaster.ITEM_KIND.Stamina && call.Owned(itemCode) + amount > GameRules.MaxStamina;

    /// <summary>Takes the amount, or refuses the call.</summary>
    public static void Charge(this Call call, string itemCode, long amount)
    {
        if (amount == 0)
            return;
        if (amount < 0)
            throw new ArgumentOutOfRangeException(nameof(amount));
        var item = call.World.Get<ItemMaster>(itemCode);
        if (call.Owned(itemCode) < amount)
            throw new Refusal($"{item.Name}が足りません。", "確認");
        var items = call.State.Get<ItemsSection>();
        var taken = (int)amount;
        switch (item.Kind)
        {
            case ItemMaster.ITEM_KIND.FreeGem:
                var free = Math.Min(items.FreeGems, taken);
                items.FreeGems -= free;
                items.PaidGems -= taken - free;
                call.Touch("gem");
                break;
            case ItemMaster.ITEM_KIND.PaidGem:
                items.PaidGems -= taken;
                call.Touch("gem");
                break;
            case ItemMaster.ITEM_KIND.Stamina:
                call.State.Get<PlayerSection>().AddStamina(-taken, call.Moment);
                break;
            default:
                items.Amounts[itemCode] -= taken;
                call.ItemChanged(itemCode);
                break;
        }
    }

    /// <summary>Takes gems, free ones first.</summary>
    public static void ChargeGems(this Call call, long amount) => call.Charge(Content.Codes.FreeGem, amount);

    /// <summary>
    /// Grants an item and reports it once: gems, stamina and decorations in their own parts of the answer, everything else as an icon in
    /// "r.icon_result". An item that brought nothing isn't reported.
    /// </summary>
    /// <param name="orderedAt">Null for now.</param>
    public static void Grant(this Call call, string itemCode, int amount, DateTimeOffset? orderedAt = null)
    {
        var item = ItemToGrant(call, itemCode);
        // A single icon can't show that only some of its units were duplicates.
        foreach (var part in item.IsUnit ? Enumerable.Repeat(1, amount) : [amount])
            if (
                Give(new Gift(call, item, part) { OrderedAt = orderedAt ?? call.Moment }) is { IsToldApart: false, Icon.Quantity: > 0 } gift
            )
                call.Shown.Add(new RewardItem2DTO(gift.Icon));
    }

    /// <summary>Grants an item for a caller that shows the gift's icon itself, as a drop, a draw or an exchange.</summary>
    public static Gift GrantQuietly(this Call call, string itemCode, int amount) =>
        Give(new Gift(call, ItemToGrant(call, itemCode), amount) { IsQuiet = true });

    static ItemMaster ItemToGrant(Call call, string itemCode) =>
        call.World.Find<ItemMaster>(itemCode) ?? throw new InvalidOperationException($"No item {itemCode} to grant.");

    static Gift Give(Gift gift)
    {
        (gift.Call.GrantOf(gift.Item.Kind) ?? Count)(gift);
        return gift;
    }

    /// <summary>Adds the item's new total to the answer.</summary>
    public static void ItemChanged(this Call call, string itemCode)
    {
        var items = call.User.List("items");
        var known = items.Cast<ItemDTO>().FirstOrDefault(item => item.ItemCode == itemCode);
        if (known == null)
            items.Add(known = new ItemDTO { ItemCode = itemCode });
        known.Quantity = call.State.Get<ItemsSection>().Amounts.GetValueOrDefault(itemCode);
    }

    static void Count(Gift gift)
    {
        var call = gift.Call;
        var amounts = call.State.Get<ItemsSection>().Amounts;
        gift.Icon.IsNew = !amounts.TryGetValue(gift.Item.Code, out var owned);
        var limit = gift.Item.LimitQuantity > 0 ? gift.Item.LimitQuantity : Data.DefineValue.ITEM_POSSESSION_LIMIT_NUM;
        amounts[gift.Item.Code] = (int)Math.Min((long)owned + gift.Amount, Math.Max(limit, owned));
        gift.Took(amounts[gift.Item.Code] - owned);
        call.ItemChanged(gift.Item.Code);
        call.Happened(MissionEnum.KIND.EventItem, gift.Amount, gift.Item.Code);

        var gained = call.Reward.List("items");
        var line = gained.Cast<ItemDTO>().FirstOrDefault(item => item.ItemCode == gift.Item.Code);
        if (line == null)
            gained.Add(line = new ItemDTO { ItemCode = gift.Item.Code });
        line.Quantity += gift.Icon.Quantity;
    }
}

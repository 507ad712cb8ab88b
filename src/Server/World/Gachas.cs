using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Gachas: what a draw costs, and what it brings.</summary>
static class Gachas
{
    /// <summary>Whether the player can see it now. The tutorial's gacha is only for the tutorial.</summary>
    public static bool IsOpen(this Call call, GachaMaster gacha) =>
        call.Moment.IsWithin(gacha.BeginningAtText, gacha.EndAtText)
        && (gacha.Kind != (int)GachaMaster.KIND.Tutorial || call.State.Get<PlayerSection>().FinishedTutorialAt == null);

    /// <summary>The player's records of the gachas in their present periods.</summary>
    public static IEnumerable<GachaDTO> Drawn(this Call call) =>
        call
            .World.Rows<GachaMaster>()
            .Where(gacha => call.State.Get<GachasSection>().Draws[gacha.Code, gacha.BeginningAtText] != null)
            .Select(call.RecordOf);

    /// <summary>The record of the gacha's present period, with today's counts. It is created if it is missing.</summary>
    public static GachaDTO RecordOf(this Call call, GachaMaster gacha)
    {
        var record = call.State.Get<GachasSection>().Draws[gacha.Code, gacha.BeginningAtText] ??= new()
        {
            Id = gacha.Id,
            PlayerId = call.State.ID,
            GachaCode = gacha.Code,
        };
        record.DailyCount = call.Tallies[gacha.Code, call.Today];
        // Clients decide by this date whether the first draw's price applies.
        var isPaid = call
            .World.Of<GachaButtonMaster>(row => row.GachaCode, gacha.Code)
            .Any(button => button.FirstRequires.Count > 0 && !call.IsDiscounted(button));
        record.LastDiscountPickedAtText = isPaid ? call.Moment.Text() : "";
        return record;
    }

    /// <summary>Whether the first draw's price applies, as it does while the button has free draws left.</summary>
    public static bool IsDiscounted(this Call call, GachaButtonMaster button) =>
        call.Tallies[GachasSection.FirstDrawOf(button.GachaCode), TimeOf(call, button)] < GachaContent.FreeDrawsOf(button.Code);

    static string TimeOf(Call call, GachaButtonMaster button) =>
        button.LastReset(call.Moment.DateTime) is { } reset
            ? new DateTimeOffset(reset, GameTime.Offset).Text()
            : call.World.Get<GachaMaster>(button.GachaCode).BeginningAtText;

    /// <summary>Takes the first price that the player can afford, the most important first. A button without a price is free.</summary>
    public static void Pay(this Call call, GachaButtonMaster button)
    {
        var isDiscounted = call.IsDiscounted(button);
        if (isDiscounted)
            call.Tallies[GachasSection.FirstDrawOf(button.GachaCode), TimeOf(call, button)]++;
        var prices = isDiscounted ? button.FirstRequires : [.. button.Requires.OrderByDescending(price => price.Priority)];
        var price = prices.FirstOrDefault(price => call.Owned(price.ItemCode) >= price.ItemAmount) ?? prices.LastOrDefault();
        if (price != null)
            call.Charge(price.ItemCode, price.ItemAmount);
    }

    /// <summary>Draws the button's items, each from the pool of its group.</summary>
    public static List<GachaItemMaster> Draw(this Call call, GachaButtonMaster button)
    {
        var drawn = new List<GachaItemMaster>();
        foreach (var pick in call.World.Of<GachaPickMaster>(row => row.GachaButtonCode, button.Code))
        {
            var pool = call.World.Of<GachaItemMaster>(row => row.GroupCode, pick.GachaItemGroupCode);
            var total = pool.Sum(item => item.Weight);
            for (var i = 0; i < pick.Count; i++)
            {
                var lot = call.Random.Next(total);
                drawn.Add(pool.First(item => (lot -= item.Weight) < 0));
            }
        }

        return drawn;
    }

    /// <summary>Grants what was drawn or chosen. Of each entry, the first item is the main icon, and a hero's seal the second.</summary>
    /// <param name="bonus">Items on top of all entries.</param>
    public static GachaResultDTO Result(
        this Call call,
        GachaMaster gacha,
        IEnumerable<(IReadOnlyList<ItemAmountMaster> Rewards, bool IsPickUp)> entries,
        IEnumerable<ItemAmountMaster> bonus
    )
    {
        var (picks, extras, history) = (new List<RewardItem2DTO>(), new List<ItemDTO>(), call.State.Get<GachasSection>().History);
        var won = new List<ItemAmountMaster>();
        foreach (var (rewards, isPickUp) in entries)
        {
            won.Add(rewards[0]);
            var pick = new RewardItem2DTO(call.GrantQuietly(rewards[0].ItemCode, rewards[0].ItemAmount).Icon);
            pick.IsPickup = isPickUp;
            pick.Index = picks.Count;
            picks.Add(pick);
            history.Insert(0, Line(call, gacha, pick.MainIcon));
            foreach (var other in rewards.Skip(1))
                if (pick.SubIcon is null && call.World.Get<ItemMaster>(other.ItemCode).IsSeal)
                    history.Insert(0, Line(call, gacha, pick.SubIcon = call.GrantQuietly(other.ItemCode, other.ItemAmount).Icon));
                else
                    GiveExtra(other);
        }
        foreach (var extra in bonus)
            GiveExtra(extra);

        if (history.Count > GachasSection.HistoryKept)
            history.RemoveRange(GachasSection.HistoryKept, history.Count - GachasSection.HistoryKept);
        return new GachaResultDTO
        {
            Picks = picks,
            ExtendItems = extras,
            LabelAssetName = LotGrade.Of(gacha.Code, won)?.Label ?? Path.GetFileNameWithoutExtension(gacha.AssetName),
        };

        void GiveExtra(ItemAmountMaster extra)
        {
            if (!call.WastesStamina(extra.ItemCode, extra.ItemAmount))
                call.GrantQuietly(extra.ItemCode, extra.ItemAmount);
            else
                call.Send(extra.ItemCode, extra.ItemAmount, "いっぱいで持ちきれなかったガチャのおまけです。");
            extras.Add(new ItemDTO { ItemCode = extra.ItemCode, Quantity = extra.ItemAmount });
        }
    }

    static GachaLogDTO Line(Call call, GachaMaster gacha, RewardItemPartDTO icon) =>
        new()
        {
            GachaCode = gacha.Code,
            GachaName = gacha.Name,
            ItemCode = icon.ItemCode,
            UnitCode = icon.UnitCode,
            SealCode = icon.SealCode,
            Quantity = icon.Quantity,
            ExchangeItemCode = icon.ExchangeItems.FirstOrDefault()?.ItemCode ?? "",
            ExchangeItemAmount = icon.ExchangeItems.FirstOrDefault()?.ItemAmount ?? 0,
            CreatedAtText = call.Moment.Text(),
        };
}

/*
 * Keeps the player's seals: hands them out, levels them up, breaks their limits and marks
 * favourites. Requests that change a seal find it through Owned, which returns the object in the
 * player's state, so the methods edit that object directly and finish with Answer. LevelUp and
 * LimitBreak check the target first and pay before they store it. Grant handles seals that arrive
 * as gifts and turns further copies into pieces or coins, depending on how many limit breaks the
 * seal still has ahead.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The player's seals and how they grow.</summary>
sealed class SealsApi : IApi
{
    const string TooFar = "これ以上は強化できません。";

    public void Map(ApiRoutes routes)
    {
        routes.UserList("seals", call => call.State.Get<SealsSection>().Seals);
        routes.Grants(ItemMaster.ITEM_KIND.Seal, Grant);
        routes.NewPlayer(call =>
        {
            foreach (var sticker in LessonContent.FirstStickers)
                call.Grant(Codes.ItemOf(Codes.Seal(sticker)), 1);
        });
        routes.Get("seals", call => call.AnswerWhole("u.seals"));
        routes.Post("seals/level_up", LevelUp);
        routes.Post("seals/limit_break", LimitBreak);
        routes.Post("seals/update_favorite", UpdateFavorite);
    }

    static object UpdateFavorite(Call call)
    {
        // No wanted value is read from the request, so sending it twice restores the old state.
        var seal = Owned(call);
        seal.IsFavorite = !seal.IsFavorite;
        return Answer(call, seal);
    }

    /// <summary>Each level costs what the row of the level before says. The limit breaks set the highest level.</summary>
    static object LevelUp(Call call)
    {
        var (seal, world) = (Owned(call), call.World);
        var target = seal.Level + call.Count("add_level", 1000);
        // Two limits apply: the seal's present limit break count caps the level, and the level
        // table must have a row for the target.
        var breaks = world.Of<SealLimitBreakStatusMaster>(row => row.SealCode, seal.SealCode);
        Refusal.Unless(target <= breaks.First(row => row.LimitBreakCount == seal.LimitBreakCount).MaxLevel, TooFar);
        var levels = world.Of<SealLevelStatusMaster>(row => row.SealCode, seal.SealCode);
        Refusal.Unless(levels.Any(row => row.Level == target), TooFar);

        // From level 3 to 5 this charges the rows of levels 3 and 4, while the rewards below come
        // from rows 4 and 5.
        foreach (var row in levels.Between(row => row.Level, seal.Level, target))
            Pay(call, world.Of<SealLevelRequiredItemMaster>(item => item.SealLevelStatusCode, row.Code));
        foreach (var row in levels.Where(row => row.Level > seal.Level && row.Level <= target))
        foreach (var reward in world.Of<SealLevelRewardItemMaster>(item => item.SealLevelStatusCode, row.Code))
            call.Grant(reward.ItemCode, reward.ItemAmount);
        // Must come before the level is stored, since the number of levels gained is worked out
        // from the old one.
        call.Happened(MissionEnum.KIND.SealLevelUp, target - seal.Level, seal.SealCode);
        seal.Level = target;
        return Answer(call, seal);
    }

    static object LimitBreak(Call call)
    {
        var (seal, world) = (Owned(call), call.World);
        var target = seal.LimitBreakCount + call.Count("add_count", 1000);
        var breaks = world.Of<SealLimitBreakStatusMaster>(row => row.SealCode, seal.SealCode);
        Refusal.Unless(breaks.Any(row => row.LimitBreakCount == target), TooFar);

        // As with levels, the row of the present count holds the price of the next: going from 1
        // to 3 pays rows 1 and 2.
        foreach (var row in breaks.Between(row => row.LimitBreakCount, seal.LimitBreakCount, target))
            Pay(call, world.Of<SealLimitBreakRequiredItemMaster>(item => item.SealLimitBreakStatusCode, row.Code));
        seal.LimitBreakCount = target;
        Albums.RenewSupport(call);
        return Answer(call, seal);
    }

    static void Pay(Call call, IEnumerable<ItemAmountMaster> costs)
    {
        foreach (var cost in costs)
            call.Charge(cost.ItemCode, cost.ItemAmount);
    }

    static Envelope Answer(Call call, SealDTO seal)
    {
        call.User.First("seals", seal);
        return call.Answer("u.seals u.items r.seals r.stamps");
    }

    static SealDTO Owned(Call call)
    {
        var code = call.Text("seal_code");
        var seal = call.State.Get<SealsSection>().Seals.Find(seal => seal.SealCode == code);
        Refusal.Unless(seal != null, "そのシールは見つかりません。");
        return seal;
    }

    /// <summary>A player has each seal once. Further copies become pieces for its limit breaks, and coins once there are enough.</summary>
    static void Grant(Gift gift)
    {
        var call = gift.Call;
        var seals = call.State.Get<SealsSection>().Seals;
        var code = gift.Item.KindCode;
        gift.Icon.ItemCode = "";
        gift.Icon.SealCode = code;
        var copies = gift.Amount;
        // A first copy becomes the seal itself at level 1 and is taken off the count; the code
        // below deals with what is left.
        if (seals.All(seal => seal.SealCode != code))
        {
            var seal = new SealDTO
            {
                Id = call.State.NextSealID(),
                CollectionBookId = call.State.ID,
                SealCode = code,
                Level = 1,
            };
            seals.Add(seal);
            call.User.Changed("seals", seal);
            call.Reward.Changed("seals", seal);
            gift.Icon.IsNew = true;
            copies--;
        }

        var piece = Codes.PieceOf(code);
        var breaks = seals.First(seal => seal.SealCode == code).LimitBreakCount;
        // How many more copies the seal can use. Supposing a maximum of 5, one break done and 2
        // pieces held, 2 are wanted: of three further copies, two become pieces with 4 and 5 on
        // the icon, and the third becomes coins with 6.
        var wanted = StickerContent.MaxLimitBreak - breaks - call.State.Get<ItemsSection>().Amounts.GetValueOrDefault(piece);
        for (; copies > 0; copies--, wanted--)
        {
            // The limit break that this copy allows. For a spare copy, it is beyond the last one.
            gift.Icon.LimitBreakCount = StickerContent.MaxLimitBreak + 1 - Math.Max(0, wanted);
            if (wanted > 0)
                gift.Exchange(piece, 1);
            else
                gift.Exchange(Codes.SealCoin, StickerContent.CoinsForSpare(gift.Item.Rarity));
        }
    }
}

/*
 * Defines what happens when a player is given gems, stamina, experience or a belonging, and how
 * these goods are read for the client. Each grant handler changes the player's stored section and
 * then reports the change in the reward, the player's data or both. Experience leads on to stamina
 * through AddStamina, which stamina gifts use too. The belongings differ only in list, record and
 * place of the report, so Belonging registers them all.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Api;

/// <summary>The goods that nearly every call touches: gems, items, stamina, experience and belongings.</summary>
sealed class GoodsApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("gem", Gems);
        routes.UserList("items", Items);
        routes.Grants(Kind.FreeGem, gift => GrantGems(gift, free: gift.Amount, paid: 0));
        routes.Grants(Kind.PaidGem, gift => GrantGems(gift, free: 0, paid: gift.Amount));
        routes.Grants(Kind.Stamina, GrantStamina);
        routes.Grants(Kind.PlayerExp, GrantExp);

        Belonging(routes, Kind.Title, "titles", true, has => has.Titles, code => new TitleDTO { ID = 1, TitleCode = code });
        // The id comes from the last four characters of the code, which must be digits or the
        // parse throws: a code ending in 0012 gets id 12.
        Belonging(
            routes,
            Kind.IconFrame,
            "icon_frames",
            true,
            has => has.IconFrames,
            // Clients list the highest id first, and the finer frames have the higher numbers.
            code => new IconFrameDTO
            {
                ID = long.Parse(code[^4..], System.Globalization.CultureInfo.InvariantCulture),
                IconFrameCode = code,
            }
        );
        Belonging(
            routes,
            Kind.ProfileBackground,
            "profile_backgrounds",
            false,
            has => has.ProfileBackgrounds,
            code => new ProfileBackgroundDTO { ProfileBackgroundCode = code }
        );
        Belonging(routes, Kind.Logo, "logos", false, has => has.Logos, code => new LogoDTO { LogoCode = code });
        Belonging(
            routes,
            Kind.HomeBackground,
            "home_backgrounds",
            false,
            has => has.HomeBackgrounds,
            code => new HomeBackgroundDTO { Id = 1, HomeBackgroundCode = code }
        );
    }

    static object Gems(Call call)
    {
        var items = call.State.Get<ItemsSection>();
        return new GemDTO { Free = items.FreeGems, Paid = items.PaidGems };
    }

    static IEnumerable<object> Items(Call call) =>
        call.State.Get<ItemsSection>().Amounts.Select(item => new ItemDTO { ItemCode = item.Key, Quantity = item.Value });

    /// <summary>
    /// A quiet gift still changes the balance and touches "gem", but leaves the reward alone.
    /// Otherwise the gain is added to the reward, so several gifts in one call sum up.
    /// </summary>
    static void GrantGems(Gift gift, int free, int paid)
    {
        var items = gift.Call.State.Get<ItemsSection>();
        items.FreeGems += free;
        items.PaidGems += paid;
        gift.Call.Touch("gem");
        if (gift.IsQuiet)
            return;
        gift.IsToldApart = true;
        gift.Call.Reward.Gem().Free += free;
        gift.Call.Reward.Gem().Paid += paid;
    }

    static void GrantStamina(Gift gift)
    {
        // Only the part that fitted is taken, and the reward below shows that amount instead of
        // the one offered.
        gift.Took(AddStamina(gift.Call, gift.Amount));
        if (gift.IsQuiet)
            return;
        gift.IsToldApart = true;
        var gain = gift.Call.Reward.Player();
        gain.Stamina += gift.Icon.Quantity;
        // If an answer has no other rewards, clients list the gain of the player that it names.
        if (gain.Stamina > 0)
            gain.Id = gift.Call.State.ID;
    }

    /// <returns>The amount that there was room for.</returns>
    static int AddStamina(Call call, int amount)
    {
        // The gain is measured, not assumed: if a gift of 10 lifts stamina from 95 to 100, the
        // result is 5. Both readings use the same moment, so recovery over time doesn't count as
        // part of the gift.
        var player = call.State.Get<PlayerSection>();
        var before = player.StaminaAt(call.Moment);
        player.AddStamina(amount, call.Moment);
        return player.StaminaAt(call.Moment) - before;
    }

    /// <summary>Adds experience, which starts from 0 on each level. A new level refreshes the player with stamina.</summary>
    static void GrantExp(Gift gift)
    {
        var (call, player, gain) = (gift.Call, gift.Call.State.Get<PlayerSection>(), gift.Call.Reward.Player());
        var levels = call.World.Rows<PlayerLevelStatusMaster>();
        gain.Exp += gift.Amount;
        player.Exp += gift.Amount;
        // Row N - 1 holds the experience that level N needs, so the rows must run from level 1
        // without gaps. One gift may raise several levels: if levels 1 and 2 need 100 and 150, 270
        // experience leads to level 3 with 20 left. At the last level the loop stops and
        // experience just adds up.
        while (player.Level < levels[^1].Level && player.Exp >= levels[player.Level - 1].Exp)
        {
            player.Exp -= levels[player.Level - 1].Exp;
            player.Level++;
            gain.Level++;
            // Adds only the stamina that there was room for, once for each level gained.
            gain.Stamina += AddStamina(call, GameRules.StaminaByLevelUp);
        }

        call.Touch("player");
    }

    /// <summary>Registers a kind of belongings. Clients take some kinds from the reward, others from the player's data.</summary>
    static void Belonging(
        ApiRoutes routes,
        Kind kind,
        string part,
        bool showsInReward,
        Func<BelongingsSection, List<string>> owned,
        Func<string, object> record
    )
    {
        // The owned function must return the stored list itself, because the grant below adds to
        // it.
        routes.UserList(part, call => owned(call.State.Get<BelongingsSection>()).Select(record));
        routes.Grants(kind, gift =>
        {
            // A belonging is reported only if AddTo returns true.
            if (gift.AddTo(owned(gift.Call.State.Get<BelongingsSection>())))
                (showsInReward ? gift.Call.Reward : gift.Call.User).Changed(part, record(gift.Item.KindCode));
        });
    }
}

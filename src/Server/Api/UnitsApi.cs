using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The player's units.</summary>
sealed class UnitsApi : IApi
{
    /// <summary>How many memories a second copy of a unit turns into, for each star of its birth.</summary>
    const int PiecesByStar = 10;

    static readonly int[] _firstHeroes = [1, 2, 3, 4];

    public void Map(ApiRoutes routes)
    {
        routes.UserList("units", call => call.State.Get<UnitsSection>().Units);
        routes.Grants(ItemMaster.ITEM_KIND.Unit, Grant);
        routes.NewPlayer(call =>
        {
            foreach (var hero in _firstHeroes)
                call.Grant(Codes.ItemOf(Codes.Unit(hero)), 1);
        });
        routes.Get("units", call => call.AnswerWhole("u.units u.collection_book"));
    }

    /// <summary>A player has each unit once; further copies become pieces that it grows with.</summary>
    static void Grant(Gift gift)
    {
        var call = gift.Call;
        var units = call.State.Get<UnitsSection>().Units;
        var code = gift.Item.KindCode;
        gift.Icon.ItemCode = "";
        gift.Icon.UnitCode = code;
        var copies = gift.Amount;
        if (units.All(unit => unit.UnitCode != code))
        {
            var unit = UnitRules.Create(call.World, units.Count + 1, call.State.ID, code);
            units.Add(unit);
            call.User.Changed("units", unit);
            call.Reward.Changed("units", unit);
            call.Happened(MissionEnum.KIND.UnitCount, code: code);
            gift.Icon.IsNew = true;
            copies--;
        }

        if (copies > 0)
            gift.Exchange(Codes.PieceOf(code), copies * PiecesByStar * Math.Max(1, gift.Item.Rarity));
    }
}

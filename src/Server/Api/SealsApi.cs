using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The player's seals.</summary>
sealed class SealsApi : IApi
{
    static readonly int[] _firstStickers = [1, 5, 10, 15, 17];

    public void Map(ApiRoutes routes)
    {
        routes.UserList("seals", call => call.State.Get<SealsSection>().Seals);
        routes.Grants(ItemMaster.ITEM_KIND.Seal, Grant);
        routes.NewPlayer(call =>
        {
            foreach (var sticker in _firstStickers)
                call.Grant(Codes.ItemOf(Codes.Seal(sticker)), 1);
        });
        routes.Get("seals", call => call.AnswerWhole("u.seals"));
    }

    /// <summary>A player has each seal once; further copies are layers for its limit breaks.</summary>
    static void Grant(Gift gift)
    {
        var call = gift.Call;
        var seals = call.State.Get<SealsSection>().Seals;
        var code = gift.Item.KindCode;
        gift.Icon.ItemCode = "";
        gift.Icon.SealCode = code;
        var copies = gift.Amount;
        if (seals.All(seal => seal.SealCode != code))
        {
            var seal = new SealDTO
            {
                Id = seals.Count + 1,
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

        if (copies > 0)
            gift.Exchange(Codes.PieceOf(code), copies);
    }
}

using Tarvo.Server.Calls;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Emblems on players' cards. Points lead from one to the next.</summary>
static class Emblems
{
    public static void AddEmblemPoints(this Call call, int amount)
    {
        call.State.Get<ProfileSection>().Emblem.Point += amount;
        call.OfferEmblem();
        call.Touch("emblem_point");
    }

    /// <summary>Offers the highest emblem that the player has enough points for, unless the player's own is as high.</summary>
    public static void OfferEmblem(this Call call)
    {
        var emblem = call.State.Get<ProfileSection>().Emblem;
        var current = call.World.Find<EmblemMaster>(emblem.CurrentEmblemCode)?.RequiredPoint ?? -1;
        var best = call
            .World.Rows<EmblemMaster>()
            .Where(row => row.RequiredPoint <= emblem.Point && row.RequiredPoint > current)
            .MaxBy(row => row.RequiredPoint);
        emblem.ObtainableEmblemCode = best?.Code ?? "";
    }
}

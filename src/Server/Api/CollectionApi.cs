/*
 * Keeps the seal album of each player: gifts of the collection kinds add to its bonuses, and Open
 * brings it up to date and shows it. A new player's book gets its ID and first level here, before
 * gifts or Open work on the same CollectionSection.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;

namespace Tarvo.Server.Api;

/// <summary>The seal album: its level, and its bonuses for all units. They are recalculated when the player opens it.</summary>
sealed class CollectionApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("collection_book", call => call.State.Get<CollectionSection>().Book);
        // Relies on the kinds between these two being consecutive collection kinds. The handler
        // reads the kind from the gift, because the loop variable is shared by all handlers and
        // has moved on when they run.
        for (var kind = Kind.CollectionHp; kind <= Kind.CollectionCriticalDamageRatio; kind++)
            routes.Grants(kind, gift =>
            {
                Albums.Add(gift.Call.State.Get<CollectionSection>().Book, gift.Item.Kind, gift.Amount);
                gift.Call.Touch("collection_book");
            });
        routes.NewPlayer(call =>
        {
            var book = call.State.Get<CollectionSection>().Book;
            book.Id = book.PlayerId = call.State.ID;
            book.Level = 1;
            // Takes the first row as the starting level, so the table must not be empty.
            book.CollectionLevelCode = call.World.Rows<CollectionLevelMaster>()[0].Code;
        });
        routes.Post("collection_book", Open);
    }

    static object Open(Call call)
    {
        // Renewing comes first, so that the missions and the book in the answer follow the
        // recalculated album.
        Albums.Renew(call);
        call.CountMissions();
        call.User.Set(
            "missions",
            Missions
                .Known(call)
                .Where(mission =>
                    call.World.Find<MissionMaster>(mission.MissionCode) is { } row
                    && call.World.Find<MissionCategoryMaster>(row.CategoryCode)!.Kind == MissionEnum.CATEGORY_KIND.Collection
                )
        );
        call.Reward.Set("collection_book", call.State.Get<CollectionSection>().Book);
        return call.RewardAnswer("u.missions r.collection_book");
    }
}

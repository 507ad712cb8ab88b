using Tarvo.Server.State;

namespace Tarvo.Server.Api;

/// <summary>The seal album: its level and what it gives to every unit.</summary>
sealed class CollectionApi : IApi
{
    public void Map(ApiRoutes routes)
    {
        routes.UserRecord("collection_book", call => call.State.Get<CollectionSection>().Book);
        routes.NewPlayer(call =>
        {
            var book = call.State.Get<CollectionSection>().Book;
            book.Id = book.PlayerId = call.State.ID;
            book.Level = 1;
            book.CollectionLevelCode = call.World.Rows<CollectionLevelMaster>()[0].Code;
        });
    }
}

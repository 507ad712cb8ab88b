namespace Tarvo.Model;

/// <summary>The server's call that works out the seal album. The overlay stays up after it: its caller has more to do.</summary>
public sealed class CollectionBookProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<CollectionBookDTOs> Get() =>
        PostJson<CollectionBookDTOs>("/api/v2/collection_book", cancelAutoHideLoadingFlag: true).OrThrow();
}

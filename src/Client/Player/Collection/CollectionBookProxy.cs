namespace Tarvo.Model;

/// <summary>The server's call that evaluates the seal album. The loading overlay stays open, since the caller has more to do.</summary>
public sealed class CollectionBookProxy(BaseModel caller) : BaseProxy(caller)
{
    public Task<CollectionBookDTOs> Get() =>
        PostJson<CollectionBookDTOs>("/api/v2/collection_book", cancelAutoHideLoadingFlag: true).OrThrow();
}

namespace Tarvo.Model.Home;

/// <summary>Caches the banners' pictures by their URLs, for one visit to the home screen.</summary>
public sealed class BannerModel
{
    /// <summary>On a slow connection, more downloads at once would make the player's calls to the server time out.</summary>
    const int MostAtOnce = 2;

    readonly Dictionary<string, Sprite?> _loadBannerDic = new(StringComparer.Ordinal);
    int _fetching;

    public Sprite? GetBanner(string url) => _loadBannerDic.GetValueOrDefault(url) is { Texture.IsGone: false } banner ? banner : null;

    /// <summary>Waits until a picture may be downloaded. Disposing the result lets the next one start.</summary>
    public async Task<IDisposable> Turn(CancellationToken token)
    {
        await Wait.While(() => _fetching >= MostAtOnce, token);
        _fetching++;
        return Disposable.Create(this, static banners => banners._fetching--);
    }

    public void SetBanner(string url, Sprite? sprite) => _loadBannerDic[url] = sprite;
}

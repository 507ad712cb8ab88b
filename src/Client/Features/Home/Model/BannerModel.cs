namespace Tarvo.Model.Home;

/// <summary>Pictures of banners, by address, for the run of one home screen.</summary>
public sealed class BannerModel
{
    /// <summary>On a slow line, all at once would leave so little of it to the player's calls that these run out of time.</summary>
    const int MostAtOnce = 2;

    readonly Dictionary<string, Sprite?> _loadBannerDic = new(StringComparer.Ordinal);
    int _fetching;

    public Sprite? GetBanner(string url) => _loadBannerDic.GetValueOrDefault(url) is { Texture.IsGone: false } banner ? banner : null;

    /// <summary>Waits until a picture may be fetched; disposing it lets the next one begin.</summary>
    public async Task<IDisposable> Turn(CancellationToken token)
    {
        await Wait.While(() => _fetching >= MostAtOnce, token);
        _fetching++;
        return Disposable.Create(this, static banners => banners._fetching--);
    }

    public void SetBanner(string url, Sprite? sprite) => _loadBannerDic[url] = sprite;
}

namespace Tarvo.Model.Home;

/// <summary>Pictures of banners, by address, for the run of one home screen.</summary>
public sealed class BannerModel
{
    /// <summary>On a slow line, all at once would leave so little of it to the player's calls that these run out of time.</summary>
    const int MostAtOnce = 2;

    readonly Dictionary<string, Sprite?> _loadBannerDic = new(StringComparer.Ordinal);
    readonly SemaphoreSlim _turns = new(MostAtOnce);

    public Sprite? GetBanner(string url) => _loadBannerDic.GetValueOrDefault(url) is { Texture.IsGone: false } banner ? banner : null;

    /// <summary>Waits until a picture may be fetched; disposing it lets the next one begin.</summary>
    public async Task<IDisposable> Turn(CancellationToken token)
    {
        await _turns.WaitAsync(token);
        return Disposable.Create(_turns, static turns => turns.Release());
    }

    public void SetBanner(string url, Sprite? sprite) => _loadBannerDic[url] = sprite;
}

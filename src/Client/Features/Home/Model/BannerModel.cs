namespace Tarvo.Model.Home;

/// <summary>Pictures of banners, by address, for the run of one home screen.</summary>
public sealed class BannerModel
{
    readonly Dictionary<string, Sprite?> _loadBannerDic = new(StringComparer.Ordinal);

    public Sprite? GetBanner(string url) => _loadBannerDic.GetValueOrDefault(url) is { Texture.IsGone: false } banner ? banner : null;

    public void SetBanner(string url, Sprite? sprite) => _loadBannerDic[url] = sprite;
}

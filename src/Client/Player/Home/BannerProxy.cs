using Mirel.Engine;
using SkiaSharp;
using static Tarvo.Model.ServerConfigModel;

namespace Tarvo.Model;

/// <summary>Fetches the pictures of banners, which lie anywhere on the web.</summary>
public sealed class BannerProxy(BaseModel caller)
{
    /// <returns>Nothing when there is no picture to be had.</returns>
    public async Task<Sprite?> GetSprite(string url)
    {
        var sprite = await Download(url);
        caller.ServerConfig.SetResponseData(sprite is null ? RESPONSE_STATUS_KIND.BASE_ERROR : RESPONSE_STATUS_KIND.SUCCESS, "", "", url);
        return sprite;
    }

    static async Task<Sprite?> Download(string url)
    {
        if (!Device.IsWebAddress(url))
        {
            Log.Error("A banner's picture has no web address.");
            return null;
        }
        using var call = HttpCall.Get(url);
        var outcome = await call.Send();
        var image = outcome.IsSuccess ? SKImage.FromEncodedData(outcome.Body) : null;
        if (image is null)
        {
            Log.Error(outcome.IsSuccess ? "A banner is no picture." : outcome.Error);
            return null;
        }
        return new Sprite(new Texture(image, url), ownsTexture: true) { Pivot = new(0, 0) };
    }
}

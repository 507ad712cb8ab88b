using Mirel.Engine;
using SkiaSharp;

namespace Tarvo.Model;

/// <summary>
/// Fetches the pictures of banners, which lie anywhere on the web. They are no calls to the game's server, so they leave its status
/// alone: a missing picture must not end the session.
/// </summary>
public static class BannerProxy
{
    /// <returns>Nothing when there is no picture to be had.</returns>
    public static async Task<Sprite?> GetSprite(string url)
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

using Tarvo.Core;

namespace Tarvo.Model;

/// <summary>
/// Fetches the pictures of banners, which lie anywhere on the web. They are no calls to the game's server, so they leave its status
/// alone: a missing picture must not end the session.
/// </summary>
public static class BannerProxy
{
    /// <returns>Nothing when there is no picture to be had.</returns>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public static async Task<Sprite?> GetSprite(string url, CancellationToken token)
    {
        var sprite = await NetworkSprite.Load(url, token);
        if (sprite is null)
            Log.Error("A banner's picture can't be had.");
        return sprite;
    }
}

using Tarvo.Core;

namespace Tarvo.Model;

/// <summary>
/// Fetches banner images from anywhere on the web. These aren't calls to the game server, so they leave its status alone: a missing image
/// mustn't end the session.
/// </summary>
public static class BannerProxy
{
    /// <returns>Null if there is no usable image.</returns>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public static async Task<Sprite?> GetSprite(string url, CancellationToken token)
    {
        var sprite = await NetworkSprite.Load(url, token);
        if (sprite is null)
            Log.Error("A banner's picture can't be had.");
        return sprite;
    }
}

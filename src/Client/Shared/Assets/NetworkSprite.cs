using SkiaSharp;

namespace Tarvo.Core;

/// <summary>Pictures that lie at a web address instead of in the catalog.</summary>
public static class NetworkSprite
{
    /// <returns>A new picture, which belongs to the caller; null when there is no picture to be had there.</returns>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public static async Task<Sprite?> Load(string url, CancellationToken cancellationToken = default)
    {
        if (!Device.IsWebAddress(url))
            return null;
        using var call = HttpCall.Get(url);
        call.TimeoutCountsFromLastByte = true;
        var outcome = await call.Send(cancellationToken);
        if (!outcome.IsSuccess)
            return null;
        try
        {
            return new Sprite(await Tasks.OnPool(() => Texture.Decode(outcome.Body, url)), ownsTexture: true) { Pivot = new SKPoint(0, 0) };
        }
        catch (InvalidDataException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }
}

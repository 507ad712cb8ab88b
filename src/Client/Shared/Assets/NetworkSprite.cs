using SkiaSharp;

namespace Tarvo.Core;

/// <summary>Loads pictures from web addresses, rather than from the catalog.</summary>
public static class NetworkSprite
{
    /// <returns>A new sprite, owned by the caller; null if it can't be loaded.</returns>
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
            var texture = await Tasks.OnPool(() => Texture.Decode(outcome.Body, url));
            if (cancellationToken.IsCancellationRequested)
                texture.Dispose();
            cancellationToken.ThrowIfCancellationRequested();
            return new Sprite(texture, ownsTexture: true) { Pivot = new SKPoint(0, 0) };
        }
        catch (InvalidDataException error)
        {
            Log.Warning(error.Message);
            return null;
        }
    }
}

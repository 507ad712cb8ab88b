using SkiaSharp;

namespace Mirel.Engine;

/// <summary>Pictures straight from the web. Nothing is kept: the caller owns what it gets.</summary>
public static class WebPicture
{
    /// <summary>The picture as a sprite that hangs on its lower left corner, or nothing when there is none to be had.</summary>
    /// <exception cref="OperationCanceledException">The token was cancelled.</exception>
    public static async Task<Sprite?> Load(string url, CancellationToken token = default)
    {
        if (!Device.IsWebAddress(url))
            return null;
        using var call = HttpCall.Get(url);
        var answer = await call.Send(token);
        if (!answer.IsSuccess)
            return null;
        try
        {
            var texture = await Task.Run(() => Texture.Decode(answer.Body), token);
            return new Sprite(texture, ownsTexture: true) { Pivot = new SKPoint(0, 0) };
        }
        catch (InvalidDataException)
        {
            return null;
        }
    }
}

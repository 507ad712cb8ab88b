using Tarvo.Art;

namespace Tarvo.Kit;

/// <summary>Pictures painted by the program, and kept for the whole run.</summary>
static class Pictures
{
    static readonly Dictionary<string, Sprite> _known = new(StringComparer.Ordinal);

    public static Sprite Of(string address)
    {
        if (_known.TryGetValue(address, out var sprite) && !sprite.Texture.IsGone)
            return sprite;
        var (kind, name) = ArtAddress.Read(address);
        return _known[address] = new Sprite(new Texture(ArtWork.Paint(kind, name), address));
    }
}

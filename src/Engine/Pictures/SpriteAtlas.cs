namespace Mirel.Engine;

/// <summary>Sprites by name. The atlas owns their textures; each look-up gives a sprite of its own.</summary>
public sealed class SpriteAtlas(string name, IEnumerable<Sprite> sprites) : IDisposable
{
    readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(s => s.Name, StringComparer.Ordinal);

    static readonly Dictionary<string, SpriteAtlas?> _known = new(StringComparer.Ordinal);

    /// <summary>Somebody needs an atlas that nobody has loaded yet: its name, and where to hand it over.</summary>
    public static event Action<string, Action<SpriteAtlas>>? Requested;

    /// <summary>An atlas by name. One that isn't loaded is asked for once; until it comes there is none.</summary>
    public static SpriteAtlas? Find(string name)
    {
        if (_known.TryGetValue(name, out var atlas) || Requested is null)
            return atlas;
        _known[name] = null;
        Requested(name, loaded => _known[name] = loaded);
        return _known[name];
    }

    public string Name { get; } = name;

    public Sprite? GetSprite(string name) => _sprites.GetValueOrDefault(name)?.Copy();

    public void Dispose()
    {
        foreach (var sprite in _sprites.Values)
            sprite.Texture.Dispose();
    }
}

namespace Mirel.Engine;

/// <summary>Sprites by name. The atlas owns their textures; each look-up returns a new sprite.</summary>
public sealed class SpriteAtlas(string name, IEnumerable<Sprite> sprites) : IDisposable
{
    readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(s => s.Name, StringComparer.Ordinal);

    static readonly Dictionary<string, SpriteAtlas?> _known = new(StringComparer.Ordinal);

    /// <summary>Raised when a caller needs an atlas that isn't loaded yet, with its name and a callback that takes it.</summary>
    public static event Action<string, Action<SpriteAtlas>>? Requested;

    /// <summary>Finds an atlas by name. Requests it once if it isn't loaded. Null until it arrives.</summary>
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

namespace Mirel.Engine;

/// <summary>Sprites by name. The atlas owns their textures; each look-up gives a sprite of its own.</summary>
public sealed class SpriteAtlas(string name, IEnumerable<Sprite> sprites) : IDisposable
{
    readonly Dictionary<string, Sprite> _sprites = sprites.ToDictionary(s => s.Name, StringComparer.Ordinal);

    public string Name { get; } = name;
    public int SpriteCount => _sprites.Count;
    public IEnumerable<string> SpriteNames => _sprites.Keys;

    public Sprite? GetSprite(string name) => _sprites.GetValueOrDefault(name)?.Copy();

    public void Dispose()
    {
        foreach (var sprite in _sprites.Values)
            sprite.Texture.Dispose();
    }
}

using System.Text.Json;

namespace Mirel.Engine;

/// <summary>Decodes an asset's bytes into the object that the game uses. Runs on the thread pool.</summary>
static class AssetDecoder
{
    sealed record AtlasDocument(Dictionary<string, string>? Sprites);

    /// <param name="read">Reads an entry of the asset's bundle by name.</param>
    public static object Decode(AssetLocation location, Func<string, byte[]> read)
    {
        var name = Path.GetFileNameWithoutExtension(location.PrimaryKey);
        var data = read(location.Entry);
        return location.Kind switch
        {
            AssetKind.Texture or AssetKind.Sprite => Texture.Decode(data, name),
            AssetKind.Atlas => Atlas(name, data, read),
            AssetKind.Sound => AudioClip.FromFile(name, data),
            AssetKind.Film => VideoClip.FromFile(name, data),
            AssetKind.Template => TemplateRecipes.Read(name, data),
            _ => new RawAsset(name, data),
        };
    }

    /// <summary>An atlas maps sprite names to the bundle entries of their pictures: {"sprites": {NAME: ENTRY}}.</summary>
    static SpriteAtlas Atlas(string name, byte[] data, Func<string, byte[]> read)
    {
        try
        {
            var document = JsonSerializer.Deserialize<AtlasDocument>(data, JsonSerializerOptions.Web);
            return new SpriteAtlas(
                name,
                (document?.Sprites ?? throw new InvalidDataException($"The atlas {name} has no sprites.")).Select(s => new Sprite(
                    Texture.Decode(read(s.Value), s.Key)
                ))
            );
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The atlas {name} can't be read: {error.Message}", error);
        }
    }
}

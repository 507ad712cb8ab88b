using System.Text.Json;

namespace Tarvo.Server.Files;

/// <summary>The list of all assets while it is being written. Saying the same address twice is harmless: the first one counts.</summary>
public sealed class AssetBook
{
    readonly Dictionary<string, Asset> _assets = [];

    public IReadOnlyCollection<Asset> All => _assets.Values;

    public void Add(Asset asset)
    {
        if (Path.GetFileNameWithoutExtension(asset.Address).Length > 0)
            _assets.TryAdd(asset.Address, asset);
    }

    /// <summary>
    /// An object template: a small document that names a recipe in the client's code and its arguments. The address is the name
    /// with ".prefab".
    /// </summary>
    public void Template(string label, string name, string recipe, object arguments)
    {
        var document = JsonSerializer.Serialize(new { recipe, arguments });
        Add(
            new Asset(name + ".prefab", "template", [label], document, () =>
                [(name + ".prefab", System.Text.Encoding.UTF8.GetBytes(document))]
            )
        );
    }

    /// <summary>A sound or a piece of music, as a WAV file.</summary>
    public void Sound(string label, string name, string recipe, Func<byte[]> wav) =>
        Add(new Asset(name + ".wav", "sound", [label], recipe, () => [(name + ".wav", wav())]));
}

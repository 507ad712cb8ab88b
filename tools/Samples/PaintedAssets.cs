/*
 * Answers asset loads from memory: an address is turned into an object by its extension and file
 * name, kept in one dictionary, and handed out in a wrapper that owns nothing. LoadAssetAsync is
 * the way in, and Make does the work the first time an address is asked for. The reference counts
 * and the list of loaded assets are read from that same dictionary, so they tell what is cached
 * and not who holds it.
 */
using Tarvo.Art;
using Tarvo.Art.Sound;
using Tarvo.Core;
using Tarvo.Shared;

namespace Tarvo.Kit;

/// <summary>
/// Makes every asset on demand, for the gallery and for tests of screens, which have neither a server nor downloads. Pictures and templates
/// of the server's world are the real ones; all others follow from their addresses.
/// </summary>
public sealed class PaintedAssets : AddressableLoader.IAddressableLoader
{
    /// <summary>For many games one after the other, so that nothing is painted twice.</summary>
    public static PaintedAssets Shared { get; } = new();

    /// <summary>The pictures in the atlas of buffs.</summary>
    public static IReadOnlyList<string> BuffIcons { get; } = ["buff_icon_speed_up", "buff_icon_guard_up", "buff_icon_attack_down"];

    sealed class Painted<T>(T value) : AddressableLoader.IDisposableAsset<T>
        where T : class
    {
        public T Value => value;
        public int ReferenceCount => 1;

        /// <summary>
        /// Does nothing, because the wrapped object stays in the cache and later loads of the same
        /// address hand it out again.
        /// </summary>
        public void Dispose() { }
    }

    readonly Dictionary<string, object> _known = new(StringComparer.Ordinal);

    public Task<AddressableLoader.IDisposableAsset<T>?> LoadAssetAsync<T>(string address, CancellationToken cancellationToken)
        where T : class
    {
        // The key is the address alone, without T. A load with the wrong type therefore returns
        // null but still leaves the asset cached for a later load with the right one.
        if (!_known.TryGetValue(address, out var asset))
            _known[address] = asset = Make(address);
        return Task.FromResult<AddressableLoader.IDisposableAsset<T>?>(asset is T value ? new Painted<T>(value) : null);
    }

    static object Make(string address)
    {
        var name = Path.GetFileNameWithoutExtension(address);
        switch (Path.GetExtension(address))
        {
            // Must stand before the plain ".png" case, which would otherwise take the real
            // pictures too.
            case ".png" when WholeWorld.FileAt(address) is { } picture:
                return Texture.Decode(picture, name);
            case ".prefab" when WholeWorld.FileAt(address) is { } template:
                return TemplateRecipes.Read(name, template);
            case ".png":
                var (kind, subject) = ArtAddress.Read(address);
                return new Texture(ArtWork.Paint(kind, SampleCast.In(name) ?? ArtSubject.Of(subject)), name);
            case ".prefab":
                return new ObjectTemplate(name, () =>
                    name.Contains("_sd_", StringComparison.Ordinal) && SampleCast.In(name) is { } who
                        ? GameTemplates.Figure(who)
                        : AddressStandIns.Of(name)
                );
            case ".spriteatlas":
                return new SpriteAtlas(
                    name,
                    name == "buff_icon_atlas"
                        ? BuffIcons.Select(static icon => new Sprite((Texture)Make(icon + ".png")))
                        : WholeWorld.SpritesAt(address)
                );
            case ".wav":
                return AudioClip.FromWav(name, SoundWork.ToWav(name));
            case ".mp4":
                // A name such as "gacha_01" gives the showcase film; other names give falling
                // stars.
                var film = name.StartsWith("gacha", StringComparison.Ordinal) ? FilmKind.Showcase : FilmKind.FallingStars;
                return VideoClip.FromFile(name, Server.Files.FilmPacker.Pack(film, SampleCast.In(name) ?? ArtSubject.Of(name)));
            default:
                return new RawAsset(name, []);
        }
    }

    public Task<List<string>> LoadLocationWithLabel(string label) => Task.FromResult(new List<string>());

    public List<string> LoadedAssetReferenceCount() => [.. _known.Keys];

    public Task<bool> ExistsAsset(string address, System.Type type, CancellationToken cancellationToken) => Task.FromResult(true);

    public int GetReferenceCount(string address) => _known.ContainsKey(address) ? 1 : 0;

    /// <summary>
    /// Empties the whole cache, whatever scene name is passed.
    /// </summary>
    public void ClearAll(string ignoreSceneName) => _known.Clear();
}

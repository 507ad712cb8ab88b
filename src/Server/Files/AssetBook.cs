using System.Text.Json;
using Tarvo.Art;
using Tarvo.Art.Sound;

namespace Tarvo.Server.Files;

/// <summary>Collects all assets. Adding the same address twice is harmless: the first one counts.</summary>
public sealed class AssetBook
{
    readonly Dictionary<string, Asset> _assets = [];
    readonly Dictionary<string, string> _firstWithRecipe = [];

    Func<Asset, bool> _isPreloaded = static _ => false;

    public IReadOnlyCollection<Asset> All =>
        [.. _assets.Values.Select(asset => _isPreloaded(asset) ? asset with { Labels = ["Preload", .. asset.Labels] } : asset)];

    /// <summary>Sets which assets new players download before all others, wherever they are added. They get bundles of their own.</summary>
    public void Preload(Func<Asset, bool> isPreloaded) => _isPreloaded = isPreloaded;

    public void Add(Asset asset)
    {
        if (IsNew(asset.Address))
            _assets.Add(asset.Address, asset);
    }

    /// <summary>Adds a picture. Its address is the name with ".png", whatever the file's format.</summary>
    public void Picture(string label, string name, ArtKind kind, ArtSubject who)
    {
        // These show only a place, which is then painted once for all who use it.
        if (kind is ArtKind.Backdrop or ArtKind.HomeBackdrop or ArtKind.Thumbnail)
            who = ArtSubject.Of(who.Land.ToString());
        AddFile(label, name + ".png", "sprite", Makers.Pictures, $"{kind} {who}", () => PicturePacker.Pack(kind, who));
    }

    /// <summary>Adds a picture that depends on nothing but its name.</summary>
    public void Picture(string label, string name, ArtKind kind, string words = "") =>
        Picture(label, name, kind, words.Length == 0 ? ArtSubject.Of(name) : ArtSubject.Of(name) with { Label = words });

    /// <summary>Adds small pictures that are loaded together. The address is the name with ".spriteatlas".</summary>
    public void Atlas(string label, string name, ArtKind kind, IEnumerable<string> sprites)
    {
        var names = sprites.Distinct().Where(sprite => sprite.Length > 0).Order(StringComparer.Ordinal).ToList();
        var entries = names.ToDictionary(sprite => sprite, sprite => $"{name}/{sprite}.png");
        Add(
            new Asset(name + ".spriteatlas", "atlas", [label], $"{kind} {string.Join(' ', names)}", () =>
                [
                    (name + ".spriteatlas", JsonSerializer.SerializeToUtf8Bytes(new { sprites = entries })),
                    .. entries.Select(entry => (entry.Value, PicturePacker.Pack(kind, ArtSubject.Of(entry.Key)))),
                ]
            )
            {
                Maker = Makers.Pictures,
            }
        );
    }

    /// <summary>
    /// Adds an object template: a small document with the name and the arguments of a recipe in the client's GameTemplates. The address is
    /// the name with ".prefab".
    /// </summary>
    public void Template(string label, string name, string recipe, object arguments)
    {
        var document = JsonSerializer.Serialize(new { recipe, arguments });
        Add(
            new Asset(name + ".prefab", "template", [label], document, () =>
                [(name + ".prefab", System.Text.Encoding.UTF8.GetBytes(document))]
            )
            {
                Maker = Makers.Pictures,
            }
        );
    }

    /// <summary>Adds an object template that shows a picture, and the picture, which has the same name.</summary>
    public void PictureTemplate(string label, string name, ArtKind kind, ArtSubject who)
    {
        Picture(label, name, kind, who);
        var size = ArtWork.SizeOf(kind);
        Template(
            label,
            name,
            "picture",
            new
            {
                image = name,
                width = size.Width,
                height = size.Height,
            }
        );
    }

    /// <summary>Adds the curtain before an event or a chapter, with its host, land and words.</summary>
    public void Curtain(string label, string name, ArtSubject host) =>
        Template(
            label,
            name,
            "curtain",
            new
            {
                seed = host.Seed,
                element = host.Element.ToString(),
                being = host.Being.ToString(),
                weapon = host.Weapon?.ToString() ?? "",
                look = host.Look,
                land = host.Land.ToString(),
                title = host.Label,
                livery = host.Livery,
            }
        );

    /// <summary>Adds a sound or a piece of music. The address is the name with ".wav", whatever the file's format.</summary>
    public void Sound(string label, string name, string recipe, Func<Wave> make) =>
        AddFile(label, name + ".wav", "sound", Makers.Sounds, recipe, () => SoundPacker.Pack(make()));

    /// <summary>Adds the picture of a story's great moment.</summary>
    public void Still(string label, string name, StillKind kind, ArtSubject guest) =>
        AddFile(label, name + ".png", "sprite", Makers.Stories, $"{kind} {guest}", () =>
        {
            using var image = Stills.Paint(kind, guest);
            return PicturePacker.Pack(image);
        });

    /// <summary>Adds a film. The address is the name with ".mp4", whatever the format. Each takes seconds to make: keep them few.</summary>
    public void Film(string label, string name, FilmKind kind, ArtSubject who) =>
        AddFile(label, name + ".mp4", "film", Makers.Stories, $"{kind} {who}", () => FilmPacker.Pack(kind, who));

    /// <summary>Whether the address isn't taken yet. Rows without a name need no asset.</summary>
    bool IsNew(string address) => Path.GetFileNameWithoutExtension(address).Length > 0 && !_assets.ContainsKey(address);

    /// <summary>Adds an asset of one file. Assets with the same recipe are made and stored once.</summary>
    void AddFile(string label, string address, string type, string maker, string recipe, Func<byte[]> make)
    {
        if (!IsNew(address))
            return;
        var asset = new Asset(address, type, [label], recipe, () => [(address, make())]) { Maker = maker };
        Add(_firstWithRecipe.TryAdd(recipe, address) ? asset : asset with { SameAs = _firstWithRecipe[recipe] });
    }
}

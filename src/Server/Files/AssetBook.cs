using System.Text.Json;
using Tarvo.Art;
using Tarvo.Art.Sound;

namespace Tarvo.Server.Files;

/// <summary>The list of all assets while it is being written. Saying the same address twice is harmless: the first one counts.</summary>
public sealed class AssetBook
{
    readonly Dictionary<string, Asset> _assets = [];
    readonly Dictionary<string, string> _firstWithRecipe = [];

    Func<Asset, bool> _isPreloaded = static _ => false;

    public IReadOnlyCollection<Asset> All =>
        [.. _assets.Values.Select(asset => _isPreloaded(asset) ? asset with { Labels = ["Preload", .. asset.Labels] } : asset)];

    /// <summary>Says which assets new players fetch before all others, whoever lists them. They get bundles of their own.</summary>
    public void Preload(Func<Asset, bool> isPreloaded) => _isPreloaded = isPreloaded;

    public void Add(Asset asset)
    {
        if (IsNew(asset.Address))
            _assets.Add(asset.Address, asset);
    }

    /// <summary>A picture of a kind; the address is the name with ".png", however it is packed.</summary>
    public void Picture(string label, string name, ArtKind kind, ArtSubject who)
    {
        // These show nothing but a place, which is then painted once for all who ask for it.
        if (kind is ArtKind.Backdrop or ArtKind.HomeBackdrop or ArtKind.Thumbnail)
            who = ArtSubject.Of(who.Land.ToString());
        AddFile(label, name + ".png", "sprite", Makers.Pictures, $"{kind} {who}", () => PicturePacker.Pack(kind, who));
    }

    /// <summary>A picture about which only its name is known.</summary>
    public void Picture(string label, string name, ArtKind kind, string words = "") =>
        Picture(label, name, kind, words.Length == 0 ? ArtSubject.Of(name) : ArtSubject.Of(name) with { Label = words });

    /// <summary>Small pictures that are loaded together; the address is the name with ".spriteatlas".</summary>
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
    /// An object template: a small document that names a recipe of the client's GameTemplates and its arguments. The address is the name with
    /// ".prefab".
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

    /// <summary>An object template that shows a picture; the picture has the same name.</summary>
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

    /// <summary>The curtain before an event or a chapter: its host in their land, under their words.</summary>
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

    /// <summary>A sound or a piece of music; the address is the name with ".wav", however it is packed.</summary>
    public void Sound(string label, string name, string recipe, Func<Wave> make) =>
        AddFile(label, name + ".wav", "sound", Makers.Sounds, recipe, () => SoundPacker.Pack(make()));

    /// <summary>The picture of a story's great moment.</summary>
    public void Still(string label, string name, StillKind kind, ArtSubject guest) =>
        AddFile(label, name + ".png", "sprite", Makers.Stories, $"{kind} {guest}", () =>
        {
            using var image = Stills.Paint(kind, guest);
            return PicturePacker.Pack(image);
        });

    /// <summary>A film; the address is the name with ".mp4", however it is packed. Each takes seconds to make: keep them few.</summary>
    public void Film(string label, string name, FilmKind kind, ArtSubject who) =>
        AddFile(label, name + ".mp4", "film", Makers.Stories, $"{kind} {who}", () => FilmPacker.Pack(kind, who));

    /// <summary>Rows without a name ask for nothing.</summary>
    bool IsNew(string address) => Path.GetFileNameWithoutExtension(address).Length > 0 && !_assets.ContainsKey(address);

    /// <summary>An asset of one file. What has the same recipe is made and stored once.</summary>
    void AddFile(string label, string address, string type, string maker, string recipe, Func<byte[]> make)
    {
        if (!IsNew(address))
            return;
        var asset = new Asset(address, type, [label], recipe, () => [(address, make())]) { Maker = maker };
        Add(_firstWithRecipe.TryAdd(recipe, address) ? asset : asset with { SameAs = _firstWithRecipe[recipe] });
    }
}

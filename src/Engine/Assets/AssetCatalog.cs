/*
 * Turns a JSON catalog into lookup tables from which AssetSystem resolves names and picks the
 * bundles to fetch. Parse deserializes the text into private records, then Fill checks them and
 * builds linked AssetLocation objects: bundles first, then assets, which point to bundles, then
 * labels, which point to assets. A failed check throws before Parse returns, so the caller gets a
 * complete catalog or none.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Mirel.Engine;

/// <summary>
/// Lists everything that can be loaded: bundles with their assets, and labels for groups of assets. It comes from outside, so an
/// inconsistent catalog is rejected as a whole.
/// </summary>
public sealed class AssetCatalog
{
    sealed record Document(
        [property: JsonRequired] Dictionary<string, BundleEntry> Bundles,
        [property: JsonRequired] Dictionary<string, AssetEntry> Assets,
        Dictionary<string, List<string>>? Labels
    );

    sealed record BundleEntry(
        [property: JsonRequired] string File,
        [property: JsonRequired] long Size,
        [property: JsonRequired] string Hash,
        List<string>? Dependencies
    );

    sealed record AssetEntry([property: JsonRequired] string Type, [property: JsonRequired] string Bundle, string? Entry);

    /// <summary>Sizes are added up, so one absurd value would spoil the sum.</summary>
    const long MaxBundleSize = 1L << 40;

    static readonly JsonSerializerOptions _options = new()
    {
        PropertyNamingPolicy = JsonNamingPolicy.CamelCase,
        RespectNullableAnnotations = true,
    };

    /// <summary>
    /// Find tries assets, then labels, then bundles, so an address hides a label or bundle with the
    /// same key.
    /// </summary>
    readonly Dictionary<string, AssetLocation> _assets = new(StringComparer.Ordinal);
    readonly Dictionary<string, AssetLocation> _bundles = new(StringComparer.Ordinal);
    readonly Dictionary<string, AssetLocation[]> _labels = new(StringComparer.Ordinal);

    AssetCatalog() { }

    internal IEnumerable<AssetBundle> Bundles => _bundles.Values.Select(b => b.Bundle!);

    /// <exception cref="InvalidDataException">The text isn't a catalog, or refers to entries that it lacks.</exception>
    public static AssetCatalog Parse(ReadOnlySpan<byte> json)
    {
        Document document;
        try
        {
            // The JSON text null deserializes to null without an error. Throwing inside the try
            // turns it into the same InvalidDataException as malformed text.
            document = JsonSerializer.Deserialize<Document>(json, _options) ?? throw new JsonException("It is empty.");
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The asset catalog can't be read: {error.Message}", error);
        }
        var catalog = new AssetCatalog();
        catalog.Fill(document);
        return catalog;
    }

    /// <summary>Finds assets by address or label, or a bundle by its key. Empty if there is no match.</summary>
    public IReadOnlyList<AssetLocation> Find(string key) =>
        _assets.TryGetValue(key, out var asset) ? [asset]
        : _labels.TryGetValue(key, out var label) ? label
        : _bundles.TryGetValue(key, out var bundle) ? [bundle]
        : [];

    void Fill(Document document)
    {
        foreach (var (key, entry) in document.Bundles)
        {
            // The hash becomes the file's name in BundleCache and must have the 64 hex digits of a
            // SHA-256. In the file's path, "a/../b" is refused, but "a..b" passes.
            if (
                Given(entry).Size is < 0 or > MaxBundleSize
                || entry.Hash.Length != 64
                || !entry.Hash.All(char.IsAsciiHexDigit)
                || entry.File.Split('/').Contains("..")
            )
                throw new InvalidDataException($"The asset catalog has a senseless bundle: {key}.");
            // BundleCache compares against lower-case hex, so an upper-case hash would never match
            // a download.
            _bundles[key] = new(key, AssetKind.Bundle, [], new(key, entry.File, entry.Size, entry.Hash.ToLowerInvariant()));
        }

        // Assets of the same bundle share one list of dependencies.
        var needed = new Dictionary<string, AssetLocation[]>();
        foreach (var (address, entry) in document.Assets)
        {
            // Enum.TryParse also accepts numbers: "3" would pass as Sound without the digit check.
            // An empty type already fails to parse, so Type[0] isn't reached.
            if (
                !Enum.TryParse<AssetKind>(Given(entry).Type, ignoreCase: true, out var kind)
                || kind == AssetKind.Bundle
                || char.IsDigit(entry.Type[0])
            )
                throw new InvalidDataException($"The asset catalog has an unknown type: {entry.Type}.");
            if (!needed.TryGetValue(entry.Bundle, out var bundles))
                needed[entry.Bundle] = bundles = Needed(entry.Bundle);
            _assets[address] = new(address, kind, bundles, bundles[0].Bundle) { Entry = entry.Entry ?? address };
        }

        // ToArray runs the lookups now, so an unknown address fails in Parse and not later in
        // Find.
        foreach (var (label, addresses) in document.Labels ?? [])
            _labels[label] = Given(addresses)
                .Select(a =>
                    _assets.GetValueOrDefault(Given(a))
                    ?? throw new InvalidDataException($"The label {label} names {a}, which the asset catalog lacks.")
                )
                .ToArray();

        AssetLocation[] Needed(string first)
        {
            // The list is also the queue. If A needs B and C, and B needs A, it grows from [A] to
            // [A, B, C]; A is already in it, so cycles end. The asset's own bundle stays first, as
            // bundles[0] requires.
            var found = new List<AssetLocation> { Bundle(first) };
            for (var i = 0; i < found.Count; i++)
                foreach (var key in document.Bundles[found[i].PrimaryKey].Dependencies ?? [])
                    if (Bundle(key) is var next && !found.Contains(next))
                        found.Add(next);
            return [.. found];
        }

        AssetLocation Bundle(string key) =>
            _bundles.GetValueOrDefault(Given(key)) ?? throw new InvalidDataException($"The asset catalog lacks the bundle {key}.");
    }

    /// <summary>
    /// RespectNullableAnnotations doesn't cover dictionary values or list elements, so nulls there
    /// get past the deserializer and are caught here.
    /// </summary>
    static T Given<T>(T? value)
        where T : class => value ?? throw new InvalidDataException("The asset catalog has a null where something belongs.");
}

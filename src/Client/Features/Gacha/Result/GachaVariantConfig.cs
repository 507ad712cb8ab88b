using System.Text.Json;

namespace Tarvo.Model;

/// <summary>The parts with which a gacha replaces the usual presentation.</summary>
public sealed class GachaVariantConfig
{
    /// <summary>The content of the file. Templates have the same format as in their own files.</summary>
    sealed record Document(JsonElement? OpenBox, JsonElement? Dravels, JsonElement? Background, bool CollaboOverlay, bool ResultList);

    public static GachaVariantConfig Default { get; } = new();

    public ObjectTemplate? OpenBoxPrefab { get; init; }
    public ObjectTemplate? DravelsPrefab { get; init; }
    public bool UseCollaboCommonNewItemOverlay { get; init; }
    public ObjectTemplate? BGPrefab { get; init; }

    /// <summary>Whether the draw ends with a list and a sum of all items instead of the grid.</summary>
    public bool UseResultList { get; init; }

    /// <exception cref="JsonException">The file is broken.</exception>
    /// <exception cref="InvalidDataException">It asks for a template that the game can't build.</exception>
    public static GachaVariantConfig Read(RawAsset file)
    {
        var document = JsonSerializer.Deserialize<Document>(file.Data, JsonSerializerOptions.Web)
            ?? throw new JsonException($"{file.Name} is empty.");
        return new()
        {
            OpenBoxPrefab = Template(document.OpenBox),
            DravelsPrefab = Template(document.Dravels),
            BGPrefab = Template(document.Background),
            UseCollaboCommonNewItemOverlay = document.CollaboOverlay,
            UseResultList = document.ResultList,
        };

        ObjectTemplate? Template(JsonElement? part) =>
            part is { } template ? TemplateRecipes.Read(file.Name, JsonSerializer.SerializeToUtf8Bytes(template)) : null;
    }
}

using System.Text.Json;

namespace Tarvo.Model;

/// <summary>What a gacha with a presentation of its own puts in the place of the usual one.</summary>
public sealed class GachaVariantConfig
{
    /// <summary>The file: each template is written out as a template's own file would be.</summary>
    sealed record Document(JsonElement? OpenBox, JsonElement? Dravels, JsonElement? Background, bool CollaboOverlay, bool ResultList);

    public static GachaVariantConfig Default { get; } = new();

    public ObjectTemplate? OpenBoxPrefab { get; init; }
    public ObjectTemplate? DravelsPrefab { get; init; }
    public bool UseCollaboCommonNewItemOverlay { get; init; }
    public ObjectTemplate? BGPrefab { get; init; }

    /// <summary>The draw ends in a list and a sum of all items instead of the grid.</summary>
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

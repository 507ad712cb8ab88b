using System.Text.Json;

namespace Mirel.Engine;

/// <summary>
/// Builds the objects that downloaded templates describe. A template names a recipe and its arguments:
/// {"recipe": "figure", "arguments": {"seed": "unit_0001"}}.
/// </summary>
public static class TemplateRecipes
{
    sealed record Document(string? Recipe, JsonElement Arguments);

    static readonly Dictionary<string, Func<JsonElement, SceneObject>> _recipes = new(StringComparer.Ordinal);

    public static void Register(string name, Func<JsonElement, SceneObject> recipe)
    {
        lock (_recipes)
            _recipes[name] = recipe;
    }

    /// <exception cref="InvalidDataException">The document is malformed, or names an unknown recipe.</exception>
    public static ObjectTemplate Read(string name, ReadOnlySpan<byte> json)
    {
        Document document;
        try
        {
            document = JsonSerializer.Deserialize<Document>(json, JsonSerializerOptions.Web)!;
        }
        catch (JsonException error)
        {
            throw new InvalidDataException($"The template {name} can't be read: {error.Message}", error);
        }
        Func<JsonElement, SceneObject>? recipe;
        lock (_recipes)
            recipe = _recipes.GetValueOrDefault(document?.Recipe ?? "");
        if (recipe is null)
            throw new InvalidDataException($"The template {name} asks for an unknown recipe: {document?.Recipe}.");
        return new ObjectTemplate(name, () => recipe(document!.Arguments));
    }
}

using System.Globalization;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Tarvo.Server.Calls;

/// <summary>
/// A request's parameters: the JSON object of a POST body or the query of a GET. Both are read alike. Missing values and wrong types are
/// refused here, so that no call has to check for them.
/// </summary>
public sealed partial class Parameters
{
    readonly JsonElement _values;

    Parameters(JsonElement values, ReadOnlyMemory<byte> body)
    {
        _values = values;
        Body = body;
    }

    /// <summary>The body as sent, to check its signature.</summary>
    public ReadOnlyMemory<byte> Body { get; }

    public static Parameters OfBody(ReadOnlyMemory<byte> body)
    {
        if (body.IsEmpty)
            return new Parameters(JsonSerializer.SerializeToElement(new JsonObject()), body);
        try
        {
            using var document = JsonDocument.Parse(body);
            if (document.RootElement.ValueKind == JsonValueKind.Object && IsSound(document.RootElement))
                return new Parameters(document.RootElement.Clone(), body);
        }
        catch (Exception exception) when (exception is JsonException or InvalidOperationException) { }

        throw Refusal.BadRequest();
    }

    /// <summary>Whether no list contains null, and every text can be read: one with half a surrogate pair throws.</summary>
    static bool IsSound(JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.Object => value.EnumerateObject().All(member => member.Name != null && IsSound(member.Value)),
            JsonValueKind.Array => value.EnumerateArray().All(element => element.ValueKind != JsonValueKind.Null && IsSound(element)),
            JsonValueKind.String => value.GetString() != null,
            _ => true,
        };

    /// <summary>Parses a query. A plus sign stays one, since the client writes spaces as "%20".</summary>
    public static Parameters OfQuery(string? query)
    {
        var values = new JsonObject();
        foreach (var pair in (query ?? "").TrimStart('?').Split('&', StringSplitOptions.RemoveEmptyEntries))
        {
            var equals = pair.IndexOf('=');
            var name = Uri.UnescapeDataString(equals < 0 ? pair : pair[..equals]);
            var value = equals < 0 ? "" : Uri.UnescapeDataString(pair[(equals + 1)..]);
            if (!name.EndsWith("[]", StringComparison.Ordinal))
                values[name] = value;
            else if (values[name[..^2]] is JsonArray list)
                list.Add(value);
            else
                values[name[..^2]] = new JsonArray(value);
        }

        return new Parameters(JsonSerializer.SerializeToElement(values), default);
    }

    /// <summary>Whether the key has a value; null counts as missing.</summary>
    public bool Has(string name) => Find(name) != null;

    /// <summary>Empty if the text is missing, because the client leaves out empty texts.</summary>
    public string Text(string name) =>
        Find(name) switch
        {
            null => "",
            { ValueKind: JsonValueKind.String } value => value.GetString()!,
            _ => throw Refusal.BadRequest(),
        };

    /// <summary>A text that the player has typed. Refuses one that is too long or shows nothing; an empty one is allowed.</summary>
    public string Words(string name, int longest)
    {
        var text = Text(name).Trim();
        Refusal.Unless(
            new StringInfo(text).LengthInTextElements <= longest && text.Length <= 4 * longest,
            $"{longest}文字以内で入力してください。"
        );
        Refusal.Unless(!Unreadable().IsMatch(text), "使えない文字が含まれています。");
        return text;
    }

    /// <summary>Control characters, and texts that show nothing.</summary>
    [GeneratedRegex(@"\p{Cc}|^(?:[\p{Cf}\p{M}\p{Z}\u115f\u1160\u2800\u3164\uffa0]|\udb40.)+$")]
    private static partial Regex Unreadable();

    /// <summary>The name of a player or of something saved.</summary>
    public string Name(string name, int longest)
    {
        var text = Words(name, longest);
        Refusal.Unless(text.Length > 0, "名前を入力してください。");
        return text;
    }

    public long Long(string name, long? missing = null) => Find(name) is { } value ? Number(value) : missing ?? throw Refusal.BadRequest();

    public int Int(string name, int? missing = null)
    {
        var value = Long(name, missing);
        return value is >= int.MinValue and <= int.MaxValue ? (int)value : throw Refusal.BadRequest();
    }

    /// <summary>An amount from 1 up to the limit.</summary>
    public int Count(string name, int limit = 1_000_000)
    {
        var value = Int(name);
        return value >= 1 && value <= limit ? value : throw Refusal.BadRequest();
    }

    public bool Bool(string name, bool? missing = null) =>
        Find(name) switch
        {
            null => missing ?? throw Refusal.BadRequest(),
            { ValueKind: JsonValueKind.True } => true,
            { ValueKind: JsonValueKind.False } => false,
            { ValueKind: JsonValueKind.String } value => value.GetString() switch
            {
                "1" or "True" or "true" => true,
                "0" or "False" or "false" => false,
                _ => throw Refusal.BadRequest(),
            },
            _ => throw Refusal.BadRequest(),
        };

    /// <summary>A value of an enumeration: a number in a POST, a name in a GET. Undefined values are refused.</summary>
    public T Enum<T>(string name, T? missing = null)
        where T : struct, System.Enum
    {
        if (Find(name) is not { } value)
            return missing ?? throw Refusal.BadRequest();
        var text = value.ValueKind == JsonValueKind.String ? value.GetString() : value.GetRawText();
        return System.Enum.TryParse<T>(text, ignoreCase: true, out var result) && System.Enum.IsDefined(result)
            ? result
            : throw Refusal.BadRequest();
    }

    /// <summary>A list of ids; empty if missing.</summary>
    public List<long> Longs(string name) => [.. Elements(name).Select(Number)];

    /// <summary>A list of records; empty if missing.</summary>
    public List<T> Records<T>(string name)
        where T : class => [.. Elements(name).Select(ReadRecord<T>)];

    static T ReadRecord<T>(JsonElement value)
        where T : class
    {
        if (value.ValueKind != JsonValueKind.Object)
            throw Refusal.BadRequest();
        try
        {
            return ServerJson.Read<T>(value);
        }
        catch (Exception exception) when (exception is JsonException or FormatException)
        {
            throw Refusal.BadRequest();
        }
    }

    JsonElement? Find(string name) => _values.TryGetProperty(name, out var value) && value.ValueKind != JsonValueKind.Null ? value : null;

    IEnumerable<JsonElement> Elements(string name) =>
        Find(name) switch
        {
            null => [],
            { ValueKind: JsonValueKind.Array } list => list.EnumerateArray(),
            _ => throw Refusal.BadRequest(),
        };

    static long Number(JsonElement value) =>
        value.ValueKind switch
        {
            JsonValueKind.Number when value.TryGetInt64(out var number) => number,
            JsonValueKind.String
                when long.TryParse(value.GetString(), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) =>
                number,
            _ => throw Refusal.BadRequest(),
        };
}

/*
 * Configures System.Text.Json once for records and offers reading, writing and filling on top.
 * Read and Write use Options, whose contracts OnlyKeys trims to settable properties. Fill uses a
 * second set of options in which CreateFilled makes the serializer populate an existing object;
 * the object travels through the _filled field because the factory takes no arguments.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Tarvo.Data.Json;

/// <summary>
/// Reads and writes all records: master tables, responses, battle messages and saved settings. Unknown keys are ignored. A missing key or a
/// JSON null leaves the value that the constructor set.
/// </summary>
public static class RecordJson
{
    /// <summary>
    /// One slot per thread keeps parallel calls of Fill apart. It works because deserialization
    /// runs synchronously on the calling thread.
    /// </summary>
    [ThreadStatic]
    static object? _filled;

    /// <summary>
    /// The order matters: OnlyKeys makes its sample record with the plain constructor. After
    /// CreateFilled, it could take the record waiting in _filled as its sample, and the JSON would
    /// go into a new object.
    /// </summary>
    static readonly JsonSerializerOptions _fillOptions = Create(OnlyKeys, CreateFilled);

    public static JsonSerializerOptions Options { get; } = Create(OnlyKeys);

    /// <summary>
    /// A document that consists of null throws a JsonException, so callers don't get null.
    /// </summary>
    public static T Read<T>(string json)
        where T : class => JsonSerializer.Deserialize<T>(json, Options) ?? throw Nothing<T>();

    public static T Read<T>(ReadOnlySpan<byte> json)
        where T : class => JsonSerializer.Deserialize<T>(json, Options) ?? throw Nothing<T>();

    public static T Read<T>(Stream json)
        where T : class => JsonSerializer.Deserialize<T>(json, Options) ?? throw Nothing<T>();

    /// <summary>Overwrites an existing record in place. Values that the document lacks stay as they are.</summary>
    public static void Fill(object record, string json)
    {
        _filled = record;
        try
        {
            JsonSerializer.Deserialize(json, record.GetType(), _fillOptions);
        }
        finally
        {
            // Needed when the JSON is null or breaks before an object is created; the thread would
            // otherwise keep the record alive.
            _filled = null;
        }
    }

    public static string Write(object record) => JsonSerializer.Serialize(record, record.GetType(), Options);

    public static byte[] WriteBytes(object record) => JsonSerializer.SerializeToUtf8Bytes(record, record.GetType(), Options);

    static JsonException Nothing<T>() => new($"The document of a {typeof(T).Name} is null.");

    static JsonSerializerOptions Create(params Action<JsonTypeInfo>[] modifiers)
    {
        var resolver = new DefaultJsonTypeInfoResolver();
        foreach (var modifier in modifiers)
            resolver.Modifiers.Add(modifier);
        // Snake case maps a property such as ItemCode to item_code. The relaxed encoder leaves
        // Japanese text readable instead of escaping it.
        return new JsonSerializerOptions
        {
            PropertyNamingPolicy = JsonNamingPolicy.SnakeCaseLower,
            TypeInfoResolver = resolver,
            Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
#pragma warning disable SYSLIB0020 // The only switch that ignores nulls while reading, too.
            IgnoreNullValues = true,
#pragma warning restore SYSLIB0020
        };
    }

    static void OnlyKeys(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;
        // Made on first need and shared by the properties of this type.
        object? made = null;
        // Runs backwards because RemoveAt shifts the later properties.
        for (var i = type.Properties.Count - 1; i >= 0; i--)
        {
            var property = type.Properties[i];
            if (property.Set is null)
                type.Properties.RemoveAt(i);
            else if (property.PropertyType.IsValueType && property.CustomConverter is null && type.CreateObject is { } create)
                property.CustomConverter = NullKeepsValue.For(property, made ??= create(), type.Options);
        }
    }

    static void CreateFilled(JsonTypeInfo type)
    {
        // Types that can't be created without arguments keep their usual handling.
        if (type.CreateObject is not { } create)
            return;
        type.CreateObject = () =>
        {
            if (_filled is not { } record || record.GetType() != type.Type)
                return create();
            // Cleared on handing out, so a nested object of the same type becomes a new one
            // instead of the outer record again.
            _filled = null;
            return record;
        };
    }
}

using System.Runtime.CompilerServices;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;
using Tarvo.Data.Json;

namespace Tarvo.Server;

/// <summary>
/// The JSON rules of the records, for answers and the players' files. Anonymous objects work too, so that an answer with a form of its own
/// needs no class.
/// </summary>
public static class ServerJson
{
    public static JsonSerializerOptions Options { get; } =
        new(RecordJson.Options)
        {
            TypeInfoResolver = JsonTypeInfoResolver.Combine(new AnonymousTypes(), RecordJson.Options.TypeInfoResolver),
        };

    public static byte[] Write(object value) => JsonSerializer.SerializeToUtf8Bytes(value, value.GetType(), Options);

    public static T Read<T>(ReadOnlySpan<byte> json)
        where T : class => JsonSerializer.Deserialize<T>(json, Options) ?? throw new JsonException("null");

    public static T Read<T>(JsonElement json)
        where T : class => json.Deserialize<T>(Options) ?? throw new JsonException("null");

    /// <summary>Returns a deep copy.</summary>
    public static T Copy<T>(T record)
        where T : class => Read<T>(Write(record));

    sealed class AnonymousTypes : IJsonTypeInfoResolver
    {
        readonly DefaultJsonTypeInfoResolver _plain = new();

        public JsonTypeInfo? GetTypeInfo(Type type, JsonSerializerOptions options) =>
            type.IsDefined(typeof(CompilerGeneratedAttribute), false) && type.Name.Contains("AnonymousType", StringComparison.Ordinal)
                ? _plain.GetTypeInfo(type, options)
                : null;
    }
}

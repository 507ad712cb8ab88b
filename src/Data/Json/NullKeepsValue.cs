/*
 * Lets value-type properties accept a JSON null. RecordJson.OnlyKeys calls For while it sets up a
 * record type; For reads the property's value from a freshly made record and wraps the usual
 * converter. A property initialised to 5 thus reads null as 5 and 7 as 7.
 */
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Tarvo.Data.Json;

/// <summary>Reads a JSON null as the value that the record's constructor sets, since numbers, flags and enums can't be null.</summary>
sealed class NullKeepsValue<T>(T initial, JsonConverter<T> inner) : JsonConverter<T>
    where T : struct
{
    public override bool HandleNull => true;

    /// <summary>
    /// The initial value was captured once per property, so a null during Fill also gives the
    /// constructor's value, not the record's current one.
    /// </summary>
    public override T Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        reader.TokenType == JsonTokenType.Null ? initial : inner.Read(ref reader, type, options);

    public override void Write(Utf8JsonWriter writer, T value, JsonSerializerOptions options) => inner.Write(writer, value, options);
}

static class NullKeepsValue
{
    public static JsonConverter? For(JsonPropertyInfo property, object made, JsonSerializerOptions options)
    {
        // A nullable property can hold null itself, and its type would violate the struct
        // constraint.
        if (Nullable.GetUnderlyingType(property.PropertyType) is not null)
            return null;
        return (JsonConverter)
            Activator.CreateInstance(
                typeof(NullKeepsValue<>).MakeGenericType(property.PropertyType),
                property.Get!(made),
                options.GetConverter(property.PropertyType)
            )!;
    }
}

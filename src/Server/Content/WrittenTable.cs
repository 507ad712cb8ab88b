/*
 * Keeps a table's finished JSON bytes, which its converter copies into the output instead of
 * serializing the rows again.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tarvo.Server.Content;

/// <summary>A master table as JSON, written once.</summary>
[JsonConverter(typeof(Writer))]
public sealed class WrittenTable(byte[] json)
{
    readonly byte[] _json = json;

    sealed class Writer : JsonConverter<WrittenTable>
    {
        public override WrittenTable Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException("Tables are only written.");

        /// <summary>
        /// Without validation, the bytes must already be one complete JSON value in UTF-8.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, WrittenTable table, JsonSerializerOptions options) =>
            writer.WriteRawValue(table._json, skipInputValidation: true);
    }
}

using System.Text.Json;
using System.Text.Json.Serialization;

namespace Tarvo.Server.Calls;

/// <summary>
/// The usual answer: "master" (tables that are sent only in answers), "user_data" (what changed) and "reward" (what was granted). Parts
/// without content are written as empty objects, which every client reads.
/// </summary>
[JsonConverter(typeof(Writer))]
public sealed class Envelope
{
    readonly List<(string Name, object Value)> _parts;

    internal Envelope(AnswerPart master, AnswerPart user, AnswerPart reward) =>
        _parts = [("master", master), ("user_data", user), ("reward", reward)];

    /// <summary>Adds a key beside the three parts, which a few answers have.</summary>
    public Envelope With(string name, object value)
    {
        _parts.Add((name, value));
        return this;
    }

    sealed class Writer : JsonConverter<Envelope>
    {
        public override Envelope Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
            throw new NotSupportedException("Answers are only written.");

        public override void Write(Utf8JsonWriter writer, Envelope envelope, JsonSerializerOptions options)
        {
            writer.WriteStartObject();
            foreach (var (name, value) in envelope._parts)
            {
                writer.WritePropertyName(name);
                JsonSerializer.Serialize(writer, value, value.GetType(), options);
            }

            writer.WriteEndObject();
        }
    }
}

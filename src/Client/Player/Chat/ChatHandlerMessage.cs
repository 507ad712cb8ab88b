using System.Text.Json;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Reads a pushed chat message. Missing members keep their defaults.</summary>
/// <exception cref="JsonException">The data isn't a chat message.</exception>
public sealed class ChatHandlerMessage(Faye.Message message)
{
    public MessageDTO MessageDTO { get; } = message.Data.Deserialize<MessageDTO>(RecordJson.Options) ?? throw new JsonException("No data.");
}

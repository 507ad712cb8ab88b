using System.Text.Json;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>What a pushed message says in the chat. Members that it lacks keep their defaults.</summary>
/// <exception cref="JsonException">Its data is no chat message.</exception>
public sealed class ChatHandlerMessage(Faye.Message message)
{
    public MessageDTO MessageDTO { get; } = message.Data.Deserialize<MessageDTO>(RecordJson.Options) ?? throw new JsonException("No data.");
}

using System.Globalization;
using System.Text.Json;
using Tarvo.Data.Battle.EventInfo;
using Tarvo.Data.Json;

namespace Tarvo.Model.Battle;

/// <summary>A message of the battle server. It is parsed completely before any of it takes effect.</summary>
public sealed class BattleHandlerMessage
{
    /// <exception cref="JsonException">The text isn't a valid message.</exception>
    public static BattleHandlerMessage Read(string text)
    {
        try
        {
            using var document = JsonDocument.Parse(text);
            return new(document.RootElement);
        }
        catch (Exception error) when (error is KeyNotFoundException or InvalidOperationException or FormatException or OverflowException)
        {
            throw new JsonException("A message of the battle server can't be read.", error);
        }
    }

    public BattleHandlerMessage(JsonElement json)
    {
        Time = int.Parse(json.GetProperty("time").ToString(), CultureInfo.InvariantCulture);
        var data = json.GetProperty("data");
        PlayerInfos = data.GetProperty("player_infos").Deserialize<List<PlayerInfo>>(RecordJson.Options) ?? [];
        Actions = [.. data.GetProperty("actions").EnumerateArray().Select(action => new HandlerAction(action))];
    }

    /// <summary>Milliseconds since the battle began.</summary>
    public int Time { get; }
    public IReadOnlyList<PlayerInfo> PlayerInfos { get; }
    public IReadOnlyList<HandlerAction> Actions { get; }

    /// <summary>Whether this is only a keep-alive, sent after a long time without events.</summary>
    public bool IsSignOfLife => Actions.All(static action => action.InfoType == "ping");
}

using System.Text;
using System.Text.Json;
using Mirel.Engine;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;

namespace Tarvo.Model.Battle;

/// <summary>The battle of the tutorial, recorded once: how it begins and ends, and all that its server said.</summary>
public sealed class TutorialBattleModel
{
    [Inject]
    readonly TutorialAggregationModel _tutorialAggregationModel;

    string _read = "";

    public BattleStartDTO BattleStartDTO { get; private set; } = new();
    public BattleFinishDTO BattleFinishDTO { get; private set; } = new();
    public IReadOnlyList<BattleHandlerMessage> BattleHandlerMessages { get; private set; } = [];

    /// <summary>Reads what the tutorial's download has brought, unless that has been done.</summary>
    /// <exception cref="JsonException">There is no battle in it.</exception>
    public void Read()
    {
        var json = _tutorialAggregationModel.TutorialBattleJson;
        if (json.Length == 0)
            throw new JsonException("The tutorial's battle hasn't been downloaded.");
        if (_read != json)
            SetJsonData(json);
        _read = json;
    }

    /// <summary>The messages are found wherever they stand in the text.</summary>
    public void SetJsonData(string json)
    {
        using (var document = JsonDocument.Parse(json))
        {
            var battle = document.RootElement.GetProperty("tutorial_battle");
            BattleStartDTO = battle.GetProperty("battle_start").Deserialize<BattleStartDTO>(RecordJson.Options) ?? new();
            BattleFinishDTO = battle.GetProperty("battle_finish").Deserialize<BattleFinishDTO>(RecordJson.Options) ?? new();
        }
        var messages = new List<BattleHandlerMessage>();
        ReadOnlySpan<byte> rest = Encoding.UTF8.GetBytes(json);
        while (rest.IndexOf("{\"data\":"u8) is >= 0 and var start)
        {
            rest = rest[start..];
            var reader = new Utf8JsonReader(rest);
            using var message = JsonDocument.ParseValue(ref reader);
            messages.Add(new(message.RootElement));
            rest = rest[(int)reader.BytesConsumed..];
        }
        BattleHandlerMessages = messages;
    }

    /// <summary>The first message with an action of this kind.</summary>
    public BattleHandlerMessage? Find(string infoType) =>
        BattleHandlerMessages.FirstOrDefault(message => message.Actions.Any(action => action.InfoType == infoType));
}

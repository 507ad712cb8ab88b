using System.Text;
using System.Text.Json;
using Tarvo.Data.Json;

namespace Tarvo.Model.Battle;

/// <summary>The recording of the tutorial's battle: its start, its result, and all messages of its server.</summary>
public sealed class TutorialBattleModel
{
    [Inject]
    readonly TutorialAggregationModel _tutorialAggregationModel;

    public BattleStartDTO BattleStartDTO { get; private set; } = new();
    public BattleFinishDTO BattleFinishDTO { get; private set; } = new();
    public IReadOnlyList<BattleHandlerMessage> BattleHandlerMessages { get; private set; } = [];

    /// <summary>Reads the recording from the tutorial's download. Each battle reads it again, since battles change the records.</summary>
    /// <exception cref="JsonException">The download contains no battle.</exception>
    public void Read()
    {
        var json = _tutorialAggregationModel.TutorialBattleJson;
        if (json.Length == 0)
            throw new JsonException("The tutorial's battle hasn't been downloaded.");
        using var document = JsonDocument.Parse(json);
        SetJsonData(document.RootElement.GetProperty("tutorial_battle").Deserialize<TutorialBattleData>(RecordJson.Options) ?? new(), json);
    }

    /// <param name="json">The whole file. The messages can be anywhere in it.</param>
    public void SetJsonData(TutorialBattleData tutorialBattleData, string json)
    {
        (BattleStartDTO, BattleFinishDTO) = (tutorialBattleData.BattleStart, tutorialBattleData.BattleFinish);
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

    /// <summary>Returns the first message with an action of this kind.</summary>
    public BattleHandlerMessage? Find(string infoType) =>
        BattleHandlerMessages.FirstOrDefault(message => message.Actions.Any(action => action.InfoType == infoType));
}

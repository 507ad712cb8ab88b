/*
 * Records progress through events as lists of codes, so that other code can ask whether an event,
 * story or quest group is already known. Each Add method passes its own list to Mark, and the
 * matching Contains method searches the same list. The last quest group is different: it is a
 * value per event, found through Last and overwritten when it changes.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The events that the player has entered, and the quest group last opened in each.</summary>
public sealed class EventOpenSaveModel : SavableModel<EventOpenSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_openedEventCodes")]
        public List<string> OpenedEventCodes { get; set; } = [];

        [JsonPropertyName("_openedEventStoryCodes")]
        public List<string> OpenedEventStoryCodes { get; set; } = [];

        [JsonPropertyName("_releasedQuestGroupCodes")]
        public List<string> ReleasedQuestGroupCodes { get; set; } = [];

        [JsonPropertyName("_lastSelectQuestGroupDatas")]
        public List<LastSelectQuestGroupData> LastSelectQuestGroupDatas { get; set; } = [];
    }

    public sealed class LastSelectQuestGroupData : Record
    {
        [JsonPropertyName("eventCode")]
        public string EventCode { get; set; } = "";

        [JsonPropertyName("questGroupCode")]
        public string QuestGroupCode { get; set; } = "";
    }

    protected override bool SaveDividedFile => true;

    public void AddEventCode(string code) => Mark(Stored.OpenedEventCodes, code);

    public bool IsEventContains(string code) => Stored.OpenedEventCodes.Contains(code);

    public void AddStoryCode(string code) => Mark(Stored.OpenedEventStoryCodes, code);

    public bool IsStoryContains(string code) => Stored.OpenedEventStoryCodes.Contains(code);

    public void AddReleasedQuestGroupCode(string code) => Mark(Stored.ReleasedQuestGroupCodes, code);

    public bool IsReleasedQuesGroupContains(string code) => Stored.ReleasedQuestGroupCodes.Contains(code);

    public void SaveLastOpenQuestGroupCode(string eventCode, string questGroupCode)
    {
        // Updating the entry in place keeps one per event, which Last needs because it returns the
        // first match. Saving g1 and then g2 for event e leaves only (e, g2).
        if (Last(eventCode) is { } data)
            data.QuestGroupCode = questGroupCode;
        else
            Stored.LastSelectQuestGroupDatas.Add(new() { EventCode = eventCode, QuestGroupCode = questGroupCode });
        // Changing an entry or the list only touches memory, so both branches need this save.
        Save();
    }

    public bool IsLastOpenQuestGroupContains(string eventCode) => Last(eventCode) is not null;

    /// <summary>
    /// Null means that no group was ever saved for the event.
    /// </summary>
    public string? GetLastOpenQuestGroupCode(string eventCode) => Last(eventCode)?.QuestGroupCode;

    LastSelectQuestGroupData? Last(string eventCode) => Stored.LastSelectQuestGroupDatas.Find(data => data.EventCode == eventCode);
}

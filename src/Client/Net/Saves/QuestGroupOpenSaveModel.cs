/*
 * Remembers which quest groups were opened and which EX boss stories were played, in two separate
 * lists of codes. Each Add method passes its list to Mark, and the matching Contains method
 * searches the same list. A code in one list therefore has no effect on the other's answers.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The quest groups that have been opened before, and the stories before EX bosses that have played.</summary>
public sealed class QuestGroupOpenSaveModel : SavableModel<QuestGroupOpenSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_openedQuestGroupCodes")]
        public List<string> OpenedQuestGroupCodes { get; set; } = [];

        [JsonPropertyName("_openedEXBossQuestStoryCodes")]
        public List<string> OpenedEXBossQuestStoryCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public void AddQuestGroupCode(string code) => Mark(Stored.OpenedQuestGroupCodes, code);

    public bool IsQuesGroupContains(string code) => Stored.OpenedQuestGroupCodes.Contains(code);

    public void AddEXBossQuestStoryCode(string code) => Mark(Stored.OpenedEXBossQuestStoryCodes, code);

    public bool IsEXBossQuestStoryContains(string code) => Stored.OpenedEXBossQuestStoryCodes.Contains(code);
}

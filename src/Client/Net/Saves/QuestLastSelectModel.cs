/*
 * Remembers a single quest code, which each SaveCode call replaces.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The quest that the player chose last.</summary>
public sealed class QuestLastSelectModel : SavableModel<QuestLastSelectModel.Document>
{
    public sealed class Document : Record
    {
        /// <summary>
        /// The quest reported until the player has chosen one, so readers of a new Document get a
        /// code rather than an empty text.
        /// </summary>
        [JsonPropertyName("_lastSelectQuestCode")]
        public string LastSelectQuestCode { get; set; } = "quest_main_1_0001";
    }

    public string LastSelectQuestCode => Stored.LastSelectQuestCode;

    public void SaveCode(string questCode) => Change(stored => stored.LastSelectQuestCode = questCode);

    public void InitializeCode() => Clear();
}

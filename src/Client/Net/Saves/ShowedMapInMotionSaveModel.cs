/*
 * Remembers quest group codes in one list, which AddQuestGroupCode passes to the inherited Mark
 * and IsQuestGroupCodeContains searches.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The quest groups whose map has played its entrance animation.</summary>
public sealed class ShowedMapInMotionSaveModel : SavableModel<ShowedMapInMotionSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_showedQuestGroupCodes")]
        public List<string> ShowedQuestGroupCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public void AddQuestGroupCode(string code) => Mark(Stored.ShowedQuestGroupCodes, code);

    /// <summary>
    /// The comparison is exact and case-sensitive: with "G1" stored, "g1" isn't found.
    /// </summary>
    public bool IsQuestGroupCodeContains(string code) => Stored.ShowedQuestGroupCodes.Contains(code);
}

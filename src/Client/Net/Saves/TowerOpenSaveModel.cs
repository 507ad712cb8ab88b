/*
 * Tracks tower codes in two independent lists, so a tower can count as entered while its story
 * still counts as unplayed.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The towers that the player has entered, and those whose opening story has played.</summary>
public sealed class TowerOpenSaveModel : SavableModel<TowerOpenSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_openedTowerCodes")]
        public List<string> OpenedTowerCodes { get; set; } = [];

        [JsonPropertyName("_openedTowerStoryCodes")]
        public List<string> OpenedTowerStoryCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public void AddTowerCode(string code) => Mark(Stored.OpenedTowerCodes, code);

    /// <summary>
    /// Looks up the codes that AddTowerCode records. After AddTowerCode("T1") this finds "T1", but
    /// IsStoryContains("T1") needs its own AddStoryCode("T1").
    /// </summary>
    public bool IsEventContains(string code) => Stored.OpenedTowerCodes.Contains(code);

    public void AddStoryCode(string code) => Mark(Stored.OpenedTowerStoryCodes, code);

    public bool IsStoryContains(string code) => Stored.OpenedTowerStoryCodes.Contains(code);
}

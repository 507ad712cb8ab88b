/*
 * Remembers the codes of panel mission groups already shown: AddPanelMissionCode passes a code to
 * Mark with the stored list, and IsPanelMissionContains searches that list, so a code never added
 * gives false.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The groups of panel missions that the home screen has shown.</summary>
public sealed class PanelMissionOpenSaveModel : SavableModel<PanelMissionOpenSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_openPanelMissionGroupCodes")]
        public List<string> OpenPanelMissionGroupCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public void AddPanelMissionCode(string code) => Mark(Stored.OpenPanelMissionGroupCodes, code);

    public bool IsPanelMissionContains(string code) => Stored.OpenPanelMissionGroupCodes.Contains(code);
}

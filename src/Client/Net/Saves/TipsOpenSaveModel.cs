/*
 * Keeps two separate lists of shown tips, one by enum kind and one by string code, each with its
 * own method to mark and to look up. Marking a kind therefore doesn't make a code count as shown.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The tips that have been shown automatically.</summary>
public sealed class TipsOpenSaveModel : SavableModel<TipsOpenSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_openedTipsKinds")]
        public List<TipsEnum.TIPS_KIND> OpenedTipsKinds { get; set; } = [];

        [JsonPropertyName("_openedKindCodes")]
        public List<string> OpenedKindCodes { get; set; } = [];
    }

    protected override bool SaveDividedFile => true;

    public void AddTipsKind(TipsEnum.TIPS_KIND kind) => Mark(Stored.OpenedTipsKinds, kind);

    /// <summary>
    /// Gives false for an empty list, so on a new document no kind counts as shown.
    /// </summary>
    public bool IsTipsContains(TipsEnum.TIPS_KIND kind) => Stored.OpenedTipsKinds.Contains(kind);

    public void AddKindCode(string code) => Mark(Stored.OpenedKindCodes, code);

    public bool IsKindCodeContains(string code) => Stored.OpenedKindCodes.Contains(code);
}

/*
 * Keeps a single flag in the inherited Stored record, false on a first start, and writes the
 * document at each call of the setter, even if the flag stays the same.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>Whether automatic formation also fills the extra squad.</summary>
public sealed class AutoFormationSaveModel : SavableModel<AutoFormationSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_isExtraOrganize")]
        public bool IsExtraOrganize { get; set; }
    }

    protected override bool SaveDividedFile => true;

    public bool IsExtraOrganize() => Stored.IsExtraOrganize;

    public void SetExtraOrganize(bool isOn) => Change(stored => stored.IsExtraOrganize = isOn);
}

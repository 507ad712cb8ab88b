/*
 * Keeps two choices about automatic battles in the inherited Stored record: reads come straight
 * from memory, and a change is followed by Save, which writes the whole document again.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The towers that are fought automatically, and whether battles start with the quest buff.</summary>
public sealed class AutoBattleSettingSaveModel : SavableModel<AutoBattleSettingSaveModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_isAutoBattleTowerCodes")]
        public List<string> IsAutoBattleTowerCodes { get; set; } = [];

        [JsonPropertyName("_isUseQuestBuff")]
        public bool IsUseQuestBuff { get; set; }
    }

    protected override bool SaveDividedFile => true;

    public bool IsUseQuestBuff => Stored.IsUseQuestBuff;

    protected override void Initialize() => Stored.IsAutoBattleTowerCodes.Clear();

    public bool IsTowerContains(string towerCode) => Stored.IsAutoBattleTowerCodes.Contains(towerCode);

    /// <summary>
    /// Mark skips a code that is already listed, so adding a tower twice neither duplicates it nor
    /// writes the file.
    /// </summary>
    public void AddTowerCode(string towerCode) => Mark(Stored.IsAutoBattleTowerCodes, towerCode);

    public void RemoveTowerCode(string towerCode)
    {
        // Remove returns false for a code that isn't listed, and then nothing is written.
        if (Stored.IsAutoBattleTowerCodes.Remove(towerCode))
            Save();
    }

    public void SetUseQuestBuff(bool isOn) => Change(stored => stored.IsUseQuestBuff = isOn);
}

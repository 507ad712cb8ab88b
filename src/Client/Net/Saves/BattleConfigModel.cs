/*
 * Keeps the battle settings in a Document that holds a single BattleConfigDTO. Reads return that
 * object itself, while each setter passes Change a lambda that calls the DTO's method of the same
 * name, so no value is checked or limited here. CacheClear leaves the whole reset to Clear.
 */
using System.Text.Json.Serialization;
using Tarvo.Data.Json;

namespace Tarvo.Model;

/// <summary>The player's settings for battles.</summary>
public sealed class BattleConfigModel : SavableModel<BattleConfigModel.Document>
{
    public sealed class Document : Record
    {
        [JsonPropertyName("_battleConfigDTO")]
        public BattleConfigDTO BattleConfigDTO { get; set; } = new();
    }

    public BattleConfigDTO BattleConfigDTO => Stored.BattleConfigDTO;

    public void SetSubPartyAbilityBalloon(bool value) => Change(stored => stored.BattleConfigDTO.SetSubPartyAbilityBalloon(value));

    public void SetSubPartyBuff(bool value) => Change(stored => stored.BattleConfigDTO.SetSubPartyBuff(value));

    public void SetAutoSpecialAbility(bool value) => Change(stored => stored.BattleConfigDTO.SetAutoSpecialAbility(value));

    public void SetCanUseAceAutoSpecialAbility(bool value) =>
        Change(stored => stored.BattleConfigDTO.SetCanUseAceAutoSpecialAbility(value));

    public void SetCurrentTimeScale(float value) => Change(stored => stored.BattleConfigDTO.SetCurrentTimeScale(value));

    public void CacheClear() => Clear();
}

namespace Tarvo.Data.DTO;

/// <summary>The player's battle settings, kept on the device.</summary>
public sealed class BattleConfigDTO : Record
{
    /// <summary>Whether balloons show the abilities of the sub party.</summary>
    [JsonInclude]
    public bool SubPartyAbilityBalloon { get; private set; } = true;

    [JsonInclude]
    public bool SubPartyBuff { get; private set; } = true;

    [JsonInclude]
    public bool AutoSpecialAbility { get; private set; }

    /// <summary>Whether automatic use includes the ace's special ability.</summary>
    [JsonInclude]
    public bool CanUseAceAutoSpecialAbility { get; private set; } = true;

    [JsonInclude]
    public float CurrentTimeScale { get; private set; } = 1;

    public void SetSubPartyAbilityBalloon(bool value) => SubPartyAbilityBalloon = value;

    public void SetSubPartyBuff(bool value) => SubPartyBuff = value;

    public void SetAutoSpecialAbility(bool value) => AutoSpecialAbility = value;

    public void SetCanUseAceAutoSpecialAbility(bool value) => CanUseAceAutoSpecialAbility = value;

    public void SetCurrentTimeScale(float value) => CurrentTimeScale = value;
}

namespace Tarvo.Data.DTO;

/// <summary>The player's battle settings, kept on the device.</summary>
public sealed class BattleConfigDTO : Record
{
    /// <summary>Show the abilities of the sub party in balloons.</summary>
    [JsonInclude]
    public bool SubPartyAbilityBalloon { get; private set; } = true;

    [JsonInclude]
    public bool SubPartyBuff { get; private set; } = true;

    [JsonInclude]
    public bool AutoSpecialAbility { get; private set; }

    /// <summary>The automatic use takes the ace's special ability, too.</summary>
    [JsonInclude]
    public bool CanUseAceAutoSpecialAbility { get; private set; } = true;

    /// <summary>The speed of the battle.</summary>
    [JsonInclude]
    public float CurrentTimeScale { get; private set; } = 1;

    public void SetSubPartyAbilityBalloon(bool value) => SubPartyAbilityBalloon = value;

    public void SetSubPartyBuff(bool value) => SubPartyBuff = value;

    public void SetAutoSpecialAbility(bool value) => AutoSpecialAbility = value;

    public void SetCanUseAceAutoSpecialAbility(bool value) => CanUseAceAutoSpecialAbility = value;

    public void SetCurrentTimeScale(float value) => CurrentTimeScale = value;
}

using static Tarvo.Data.Enum.Battle.SpecialAbilityEnum;

namespace Tarvo.Model.Battle;

/// <summary>The unit's special abilities: checks whether one can be used, and uses it.</summary>
public sealed partial class PlayerUnitModel
{
    public STATUS GetSpecialAbilityStatus(string abilityCode)
    {
        if (!IsAlive)
            return STATUS.Dead;
        if (BattlePlayerUnitDTO.SpecialAbilities.FirstOrDefault(ability => ability.Code == abilityCode) is not { } ability)
            return STATUS.None;
        if (ability.LeftMsec > 0)
            return STATUS.CTDeficiency;
        if (_specialAbilityPointModel.DisplaySpecialAbilityPoint < ability.ConsumedSpecialPoint)
            return STATUS.BPDeficiency;
        return ability.CompleteTerms(GetBuffInfos) ? STATUS.Available : STATUS.TermsFailure;
    }

    /// <summary>Sends the command to the server. The caller checks first whether the ability can be used.</summary>
    /// <param name="isManual">Whether the player chose it.</param>
    public async Task UseSpecialAbility(string abilityCode, bool isManual)
    {
        if (
            CoreModel.CurrentStatus == CoreModel.STATUS.LOOP
            && BattlePlayerUnitDTO.SpecialAbilityCodes.Count > 0
            && CoreModel.RealTimeBattleProxy is { } proxy
        )
            await proxy.UseSpecialAbilityCmd(BattleIndex, abilityCode, isManual);
    }

    /// <param name="time">Milliseconds since the last frame.</param>
    public void UpdateAbilityRecast(int time)
    {
        foreach (var ability in BattlePlayerUnitDTO.ActiveAbilities)
            ability.SetLeftMsec(time, false);
        foreach (var ability in BattlePlayerUnitDTO.SpecialAbilities)
            ability.SetLeftMsec(time, false);
    }
}

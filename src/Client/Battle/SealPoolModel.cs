/*
 * Selects the seals that are in the hand and gives each its master data. Initialize replaces the
 * whole hand, so nothing remains from an earlier call.
 */
using Tarvo.Model.Master;

namespace Tarvo.Model.Battle;

/// <summary>The seals that the party takes into the battle.</summary>
public sealed class SealPoolModel : BaseBattleModel
{
    const int NotInHand = -1;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    /// <summary>In the order of the party's seals.</summary>
    public IReadOnlyList<BattleSealDTO> Hand { get; private set; } = [];

    public void Initialize(IReadOnlyList<BattleSealDTO> sealList)
    {
        // Copied into a list of its own, but the seals are the caller's objects, so SetMaster
        // changes those too.
        Hand = [.. sealList.Where(seal => seal.HandIndex != NotInHand)];
        foreach (var seal in Hand)
            SetMaster(seal);
    }

    void SetMaster(BattleSealDTO seal)
    {
        // Without a status for this code and level there is no ability code; the seal then gets a
        // null ability and an empty list of effects.
        var ability = _sealMasterModel.GetSealLevelStatusMasterBySealCodeAndLevel(seal.SealCode, seal.Level)?.ActiveAbilityCode;
        seal.SetMaster(
            _sealMasterModel.GetSealMaster(seal.SealCode),
            ability is null ? null : _activeAbilityMasterModel.GetActiveAbilityMaster(ability),
            ability is null ? [] : _activeAbilityMasterModel.GetActiveAbilityEffectMasters(ability)
        );
    }
}

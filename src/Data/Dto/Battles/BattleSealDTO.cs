/*
 * Holds a seal of the battle with the master data that describes it. The masters start out null or
 * empty and are filled through SetMaster, which replaces all three together; until then both
 * descriptions read as empty text.
 */
using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>A seal in hand.</summary>
public sealed class BattleSealDTO : Record
{
    public int Id { get; init; }
    public int HandIndex { get; set; }
    public string SealCode { get; init; } = "";
    public int Level { get; init; }

    public SealMaster? SealMaster { get; private set; }
    public ActiveAbilityMaster? ActiveAbilityMaster { get; private set; }
    /// <summary>
    /// The effects are passed in by the caller and not looked up from the ability here.
    /// </summary>
    public IReadOnlyList<ActiveAbilityEffectMaster> ActiveAbilityEffectMasters { get; private set; } = [];
    public string Description => SealMaster?.Description ?? "";
    public string AbilityDescription => ActiveAbilityMaster?.Description ?? "";

    public void SetMaster(
        SealMaster? sealMaster,
        ActiveAbilityMaster? activeAbilityMaster,
        IReadOnlyList<ActiveAbilityEffectMaster> activeAbilityEffectMasters
    )
    {
        SealMaster = sealMaster;
        ActiveAbilityMaster = activeAbilityMaster;
        ActiveAbilityEffectMasters = activeAbilityEffectMasters;
    }
}

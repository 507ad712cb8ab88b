/*
 * Builds the requests with which UnitModel loads units, sends growth and toggles favourites. Each
 * call ends in OrThrow, and UnitModel.CallEnhancementAPI decides from the exception whether to
 * revert growth or keep it for another try. Reinforce can be repeated because its levels are
 * absolute: a unit raised from 10 to 13 sends 13 both times.
 */
namespace Tarvo.Model;

/// <summary>The server's calls for units.</summary>
public sealed class UnitProxy(BaseModel caller) : BaseProxy(caller)
{
    /// <summary>
    /// The answer also carries the album. UnitModel replaces its whole list with these units and
    /// forgets unsent growth, so growth should be sent before this is called.
    /// </summary>
    public Task<UnitDTOs> GetUnits(bool cancelAutoHideLoadingFlag) =>
        GetJson<UnitDTOs>("/api/v2/units", cancelAutoHideLoadingFlag: cancelAutoHideLoadingFlag).OrThrow();

    /// <summary>Sends the state that the unit has reached, not the steps.</summary>
    public Task<ReinforceResultDTO> Reinforce(UnitDTO unit, bool cancelAutoHideLoadingFlag, bool totalPowerSync, bool useItemBox) =>
        PostJson<ReinforceResultDTO>(
                "/api/v2/units/reinforce",
                new()
                {
                    ["unit_id"] = unit.Id,
                    ["level"] = unit.Level,
                    ["attainment_count"] = unit.AttainmentCount,
                    ["evolution_count"] = unit.EvolutionCount,
                    ["normal_ability_level"] = unit.GetCurrentNormalAbilityLevel,
                    ["special_ability_level"] = unit.GetCurrentLimitBreakLevel(),
                    ["equipment_code"] = unit.CurrentEquipment?.EquipmentCode ?? "",
                    ["equipment_level"] = unit.CurrentEquipment?.Level ?? 0,
                    ["bond_level"] = unit.BondLevel,
                    ["total_power_sync"] = totalPowerSync,
                    ["use_item_box"] = useItemBox,
                },
                cancelAutoHideLoadingFlag
            )
            .OrThrow();

    /// <summary>The server toggles the favourite; no value is sent.</summary>
    public Task<UnitDTOs> UpdateFavorite(long unitId) =>
        PostJson<UnitDTOs>("/api/v2/units/update_favorite", new() { ["unit_id"] = unitId }).OrThrow();
}

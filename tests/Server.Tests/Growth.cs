/*
 * Builds the request body from a unit's target values, so that a test names just those it cares
 * about. The normal ability stays at level 1 and the power sync stays on, whatever the caller
 * passes.
 */
namespace Tarvo.Server.Tests;

/// <summary>The request that the game sends for a unit that has grown.</summary>
static class Growth
{
    public static object Of(
        long id,
        int level = 1,
        int stars = 0,
        int boosts = 0,
        string gear = "",
        int gearLevel = 0,
        bool useBoxes = false,
        int bond = -1,
        int special = 1
    ) =>
        new
        {
            unit_id = id,
            level,
            attainment_count = stars,
            evolution_count = boosts,
            normal_ability_level = 1,
            special_ability_level = special,
            equipment_code = gear,
            equipment_level = gearLevel,
            bond_level = bond,
            total_power_sync = true,
            use_item_box = useBoxes,
        };
}

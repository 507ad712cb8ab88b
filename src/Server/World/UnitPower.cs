using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>What a player's units can do, reckoned by the very rules of the client.</summary>
public static class UnitPower
{
    /// <summary>Fills in the unit's total stats and power; a quest may add to them.</summary>
    public static UnitDTO WithStatus(this Call call, UnitDTO unit, QuestRevisedStatusDTO? questRevisedStatus = null)
    {
        unit.SetMaster(
            call.World.Get<UnitMaster>(unit.UnitCode),
            [.. unit.PerkPassiveAbilityCodes.Select(call.World.Find<PassiveAbilityMaster>).OfType<PassiveAbilityMaster>()],
            call.World.Rows<PerkRarityMaster>().ToDictionary(row => row.Rarity)
        );
        unit.UpdateStatus(call.State.Get<CollectionSection>().Book, questRevisedStatus);
        return unit;
    }

    /// <summary>The power of everything the player owns, as rankings and profiles tell it.</summary>
    public static int TotalPower(this Call call) => call.State.Get<UnitsSection>().Units.Sum(unit => call.WithStatus(unit).GetPower());

    /// <summary>The power of another player's unit, of which only its growth is known.</summary>
    public static int Of(GameWorld world, RankingSquadUnitDTO row)
    {
        var unit = new UnitDTO
        {
            UnitCode = row.UnitCode,
            Level = row.Level,
            AttainmentCount = row.AttainmentCount,
            EvolutionCount = row.EvolutionCount,
            BondLevel = row.BondLevel,
            PerkLevel = 1,
        };
        UnitRules.Renew(world, unit);
        unit.SetMaster(world.Get<UnitMaster>(unit.UnitCode), [], new Dictionary<int, PerkRarityMaster>());
        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
        return unit.GetPower();
    }
}

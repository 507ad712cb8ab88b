using System.Runtime.CompilerServices;
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>The power of a player's units, calculated with the client's own code.</summary>
public static class UnitPower
{
    /// <summary>The most that all units of another player have together.</summary>
    const long BestPower = 400_000;

    /// <summary>The power of all units of each rival: never less than that of the party on display.</summary>
    static readonly ConditionalWeakTable<GameWorld, Dictionary<Rivals.Rival, long>> _powers = [];

    /// <summary>Calculates the unit's total stats and power, including a quest's bonus if there is one.</summary>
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

    /// <summary>The power of all the player's units together, as shown in rankings and profiles.</summary>
    public static int TotalPower(this Call call) => call.State.Get<UnitsSection>().Units.Sum(unit => call.WithStatus(unit).GetPower());

    /// <summary>The ranking by the power of all units.</summary>
    internal static Rankings.Board Board(Call call) =>
        new("power", BestPower, call.TotalPower()) { ValueOf = rival => PowersIn(call.World)[rival] };

    static Dictionary<Rivals.Rival, long> PowersIn(GameWorld world) =>
        _powers.GetValue(world, static world =>
            Rivals
                .In("power", BestPower)
                .ToDictionary(static line => line.Rival, line => Math.Max(line.Value, RivalParties.PowerOf(world, line.Rival)))
        );

    /// <summary>The power of another player's unit, from its growth alone.</summary>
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

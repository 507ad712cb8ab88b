using System.Text.Json;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Players;
using Tarvo.Server.Api;
using Tarvo.Server.Battle;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Tests;

/// <summary>Battles without a connection or a clock, for parties that are given by the numbers of their heroes and seals.</summary>
static class Sparring
{
    /// <param name="level">Levels beyond the highest one of a hero go into boosts, equipment and bonds.</param>
    /// <param name="heroes">Squads of up to four, such as "3 1 4 2 / 7 6"; the first of each leads.</param>
    public static BattlePlan Plan(this TestServer server, string quest, int level, string heroes, params int[] seals)
    {
        var call = server.Get<ApiDispatcher>().Newcomer();
        var squads = heroes.Split('/').Select(squad => squad.Trim().Split(' ').Select(int.Parse).Select(Codes.Unit).ToList()).ToList();
        call.State.GiveUnits(call.World, squads.SelectMany(squad => squad));
        call.State.RaiseUnits(call.World, Math.Min(level, HeroContent.MaxLevel));
        if (level - HeroContent.MaxLevel is var more and > 0)
            foreach (var unit in call.State.Get<UnitsSection>().Units)
                (UnitGrowth.Of(unit) with { Evolutions = more, Equipment = more / 2, Bond = more / 2 }).Apply(call.World, unit);
        call.State.GiveSeals(seals.Select(Codes.Seal));
        var units = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.UnitCode, unit => unit.Id);
        var owned = call.State.Get<SealsSection>().Seals.ToDictionary(seal => seal.SealCode, seal => seal.Id);
        var party = new PartyDTO(
            "",
            [
                .. squads.Select(
                    (squad, index) => new SquadDTO(index, 0, [.. squad.Select((code, place) => new SquadUnitDTO(units[code], place))])
                ),
            ],
            [.. seals.Select((seal, place) => new PartyDeckSealDTO(owned[Codes.Seal(seal)], place))]
        );
        return Muster.Plan(call, call.World.Get<QuestMaster>(quest), party, isBuffed: false);
    }

    /// <summary>Fights to the end.</summary>
    public static Fight Spar(this BattlePlan plan, int seed)
    {
        var fight = new Fight(plan, new Random(seed));
        fight.FightOn();
        return fight;
    }

    /// <summary>Returns everything that the fight has reported since the last call.</summary>
    public static List<(string Type, JsonElement Info)> Told(this Fight fight) =>
        fight.TakeFrame() is { } frame
            ?
            [
                .. JsonDocument
                    .Parse(frame)
                    .RootElement.GetProperty("data")
                    .GetProperty("actions")
                    .EnumerateArray()
                    .Select(action => (action.GetProperty("info_type").GetString()!, action.GetProperty("info"))),
            ]
            : [];
}

using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using LevelState = Tarvo.Data.DTO.PerkLevelDTO.LEVEL_STATE;

namespace Tarvo.Server.World;

/// <summary>The units' perk levels. A unit's special ability limits them.</summary>
static class Perks
{
    const int CoinsPerPoint = 10;

    /// <summary>The unit's perk levels, including those not reached yet.</summary>
    public static List<PerkLevelDTO> PerksOf(this Call call, UnitDTO unit)
    {
        var all = call.State.Get<PerksSection>().Levels;
        if (!all.TryGetValue(unit.Id, out var levels))
            all[unit.Id] = levels = [.. call.World.Rows<PerkLevelMaster>().Select(row => new PerkLevelDTO { Level = row.Level })];
        foreach (var level in levels)
            if (level.State == LevelState.None && level.Level <= unit.PerkLevel)
                level.State = LevelState.Grantable;
        return levels;
    }

    public static int HighestPerkLevel(UnitDTO unit) =>
        unit.SpecialActiveAbilities.Select(ability => ability.Level).DefaultIfEmpty(1).First();

    /// <summary>Adds perk points, and raises the level. At the highest level allowed now, points accumulate up to the next one.</summary>
    /// <returns>The points that the unit has no room for.</returns>
    public static int AddPerkPoints(this Call call, UnitDTO unit, int points)
    {
        unit.PerkPoint += points;
        while (unit.PerkLevel < HighestPerkLevel(unit) && PointsFor(call, unit.PerkLevel) is { } needed && unit.PerkPoint >= needed)
            (unit.PerkLevel, unit.PerkPoint) = (unit.PerkLevel + 1, unit.PerkPoint - needed);
        // Take only new points: if older ones disappeared, it would look like a loss.
        var surplus = Math.Clamp(unit.PerkPoint - (PointsFor(call, unit.PerkLevel) ?? 0), 0, points);
        unit.PerkPoint -= surplus;

        call.PerksOf(unit);
        call.User.Changed("units", unit);
        call.Touch("perk_party_units");
        return surplus;
    }

    /// <summary>Gives each unit of the perk party this many points.</summary>
    public static void TeachPerkParty(this Call call, int points) =>
        call.ExchangePerkPoints(call.PerkParty().Sum(unit => call.AddPerkPoints(unit, points)));

    /// <summary>Turns surplus points into coins, which the answer lists separately; those of a skipped quest's runs together.</summary>
    public static void ExchangePerkPoints(this Call call, int surplus)
    {
        if (surplus <= 0)
            return;
        var coins = call.GrantQuietly(Codes.UnitCoin, surplus * CoinsPerPoint).Icon;
        var told = call.Reward.List("perk_point_exchange_result");
        if (told is [RewardItem2DTO before])
            before.MainIcon.Quantity += coins.Quantity;
        else
            told.Add(new RewardItem2DTO(coins) { Kind = RewardItem2DTO.DropKind.PerkExchangeReward });
    }

    /// <summary>The places of the perk party. At first it has the player's first units.</summary>
    public static List<PerkPartyUnitDTO> PerkPlaces(this Call call)
    {
        var (section, units) = (call.State.Get<PerksSection>(), call.State.Get<UnitsSection>().Units);
        if (section.Party.Count == 0)
            section.Party =
            [
                .. Enumerable.Range(0, PerksSection.Places).Select(i => new PerkPartyUnitDTO(i, i < units.Count ? units[i].Id : 0)),
            ];
        return section.Party;
    }

    public static IEnumerable<UnitDTO> PerkParty(this Call call)
    {
        var units = call.State.Get<UnitsSection>().Units;
        return call.PerkPlaces().Select(place => units.Find(unit => unit.Id == place.UnitId)).OfType<UnitDTO>();
    }

    /// <summary>The points needed for the next level; null after the last one.</summary>
    static int? PointsFor(Call call, int level) =>
        level < call.World.Rows<PerkLevelMaster>().Max(row => row.Level)
            ? call.World.Rows<PerkLevelMaster>().First(row => row.Level == level).RequiredPoint
            : null;
}

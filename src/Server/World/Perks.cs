using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using LevelState = Tarvo.Data.DTO.PerkLevelDTO.LEVEL_STATE;

namespace Tarvo.Server.World;

/// <summary>Perk levels of units. A unit's special ability says how far they go.</summary>
static class Perks
{
    const int CoinsPerPoint = 10;

    /// <summary>The perk levels of a unit, one for each there is.</summary>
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

    /// <summary>At the highest level that the unit may have now, points gather up to the next one.</summary>
    /// <returns>The points for which the unit has no room.</returns>
    public static int AddPerkPoints(this Call call, UnitDTO unit, int points)
    {
        unit.PerkPoint += points;
        while (unit.PerkLevel < HighestPerkLevel(unit) && PointsFor(call, unit.PerkLevel) is { } needed && unit.PerkPoint >= needed)
            (unit.PerkLevel, unit.PerkPoint) = (unit.PerkLevel + 1, unit.PerkPoint - needed);
        // What gathered at the last level before stays: it would look like a loss.
        var surplus = Math.Clamp(unit.PerkPoint - (PointsFor(call, unit.PerkLevel) ?? 0), 0, points);
        unit.PerkPoint -= surplus;

        call.PerksOf(unit);
        call.User.Changed("units", unit);
        call.Touch("perk_party_units");
        return surplus;
    }

    /// <summary>Each unit of the perk party learns as much.</summary>
    public static void TeachPerkParty(this Call call, int points) =>
        call.ExchangePerkPoints(call.PerkParty().Sum(unit => call.AddPerkPoints(unit, points)));

    /// <summary>Points for which no unit has room become coins, which the answer tells apart; those of a skipped quest's runs together.</summary>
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

    /// <summary>The places of the party. It begins with the player's first units.</summary>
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

    /// <summary>What the next level takes; nothing after the last one.</summary>
    static int? PointsFor(Call call, int level) =>
        level < call.World.Rows<PerkLevelMaster>().Max(row => row.Level)
            ? call.World.Rows<PerkLevelMaster>().First(row => row.Level == level).RequiredPoint
            : null;
}

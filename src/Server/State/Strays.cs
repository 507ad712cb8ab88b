/*
 * Splits a player's units, seals, presents and items into those whose code still has a row in the
 * world's tables and those without one, which wait in the strays section. Each run judges both
 * sides anew, so one pass sets records aside and brings others back. Parties and perks are cleaned
 * afterwards, because they refer to units and seals by id. New ids count both sides.
 */
using Tarvo.Server.Content;

namespace Tarvo.Server.State;

/// <summary>Content edits can remove what players own. Keeps such records out of the game, so that no call meets them.</summary>
static class Strays
{
    /// <summary>Moves records without a row to the <see cref="StraysSection"/>, and back once they have a row again.</summary>
    public static void SetAside(PlayerState player, GameWorld world, ILogger log)
    {
        var strays = player.Get<StraysSection>();
        Sort(player.Get<UnitsSection>().Units, strays.Units, unit => Lacking<UnitMaster>(unit.UnitCode));
        Sort(player.Get<SealsSection>().Seals, strays.Seals, seal => Lacking<SealMaster>(seal.SealCode));
        Sort(player.Get<PresentsSection>().Waiting, strays.Presents, present => Lacking<ItemMaster>(present.ItemCode));

        var items = player.Get<ItemsSection>();
        var amounts = items.Amounts.Select(item => new ItemDTO { ItemCode = item.Key, Quantity = item.Value }).ToList();
        Sort(amounts, strays.Items, item => Lacking<ItemMaster>(item.ItemCode));
        items.Amounts.Clear();
        // Adds up, since a returning stray may meet an amount gained meanwhile: 2 owned and 3 set
        // aside become 5.
        foreach (var item in amounts)
            items.Amounts[item.ItemCode] = items.Amounts.GetValueOrDefault(item.ItemCode) + item.Quantity;

        if (strays.Units.Count + strays.Seals.Count > 0)
            LeaveParties(player, strays);

        bool Lacking<TRow>(string code)
            where TRow : Data.Json.Record
        {
            if (world.Find<TRow>(code) != null)
                return false;
            // Strays are tested again on each run, so the warning repeats until the row is back.
            log.LogWarning(
                "Player {Id} has {Code}, which is no {Table}. It is kept, and left out of the game.",
                player.ID,
                code,
                typeof(TRow).Name
            );
            return true;
        }
    }

    /// <summary>Ids also count strays, so that one that returns keeps its own.</summary>
    public static long NextUnitID(this PlayerState player) =>
        player.Get<UnitsSection>().Units.Count + player.Get<StraysSection>().Units.Count + 1;

    /// <summary>
    /// With 5 seals in the game and 2 set aside, the next id is 8; 6 could already belong to one of
    /// them.
    /// </summary>
    public static long NextSealID(this PlayerState player) =>
        player.Get<SealsSection>().Seals.Count + player.Get<StraysSection>().Seals.Count + 1;

    static void Sort<T>(List<T> owned, List<T> aside, Func<T, bool> isStray)
    {
        // The lookup is filled at once, so both lists can be cleared below. Returning records come
        // after those already owned.
        var sorted = owned.Concat(aside).ToLookup(isStray);
        owned.Clear();
        owned.AddRange(sorted[false]);
        aside.Clear();
        aside.AddRange(sorted[true]);
    }

    /// <summary>
    /// Empties the places of strays by setting their id to 0. A record that returns later isn't put
    /// back into its place.
    /// </summary>
    static void LeaveParties(PlayerState player, StraysSection strays)
    {
        bool IsStrayUnit(long id) => strays.Units.Exists(unit => unit.Id == id);
        bool IsStraySeal(long id) => strays.Seals.Exists(seal => seal.Id == id);

        foreach (var party in player.Get<PartiesSection>().Parties.Values)
        {
            foreach (var squad in party.Squads)
            foreach (var place in squad.SquadUnits.Where(place => IsStrayUnit(place.UnitID)).ToList())
                squad.UpdateUnitID(place.Index, 0);
            var deck = party.PartySeals.Select(place => IsStraySeal(place.SealID) ? new PartyDeckSealDTO(0, place.Index) : place);
            party.PartySeals = [.. deck];
        }

        var perks = player.Get<PerksSection>();
        perks.Party = [.. perks.Party.Select((place, index) => IsStrayUnit(place.UnitId) ? new PerkPartyUnitDTO(index, 0) : place)];
    }
}

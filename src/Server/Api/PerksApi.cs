/*
 * Moves each perk level of a unit through three states: Draw takes it from Grantable to Selecting,
 * Confirm from Selecting to Confirmed, and Reset from Confirmed back to Grantable. Train feeds the
 * unit points from items. All of these find their target with Unit, which looks only in the perk
 * party, so Arrange has to place a unit there first. The handlers change the stored objects in
 * place, and their answers then show the party as Party rebuilds it from the places and the units.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;
using Kind = Tarvo.Data.Master.ItemMaster.ITEM_KIND;
using LevelState = Tarvo.Data.DTO.PerkLevelDTO.LEVEL_STATE;

namespace Tarvo.Server.Api;

/// <summary>
/// Perks: abilities that units get by lot. For a level that a unit has reached, a catalyst draws three abilities from its table. The player
/// keeps one of them or draws again.
/// </summary>
sealed class PerksApi : IApi
{
    /// <summary>
    /// The limit that Train passes to call.Count for the items used in one request.
    /// </summary>
    const int MostAtOnce = 9999;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("perk_party_units", Party);
        // A gift of either kind goes to TeachPerkParty by its amount, so it concerns the party and
        // not one chosen unit.
        foreach (var kind in new[] { Kind.PerkExp, Kind.JourneyPerkExp })
            routes.Grants(kind, gift => gift.Call.TeachPerkParty(gift.Amount));
        routes.Get("perk", Answer);
        routes.Get("perk/perk_tables", call => call.AnswerWhole("m.perk_table_masters"));
        routes.Parting("perk", Arrange);
        routes.Post("perk/use_perk_point_item", Train);
        routes.Post("perk/random_pick", Draw);
        routes.Post("perk/repick", DrawAgain);
        routes.Post("perk/confirm", Confirm);
        routes.Post("perk/reset", Reset);
    }

    static Envelope Answer(Call call)
    {
        // Party builds this list from the units too, so it can differ after a change to a unit
        // alone, with no place changed.
        call.Touch("perk_party_units");
        return call.Answer("u.perk_party_units u.items u.units u.gem");
    }

    /// <summary>
    /// Yields an entry for each place, even an empty one. If no unit has the id of the place, the
    /// entry carries only its index.
    /// </summary>
    static IEnumerable<object> Party(Call call)
    {
        var units = call.State.Get<UnitsSection>().Units;
        foreach (var place in call.PerkPlaces())
            yield return units.Find(unit => unit.Id == place.UnitId) is { } unit
                ? new PerkGrantUnitDTO
                {
                    Index = place.Index,
                    UnitId = unit.Id,
                    Level = unit.PerkLevel,
                    Point = unit.PerkPoint,
                    PerkLevels = call.PerksOf(unit),
                }
                : new PerkGrantUnitDTO { Index = place.Index };
    }

    /// <summary>
    /// Replaces the whole arrangement: a place that the request leaves out is emptied. If only
    /// index 0 with unit 7 is sent, place 0 gets 7 and the others get 0.
    /// </summary>
    static object Arrange(Call call)
    {
        var (wanted, units) = (call.Records<PerkPartyUnitDTO>("perk_party"), call.State.Get<UnitsSection>().Units);
        // Id 0 stands for an empty place and may occur several times, so only the other ids must
        // be distinct and belong to existing units.
        var filled = wanted.Where(place => place.UnitId != 0).Select(place => place.UnitId).ToList();
        // Everything is checked before the first place is written, so a refusal leaves the old
        // party whole.
        Refusal.Unless(
            wanted.Count <= PerksSection.Places
                && wanted.All(place => place.Index is >= 0 and < PerksSection.Places)
                && wanted.DistinctBy(place => place.Index).Count() == wanted.Count
                && filled.Distinct().Count() == filled.Count
                && filled.TrueForAll(id => units.Exists(unit => unit.Id == id)),
            "この編成はできません。"
        );
        foreach (var place in call.PerkPlaces())
            place.UnitId = wanted.Find(other => other.Index == place.Index)?.UnitId ?? 0;
        return Answer(call);
    }

    static object Train(Call call)
    {
        var (unit, item, count) = (Unit(call), call.World.Get<ItemMaster>(call.Text("item_code")), call.Count("count", MostAtOnce));
        Refusal.Unless(item.Kind == Kind.PerkExpItem, "このアイテムは使えません。");
        Refusal.Unless(unit.PerkLevel < Perks.HighestPerkLevel(unit), "これ以上レベルを上げられません。");
        // Charged only after the checks on kind and level, so that those refusals cost no items.
        call.Charge(item.Code, count);
        // An item worth 50 points, used 3 times, adds 150. The inner call runs first, and its
        // result is what gets exchanged.
        call.ExchangePerkPoints(call.AddPerkPoints(unit, item.KindValue * count));
        return Answer(call);
    }

    static object Draw(Call call)
    {
        var (level, item) = (Level(call, LevelState.Grantable), call.World.Get<ItemMaster>(call.Text("item_code")));
        Refusal.Unless(item.Kind == Kind.PerkTable, "このアイテムは使えません。");
        call.Charge(item.Code, 1);
        // The table code must be set before DrawCandidates, which reads it. It stays on the level
        // so that DrawAgain can use the same table without another item.
        level.State = LevelState.Selecting;
        level.RepickCount = 0;
        level.PerkTableCode = item.KindCode;
        DrawCandidates(call, level);
        return Answer(call);
    }

    static object DrawAgain(Call call)
    {
        var level = Level(call, LevelState.Selecting);
        // RepickCount holds the repicks already made. If 2 were free and 5 allowed, counts 0 and 1
        // would cost nothing, 2 to 4 would cost gems, and 5 would be refused.
        Refusal.Unless(level.RepickCount < GameRules.MaxRepicks, "これ以上は再抽選できません。");
        if (level.RepickCount >= GameRules.FreeRepicks)
            call.ChargeGems(GameRules.RepickGems);
        level.RepickCount++;
        DrawCandidates(call, level);
        return Answer(call);
    }

    /// <summary>Drawing again changes at least one of the abilities, if the table has more than three.</summary>
    static void DrawCandidates(Call call, PerkLevelDTO level)
    {
        // Shuffle works in place, so it gets an array of its own and the table keeps its order.
        var abilities = call
            .World.Get<PerkTableMaster>(level.PerkTableCode)
            .ContentMasters.Select(content => content.PassiveAbilityCode)
            .ToArray();
        var before = level.PerkDrawingResults.Select(drawn => drawn.PassiveAbilityCode).ToHashSet();
        // SetEquals ignores order: after A, B, C, a shuffle that starts with C, A, B is rejected,
        // and one that starts with B, D, A is kept. Without the length check, a table of exactly
        // three would loop for ever. On a first draw there is nothing to compare with, so one
        // shuffle is enough.
        do call.Random.Shuffle(abilities);
        while (abilities.Length > DefineValue.PERK_DRAW_COUNT && before.SetEquals(abilities.Take(DefineValue.PERK_DRAW_COUNT)));
        level.PerkDrawingResults =
        [
            .. abilities
                .Take(DefineValue.PERK_DRAW_COUNT)
                .Select((code, index) => new DrawingPerkDTO { Index = index, PassiveAbilityCode = code }),
        ];
    }

    /// <summary>Also accepts a choice already confirmed: without the first answer, the player can't leave the screen otherwise.</summary>
    static object Confirm(Call call)
    {
        var (unit, number, code) = (Unit(call), call.Int("level"), call.Text("passive_ability_code"));
        // Level, state and code must all match. Another code for a confirmed level goes on to
        // Level, which refuses it because the level is no longer Selecting.
        if (
            call.PerksOf(unit).Exists(kept => kept.Level == number && kept.State == LevelState.Confirmed && kept.PassiveAbilityCode == code)
        )
            return AnswerWith(call, unit);
        var level = Level(call, LevelState.Selecting);
        Refusal.Unless(level.PerkDrawingResults.Exists(drawn => drawn.PassiveAbilityCode == code), "この天啓は選べません。");
        level.State = LevelState.Confirmed;
        level.PassiveAbilityCode = code;
        // Emptied so that a draw after a later Reset isn't compared with these abilities.
        level.PerkDrawingResults = [];
        return AnswerWith(call, unit);
    }

    static object Reset(Call call)
    {
        var unit = Unit(call);
        // Takes all confirmed levels of the unit at once. Levels still in Selecting keep their
        // draw.
        var confirmed = call.PerksOf(unit).FindAll(level => level.State == LevelState.Confirmed);
        Refusal.Unless(confirmed.Count > 0, "リセットできる天啓がありません。");
        foreach (var level in confirmed)
            (level.State, level.PassiveAbilityCode, level.PerkTableCode, level.RepickCount) = (LevelState.Grantable, "", "", 0);
        return AnswerWith(call, unit);
    }

    /// <summary>Gives the unit exactly the confirmed abilities.</summary>
    static Envelope AnswerWith(Call call, UnitDTO unit)
    {
        // Rebuilt from the levels instead of edited, so the same code serves Confirm and Reset.
        // The states must be changed before this runs.
        unit.PerkPassiveAbilityCodes =
        [
            .. call.PerksOf(unit).Where(level => level.State == LevelState.Confirmed).Select(level => level.PassiveAbilityCode),
        ];
        call.User.Changed("units", unit);
        return Answer(call);
    }

    /// <summary>
    /// The required state also stops repeats: a second Draw finds the level in Selecting and is
    /// refused before it charges another catalyst.
    /// </summary>
    static PerkLevelDTO Level(Call call, LevelState state)
    {
        var number = call.Int("level");
        var level = call.PerksOf(Unit(call)).Find(level => level.Level == number && level.State == state);
        Refusal.Unless(level != null, "このレベルではできません。");
        return level;
    }

    static UnitDTO Unit(Call call)
    {
        var id = call.Long("unit_id");
        var unit = call.PerkParty().FirstOrDefault(unit => unit.Id == id);
        Refusal.Unless(unit != null, "このユニットは編成されていません。");
        return unit;
    }
}

/*
 * Keeps the player's units: lists them, grants them and their equipment, and lets them grow.
 * Reinforce compares two UnitGrowth values, the present one and the target, to get costs, rewards
 * and mission steps, and changes the unit only after the costs are charged. Grants reach the two
 * handlers registered in Map by the kind of the item. Spare copies of a unit turn into pieces or
 * coins, depending on what its remaining growth takes.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>The player's units and how they grow. Clients show each step at once, and send the result later.</summary>
sealed class UnitsApi(ItemBoxesApi boxes) : IApi
{
    /// <summary>How many pieces a second copy of a unit turns into, for each star that it starts with.</summary>
    const int PiecesByStar = 10;

    public void Map(ApiRoutes routes)
    {
        routes.UserList("units", call => call.State.Get<UnitsSection>().Units);
        routes.Grants(ItemMaster.ITEM_KIND.Unit, Grant);
        routes.Grants(ItemMaster.ITEM_KIND.Equipment, GrantEquipment);
        // The first heroes are given as items, so they pass through Grant and are created like any
        // other unit.
        routes.NewPlayer(call =>
        {
            foreach (var hero in LessonContent.FirstHeroes)
                call.Grant(Codes.ItemOf(Codes.Unit(hero)), 1);
        });
        routes.Get("units", call => call.AnswerWhole("u.units u.collection_book"));
        routes.Parting("units/reinforce", Reinforce);
        routes.Post("units/update_favorite", UpdateFavorite);
    }

    /// <summary>
    /// The request names no wanted value. Each run flips the mark, so a second one takes it back.
    /// </summary>
    static object UpdateFavorite(Call call)
    {
        var unit = Owned(call);
        unit.IsFavorite = !unit.IsFavorite;
        return Answer(call, unit);
    }

    /// <summary>The client sends the growth that the unit should reach, so the same request again costs nothing.</summary>
    object Reinforce(Call call)
    {
        var unit = Owned(call);
        var (now, world, code) = (UnitGrowth.Of(unit), call.World, unit.UnitCode);
        var worn = call.Text("equipment_code");
        Refusal.Unless(worn.Length == 0 || world.Get<EquipmentMaster>(worn).UnitCode == code, "この専用装備は使えません。");
        // No value can fall below the present one: a request for level 30 leaves a unit at 40 and
        // costs no levels. The equipment level stays as it is unless the request names the
        // equipment.
        var target = new UnitGrowth(
            Math.Max(now.Level, call.Int("level")),
            Math.Max(now.Attainments, call.Int("attainment_count")),
            Math.Max(now.Evolutions, call.Int("evolution_count")),
            Math.Max(now.Ability, call.Int("normal_ability_level")),
            Math.Max(now.SpecialAbility, call.Int("special_ability_level")),
            worn.Length == 0 ? now.Equipment : Math.Max(now.Equipment, call.Int("equipment_level")),
            Math.Max(now.Bond, call.Int("bond_level"))
        );
        // The limit applies only if the level rises, so a unit at or above the player's level can
        // still grow in other ways.
        Refusal.Unless(
            target.Level == now.Level || target.Level <= call.State.Get<PlayerSection>().Level,
            "プレイヤーのランクより上には強化できません。"
        );
        Refusal.Unless(target.Bond == now.Bond || now.Bond != BondContent.Closed, "絆クエストをまだクリアしていません。");
        var free = now.FreeEquipmentLevels(target, world, code);
        // Free levels are a minimum for the target: from level 2 with 1 free level, a request for
        // 2 still leads to 3. They have to be in before CostsTo is asked.
        target = target with { Equipment = Math.Max(target.Equipment, now.Equipment + free) };

        // Costs are joined by item, so that Cover and Charge see the full amount once: 300 and 200
        // of the same item become 500. The charge precedes Apply, so if it throws, the unit hasn't
        // grown.
        foreach (var cost in now.CostsTo(target, world, code).GroupBy(cost => cost.ItemCode))
        {
            // Added up as long, because a sum of int values throws when it overflows.
            var amount = cost.Sum(item => (long)item.ItemAmount);
            if (call.Bool("use_item_box", false))
                boxes.Cover(call, cost.Key, amount);
            call.Charge(cost.Key, amount);
        }

        target.Apply(world, unit);
        // A limit break may let waiting points raise the perk level.
        call.AddPerkPoints(unit, 0);
        // The growth from before Apply is still in "now", so the rewards are those between old and
        // new. Equipment is passed over: granting it would run GrantEquipment and raise its level
        // beyond the target.
        foreach (var reward in now.RewardsTo(target, world, code))
            if (!world.Get<ItemMaster>(reward.ItemCode).IsEquipment)
                call.Grant(reward.ItemCode, reward.ItemAmount);

        Count(MissionEnum.KIND.UnitLevelUp, target.Level - now.Level);
        Count(MissionEnum.KIND.UnitAttainmentUp, target.Attainments - now.Attainments);
        Count(MissionEnum.KIND.UnitEvolutionUp, target.Evolutions - now.Evolutions);
        if (call.Bool("total_power_sync", false))
            ProfileApi.Profile(call);
        return Answer(call, unit);

        void Count(MissionEnum.KIND kind, int steps)
        {
            // A repeated request has no steps, and so reports nothing to the missions.
            if (steps > 0)
                call.Happened(kind, steps, code);
        }
    }

    static Envelope Answer(Call call, UnitDTO unit)
    {
        call.User.First("units", unit);
        return call.Answer("u.units u.items u.collection_book");
    }

    /// <summary>
    /// Looks only among the player's own units and refuses an unknown id, so callers get a unit
    /// that isn't null.
    /// </summary>
    static UnitDTO Owned(Call call)
    {
        var id = call.Long("unit_id");
        var unit = call.State.Get<UnitsSection>().Units.Find(unit => unit.Id == id);
        Refusal.Unless(unit != null, "そのユニットは見つかりません。");
        return unit;
    }

    /// <summary>The first copy is put on, and each further one raises its level, up to the highest.</summary>
    static void GrantEquipment(Gift gift)
    {
        var (call, equipment) = (gift.Call, gift.Call.World.Get<EquipmentMaster>(gift.Item.KindCode));
        var unit = call.State.Get<UnitsSection>().Units.Find(unit => unit.UnitCode == equipment.UnitCode);
        // Equipment has an effect only on a unit that the player already has.
        if (unit == null)
            return;
        var now = UnitGrowth.Of(unit);
        var highest = call.World.Of<EquipmentStatusMaster>(row => row.EquipmentCode, equipment.Code).Max(row => row.Level);
        (now with { Equipment = Math.Min(now.Equipment + gift.Amount, highest) }).Apply(call.World, unit);
        // A level below zero means that the unit wore none before. "now" still shows this, because
        // the new level went into a copy. From -1, one copy gives level 0 and two give 1.
        gift.Icon.IsNew = now.Equipment < 0;
        call.User.Changed("units", unit);
    }

    /// <summary>A player has each unit once. Further copies become pieces for its growth, and coins once there are enough.</summary>
    static void Grant(Gift gift)
    {
        var call = gift.Call;
        var units = call.State.Get<UnitsSection>().Units;
        var code = gift.Item.KindCode;
        gift.Icon.ItemCode = "";
        gift.Icon.UnitCode = code;
        var copies = gift.Amount;
        var unit = units.Find(unit => unit.UnitCode == code);
        // Creating the unit uses up one copy. Of a gift of 3, one becomes the unit and the other 2
        // are exchanged below.
        if (unit == null)
        {
            unit = UnitRules.Create(call.World, call.State.NextUnitID(), call.State.ID, code);
            units.Add(unit);
            call.OpenBonds();
            call.User.Changed("units", unit);
            call.Reward.Changed("units", unit);
            call.Happened(MissionEnum.KIND.UnitCount, code: code);
            gift.Icon.IsNew = true;
            copies--;
        }

        if (copies == 0)
            return;
        // Decided once for the whole gift, so all its spare copies become either pieces or coins.
        // Two copies with a rarity of 3 give 2 × 10 × 3 = 60 pieces; a rarity of 0 counts as 1.
        if (LacksPieces(call, unit))
            gift.Exchange(Codes.PieceOf(code), copies * PiecesByStar * Math.Max(1, gift.Item.Rarity));
        else
            gift.Exchange(Codes.UnitCoin, copies * StickerContent.CoinsForSpare(gift.Item.Rarity));
    }

    /// <summary>Whether the remaining stars and limit breaks take more pieces than the player has.</summary>
    static bool LacksPieces(Call call, UnitDTO unit)
    {
        var (now, piece) = (UnitGrowth.Of(unit), Codes.PieceOf(unit.UnitCode));
        // Only attainments and the special ability are raised to their maximum, and of the costs
        // only this unit's pieces count. If 100 are needed and the player has 100, none are
        // lacking, and spare copies become coins.
        var grown = now with { Attainments = HeroContent.MaxAttainment, SpecialAbility = HeroContent.MaxSpecialLevel };
        var costs = now.CostsTo(grown, call.World, unit.UnitCode).Where(cost => cost.ItemCode == piece);
        return costs.Sum(cost => cost.ItemAmount) > call.Owned(piece);
    }
}

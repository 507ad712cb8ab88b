/*
 * Makes the rows for a hero's own equipment, with its values and costs at each level, and the
 * three items that stand for the hero, the hero's memories and the equipment. The parts are tied
 * together by codes derived from the unit's code: "gear_" plus that code names the equipment here,
 * is what the equipment item points to, and is what AddStars hands out as a gift. The prefix is
 * written out in each of these places, so it has to change in all of them at once.
 */
using Hero = Tarvo.Server.Content.Heroes.Hero;

namespace Tarvo.Server.Content;

/// <summary>A hero's own equipment, and the items that stand for the hero.</summary>
sealed partial class HeroContent
{
    /// <summary>At level 0 it is only a plan, which adds nothing.</summary>
    static void AddEquipment(Tables tables, string code, Hero hero)
    {
        var gear = "gear_" + code;
        tables.Add(
            new EquipmentMaster
            {
                Code = gear,
                UnitCode = code,
                Name = $"{hero.Name}の{WeaponName(hero.Weapon)}",
                AssetName = "equipment_" + code,
                Description = $"{hero.Name}の手によくなじむ、世界にひとつの品。",
            }
        );
        // Level 0 gets a row too: its values are all zero, but the price of level 1 hangs on it.
        for (var level = 0; level <= MaxEquipmentLevel; level++)
        {
            var step = Codes.Step(gear, level);
            // Critical ratio moves only every fifth level, by integer division: levels 1 to 4 give
            // 0 and level 5 gives 10. The other values grow evenly, so level 5 has 230 HP and 35
            // offense.
            tables.Add(
                new EquipmentStatusMaster
                {
                    Code = step,
                    EquipmentCode = gear,
                    Level = level,
                    Hp = 46 * level,
                    Offense = 7 * level,
                    Intellect = 6 * level,
                    CriticalRatio = 10 * (level / 5),
                }
            );
            // A row holds the price of the next level, so the highest level has values but no
            // price.
            if (level == MaxEquipmentLevel)
                continue;
            // Subtracting from the level delays an item, since Priced drops amounts of zero or
            // less. Level 0 costs 200 coins, 3 whetstones and 2 inks. Level 5 costs 2700 coins, 13
            // whetstones, 7 inks, 3 quills and 5 inks of the element three places on, but no gold
            // leaf yet.
            Prize[] costs =
            [
                (Codes.SealCoin, 200 + 100 * level * level),
                (Codes.Whetstone, 3 + 2 * level),
                (InkOf(hero, 0), 2 + level),
                (Codes.Quill, level - 2),
                (InkOf(hero, 3), level >= 5 ? level : 0),
                (Codes.GoldLeaf, level - 7),
            ];
            tables.Add(Priced(step, costs, (row, cost) => new EquipmentRequiredItemMaster
                    {
                        Code = row,
                        EquipmentStatusCode = step,
                        ItemCode = cost.Item,
                        ItemAmount = cost.Amount,
                    }));
        }
    }

    /// <summary>
    /// Each kind of item has its own range of sort orders, and the index keeps the heroes in list
    /// order within it. Hero items start at 10,000 and equipment at 11,000, so the ranges stay
    /// apart only while the index is below 1,000.
    /// </summary>
    static void AddItems(Tables tables, string code, Hero hero, int index) =>
        tables.Add(
            new ItemMaster
            {
                Code = Codes.ItemOf(code),
                AssetNameText = code,
                Name = hero.Name,
                Kind = ItemMaster.ITEM_KIND.Unit,
                KindCode = code,
                Rarity = hero.Stars,
                Category = ItemMaster.CATEGORY.Hide,
                SortOrder = 10_000 + index,
                Description = hero.About,
            },
            new ItemMaster
            {
                Code = Codes.PieceOf(code),
                AssetNameText = "piece_" + code,
                Name = $"{hero.Name}の思い出",
                Kind = ItemMaster.ITEM_KIND.UnitPiece,
                KindCode = code,
                Rarity = hero.Stars,
                SortOrder = 3_000 + index,
                IsReverseLookup = true,
                Description = $"{hero.Name}の物語のひとかけら。仲間になったあと、スターの解放と奥義覚醒に使う。",
            },
            new ItemMaster
            {
                Code = Codes.ItemOf("gear_" + code),
                AssetNameText = "gear_" + code,
                Name = $"{hero.Name}の{WeaponName(hero.Weapon)}",
                Kind = ItemMaster.ITEM_KIND.Equipment,
                KindCode = "gear_" + code,
                Rarity = 3,
                SortOrder = 11_000 + index,
                Description = $"{hero.Name}だけが使える専用装備。",
            }
        );

    /// <summary>
    /// Illusion has no arm of its own and gets the mirror, as would any kind added later.
    /// </summary>
    static string WeaponName(UnitEnum.KIND weapon) =>
        weapon switch
        {
            UnitEnum.KIND.Blow => "槌",
            UnitEnum.KIND.Slash => "剣",
            UnitEnum.KIND.Stab => "槍",
            UnitEnum.KIND.Magic => "杖",
            _ => "鏡",
        };
}

/*
 * Writes what belongs to one hero besides the unit itself: a piece of equipment with its levels,
 * and the items for the hero, the hero's pieces and that equipment. Fill calls both methods with
 * the same unit code, and the rows find each other only through codes built from it.
 */
using Hero = Tarvo.Server.Content.Heroes.Hero;

namespace Tarvo.Server.Content;

/// <summary>A hero's own equipment, and the items that stand for the hero.</summary>
sealed partial class HeroContent
{
    static void AddEquipment(Tables tables, string code, Hero hero)
    {
        // AddItems and the reward for the first star in AddGrowth build this code again by hand,
        // so change the prefix in all three places.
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
        // Starts at 0, for equipment that was never improved, so there are eleven rows. Level 0
        // gives 60 HP and level 10 gives 460.
        for (var level = 0; level <= MaxEquipmentLevel; level++)
        {
            var step = Codes.Step(gear, level);
            tables.Add(
                new EquipmentStatusMaster
                {
                    Code = step,
                    EquipmentCode = gear,
                    Level = level,
                    Hp = 60 + 40 * level,
                    Offense = 10 + 6 * level,
                    Intellect = 8 + 5 * level,
                }
            );
            // Shares its code with the status row above. The amount goes from 3 at level 0 to 23
            // at level 10.
            tables.Add(
                new EquipmentRequiredItemMaster
                {
                    Code = step,
                    EquipmentStatusCode = step,
                    ItemCode = Codes.Whetstone,
                    ItemAmount = 3 + 2 * level,
                }
            );
        }
    }

    /// <summary>
    /// Only the piece asks for a reverse lookup. WhereContent turns its KindCode into the hero's
    /// item to find the gachas, so KindCode must stay the unit code. The sort ranges stay apart for
    /// up to 1,000 heroes.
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
                Description = $"{hero.Name}の物語のひとかけら。スターの解放と必殺技の強化に使う。",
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
    /// Names both the equipment and its item, so the two agree. Any kind not listed here becomes a
    /// fan.
    /// </summary>
    static string WeaponName(UnitEnum.KIND weapon) =>
        weapon switch
        {
            UnitEnum.KIND.Blow => "槌",
            UnitEnum.KIND.Slash => "剣",
            UnitEnum.KIND.Stab => "槍",
            UnitEnum.KIND.Magic => "杖",
            _ => "扇",
        };
}

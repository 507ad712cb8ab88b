/*
 * Turns each entry of Heroes.All into the rows of a playable unit: base values, growth, abilities,
 * equipment and items. Fill gives the hero a code from its place in the list and passes it to one
 * method after another. The methods share no state; their rows refer to each other by codes made
 * of the unit code and a suffix, so a suffix must be the same wherever it is used. StatsOf is the
 * one source of the figures for levels.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using Hero = Tarvo.Server.Content.Heroes.Hero;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;

namespace Tarvo.Server.Content;

/// <summary>Makes all tables of a unit from the few words that describe a hero.</summary>
sealed partial class HeroContent : IContent
{
    /// <summary>
    /// Levels of units and abilities count from 1, so this gives 60 rows for each hero.
    /// </summary>
    public const int MaxLevel = 60;
    /// <summary>
    /// Stars count from 0, for a hero without any, so there is one row more than this number. The
    /// same goes for evolution and equipment.
    /// </summary>
    public const int MaxAttainment = 5;
    public const int MaxEvolution = 8;
    public const int MaxAbilityLevel = 10;
    public const int MaxSpecialLevel = 5;
    public const int MaxEquipmentLevel = 10;

    public void Fill(Tables tables)
    {
        // The code depends on the place in the list, so a hero put in the middle would take over
        // the code of the next one. AddItems gets the index itself, counted from 0, for sorting.
        foreach (var (index, hero) in Heroes.All.Index())
        {
            var code = Codes.Unit(index + 1);
            AddUnit(tables, code, hero);
            AddGrowth(tables, code, hero);
            AddAbilities(tables, code, hero);
            AddEquipment(tables, code, hero);
            AddItems(tables, code, hero, index);
        }
    }

    static void AddUnit(Tables tables, string code, Hero hero)
    {
        // Taken from the same formula as the growth rows, so the unit's base values equal its row
        // for level 1.
        var first = StatsOf(hero, 1);
        // The ability codes must match those that AddAbilities passes on. Strike, art and finale
        // start at step 1, while the leader ability has no steps and is named by its bare code. A
        // hero with three stars costs 8 + 2 * 3 = 14.
        tables.Add(
            new UnitMaster
            {
                Code = code,
                Name = hero.Name,
                NameKana = hero.Kana,
                NameVersion = hero.Title,
                Rarity = hero.Stars,
                AssetName = code,
                Description = hero.About,
                Category = hero.Kin,
                ElementType = hero.Element,
                Kind = hero.Weapon,
                PositionType = hero.Role,
                HP = first.Hp,
                MP = first.Mp,
                Attack = first.Offense,
                HealPower = first.Intellect,
                Agility = first.Agility,
                CriticalRate = first.CriticalRatio,
                CriticalMagnification = first.CriticalDamageRatio,
                DefenseRate = first.DefenseRatio,
                InitialActiveAbilityCodesText = $"{Codes.Step(code + "_strike", 1)},{Codes.Step(code + "_art", 1)}",
                InitialSpecialAbilityCodesText = Codes.Step(code + "_finale", 1),
                InitialLeaderAbilityCodesText = code + "_leader",
                PassiveAbilityCode = code + "_leader",
                Cost = 8 + 2 * hero.Stars,
                VariationsText = "0",
                HasAceAbility = hero.Stars == 3,
            }
        );
        // This and the next two rows are the same for all heroes but for the unit code.
        tables.Add(
            new UnitBattleInAnimationMaster
            {
                UnitCode = code,
                Name = "MoveIn",
                DelayMax = 250,
                SpeedMin = 95,
                SpeedMax = 115,
            }
        );
        tables.Add(
            new UnitBattleOutAnimationMaster
            {
                UnitCode = code,
                Name = "MoveOut",
                DelayMax = 150,
                SpeedMin = 95,
                SpeedMax = 115,
            }
        );
        tables.Add(
            new UnitBattleResultAnimationMaster
            {
                UnitCode = code,
                Name = "ResultIn",
                DelayMax = 300,
                SpeedMin = 90,
                SpeedMax = 110,
            }
        );
    }

    /// <summary>The step's costs stand at the row of the step before it.</summary>
    static void AddGrowth(Tables tables, string code, Hero hero)
    {
        // Includes both ends. The status and its cost share one code, and the cost row points to
        // its status by it.
        for (var level = 1; level <= MaxLevel; level++)
        {
            var step = Codes.Step(code + "_lv", level);
            var stats = StatsOf(hero, level);
            tables.Add(
                new UnitLevelStatusMaster
                {
                    Code = step,
                    UnitCode = code,
                    Level = level,
                    HP = stats.Hp,
                    MP = stats.Mp,
                    Offense = stats.Offense,
                    Intellect = stats.Intellect,
                    Agility = stats.Agility,
                    DefenseRatio = stats.DefenseRatio,
                    CriticalRatio = stats.CriticalRatio,
                    CriticalDamageRatio = stats.CriticalDamageRatio,
                }
            );
            // Grows with the square of the level: 24 coins at the row of level 1, which pay for
            // level 2, and 13,944 at the row of level 59.
            tables.Add(
                new UnitLevelRequiredItemMaster
                {
                    Code = step,
                    UnitLevelStatusCode = step,
                    ItemCode = Codes.UnitCoin,
                    ItemAmount = 20 + 4 * level * level,
                }
            );
        }

        // Row 0 gives no bonus but holds the price of the first star. The equipment, in contrast,
        // stands at row 1, the star that brings it. ReduceCost drops the half, so it goes 0, 0, 1,
        // 1, 2, 2.
        for (var count = 0; count <= MaxAttainment; count++)
        {
            var step = Codes.Step(code + "_star", count);
            tables.Add(
                new UnitAttainmentStatusMaster
                {
                    Code = step,
                    UnitCode = code,
                    AttainmentCount = count,
                    Hp = 150 * count,
                    Offense = 20 * count,
                    Intellect = 15 * count,
                    ReduceCost = count / 2,
                }
            );
            // Rows 0 to 4 ask for 20, 40, 60, 80 and 100 pieces, so all five stars take 300. The
            // finale's levels use up the same pieces.
            tables.Add(
                new UnitAttainmentRequiredItemMaster
                {
                    Code = step,
                    UnitAttainmentStatusCode = step,
                    ItemCode = Codes.PieceOf(code),
                    ItemAmount = 20 + 20 * count,
                }
            );

            // The first star brings the equipment that only this hero can use.
            if (count == 1)
                tables.Add(
                    new UnitAttainmentRewardItemMaster
                    {
                        Code = step,
                        UnitAttainmentStatusCode = step,
                        ItemCode = Codes.ItemOf("gear_" + code),
                        ItemAmount = 1,
                    }
                );
        }

        // Grade rises only with every second step, since the division drops the half: 0, 0, 1, 1
        // and so on up to 4 at step 8.
        for (var count = 0; count <= MaxEvolution; count++)
        {
            var step = Codes.Step(code + "_boost", count);
            tables.Add(
                new UnitEvolutionStatusMaster
                {
                    Code = step,
                    UnitCode = code,
                    EvolutionCount = count,
                    Grade = count / 2,
                    Hp = 90 * count,
                    Offense = 12 * count,
                    Intellect = 9 * count,
                    Agility = count,
                }
            );
            // The ink depends on the hero's element. Rows 0 to 7 ask for 5 to 40, which makes 180
            // for all eight steps.
            tables.Add(
                new UnitEvolutionRequiredItemMaster
                {
                    Code = step,
                    UnitEvolutionStatusCode = step,
                    ItemCode = Codes.InkOf(hero.Element),
                    ItemAmount = 5 + 5 * count,
                }
            );
        }
    }

    static void AddAbilities(Tables tables, string code, Hero hero)
    {
        // Heroes share what the strike does and differ in its name, element and weapon. The weapon
        // goes in as the name of its enum member, so renaming a member changes the data.
        AbilityRows.Add(
            tables,
            code + "_strike",
            hero.Strike,
            ActiveAbilityMaster.Kind.Normal,
            Skills.Strike,
            new(hero.Element, MaxAbilityLevel, hero.Weapon.ToString())
        );
        AbilityRows.Add(
            tables,
            code + "_art",
            hero.Art.Name,
            ActiveAbilityMaster.Kind.Unique,
            hero.Art.Does,
            new(hero.Element, MaxAbilityLevel)
        );
        // Has its own, lower limit of levels, which must agree with the loop over MaxSpecialLevel
        // below.
        AbilityRows.Add(
            tables,
            code + "_finale",
            hero.Finale.Name,
            ActiveAbilityMaster.Kind.Special,
            hero.Finale.Does,
            new(hero.Element, MaxSpecialLevel, "finale", $"cutin_name_{code}")
        );

        // One set of levels and costs for each hero, as long as the strike and the art have steps.
        for (var level = 1; level <= MaxAbilityLevel; level++)
        {
            var step = Codes.Step(code + "_skill", level);
            tables.Add(
                new UnitNormalAbilityMaster
                {
                    Code = step,
                    UnitCode = code,
                    AbilityLevel = level,
                }
            );
            // Multiplies before it divides, and drops the half: 2 notes at level 1, 2 + 9 / 2 = 6
            // at level 3, 52 at level 10.
            tables.Add(
                new UnitNormalAbilityRequiredItemMaster
                {
                    Code = step,
                    UnitNormalAbilityCode = step,
                    ItemCode = Codes.SkillNote,
                    ItemAmount = 2 + level * level / 2,
                }
            );
        }

        for (var level = 1; level <= MaxSpecialLevel; level++)
        {
            var step = Codes.Step(code + "_break", level);
            tables.Add(
                new UnitSpecialAbilityMaster
                {
                    Code = step,
                    UnitCode = code,
                    AbilityLevel = level,
                }
            );
            // From 10 pieces at level 1 to 50 at level 5, of the same kind that stars cost.
            tables.Add(
                new UnitSpecialAbilityRequiredItemMaster
                {
                    Code = step,
                    UnitSpecialAbilityCode = step,
                    ItemCode = Codes.PieceOf(code),
                    ItemAmount = 10 * level,
                }
            );
        }

        // Who leads lends the others what they are good at.
        var gift = hero.Role switch
        {
            Role.Front => Does.MaxHp,
            Role.Center => Does.AttackDamage,
            _ => Does.Intellect,
        };
        // AddUnit names this code as both leader and passive ability. The strength is 5 + 5 * 3 =
        // 20 for three stars, and the hero's element goes along with it.
        PassiveRows.Add(
            tables,
            code + "_leader",
            $"{hero.Name}の号令",
            new(gift, 5 + 5 * hero.Stars, hero.Element),
            hero.Stars,
            "leader",
            isLeader: true
        );
    }

    /// <summary>Front units last, centre units hit, back units heal; each star is worth about an eighth.</summary>
    static StatusStep StatsOf(Hero hero, int level)
    {
        // Values for one star at level 1, where growth is exactly 1. Any role but front and center
        // gets the last line.
        var (hp, offense, intellect) = hero.Role switch
        {
            Role.Front => (1300, 90, 50),
            Role.Center => (900, 130, 60),
            _ => (800, 70, 130),
        };
        // The factors for stars and level multiply. Three stars at level 60 give 1.25 * 5.13 =
        // 6.4125, so a front unit has 1300 * 6.4125 = 8336 HP after the cast drops the fraction.
        var growth = (1 + 0.125 * (hero.Stars - 1)) * (1 + 0.07 * (level - 1));
        // Growth touches only HP, offense and intellect. MP and agility rise with the level alone,
        // whatever the stars: a center unit at level 60 has 60 + 20 + 30 = 110 agility. The ratios
        // stay the same at all levels.
        return new StatusStep
        {
            Hp = (int)(hp * growth),
            Mp = 100 + 2 * level,
            Offense = (int)(offense * growth),
            Intellect = (int)(intellect * growth),
            Agility = 60 + (hero.Role == Role.Center ? 20 : 0) + level / 2,
            DefenseRatio = hero.Role == Role.Front ? 150 : 50,
            CriticalRatio = 100,
            CriticalDamageRatio = 500,
        };
    }

    /// <summary>
    /// Only carries the figures from StatsOf to AddUnit and AddGrowth, which copy them into their
    /// own rows; it is not added to the tables itself.
    /// </summary>
    sealed class StatusStep : StatusMaster;

    /// <summary>
    /// Gives empty text instead of null if the element has no label.
    /// </summary>
    public static string ElementName(Element element) => element.GetValue<string>("LABEL") ?? "";
}

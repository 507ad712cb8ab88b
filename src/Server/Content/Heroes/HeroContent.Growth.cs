/*
 * Makes the rows for the ways in which a hero grows: levels, stars, boosts, ability levels and
 * awakenings. Each method walks through its steps, adds a status row under a code made by
 * Codes.Step, and hangs costs or gifts on that same code. Where a step can have several items,
 * Priced drops those without a positive amount and numbers the rest, so formulas may freely go
 * below zero. InkOf picks inks by going around the ring of elements from the hero's own. The
 * methods share no changing state, only the codes and limits of the class.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using Hero = Tarvo.Server.Content.Heroes.Hero;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;

namespace Tarvo.Server.Content;

/// <summary>The steps by which a hero grows. The cost of a step is in the row of the step before it; the last row has none.</summary>
sealed partial class HeroContent
{
    /// <summary>This many boosts make a grade, from D to S.</summary>
    const int BoostsByGrade = 4;

    /// <summary>
    /// Enum.GetValues sorts by value, so this is a ring of the elements from Red upwards, and InkOf
    /// wraps around at its end. A hero's element must be in it: for one below Red, IndexOf gives
    /// -1, and InkOf with 0 places beside would then index at -1 and throw.
    /// </summary>
    static readonly Element[] _inks = [.. Enum.GetValues<Element>().Where(element => element >= Element.Red)];

    static void AddLevels(Tables tables, string code, Hero hero)
    {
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
            // The price grows with the cube of the level in the long run: level 1 costs 20 + 43 /
            // 10 = 24 coins, and level 10 costs 20 + 7000 / 10 = 720. The product comes before the
            // division, so that only the final result is rounded down. There is just one item, so
            // the step's code serves as the row's code without a suffix.
            tables.Add(
                new UnitLevelRequiredItemMaster
                {
                    Code = step,
                    UnitLevelStatusCode = step,
                    ItemCode = Codes.UnitCoin,
                    ItemAmount = 20 + level * level * (40 + 3 * level) / 10,
                }
            );
        }
    }

    /// <summary>A hero starts with its rarity in stars. The next star brings its equipment; the third and the last, a talent.</summary>
    static void AddStars(Tables tables, string code, Hero hero)
    {
        // Starts at the rarity, so a hero born with 3 stars has no rows for 1 or 2.
        for (var count = hero.Stars; count <= MaxAttainment; count++)
        {
            // Bonuses count the stars won since birth, not the stars shown, so the first row adds
            // nothing. A hero born with 1 star has won 2 at 3 stars, and gets 400 HP, 52 offense
            // and a cost reduction of 1.
            var (step, won) = (Codes.Step(code + "_star", count), count - hero.Stars);
            // Null at most counts. The ability's row is added only with a talent, and the status
            // row below must then name the same code, or leave the text empty.
            var talent = TalentOf(hero, count);
            if (talent != null)
                PassiveRows.Add(tables, step + "_talent", $"{hero.Name}の才能", talent, hero.Stars);
            tables.Add(
                new UnitAttainmentStatusMaster
                {
                    Code = step,
                    UnitCode = code,
                    AttainmentCount = count,
                    Hp = 200 * won,
                    Offense = 26 * won,
                    Intellect = 20 * won,
                    CriticalRatio = 5 * won,
                    ReduceCost = won / 2,
                    PassiveAbilityCodesText = talent == null ? "" : step + "_talent",
                }
            );
            // The price for the next star depends on the current count, not on the stars won, so a
            // hero born with 3 stars pays 600 coins and 60 pieces for the first one.
            if (count < MaxAttainment)
                tables.Add(
                    Priced(step, [(Codes.SealCoin, 200 * count), (Codes.PieceOf(code), 20 * count)], (row, cost) =>
                        new UnitAttainmentRequiredItemMaster
                        {
                            Code = row,
                            UnitAttainmentStatusCode = step,
                            ItemCode = cost.Item,
                            ItemAmount = cost.Amount,
                        }
                    )
                );
            // Gifts belong to the star just reached, unlike the costs, which belong to the next
            // one. The equipment comes with the first star won, whatever the rarity. For other
            // counts both amounts are 0, and Priced then yields no row.
            tables.Add(
                Priced(
                    step,
                    [(Codes.ItemOf("gear_" + code), won == 1 ? 1 : 0), (Codes.GoldLeaf, count == MaxAttainment ? 1 : 0)],
                    (row, gift) =>
                        new UnitAttainmentRewardItemMaster
                        {
                            Code = row,
                            UnitAttainmentStatusCode = step,
                            ItemCode = gift.Item,
                            ItemAmount = gift.Amount,
                        }
                )
            );
        }
    }

    /// <summary>
    /// Depends on the total count, so a hero born with 3 stars has the first talent from the start,
    /// while one born with 1 star has to win two stars for it.
    /// </summary>
    static PassiveRows.Gain? TalentOf(Hero hero, int stars) =>
        stars switch
        {
            3 => new(StrengthOf(hero.Role), 5, IsOwn: true),
            MaxAttainment => new(hero.Role == Role.Center ? Does.Critical : Does.Speed, 10, IsOwn: true),
            _ => null,
        };

    /// <summary>What heroes in this role are good at.</summary>
    public static Does StrengthOf(Role role) =>
        role switch
        {
            Role.Front => Does.MaxHp,
            Role.Center => Does.AttackDamage,
            _ => Does.Intellect,
        };

    /// <summary>Each grade takes one more material than the one before. The last two also cost gold leaf.</summary>
    static void AddBoosts(Tables tables, string code, Hero hero)
    {
        for (var count = 0; count <= MaxEvolution; count++)
        {
            // Integer division makes the grade: boosts 0 to 3 are grade 0, and boost 4 begins
            // grade 1. DefenseRatio and CriticalDamageRatio follow the grade and so jump at every
            // fourth boost, while HP and the like rise with each one.
            var (step, grade) = (Codes.Step(code + "_boost", count), count / BoostsByGrade);
            tables.Add(
                new UnitEvolutionStatusMaster
                {
                    Code = step,
                    UnitCode = code,
                    EvolutionCount = count,
                    Grade = grade,
                    Hp = 45 * count,
                    Offense = 6 * count,
                    Intellect = 5 * count,
                    Agility = count / 2,
                    DefenseRatio = 5 * grade,
                    CriticalDamageRatio = 25 * grade,
                }
            );
            // Nothing follows the last boost, so it has a reward instead of a price.
            if (count == MaxEvolution)
            {
                // The last boost leaves a scrap of gold leaf over.
                tables.Add(
                    new UnitEvolutionRewardItemMaster
                    {
                        Code = step,
                        UnitEvolutionStatusCode = step,
                        ItemCode = Codes.GoldLeaf,
                        ItemAmount = 1,
                    }
                );
                continue;
            }
            // Looks one ahead, because this row pays for the next boost: the row at 3 buys boost
            // 4, which completes the first grade. Gold leaf is grade - 1 there, so the rows at 3
            // and 7 yield -1 and 0 and cost none, and a row at 11 costs 1.
            var endsGrade = (count + 1) % BoostsByGrade == 0;
            // Grades bring in the further materials one by one. At boost 8, which is grade 2, the
            // price is 1700 coins, 11 of the hero's own ink, 2 quills and 4 of the next element's
            // ink. The order matters, as the row codes are numbered by it.
            Prize[] costs =
            [
                (Codes.UnitCoin, 100 + 25 * count * count),
                (InkOf(hero, 0), 3 + count),
                (Codes.Quill, grade),
                (InkOf(hero, 1), grade >= 2 ? count / 2 : 0),
                (InkOf(hero, 2), grade >= 3 ? count / 3 : 0),
                (Codes.SkillNote, grade >= 4 ? 5 : 0),
                (Codes.GoldLeaf, endsGrade ? grade - 1 : 0),
            ];
            tables.Add(Priced(step, costs, (row, cost) => new UnitEvolutionRequiredItemMaster
                    {
                        Code = row,
                        UnitEvolutionStatusCode = step,
                        ItemCode = cost.Item,
                        ItemAmount = cost.Amount,
                    }));
        }
    }

    static void AddSkillSteps(Tables tables, string code, Hero hero)
    {
        // Counts from 1, as abilities have no level 0, so there is one price fewer than there are
        // levels.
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
            if (level == MaxAbilityLevel)
                continue;
            // Half the square is rounded down: level 1 costs 2 + 0 notes, and level 5 costs 2 + 12
            // = 14. Quills begin at level 5 and gold leaf at level 8, where their differences
            // first become positive.
            Prize[] costs =
            [
                (Codes.UnitCoin, 100 * level * level),
                (Codes.SkillNote, 2 + level * level / 2),
                (InkOf(hero, 0), level >= 3 ? level : 0),
                (Codes.Quill, level - 4),
                (Codes.GoldLeaf, level - 7),
            ];
            tables.Add(Priced(step, costs, (row, cost) => new UnitNormalAbilityRequiredItemMaster
                    {
                        Code = row,
                        UnitNormalAbilityCode = step,
                        ItemCode = cost.Item,
                        ItemAmount = cost.Amount,
                    }));
        }
    }

    static void AddAwakenings(Tables tables, string code)
    {
        // Only the hero's own pieces pay for awakenings, and AddStars asks for the same pieces, so
        // both compete for one supply.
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
            // The highest level has no price. Below it, level 1 costs 10 pieces and level 2 costs
            // 20, and as the only item of its step, the row reuses the step's code.
            if (level < MaxSpecialLevel)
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
    }

    /// <summary>The ink of the hero's own element, or of the one this many places after it.</summary>
    static string InkOf(Hero hero, int beside) => Codes.InkOf(_inks[(Array.IndexOf(_inks, hero.Element) + beside) % _inks.Length]);

    /// <summary>Makes a row with its own code for each item of a step. Items without an amount aren't part of the step.</summary>
    public static IEnumerable<T> Priced<T>(string step, Prize[] items, Func<string, Prize, T> row) =>
        items.Where(item => item.Amount > 0).Select((item, index) => row($"{step}_{index + 1}", item));
}

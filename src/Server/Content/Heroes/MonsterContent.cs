/*
 * Writes each monster of Monsters.All as an enemy row, the abilities it can use, and the pattern
 * that lists them in order. Fill handles the plain monsters, while AddVersion adds renamed copies
 * for other callers. Both go through AddEnemy, and MovesOf is the one source of moves for
 * abilities and patterns alike.
 */
using System.Globalization;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of enemies and their abilities.</summary>
sealed class MonsterContent : IContent
{
    public void Fill(Tables tables)
    {
        // Abilities are added here and not in AddEnemy, since versions share those of the plain
        // monster and would add them again.
        foreach (var (index, monster) in Monsters.All.Index())
        {
            var code = Codes.Enemy(index + 1);
            AddEnemy(tables, index + 1, code, monster.Name);
            foreach (var (group, name, skill) in MovesOf(index + 1))
                AbilityRows.Add(
                    tables,
                    group,
                    name,
                    ActiveAbilityMaster.Kind.Normal,
                    skill,
                    new(monster.Element, 1, "enemy") { IsMonster = true }
                );
        }
    }

    /// <summary>Adds a version of a monster with a word before its name, which screens may show separately.</summary>
    /// <param name="occasion">Distinguishes its code from those of other versions.</param>
    /// <returns>Its code.</returns>
    public static string AddVersion(Tables tables, int number, string occasion, string word)
    {
        // The occasion goes in front because Monsters.Of reads the number from the last four
        // characters. The number counts from 1.
        var code = $"{occasion}_{Codes.Enemy(number)}";
        AddEnemy(tables, number, code, $"{word} {Monsters.All[number - 1].Name}");
        return code;
    }

    /// <summary>Enemies use their abilities in turn.</summary>
    static void AddEnemy(Tables tables, int number, string code, string name)
    {
        // The look comes from the plain code, so a version shares its monster's pictures.
        var (monster, look) = (Monsters.All[number - 1], Codes.Enemy(number));
        tables.Add(
            new EnemyUnitMaster
            {
                Code = code,
                Name = name,
                AssetName = look,
                Description = monster.About,
                IsBoss = monster.Boss,
                ElementType = monster.Element,
                WeaknessWeaponKindsText = ((int)monster.Weakness).ToString(CultureInfo.InvariantCulture),
                HP = Monsters.FiguresOf(code, 1).Hp,
                PortraitName = $"enemy_thumbnail_{look}_Battle",
            }
        );
        // Pattern rows keep the order of MovesOf and point to the first step of each ability.
        tables.Add(
            MovesOf(number).Select(move => new EnemyPatternMaster { EnemyUnitCode = code, ActiveAbilityCode = Codes.Step(move.Group, 1) })
        );
    }

    static IEnumerable<(string Group, string Name, Skill Does)> MovesOf(int number)
    {
        var (monster, code) = (Monsters.All[number - 1], Codes.Enemy(number));
        yield return (code + "_attack", monster.Attack, Skills.Strike);
        if (monster.Trick is { } trick)
            yield return (code + "_trick", trick.Name, trick.Does);
        // Trick counts as the first, so Then starts at _trick2.
        foreach (var (place, move) in monster.Then.Index())
            yield return ($"{code}_trick{place + 2}", move.Name, move.Does);
    }
}

/*
 * Builds an enemy row from each entry of Monsters.All, with its abilities and the pattern that
 * lists them. An entry's place gives its code, and the other codes extend that one. Fill adds the
 * attack first and then the tricks, and AddAbility writes each ability together with its pattern
 * row, so the order of the calls is the order of the pattern rows.
 */
using System.Globalization;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of enemies and their abilities.</summary>
sealed class MonsterContent : IContent
{
    public void Fill(Tables tables)
    {
        foreach (var (index, monster) in Monsters.All.Index())
        {
            // The place counted from 1 is the number in the code; Monsters.Of reads the last four
            // digits and subtracts 1 to get back to the entry.
            var code = Codes.Enemy(index + 1);
            tables.Add(
                new EnemyUnitMaster
                {
                    Code = code,
                    Name = monster.Name,
                    AssetName = code,
                    Description = monster.About,
                    IsBoss = monster.Boss,
                    ElementType = monster.Element,
                    WeaknessWeaponKindsText = ((int)monster.Weakness).ToString(CultureInfo.InvariantCulture),
                    HP = Monsters.FiguresOf(code, 1).Hp,
                    PortraitName = $"enemy_thumbnail_{code}_Battle",
                }
            );
            AddAbility(tables, code, code + "_attack", monster.Attack, Skills.Strike, monster);
            if (monster.Trick is { } trick)
                AddAbility(tables, code, code + "_trick", trick.Name, trick.Does, monster);
            // Numbering goes on from the trick above, which has no number: the first of these, at
            // place 0, becomes _trick2.
            foreach (var (place, move) in monster.Then.Index())
                AddAbility(tables, code, $"{code}_trick{place + 2}", move.Name, move.Does, monster);
        }
    }

    /// <summary>Enemies use their abilities in turn.</summary>
    static void AddAbility(Tables tables, string code, string group, string name, Skill skill, Monsters.Monster monster)
    {
        AbilityRows.Add(tables, group, name, ActiveAbilityMaster.Kind.Normal, skill, new(monster.Element, 1, "enemy") { IsMonster = true });
        tables.Add(new EnemyPatternMaster { EnemyUnitCode = code, ActiveAbilityCode = Codes.Step(group, 1) });
    }
}

using System.Globalization;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of enemies and their abilities, and of what abilities leave behind on those they hit.</summary>
sealed class MonsterContent : IContent
{
    sealed record Buff(Does Does, string Good, string GoodText, string Bad = "", string BadText = "");

    static readonly Buff[] _buffs =
    [
        new(Does.AttackDamage, "攻撃アップ", "与えるダメージが増える。", "攻撃ダウン", "与えるダメージが減る。"),
        new(Does.DefenseDamage, "守りアップ", "受けるダメージが減る。", "守りダウン", "受けるダメージが増える。"),
        new(Does.Speed, "すばやさアップ", "行動の順番が早く来る。", "すばやさダウン", "行動の順番が遅くなる。"),
        new(Does.Critical, "会心アップ", "会心が出やすくなる。", "会心ダウン", "会心が出にくくなる。"),
        new(Does.Protect, "防護", "ダメージをやわらげる。"),
        new(Does.Engage, "引きつけ", "敵の攻撃が集まる。"),
        new(Does.HpRegene, "いやし", "行動のたびにHPが回復する。"),
        new(Does.Poison, "", "", "毒", "行動のたびにダメージを受ける。"),
    ];

    public void Fill(Tables tables)
    {
        foreach (var (index, monster) in Monsters.All.Index())
        {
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
        }

        foreach (var buff in _buffs)
        {
            if (buff.Good.Length > 0)
                tables.Add(RowOf(buff.Does, true, buff.Good, buff.GoodText));
            if (buff.Bad.Length > 0)
                tables.Add(RowOf(buff.Does, false, buff.Bad, buff.BadText));
        }
    }

    /// <summary>Enemies use their abilities in turn.</summary>
    static void AddAbility(Tables tables, string code, string group, string name, Skill skill, Monsters.Monster monster)
    {
        AbilityRows.Add(tables, group, name, ActiveAbilityMaster.Kind.Normal, skill, new(monster.Element, 1, "enemy"));
        tables.Add(new EnemyPatternMaster { EnemyUnitCode = code, ActiveAbilityCode = Codes.Step(group, 1) });
    }

    static BuffMaster RowOf(Does does, bool isGood, string name, string text) =>
        new()
        {
            Code = Codes.Buff(does, isGood),
            Name = name,
            Kind = (int)does,
            Buff = isGood,
            IconName = $"buff_icon_{does}_{(isGood ? "up" : "down")}".ToLowerInvariant(),
            Description = text,
        };
}

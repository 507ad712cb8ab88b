using System.Globalization;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Makes the tables of enemies and their attacks.</summary>
sealed class MonsterContent : IContent
{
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
                    HP = (int)(600 * monster.Strength),
                    PortraitName = $"enemy_icon_{code}_Battle",
                }
            );
            AbilityRows.Add(
                tables,
                code + "_attack",
                monster.Attack,
                ActiveAbilityMaster.Kind.Normal,
                1,
                6,
                "skill_icon_enemy",
                "",
                "se_enemy",
                "attack",
                "敵1体に攻撃力の{0}%のダメージを与える。",
                new AbilityRows.Effect(
                    ActiveAbilityEnum.KIND.Attack,
                    monster.Boss ? Target.EnemyParty : Target.EnemyMainParty,
                    100,
                    "skill_effect_enemy"
                )
            );
            tables.Add(new EnemyPatternMaster { EnemyUnitCode = code, ActiveAbilityCode = Codes.Step(code + "_attack", 1) });
        }

        tables.Add(
            new BuffMaster
            {
                Code = "buff_protect",
                Name = "防護",
                Kind = (int)BuffEnum.KIND.Protect,
                Buff = true,
                IconName = "buff_icon_protect",
                Description = "受けるダメージが減る。",
            }
        );
    }
}

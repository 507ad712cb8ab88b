using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>What an ability does, and how its card tells it: {0} is the strength of the first effect, {1} that of the second.</summary>
sealed record Skill(string Text, int Recast, params Skill.Effect[] Effects)
{
    /// <param name="Power">
    /// At level 1. For attacks a percentage of attack, for healing one of healing power; buffs say by how many per cent a value
    /// changes, and below 0 they harm. Special points are plain points.
    /// </param>
    /// <param name="Times">How often it strikes, or for how many turns a buff holds.</param>
    public sealed record Effect(Does Does, Target Whom, int Power, int Times = 1);

    public Does Main => Effects[0].Does;
}

/// <summary>Everything that abilities can do. "EnemyMainParty" is the one foe in front, "EnemyParty" all foes of the wave.</summary>
static class Skills
{
    public const int BuffTurns = 3;

    public static readonly Skill Strike = new("敵1体に攻撃力の{0}%のダメージを与える。", 4, Hit(100));

    public static readonly Skill Sweep = new("敵全体に攻撃力の{0}%のダメージを与える。", 12, HitAll(70)),
        Pierce =
            new(
                "敵1体に攻撃力の{0}%のダメージを与える。防御を無視する。",
                12,
                new Skill.Effect(Does.PenetrationAttack, Target.EnemyMainParty, 160)
            ),
        Flurry = new("敵1体に攻撃力の{0}%のダメージを3回与える。", 12, Hit(60, 3)),
        Poison = new("敵全体に攻撃力の{0}%のダメージを与え、毒にする。", 14, HitAll(45), Curse(Does.Poison, 20)),
        Weaken = new("敵全体に攻撃力の{0}%のダメージを与え、攻撃力を{1}%下げる。", 14, HitAll(45), Curse(Does.AttackDamage, 15)),
        Crack = new("敵全体に攻撃力の{0}%のダメージを与え、守りを{1}%くずす。", 14, HitAll(45), Curse(Does.DefenseDamage, 15));

    public static readonly Skill Guard =
            new("自身の受けるダメージを{0}%減らす。", 12, new Skill.Effect(Does.Protect, Target.AllySelf, 30, BuffTurns)),
        Taunt =
            new(
                "敵の攻撃を引きうけ、受けるダメージを{0}%減らす。",
                14,
                new Skill.Effect(Does.Protect, Target.AllySelf, 20, BuffTurns),
                new Skill.Effect(Does.Engage, Target.AllySelf, 100, BuffTurns)
            ),
        Wall = new("味方全体の受けるダメージを{0}%減らす。", 14, Bless(Does.Protect, 12));

    public static readonly Skill Heal = new("味方全体のHPを回復力の{0}%回復する。", 12, HealAll(80)),
        Nurse = new("味方全体のHPを回復力の{0}%回復し、守りを{1}%固める。", 14, HealAll(60), Bless(Does.DefenseDamage, 10)),
        Regen = new("味方全体のHPを、しばらくのあいだ回復力の{0}%ずつ回復する。", 14, Bless(Does.HpRegene, 35)),
        Cleanse = new("味方全体のHPを回復力の{0}%回復し、弱体を取りのぞく。", 14, HealAll(65), Bless(Does.CancelDebuff, 100));

    public static readonly Skill Cheer = new("味方全体の攻撃力を{0}%上げる。", 14, Bless(Does.AttackDamage, 15)),
        Hurry = new("味方全体の敏捷性を{0}%上げる。", 14, Bless(Does.Speed, 15)),
        Spark = new("必殺ポイントが{0}たまる。", 14, new Skill.Effect(Does.ExtraBp, Target.AllyAll, 80));

    /// <summary>Finales, which cost special points.</summary>
    public static readonly Skill Storm = new("敵全体に攻撃力の{0}%のダメージを与える。", 30, HitAll(260)),
        Meteor = new("敵1体に攻撃力の{0}%のダメージを与える。", 30, Hit(480)),
        Spell = new("敵全体に攻撃力の{0}%のダメージを与え、守りを{1}%くずす。", 30, HitAll(190), Curse(Does.DefenseDamage, 20)),
        Bulwark =
            new("敵全体に攻撃力の{0}%のダメージを与え、味方全体の受けるダメージを{1}%減らす。", 30, HitAll(140), Bless(Does.Protect, 25)),
        Dawn = new("味方全体のHPを回復力の{0}%回復し、弱体を取りのぞく。", 30, HealAll(240), Bless(Does.CancelDebuff, 100)),
        Anthem = new("味方全体のHPを回復力の{0}%回復し、攻撃力を{1}%上げる。", 30, HealAll(130), Bless(Does.AttackDamage, 25));

    /// <summary>What the four kinds of seals do.</summary>
    public static readonly Skill SealBurst = new("敵全体に攻撃力の{0}%のダメージを与える。", 15, HitAll(60)),
        SealShield = new("味方全体の受けるダメージを{0}%減らす。", 15, Bless(Does.Protect, 15)),
        SealFlower = new("味方全体のHPを回復力の{0}%回復する。", 15, HealAll(60)),
        SealGem = new("必殺ポイントが{0}たまる。", 15, new Skill.Effect(Does.ExtraBp, Target.AllyAll, 50));

    static Skill.Effect Hit(int power, int times = 1) => new(Does.Attack, Target.EnemyMainParty, power, times);

    static Skill.Effect HitAll(int power) => new(Does.Attack, Target.EnemyParty, power);

    static Skill.Effect HealAll(int power) => new(Does.HpHeal, Target.AllyParty, power);

    static Skill.Effect Bless(Does does, int power) => new(does, Target.AllyParty, power, BuffTurns);

    static Skill.Effect Curse(Does does, int power) => new(does, Target.EnemyParty, -power, BuffTurns);
}

using Breaks = Tarvo.Data.Master.ActiveAbilityEffectMaster.KIND;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Abilities that only monsters have. Each boss poses a problem that some heroes and seals can solve.</summary>
static partial class Skills
{
    /// <summary>In seconds. Clients show a stance for two seconds less, and then the attack follows.</summary>
    const int StanceRecast = 6;

    /// <summary>The first guard that players meet. Any damage helps against it.</summary>
    public static Skill Bubble => new("受けるダメージを{0}%減らす。最大HPの{1}%のダメージでくずれる。", 12, Shell(40, Breaks.Ratio, 8));

    /// <summary>Many hits help against it.</summary>
    public static Skill Veil =>
        new(
            "受けるダメージを{0}%減らし、攻撃力を{1}%上げる。{2}回の攻撃でくずれる。",
            12,
            Shell(55, Breaks.AttackCount, 24),
            Self(Does.AttackDamage, 50)
        );

    /// <summary>Heavy or piercing attacks help against it.</summary>
    public static Skill Vault =>
        new(
            "受けるダメージを{0}%減らし、攻撃力を{1}%上げる。最大HPの{2}%のダメージでくずれる。",
            12,
            Shell(60, Breaks.Ratio, 20),
            Self(Does.AttackDamage, 40)
        );

    /// <summary>Piercing attacks and healers help against it, and patience with special abilities.</summary>
    public static Skill Polish => new("受けたダメージの{0}%をはね返す。", 12, Self(Does.reflection, 35));

    /// <summary>A quick win helps against it.</summary>
    public static Skill Rage => new("気合をためて、攻撃力を{0}%ずつ上げる。", 12, Self(Does.StackBuff, 15, 1));

    /// <summary>Removing debuffs helps against it, or an antidote.</summary>
    public static Skill Fine =>
        new(
            "敵全員を毒にして、奥義に使うポイントを{1}%増やす。",
            12,
            new(Does.Poison, Target.EnemyAll, -10, 4),
            new(BuffContent.Discount, Target.EnemyAll, -50, 4)
        );

    public static Skill Linger => new("しばらくのあいだ、倒れるダメージを一度だけこらえる。", 12, Self(BuffContent.Endure, 100, 6));

    public static Skill Gulp =>
        new("敵1体に攻撃力の{0}%のダメージを与え、HPを吸いとる。", 12, new Skill.Effect(Does.Drain, Target.EnemyMainParty, 80));

    /// <summary>Wards and guards help against it.</summary>
    public static Skill Flood(int power, int times = 1) =>
        new(
            $"敵全員に攻撃力の{{0}}%のダメージを{(times > 1 ? $"{times}回" : "")}与える。",
            StanceRecast,
            new Skill.Effect(Does.Attack, Target.EnemyAll, power, times)
        );

    /// <summary>Endurance helps against it, or revival.</summary>
    public static Skill Crush =>
        new(
            "敵の1パーティに攻撃力の{0}%の貫通ダメージを与える。",
            StanceRecast,
            new Skill.Effect(Does.PenetrationAttack, Target.EnemyParty, 75)
        );

    public static Skill Ambush =>
        new("サブパーティに攻撃力の{0}%のダメージを与える。", 12, new Skill.Effect(Does.Attack, Target.EnemySubParty, 30));

    /// <summary>The skill, announced some seconds before it is used.</summary>
    public static Skill After(this Skill skill, string stance) => skill with { Stance = stance, Recast = StanceRecast };

    static Skill.Effect Shell(int power, Breaks by, int amount) => Self(Does.Skin, power) with { Breaks = (by, amount) };
}

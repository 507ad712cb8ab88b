/*
 * Picks what a seal does from its kind, rarity and number. OfSeal takes one of four tables by
 * kind, and each table holds one skill for the low rarities, a list for SR and a list for what
 * lies above it. The tables build their skills with the same effect helpers as the heroes'
 * abilities. They are properties and not fields, so a call builds its table anew, and two calls
 * for one seal give records that are not equal, because their Effects arrays are different
 * objects.
 */
using static Tarvo.Data.Enum.Share.SealEnum.KIND;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>What seals do. They belong to no squad, so their "party" is all heroes.</summary>
static partial class Skills
{
    /// <summary>
    /// In seconds. The strongest effects, endurance and the revival of all the fallen, take twice
    /// as long.
    /// </summary>
    const int SealRecast = 15;
    const int JoinsFinales = 0;

    /// <summary>Common seals do one simple thing. Rarer ones of a kind alternate between two.</summary>
    public static Skill OfSeal(SealEnum.KIND kind, SealEnum.RARITY rarity, int number)
    {
        // The last arm takes every other kind, so a kind added to the enum would get the point
        // seals without any error.
        var (common, rare, rarest) = kind switch
        {
            Offense => OffenseSeals,
            Defense => DefenseSeals,
            Intellect => HealingSeals,
            _ => PointSeals,
        };
        // The number matters from SR up: with two entries, number 4 gives the first and 5 the
        // second. It must not be negative, since % keeps the sign and -1 would index outside the
        // list. Adding or reordering entries changes what existing numbers give.
        return rarity switch
        {
            < SealEnum.RARITY.SR => common,
            SealEnum.RARITY.SR => rare[number % rare.Length],
            _ => rarest[number % rarest.Length],
        };
    }

    /// <summary>
    /// The five hits make 5 × 25 = 125% on one foe, against 60% on all foes for the common seal.
    /// The 5 in that text is written by hand and has to follow the argument of Hit.
    /// </summary>
    static (Skill, Skill[], Skill[]) OffenseSeals =>
        (
            new("敵全体に攻撃力の{0}%のダメージを与える。", SealRecast, HitAll(60)),
            [
                new("敵1体に攻撃力の{0}%のダメージを5回与える。", SealRecast, Hit(25, 5)),
                new("敵全体に攻撃力の{0}%のダメージを与え、毒にする。", SealRecast, HitAll(55), Curse(Does.Poison, 25)),
            ],
            [
                new(
                    "奥義の威力を{0}%上げ、敵全体の防御を{1}%下げる。",
                    JoinsFinales,
                    Self(Does.ChargeSpecial, 25),
                    Curse(Does.DefenseDamage, 10)
                ),
                new(
                    "敵全体に攻撃力の{0}%の貫通ダメージを与え、攻撃力を{1}%下げる。",
                    SealRecast,
                    new(Does.PenetrationAttack, Target.EnemyParty, 90),
                    Curse(Does.AttackDamage, 10)
                ),
            ]
        );

    /// <summary>
    /// The barrier has a single effect, so {1} in its text is already the damage that breaks it,
    /// here 600.
    /// </summary>
    static (Skill, Skill[], Skill[]) DefenseSeals =>
        (
            new("味方全体の受けるダメージを{0}%減らす。", SealRecast, Bless(Does.Protect, 15)),
            [
                new(
                    "メインパーティに、ダメージを{0}%減らすガードを張る。{1}ダメージでくずれる。",
                    SealRecast,
                    Barrier(Target.AllyMainParty, 40, 600)
                ),
                new(
                    "味方全体の受けるダメージを{0}%減らし、その{1}%をはね返す。",
                    SealRecast,
                    Bless(Does.Protect, 12),
                    Bless(Does.reflection, 30)
                ),
            ],
            [
                new("味方全体の最大HPを{0}%上げ、受けるダメージを{1}%減らす。", SealRecast, Bless(Does.MaxHp, 15), Bless(Does.Protect, 12)),
                new(
                    $"メインパーティが、{BuffTurns}回目の行動まで、倒れるダメージを一度だけこらえる。",
                    2 * SealRecast,
                    new Skill.Effect(BuffContent.Endure, Target.AllyMainParty, 100, BuffTurns)
                ),
            ]
        );

    /// <summary>
    /// 120% every 30 seconds heals as much over time as the common 60% every 15, and the revival
    /// comes on top.
    /// </summary>
    static (Skill, Skill[], Skill[]) HealingSeals =>
        (
            new("味方全体のHPを回復力の{0}%回復する。", SealRecast, HealAll(60)),
            [
                new("味方全体のHPを回復力の{0}%回復し、弱体を取りのぞく。", SealRecast, HealAll(60), Bless(Does.CancelDebuff, 100)),
                new(
                    "味方全体のHPを回復力の{0}%回復し、毒を1回防ぐ。",
                    SealRecast,
                    HealAll(60),
                    new(BuffContent.Antidote, Target.AllyParty, 100)
                ),
            ],
            [
                new(
                    "味方全体のHPを回復力の{0}%回復し、倒れた味方をHP{1}%で復活させる。",
                    2 * SealRecast,
                    HealAll(120),
                    Raise(Target.AllyAllDead, 25)
                ),
                new(
                    "味方全体のHPを回復力の{0}%回復し、使ったパーティの倒れた味方をHP{1}%で復活させる。",
                    JoinsFinales,
                    HealAll(35),
                    Raise(Target.AllyPartyDead, 10)
                ),
            ]
        );

    /// <summary>
    /// A positive Discount makes special abilities cheaper; the monsters' Fine uses a negative one
    /// to make them dearer.
    /// </summary>
    static (Skill, Skill[], Skill[]) PointSeals =>
        (
            new("奥義ポイントが{0}%たまる。", SealRecast, Points(50)),
            [
                new("奥義の威力を{0}%上げる。", JoinsFinales, Self(Does.ChargeSpecial, 15)),
                new(
                    "しばらくのあいだ、メインパーティの行動のたびに奥義ポイントが{0}%たまる。",
                    SealRecast,
                    new Skill.Effect(Does.MpRecover, Target.AllyMainParty, 10, 2)
                ),
            ],
            [
                new("奥義ポイントが{0}%たまり、奥義に使うポイントを{1}%減らす。", SealRecast, Points(60), Bless(BuffContent.Discount, 12)),
                new("奥義の威力を{0}%上げ、奥義ポイントが{1}%戻る。", JoinsFinales, Self(Does.ChargeSpecial, 20), Self(Does.ExtraBp, 80)),
            ]
        );
}

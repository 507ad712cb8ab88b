/*
 * Defines the heroes' abilities as shared Skill records, and the small helpers that build their
 * effects. The fields are initialized from top to bottom, and later ones derive from earlier ones:
 * Charge, Temper and Release read Pierce, Blaze copies Crack, and Doze copies Sweep. Moving a
 * source below its user would make the class fail to initialize with a null reference. A copy made
 * by "with" keeps whatever it doesn't replace, including the card text, so the new effects must
 * still fit that text in number and order.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Everything that abilities can do. "EnemyMainParty" is the one foe in front, "EnemyParty" all foes of the wave.</summary>
static partial class Skills
{
    /// <summary>
    /// Bless and Curse always last this long, while Self takes it as a default. The texts of Stand
    /// and of the endurance seal insert it and so follow a change, but Promise has its own 4 both
    /// in the text and in the effect.
    /// </summary>
    public const int BuffTurns = 3;

    /// <summary>
    /// Its Recast is also the threshold in Skill.Gain: abilities with more than 4 seconds bring 120
    /// points, this one 90. With 12 here, Sweep would fall to 90 too.
    /// </summary>
    public static readonly Skill Strike = new("敵1体に攻撃力の{0}%のダメージを与える。", 4, Hit(100));

    /// <summary>
    /// A debuff is paid for in damage: Sweep deals 70%, and the three with a Curse 45%. Flurry
    /// makes 3 × 60 = 180% against the 160% of Pierce, but doesn't pierce.
    /// </summary>
    public static readonly Skill Sweep = new("敵全体に攻撃力の{0}%のダメージを与える。", 12, HitAll(70)),
        Pierce =
            new(
                "敵1体に攻撃力の{0}%の貫通ダメージを与える。ガードとはね返しを無視する。",
                12,
                new Skill.Effect(Does.PenetrationAttack, Target.EnemyMainParty, 160)
            ),
        Flurry = new("敵1体に攻撃力の{0}%のダメージを3回与える。", 12, Hit(60, 3)),
        Poison = new("敵全体に攻撃力の{0}%のダメージを与え、毒にする。", 14, HitAll(45), Curse(Does.Poison, 20)),
        Weaken = new("敵全体に攻撃力の{0}%のダメージを与え、攻撃力を{1}%下げる。", 14, HitAll(45), Curse(Does.AttackDamage, 15)),
        Crack = new("敵全体に攻撃力の{0}%のダメージを与え、防御を{1}%下げる。", 14, HitAll(45), Curse(Does.DefenseDamage, 15));

    /// <summary>
    /// Engage comes second in Taunt because the text shows only {0}, the reduction of 20. With the
    /// order reversed, the card would show 100.
    /// </summary>
    public static readonly Skill Guard =
            new("自身の受けるダメージを{0}%減らす。", 12, new Skill.Effect(Does.Protect, Target.AllySelf, 30, BuffTurns)),
        Taunt =
            new(
                "パーティへの攻撃を引き受け、受けるダメージを{0}%減らす。",
                14,
                new Skill.Effect(Does.Protect, Target.AllySelf, 20, BuffTurns),
                new Skill.Effect(Does.Engage, Target.AllySelf, 100, BuffTurns)
            ),
        Wall = new("パーティの受けるダメージを{0}%減らす。", 14, Bless(Does.Protect, 12));

    /// <summary>
    /// Regen gives 3 × 35 = 105% if it lasts its full time, against 80% at once from Heal. The heal
    /// stands first in Nurse and Cleanse, which also makes HpHeal their Main.
    /// </summary>
    public static readonly Skill Heal = new("パーティのHPを回復力の{0}%回復する。", 12, HealAll(80)),
        Nurse = new("パーティのHPを回復力の{0}%回復し、防御を{1}%上げる。", 14, HealAll(60), Bless(Does.DefenseDamage, 10)),
        Regen = new("パーティのHPを、しばらくのあいだ回復力の{0}%ずつ回復する。", 14, Bless(Does.HpRegene, 35)),
        Cleanse = new("パーティのHPを回復力の{0}%回復し、弱体を取りのぞく。", 14, HealAll(65), Bless(Does.CancelDebuff, 100));

    /// <summary>
    /// The two effects of Spark differ in reach: the 50 points go to all allies, and the 20 per
    /// action only to the user.
    /// </summary>
    public static readonly Skill Cheer = new("パーティの攻撃力を{0}%上げる。", 14, Bless(Does.AttackDamage, 15)),
        Hurry = new("パーティの敏捷性を{0}%上げる。", 14, Bless(Does.Speed, 15)),
        Spark = new("奥義ポイントが{0}%たまり、しばらく行動のたびに{1}%ずつたまる。", 14, Points(50), Self(Does.MpRecover, 20)),
        Feast = new("パーティの最大HPを{0}%、攻撃力を{1}%上げる。", 14, Bless(Does.MaxHp, 20), Bless(Does.AttackDamage, 8)),
        Bargain =
            new(
                "敵全体の防御を{0}%下げ、パーティの奥義ポイントの消費を{1}%減らす。",
                14,
                Curse(Does.DefenseDamage, 15),
                Bless(BuffContent.Discount, 15)
            );

    /// <summary>Arts that help against bosses' abilities.</summary>
    public static readonly Skill Counter =
            new("パーティへの攻撃を引き受け、受けたダメージの{0}%をはね返す。", 14, Self(Does.reflection, 120), Self(Does.Engage, 100)),
        Mirror = new("パーティの全員が、受けたダメージの{0}%をはね返す。", 14, Bless(Does.reflection, 50)),
        Stand =
            new(
                $"{BuffTurns}回目の行動まで、パーティへの攻撃を引き受け、倒れるダメージを一度だけこらえる。",
                20,
                Self(BuffContent.Endure, 100),
                Self(Does.Engage, 100)
            ),
        Shelter = new("パーティに、ダメージを{0}%減らすガードを張る。{1}ダメージでくずれる。", 14, Barrier(Target.AllyParty, 40, 1200)),
        Remedy =
            new("パーティのHPを回復力の{0}%回復し、毒を2回防ぐ。", 14, HealAll(65), new(BuffContent.Antidote, Target.AllyParty, 100, 2));

    /// <summary>Arts that cost something, or grow.</summary>
    public static readonly Skill Charge = Pierce with { Effects = [Pierce.Effects[0] with { Power = 230 }], LifeCost = 8 },
        Blaze = Crack with { Effects = [HitAll(95), Curse(Does.DefenseDamage, 15)], LifeCost = 10 },
        Frost = new("敵全体に攻撃力の{0}%のダメージを与え、敏捷性を{1}%下げる。", 14, HitAll(55), Curse(Does.Speed, 20)),
        Siphon =
            new(
                "敵全体に攻撃力の{0}%のダメージを与え、吸いとったHPを味方全員で分ける。",
                14,
                new Skill.Effect(Does.Drain, Target.All, 130)
            ),
        Temper =
            new(
                "敵1体に攻撃力の{0}%の貫通ダメージを与え、気合を2つためる（1つで攻撃力+{1}%）。",
                12,
                Pierce.Effects[0] with
                {
                    Power = 130,
                },
                Self(Does.StackBuff, 5, 2)
            ),
        Doze = Sweep with { Effects = [HitAll(55)], Becomes = (2, Sweep with { Effects = [HitAll(170)] }) };

    /// <summary>Special abilities, which cost special points.</summary>
    public static readonly Skill Storm = new("敵全体に攻撃力の{0}%のダメージを与える。", 30, HitAll(260)),
        Meteor = new("敵1体に攻撃力の{0}%のダメージを与える。", 30, Hit(480)),
        Spell = new("敵全体に攻撃力の{0}%のダメージを与え、防御を{1}%下げる。", 30, HitAll(190), Curse(Does.DefenseDamage, 20)),
        Bulwark =
            new("敵全体に攻撃力の{0}%のダメージを与え、パーティの受けるダメージを{1}%減らす。", 30, HitAll(140), Bless(Does.Protect, 25)),
        Dawn = new("パーティのHPを回復力の{0}%回復し、弱体を取りのぞく。", 30, HealAll(240), Bless(Does.CancelDebuff, 100)),
        Anthem = new("パーティのHPを回復力の{0}%回復し、攻撃力を{1}%上げる。", 30, HealAll(130), Bless(Does.AttackDamage, 25));

    /// <summary>Special abilities with further costs or conditions.</summary>
    public static readonly Skill Sacrifice = Meteor with { Effects = [Hit(700)], LifeCost = 25 },
        Sequel =
            Storm with
            {
                Effects = [HitAll(220)],
                Becomes = (1, new("敵全体に攻撃力の{0}%のダメージを与え、毒にする。", 30, HitAll(340), Curse(Does.Poison, 60))),
            },
        Barrage = new("敵1体に攻撃力の{0}%のダメージを8回与える。", 30, Hit(58, 8)),
        Release = new("敵1体に攻撃力の{0}%の貫通ダメージを与える。", 20, Pierce.Effects[0] with { Power = 620 }) { Cost = 700, Spirit = 4 },
        Cataclysm =
            new("敵全体に攻撃力の{0}%のダメージを与える。", 60, new Skill.Effect(Does.Attack, Target.EnemyAll, 720)) { Cost = 2000 },
        Guardian =
            new(
                "守護のすがたになり、パーティへの攻撃を引き受ける。攻撃力が{0}%上がり、受けるダメージが同じだけ減る。",
                45,
                Self(Does.GuardianBuff, 45, 5),
                Self(Does.Engage, 100, 5)
            )
            {
                Cost = 800,
            },
        Discern =
            new("見きりのすがたになる。会心率が{0}%上がり、受けるダメージが同じだけ減る。", 45, Self(Does.GuardianCriticalBuff, 45, 5))
            {
                Cost = 800,
            },
        Bastion =
            new(
                "とりでのすがたになり、パーティへの攻撃を引き受ける。受けるダメージが{0}%減り、{2}ダメージでくずれる。",
                45,
                Self(Does.GuardianCancelConditionBuff, 60) with
                {
                    Breaks = (ActiveAbilityEffectMaster.KIND.Damage, 3000),
                },
                Self(Does.Engage, 100)
            )
            {
                // Replaces the UsualCost of 1000. The text above uses {2} for the 3000 damage,
                // because {1} belongs to Engage even though the card doesn't show it.
                Cost = 800,
            },
        Thorns =
            new(
                "いばらのすがたになり、パーティへの攻撃を引き受ける。攻撃されるたびに、最大HPの{0}%のダメージを返す。",
                45,
                Self(Does.TransReflectionHp, 12, 5),
                Self(Does.Engage, 100, 5)
            )
            {
                Cost = 800,
            },
        Glare =
            new(
                "かがみのすがたになり、パーティへの攻撃を引き受ける。攻撃されるたびに、回復力の{0}%のダメージを返す。",
                45,
                Self(Does.TransReflectionInt, 150, 5),
                Self(Does.Engage, 100, 5)
            )
            {
                Cost = 800,
            },
        Revive =
            new("パーティの倒れた味方をHP{0}%で復活させ、HPを回復力の{1}%回復する。", 40, Raise(Target.AllyPartyDead, 30), HealAll(60))
            {
                Cost = 800,
            },
        Miracle =
            new("倒れた味方全員をHP{0}%で復活させ、パーティのHPを回復力の{1}%回復する。", 60, Raise(Target.AllyAllDead, 40), HealAll(100))
            {
                Cost = 1500,
            },
        Promise =
            new(
                "味方全員が、4回目の行動まで、倒れるダメージを一度だけこらえる。",
                60,
                new Skill.Effect(BuffContent.Endure, Target.AllyAll, 100, 4)
            )
            {
                Cost = 1500,
            };

    /// <summary>Shields all squads from one element.</summary>
    public static Skill WardOff(UnitEnum.ELEMENT element) =>
        new(
            $"味方全員が{HeroContent.ElementName(element)}属性から受けるダメージを{{0}}%減らす。",
            14,
            new Skill.Effect(Does.Resist, Target.AllyAll, 30, BuffTurns)
        )
        {
            Ward = element,
        };

    /// <summary>
    /// For StackBuff, times counts stacks and not turns, so Temper passes 2 and Rage 1. Left out,
    /// it would give 3 stacks.
    /// </summary>
    static Skill.Effect Self(Does does, int power, int times = BuffTurns) => new(does, Target.AllySelf, power, times);

    static Skill.Effect Points(int points) => new(Does.ExtraBp, Target.AllyAll, points);

    /// <summary>
    /// The target decides who returns: AllyPartyDead only the fallen of the user's party,
    /// AllyAllDead all the fallen.
    /// </summary>
    static Skill.Effect Raise(Target whom, int life) => new(Does.Resurrection, whom, life);

    /// <summary>
    /// The damage is an absolute amount, counted before the reduction. With Shelter's 40 and 1200,
    /// a hit of 1000 costs the bearer 600 but uses up 1000 of the guard, which leaves 200.
    /// </summary>
    static Skill.Effect Barrier(Target whom, int power, int damage) =>
        new(Does.Skin, whom, power) { Breaks = (ActiveAbilityEffectMaster.KIND.Damage, damage) };

    /// <summary>
    /// Power applies to each hit, so Barrage with 8 hits of 58 makes 464% in all, close to the 480%
    /// of Meteor's single blow.
    /// </summary>
    static Skill.Effect Hit(int power, int times = 1) => new(Does.Attack, Target.EnemyMainParty, power, times);

    static Skill.Effect HitAll(int power) => new(Does.Attack, Target.EnemyParty, power);

    /// <summary>
    /// Reaches the user's party. From a seal, which has no squad, the same effect reaches all
    /// heroes.
    /// </summary>
    static Skill.Effect HealAll(int power) => new(Does.HpHeal, Target.AllyParty, power);

    /// <summary>
    /// The duration is set even for effects without one, such as CancelDebuff.
    /// </summary>
    static Skill.Effect Bless(Does does, int power) => new(does, Target.AllyParty, power, BuffTurns);

    /// <summary>
    /// Takes the strength as a positive number and negates it, since the sign alone tells harm from
    /// help: Curse(Does.DefenseDamage, 15) stores -15 and lowers defense, while
    /// Bless(Does.DefenseDamage, 10) raises it. Passing a negative number here would strengthen the
    /// foes.
    /// </summary>
    static Skill.Effect Curse(Does does, int power) => new(does, Target.EnemyParty, -power, BuffTurns);
}

using System.Globalization;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;
using Target = Tarvo.Data.Enum.Shared.EffectInfoEnum.TARGET_TYPE;

namespace Tarvo.Server.Content;

/// <summary>Makes the rows of an ability for all its levels, which clients show and battles read.</summary>
static class AbilityRows
{
    /// <summary>The ability's owner, and how it grows.</summary>
    /// <param name="Element">The colour of icon and effect; None for seals.</param>
    /// <param name="Icon">The icon's motif. If empty, it depends on what the ability does.</param>
    public sealed record Owner(UnitEnum.ELEMENT Element, int Levels, string Icon = "", string Cutin = "", string Look = "")
    {
        public bool IsSeal { get; init; }
        public bool IsMonster { get; init; }

        /// <summary>The sound. If null, it depends on what the ability does.</summary>
        public string? Sound { get; init; }
    }

    /// <summary>Where a client plays an effect: on each target, once over a squad of heroes, or once over a side.</summary>
    enum Play
    {
        Unit = 1,
        Party = 2,
        Side = 3,
    }

    public static void Add(Tables tables, string group, string name, ActiveAbilityMaster.Kind kind, Skill skill, Owner owner)
    {
        for (var level = 1; level <= owner.Levels; level++)
            AddLevel(tables, group, name, kind, skill, owner, level);
        if (skill.LifeCost > 0 || skill.Ward != default)
            tables.Add(
                new AbilityTerms
                {
                    Code = group,
                    LifeCost = skill.LifeCost,
                    Ward = skill.Ward,
                }
            );
        if (skill.Becomes is not var (uses, other))
            return;
        var cutin = owner.Cutin.Length > 0 ? owner.Cutin + "_true" : "";
        Add(tables, group + "_true", TrueName(name), kind, other, owner with { Cutin = cutin, Icon = "magic" });
        tables.Add(Transform(group, uses, group + "_true"), Transform(group + "_true", 1, group));
    }

    static string TrueName(string name) => "真・" + name;

    static ActiveAbilityTransformMaster Transform(string group, int uses, string into) =>
        new()
        {
            Code = group,
            ActiveAbilityGroupCode = group,
            CountUntilTransform = uses,
            TargetActiveAbilityGroupCode = group,
            TransformActiveAbilityGroupCode = into,
            IsCountVisible = true,
        };

    static void AddLevel(Tables tables, string group, string name, ActiveAbilityMaster.Kind kind, Skill skill, Owner owner, int level)
    {
        var (code, isFinale) = (Codes.Step(group, level), kind == ActiveAbilityMaster.Kind.Special);
        var icon = owner.Icon.Length > 0 ? owner.Icon : EffectSigns.Of(skill.Main, skill.Effects[0].Power >= 0);
        tables.Add(
            new ActiveAbilityMaster
            {
                Code = code,
                Name = name,
                GroupCode = group,
                Level = level,
                RecastSec = skill.Recast,
                StanceName = skill.Stance,
                AbilityKind = (int)kind,
                TargetType = (int)skill.Effects[0].Whom,
                SpecialPoint = isFinale ? 0 : skill.Gain,
                ReduceSpecialPoint = isFinale ? skill.Cost : 0,
                RequiredBuffCodesText = skill.Spirit > 0 ? Codes.Buff(Does.StackBuff, true) : "",
                RequiredBuffAmount = skill.Spirit,
                IconName = $"skill_icon_{icon}_{owner.Element}".ToLowerInvariant(),
                SpecialCutinName = owner.Cutin,
                SE = "se_" + (isFinale ? "finale" : owner.Sound ?? SoundOf(skill.Effects[0])),
                MotionName = IsBlow(skill.Main) ? "attack" : "magic",
                Description = Describe(skill, name, level),
            }
        );
        tables.Add(
            skill.Effects.Select(
                (effect, index) =>
                    new ActiveAbilityEffectMaster
                    {
                        Code = $"{code}_e{index + 1}",
                        ActiveAbilityCode = code,
                        Kind = (int)effect.Does,
                        TargetKind = (int)effect.Whom,
                        BuffRatio = At(effect, level),
                        BuffNum = effect.Times,
                        CancelConditionKind = (int)effect.Breaks.By,
                        CancelThreshold = ThresholdAt(effect, level),
                        AssetPlayType = (int)PlayOf(effect, owner),
                        EffectName = LookOf(effect, kind, owner),
                    }
            )
        );
    }

    static string Describe(Skill skill, string name, int level)
    {
        object[] figures =
        [
            .. skill.Effects.Select(effect => Told(effect, level)),
            .. skill.Effects.Where(effect => effect.Breaks.Amount > 0).Select(effect => ThresholdAt(effect, level)),
        ];
        return (skill.Recast == 0 ? "奥義といっしょに発動。" : "")
            + (skill.Spirit > 0 ? $"気合を{skill.Spirit}つ使う。" : "")
            + (skill.LifeCost > 0 ? $"最大HPの{skill.LifeCost}%を使う。" : "")
            + string.Format(CultureInfo.InvariantCulture, skill.Text, figures)
            + (skill.Cost != Skill.UsualCost ? $"奥義ポイントを{skill.Cost / 10}%使う。" : "")
            + (skill.Becomes is var (uses, _) ? $"{uses}回使うと、次は強力な「{TrueName(name)}」になる。" : "");
    }

    static bool IsBlow(Does does) => does is Does.Attack or Does.PenetrationAttack or Does.Drain;

    /// <summary>Special points are displayed as the gauge shows them: in per cent of a special ability's usual cost.</summary>
    static object Told(Skill.Effect effect, int level) =>
        effect.Does is Does.ExtraBp or Does.MpRecover ? At(effect, level) * 100m / Skill.UsualCost : Math.Abs(At(effect, level));

    /// <summary>Each level adds a tenth of the first, or for buffs half of that.</summary>
    static int At(Skill.Effect effect, int level) =>
        effect.Power + effect.Power * (level - 1) / (IsBlow(effect.Does) || effect.Does is Does.HpHeal ? 10 : 20);

    /// <summary>
    /// A guard has to keep up with later chapters. It counts the damage that the player sees, which the guard has already reduced.
    /// </summary>
    static int ThresholdAt(Skill.Effect effect, int level)
    {
        var blows = effect.Breaks.Amount * (level + 1) / 2;
        return effect.Does != Does.Skin || effect.Breaks.By == ActiveAbilityEffectMaster.KIND.AttackCount
            ? blows
            : (int)Math.Ceiling(blows * (100 - At(effect, level)) / 100.0);
    }

    /// <summary>Monsters belong to no squad, and a seal's effect is played on each of its targets.</summary>
    static Play PlayOf(Skill.Effect effect, Owner owner) =>
        effect switch
        {
            _ when owner.IsSeal => Play.Unit,
            { Whom: Target.All or Target.AllyAll or Target.EnemyAll } => Play.Side,
            { Whom: Target.EnemySubParty } when owner.IsMonster => Play.Party,
            { Whom: Target.AllyParty, Does: not (Does.HpHeal or Does.CancelDebuff) } when !owner.IsMonster => Play.Party,
            _ => Play.Unit,
        };

    static string LookOf(Skill.Effect effect, ActiveAbilityMaster.Kind kind, Owner owner)
    {
        var look =
            owner.Look.Length > 0 ? owner.Look
            : effect.Power < 0 ? "weaken"
            : WordOf(effect.Does) is "heal" or "guard" or "buff" && effect.Power > 0 ? WordOf(effect.Does)
            : owner.Element.ToString();
        return $"skill_effect_{look}{(kind == ActiveAbilityMaster.Kind.Special ? "_finale" : "")}".ToLowerInvariant();
    }

    /// <summary>The word for what an ability does, in the names of sounds and effects.</summary>
    static string SoundOf(Skill.Effect effect) => effect.Power < 0 || effect.Does == Does.Poison ? "debuff" : WordOf(effect.Does);

    static string WordOf(Does does) =>
        does switch
        {
            Does.Attack or Does.Drain => "strike",
            Does.PenetrationAttack => "critical",
            Does.HpHeal or Does.HpRegene or Does.CancelDebuff or Does.Resurrection or Does.MaxHp or BuffContent.Antidote => "heal",
            Does.Protect or Does.DefenseDamage or Does.Engage or Does.Skin or Does.Resist or Does.reflection => "guard",
            Does.GuardianBuff or Does.GuardianCriticalBuff or Does.GuardianCancelConditionBuff or BuffContent.Endure => "guard",
            Does.TransReflectionHp or Does.TransReflectionInt => "guard",
            Does.Speed or Does.ExtraBp or Does.AttackDamage or Does.MpRecover or Does.StackBuff or BuffContent.Discount => "buff",
            _ => "magic",
        };
}

/*
 * Turns one Skill into table rows: for each level an ActiveAbilityMaster, and with it one
 * ActiveAbilityEffectMaster for each effect. Add runs the loop, At computes an effect's strength
 * at a level, and WordOf and LookOf derive the names of icons, sounds and effects, which an Owner
 * can partly override. The effect rows refer to their ability by its code, so both have to be made
 * from the same level.
 */
using System.Globalization;
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes an ability of all its levels: rows that a client shows and a battle reads.</summary>
static class AbilityRows
{
    /// <summary>Who has the ability and how it grows.</summary>
    /// <param name="Element">Colours icon and effect; none for seals.</param>
    /// <param name="Icon">What the icon shows; by itself what the ability does.</param>
    public sealed record Owner(UnitEnum.ELEMENT Element, int Levels, string Icon = "", string Cutin = "", string Look = "");

    /// <summary>
    /// The skill needs at least one effect, as the first gives the ability its target. Its Text is
    /// a format string whose {0}, {1} and so on stand for the effects in their order; a number
    /// without an effect throws.
    /// </summary>
    public static void Add(Tables tables, string group, string name, ActiveAbilityMaster.Kind kind, Skill skill, Owner owner)
    {
        // The owner's icon replaces only the icon. The sound still follows what the skill mainly
        // does.
        var icon = owner.Icon.Length > 0 ? owner.Icon : WordOf(skill.Main);
        for (var level = 1; level <= owner.Levels; level++)
        {
            var code = Codes.Step(group, level);
            // The description shows strengths without their sign, so a weakening of -20 reads as
            // 20 and the text has to say which way it goes.
            tables.Add(
                new ActiveAbilityMaster
                {
                    Code = code,
                    Name = name,
                    GroupCode = group,
                    Level = level,
                    RecastSec = skill.Recast,
                    AbilityKind = (int)kind,
                    TargetType = (int)skill.Effects[0].Whom,
                    ReduceSpecialPoint = kind == ActiveAbilityMaster.Kind.Special ? 1000 : 0,
                    IconName = $"skill_icon_{icon}_{owner.Element}".ToLowerInvariant(),
                    SpecialCutinName = owner.Cutin,
                    SE = "se_" + (kind == ActiveAbilityMaster.Kind.Special ? "finale" : WordOf(skill.Main)),
                    MotionName = skill.Main is Does.Attack or Does.PenetrationAttack ? "attack" : "magic",
                    Description = string.Format(
                        CultureInfo.InvariantCulture,
                        skill.Text,
                        [.. skill.Effects.Select(effect => (object)Math.Abs(At(effect, level)))]
                    ),
                }
            );
            // BuffRatio comes from At like the number in the description, but keeps its sign.
            // Division drops fractions: an attack of 200 has 300 at level 6, a buff of 200 has
            // 250, and a buff of 15 stays 15 at level 2 and becomes 16 at level 3.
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
                            AssetPlayType = 1,
                            EffectName = LookOf(effect, kind, owner),
                        }
                )
            );
        }
    }

    /// <summary>Each level adds a tenth of the first, to buffs half of that.</summary>
    static int At(Skill.Effect effect, int level) =>
        effect.Power + effect.Power * (level - 1) / (effect.Does is Does.Attack or Does.PenetrationAttack or Does.HpHeal ? 10 : 20);

    /// <summary>
    /// The owner's look comes first. The helpful looks need a positive power: Speed with 20 gives
    /// skill_effect_buff, but with -20 it falls through to the element's look, or to its finale if
    /// the ability is special.
    /// </summary>
    static string LookOf(Skill.Effect effect, ActiveAbilityMaster.Kind kind, Owner owner) =>
        "skill_effect_"
        + (
            owner.Look.Length > 0 ? owner.Look
            : WordOf(effect.Does) is "heal" or "guard" or "buff" && effect.Power > 0 ? WordOf(effect.Does)
            : kind == ActiveAbilityMaster.Kind.Special ? $"{owner.Element}_finale".ToLowerInvariant()
            : owner.Element.ToString().ToLowerInvariant()
        );

    /// <summary>The word by which icons, sounds and effects know what an ability does.</summary>
    static string WordOf(Does does) =>
        does switch
        {
            Does.Attack => "strike",
            Does.PenetrationAttack => "critical",
            Does.HpHeal or Does.HpRegene or Does.CancelDebuff => "heal",
            Does.Protect or Does.DefenseDamage or Does.Engage => "guard",
            Does.Speed or Does.ExtraBp or Does.AttackDamage => "buff",
            _ => "magic",
        };
}

/*
 * Turns a Gain into the rows of a passive ability: one for the ability, with a description in
 * words, and one for each effect. A Gain can link to another through More, and both the text and
 * the effect rows follow that chain to its end. Add is the entry point; it writes the ability
 * first and leaves the effects to AddEffects.
 */
using Does = Tarvo.Data.Enum.Share.ActiveAbilityEnum.KIND;

namespace Tarvo.Server.Content;

/// <summary>Makes passive abilities, which raise a value of some units by a percentage.</summary>
static class PassiveRows
{
    /// <param name="Element">The element of the units that it helps; all by default.</param>
    /// <param name="IsOwn">Whether it helps only the unit that has it.</param>
    public sealed record Gain(Does Does, int Percent, UnitEnum.ELEMENT Element = UnitEnum.ELEMENT.All, bool IsOwn = false)
    {
        /// <summary>Each of these further restricts which units it helps, like the element.</summary>
        public UnitEnum.POSITION? Role { get; init; }
        /// <summary>
        /// Null means no restriction, and it is written to the tables as an empty text.
        /// </summary>
        public UnitEnum.KIND? Weapon { get; init; }
        public UnitEnum.CATEGORY? Kin { get; init; }

        /// <summary>The squads in which it applies.</summary>
        public PassiveAbilityEffectMaster.PartyConditionKindEnum Squads { get; init; }

        /// <summary>A further effect of the same ability.</summary>
        public Gain? More { get; init; }

        /// <summary>
        /// Opens the sentence with the squads. A value without words throws while the description
        /// is built, before Add has written a row.
        /// </summary>
        string Where =>
            Squads switch
            {
                PassiveAbilityEffectMaster.PartyConditionKindEnum.None => "",
                PassiveAbilityEffectMaster.PartyConditionKindEnum.Sub => "サブパーティでは、",
                PassiveAbilityEffectMaster.PartyConditionKindEnum.Extra => "エースのとき、",
                _ => throw new NotSupportedException($"There are no words for {Squads}."),
            };

        /// <summary>
        /// Names one restriction only: the first that is set among role, weapon and kin, and
        /// otherwise the element. The effect row carries each of them regardless.
        /// </summary>
        string Which =>
            this switch
            {
                { Role: { } role } => $"{role.GetValue<string>("LABEL")}の",
                { Weapon: { } weapon } => $"{weapon.GetValue<string>("LABEL")}系統の",
                { Kin: { } kin } => $"{kin.GetValue<string>("LABEL")}の",
                { Element: UnitEnum.ELEMENT.All } => "",
                _ => $"{HeroContent.ElementName(Element)}属性の",
            };

        /// <param name="isLeader">Whether it is a leader's ability, which helps one squad. A link's ability helps all of them.</param>
        public string Text(bool isLeader) =>
            Where
            + (
                IsOwn ? "自身の"
                : !isLeader ? $"{Which}味方全員の"
                : Which.Length > 0 ? $"パーティの{Which}味方の"
                : Where.Length > 0 ? "その全員の"
                : "パーティの"
            )
            + Does switch
            {
                Does.AttackDamage => $"攻撃力を{Percent}%上げる。",
                Does.MaxHp => $"最大HPを{Percent}%上げる。",
                Does.Intellect => $"回復力を{Percent}%上げる。",
                Does.Speed => $"敏捷性を{Percent}%上げる。",
                Does.Critical => $"会心率を{Percent}%上げる。",
                _ => $"防御率を{Percent}%上げる。",
            }
            + More?.Text(isLeader);

        /// <summary>
        /// The element's number as text, or empty for All, which stands for no restriction.
        /// </summary>
        public string ElementText => Element == UnitEnum.ELEMENT.All ? "" : $"{Element:D}";
    }

    /// <summary>
    /// The code also serves as the group, and the effects refer to it, so it must be unique. A Gain
    /// of Speed by 2 for its owner reads 自身の敏捷性を2%上げる。
    /// </summary>
    public static void Add(Tables tables, string code, string name, Gain gain, int rarity, bool isLeader = false)
    {
        // The description covers the whole chain, but element, weapon and icon come from the first
        // gain alone. The icon of a gain for all elements uses Black.
        tables.Add(
            new PassiveAbilityMaster
            {
                Code = code,
                GroupCode = code,
                Name = name,
                Description = gain.Text(isLeader),
                Level = 1,
                Rarity = rarity,
                Leader = isLeader,
                TargetAttributesText = gain.ElementText,
                TargetKindsText = $"{gain.Weapon:D}",
                IconName =
                    $"skill_icon_{EffectSigns.Of(gain.Does)}_{(gain.Element == UnitEnum.ELEMENT.All ? UnitEnum.ELEMENT.Black : gain.Element)}".ToLowerInvariant(),
                EffectName = "skill_effect_leader",
                Se = "se_leader",
            }
        );
        AddEffects(tables, code, gain, 1);
    }

    /// <summary>
    /// Calls itself for More with the next number, so a gain with one further effect gives _e1 and
    /// _e2. Each effect keeps its own restrictions and squads.
    /// </summary>
    static void AddEffects(Tables tables, string code, Gain gain, int number)
    {
        tables.Add(
            new PassiveAbilityEffectMaster
            {
                Code = $"{code}_e{number}",
                PassiveAbilityCode = code,
                Kind = (int)gain.Does,
                Value = gain.Percent,
                TargetAttributeKindsText = gain.ElementText,
                TargetRolesText = $"{gain.Role:D}",
                TargetWeaponKindsText = $"{gain.Weapon:D}",
                TargetCategoriesText = $"{gain.Kin:D}",
                PartyConditionKind = gain.Squads,
            }
        );
        if (gain.More is { } more)
            AddEffects(tables, code, more, number + 1);
    }
}

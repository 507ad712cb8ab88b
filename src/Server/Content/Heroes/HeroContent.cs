/*
 * Turns the hero list into the rows that clients and battles read. Fill walks Heroes.All once and
 * runs the same steps for each hero, all tied together by one unit code built from the hero's
 * place in the list. AddUnit writes the main row, which refers by code to ability and passive rows
 * that AddAbilities writes later, so both must build those codes alike. Small helpers such as
 * FinalesOf, StatsOf, GaitsOf and IsAce derive everything from the Hero record and keep no state
 * of their own; the results go only into the given tables.
 */
using Element = Tarvo.Data.Enum.Shared.UnitEnum.ELEMENT;
using Hero = Tarvo.Server.Content.Heroes.Hero;
using Role = Tarvo.Data.Enum.Shared.UnitEnum.POSITION;
using Squads = Tarvo.Data.Master.PassiveAbilityEffectMaster.PartyConditionKindEnum;

namespace Tarvo.Server.Content;

/// <summary>Makes all tables of a unit from the short description of a hero.</summary>
sealed partial class HeroContent : IContent
{
    /// <summary>
    /// With the 0.07 per level in StatsOf, the level factor ends at 1 + 0.07 * 59 = 5.13 here.
    /// </summary>
    public const int MaxLevel = 60;
    public const int MaxAttainment = 5;
    /// <summary>
    /// Follows BoostsByGrade, so a change there moves this limit too: a value of 4, for example,
    /// would give 19.
    /// </summary>
    public const int MaxEvolution = 5 * BoostsByGrade - 1;
    /// <summary>
    /// Shared by strikes and arts; the special abilities stop at MaxSpecialLevel instead.
    /// </summary>
    public const int MaxAbilityLevel = 10;
    public const int MaxSpecialLevel = 5;
    public const int MaxEquipmentLevel = 10;

    public void Fill(Tables tables)
    {
        // Index() counts from zero, while unit codes count from one. A hero put into the middle of
        // the list would shift the code of everyone behind.
        foreach (var (index, hero) in Heroes.All.Index())
        {
            var code = Codes.Unit(index + 1);
            AddUnit(tables, code, hero);
            AddWays(tables, code, hero);
            AddLevels(tables, code, hero);
            AddStars(tables, code, hero);
            AddBoosts(tables, code, hero);
            AddSkillSteps(tables, code, hero);
            // Gets no hero, so these rows can differ between units only by what the code brings.
            AddAwakenings(tables, code);
            AddAbilities(tables, code, hero);
            AddEquipment(tables, code, hero);
            // Takes the place counted from zero, not the number that went into the code.
            AddItems(tables, code, hero, index);
        }
    }

    static void AddUnit(Tables tables, string code, Hero hero)
    {
        // At level 1 the level factor is 1, so the base values in the unit row depend only on role
        // and stars.
        var first = StatsOf(hero, 1);
        // The strike, the art and each finale are named at step 1, with the same endings that
        // AddAbilities uses; changing one side alone leaves the unit pointing at rows that do not
        // exist. The leader code serves two columns. Cost runs from 10 for one star to 14 for
        // three. The variations begin with ORIGINAL, followed by each finale whose main effect
        // number is also a defined VARIATION.
        tables.Add(
            new UnitMaster
            {
                Code = code,
                Name = hero.Name,
                NameKana = hero.Kana,
                NameVersion = hero.Title,
                Rarity = hero.Stars,
                AssetName = code,
                Description = hero.About,
                Category = hero.Kin,
                ElementType = hero.Element,
                Kind = hero.Weapon,
                PositionType = hero.Role,
                HP = first.Hp,
                MP = first.Mp,
                Attack = first.Offense,
                HealPower = first.Intellect,
                Agility = first.Agility,
                CriticalRate = first.CriticalRatio,
                CriticalMagnification = first.CriticalDamageRatio,
                DefenseRate = first.DefenseRatio,
                InitialActiveAbilityCodesText = $"{Codes.Step(code + "_strike", 1)},{Codes.Step(code + "_art", 1)}",
                InitialSpecialAbilityCodesText = string.Join(
                    ',',
                    FinalesOf(hero).Select(finale => Codes.Step($"{code}_finale{finale.Suffix}", 1))
                ),
                InitialLeaderAbilityCodesText = code + "_leader",
                PassiveAbilityCode = code + "_leader",
                Cost = 8 + 2 * hero.Stars,
                VariationsText = string.Join(',', FormsOf(hero).Select(static form => (int)form)),
                HasAceAbility = IsAce(hero),
            }
        );
    }

    /// <summary>How a hero enters and leaves battles: one of the rows, at random. Clients know the ways by their names.</summary>
    static void AddWays(Tables tables, string code, Hero hero)
    {
        // GaitsOf tests the look before the weapon, so ピヨル, small and with a lance, gets "" and
        // "Hop" but no "Dash". Each gait makes a pair of rows, one for entering and one for the
        // result; the empty gait gives the bare names "MoveIn" and "ResultIn".
        foreach (var gait in GaitsOf(hero))
        {
            tables.Add(
                new UnitBattleInAnimationMaster
                {
                    UnitCode = code,
                    Name = "MoveIn" + gait,
                    DelayMax = 250,
                    SpeedMin = 95,
                    SpeedMax = 115,
                }
            );
            tables.Add(
                new UnitBattleResultAnimationMaster
                {
                    UnitCode = code,
                    Name = "ResultIn" + gait,
                    DelayMax = 300,
                    SpeedMin = 90,
                    SpeedMax = 110,
                }
            );
        }

        // Stands outside the loop because leaving does not depend on the gait: one row per hero is
        // enough.
        tables.Add(
            new UnitBattleOutAnimationMaster
            {
                UnitCode = code,
                Name = "MoveOut",
                DelayMax = 150,
                SpeedMin = 95,
                SpeedMax = 115,
            }
        );
    }

    /// <summary>Heroes with wings fly, small ones hop, those with blades sometimes dash, and all others walk.</summary>
    static string[] GaitsOf(Hero hero) =>
        hero.Look.Contains("wing", StringComparison.Ordinal) ? ["Fly"]
        : hero.Look.Split(' ').Contains("small") ? ["", "Hop"]
        : hero.Weapon is UnitEnum.KIND.Slash or UnitEnum.KIND.Stab ? ["", "Dash"]
        : [""];

    /// <summary>Some special abilities give their hero another form, whose number is that of their first effect.</summary>
    static IEnumerable<UnitEnum.VARIATION> FormsOf(Hero hero) =>
        FinalesOf(hero)
            .Select(static finale => (UnitEnum.VARIATION)finale.Skill.Main)
            .Where(Enum.IsDefined)
            .Prepend(UnitEnum.VARIATION.ORIGINAL);

    /// <summary>The suffix distinguishes the codes of further special abilities from those of the first.</summary>
    static IEnumerable<(string Suffix, string Name, Skill Skill)> FinalesOf(Hero hero) =>
        hero.MoreFinales.Select((more, place) => ($"_{place + 2}", more.Name, more.Does)).Prepend(("", hero.Finale.Name, hero.Finale.Does));

    static void AddAbilities(Tables tables, string code, Hero hero)
    {
        // Every hero has the same strike skill; only name, element and weapon differ, with a look
        // such as "Red_Slash". KIND numbers lie one above those of Art.Weapon, hence the minus one
        // before the sound takes the weapon's name in lower case. Reordering either enum would
        // give weapons the wrong sound.
        AbilityRows.Add(
            tables,
            code + "_strike",
            hero.Strike,
            ActiveAbilityMaster.Kind.Normal,
            Skills.Strike,
            new(hero.Element, MaxAbilityLevel, hero.Weapon.ToString(), Look: $"{hero.Element}_{hero.Weapon}")
            {
                Sound = ((Art.Weapon)((int)hero.Weapon - 1)).ToString().ToLowerInvariant(),
            }
        );
        AbilityRows.Add(
            tables,
            code + "_art",
            hero.Art.Name,
            ActiveAbilityMaster.Kind.Unique,
            hero.Art.Does,
            new(hero.Element, MaxAbilityLevel)
        );
        // FinalesOf yields the first finale with an empty suffix and the others from "_2" on, so
        // アイネ, who has three, gets "_finale", "_finale_2" and "_finale_3". Only the first passes
        // "finale"; the others pass an empty text there, but each has its own cut-in name.
        foreach (var (suffix, name, skill) in FinalesOf(hero))
            AbilityRows.Add(
                tables,
                $"{code}_finale{suffix}",
                name,
                ActiveAbilityMaster.Kind.Special,
                skill,
                new(hero.Element, MaxSpecialLevel, suffix.Length == 0 ? "finale" : "", $"cutin_name_{code}{suffix}")
            );

        // This is the row that both leader columns of the unit point to, so its code must stay the
        // same as in AddUnit.
        PassiveRows.Add(tables, code + "_leader", $"{hero.Name}の号令", CommandOf(hero), hero.Stars, isLeader: true);
    }

    /// <summary>A leader raises what it is good at. Most leaders help their own element; some kins have other rules.</summary>
    static PassiveRows.Gain CommandOf(Hero hero)
    {
        // One star gives 10, two give 15 and three give 20. KnackOf adds a second gain or null;
        // the conditions set below go on the outer gain and leave that second one as it is.
        var gain = new PassiveRows.Gain(StrengthOf(hero.Role), 5 + 5 * hero.Stars) { More = KnackOf(hero) };
        // Heads and helpers fall through to the element. ソーダ, a white helper with one star, thus
        // gets 10 for White plus the speed gain of 8 for the sub squad.
        return hero.Kin switch
        {
            UnitEnum.CATEGORY.Angel or UnitEnum.CATEGORY.Devil => gain with { Kin = hero.Kin },
            UnitEnum.CATEGORY.Amulet => gain with { Role = hero.Role },
            UnitEnum.CATEGORY.NextGen => gain with { Weapon = hero.Weapon },
            _ => gain with { Element = hero.Element },
        };
    }

    /// <summary>
    /// Decides both the HasAceAbility flag and the extra gain in KnackOf, so the two cannot
    /// disagree.
    /// </summary>
    static bool IsAce(Hero hero) => hero.Stars == 3;

    /// <summary>The rarest do more as the ace, who leads nobody else. Humble helpers speed up a sub squad.</summary>
    static PassiveRows.Gain? KnackOf(Hero hero) =>
        IsAce(hero) ? new(StrengthOf(hero.Role), 30, IsOwn: true) { Squads = Squads.Extra }
        : hero is { Stars: 1, Kin: UnitEnum.CATEGORY.Helper } ? new(ActiveAbilityEnum.KIND.Speed, 8) { Squads = Squads.Sub }
        : null;

    /// <summary>Front units have the most HP, centre units attack, and back units heal. Each star adds about an eighth.</summary>
    static StatusStep StatsOf(Hero hero, int level)
    {
        // Anything other than Front or Center takes the healer's values.
        var (hp, offense, intellect) = hero.Role switch
        {
            Role.Front => (1300, 90, 50),
            Role.Center => (900, 130, 60),
            _ => (800, 70, 130),
        };
        // The star and level factors multiply. A front unit with three stars at level 60 has 1.25
        // * 5.13 = 6.4125, so 1300 HP become 8336 once the fraction is cut off.
        var growth = (1 + 0.125 * (hero.Stars - 1)) * (1 + 0.07 * (level - 1));
        // Only HP, offense and intellect grow by the factor. MP and agility rise by fixed steps,
        // and since level / 2 is a whole-number division, agility gains a point at every even
        // level: a centre unit has 80 at level 1 and 110 at level 60. The ratios stay the same at
        // all levels.
        return new StatusStep
        {
            Hp = (int)(hp * growth),
            Mp = 100 + 2 * level,
            Offense = (int)(offense * growth),
            Intellect = (int)(intellect * growth),
            Agility = 60 + (hero.Role == Role.Center ? 20 : 0) + level / 2,
            DefenseRatio = hero.Role == Role.Front ? 150 : 50,
            CriticalRatio = 100,
            CriticalDamageRatio = 500,
        };
    }

    /// <summary>
    /// Adds no members to StatusMaster. StatsOf fills it, and AddUnit only copies its values into
    /// the unit row without adding the object itself to the tables.
    /// </summary>
    sealed class StatusStep : StatusMaster;

    /// <summary>
    /// An element without a LABEL value gives an empty text, so callers need no null check.
    /// </summary>
    public static string ElementName(Element element) => element.GetValue<string>("LABEL") ?? "";
}

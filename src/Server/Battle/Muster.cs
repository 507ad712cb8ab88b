/*
 * Builds the plan of a battle from the call's player state and the master tables. Plan first turns
 * the party's units into fighters, then finds the abilities that the placed seals unlock together,
 * and applies these and the heroes' own passives to the fighters. Monsters are made last, because
 * their indexes continue after those of the heroes. The fighters are changed in place while the
 * plan is prepared, so each call of Plan creates new ones; Recording relies on this when it tries
 * one seed after another.
 */
using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Battle;

/// <summary>Brings the player's party and a quest's monsters onto the field.</summary>
static class Muster
{
    /// <summary>Bonuses on special points, from the album's seals and a fair's lanterns, are in tenths of a per cent.</summary>
    const double PointShare = 1000;

    /// <summary>The quest buff's factor on the special points gained.</summary>
    const double BuffedGain = 1.5;

    /// <summary>Milliseconds until the first seal acts, and how much later each further one does.</summary>
    const int FirstSeal = 8000;
    const int NextSeal = 3000;

    /// <summary>Milliseconds off that wait for each point of seal power after the first. The collector's rank gives the points.</summary>
    const int SoonerByPower = 250;

    /// <summary>
    /// Units that the player doesn't own are left out of the plan, but a placed seal that isn't
    /// owned fails the call with a KeyNotFoundException. Needs a call with a player, since it reads
    /// the state.
    /// </summary>
    public static BattlePlan Plan(Call call, QuestMaster quest, PartyDTO party, bool isBuffed)
    {
        var heroes = Heroes(call, quest, party);
        // A SealID of 0 marks an empty place. It must be dropped here, because each remaining ID
        // is looked up among the owned seals.
        var seals = party.PartySeals.Where(place => place.SealID != 0).ToList();
        var owned = call.State.Get<SealsSection>().Seals.ToDictionary(seal => seal.Id);
        var links = LinksOf(call.World, [.. seals.Select(place => owned[place.SealID].SealCode)]);
        // Changes the fighters in the list that the plan will hold, so it must run once per list;
        // a second run would apply each passive again.
        Strengthen(call, heroes, links);
        var book = call.State.Get<CollectionSection>().Book;
        // The first point takes nothing off: an InitialCost of 1 gives 8000 ms, and one of 5 gives
        // 8000 - 250 * 4 = 7000 ms.
        var firstSeal = FirstSeal - SoonerByPower * (call.World.Get<CollectionLevelMaster>(book.CollectionLevelCode).InitialCost - 1);
        // Both sources are added before they are scaled, so they don't multiply each other.
        // Without a revised status for the quest, only the album counts.
        var bonus = book.PassiveStatuses.Where(IsAboutPoints).Sum(status => status.Value) + (call.RevisedStatusIn(quest)?.Bp ?? 0);
        // A bonus of 50 makes PointGain 1.05, or 1.05 * 1.5 = 1.575 with the buff. The waits of
        // seals count occupied places, not place indexes: with seals in places 0 and 2 only, the
        // second waits 3000 ms longer than the first, not 6000.
        return new()
        {
            QuestCode = quest.Code,
            Heroes = heroes,
            Monsters = Monsters(call.World, quest, heroes.Count, [.. call.FairMonstersIn(quest).Select(row => row.EnemyGroupCode)]),
            Wheel = call
                .World.Rows<UnitAttributeEffectivenessMaster>()
                .ToDictionary(row => (row.OwnAttributeKind, row.TargetAttributeKind), row => row.DamageMultiplier),
            Links = links,
            Seals =
            [
                .. seals.Select((place, order) => CharmOf(call.World, owned[place.SealID], place.Index, firstSeal + order * NextSeal)),
            ],
            IsBuffed = isBuffed,
            PointGain = (1 + bonus / PointShare) * (isBuffed ? BuffedGain : 1),
            UnitIDs = [.. heroes.Select(hero => hero.UnitID)],
            SealIDs = [.. seals.Select(place => place.SealID)],
        };
    }

    static bool IsAboutPoints(PassiveStatusDTO status) => status.KindEnum == SealStatus.SupportBonus.SpecialAbilityPoint;

    /// <summary>
    /// Makes the fighters with their figures before any passive ability; Strengthen adds those
    /// later.
    /// </summary>
    static List<Fighter> Heroes(Call call, QuestMaster quest, PartyDTO party)
    {
        var owned = call.State.Get<UnitsSection>().Units.ToDictionary(unit => unit.Id);
        var (revised, friends) = (call.RevisedStatusIn(quest), new FairFriends(call, quest));
        var heroes = new List<Fighter>();
        // Unowned units are filtered out before Fielded chooses, so an ace squad whose leader is
        // missing still sends another of its units.
        foreach (var squad in party.Squads.OrderBy(squad => squad.Index))
        foreach (var place in Fielded(squad, squad.SquadUnits.Where(place => owned.ContainsKey(place.UnitID))))
        {
            // The totals below come from this unit, not from the owned record, so that a revised
            // status of the quest is included.
            var unit = call.WithStatus(owned[place.UnitID], revised);
            var help = friends.For(unit.UnitCode);
            // The index is the count before adding, so it equals the fighter's position in the
            // list. Ratios are stored in thousandths: a defense ratio of 250 becomes 0.25, then a
            // friend's shield is added, and the sum is capped at MostDefense.
            heroes.Add(
                new(heroes.Count, unit.UnitCode, (int)unit.TotalHp)
                {
                    IsHero = true,
                    UnitID = unit.Id,
                    Name = unit.UnitMaster.Name,
                    Squad = squad.Index,
                    Place = place.Index,
                    Element = unit.UnitMaster.ElementType,
                    Weapon = unit.UnitMaster.Kind,
                    Mp = (int)unit.TotalMp,
                    Offense = (double)unit.TotalOffense,
                    Intellect = (double)unit.TotalIntellect * (1 + help.Healing),
                    Agility = (double)unit.TotalAgility,
                    Defense = Math.Min(Fighter.MostDefense, (double)unit.TotalDefenseRatio / 1000 + help.Shield),
                    CriticalChance = (double)unit.TotalCriticalRatio / 1000,
                    CriticalDamage = (double)unit.TotalCriticalDamageRatio / 1000,
                    Fervor = 1 + help.Damage,
                    Techniques = [.. unit.NormalActiveAbilities.Select(ability => new Technique(call.World, ability.ActiveAbilityCode))],
                    Finales = [.. unit.SpecialActiveAbilities.Select(ability => new Technique(call.World, ability.ActiveAbilityCode))],
                    IsLeader = place.Index == squad.LeaderIndex,
                    LeaderAbility = unit.LeaderPassiveAbilities.Select(ability => ability.PassiveAbilityCode).FirstOrDefault(""),
                    Passives =
                    [
                        .. unit.NormalPassiveAbilities.Select(ability => ability.PassiveAbilityCode),
                        .. unit.PerkPassiveAbilityCodes,
                    ],
                }
            );
        }

        return heroes;
    }

    /// <summary>The field has room for one ace: of several, the leader.</summary>
    static IEnumerable<SquadUnitDTO> Fielded(SquadDTO squad, IEnumerable<SquadUnitDTO> places) =>
        squad.Index == PartyBuilder.AceSquad
            ? places.OrderByDescending(place => place.Index == squad.LeaderIndex).Take(1)
            : places.OrderBy(place => place.Index);

    /// <summary>The monsters of all waves.</summary>
    /// <param name="guests">Groups that join the first wave, behind its own monsters.</param>
    public static List<Fighter> Monsters(GameWorld world, QuestMaster quest, int firstIndex, params string[] guests)
    {
        // A quest without a QuestLevel row has monsters of level 1.
        var level = world.Find<QuestLevel>(quest.Code)?.Level ?? 1;
        var monsters = new List<Fighter>();
        // Waves are counted from 0 here but stored from 1. Guests are appended to wave 0 only, and
        // the running place goes on through them: behind three monsters of the quest's own group,
        // the first guest gets place 3, while the group's own members keep their PositionIndex.
        foreach (var (wave, group) in quest.EnemyGroupCodes.Index())
        foreach (
            var (place, member) in (wave == 0 ? [group, .. guests] : (string[])[group])
                .SelectMany(code => world.Of<EnemyGroupMemberMaster>(row => row.EnemyGroupCode, code))
                .Index()
        )
        {
            var row = world.Find<EnemyUnitMaster>(member.EnemyUnitCode)!;
            var figures = Content.Monsters.FiguresOf(row.Code, level);
            // With five heroes, the first monster gets index 5, and numbering runs on through all
            // waves, so no two fighters of a battle share an index.
            monsters.Add(
                new(firstIndex + monsters.Count, row.Code, figures.Hp)
                {
                    Name = row.Name,
                    IsBoss = row.IsBoss,

                    // A boss starts with its second ability.
                    Moves = row.IsBoss ? 1 : 0,
                    Wave = wave + 1,
                    Place = member.EnemyGroupCode == group ? member.PositionIndex : place,
                    Element = row.ElementType,
                    Weaknesses = row.WeaknessWeaponKinds,
                    Offense = figures.Offense,
                    Intellect = figures.Offense,
                    Agility = figures.Agility,
                    CriticalChance = 0.05,
                    Techniques =
                    [
                        .. world
                            .Of<EnemyPatternMaster>(pattern => pattern.EnemyUnitCode, row.Code)
                            .Select(pattern => new Technique(world, pattern.ActiveAbilityCode)),
                    ],
                }
            );
        }

        return monsters;
    }

    /// <summary>
    /// Takes the ability from the row for the seal's present level; a level without a row throws.
    /// The place index is passed on both as it is and raised by 1.
    /// </summary>
    static BattlePlan.Charm CharmOf(GameWorld world, SealDTO seal, int hand, int wait)
    {
        var level = world.Of<SealLevelStatusMaster>(row => row.SealCode, seal.SealCode).First(row => row.Level == seal.Level);
        return new(hand + 1, hand, seal.SealCode, seal.Level, new(world, level.ActiveAbilityCode)) { Wait = wait };
    }

    /// <summary>The abilities that all heroes get if enough seals of the deck share a tag.</summary>
    static List<string> LinksOf(GameWorld world, IReadOnlyList<string> sealCodes)
    {
        // Counts placed seals per tag. Two seals with the same code count twice.
        var tags = sealCodes
            .SelectMany(code => world.Of<SealTagMaster>(row => row.SealCode, code))
            .CountBy(row => row.TagCode)
            .ToDictionary();
        // An ability may have several rows, and all must be met: if it requires two of one tag and
        // one of another, two seals with only the first tag don't unlock it.
        return
        [
            .. world
                .Rows<PassiveAbilityTagMaster>()
                .GroupBy(row => row.PassiveAbilityCode)
                .Where(link => link.All(row => Count(row) >= row.RequireNum))
                .Select(link => link.Key),
        ];

        // For rows that count distinct persons, several seals with the same person's tag count as
        // one: three of them meet a requirement of 1, but not of 2. A tag that no placed seal has
        // counts 0.
        int Count(PassiveAbilityTagMaster row) =>
            tags.GetValueOrDefault(row.TagCode) > 1 && row.IsCountPersonNameDistinct && world.Get<TagMaster>(row.TagCode).IsPersonName
                ? 1
                : tags.GetValueOrDefault(row.TagCode);
    }

    /// <summary>Applies passive abilities: each hero's own, the leaders' to their squads, and links to all.</summary>
    static void Strengthen(Call call, List<Fighter> heroes, List<string> links)
    {
        foreach (var hero in heroes)
        foreach (var passive in hero.Passives)
            Apply(call.World, passive, hero);
        // Leaders also get their own leader ability, as they belong to the squad. The |= runs
        // Apply even if the hero is already led; a short-circuiting || would skip the effects of a
        // further leader.
        foreach (var leader in heroes.Where(hero => hero.IsLeader && hero.LeaderAbility.Length > 0).ToList())
        foreach (var hero in heroes.Where(hero => hero.Squad == leader.Squad))
            hero.IsLed |= Apply(call.World, leader.LeaderAbility, hero);
        // Every link is tried on every hero, but a hero lists only those with at least one effect
        // that reached it.
        foreach (var link in links)
        foreach (var hero in heroes)
            if (Apply(call.World, link, hero))
                hero.Links.Add(link);
    }

    /// <returns>Whether the ability helps this hero.</returns>
    static bool Apply(GameWorld world, string passive, Fighter hero)
    {
        var helps = false;
        // Effects are checked one by one, so an ability may help a hero with only some of them.
        // Without a matching effect, the fighter stays unchanged and the result is false.
        foreach (var effect in world.Of<PassiveAbilityEffectMaster>(row => row.PassiveAbilityCode, passive))
            if (effect.HoldsIn(hero.Squad) && effect.Targets(world.Get<UnitMaster>(hero.Code)))
            {
                hero.Strengthen((ActiveAbilityEnum.KIND)effect.Kind, effect.Value);
                helps = true;
            }

        return helps;
    }
}

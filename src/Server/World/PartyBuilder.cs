using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;
using Member = Tarvo.Server.World.PartyRules.Member;

namespace Tarvo.Server.World;

/// <summary>Builds a party for the player: the strongest units that fit the places and the quest's rules.</summary>
public sealed class PartyBuilder
{
    public const int MainSquad = 0;
    public const int AceSquad = 3;
    public const int Places = 4;
    public const int DeckSize = 5;

    /// <summary>As much as the right element adds to damage. More would send beginners against a boss.</summary>
    const double ElementWorth = 1.5;

    /// <summary>An ace supports only itself, so healers are better off elsewhere.</summary>
    const double HealingAceWorth = 0.7;

    static readonly UnitEnum.POSITION[] _roles =
    [
        UnitEnum.POSITION.Front,
        UnitEnum.POSITION.Center,
        UnitEnum.POSITION.Center,
        UnitEnum.POSITION.Back,
    ];

    readonly GameWorld _world;
    readonly PartyRules _rules;
    readonly UnitEnum.ELEMENT _element;
    readonly List<Member> _free;
    readonly List<(Member Member, int Squad)> _chosen = [];
    readonly List<SquadDTO> _squads;

    PartyBuilder(Call call, QuestMaster? quest, UnitEnum.ELEMENT element, bool withAce)
    {
        _world = call.World;
        _rules = PartyRules.Of(call, quest);
        _element = element;
        var spent = call.SpentIn(quest).SelectMany(party => party.UsedUnitIDs).ToHashSet();
        _free =
        [
            .. call
                .State.Get<UnitsSection>()
                .Units.Where(unit => !spent.Contains(unit.Id))
                .Select(unit => Member.Of(call, unit))
                .OrderByDescending(WorthOf),
        ];
        _squads = [.. Enumerable.Range(0, withAce ? 4 : 3).Select(Empty)];
    }

    /// <summary>The role of the units that fit a place in a squad.</summary>
    public static UnitEnum.POSITION RoleOf(int position) => _roles[position];

    public static SquadDTO Empty(int index) =>
        new(index, 0, [.. Enumerable.Range(0, Places).Select(position => new SquadUnitDTO(0, position))]);

    /// <summary>Units of the element count for more. The ace squad gets one unit, the best that the main squad leaves.</summary>
    public static List<SquadDTO> Squads(Call call, QuestMaster? quest, UnitEnum.ELEMENT element, bool withSubs, bool withAce)
    {
        int[] squads = withSubs ? [0, 1, 2] : [MainSquad];
        // A unit that a rule demands may be a beginner, who does the least harm in the last squad.
        int[][] orders = quest?.RuleCodes.Count > 0 ? [squads, [.. squads.Reverse()]] : [squads];
        return orders
            .Select(order => new PartyBuilder(call, quest, element, withAce).Choose(order))
            .MaxBy(builder => builder._chosen.Where(entry => entry.Squad == MainSquad).Sum(entry => builder.WorthOf(entry.Member)))!
            ._squads;
    }

    /// <summary>
    /// Seals of the given kind come first; without one (-1), the kinds take turns. In later turns, special seals count for half, and of
    /// equals a shield comes first, which helps most against a strong enemy. Places that are already taken stay as they are.
    /// </summary>
    public static List<PartyDeckSealDTO> Deck(Call call, QuestMaster? quest, int kind, IReadOnlyList<PartyDeckSealDTO> kept)
    {
        var spent = call.SpentIn(quest).SelectMany(party => party.UsedSealIDs).ToHashSet();
        var free = call
            .State.Get<SealsSection>()
            .Seals.Where(seal => !spent.Contains(seal.Id) && kept.All(place => place.SealID != seal.Id))
            .Select(seal => (Seal: seal, Master: call.World.Get<SealMaster>(seal.SealCode)))
            .Select(entry => (entry.Seal, entry.Master, Strength: StrengthOf(call.World, entry.Seal, entry.Master)))
            .OrderByDescending(entry => entry.Strength)
            .ThenByDescending(entry => entry.Master.Rarity)
            .ThenByDescending(entry => entry.Seal.LimitBreakCount)
            .ToList();
        var best = new Queue<SealDTO>(
            (
                kind < 0
                    ? free.GroupBy(entry => entry.Master.Kind)
                        .SelectMany(group => group.Index())
                        .OrderBy(entry => entry.Index)
                        .ThenByDescending(entry =>
                            entry.Item.Strength / (entry.Index > 0 && entry.Item.Master.Kind == SealEnum.KIND.Special ? 2 : 1)
                        )
                        .ThenByDescending(entry => entry.Index > 0 && entry.Item.Master.Kind == SealEnum.KIND.Defense)
                        .Select(entry => entry.Item)
                    : free.OrderByDescending(entry => (int)entry.Master.Kind == kind)
            ).Select(entry => entry.Seal)
        );
        return
        [
            .. Enumerable
                .Range(0, DeckSize)
                .Select(index =>
                    kept.FirstOrDefault(place => place.Index == index && place.SealID > 0)
                    ?? new PartyDeckSealDTO(best.TryDequeue(out var seal) ? seal.Id : 0, index)
                ),
        ];
    }

    /// <summary>
    /// How useful a seal is. Common seals do about half as much as the two rarest grades, which share their skills; each level adds a
    /// tenth. Seals that keep all heroes on the field, with more HP or by reviving all who fell, decide hard battles and count twice.
    /// </summary>
    static int StrengthOf(GameWorld world, SealDTO seal, SealMaster master)
    {
        var ability = world.Of<SealLevelStatusMaster>(row => row.SealCode, seal.SealCode)[0].ActiveAbilityCode;
        var keepsAll = world
            .Of<ActiveAbilityEffectMaster>(row => row.ActiveAbilityCode, ability)
            .Any(effect =>
                effect.Kind == (int)ActiveAbilityEnum.KIND.MaxHp || effect.TargetKind == (int)EffectInfoEnum.TARGET_TYPE.AllyAllDead
            );
        return (2 + Math.Min(master.Rarity, (int)SealEnum.RARITY.SSR)) * (9 + seal.Level) * (keepsAll ? 2 : 1);
    }

    double WorthOf(Member member) => member.Power * (member.Master.ElementType == _element ? ElementWorth : 1);

    /// <param name="squads">Units that a rule demands join the first of these squads that has a place.</param>
    PartyBuilder Choose(int[] squads)
    {
        foreach (var demand in _rules.Demands)
            Meet(demand, squads);
        foreach (var squad in squads.Order())
        {
            Fill(squad);
            if (squad == MainSquad && _squads.Count > AceSquad)
                ChooseAce();
        }

        _squads.ForEach(ChooseLeader);
        return this;
    }

    void Meet(QuestRuleMaster demand, int[] squads)
    {
        while (_chosen.Count(entry => entry.Member.CountsFor(demand, entry.Squad)) < demand.Bounds.Least)
            if (!squads.Any(squad => PlaceBest(squad, member => member.CountsFor(demand, squad))))
                return;
    }

    void Fill(int squad)
    {
        while (PlaceFirst(squad, _ => true)) { }
    }

    /// <summary>Alone in its squad, an ace takes as many hits as four others: strength counts for more than element or ability.</summary>
    void ChooseAce()
    {
        var best = _free.Where(member => _rules.Allow(member, AceSquad, _chosen)).MaxBy(WorthAsAce);
        PlaceFirst(AceSquad, member => member == best);

        static double WorthAsAce(Member member) =>
            member.Power * (member.Master.PositionType == UnitEnum.POSITION.Back ? HealingAceWorth : 1);
    }

    /// <summary>Chooses the leader whose ability does the most for the squad; of equals, the strongest.</summary>
    void ChooseLeader(SquadDTO squad)
    {
        var members = _chosen.Where(entry => entry.Squad == squad.Index).ToDictionary(entry => entry.Member.Unit.Id, entry => entry.Member);
        if (squad.SquadUnits.Where(place => place.UnitID != 0).MaxBy(place => RankOf(members[place.UnitID])) is { } leader)
            squad.UpdateLeaderIndex(leader.Index);

        (int Help, int Power) RankOf(Member member) => (HelpOf(member.Master), member.Power);

        int HelpOf(UnitMaster unit) =>
            unit
                .InitialLeaderAbilityCodes.SelectMany(code => _world.Of<PassiveAbilityEffectMaster>(row => row.PassiveAbilityCode, code))
                .Where(effect => effect.HoldsIn(squad.Index))
                .Sum(effect => effect.Value * members.Values.Count(member => Helps(effect, member.Master)));

        // Healing power is useless to units that don't heal.
        static bool Helps(PassiveAbilityEffectMaster effect, UnitMaster unit) =>
            effect.Targets(unit) && (effect.Kind != (int)ActiveAbilityEnum.KIND.Intellect || unit.PositionType == UnitEnum.POSITION.Back);
    }

    /// <summary>Places the best of the wanted units that fit any open place of the squad.</summary>
    bool PlaceBest(int squad, Func<Member, bool> wanted)
    {
        var open = _squads[squad].SquadUnits.Where(place => place.UnitID == 0).Select(place => _roles[place.Index]).ToHashSet();
        var best = _free.Find(member =>
            open.Contains(member.Master.PositionType) && wanted(member) && _rules.Allow(member, squad, _chosen)
        );
        return best != null && PlaceFirst(squad, member => member == best);
    }

    /// <summary>Places the best of the wanted units in the first open place that has one.</summary>
    bool PlaceFirst(int squad, Func<Member, bool> wanted)
    {
        foreach (var place in _squads[squad].SquadUnits.Where(place => place.UnitID == 0))
        {
            var member = _free.Find(member =>
                member.Master.PositionType == _roles[place.Index] && wanted(member) && _rules.Allow(member, squad, _chosen)
            );
            if (member == null)
                continue;
            _free.Remove(member);
            _chosen.Add((member, squad));
            place.UpdateUnitID(member.Unit.Id);
            return true;
        }

        return false;
    }
}

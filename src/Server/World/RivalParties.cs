using Tarvo.Server.Content;

namespace Tarvo.Server.World;

/// <summary>The parties of the invented players, which rankings and won quests show.</summary>
static class RivalParties
{
    /// <summary>Returns the rival's parties in a ranking. Each is weaker than the one before, and none has a hero of another.</summary>
    public static List<RankingPartyDTO> In(GameWorld world, Rankings.Board board, Rivals.Rival rival)
    {
        var (parties, count) = (new List<RankingPartyDTO>(), board.Parties == 0 ? 0 : 1 + rival.Hero % board.Parties);
        while (parties.Count < count)
            parties.Add(Of(world, rival, rival.Level - 8 * parties.Count, board.Rules, parties));
        return parties;
    }

    /// <summary>Returns the power of the party that a rival shows.</summary>
    public static long PowerOf(GameWorld world, Rivals.Rival rival) =>
        Of(world, rival, rival.Level, [], []).Squads.Sum(static squad => (long)squad.TotalPower);

    /// <summary>Creates a rival's party. Its heroes are always the same, and as strong as their level allows.</summary>
    /// <param name="rules">The rules for parties. Other heroes replace those that aren't allowed.</param>
    /// <param name="sent">The rival's previous parties, whose heroes and seals can't be used again.</param>
    public static RankingPartyDTO Of(
        GameWorld world,
        Rivals.Rival rival,
        double strength,
        IReadOnlyList<string> rules,
        IReadOnlyList<RankingPartyDTO> sent
    )
    {
        var level = (int)Math.Clamp(strength, 1, HeroContent.MaxLevel);
        var lots = new Random((int)rival.ID + 1000 * sent.Count);
        var terms = new PartyRules(rules.Select(world.Get<QuestRuleMaster>), int.MaxValue);
        var heroes = Heroes.All.Select((_, index) => Raised(Codes.Unit(index + 1))).ToArray();
        lots.Shuffle(heroes);
        var asked = terms.Demands.SelectMany(rule =>
            heroes.Where(hero => hero.CountsFor(rule, PartyBuilder.MainSquad)).Take(rule.Bounds.Least)
        );
        var (free, chosen) = (asked.Union(heroes).ToList(), new List<(PartyRules.Member Member, int Squad)>());
        var spent = sent.SelectMany(party => party.Squads).SelectMany(squad => squad.SquadUnits).Select(unit => unit.UnitCode).ToHashSet();
        free.RemoveAll(hero => spent.Contains(hero.Unit.UnitCode));
        return new()
        {
            Squads = [.. Enumerable.Range(0, 1 + Math.Min(PartyBuilder.AceSquad, level / 15)).Select(Squad)],
            PartyDeckSeals =
            [
                .. Enumerable
                    .Range(0, PartyBuilder.DeckSize)
                    .Select(index => new RankingPartyDeckSealDTO
                    {
                        SealCode = SealAt(index),
                        Index = index,
                        Level = 1 + level / 12,
                        LimitBreakCount = level / 30,
                    }),
            ],
        };

        // Each place of the deck has its own fifth of all seals.
        string SealAt(int place)
        {
            var seals = Enumerable
                .Range(0, Stickers.All.Count / PartyBuilder.DeckSize)
                .Select(number => Codes.Seal(1 + number * PartyBuilder.DeckSize + place))
                .Except(sent.Select(party => party.PartyDeckSeals[place].SealCode))
                .ToList();
            return seals[lots.Next(seals.Count)];
        }

        PartyRules.Member Raised(string code)
        {
            var stars = Math.Min(HeroContent.MaxAttainment, world.Get<UnitMaster>(code).Rarity + level / 20);
            return PartyRules.Member.Of(world, new() { UnitCode = code, AttainmentCount = stars });
        }

        RankingSquadDTO Squad(int index)
        {
            var units = new List<RankingSquadUnitDTO>();
            var isAce = index == PartyBuilder.AceSquad;
            foreach (var place in isAce ? [Rankings.AcePlace] : Enumerable.Range(0, PartyBuilder.Places))
            {
                var hero = free.Find(hero => hero.Master.PositionType == PartyBuilder.RoleOf(place) && terms.Allow(hero, index, chosen));
                // The place stays empty if the cost limit is reached, or no hero is left for it.
                if (hero == null)
                    continue;
                free.Remove(hero);
                chosen.Add((hero, index));
                units.Add(
                    new()
                    {
                        UnitCode = hero.Unit.UnitCode,
                        Index = place,
                        Level = level,
                        AttainmentCount = hero.Unit.AttainmentCount,
                        EvolutionCount = Math.Min(HeroContent.MaxEvolution, level / 4),
                        BondLevel = level / 10,
                    }
                );
            }

            return new()
            {
                Index = index,
                LeaderIndex = units.FirstOrDefault()?.Index ?? 0,
                TotalPower = units.Sum(unit => UnitPower.Of(world, unit)),
                SquadUnits = units,
            };
        }
    }
}

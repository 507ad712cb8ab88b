using Tarvo.Server.Api;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Rankings: the player stands among the invented ones, who have parties to look at.</summary>
static class Rankings
{
    const int LinesShown = 100;
    const int PartiesShown = 5;

    /// <summary>Where the ace stands in its squad.</summary>
    public const int AcePlace = 1;

    /// <summary>A ranking to be sorted into.</summary>
    /// <param name="Code">The same one gives the same places.</param>
    /// <param name="Best">What the very best of the others may reach.</param>
    /// <param name="Own">What the player has reached; nothing is no place.</param>
    public sealed record Board(string Code, long Best, long Own)
    {
        /// <summary>Towers count the floors that were won, and tell the one that comes next.</summary>
        public bool IsOfFloors { get; init; }
        public string QuestCode { get; init; } = "";

        /// <summary>The difficulties on which the others score, the easiest first.</summary>
        public IReadOnlyList<string> QuestCodes { get; init; } = [];

        /// <summary>Tournaments tell the first round as 0.</summary>
        public bool IsOfRounds { get; init; }

        /// <summary>How many parties a player may have sent, one after the other; 0 where none took part.</summary>
        public int Parties { get; init; } = 1;

        /// <summary>What nobody can pass, such as the last floor.</summary>
        public long Most { get; init; } = long.MaxValue;

        /// <summary>The kind of quest whose party the player's own line shows.</summary>
        public QuestEnum.TYPE PartyType { get; init; }

        /// <summary>Every score is a multiple of this.</summary>
        public long Step { get; init; } = 1;

        /// <summary>What is asked of a party, by the codes of the rules.</summary>
        public IReadOnlyList<string> Rules { get; init; } = [];

        /// <summary>What a rival has reached, where their card tells it and the ranking has to agree.</summary>
        public Func<Rivals.Rival, long>? ValueOf { get; init; }

        public long Told(long reached) => IsOfRounds && reached > 0 ? reached - 1 : reached;

        /// <summary>Nobody else is in it yet.</summary>
        public bool IsFresh { get; init; }

        /// <summary>The highest first.</summary>
        public IReadOnlyList<(Rivals.Rival Rival, long Value)> Others =>
            IsFresh ? []
            : ValueOf is null ? [.. Rivals.In(Code, Best).Select(line => (line.Rival, Math.Max(Step, line.Value - line.Value % Step)))]
            : [.. Rivals.All.Select(rival => (rival, ValueOf(rival))).OrderByDescending(line => line.Item2)];

        /// <summary>0 for a player who has reached nothing. Among equals the player comes first.</summary>
        public int Rank =>
            Own <= 0 ? 0
            : Own >= Most ? 1
            : 1 + Others.Count(line => line.Value > Own);
    }

    /// <summary>A board's code for something that comes round, so that the others do differently each time.</summary>
    public static string RoundOf(Call call, string subject) =>
        subject + call.World.Of<ContentsRankingMaster>(row => row.KindCode, subject).FirstOrDefault()?.BeginningAt;

    /// <summary>
    /// How much the best of the others have by now of what they gather until a ranking ends: in a morning nobody gathers what takes two weeks.
    /// </summary>
    public static long SoFar(Call call, string subject, long best)
    {
        var ranking = call.World.Of<ContentsRankingMaster>(row => row.KindCode, subject)[0];
        var (first, over) = (DateOnly.FromDateTime(ranking.BeginningDate).DayNumber, DateOnly.FromDateTime(ranking.EndDate).DayNumber);
        return (long)(best * Math.Clamp((call.Moment.GameDay().DayNumber + 2.0 - first) / (over + 1 - first), 0, 1));
    }

    /// <summary>The best, or the lines around a rank.</summary>
    public static object Answer(Call call, Board board, int first = 1, int last = LinesShown, object? userData = null)
    {
        var lines = board.Others.Select(line => (Rival: (Rivals.Rival?)line.Rival, Value: Math.Min(line.Value, board.Most))).ToList();
        if (board.Rank > 0)
            lines.Insert(board.Rank - 1, (null, board.Own));
        return new
        {
            rankings = lines
                .Index()
                .Skip(first - 1)
                .Take(last - first + 1)
                .Select(line =>
                    line.Item.Rival is { } rival ? LineOf(call, board, rival, line.Index + 1, line.Item.Value) : OwnLine(call, board)
                )
                .ToList(),
            current_player_ranking = OwnLine(call, board),
            bottom_rank = lines.Count,
            update_player_entity = new
            {
                user_data = userData ?? new { contents_points = Array.Empty<int>(), contents_point_rewards = Array.Empty<int>() },
            },
        };
    }

    /// <summary>Parties with which others won a quest: a bit stronger than it asks for.</summary>
    /// <param name="winners">Those who can have won it; otherwise anybody.</param>
    public static List<QuestClearParty> ClearParties(Call call, QuestMaster quest, IReadOnlySet<Rivals.Rival>? winners = null)
    {
        var level = call.World.Find<QuestLevel>(quest.Code)?.Level ?? 1;
        return
        [
            .. Rivals
                .In(quest.Code, 1000)
                .Where(line => winners?.Contains(line.Rival) != false)
                .Take(PartiesShown)
                .Select(
                    (line, index) =>
                        new QuestClearParty
                        {
                            ClearParty = RivalParties.Of(call.World, line.Rival, level + 2 + index, quest.RuleCodes, []),
                            PlayerInfo = LineOf(call, new(quest.Code, 0, 0), line.Rival, index + 1, 0),
                        }
                ),
        ];
    }

    static RankingDTO LineOf(Call call, Board board, Rivals.Rival rival, int rank, long value)
    {
        var card = rival.Card(call.World);
        return new()
        {
            Value = board.Told(value),
            Rank = rank,
            Level = board.IsOfFloors ? (int)value + 1 : rival.Level,
            PlayerId = rival.ID,
            PlayerDisplayId = rival.DisplayID,
            PlayerName = rival.Name,
            CollectionBookLevel = card.CollectionBookLevel,
            CollectionLevelCode = card.CollectionLevelCode,
            FavoriteTitleCode = card.TitleCode,
            FavoriteIconFrameCode = card.IconFrameCode,
            FavoriteUnitCode = card.UnitCode,
            FavoriteUnitVariation = card.FavoriteUnitVariation,
            EmblemCode = card.EmblemCode,
            QuestCode =
                board.QuestCodes.Count == 0
                    ? board.QuestCode
                    : board.QuestCodes[(int)(Math.Sqrt(rival.Skill) * (board.QuestCodes.Count - 0.01))],
            RankingParties = RivalParties.In(call.World, board, rival),
        };
    }

    static RankingDTO OwnLine(Call call, Board board)
    {
        var (player, profile, book) = (
            call.State.Get<PlayerSection>(),
            call.State.Get<ProfileSection>(),
            call.State.Get<CollectionSection>().Book
        );
        return new()
        {
            Value = board.Told(board.Own),
            Rank = board.Rank,
            Level = board.IsOfFloors ? (int)board.Own + 1 : player.Level,
            PlayerId = call.State.ID,
            PlayerDisplayId = SystemApi.DisplayID(call.State.ID),
            PlayerName = player.Name,
            CollectionBookLevel = Albums.CountOf(call),
            CollectionLevelCode = book.CollectionLevelCode,
            FavoriteTitleCode = profile.Profile.TitleCode,
            FavoriteIconFrameCode = profile.Profile.IconFrameCode,
            FavoriteUnitCode = profile.Profile.UnitCode,
            FavoriteUnitVariation = profile.Profile.FavoriteUnitVariation,
            EmblemCode = profile.Emblem.CurrentEmblemCode,
            QuestCode = board.QuestCode,
            RankingParties = OwnParty(call, board) is { } party ? [party] : [],
        };
    }

    /// <summary>The party that the player keeps for the ranked content and its rules, as others would see it.</summary>
    static RankingPartyDTO? OwnParty(Call call, Board board)
    {
        var kind = Parties.KindOf(board.PartyType);
        if (board.Parties == 0 || call.State.Get<PartiesSection>().Parties.GetValueOrDefault(kind) is not { } party)
            return null;
        var (units, seals) = (call.State.Get<UnitsSection>().Units, call.State.Get<SealsSection>().Seals);
        return new()
        {
            Squads = [.. (call.KeptParty(kind, board.Rules) ?? party).Squads.Select(Squad)],
            PartyDeckSeals =
            [
                .. party.PartySeals.Join(
                    seals,
                    place => place.SealID,
                    seal => seal.Id,
                    (place, seal) =>
                        new RankingPartyDeckSealDTO
                        {
                            SealCode = seal.SealCode,
                            Index = place.Index,
                            Level = seal.Level,
                            LimitBreakCount = seal.LimitBreakCount,
                        }
                ),
            ],
        };

        RankingSquadDTO Squad(SquadDTO squad)
        {
            var members = squad
                .SquadUnits.Join(units, place => place.UnitID, unit => unit.Id, (place, unit) => (place.Index, Unit: unit))
                .ToList();
            return new()
            {
                Index = squad.Index,
                LeaderIndex = Shown(squad.LeaderIndex),
                TotalPower = members.Sum(member => call.WithStatus(member.Unit).GetPower()),
                SquadUnits =
                [
                    .. members.Select(member => new RankingSquadUnitDTO
                    {
                        UnitCode = member.Unit.UnitCode,
                        Index = Shown(member.Index),
                        Level = member.Unit.Level,
                        AttainmentCount = member.Unit.AttainmentCount,
                        EvolutionCount = member.Unit.EvolutionCount,
                        BondLevel = member.Unit.BondLevel,
                    }),
                ],
            };

            // An ace stands where its role belongs, but is looked for in one place.
            int Shown(int place) => squad.Index == PartyBuilder.AceSquad ? AcePlace : place;
        }
    }
}

using Tarvo.Server.Calls;
using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.World;

/// <summary>Rankings of the player and the invented players, whose parties can be viewed.</summary>
static class Rankings
{
    const int LinesShown = 100;
    const int PartiesShown = 5;

    /// <summary>The ace's place in its squad.</summary>
    public const int AcePlace = 1;

    /// <summary>A ranking in which the player gets a place.</summary>
    /// <param name="Code">The same code always gives the same places.</param>
    /// <param name="Best">The most that the best of the others can reach.</param>
    /// <param name="Own">The player's result; 0 for no place.</param>
    public sealed record Board(string Code, long Best, long Own)
    {
        /// <summary>Whether results are floors. Towers count the floors won, and display the next one.</summary>
        public bool IsOfFloors { get; init; }
        public string QuestCode { get; init; } = "";

        /// <summary>The difficulties on which the others score, easiest first.</summary>
        public IReadOnlyList<string> QuestCodes { get; init; } = [];

        /// <summary>Whether results are rounds, which tournaments count from 0.</summary>
        public bool IsOfRounds { get; init; }

        /// <summary>How many parties each player may have sent, one after the other; 0 if parties took no part.</summary>
        public int Parties { get; init; } = 1;

        /// <summary>The best possible result, such as the last floor.</summary>
        public long Most { get; init; } = long.MaxValue;

        /// <summary>The kind of quest whose party the player's own line shows.</summary>
        public QuestEnum.TYPE PartyType { get; init; }

        /// <summary>Every score is a multiple of this.</summary>
        public long Step { get; init; } = 1;

        /// <summary>The codes of the rules for parties.</summary>
        public IReadOnlyList<string> Rules { get; init; } = [];

        /// <summary>A rival's result, if their card shows it and the ranking has to agree.</summary>
        public Func<Rivals.Rival, long>? ValueOf { get; init; }

        public long Told(long reached) => IsOfRounds && reached > 0 ? reached - 1 : reached;

        /// <summary>Whether nobody else has a result yet.</summary>
        public bool IsFresh { get; init; }

        /// <summary>Highest first.</summary>
        public IReadOnlyList<(Rivals.Rival Rival, long Value)> Others =>
            IsFresh ? []
            : ValueOf is null ? [.. Rivals.In(Code, Best).Select(line => (line.Rival, Math.Max(Step, line.Value - line.Value % Step)))]
            : [.. Rivals.All.Select(rival => (rival, ValueOf(rival))).OrderByDescending(line => line.Item2)];

        /// <summary>0 for a player without a result. Of equals, the player comes first.</summary>
        public int Rank =>
            Own <= 0 ? 0
            : Own >= Most ? 1
            : 1 + Others.Count(line => line.Value > Own);
    }

    /// <summary>A board's code for a contest that comes round, so that the others' results differ each time.</summary>
    public static string RoundOf(Call call, string subject) =>
        subject + call.World.Of<ContentsRankingMaster>(row => row.KindCode, subject).FirstOrDefault()?.BeginningAt;

    /// <summary>How much the best of the others has accumulated by now, since nobody gets in one morning what takes two weeks.</summary>
    public static long SoFar(Call call, string subject, long best)
    {
        var ranking = call.World.Of<ContentsRankingMaster>(row => row.KindCode, subject)[0];
        var (first, over) = (DateOnly.FromDateTime(ranking.BeginningDate).DayNumber, DateOnly.FromDateTime(ranking.EndDate).DayNumber);
        return (long)(best * Math.Clamp((call.Moment.GameDay().DayNumber + 2.0 - first) / (over + 1 - first), 0, 1));
    }

    /// <summary>The lines from one rank to another.</summary>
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

    /// <summary>Parties with which others won a quest, a bit stronger than it requires.</summary>
    /// <param name="winners">The rivals who can have won it; null for all.</param>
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
            PlayerDisplayId = DisplayIDs.Of(call.State.ID),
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

    /// <summary>The player's party for the ranked content and its rules, as others would see it.</summary>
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
                // The leader's place may be empty.
                LeaderIndex = members.Exists(member => member.Index == squad.LeaderIndex) ? Shown(squad.LeaderIndex) : -1,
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

            // An ace is stored at the place of its role, but clients expect it at a fixed one.
            int Shown(int place) => squad.Index == PartyBuilder.AceSquad ? AcePlace : place;
        }
    }
}

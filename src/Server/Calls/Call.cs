using Tarvo.Server.Content;
using Tarvo.Server.State;

namespace Tarvo.Server.Calls;

/// <summary>One request of one player: its parameters, the state that it may change, and the answer being built.</summary>
public sealed class Call
{
    readonly ApiRoutes _routes;
    readonly PlayerState? _state;
    readonly HashSet<string> _whole = [];

    internal Call(ApiRoutes routes, Visit visit, PlayerState? state, GameWorld world, Random random)
    {
        World = world;
        _routes = routes;
        _state = state;
        Visit = visit;
        Random = random;
    }

    public Visit Visit { get; }

    /// <summary>The moment that the call counts for. The present is <see cref="Visit.ArrivedAt"/>.</summary>
    public DateTimeOffset Moment => Visit.Moment;
    public Random Random { get; }

    /// <summary>The start of the game day, as a key for <see cref="ByTime{T}"/>.</summary>
    public string Today => Moment.GameDay().Text();

    /// <summary>Counts for limits. Those per day are at <c>Tallies[what, Today]</c>.</summary>
    public ByTime<int> Tallies => State.Get<TalliesSection>().Counts;

    /// <summary>The master tables.</summary>
    public GameWorld World { get; }

    /// <summary>The player's state. Changes are saved only if the call succeeds.</summary>
    public PlayerState State => _state ?? throw new InvalidOperationException("This call has no player.");
    public bool HasPlayer => _state is { ID: > 0 };

    /// <summary>What changed for the player ("user_data").</summary>
    public AnswerPart User { get; } = new(typeof(UserDataDTO));

    /// <summary>What was granted ("reward").</summary>
    public AnswerPart Reward { get; } = new(typeof(RewardDTO));

    /// <summary>Tables that are sent only in answers ("master").</summary>
    public AnswerPart Master { get; } = new(typeof(NotPreservationMaster));

    /// <summary>Icons of everything granted by this call, in order.</summary>
    public List<RewardItem2DTO> Shown { get; } = [];

    /// <summary>Events that missions may count, in order.</summary>
    public List<(MissionEnum.KIND Kind, string Code, long Amount)> Events { get; } = [];

    /// <summary>Missions whose reward became ready with this call.</summary>
    internal List<string> ReadyMissions { get; } = [];

    /// <summary>A login token to send with this answer; null for none.</summary>
    internal string? NewToken { get; set; }

    public bool Has(string name) => Visit.Parameters.Has(name);

    public string Text(string name) => Visit.Parameters.Text(name);

    public string Words(string name, int longest) => Visit.Parameters.Words(name, longest);

    public string Name(string name, int longest) => Visit.Parameters.Name(name, longest);

    public int Int(string name, int? missing = null) => Visit.Parameters.Int(name, missing);

    public int Count(string name, int limit = 1_000_000) => Visit.Parameters.Count(name, limit);

    public long Long(string name, long? missing = null) => Visit.Parameters.Long(name, missing);

    public bool Bool(string name, bool? missing = null) => Visit.Parameters.Bool(name, missing);

    public T Enum<T>(string name, T? missing = null)
        where T : struct, System.Enum => Visit.Parameters.Enum(name, missing);

    public List<long> Longs(string name) => Visit.Parameters.Longs(name);

    public List<T> Records<T>(string name)
        where T : class => Visit.Parameters.Records<T>(name);

    /// <summary>
    /// The envelope, with at least the named parts: "u.items r.gem m.shop_masters". Single records are sent as they are at the end of the
    /// call. Lists contain what changed, and are there even if nothing did.
    /// </summary>
    public Envelope Answer(string parts = "")
    {
        foreach (var (part, name) in Split(parts))
            if (part == User && _routes.Parts.TryGetValue(name, out var known) && !known.IsList)
                Touch(name);
            else if (part == User && _whole.Contains(name))
                continue;
            else if (part == Reward && name == "icon_result")
                part.Set(name, Shown);
            else if (part == Reward && RewardRecords.Names.Contains(name))
                RewardRecords.Ensure(part, name);
            else
                part.Ensure(name);
        return new Envelope(Master, User, Reward);
    }

    /// <summary>The answer of calls that grant items, with further parts if needed.</summary>
    public Envelope RewardAnswer(string moreParts = "") =>
        Answer(
            "u.player u.gem u.items u.units u.seals u.collection_book u.home_backgrounds u.profile_backgrounds u.logos "
                + "r.player r.gem r.items r.titles r.stories r.stamps r.icon_result "
                + moreParts
        );

    /// <summary>
    /// Reports an event that missions may count. They check the present state themselves (levels, owned units, quests ever won). Each won
    /// quest is one QuestCount with its code, a read story one Story with its code, a won floor one TowerBreakThrough with the tower's code
    /// and the floor as amount. Battles report BattleCount, BattleEnemyCount, BattleSpecialCount and BattleSealUse.
    /// </summary>
    public void Happened(MissionEnum.KIND kind, long amount = 1, string code = "") => Events.Add((kind, code, amount));

    internal Action<Gift>? GrantOf(ItemMaster.ITEM_KIND kind) => _routes.GrantsByKind.GetValueOrDefault(kind);

    /// <summary>
    /// Like <see cref="Answer"/>, but complete: the lists of user_data contain everything, and tables of "master" all their rows. For
    /// answers that replace a client's data.
    /// </summary>
    public Envelope AnswerWhole(string parts)
    {
        foreach (var (part, name) in Split(parts))
            if (part == User && _routes.Parts.ContainsKey(name))
                Touch(name);
            else if (part == Master && !Master.Has(name))
                Master.Set(name, World.Written(name));
        return Answer(parts);
    }

    /// <summary>Sends a whole part of user_data, as it is at the end of the call.</summary>
    public void Touch(string name)
    {
        if (!_routes.Parts.ContainsKey(name))
            throw new InvalidOperationException($"Nobody offers the part \"{name}\" of user_data.");
        _whole.Add(name);
    }

    /// <summary>Gives a new player what every domain provides at the beginning.</summary>
    internal void Begin()
    {
        foreach (var step in _routes.ForNewPlayers)
            step(this);
    }

    /// <summary>Lets every domain settle what has ended since an earlier day, in the world of that day.</summary>
    internal void CloseDay(DateOnly day, GameWorld earlier)
    {
        Run(_routes.AfterDay, Visit with { Moment = day.LastSecond() });
        if (day < Moment.GameWeek())
            Run(_routes.AfterWeek, Visit);

        void Run(IReadOnlyList<Action<Call>> steps, Visit visit)
        {
            var closing = new Call(_routes, visit, State, earlier, Random);
            foreach (var step in steps)
                step(closing);
        }
    }

    /// <summary>Runs an action as of the day of the player's last login, in the world of that day. Its answer is discarded.</summary>
    internal void OnLastDay(Almanac almanac, Action<Call> act)
    {
        var visit = Visit.Dated(State);
        var call = new Call(_routes, visit, State, almanac.At(visit.Moment), Random);
        act(call);
        call.Finish();
    }

    /// <summary>Runs the steps that follow every call, then sets the final values of the whole parts.</summary>
    internal void Finish()
    {
        foreach (var step in _routes.AfterEach)
            if (HasPlayer)
                step(this);
        foreach (var name in _whole)
            User.Set(name, _routes.Parts[name].Value(this));
    }

    IEnumerable<(AnswerPart Part, string Name)> Split(string parts) =>
        parts
            .Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(part =>
                part[..2] switch
                {
                    "u." => (User, part[2..]),
                    "r." => (Reward, part[2..]),
                    "m." => (Master, part[2..]),
                    _ => throw new ArgumentException($"\"{part}\" names no part of an answer.", nameof(parts)),
                }
            );
}

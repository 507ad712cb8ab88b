using Tarvo.Server.State;

namespace Tarvo.Server.Calls;

/// <summary>Collects what the domains register: calls, their parts of user_data, and steps that run around calls.</summary>
public sealed class ApiRoutes
{
    readonly List<ApiRoute> _all = [];
    readonly Dictionary<string, UserPart> _parts = [];
    readonly List<Action<Call>> _after = [];
    readonly List<Action<Call>> _first = [];
    readonly List<Action<Call>> _dayOver = [];
    readonly List<Action<Call>> _weekOver = [];

    readonly Dictionary<ItemMaster.ITEM_KIND, Action<Gift>> _grants = [];

    internal IReadOnlyList<ApiRoute> All => _all;
    internal IReadOnlyDictionary<string, UserPart> Parts => _parts;
    internal IReadOnlyDictionary<ItemMaster.ITEM_KIND, Action<Gift>> GrantsByKind => _grants;
    internal IReadOnlyList<Action<Call>> AfterEach => _after;
    internal IReadOnlyList<Action<Call>> ForNewPlayers => _first;
    internal IReadOnlyList<Action<Call>> AfterDay => _dayOver;
    internal IReadOnlyList<Action<Call>> AfterWeek => _weekOver;

    public void Get(string path, Func<Call, object> answer) => Add("GET", path, answer);

    public void Post(string path, Func<Call, object> answer) => Add("POST", path, answer);

    /// <summary>Adds a call that reports what the player has already done. Work of the evening before still counts, for that day.</summary>
    public void Parting(string path, Func<Call, object> answer) =>
        _all.Add(new ApiRoute("POST", path, answer, _ => null, IsEntry: false) { IsParting = true });

    /// <summary>Adds a call that itself identifies the player, and works without a login.</summary>
    public void Entry(string method, string path, Func<Visit, PlayerState?> player, Func<Call, object> answer) =>
        _all.Add(new ApiRoute(method, path, answer, player, IsEntry: true));

    /// <summary>Adds a single record of user_data, such as "gem". An answer that names it has its state at the end of the call.</summary>
    public void UserRecord(string name, Func<Call, object> current) => _parts.Add(name, new UserPart(current, IsList: false));

    /// <summary>
    /// Adds a list of user_data, such as "units". Answers have what changed; <see cref="Call.AnswerWhole"/> and the login have all of it.
    /// </summary>
    public void UserList(string name, Func<Call, IEnumerable<object>> all) => _parts.Add(name, new UserPart(all, IsList: true));

    /// <summary>Sets how items of a kind are granted. All other kinds are counted.</summary>
    public void Grants(ItemMaster.ITEM_KIND kind, Action<Gift> grant) => _grants.Add(kind, grant);

    /// <summary>Adds a step that runs after each successful call of a player, before the answer is written: to count missions.</summary>
    public void After(Action<Call> step) => _after.Add(step);

    /// <summary>Adds a step that runs once when a player is created: first units, seals, a party, a home.</summary>
    public void NewPlayer(Action<Call> step) => _first.Add(step);

    /// <summary>
    /// Adds a step that runs at the first login after a day on which the player was here, before those of <see cref="WeekOver"/>. It
    /// settles what was left unfinished. Its call has no answer and the last second of that day as its moment, but has arrived only now.
    /// </summary>
    public void DayOver(Action<Call> step) => _dayOver.Add(step);

    /// <summary>
    /// Adds a step that runs at the first login after a week in which the player was here. It sends presents for what has ended since. Its
    /// call has no answer; it has the present time, but the world of that week.
    /// </summary>
    public void WeekOver(Action<Call> step) => _weekOver.Add(step);

    void Add(string method, string path, Func<Call, object> answer) =>
        _all.Add(new ApiRoute(method, path, answer, _ => null, IsEntry: false));

    internal sealed record UserPart(Func<Call, object> Value, bool IsList);
}

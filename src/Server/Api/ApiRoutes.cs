using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Api;

/// <summary>Collects what the domains offer: calls, the parts of user_data they own, and what happens around a call.</summary>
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

    /// <summary>What the player has done by the time the client tells of it: work of the evening before counts, and for that day.</summary>
    public void Parting(string path, Func<Call, object> answer) =>
        _all.Add(new ApiRoute("POST", path, answer, _ => null, IsEntry: false) { IsParting = true });

    /// <summary>A way in: the call itself says whom it is for, and may come without a login.</summary>
    public void Entry(string method, string path, Func<Visit, PlayerState?> player, Func<Call, object> answer) =>
        _all.Add(new ApiRoute(method, path, answer, player, IsEntry: true));

    /// <summary>A single record of user_data, such as "gem": whenever an answer names it, it goes out as it is then.</summary>
    public void UserRecord(string name, Func<Call, object> current) => _parts.Add(name, new UserPart(current, IsList: false));

    /// <summary>
    /// A list of user_data, such as "units": answers carry what changed, <see cref="Call.AnswerWhole"/> and the login all of it.
    /// </summary>
    public void UserList(string name, Func<Call, IEnumerable<object>> all) => _parts.Add(name, new UserPart(all, IsList: true));

    /// <summary>How an item of a kind reaches its owner; kinds that nobody names are counted.</summary>
    public void Grants(ItemMaster.ITEM_KIND kind, Action<Gift> grant) => _grants.Add(kind, grant);

    /// <summary>Runs after each successful call of a player, before the answer is written: counts missions and coins.</summary>
    public void After(Action<Call> step) => _after.Add(step);

    /// <summary>Runs once when a player is made: first units, seals, a party, a home.</summary>
    public void NewPlayer(Action<Call> step) => _first.Add(step);

    /// <summary>
    /// Runs at the first login after a day on which the player was here, before all that <see cref="WeekOver"/> settles. The call is one of
    /// the last second of that day, and has no answer; it has arrived only now. What was left half done gets its end here.
    /// </summary>
    public void DayOver(Action<Call> step) => _dayOver.Add(step);

    /// <summary>
    /// Runs at the first login after a week in which the player was here. The call has the present time, but the world of that week, and no
    /// answer: what has ended since is settled by sending presents.
    /// </summary>
    public void WeekOver(Action<Call> step) => _weekOver.Add(step);

    void Add(string method, string path, Func<Call, object> answer) =>
        _all.Add(new ApiRoute(method, path, answer, _ => null, IsEntry: false));

    internal sealed record UserPart(Func<Call, object> Value, bool IsList);
}

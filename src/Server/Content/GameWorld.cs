using System.Collections.Concurrent;
using System.Collections.Frozen;
using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>
/// Everything that exists in the game in one week, as clients see it, too: the master tables. It never changes; the next week has its own
/// world in the <see cref="Almanac"/>.
/// </summary>
public sealed class GameWorld
{
    readonly FrozenDictionary<Type, Array> _tables;
    readonly ConcurrentDictionary<Type, object> _byCode = [];
    readonly ConcurrentDictionary<string, WrittenTable> _written = [];
    readonly ConcurrentDictionary<(Type, string), object> _groups = [];

    public GameWorld(IEnumerable<IContent> contents, DateTimeOffset now)
    {
        var tables = new Tables(now);
        var ordered = contents.OrderBy(content => content.GetType().Name, StringComparer.Ordinal).ToList();
        ordered.ForEach(content => content.Fill(tables));
        ordered.ForEach(content => content.Conclude(tables));
        _tables = tables.All.ToFrozenDictionary(table => table.Key, table => ToArray(table.Key, table.Value));
    }

    /// <summary>All tables with their keys, including those that are sent in answers.</summary>
    public IEnumerable<(string Name, Array Rows)> Tables => _tables.Select(table => (TableNames.Of(table.Key), table.Value));

    /// <summary>The table with a key such as "shop_masters"; empty if it has no rows.</summary>
    public Array Table(string name) => Tables.FirstOrDefault(table => table.Name == name).Rows ?? Array.Empty<object>();

    /// <summary>The same table as JSON, written only once: tables in answers can be long, and never change.</summary>
    public WrittenTable Written(string name) => _written.GetOrAdd(name, _ => new WrittenTable(ServerJson.Write(Table(name))));

    public IReadOnlyList<T> Rows<T>()
        where T : Record => _tables.TryGetValue(typeof(T), out var rows) ? (T[])rows : [];

    /// <summary>The row with the code; null if there is none.</summary>
    public T? Find<T>(string code)
        where T : Record => ByCode<T>().GetValueOrDefault(code);

    /// <summary>The row with a code that a client sent. Refuses the call if there is none.</summary>
    public T Get<T>(string code)
        where T : Record => Find<T>(code) ?? throw Refusal.BadRequest();

    /// <summary>
    /// The rows that belong to something, in table order: <c>world.Of&lt;QuestDropItemMaster>(row => row.QuestCode, questCode)</c>. The
    /// index is made once for each such expression in the code.
    /// </summary>
    public IReadOnlyList<T> Of<T>(
        Func<T, string> owner,
        string code,
        [System.Runtime.CompilerServices.CallerArgumentExpression(nameof(owner))] string property = ""
    )
        where T : Record
    {
        var index =
            (FrozenDictionary<string, T[]>)
                _groups.GetOrAdd((typeof(T), property), _ =>
                    Rows<T>().GroupBy(owner).ToFrozenDictionary(group => group.Key, group => group.ToArray())
                );
        return index.TryGetValue(code, out var rows) ? rows : [];
    }

    /// <summary>An id for what a player has once per row: the row's place in its table.</summary>
    public int IDOf<T>(T row)
        where T : Record => Array.IndexOf((T[])Rows<T>(), row) + 1;

    FrozenDictionary<string, T> ByCode<T>()
        where T : Record => (FrozenDictionary<string, T>)_byCode.GetOrAdd(typeof(T), _ =>
            {
                var code = typeof(T).GetProperty("Code")!.GetMethod!.CreateDelegate<Func<T, string>>();
                return Rows<T>().ToFrozenDictionary(code);
            });

    static Array ToArray(Type type, List<Record> rows)
    {
        var array = Array.CreateInstance(type, rows.Count);
        ((System.Collections.ICollection)rows).CopyTo(array, 0);
        return array;
    }
}

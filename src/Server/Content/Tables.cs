using Tarvo.Data.Json;

namespace Tarvo.Server.Content;

/// <summary>The master tables while they are being filled.</summary>
public sealed class Tables(DateTimeOffset now)
{
    readonly Dictionary<Type, List<Record>> _rows = [];

    /// <summary>The start of the present game week: a Monday, four in the morning.</summary>
    public DateTimeOffset Week { get; } = now.GameWeek().Begin();

    internal IReadOnlyDictionary<Type, List<Record>> All => _rows;

    /// <summary>A date in the rows' format, counted from the beginning of this week.</summary>
    public string Day(double days) => Week.AddDays(days).Text();

    /// <summary>The start and the end of a period in the rows' format. Null is always.</summary>
    public string From(Days? days) => days?.Begin(Week).Text() ?? "";

    /// <param name="later">Days after the end on which results are still shown.</param>
    public string To(Days? days, double later = 0) => days?.End(Week).AddDays(later).Text() ?? "";

    /// <summary>The rows that a table has so far; see <see cref="IContent.Conclude"/>.</summary>
    public IEnumerable<T> Rows<T>()
        where T : Record => _rows.TryGetValue(typeof(T), out var table) ? table.Cast<T>() : [];

    /// <summary>The number for the next row of a table.</summary>
    public int Next<T>()
        where T : Record => _rows.TryGetValue(typeof(T), out var table) ? table.Count + 1 : 1;

    public void Add<T>(params IEnumerable<T> rows)
        where T : Record
    {
        if (!_rows.TryGetValue(typeof(T), out var table))
            _rows[typeof(T)] = table = [];
        foreach (var row in rows)
        {
            // Rows that are read get their derived values afterwards, and rows written in code get them here.
            row.OnAfterDeserialize();
            table.Add(row);
        }
    }
}

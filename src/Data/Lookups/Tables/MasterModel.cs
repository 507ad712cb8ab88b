namespace Tarvo.Model.Master;

/// <summary>
/// Looks up rows in some of the game's tables. A model declares its tables and their indexes in its constructor. They are filled when the
/// tables are loaded, and only read from then on, by any thread.
/// </summary>
public abstract class MasterModel : IMasterModelSetter
{
    readonly Dictionary<Type, object> _tables = [];

    public void MastersSetup<TRow>(IReadOnlyList<TRow>? masters)
        where TRow : class
    {
        if (masters is null)
            return;
        if (_tables.TryGetValue(typeof(TRow), out var table))
            ((MasterTable<TRow>)table).Set(masters);
        else if (masters.Count > 0)
            OnForeignTable();
    }

    /// <summary>Called for a table that belongs to another model.</summary>
    protected virtual void OnForeignTable() { }

    /// <summary>Returns the model's table for this row type. The first call declares it.</summary>
    /// <param name="keep">Rows that fail this test are dropped when the table is loaded.</param>
    /// <param name="takesEmpty">Whether an empty table replaces a full one.</param>
    protected MasterTable<TRow> Table<TRow>(Func<TRow, bool>? keep = null, bool takesEmpty = false)
        where TRow : class
    {
        if (!_tables.TryGetValue(typeof(TRow), out var table))
            _tables.Add(typeof(TRow), table = new MasterTable<TRow>(keep, takesEmpty));
        return (MasterTable<TRow>)table;
    }
}

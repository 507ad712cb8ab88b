namespace Tarvo.Model.Master;

/// <summary>
/// Answers the questions about some tables of the game. A model declares its tables and their indexes when it is created;
/// they are filled as the tables arrive and only read from then on, by any thread.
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

    /// <summary>A table that belongs to another model was handed over.</summary>
    protected virtual void OnForeignTable() { }

    /// <summary>The model's table of that row type, declared by the first call.</summary>
    /// <param name="keep">Rows that fail it are dropped on arrival.</param>
    /// <param name="takesEmpty">An empty table replaces a full one.</param>
    protected MasterTable<TRow> Table<TRow>(Func<TRow, bool>? keep = null, bool takesEmpty = false)
        where TRow : class
    {
        if (!_tables.TryGetValue(typeof(TRow), out var table))
            _tables.Add(typeof(TRow), table = new MasterTable<TRow>(keep, takesEmpty));
        return (MasterTable<TRow>)table;
    }
}

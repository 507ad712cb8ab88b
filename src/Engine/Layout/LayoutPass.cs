namespace Mirel.Engine;

/// <summary>Runs the layout of all live groups after something has changed.</summary>
sealed class LayoutPass
{
    /// <summary>Enough for nested groups that size each other to settle.</summary>
    const int MostRounds = 4;

    readonly List<LayoutPart> _parts = [];
    bool _unsorted;

    public void Add(LayoutPart part)
    {
        _parts.Add(part);
        _unsorted = true;
    }

    public void Remove(LayoutPart part) => _parts.Remove(part);

    public void TreeChanged() => _unsorted = true;

    public void Run()
    {
        if (_parts.Count == 0)
            return;
        if (_unsorted)
            Sort(_parts);
        _unsorted = false;
        Rounds(_parts);
    }

    /// <summary>Lays out one tree now, for callers that need the sizes at once.</summary>
    public static void RunNow(SceneObject tree)
    {
        var parts = tree.GetAllInChildren<LayoutPart>();
        Sort(parts);
        Rounds(parts);
    }

    static void Sort(List<LayoutPart> parts)
    {
        foreach (var part in parts)
        {
            part.Depth = 0;
            for (var o = part.Object.Parent; o is not null; o = o.Parent)
                part.Depth++;
        }
        var order = parts.OrderBy(static p => p.Depth).ToArray();
        parts.Clear();
        parts.AddRange(order);
    }

    static void Rounds(List<LayoutPart> parts)
    {
        for (var round = 0; round < MostRounds; round++)
        {
            var before = Place.Changes;
            for (var i = parts.Count - 1; i >= 0; i--)
                if (parts[i].FromLeaves)
                    parts[i].Arrange();
            for (var i = 0; i < parts.Count; i++)
                if (!parts[i].FromLeaves)
                    parts[i].Arrange();
            if (Place.Changes == before)
                return;
        }
    }
}

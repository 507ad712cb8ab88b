namespace Mirel.Engine;

/// <summary>Sorts a tree of objects in the world as a single one.</summary>
public sealed class SortingGroup : Component
{
    int _layer,
        _order;

    public int SortingLayer
    {
        get => _layer;
        set
        {
            _layer = value;
            Invalidate();
        }
    }

    public int SortingOrder
    {
        get => _order;
        set
        {
            _order = value;
            Invalidate();
        }
    }
}

namespace Mirel.Engine;

/// <summary>Makes a tree of world things stand in one place of the drawing order.</summary>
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

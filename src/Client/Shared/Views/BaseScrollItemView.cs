using Tarvo.Core.Component;

namespace Tarvo.View;

/// <summary>A cell of a recycling list. It stays while the items that it shows change.</summary>
public abstract class BaseScrollItemView : BaseView
{
    protected InfiniteScroll? _infiniteScroll { get; private set; }

    /// <summary>The index of the item that the cell shows.</summary>
    public int Index { get; private set; }

    public void SetInfiniteScroll(InfiniteScroll infiniteScroll) => _infiniteScroll = infiniteScroll;

    /// <summary>Subclasses call it whenever they show another item.</summary>
    public void UpdateItem(int index) => Index = index;

    public bool IsSelected => _infiniteScroll?.SelectedIndex == Index;

    /// <summary>Selects the item and updates all cells.</summary>
    public void OnClickItem() => _infiniteScroll?.OnClickItem(Index);
}

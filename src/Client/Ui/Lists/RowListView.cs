using Tarvo.Core.Component;

namespace Tarvo.View.Shared;

/// <summary>The base of the lists of seals and of units, which recycle their rows.</summary>
public abstract class RowListView : BaseView
{
    protected readonly InfiniteScroll _infiniteScroll;
    readonly ObjectTemplate _row;

    /// <summary>Created to measure a row, and then used as the first one.</summary>
    SceneObject? _first;

    /// <param name="row">The template of a row.</param>
    /// <param name="space">Between two rows.</param>
    /// <param name="horizontal">Whether the rows are side by side.</param>
    protected RowListView(ObjectTemplate row, float space, bool horizontal = false)
    {
        (_row, _infiniteScroll) = (row, Ui.RecyclingList(space, horizontal));
        _infiniteScroll.Place.Stretch();
        this.Put(_infiniteScroll);
    }

    public InfiniteScroll GetInfiniteScroll() => _infiniteScroll;

    public void ScrollViewInitialize() => _infiniteScroll.Initialize();

    public void UpdateScroll() => _infiniteScroll.UpdateScroll();

    /// <summary>Returns how many rows cover the view.</summary>
    public int GetScrollItemCount()
    {
        _first ??= MakeRow();
        Stage.Arrange(_infiniteScroll.Object);
        return _infiniteScroll.GetScrollItemCount(_first.Place);
    }

    public SceneObject CreateScrollItem()
    {
        var made = _first ?? MakeRow();
        _first = null;
        return made;
    }

    SceneObject MakeRow() => vInstantiate(_row, _infiniteScroll.ScrollContent);

    public void AddScrollItem(SceneObject item, int index) => _infiniteScroll.AddScrollItem(item, index);
}

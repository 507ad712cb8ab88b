using Tarvo.Interface;

namespace Tarvo.Presenter;

/// <summary>A cell of a content list. It knows the type of its rows.</summary>
public interface IListViewContentPresenter : IScrollItem
{
    /// <summary>Once, when the cell is made.</summary>
    void Initialize() { }
}

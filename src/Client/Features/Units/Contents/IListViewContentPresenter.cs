using Tarvo.Interface;

namespace Tarvo.Presenter;

/// <summary>A cell of a content list. It knows the type of its rows.</summary>
public interface IListViewContentPresenter : IScrollItem
{
    /// <summary>Called once, when the cell is created.</summary>
    void Initialize() { }
}

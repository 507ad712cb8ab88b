/*
 * Passes a cell's data from the scrolling list to its view and hands the view's two tap streams,
 * which carry the episode's title, on to whoever sets the cell up.
 */
using Tarvo.Interface;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A cell of the list of episodes.</summary>
public sealed class EpisodePanelPresenter : BasePresenter, IScrollItem
{
    readonly EpisodePanelView _view = new();

    public EpisodePanelPresenter() => _view.Object.Add(this);

    public Observable<string> ClickPanelObservable => _view.ClickPanelObservable;
    public Observable<string> ClickLockCoverObservable => _view.ClickLockCoverObservable;

    /// <summary>
    /// An item that isn't a string becomes an empty title instead of an exception.
    /// </summary>
    public void UpdateItem(object itemData, int index) => _view.UpdateItem(itemData as string ?? "", index);
}

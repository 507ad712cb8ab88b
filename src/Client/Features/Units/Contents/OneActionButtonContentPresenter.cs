/*
 * Links a reused list cell to the taps on its button. UpdateItem stores the row that the cell now
 * stands for and redraws the view. The observables look up that stored row at the moment of the
 * tap, so a subscriber can stay attached while the cell moves from row to row.
 */
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A button in a content list. A tap sends the value or the code of the row that the cell currently shows.</summary>
public sealed class OneActionButtonContentPresenter : BasePresenter, IListViewContentPresenter
{
    readonly OneActionButtonContentView _view = new();
    /// <summary>
    /// A blank row, so that the observables have something to read before the first UpdateItem.
    /// </summary>
    OneActionButtonContentData _data = new();

    public OneActionButtonContentPresenter() => _view.Object.Add(this);

    /// <summary>
    /// Joins the taps on open and locked rows, for owners that treat both alike.
    /// </summary>
    public Observable<int> OnClickButtonIntObservable =>
        OnClickInteractableButtonIntObservable.Merge(OnClickNotInteractableButtonIntObservable);
    public Observable<int> OnClickInteractableButtonIntObservable => _view.ButtonObservable.Select(_ => _data.ReturnValue);
    public Observable<int> OnClickNotInteractableButtonIntObservable =>
        _view.NotInteractableButtonObservable.Select(_ => _data.ReturnValue);
    public Observable<string> OnClickButtonStringObservable =>
        OnClickInteractableButtonStringObservable.Merge(OnClickNotInteractableButtonStringObservable);
    public Observable<string> OnClickInteractableButtonStringObservable => _view.ButtonObservable.Select(_ => _data.ReturnCode);
    public Observable<string> OnClickNotInteractableButtonStringObservable =>
        _view.NotInteractableButtonObservable.Select(_ => _data.ReturnCode);

    public void UpdateItem(object itemData, int index)
    {
        // The cast throws for rows of another type, so a list with this cell must hold this type
        // alone.
        _data = (OneActionButtonContentData)itemData;
        _view.SetUp(_data.ButtonLabel, _data.IsLock);
    }
}

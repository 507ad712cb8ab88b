using Tarvo.Data.Shared;
using Tarvo.Interface;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A cell of the list of places.</summary>
public sealed class ReverseLookupInfoPresenter : BasePresenter, IScrollItem
{
    readonly ReverseLookupInfoView _view = new();

    public ReverseLookupInfoPresenter() => _view.Object.Add(this);

    /// <summary>Sends the place that is shown, at each tap.</summary>
    public Observable<ReverseLookupInfoViewData> ActionButtonObservable => _view.ActionButtonObservable;

    /// <summary>The same for a place that isn't available.</summary>
    public Observable<ReverseLookupInfoViewData> GrayCoverButtonObservable => _view.GrayCoverButtonObservable;

    public ScrollText ScrollText => _view.ScrollText;

    public void UpdateItem(object data, int index) => _view.UpdateItem(data as ReverseLookupInfoViewData, index);
}

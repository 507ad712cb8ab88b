/*
 * Shows one stamp in a cell and reports taps on it, both in the scrolling grid and in the row of
 * recent stamps.
 */
using Tarvo.Interface;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class ChatStampIconPresenter : BasePresenter, IScrollItem
{
    readonly ChatStampIconView _view = new();
    /// <summary>
    /// Null until the first update, and taps are ignored until then.
    /// </summary>
    StampDTO? _data;

    public ChatStampIconPresenter() => _view.Object.Add(this);

    /// <summary>Sends the stamp when it is tapped.</summary>
    public Observable<StampDTO> ButtonObservable => _view.ButtonObservable.Where(_ => _data is not null).Select(_ => _data!);

    public void UpdateItem(object itemData, int index) => UpdateItem((StampDTO)itemData);

    public void UpdateItem(StampDTO stamp)
    {
        if (stamp == _data)
            return;
        _data = stamp;
        _view.SetNew(stamp.IsNew);
        _view.SetIcon(stamp.Master?.AssetName ?? "");
    }
}

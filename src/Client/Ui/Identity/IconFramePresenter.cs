using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A frame for player icons, owned or not.</summary>
public sealed class IconFramePresenter : BasePresenter
{
    readonly IconFrameView _view = new();

    public IconFramePresenter() => _view.Object.Add(this);

    /// <summary>Sends the frame that is shown, at each tap.</summary>
    public Observable<IconFrameDTO?> ClickIconObservable => _view.ClickIconObservable;

    public void Initialize() => _view.Initialize();

    public void SetData(IconFrameDTO? iconFrame) => _view.SetData(iconFrame);

    public void SetSelectFrame(IconFrameDTO? selectFrame) => _view.SetSelectFrame(selectFrame);

    /// <summary>Null changes nothing.</summary>
    public void SetDataWithMaster(IconFrameMaster? master)
    {
        if (master is not null)
            _view.SetDataWithMaster(master);
    }
}

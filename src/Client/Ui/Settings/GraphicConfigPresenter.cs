/*
 * Shows frame rate and preloading as switches and stores their changes; the frame rate is also
 * applied to the device at once.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class GraphicConfigPresenter : BasePresenter
{
    const int LowFPS = 30;
    const int HighFPS = 60;

    readonly GraphicConfigView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public GraphicConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var config = _configModel.SystemConfig;
        // Any stored rate except 30 shows as on, so 60 does, and so would an unexpected value such
        // as 120.
        _view.Initialize(config.CurrentFPS != LowFPS, config.IsPreloadSealAsset);
        _view.HighGraphicObservable.Subscribe(SetFPS).AddTo(this);
        _view.PreLoadSealObservable.Subscribe(_configModel.SetIsPreloadSealAsset).AddTo(this);
    }

    void SetFPS(bool isHigh)
    {
        var fps = isHigh ? HighFPS : LowFPS;
        Device.Current.TargetFrameRate = fps;
        Log.Info($"Set FPS : {fps}");
        _configModel.SetCurrentFPS(fps);
    }
}

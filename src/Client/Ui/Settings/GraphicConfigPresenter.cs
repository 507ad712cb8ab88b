using Mirel.Engine;
using R3;
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class GraphicConfigPresenter : BasePresenter
{
    const int LowFPS = 30;
    const int HighFPS = 60;

    readonly SwitchesView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public GraphicConfigPresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        var config = _configModel.SystemConfig;
        _view.Add("なめらかな動き", "1秒に 60コマで えがく（オフなら 30コマ）", config.CurrentFPS != LowFPS).Subscribe(SetFPS);
        _view
            .Add("シールの先読み", "持っているシールの絵を 先に読みこんでおく", config.IsPreloadSealAsset)
            .Subscribe(_configModel.SetIsPreloadSealAsset);
    }

    void SetFPS(bool isHigh)
    {
        var fps = isHigh ? HighFPS : LowFPS;
        Device.Current.TargetFrameRate = fps;
        Log.Info($"Set FPS : {fps}");
        _configModel.SetCurrentFPS(fps);
    }
}

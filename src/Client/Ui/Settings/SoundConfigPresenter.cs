/*
 * Connects the sound page with the stored settings: each change goes to the model, and the page is
 * then drawn again from it.
 */
using Tarvo.Model;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

public sealed class SoundConfigPresenter : BasePresenter
{
    readonly SoundConfigView _view = new();

    [Inject]
    readonly SystemConfigModel _configModel;

    public SoundConfigPresenter() => _view.Object.Add(this);

    SystemConfig Config => _configModel.SystemConfig;

    protected override void OnCreated()
    {
        Show();
        On(_view.BgmMuteObservable, _configModel.SetIsBgmMute);
        On(_view.SeMuteObservable, _configModel.SetIsSeMute);
        // The cast drops the fraction, so 69.9 is stored as 69.
        On(_view.BgmVolumeObservable, value => _configModel.SetBgmVolume((int)value));
        On(_view.SeVolumeObservable, value => _configModel.SetSeVolume((int)value));
    }

    void On<T>(Observable<T> changes, Action<T> set) =>
        changes
            .Subscribe(value =>
            {
                set(value);
                // Updates number, slider and greying from the stored value. The view's setters
                // don't notify, so this can't start a loop.
                Show();
            })
            .AddTo(this);

    void Show()
    {
        _view.SetBgm(Config.BgmVolume, Config.IsBgmMute);
        _view.SetSe(Config.SeVolume, Config.IsSeMute);
    }
}

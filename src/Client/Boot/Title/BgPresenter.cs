/*
 * Moves the background state of the title's SceneModel onward: START begins the music and the
 * loading, END_LOAD follows when the view has its background, and FINISH when the entry has ended.
 * The states written here come back to the subscription, which ignores them.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Title;
using Tarvo.Shared;
using Tarvo.View.Title;

namespace Tarvo.Presenter.Title;

/// <summary>Shows the title's background and plays its music when the start-up allows it, and reports when the player may begin.</summary>
public sealed class BgPresenter : BasePresenter
{
    [Inject]
    readonly Model.Title.SceneModel _sceneModel;

    [Inject]
    readonly AccessPointModel _accessPointModel;

    [Inject]
    readonly BGMPlayer _bgmPlayer;

    readonly BgView _view = new();
    CancellationTokenSource? _showing;

    public BgPresenter() => _view.Object.Add(this);

    protected override void OnCreated() => _sceneModel.BackgroundShowStateObservable.Subscribe(OnStartShowBackground).AddTo(this);

    void OnStartShowBackground(BACKGROUND_SHOW_STATE state)
    {
        if (state == BACKGROUND_SHOW_STATE.START)
            StartShowBackground(Tasks.Renew(ref _showing, Gone).Token).Forget();
    }

    async Task StartShowBackground(CancellationToken newest)
    {
        _bgmPlayer.Play(BGMMasterModel.TITLE_BGM, 1, true);
        await _view.ShowBackground(_accessPointModel.AccessPoint?.GameTitleAssetName ?? "");
        // ShowBackground takes no token, so a run that was cancelled during the loading stops
        // here, before it reports anything.
        newest.ThrowIfCancellationRequested();
        _sceneModel.BackgroundShowState = BACKGROUND_SHOW_STATE.END_LOAD;
        // Read only after ShowBackground: the observable from before could be Never, and the wait
        // wouldn't end.
        await _view.OnEndAnimation.FirstAsync(newest);
        _sceneModel.BackgroundShowState = BACKGROUND_SHOW_STATE.FINISH;
    }
}

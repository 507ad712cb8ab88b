using System.Numerics;
using Mirel.MVRP.Interface;
using Tarvo.Core;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View.Home;

namespace Tarvo.Presenter.Home;

/// <summary>Shows the background that the player has chosen or is trying out, and keeps its edges off the screen.</summary>
public sealed class HomeBGPresenter : BasePresenter, IViewComponentPrevShowTransition
{
    /// <summary>The longest time, in seconds, that the home screen waits for its background.</summary>
    const double LongestWait = .5;

    [Inject]
    readonly HomeModel _homeModel;

    [Inject]
    readonly HomeMasterModel _homeMasterModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly HomeBGView _homeBgView = new();
    readonly Drag _drag;
    int _newest;

    public HomeBGPresenter(Drag drag)
    {
        _drag = drag;
        _homeBgView.Object.Add(this);
    }

    public Observable<Vector2> BgMoveProperty => _homeBgView.BgMoveProperty;

    public Task PrevShowTransition()
    {
        var latest = Time.UnscaledNow + LongestWait;
        return Wait.Until(() => _homeBgView.AnchorLeftBottom is not null || Time.UnscaledNow >= latest, Gone);
    }

    protected override void OnEnabled()
    {
        Watch.Value(() => _homeModel.HomeSetting.ReservedHomeBackgroundCode).Subscribe(OnChangedHomeBG).WhileEnabled(this);
        _drag.OnEndDragAsObservable.Subscribe(_homeBgView.UpdateData).WhileEnabled(this);
        BgMoveProperty.Subscribe(at => _homeModel.SetBgPosition(at.X, at.Y)).WhileEnabled(this);
        Stage.Current.Screen.Resized += OnResized;
    }

    protected override void OnDisabled() => Stage.Current.Screen.Resized -= OnResized;

    public void OnChangedHomeBG(string code) => SetHomeBGAsync(code).Forget();

    /// <summary>After several quick choices, the last one counts, whichever is loaded first.</summary>
    public async Task SetHomeBGAsync(string code)
    {
        var number = ++_newest;
        if (_homeMasterModel.GetHomeBackgroundMaster(code) is { } background)
            await _homeBgView.SetBG(background.AssetName, () => number == _newest);
        if (number != _newest)
            return;
        _sharedSceneModel.HideHeader(canUseBackKey: true, includeProfile: true);
        await Centre();
    }

    void OnResized() => Centre().Forget();

    /// <summary>Moves the background back to the centre. Its corners are only in place one frame after it was created.</summary>
    async Task Centre()
    {
        await Wait.NextFrame(Gone);
        _drag.ResetPosition();
        _homeBgView.UpdateData(null);
        if (_homeBgView is { AnchorLeftBottom: { } leftBottom, AnchorRightTop: { } rightTop })
            _drag.SetDragBorder(leftBottom.Place.Position, rightTop.Place.Position);
    }
}

using Tarvo.View.DirectionBattle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>A unit's place in a staged battle. It doesn't move with the figure.</summary>
public abstract class BasePartyUnitPresenter : BasePresenter
{
    readonly PartyUnitView _view;
    protected readonly AnimatorPresenter _animatorPresenter;

    /// <param name="ways">The figure's paths across the field.</param>
    protected BasePartyUnitPresenter(PartyUnitView view, Animator ways)
    {
        _view = view;
        _animatorPresenter = new(view.Object.Add(ways));
        this.Put(view);
    }

    public bool IsLoaded => _view.IsLoaded;
    public Observable<Unit> ViewInitializedObservable => _view.InitializedCommand;

    public void PlayMotion(string motionName, bool loop, Action? playCallback = null, bool inverse = false, float timeScale = 1) =>
        _view.PlayMotion(motionName, loop, playCallback, inverse, timeScale);

    /// <summary>Brings the figure onto the field as soon as it is loaded.</summary>
    public abstract Task InAnimation();

    public async Task PlayMoveAnimation(string animationName)
    {
        var walk = _animatorPresenter.Run(animationName, Gone);
        PlayMotion("move", loop: true);
        await walk;
        PlayMotion("wait", loop: true);
    }

    protected void CreateUnitSD(string assetName) => _view.CreateSD(assetName).Forget();
}

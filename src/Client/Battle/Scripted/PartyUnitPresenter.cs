using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Presenter.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Somebody who takes part in a staged battle. Wishes that come before the figure is there are left out.</summary>
public sealed class PartyUnitPresenter : BasePresenter
{
    readonly UnitView _view;
    readonly AbilityAnimationView _effects = new();
    readonly AnimatorPresenter _animatorPresenter;

    public PartyUnitPresenter(bool isEnemy, Vector2 at, float size)
    {
        _view = new UnitView { FacesLeft = isEnemy, Size = size };
        var animator = isEnemy ? FighterPaths.OfEnemy() : FighterPaths.OfPlayer(default);
        _view.Object.Add(animator);
        _animatorPresenter = new AnimatorPresenter(animator);
        _effects.Place.AnchoredPosition = new Vector2(0, 70 * size);
        this.Put(_view, _effects);
        Place.AnchoredPosition = at;
    }

    public bool IsLoaded => _view.AssetLoaded;

    public void CreateUnitSD(string assetName)
    {
        _animatorPresenter.PlayAnimation(FighterPaths.StartWait);
        _view.CreateUnitSD(assetName, "", hasFormChangeSD: false);
    }

    /// <param name="transitionWait">Goes back to waiting at the end.</param>
    public void PlayMotion(string motionName, bool transitionWait)
    {
        if (IsLoaded)
            _view.PlayMotion(motionName, isLoop: false, isAfterWait: transitionWait);
    }

    /// <summary>What counts in a real battle isn't shown.</summary>
    protected override void OnCreated() =>
        _view.AssetLoadedObservable.Where(static isLoaded => isLoaded).Subscribe(_ => _view.SetCanvasActive(false)).AddTo(this);

    public async Task InAnimation()
    {
        await Wait.Until(() => IsLoaded, Gone);
        _animatorPresenter.PlayAnimation(FighterPaths.MoveIn);
        _view.PlayMotion("move", isLoop: true, isAfterWait: false);
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
        _view.PlayMotion("wait", isLoop: true, isAfterWait: false);
    }

    /// <summary>Shows an effect on the figure for as long as it lasts.</summary>
    public void Show(string effectName) => _effects.CreateAbilityAnimation(effectName, null).Forget();
}

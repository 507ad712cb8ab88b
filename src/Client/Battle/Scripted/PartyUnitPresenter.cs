using System.Numerics;
using Mirel.Engine;
using R3;
using Tarvo.Data.Master;
using Tarvo.Presenter.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Somebody who takes part in a staged battle. Wishes that come before the figure is there are left out.</summary>
public sealed class PartyUnitPresenter : BasePresenter
{
    const float HUNDRED_FRACTION = 100;

    readonly UnitView _view;
    readonly Animator _animator;
    readonly AbilityAnimationView _effects = new();
    readonly AnimatorPresenter _animatorPresenter;

    public PartyUnitPresenter(bool isEnemy, Vector2 at, float size)
    {
        _view = new UnitView { FacesLeft = isEnemy, Size = size };
        _animator = isEnemy ? FighterPaths.OfEnemy() : FighterPaths.OfPlayer(default);
        _view.Object.Add(_animator);
        _animatorPresenter = new AnimatorPresenter(_animator);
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

    /// <summary>Comes in by one of a unit's ways, drawn with its delay and pace. A unit without any is simply there.</summary>
    public async Task InAnimation(IReadOnlyList<UnitBattleAnimationMaster>? ways)
    {
        await Wait.Until(() => IsLoaded, Gone);
        if (ways is not { Count: > 0 })
        {
            _animatorPresenter.PlayAnimation(FighterPaths.Stand);
            return;
        }
        var random = Stage.Current.Random;
        var way = ways[random.Next(ways.Count)];
        var delay = random.Next(way.DelayMin, Math.Max(way.DelayMin, way.DelayMax) + 1);
        var speed = random.Next(way.SpeedMin, Math.Max(way.SpeedMin, way.SpeedMax) + 1);
        _animatorPresenter.SetAnimatorSpeed(speed > 0 ? speed / HUNDRED_FRACTION : 1);
        await Wait.Delay(delay, token: Gone);
        await PlayMoveAnimation(_animator.Has(way.Name) ? way.Name : FighterPaths.MoveIn);
        _animatorPresenter.SetAnimatorSpeed(1);
    }

    public async Task PlayMoveAnimation(string animationName)
    {
        await Wait.Until(() => IsLoaded, Gone);
        _animatorPresenter.PlayAnimation(animationName);
        _view.PlayMotion("move", isLoop: true, isAfterWait: false);
        await Wait.Until(() => _animatorPresenter.EndState, Gone);
        _view.PlayMotion("wait", isLoop: true, isAfterWait: false);
    }

    /// <summary>Shows an effect on the figure for as long as it lasts.</summary>
    public void Show(string effectName, string seName) => _effects.CreateAbilityAnimation(effectName, seName).Forget();
}

using Mirel.Engine;
using Tarvo.Presenter.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Announces one special ability of a staged battle as a real battle would.</summary>
public sealed class PlayerCutinPresenter : Component
{
    const string State = "SpecialAbility";

    readonly CutInEffectView _view = new();
    readonly Animator _animator = new(
        AnimatorGraph.Of(new AnimatorState("Still"), new AnimatorState(State, BattleTimelines.CutInAlone(), "Still"))
    );
    readonly (string Unit, string Ability) _names;

    public PlayerCutinPresenter(string unitSpecialCutinName, string abilitySpecialCutinName)
    {
        _names = (unitSpecialCutinName, abilitySpecialCutinName);
        foreach (var seal in _view.SealPresenters)
            seal.Object.Active = false;
        Place.Stretch();
        this.With(_animator).Put(_view.Named(BattleTimelines.CutIn).With(new CanvasGroup { Alpha = 0, BlocksHits = false }));
    }

    protected override void OnCreated() => _view.LoadAsset(_names.Unit, _names.Ability).Forget();

    public void Play() => _animator.SetTrigger(State);
}

/*
 * Attaches a cut-in view to itself on construction and starts loading the two named images when it
 * is created, without waiting for them.
 */
using Tarvo.View.Battle;

namespace Tarvo.Presenter.DirectionBattle;

/// <summary>Loads the cut-in images for a staged battle's special ability.</summary>
public sealed class PlayerCutinPresenter : BasePresenter
{
    readonly CutInEffectView _view = new();
    readonly string _unitSpecialCutinName;
    readonly string _abilitySpecialCutinName;

    public PlayerCutinPresenter(string unitSpecialCutinName, string abilitySpecialCutinName)
    {
        (_unitSpecialCutinName, _abilitySpecialCutinName) = (unitSpecialCutinName, abilitySpecialCutinName);
        // The view brings its own seal presenters, which are switched off before the view is
        // attached.
        foreach (var seal in _view.SealPresenters)
            seal.Object.Active = false;
        _view.Object.Add(this);
    }

    protected override void OnCreated() => _view.LoadAsset(_unitSpecialCutinName, _abilitySpecialCutinName).Forget();
}

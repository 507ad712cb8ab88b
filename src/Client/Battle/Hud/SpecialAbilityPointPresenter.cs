using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The points that special abilities cost. What the gauge shows is what the player can spend.</summary>
public sealed class SpecialAbilityPointPresenter : BasePresenter
{
    [Inject]
    readonly SpecialAbilityPointModel _specialAbilityPointModel;

    // One of the two.
    readonly SpecialAbilityPointView? _specialAbilityPointView;
    readonly View.AllOutBattle.SpecialAbilityPointView? _allOutBattleSpecialAbilityPointView;

    public SpecialAbilityPointPresenter(bool isAllOut = false)
    {
        if (isAllOut)
            (_allOutBattleSpecialAbilityPointView = new()).Object.Add(this);
        else
            (_specialAbilityPointView = new()).Object.Add(this);
    }

    public void Initialize()
    {
        _specialAbilityPointModel.OnSpecialAbilityPointObservable.OnMainThread().Subscribe(OnSpecialPoint).AddTo(this);
        var shown = _specialAbilityPointView?.OnDisplaySpecialAbilityPointObservable
            ?? _allOutBattleSpecialAbilityPointView!.OnDisplaySpecialAbilityPointObservable;
        shown.Skip(1).Subscribe(_specialAbilityPointModel.UpdateDisplaySpecialAbilityPoint).AddTo(this);
    }

    void OnSpecialPoint(float point)
    {
        _specialAbilityPointView?.UpdateSpecialAbilityPoint(point, _specialAbilityPointModel.MaxPoint);
        _allOutBattleSpecialAbilityPointView?.UpdateSpecialAbilityPoint(point, _specialAbilityPointModel.MaxPoint);
    }

    /// <summary>The gauge of an all-out battle never waits, and nobody waits for it.</summary>
    public void SetIsLockUpdateDisplay(bool isLock) => _specialAbilityPointView?.IsLockUpdateDisplay = isLock;

    public bool IsAppliedCurrentPointToDisplay() => _specialAbilityPointView?.IsAppliedCurrentPointToDisplay ?? true;
}

using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The points that special abilities cost. The player can spend only the points that the gauge shows.</summary>
public sealed class SpecialAbilityPointPresenter : BasePresenter
{
    [Inject]
    readonly SpecialAbilityPointModel _specialAbilityPointModel;

    // One of the two is null.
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

    /// <summary>Has no effect in an all-out battle, where the gauge never waits.</summary>
    public void SetIsLockUpdateDisplay(bool isLock) => _specialAbilityPointView?.IsLockUpdateDisplay = isLock;

    public bool IsAppliedCurrentPointToDisplay() => _specialAbilityPointView?.IsAppliedCurrentPointToDisplay ?? true;
}

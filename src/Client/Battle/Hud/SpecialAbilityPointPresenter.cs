using Mirel.Engine;
using R3;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;

namespace Tarvo.Presenter.Battle;

/// <summary>The points that special abilities cost. What the gauge shows is what the player can spend.</summary>
public sealed class SpecialAbilityPointPresenter : BasePresenter
{
    [Inject]
    readonly SpecialAbilityPointModel _specialAbilityPointModel;

    readonly SpecialAbilityPointView _specialAbilityPointView = new();

    public SpecialAbilityPointPresenter() => _specialAbilityPointView.Object.Add(this);

    public void Initialize()
    {
        _specialAbilityPointModel
            .OnSpecialAbilityPointObservable.OnMainThread()
            .Subscribe(point => _specialAbilityPointView.UpdateSpecialAbilityPoint(point, _specialAbilityPointModel.MaxPoint))
            .AddTo(this);
        _specialAbilityPointView
            .OnDisplaySpecialAbilityPointObservable.Skip(1)
            .Subscribe(_specialAbilityPointModel.UpdateDisplaySpecialAbilityPoint)
            .AddTo(this);
    }

    public void SetIsLockUpdateDisplay(bool isLock) => _specialAbilityPointView.IsLockUpdateDisplay = isLock;

    public bool IsAppliedCurrentPointToDisplay() => _specialAbilityPointView.IsAppliedCurrentPointToDisplay;
}

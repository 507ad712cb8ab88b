/*
 * Binds one face of the redraw dialog to its icon and HP gauge. A click flips IsSelected, updates
 * the view and then changes the count in the shared dialog model. The dialog's presenter listens
 * to that count and answers with SetCanSelect on its items. When the player confirms, it collects
 * the BattleIndex of those whose IsSelected is true.
 */
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.Presenter.Battle;
using Tarvo.View.AllOutBattle;

namespace Tarvo.Presenter.AllOutBattle;

/// <summary>A face that can be selected. Holding it shows the unit's details.</summary>
public sealed class SpecialAbilityUnitSelectItemPresenter : BasePresenter
{
    [Inject]
    readonly SpecialAbilityUnitSelectDialogModel _model;

    readonly SpecialAbilityUnitSelectItemView _view = new();
    readonly UnitHPGaugePresenter _unitHPGaugePresenter;

    public SpecialAbilityUnitSelectItemPresenter()
    {
        _view.Object.Add(this);
        _unitHPGaugePresenter = new(_view.HPGauge);
    }

    public bool IsSelected { get; private set; }
    public int BattleIndex { get; private set; }

    public void Initialize(UnitDTO? unitDTO, PlayerUnitModel unitModel)
    {
        BattleIndex = unitModel.BattleIndex;
        _view.UnitIcon.SetIcon(unitDTO);
        _view.UnitIcon.SetIsHoldToShowDetail(true);
        _view.UnitIcon.ClickIconObservable.Subscribe(_ => OnClickUnitIcon()).AddTo(this);
        _unitHPGaugePresenter.Initialize(unitModel, isView: true, 0);
    }

    /// <summary>A selected face can always be deselected.</summary>
    public void SetCanSelect(bool canSelect) => _view.SetInteractable(canSelect || IsSelected);

    void OnClickUnitIcon()
    {
        // The flag must change before the count, whose handler calls SetCanSelect. With a limit of
        // 2, the second click makes canSelect false, and this face stays clickable because
        // IsSelected is already true.
        IsSelected = !IsSelected;
        if (IsSelected)
        {
            _view.OnSelect();
            _model.AddSelectUnit();
        }
        else
        {
            _view.OnDeselect();
            _model.RemoveSelectUnit();
        }
    }
}

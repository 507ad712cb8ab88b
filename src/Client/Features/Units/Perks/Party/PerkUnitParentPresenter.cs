using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>A slot in the perk party. While it is selected, it takes the unit that the player selects in the list.</summary>
public sealed class PerkUnitParentPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    readonly PerkUnitParentView _view = new();
    readonly int _positionIndex;
    UnitDTO? _unit;

    public PerkUnitParentPresenter(int positionIndex)
    {
        _positionIndex = positionIndex;
        _view.Object.Add(this);
    }

    bool IsSelected => _perkGrantModel.SelectUnit?.IsSelecting(_positionIndex) == true;

    public void Initialize()
    {
        InitializeUnit();
        _unitListModel.SelectedUnitObservable.Skip(1).Subscribe(SelectedUnit).AddTo(this);
        _perkGrantModel.OnExchangeUnitObservable.Skip(1).WhereNotNull().Subscribe(OnExchangeUnitModel).AddTo(this);
        _perkGrantModel.OnSelectUnitObservable.Skip(1).Subscribe(_ => _view.SetActiveSelectParticle(IsSelected)).AddTo(this);
        // Every perk call resets the edited party to the server's, which differs after a refused change.
        _perkGrantModel.ServerChangedObservable.Subscribe(_ => InitializeUnit()).AddTo(this);
        _sceneModel.OnCurrentStatusObservable.Subscribe(_ => _view.PlayMotion(isWait: true).Forget()).AddTo(this);
        _view.OnPointerDownAsObservable.Subscribe(_ => OnPointerDown());
    }

    void InitializeUnit() => SetUnit(_unitModel.GetUnitByID(_perkGrantModel.GetUnitData(_positionIndex)?.UnitId ?? 0));

    void SetUnit(UnitDTO? unit)
    {
        _unit = unit;
        _view.SetUnit(unit).Forget();
        _perkGrantModel.SetUnit(_positionIndex, unit);
    }

    void OnPointerDown()
    {
        _view.PlaySE();
        if (IsSelected)
            return;
        _sceneModel.UpdateStatus(SceneModel.STATUS.Edit);
        _perkGrantModel.SelectUnit = new(_positionIndex, _unit);
    }

    void SelectedUnit(UnitDTO? unit)
    {
        if (IsSelected)
            ChangeUnit(unit);
    }

    void ChangeUnit(UnitDTO? unit)
    {
        if (_unit?.Id == unit?.Id)
            return;
        // Do this first, so that the new unit's old slot can take the unit from this one.
        _perkGrantModel.CreateExchangeUnit(_unit, unit);
        Seat(unit);
        _perkGrantModel.SelectUnit = new(_positionIndex, unit);
    }

    void OnExchangeUnitModel(ExchangePerkUnit exchange)
    {
        if (exchange.TargetUnit is { } target && (_unit is null ? IsSelected : _unit.Id == target.Id))
            Seat(exchange.SourceUnit);
    }

    void Seat(UnitDTO? unit)
    {
        SetUnit(unit);
        _perkGrantModel.UpdateUnitID(_positionIndex, unit?.Id ?? 0);
    }
}

/*
 * Links the selection panel to the edited party and the unit list. Selecting a slot puts its unit
 * first in the list, and the remove button deselects it through the list model, which the slot's
 * own presenter listens to. Confirming sends the party and leaves Edit.
 */
using Tarvo.Model;
using Tarvo.Model.PerkGrant;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>Shows the selected slot's unit in the unit list, and sends the party when the player confirms it.</summary>
public sealed class PerkGrantUnitSelectionPresenter : BasePresenter
{
    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    public PerkGrantUnitSelectionPresenter() => View.Object.Add(this);

    public PerkGrantUnitSelectionView View { get; } = new();

    protected override void OnCreated()
    {
        View.ConfirmButtonObservable.Subscribe(_ => OnConfirmButton());
        View.RemoveButtonObservable.Subscribe(_ => OnRemoveButton());
        // The first value is passed over, and null, which means that no slot is selected, does not
        // reach SelectUnit.
        _perkGrantModel.OnSelectUnitObservable.Skip(1).WhereNotNull().Subscribe(SelectUnit).AddTo(this);
        _perkGrantModel.OnUnitDicReplaceObservable.Subscribe(OnUnitDicReplace).AddTo(this);
    }

    void OnConfirmButton()
    {
        _perkGrantModel.SetPerkGrantUnits().Forget();
        // The status changes without waiting for the call above to finish.
        _sceneModel.UpdateStatus(SceneModel.STATUS.Default);
    }

    /// <summary>Deselects the unit, so that the selected slot empties itself.</summary>
    void OnRemoveButton()
    {
        _unitListModel.SelectedUnit = null;
        ShowInList(null);
    }

    void SelectUnit(SelectPerkUnitModel selection) => ShowInList(selection.UnitDTO);

    void ShowInList(UnitDTO? unit)
    {
        _unitListModel.FirstSelectUnit = unit;
        _unitListModel.UpdateFilteredUnits(keepScrollPos: false);
        View.SetButtonInteractable(unit is not null);
    }

    void OnUnitDicReplace(MapReplace<int, UnitDTO?> replaced)
    {
        // Only the selected slot decides about the remove button. The other half of an exchange
        // replaces a slot too, and must not change it.
        if (_perkGrantModel.SelectUnit?.IsSelecting(replaced.Key) == true)
            View.SetButtonInteractable(replaced.New is not null);
    }
}

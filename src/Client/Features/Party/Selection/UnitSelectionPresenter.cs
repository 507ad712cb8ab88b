/*
 * Connects the unit list to the place selected in the party. Initialize subscribes to the buttons
 * and to PartyModel. A new selection then sets the row filter, tells the list which unit is
 * already there and refreshes it. Confirm saves the party and the deck and returns the screen to
 * its default status, while the unit scene button saves the party and leaves for the other scene.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.PartyEdit;
using Tarvo.View.PartyEdit;

namespace Tarvo.Presenter;

/// <summary>Lists units for the selected place, and saves the party when the player confirms.</summary>
public sealed class UnitSelectionPresenter : BasePresenter
{
    /// <summary>The row that belongs to each place of a squad.</summary>
    static readonly int[] _positionValues = [0, 1, 1, 2];

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly Model.UnitList.SceneModel _unitListSceneModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly FilterMasterModel _filterMasterModel;

    readonly UnitSelectionView _view = new();
    FilterAttributeMaster? _positionAttributeMaster;
    int _currentPositionValue;

    public UnitSelectionPresenter() => _view.Object.Add(this);

    string QuestCode => _sceneModel.QuestMaster?.Code ?? "";

    /// <summary>
    /// Turns a place from 0 to 3 into its row from 0 to 2. Places 1 and 2 share row 1, and place 3
    /// gives row 2. Any other number throws.
    /// </summary>
    public static int GetPositionValue(int position) =>
        position >= 0 && position < _positionValues.Length
            ? _positionValues[position]
            : throw new ArgumentOutOfRangeException(nameof(position), $"Nonexistent position {position}");

    /// <summary>The screen calls this, since selections also matter while this component is hidden.</summary>
    public void Initialize()
    {
        // Stays null when the masters have no Position row. SelectUnit then leaves the filter as
        // it was.
        _positionAttributeMaster = _filterMasterModel.AttributeMasters.FirstOrDefault(static row =>
            row.Kind == FilterSortEnum.FILTER_KIND.Position
        );
        _view.OnConfirmButtonObservable.Subscribe(_ => Confirm());
        _view.OnRemoveButtonObservable.Subscribe(_ => OnRemoveButton());
        _view.OnUnitSceneButtonObservable.Subscribe(_ => OnUnitSceneButton().Forget());
        // The first notification is skipped, so SelectUnit reacts to the selections that follow
        // it.
        _partyModel.OnSelectUnitObservable.Skip(1).Subscribe(SelectUnit).AddTo(this);
        _partyModel.OnUnitDicReplaceObservable.Subscribe(e => OnUnitDicReplace(e.Key, e.New)).AddTo(this);
    }

    public void SetActive(bool active) => _view.SetActive(active);

    void SelectUnit(SelectUnitModel? selection)
    {
        // A cleared selection keeps the last filter and row value.
        if (selection is null)
            return;
        _currentPositionValue = GetPositionValue(selection.PositionIndex);
        // The row value serves as an index into the attribute's values. The filter is set before
        // UpdateFilteredUnits below, so that the refreshed list already obeys it.
        if (_positionAttributeMaster?.Values.ElementAtOrDefault(_currentPositionValue) is { } element)
            _filterSortModel.SetPartyEditFilter(element);
        _unitListModel.FirstSelectUnit = selection.UnitDTO;
        _unitListModel.UpdateFilteredUnits(false);
        _view.OnSelectUnit(selection.UnitDTO is not null, _currentPositionValue);
    }

    void OnRemoveButton()
    {
        // Both the selected unit and the one marked as first must go, or the refreshed list could
        // still treat the removed unit as chosen. The row stays the same, so its image is kept.
        _unitListModel.SelectedUnit = null;
        _unitListModel.FirstSelectUnit = null;
        _unitListModel.UpdateFilteredUnits(false);
        _view.OnSelectUnit(false, _currentPositionValue);
    }

    void OnUnitDicReplace(PartyEnum.PARTY_INDEX partyIndex, IReadOnlyDictionary<PartyEnum.POSITION_INDEX, Data.DTO.UnitDTO?> units)
    {
        // Changes in other squads are ignored. In the selected one, the remove button works just
        // while the selected place holds a unit; a missing key counts as empty.
        if (_partyModel.SelectUnit is { } selected && selected.PartyIndex == (int)partyIndex)
            _view.SetButtonInteractable(units.GetValueOrDefault((PartyEnum.POSITION_INDEX)selected.PositionIndex) is not null);
    }

    public void Confirm()
    {
        // Saving is not awaited, so the status changes at once while the requests may still be
        // running.
        SetPartyAndDeck().Forget();
        _sceneModel.UpdateStatus(SceneModel.STATUS.Default);
    }

    async Task SetPartyAndDeck()
    {
        // The deck is saved after the party has finished. If the first call throws, the second
        // does not run.
        await _partyModel.SetParty(QuestCode);
        await _partyModel.SetLinkSavePartyDeck(QuestCode);
    }

    /// <summary>Opens the unit screen with the unit that is selected here.</summary>
    async Task OnUnitSceneButton()
    {
        // The party is saved before the scene changes, so that edits made here are not left
        // behind. The selected unit is read after the wait, so a selection changed meanwhile is
        // the one that opens.
        await _partyModel.SetParty(QuestCode);
        var unit = _unitListModel.SelectedUnit;
        _unitListSceneModel.Enter();
        _unitListSceneModel.SetFirstSelectUnit(unit, showReverseLookUpDialog: false);
        LoadScene(SceneCodes.UnitList);
    }
}

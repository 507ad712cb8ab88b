using Mirel.Engine;
using Mirel.MVRP;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Enum.Scene;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.PerkGrant;

namespace Tarvo.Presenter.PerkGrant;

/// <summary>Says who earns perks. Nothing changes for the server before the player has decided.</summary>
public sealed class ScenePresenter : BasePresenter
{
    static readonly ObjectTemplate _perkDialog = ObjectTemplate.Of<PerkDialogPresenter>();

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly FilterSortModel _filterSortModel;

    [Inject]
    readonly SharedSceneModel _sharedSceneModel;

    readonly PerkGrantMainView _view = new();
    int _selected;
    bool _isSelecting;

    public ScenePresenter() => _view.Object.Add(this);

    protected override void OnCreated()
    {
        _sharedSceneModel.ShowHeader(true);
        _filterSortModel.SetFilterSetting(FilterSortEnum.FILTER_TARGET_CATEGORY.UnitList, SceneCodes.PerkGrant);
        _perkGrantModel.InitializePerkUnits();
        _unitListModel.Initialize(SceneCodes.PerkGrant);
        for (var i = 0; i < _view.Units.Length; i++)
        {
            var index = i;
            _view.Units[i].SelectObservable.Subscribe(_ => Select(index));
            _view.Units[i].PerkButtonObservable.Subscribe(_ => OpenPerks(index).Forget());
        }
        Select(0);
        _tutorialManager.TakeOver();
        _unitListModel.SelectedUnitObservable.Skip(1).Subscribe(Seat).AddTo(this);
        _perkGrantModel.ServerChangedObservable.Subscribe(_ => Show()).AddTo(this);
        _view.RemoveButtonObservable.Subscribe(_ => Remove());
        _view.ConfirmButtonObservable.Subscribe(_ => Confirm().Forget());
    }

    /// <summary>What wasn't decided is forgotten.</summary>
    protected override void OnDisabled()
    {
        _unitListModel.EndScene();
        _perkGrantModel.EndScene();
    }

    UnitDTO? UnitAt(int index) => _unitModel.GetUnitByID(_perkGrantModel.GetUnitData(index)?.UnitId ?? 0);

    void Show()
    {
        for (var i = 0; i < _view.Units.Length; i++)
        {
            _view.Units[i].SetUnit(UnitAt(i));
            _view.Units[i].SetSelected(i == _selected);
        }
        _view.SetRemovable(UnitAt(_selected) is not null);
    }

    void Select(int index)
    {
        _selected = index;
        // The list marks who sits here; that isn't a choice of the player.
        _isSelecting = true;
        _unitListModel.FirstSelectUnit = UnitAt(index);
        _unitListModel.UpdateFilteredUnits(false);
        _isSelecting = false;
        Show();
    }

    /// <summary>Whoever sat elsewhere changes places with who sat here.</summary>
    void Seat(UnitDTO? unit)
    {
        var before = UnitAt(_selected);
        if (_isSelecting || unit?.Id == before?.Id)
            return;
        for (var i = 0; unit is not null && i < _view.Units.Length; i++)
            if (i != _selected && UnitAt(i)?.Id == unit.Id)
                _perkGrantModel.UpdateUnitID(i, before?.Id ?? 0);
        _perkGrantModel.UpdateUnitID(_selected, unit?.Id ?? 0);
        Show();
    }

    void Remove()
    {
        _perkGrantModel.UpdateUnitID(_selected, 0);
        Select(_selected);
    }

    async Task Confirm()
    {
        await _perkGrantModel.SetPerkGrantUnits();
        Utility.ShowToast("パーティを ほぞんしました", Object.Id);
    }

    /// <summary>Only who is in the server's party can be granted anything.</summary>
    async Task OpenPerks(int index)
    {
        await _perkGrantModel.SetPerkGrantUnits();
        if (!IsGone && UnitAt(index) is { } unit)
            ShowDialog(new PerkDialogData { UnitId = unit.Id }, _perkDialog);
    }
}

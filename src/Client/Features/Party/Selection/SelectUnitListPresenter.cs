using Mirel.Engine;
using Mirel.MVRP;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>The units that may stand in the selected place. Tapping the one that stands there sends it away.</summary>
public sealed class SelectUnitListPresenter(ListView view, FilterSortPresenter filterSortPresenter)
    : ListPresenter(view, filterSortPresenter)
{
    const string CanNotOrganizedMessage = "この仲間は もう 出かけています";
    const int BlockedFrames = 3;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    bool _isAllOutBattle;
    bool _isJourney;
    bool _isBlockClick;

    protected override Task Initialize()
    {
        _isAllOutBattle = _sceneModel.QuestMaster?.IsAllOutBattle == true;
        _isJourney = _sceneManager.CurrentSceneCode == SceneCodes.Journey;
        _isBlockClick = false;
        return base.Initialize();
    }

    protected override void OnClickIcon((UnitDTO? Unit, bool IsDisabled) iconClickData)
    {
        if (_isBlockClick || iconClickData.Unit is not { } unit)
            return;
        BlockClickIcon().Forget();
        if (iconClickData.IsDisabled)
        {
            if (_isJourney || (_isAllOutBattle && _partyModel.CheckUsedUnit(unit.Id)))
                Utility.ShowToast(CanNotOrganizedMessage, Object.Id);
            return;
        }
        MarkAsSeen(unit);
        if (_unitListModel.SelectedUnit?.UnitMaster.Code == unit.UnitMaster.Code)
            _unitListModel.SelectedUnit = null;
        else
        {
            if (GetActiveSceneCode() == nameof(SceneCodes.UnitList))
                _unitListModel.FirstSelectUnit = unit;
            _unitListModel.SelectedUnit = unit;
            _unitListModel.PrevSelectedUnit = unit;
        }
        _view.UpdateScroll();
    }

    /// <summary>A second tap that came too fast must not take the choice back.</summary>
    async Task BlockClickIcon()
    {
        _isBlockClick = true;
        await Wait.Frames(BlockedFrames, Gone);
        _isBlockClick = false;
    }
}

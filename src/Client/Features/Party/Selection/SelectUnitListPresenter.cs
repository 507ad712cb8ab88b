using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter;

/// <summary>Lists the units for the selected place. A tap on the one that is already there removes it.</summary>
public sealed class SelectUnitListPresenter(ListView view, FilterSortPresenter filterSortPresenter)
    : ToggleListPresenter(view, filterSortPresenter)
{
    const string CanNotOrganizedMessage = "このユニットはもう出撃しました";

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly PartyModel _partyModel;

    bool _isAllOutBattle;

    protected override Task Initialize()
    {
        _isAllOutBattle = _sceneModel.QuestMaster?.IsAllOutBattle == true;
        return base.Initialize();
    }

    protected override void OnClickDisabledIcon(UnitDTO unit)
    {
        if (_isAllOutBattle && _partyModel.CheckUsedUnit(unit.Id))
            Utility.ShowToast(CanNotOrganizedMessage, Object.Id);
    }
}

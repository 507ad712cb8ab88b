using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A place in a climber's squad: the unit on its pedestal.</summary>
public sealed class TowerPartyDialogSquadUnitIconPresenter : BasePresenter, IRankedUnitIcon
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    readonly TowerPartyDialogUnitIconPresenter _selectUnitIconPresenter = new();
    readonly SquadUnitIconView _view;

    public TowerPartyDialogSquadUnitIconPresenter()
    {
        _view = new(_selectUnitIconPresenter.View);
        _view.HideGrowth();
        _view.Object.Add(this);
    }

    public void Initialize(RankingSquadUnitDTO? rankingSquadUnitDTO)
    {
        var unit = rankingSquadUnitDTO is null ? null : CreateDummyUnitDTO(rankingSquadUnitDTO);
        _view.SetActiveParent(unit is not null);
        if (unit is null)
            return;
        _selectUnitIconPresenter.UpdateItem(unit, 0);
        _view.SetPedestalImage(unit.CurrentEvolutionStatusMaster?.Grade ?? 0);
        _view.SetActiveLeaderImage(rankingSquadUnitDTO!.IsLeader);
    }

    /// <summary>Creates the unit from the ranking's data. It has its growth, but base abilities, and no bond, equipment or perks.</summary>
    /// <returns>Null if the master data doesn't have the unit or its growth.</returns>
    UnitDTO? CreateDummyUnitDTO(RankingSquadUnitDTO row)
    {
        var isKnown =
            _unitMasterModel.GetUnitMaster(row.UnitCode) is not null
            && _unitMasterModel.GetLevelStatusMastersByUnitCode(row.UnitCode)?.ContainsKey(row.Level) == true
            && _unitMasterModel.GetAttainmentStatusMastersByUnitCode(row.UnitCode)?.ContainsKey(row.AttainmentCount) == true
            && _unitMasterModel.GetEvolutionStatusMastersByUnitCode(row.UnitCode)?.ContainsKey(row.EvolutionCount) == true;
        if (!isKnown)
            return null;
        var unit = _unitModel.GetDummyUnitByCode(
            row.UnitCode,
            id: 0,
            row.Level,
            row.AttainmentCount,
            abilityLevel: 1,
            limitBreakLevel: 1,
            row.EvolutionCount,
            equipmentLevel: -1,
            bondLevel: -1,
            perkPassiveAbilityCodes: [],
            perkLevel: 1
        );
        // The dummy copies the favourite mark of the player's own unit.
        unit.IsFavorite = false;
        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
        return unit;
    }
}

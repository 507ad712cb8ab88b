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

    /// <summary>The unit as far as a ranking tells of it: grown, but with its first abilities and without bond, equipment or perks.</summary>
    /// <returns>Null for a unit or a growth that this game's tables don't know.</returns>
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
        // The player's liking for their own unit of this name isn't the climber's.
        unit.IsFavorite = false;
        unit.UpdateStatus(CollectionBookDTO.ForDummy(), null);
        return unit;
    }
}

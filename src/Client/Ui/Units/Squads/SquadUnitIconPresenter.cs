/*
 * Fills one place of a squad from a ranking unit or from one of the player's squad units, after
 * looking up the master or the owned unit behind it. If that finds nothing, the view is told so
 * and the rest is left untouched. Otherwise an inner UnitIconPresenter shows the portrait, and
 * ShowGrowth adds level, cost, bond, stars and leader mark, unless special abilities are being
 * selected, which then get icons of their own.
 */
using Tarvo.Interface;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A place in a squad, the player's own or another player's.</summary>
public sealed class SquadUnitIconPresenter : BasePresenter, IRankedUnitIcon
{
    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly UnitMasterModel _unitMasterModel;

    [Inject]
    readonly ActiveAbilityMasterModel _activeAbilityMasterModel;

    readonly UnitIconPresenter _unitIcon = new();
    readonly SquadUnitIconView _view;

    public SquadUnitIconPresenter()
    {
        // Wraps the inner icon's view, which exists by now because field initializers run before
        // this body.
        _view = new(_unitIcon.View);
        _view.Object.Add(this);
    }

    /// <summary>
    /// Set even for an empty place, while SquadUnitIndex changes only when a unit is found. The
    /// ranking overload doesn't touch it.
    /// </summary>
    public int SquadIndex { get; private set; }
    public int SquadUnitIndex { get; private set; }

    /// <summary>
    /// Sends this presenter along with the unit, so a listener to several places knows which one
    /// was clicked.
    /// </summary>
    public Observable<(SquadUnitIconPresenter Icon, UnitDTO? Unit)> OnClickUnitIconObservable =>
        _unitIcon.ClickIconObservable.Select(unit => (this, unit));

    /// <summary>Shows another player's unit.</summary>
    public void Initialize(RankingSquadUnitDTO? unit)
    {
        // Stays null both for an empty place and for a code without a master, so the two are
        // treated alike.
        var master = unit is null ? null : _unitMasterModel.GetUnitMaster(unit.UnitCode);
        _view.SetActiveParent(master is not null);
        if (unit is null || master is null)
            return;
        SquadUnitIndex = unit.Index;
        _unitIcon.SetIconWithMaster(master);
        _view.ChangeInfoObject(isSpecialAbilitySelectMode: false);
        ShowGrowth(master, unit.Level, unit.AttainmentCount, unit.EvolutionCount, unit.BondLevel, unit.IsLeader);
    }

    /// <summary>Shows one of the player's units.</summary>
    public void InitializeBySquadUnitDTO(int squadIndex, SquadUnitDTO? squadUnit, bool isShowDetail, bool isSpecialAbilitySelectMode)
    {
        SquadIndex = squadIndex;
        var unit = squadUnit is null ? null : _unitModel.GetUnitByID(squadUnit.UnitID);
        _view.SetActiveParent(unit is not null);
        if (squadUnit is null || unit is null)
            return;
        SquadUnitIndex = squadUnit.Index;
        _unitIcon.SetIcon(unit);
        _unitIcon.SetIsShowDetailDialog(isShowDetail);
        _view.ChangeInfoObject(isSpecialAbilitySelectMode);
        // The leader mark comes from the squad's entry, not from the unit. In selection mode each
        // special ability found gets one icon, and codes without a master are skipped.
        if (!isSpecialAbilitySelectMode)
            ShowGrowth(unit.UnitMaster, unit.Level, unit.AttainmentCount, unit.EvolutionCount, unit.BondLevel, squadUnit.IsLeader);
        else
            foreach (
                var ability in _activeAbilityMasterModel.GetActiveAbilityMasters(unit.SpecialAbilityCodes).OfType<ActiveAbilityMaster>()
            )
                _view.CreateSimpleAbilityIcon().Initialize(ability);
    }

    public void SetSpecialAbilitySelectNumber(int number, bool isActive) => _view.SetSpecialAbilitySelectNumber(number, isActive);

    /// <summary>
    /// Looks up the rows by star count and evolution count. A missing row counts as grade 0 or no
    /// reduction: a cost of 12 with a reduction of 2 shows 10, without a row 12.
    /// </summary>
    void ShowGrowth(UnitMaster master, int level, int attainmentCount, int evolutionCount, int bondLevel, bool isLeader)
    {
        var attainment = _unitMasterModel.GetAttainmentStatusMastersByUnitCode(master.Code)?.GetValueOrDefault(attainmentCount);
        var evolution = _unitMasterModel.GetEvolutionStatusMastersByUnitCode(master.Code)?.GetValueOrDefault(evolutionCount);
        _view.SetKind(master.Kind);
        _view.SetPedestalImage(evolution?.Grade ?? 0);
        _view.SetUnitData(level, master.Cost - (attainment?.ReduceCost ?? 0), bondLevel, attainmentCount);
        _view.SetActiveLeaderImage(isLeader);
    }
}

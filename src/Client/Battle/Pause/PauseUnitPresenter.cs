/*
 * Connects one unit's view with the dialogs that explain it. Both Initialize overloads go through
 * Show, which keeps the unit, fills in health and buff icons and listens for taps on the buffs. A
 * player's unit also gets a way to its details, while an enemy has none. For either dialog the
 * unit is put into the injected model first and the dialog is opened after that. Initialize is for
 * one call per instance, as a further call would add icons and subscriptions to the existing ones.
 */
using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.PauseTabListDetailDialogData;

namespace Tarvo.Presenter.Battle;

/// <summary>A fighter as the pause shows it: a tap on the face tells of the unit, one on its buffs explains them.</summary>
public sealed class PauseUnitPresenter : BasePresenter
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<PauseUnitPresenter>("PauseUnit");

    [Inject]
    readonly PauseTabListDetailDialogModel _tabListDetailDialogModel;

    [Inject]
    readonly DetailDialogModel _unitDetailDialogModel;

    [Inject]
    readonly UnitModel _unitModel;

    readonly PauseUnitView _view = new();
    /// <summary>
    /// Set by Show. OpenBuffs reads the buffs from it at the tap, whereas the icons keep the state
    /// they were made with.
    /// </summary>
    BaseUnitModel _unit = null!;

    public PauseUnitPresenter() => _view.Object.Add(this);

    public void Initialize(PlayerUnitModel unit)
    {
        Show(unit);
        var owned = _unitModel.GetUnitByCode(unit.BattlePlayerUnitDTO.UnitCode);
        _view.OnClick_UnitInfoButton.Subscribe(_ => OpenDetail(owned)).AddTo(this);
        // Without owned data there is no face to create, so the plain portrait is filled from the
        // battle's unit. The info button stays, and OpenDetail answers it with an error message.
        if (owned is null)
        {
            _view.SetUnit(unit.FaceName, unit.Element, unit.IsAlive);
            return;
        }
        var face = _view.CreateFace();
        face.Initialize(unit.IsAlive, owned);
        face.OnClickAsObservable.Subscribe(OpenDetail).AddTo(this);
    }

    public void Initialize(EnemyUnitModel enemy)
    {
        _view.SetEnemy(enemy.IconAssetName, enemy.Element, enemy.IsAlive, enemy.Name, enemy.IsBoss);
        Show(enemy);
    }

    void Show(BaseUnitModel unit)
    {
        _unit = unit;
        _view.SetHP(unit.DisplayHP, unit.DisplayMaxHP);
        _view.CreateBuffIcons(unit.GetBuffMasters, unit.GetBuffInfos);
        _view.OnClick_InfoButton.Subscribe(_ => OpenBuffs()).AddTo(this);
    }

    void OpenDetail(UnitDTO? owned)
    {
        if (owned is null)
        {
            ShowSimpleMessage("error", "no unit data");
            return;
        }
        _unitDetailDialogModel.Unit = owned;
        ShowModelDialog(_unitDetailDialogModel);
    }

    void OpenBuffs()
    {
        _tabListDetailDialogModel.TargetUnit = _unit;
        var (masters, buffs) = _unit.GetMastersAndBuffInfos;
        // Buffs are matched to masters by code, not by position. A buff whose master is missing
        // gets no row, so two buffs with one known master give one row.
        List<object> rows =
        [
            .. from buff in buffs
            let master = masters.FirstOrDefault(master => master?.Code == buff.BuffCode)
            where master is not null
            select new BuffViewData(master, buff),
        ];
        ShowDialog(
            new PauseTabListDetailDialogData
            {
                ShowTabs = [TAB.Buff],
                ListData = new Dictionary<TAB, IReadOnlyList<object>> { [TAB.Buff] = rows },
            },
            PauseTabListDetailDialogPresenter.Template
        );
    }
}

using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.BattleResultDamageDetailDialogData;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>What each unit dealt, took and healed.</summary>
public sealed class BattleResultDamageDetailDialogPresenter
    : BaseDialogPresenter<BattleResultDamageDetailDialogView, BattleResultDamageDetailDialogData>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BattleResultDamageDetailDialogPresenter>("BattleReport");

    [Inject]
    readonly BattleResultDamageDetailDialogModel _model;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    BattleFinishDTO.BattleReportDTO _report = new();

    public BattleResultDamageDetailDialogPresenter() => AnswerOn(_view.onClick_CloseButton, ButtonMode.BUNDLE_DENY);

    protected override void Initialize(BattleResultDamageDetailDialogData data)
    {
        _report = data.BattleReport;
        foreach (var party in Enum.GetValues<PARTY_INDEX>())
        foreach (var unit in _playerPartyModel.GetSlots(party))
            if (unit is null)
                _view.AddEmptySlot(party);
            else
                _view.AddUnit(party, unit.BattleIndex, unit.FaceName, unit.Element);
        _view.OnTabToggleChanged.Subscribe(tab => _model.SelectTab = tab);
        _model.OnChangedSelectTab.Subscribe(ShowDamages).AddTo(this);
    }

    void ShowDamages(Tab tab)
    {
        var values = tab switch
        {
            Tab.GiveDamage => _report.Give,
            Tab.TakeDamage => _report.Take,
            Tab.Heal => _report.Heal,
            _ => [],
        };
        _view.Show(
            values
                .GroupBy(static row => row.BattleIndex)
                .ToDictionary(static rows => rows.Key, static rows => Math.Abs((long)rows.First().Value))
        );
    }
}

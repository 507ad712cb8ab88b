/*
 * Joins the battle report with the bars of the party positions. Initialize has the view create the
 * bars, assigns units to those whose position is filled, and then subscribes to the tab. A toggle
 * changes the model's tab, and the model's notification makes ShowDamages fill the bars from that
 * tab's list. Bars and report rows are matched by battle index.
 */
using Tarvo.Model.Battle;
using Tarvo.View.Battle;
using static Tarvo.Data.BattleResultDamageDetailDialogData;
using static Tarvo.Model.Battle.PlayerPartyModel;

namespace Tarvo.Presenter.Battle;

/// <summary>Shows the damage that each unit dealt and took, and what it healed.</summary>
public sealed class BattleResultDamageDetailDialogPresenter
    : BaseDialogPresenter<BattleResultDamageDetailDialogView, BattleResultDamageDetailDialogData>
{
    public static readonly ObjectTemplate Template = ObjectTemplate.Of<BattleResultDamageDetailDialogPresenter>("BattleReport");

    [Inject]
    readonly BattleResultDamageDetailDialogModel _model;

    [Inject]
    readonly PlayerPartyModel _playerPartyModel;

    List<BattleResultDamageDetailDialogSingleUnitView> _singleUnitViews = [];

    public BattleResultDamageDetailDialogPresenter() => AnswerOn(_view.onClick_CloseButton, ButtonMode.BUNDLE_DENY);

    protected override void Initialize(BattleResultDamageDetailDialogData data)
    {
        _singleUnitViews = _view.CreateSingleUnitViews();
        foreach (var bar in _singleUnitViews)
            if (
                _playerPartyModel.GetUnit((PARTY_INDEX)bar.PartyIndex, (POSITION_INDEX)bar.PositionIndex) is { UnitMaster: { } master } unit
            )
                bar.SetUnitData(unit.BattleIndex, master);
        _view.OnTabToggleChanged.Subscribe(tab => _model.SelectTab = tab).AddTo(this);
        // Comes after the bars are ready, because a reactive property emits its current value on
        // subscribing and so draws the first tab at once.
        _model.OnChangedSelectTab.Subscribe(ShowDamages).AddTo(this);
    }

    IReadOnlyList<BattleFinishDTO.ReportValue> GetListWithTab(Tab tab) =>
        tab switch
        {
            Tab.GiveDamage => _data.BattleReport.Give,
            Tab.TakeDamage => _data.BattleReport.Take,
            Tab.Heal => _data.BattleReport.Heal,
            _ => [],
        };

    void ShowDamages(Tab tab)
    {
        var rows = GetListWithTab(tab);
        // The bars are scaled to the highest amount in the tab. An empty report counts as 1, since
        // Max would throw without a value.
        var maxValue = rows.Select(Amount).DefaultIfEmpty(1).Max();
        // A bar without a row in this tab gets 0.
        foreach (var bar in _singleUnitViews)
            bar.SetScoreData(rows.Where(row => row.BattleIndex == bar.BattleIndex).Select(Amount).FirstOrDefault(), maxValue);

        // Amounts count by size, so -500 and 500 give the same bar. The value is widened before
        // Abs, which would overflow on the lowest int.
        static long Amount(BattleFinishDTO.ReportValue row) => Math.Abs((long)row.Value);
    }
}

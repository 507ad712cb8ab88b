/*
 * Drives one icon in the unit list and marks units that cannot or need not be chosen. OnCreated
 * reads once whether the quest is an all-out battle, and the later updates depend on that flag.
 * UpdateItem fills the figures, the badge and the button state for a unit, while
 * OnUpdateSelectAnimation refreshes the darkening and the attention text.
 */
using Tarvo.Model;
using Tarvo.Model.PartyEdit;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>A unit in the list of the party editor.</summary>
public sealed class SelectUnitIconPresenter : UnitIconPresenter
{
    const string AllOutBattleAttentionText = "出撃ずみ";

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly PartyModel _partyModel;

    [Inject]
    readonly SceneModel _partyEditSceneModel;

    readonly SelectUnitIconView _view;
    readonly BadgePresenter _badgePresenter = new(BadgePresenter.BadgeType.Unit_UnitIcon);
    bool _isAllOutBattle;

    public SelectUnitIconPresenter()
        : this(new SelectUnitIconView(hasMargin: true)) { }

    /// <summary>
    /// Takes the view as a parameter so that the same instance can go to the base class and into
    /// the typed field.
    /// </summary>
    SelectUnitIconPresenter(SelectUnitIconView view)
        : base(view)
    {
        _view = view;
        view.ShowBadge(_badgePresenter);
    }

    protected override void OnCreated()
    {
        _isAllOutBattle = _partyEditSceneModel.QuestMaster?.IsAllOutBattle == true;
        _view.SetAttentionText(_isAllOutBattle ? AllOutBattleAttentionText : "");
        Initialize();
    }

    protected override void UpdateItem(UnitDTO? unit, int index)
    {
        base.UpdateItem(unit, index);
        if (unit is null)
            return;
        // The figure follows the list's current sort kind, so it is written again with each update
        // of the item.
        _view.ShowFigures(_unitListModel.CurrentSortKind, unit);
        if (_isAllOutBattle)
            SetButtonDisable(_partyModel.CheckUsedUnit(unit.Id));
        _badgePresenter.Initialize(unit.UnitMaster.Code);
    }

    protected override void OnUpdateSelectAnimation(UnitDTO? unit)
    {
        if (unit is not null)
            SetPartyEditView(unit);
    }

    /// <summary>Darkens a unit that already has a place, or has fought in this all-out battle.</summary>
    void SetPartyEditView(UnitDTO unit)
    {
        // Empty places are null and match no unit. A placed unit is just darkened, whereas a used
        // one also shows the attention text and has its button disabled in UpdateItem.
        var isPlaced = _partyModel.PartyUnits.Any(placed => placed?.Id == unit.Id);
        var isUsed = _isAllOutBattle && _partyModel.CheckUsedUnit(unit.Id);
        _view.UpdateAttentionTextActive(isUsed);
        _view.UpdateUnitIconColor(isPlaced || isUsed);
    }
}

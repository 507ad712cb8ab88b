/*
 * Lets the player choose how many steps to boost at once and shows the target, its cost and the
 * boxes to open for it. Each choice is stored in the scene model and followed by a redraw. Draw
 * recalculates the affordable steps in _reach, limits the choice to them, then draws the gauge and
 * the materials. DrawRequirements also leaves the boxes for Confirm, which may show a notice
 * before the boost goes on.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Presenter.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Boosts the unit by several steps at once, as far as the player's materials allow, optionally with those in boxes.</summary>
public sealed class EvolutionUpPresenter : GrowthMenuPresenter<EvolutionUpView>
{
    static readonly ObjectTemplate _itemBoxNoticeDialog = ObjectTemplate.Of<ItemBoxNoticeDialogPresenter>();

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    [Inject]
    readonly SystemConfigModel _systemModel;

    [Inject]
    readonly ItemBoxMasterModel _itemBoxMasterModel;

    /// <summary>
    /// Replaced by each Draw. Until the first one it holds no steps, so ReachableSteps is 0.
    /// </summary>
    EvolutionReach _reach = new([], static _ => []);
    /// <summary>
    /// The boxes for the target last drawn by DrawRequirements; Confirm reads them, so they must
    /// match what is on screen.
    /// </summary>
    ItemBoxListItemData[] _boxesToOpen = [];
    /// <summary>
    /// The unit drawn last, which lets Draw tell a change of unit from a redraw of the same one.
    /// </summary>
    string _unitCode = "";

    protected override SceneModel.ENHANCEMENT_KIND Kind => SceneModel.ENHANCEMENT_KIND.EvolutionUp;

    bool IsAutoUse => _playerConfigModel.IsAutoUseItemBox;
    /// <summary>
    /// The upper limit of the choice; 0 if not even one step can be paid for.
    /// </summary>
    int ReachableSteps => IsAutoUse ? _reach.StepsWithItemBox : _reach.Steps;
    int AddLevel => _sceneModel.CurrentAddLevel;

    protected override void Initialize()
    {
        base.Initialize();
        _view.OnClickMaxDownArrowObservable.Subscribe(_ => Choose(1));
        _view.OnClickDownArrowObservable.Subscribe(_ => Choose(AddLevel - 1));
        _view.OnClickUpArrowObservable.Subscribe(_ => Choose(AddLevel + 1));
        _view.OnClickMaxUpArrowObservable.Subscribe(_ => Choose(ReachableSteps));
        _view.AutoUseToggleObservable.Subscribe(OnAutoUse);
    }

    /// <summary>
    /// Takes any number, since Draw brings it into range: 0 becomes 1.
    /// </summary>
    void Choose(int steps)
    {
        _sceneModel.SetCurrentAddLevel(steps);
        Redraw();
    }

    /// <summary>If the player has chosen the most steps that the items allow, chooses the most that the boxes allow.</summary>
    void OnAutoUse(bool isOn)
    {
        // Saved before Choose, because the redraw takes its limit from this setting.
        _playerConfigModel.SetIsAutoUseItemBox(isOn);
        // With 2 steps from items and 5 with boxes, turning it on moves a choice of 2 to 5 but
        // leaves 1 alone. Turning it off at 5 asks for 5 again, and Draw lowers it to 2.
        Choose(isOn && AddLevel == _reach.Steps ? _reach.StepsWithItemBox : AddLevel);
    }

    protected override bool Draw(UnitDTO unit)
    {
        var isNewUnit = unit.UnitCode != _unitCode;
        if (isNewUnit)
            _view.RefreshRequiredItemObject();
        _unitCode = unit.UnitCode;
        var rows = unit.EvolutionStatusMasterDic;
        // A row's cost pays for the step from it to the next, so the last row is left out. With
        // rows 0 to 5 and a unit at 3, rows 3 and 4 remain. They must ascend, as EvolutionReach
        // adds up the costs in order and stops at the first step out of reach.
        var ahead = rows
            .Values.Where(row => row.EvolutionCount >= unit.EvolutionCount && rows.ContainsKey(row.EvolutionCount + 1))
            .OrderBy(static row => row.EvolutionCount);
        // New icons are added at the front, so take the rows in reverse.
        _reach = new(
            ahead.Select(row => Cost.Of(unit.EvolutionRequiredItemMasterDic.GetValueOrDefault(row.Code)?.Reverse(), _itemModel)),
            BoxesOf
        );
        // Needs the new _reach. The lower limit is 1 even if nothing can be paid for, so that the
        // next step's cost still shows: a choice of 5 with 3 in reach becomes 3, and with 0 in
        // reach becomes 1.
        _sceneModel.SetCurrentAddLevel(Math.Clamp(AddLevel, 1, Math.Max(1, ReachableSteps)));

        UpdateNextEvolution(unit, isNewUnit ? _sceneModel.RequiredScrollNormalizedPosition : -1);
        _view.SetAddLevel(AddLevel);
        _view.SetArrowButtonInteractable(AddLevel > 1, AddLevel < ReachableSteps);
        _view.SetAutoUseToggle(IsAutoUse);
        _view.Status.Initialize();
        return ReachableSteps > 0;
    }

    /// <summary>Shows the chosen target and its cost.</summary>
    /// <param name="normalizedPosition">The scroll position of the materials; below 0 to keep it.</param>
    void UpdateNextEvolution(UnitDTO unit, float normalizedPosition)
    {
        var isMax = !unit.EvolutionStatusMasterDic.ContainsKey(unit.EvolutionCount + 1);
        DrawGauge(unit, isMax);
        // At the maximum _reach has no steps, so NeedsOf would have nothing to return.
        if (isMax)
            _view.SetMaxLevelRequiredMoney();
        else
            DrawRequirements(_reach.NeedsOf(AddLevel), normalizedPosition);
    }

    /// <summary>
    /// Distinct keeps a box that lists the item twice from being counted twice in its stock. Boxes
    /// without a record of the player are dropped.
    /// </summary>
    IReadOnlyList<ItemDTO> BoxesOf(string itemCode) =>
        [
            .. (_itemBoxMasterModel.ItemBoxRewardItemReverseLookupDic.GetValueOrDefault(itemCode) ?? [])
                .Distinct()
                .Select(box => _itemModel.ItemBoxDictionary.GetValueOrDefault(box).Item)
                .OfType<ItemDTO>(),
        ];

    /// <summary>Fills the gauge up to the last step before the target, so that the target itself blinks.</summary>
    void DrawGauge(UnitDTO unit, bool isMax)
    {
        _view.SetBaseEvolutionInfo(unit.CurrentEvolutionStatusMaster.Grade, unit.GetCurrentGradeEvolutionStatusGauge);
        // For a unit at 3 and a choice of 2, the target is 5 and this is row 4. At the maximum the
        // choice is 1, which gives the unit's own row.
        var last = unit.EvolutionStatusMasterDic[unit.EvolutionCount + AddLevel - 1];
        var grade = unit.EvolutionStatusMasterDic.Values.Where(row => row.Grade == last.Grade).ToArray();
        var reached = grade.Count(row => row.EvolutionCount <= last.EvolutionCount);
        // If the last step completes its grade, the target opens the next one, so the gauge shows
        // that grade with 0 filled: after 5 of 5 in grade 1 comes grade 2 with 0 of 5. At the
        // maximum there is no next grade, and the gauge stays full.
        if (reached == grade.Length && !isMax)
            _view.CreateCurrentEvolutionInfo(last.Grade + 1, 0, grade.Length);
        else
            _view.CreateCurrentEvolutionInfo(last.Grade, reached, grade.Length);
    }

    void DrawRequirements(IReadOnlyList<EvolutionReach.Need> needs, float scrollPosition)
    {
        // Must come before the loop, which brings back an icon for each item that this target
        // needs.
        _view.DisableRequiredIcons();
        var byCurrency = needs.ToLookup(static need => need.Cost.Item.ItemMaster.IsUnitReinforceCurrency);
        _view.SetRequiredMoney(byCurrency[true].FirstOrDefault()?.Cost);
        foreach (var need in byCurrency[false])
            _view
                .CreateItemIcon(need.Cost.Item.ItemCode)
                .Show(need.Cost, OnClickMaterial, IsAutoUse && need.HasBox, IsAutoUse && need.BoxCovers);
        _view.SetRequiredItemParentAnchor(scrollPosition);
        // Groups by box, so a box opened for two items gives one entry with both: 2 of one and 1
        // of the other. The reversals undo the reverse order in which Draw passes the costs.
        _boxesToOpen =
        [
            .. needs
                .SelectMany(need => IsAutoUse ? need.Boxes : [], static (need, use) => (use.Box, need.Cost.Item.ItemMaster, use.Count))
                .GroupBy(static use => use.Box, static use => (use.ItemMaster, use.Count))
                .Select(static uses => new ItemBoxListItemData { ItemBox = uses.Key, ConversionItemList = [.. uses.Reverse()] })
                .Reverse(),
        ];
        // Lists the materials and the boxes to be opened, but not the currency.
        _consumed =
        [
            .. byCurrency[false].Select(static need => need.Cost.Item.ItemMaster),
            .. _boxesToOpen.Select(static use => use.ItemBox.ItemMaster),
        ];
    }

    /// <summary>Saves the scroll position of the row for when the player comes back.</summary>
    void OnClickMaterial(Cost cost)
    {
        _sceneModel.SetRequiredScrollNormalizedPosition(_view.GetRequiredScrollNormalizedPosition);
        ShowWhereToGet(cost);
    }

    protected override void Confirm()
    {
        // Set ahead of both branches, so that it is in place whenever base.Confirm runs.
        _sceneModel.SetIsUseItemBox(IsAutoUse);
        // The notice appears only if boxes would be opened and the player's settings ask for it.
        // The boost then waits for the dialog's callback.
        if (_boxesToOpen.Length > 0 && _systemModel.SystemConfig.IsUseItemBoxNoticeOnCharacterList)
            ShowDialog(new ItemBoxNoticeDialogData { ItemList = _boxesToOpen }, _itemBoxNoticeDialog, admitCallBack: base.Confirm);
        else
            base.Confirm();
    }
}

/*
 * Runs the dialog for one unit's perk levels. Initialize stores the unit id and subscribes to the
 * buttons; everything else is read afresh from the models, and each server change redraws the
 * dialog through Show. Level-ups and resets go through Call, which lets one run at a time.
 * Granting first opens the catalyst dialog and then, through OpenSelection, the choice among the
 * drawn perks. A draw left undecided is offered again when the dialog opens.
 */
using Mirel.Engine;
using Mirel.MVRP.Data;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View;
using LevelState = Tarvo.Data.DTO.PerkLevelDTO.LEVEL_STATE;

namespace Tarvo.Presenter;

/// <summary>Raises a unit's perk level, and grants it a perk for each level it has reached.</summary>
public sealed class PerkDialogPresenter : BaseDialogPresenter
{
    static readonly ObjectTemplate _catalystDialog = ObjectTemplate.Of<PerkTableItemSelectDialogPresenter>();
    static readonly ObjectTemplate _selectDialog = ObjectTemplate.Of<PerkSelectDialogPresenter>();

    [Inject]
    readonly PerkGrantModel _perkGrantModel;

    [Inject]
    readonly PerkGrantMasterModel _perkGrantMasterModel;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    readonly PerkDialogView _view;
    long _unitId;
    /// <summary>
    /// Shared by level-up and reset, so that neither starts while the other is running.
    /// </summary>
    bool _isCalling;

    public PerkDialogPresenter()
        : this(new PerkDialogView()) { }

    /// <summary>
    /// Takes the view as a parameter so that the base class and _view get the same instance.
    /// </summary>
    PerkDialogPresenter(PerkDialogView view)
        : base(view)
    {
        _view = view;
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    UnitDTO? Unit => _unitModel.GetUnitByID(_unitId);
    IReadOnlyList<PerkLevelDTO> Levels => _perkGrantModel.GetDtoUnitData(_unitId)?.PerkLevels ?? [];
    /// <summary>
    /// Falls back to an empty item, so callers need no null check but have to look at the quantity.
    /// </summary>
    ItemDTO ExpItem => _itemModel.GetItemsByKind(ItemMaster.ITEM_KIND.PerkExpItem).FirstOrDefault() ?? new();

    public override void Initialize(DialogData? data)
    {
        _unitId = (data as PerkDialogData)?.UnitId ?? 0;
        // Data of another type gives id 0. Without a unit, nothing is subscribed and the buttons
        // do nothing.
        if (Unit is not { } unit)
            return;
        _view.Initialize(unit);
        _view.LevelUpButtonObservable.Subscribe(_ => LevelUp());
        _view.GrantButtonObservable.Subscribe(_ => Grant());
        _view.ResetButtonObservable.Subscribe(_ => Reset());
        _perkGrantModel.ServerChangedObservable.Subscribe(_ => Show()).AddTo(this);
        Show();
        OpenSelection();
    }

    void Show()
    {
        if (Unit is not { } unit)
            return;
        // Level 1 counts as reachable even when the limit break level is 0.
        var limit = Math.Max(1, unit.GetCurrentLimitBreakLevel());
        // The row of the current level holds the points for the step to the next one. Without such
        // a row, 0 is shown.
        var needed = _perkGrantMasterModel.PerkLevelMasters.FirstOrDefault(row => row.Level == unit.PerkLevel)?.RequiredPoint ?? 0;
        _view.ShowLevel(unit, limit, needed, ExpItem);
        _view.SetButtons(
            unit.PerkLevel < limit && ExpItem.Quantity > 0,
            Levels.Any(static level => level.State == LevelState.Confirmed),
            Levels.Any(static level => level.State == LevelState.Grantable)
        );
        _view.ClearRows();
        // There is a row for each special ability of the unit, counted from 1, even where the
        // party data has no entry for that level.
        for (var level = 1; level <= unit.UnitSpecialAbilityMasters.Count; level++)
        {
            var row = Levels.FirstOrDefault(row => row.Level == level);
            // Only an entry with a code that is not empty has a perk to show.
            var perk = row is { PassiveAbilityCode.Length: > 0 } ? _passiveAbilityMasterModel.GetMaster(row.PassiveAbilityCode) : null;
            _view.AddRow(level, perk, State(level, limit, row));
        }
    }

    /// <summary>
    /// A missing entry takes the last case, as does any other state. With a limit of 3, level 4
    /// names the ability level to reach first, and level 2 just the perk level.
    /// </summary>
    static string State(int level, int limit, PerkLevelDTO? row) =>
        row?.State switch
        {
            LevelState.Grantable => "パークを 付与できます",
            LevelState.Selecting => "えらんでいる とちゅうです",
            _ => level > limit ? $"奥義レベル{level}で解放" : $"レベル{level}で解放",
        };

    /// <summary>One call at a time: another tap would be about figures that are old.</summary>
    async Task Call(Func<Task> call)
    {
        // A second call is dropped, not queued.
        if (_isCalling)
            return;
        _isCalling = true;
        try
        {
            await call();
        }
        finally
        {
            // Also runs when the call fails, since the buttons would otherwise stay without effect
            // until the dialog is opened anew.
            _isCalling = false;
        }
    }

    void LevelUp()
    {
        if (Unit is not { } unit)
            return;
        // The level limit is checked before the items, so a unit at its limit gets that message
        // even when there are no items either.
        if (unit.PerkLevel >= unit.GetCurrentLimitBreakLevel())
            Utility.ShowToast("奥義レベルが不足しています", Object.Id);
        else if (ExpItem is not { Quantity: > 0 } item)
            Utility.ShowToast("スピリットが不足しています", Object.Id);
        else
            Call(() => _perkGrantModel.PerkLevelUp(_unitId, item.ItemCode, Math.Min(item.Quantity, NeededItems(unit, item)))).Forget();
    }

    /// <summary>As many as the next level takes.</summary>
    int NeededItems(UnitDTO unit, ItemDTO item)
    {
        var needed = _perkGrantMasterModel.PerkLevelMasters.FirstOrDefault(row => row.Level == unit.PerkLevel)?.RequiredPoint ?? 0;
        var each = Math.Max(1, item.ItemMaster.KindValue);
        // Divides rounding up: with 100 points needed, 30 present and 20 per item, (70 + 19) / 20
        // gives 4. The result is at least 1, even if no points are missing, and LevelUp caps it at
        // the quantity owned. The line above keeps the divisor from being 0.
        return Math.Max(1, (needed - unit.PerkPoint + each - 1) / each);
    }

    void Grant()
    {
        // The lowest level comes first. MinBy gives null when no level is grantable, which leads
        // to the message.
        if (Levels.Where(static level => level.State == LevelState.Grantable).MinBy(static level => level.Level) is not { } next)
        {
            Utility.ShowToast("付与上限に達しています", Object.Id);
            return;
        }
        // OpenSelection is handed over as the callback, so that a fresh draw leads straight to the
        // choice.
        ShowDialog(new PerkTableItemSelectDialogData { UnitId = _unitId, Level = next.Level }, _catalystDialog, OpenSelection);
    }

    /// <summary>What was drawn waits until the player has chosen.</summary>
    void OpenSelection()
    {
        // Does nothing when no draw is open, so it can be called at any time. The unit data cannot
        // be null in the branch below, because Levels would then have been empty.
        if (Levels.Where(static level => level.State == LevelState.Selecting).MinBy(static level => level.Level) is { } drawn)
            ShowDialog(
                new PerkSelectDialogData { PerkGrantUnitData = _perkGrantModel.GetDtoUnitData(_unitId)!, TargetLevel = drawn.Level },
                _selectDialog
            );
    }

    void Reset()
    {
        // True for an empty list as well, so a unit without perk data gets the message and no
        // question.
        if (Levels.All(static level => level.State != LevelState.Confirmed))
            Utility.ShowToast("天啓が付与されていません", Object.Id);
        else
            ShowYesNoMessage("確認", "このユニットの パークを すべて はずします。\nよろしいですか？", () =>
                    Call(() => _perkGrantModel.PerkReset(_unitId)).Forget()
                )
                .Forget();
    }
}

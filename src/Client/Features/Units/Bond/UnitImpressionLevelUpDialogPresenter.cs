/*
 * Shows the levels of a unit's bond and what the next one costs, and starts the level-up, the
 * replay of lines, the bond quest or the search for a material. Refresh rebuilds the view from the
 * current unit and leaves the costs in _costs for the send button. Because the dialog is closed
 * and opened anew on the way, what must survive is kept in the injected models: ReopenStatus says
 * what Initialize resumes. Raised levels go to the server when the player closes the dialog or
 * leaves for the quest.
 */
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.Master;
using Tarvo.Model.UnitList;
using Tarvo.Shared;
using Tarvo.View;
using Reopen = Tarvo.Data.Enum.Scene.UnitImpressionLevelUpDialogEnum.REOPEN_STATUS;

namespace Tarvo.Presenter;

/// <summary>Raises a unit's bond, level by level. It closes for each animation and each other screen, and is opened again.</summary>
public sealed class UnitImpressionLevelUpDialogPresenter : BaseDialogPresenter<UnitImpressionLevelUpDialogView>
{
    [Inject]
    readonly UnitImpressionLevelUpDialogModel _model;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly Purse _purse;

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly BondSerifListViewDialogModel _bondSerifListViewDialogModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _useItemCheckRarityDialogModel;

    [Inject]
    readonly BondQuests _bondQuests;

    [Inject]
    readonly WhereToGet _whereToGet;

    readonly ContentListViewModel _levelListModel = new(ObjectTemplate.Of<UnitBondStatusCellPresenter>());
    /// <summary>
    /// Icons by item code. They are hidden and shown again rather than made anew at each refresh.
    /// </summary>
    readonly Dictionary<string, MaterialSlotView> _requiredItemIcons = [];
    UnitDTO _selectedUnit = new();
    Cost[] _costs = [];
    bool _isClosedByPlayer;

    public override void Initialize(DialogData? data)
    {
        _selectedUnit = _model.SelectedUnit ?? throw new InvalidOperationException("The bond dialog has no unit.");
        _view.Initialize(_selectedUnit.UnitMaster);
        _view.LevelList.Initialize(_levelListModel);
        Refresh();
        // Changes that arrive while a level-up is running are skipped.
        _unitModel
            .ServerChangedObservable.Merge(_sceneModel.ReverseLookUpCloseCommand)
            .Where(_ => !_sceneModel.NowEnhancing)
            .Subscribe(_ => Refresh())
            .AddTo(this);
        _view.SendButtonObservable.Subscribe(_ => OnClickSendButton());
        _view.SendButtonWhenNotInteractableObservable.Subscribe(_ => Utility.ShowToast(GrowthTexts.Shortage, Object.Id));
        _view.ImpressionDetailButtonObservable.Subscribe(_ => ShowBondSerifList());
        _view.CloseButtonObservable.Subscribe(_ => OnClickCloseButton());
        if (_model.ReopenStatus == Reopen.REVERSE_LOOKUP)
            SetReverseLookupSettings();
        else if (_model.ReopenStatus == Reopen.WITH_REPLAY_OR_QUEST)
            ShowBondSerifList();
        // Comes last, because SetReverseLookupSettings has just set the status again. It counts
        // for one opening only.
        _model.UpdateReopenStatus(Reopen.NONE);
    }

    /// <summary>Sends the new levels to the server when the player closes the dialog. It closes whatever the server answers.</summary>
    public override async Task<ButtonMode> WaitButton()
    {
        await base.WaitButton();
        // Stays false when the dialog closes for an animation or another screen; the levels then
        // aren't sent from here.
        if (_isClosedByPlayer)
            await _sceneModel.TrySendEnhancement();
        return ButtonMode.CLOSE;
    }

    void OnClickCloseButton()
    {
        ForgetWayBack();
        _isClosedByPlayer = true;
        Close();
    }

    void Close() => Answer(ButtonMode.CLOSE);

    void ForgetWayBack()
    {
        _sceneModel.ResetFirstSelectUnit();
        _sceneModel.ResetBondOpenDirectionSetting();
        _sceneModel.ResetShowUnitImpressionLevelUpDialog();
    }

    /// <summary>
    /// The actions refer to this dialog, so the shared model must not keep them.
    /// </summary>
    protected override void OnDestroyed() => _reverseLookupDialogModel?.SetCommandActions(null, null, null);

    // --- the next level

    void Refresh()
    {
        var unit = _selectedUnit = _unitModel.GetUnitByCode(_selectedUnit.UnitCode) ?? _selectedUnit;
        var level = Math.Max(0, unit.BondLevel);
        _levelListModel.SetData([.. unit.BondStatusMasterDic.Values.OrderBy(static row => row.Level).Select(RowOf)]);
        _view.LevelList.UpdateItemData();
        // Starts the list a little above the current level: level 5 gives 3, and levels 0 to 2
        // give 0.
        _view.LevelList.MoveAt(Math.Max(0, level - 2));
        _view.UpdateImpressionLevel(level, unit.IsBondMax);
        if (!unit.IsBondMax)
            UpdateRequiredItems(unit);
    }

    void UpdateRequiredItems(UnitDTO unit)
    {
        // Requirements are listed under the level the unit has now, so at level 3 this finds the
        // price of level 4.
        _costs = [.. Cost.Of(unit.BondLevelRequiredMasterDic.GetValueOrDefault(unit.BondLevel), _itemModel).Select(WithGems)];
        var byCurrency = _costs.ToLookup(static cost => cost.Item.ItemMaster.IsSealReinforceCurrency);
        // The cast makes a missing currency come out as null.
        _view.UpdateCurrencyView(byCurrency[true].Cast<Cost?>().FirstOrDefault());
        foreach (var icon in _requiredItemIcons.Values)
            icon.Hidden();
        foreach (var cost in byCurrency[false])
        {
            if (!_requiredItemIcons.TryGetValue(cost.Item.ItemCode, out var icon))
                _requiredItemIcons[cost.Item.ItemCode] = icon = _view.CreateItemIcon();
            icon.Show(cost, tapped => ShowWhereToGet(tapped).Forget());
        }
        // All is true for an empty array, so the length is checked too: a level without costs
        // can't be bought.
        _view.SetSendButtonInteractable(_costs.Length > 0 && _costs.All(static cost => cost.IsOwned));
    }

    /// <summary>
    /// Reads _selectedUnit, which Refresh has to set before it builds the rows. At level 3 the row
    /// of level 3 is open and that of level 4 locked.
    /// </summary>
    UnitBondListViewContentData RowOf(BondStatusMaster status) =>
        new()
        {
            BondStatusMaster = status,
            PassiveAbilityMaster =
                status.Kind == StatusType.BOND_STATUS.Passive ? _passiveAbilityMasterModel.GetMaster(status.kindCode) : null,
            IsLock = _selectedUnit.BondLevel < status.Level,
        };

    /// <summary>Takes the quantity from the purse, since gems aren't among the items.</summary>
    Cost WithGems(Cost cost) => cost with { Item = _purse.RecordOf(cost.Item.ItemMaster) };

    void OnClickSendButton()
    {
        _useItemCheckRarityDialogModel.SetMasterData([.. _costs.Select(static cost => cost.Item.ItemMaster)]);
        ShowModelDialog(_useItemCheckRarityDialogModel, admitCallBack: () =>
        {
            // Keeps a second confirmation from raising the bond again during a level-up.
            if (_sceneModel.NowEnhancing)
                return;
            // The level has to rise before the animation starts, since its presenter reads the
            // unit's level when the signal arrives.
            _sceneModel.CallEnhancement(SceneModel.ENHANCEMENT_KIND.BondUp, 1, false);
            _sceneModel.StartImpressionUpDirection();
            Close();
        });
    }

    // --- where to get a material

    async Task ShowWhereToGet(Cost cost)
    {
        if (await _whereToGet.Prepare(cost, Gone) is not { } dialog)
            return;
        // Set up once the dialog is known to open; a null from Prepare leaves the status as it
        // was.
        SetReverseLookupSettings();
        ShowModelDialog(dialog, callBack: () =>
        {
            _sceneModel.OnNextReverseLookUpDialog();
            dialog.SetCommandActions(null, null, null);
        });
    }

    /// <summary>Hides this dialog while the other one is open, and opens it again when the player returns from another screen.</summary>
    void SetReverseLookupSettings()
    {
        _sceneModel.SetShowUnitImpressionLevelUpDialog(true);
        _model.UpdateReopenStatus(Reopen.REVERSE_LOOKUP);
        _reverseLookupDialogModel.SetCommandActions(Close, () => _view.HideAnimation().Forget(), ShowAgain);
    }

    void ShowAgain()
    {
        _view.InitShowAnimation();
        _view.ShowAnimation();
    }

    // --- the lines and the quest

    void ShowBondSerifList()
    {
        _bondSerifListViewDialogModel.SetData(
            _bondQuests.Of(_selectedUnit)?.Master,
            _selectedUnit,
            OnClickBondQuestButton,
            OnClickReplaySerifButton
        );
        ShowModelDialog(_bondSerifListViewDialogModel);
    }

    void OnClickReplaySerifButton(int level)
    {
        // Locked lines can be tapped too, and only say which level they need.
        if (_selectedUnit.BondLevel < level)
        {
            Utility.ShowToast($"絆Lv{level}で解放されます", Object.Id);
            return;
        }
        _sceneModel.StartImpressionUpWithLevelDirection(level);
        CloseWithLines();
    }

    void OnClickBondQuestButton()
    {
        // A unit without a quest has an empty title, and its button does nothing.
        if (_bondQuests.Of(_selectedUnit) is not { } quest)
            return;
        // Wherever the quest's dialog leads, the player returns here.
        _sceneModel.SetFirstSelectUnit(_selectedUnit, showReverseLookUpDialog: false);
        _sceneModel.SetShowUnitImpressionLevelUpDialog(true);
        ShowModelDialog(_bondQuests.DetailDialogOf(quest), () => StartBattle(quest).Forget(), ForgetWayBack);
    }

    async Task StartBattle(BondQuests.Quest quest)
    {
        // The quest starts only after raised levels have been sent. If that fails, this dialog
        // stays open and only the list of lines closes.
        if (!await _sceneModel.TrySendEnhancement())
        {
            ForgetWayBack();
            // The list may contain lines of levels that have been undone.
            _bondSerifListViewDialogModel.OnNextClose();
            return;
        }
        CloseWithLines();
        _bondQuests.Start(quest, _sceneManager);
    }

    /// <summary>Closes both dialogs. They are opened again afterwards.</summary>
    void CloseWithLines()
    {
        // Set before closing, so that the next opening shows the lines again. _isClosedByPlayer
        // stays false, so WaitButton sends nothing.
        _model.UpdateReopenStatus(Reopen.WITH_REPLAY_OR_QUEST);
        _bondSerifListViewDialogModel.OnNextClose();
        Close();
    }
}

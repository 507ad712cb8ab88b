namespace Tarvo.Model.UnitList;

/// <summary>
/// The state that the components of the unit screen share: the open menu, and growth that hasn't been sent to the server. Steps are applied
/// here at once and sent together, as the state that the unit has reached. This outlives the screen, which therefore reopens as it was.
/// </summary>
public sealed partial class SceneModel : BaseModel
{
    public enum ENHANCEMENT_KIND
    {
        LevelUp = 0,
        AttainmentUp = 1,
        EquipmentLevelUp = 2,
        EvolutionUp = 3,
        ActiveAbilityLevelUp = 4,
        BondUp = 5,
    }

    [Inject]
    readonly UnitListModel _unitListModel;

    [Inject]
    readonly UnitModel _unitModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly PlayerConfigModel _playerConfigModel;

    readonly ReactiveProperty<MenuKind.MENU> _selectedMenuKind = new(MenuKind.MENU.Evolution);
    readonly ReactiveProperty<bool> _nowEnhancing = new(false);
    readonly ReactiveList<IReadOnlyList<string>> _enhancementDiffCollection = new();
    readonly Signal _reverseLookupCloseCommand = new();
    MenuKind.MENU _firstSelectMenuKind = MenuKind.MENU.Evolution;
    IDisposable? _selection;
    string _selectUnitCode = "";
    bool _isUseItemBox;

    public bool IsInitialized { get; private set; }
    public UnitDTO? SelectedUnit => _unitListModel.SelectedUnit;
    public Observable<UnitDTO?> SelectedUnitObservable => _unitListModel.SelectedUnitObservable;
    public MenuKind.MENU SelectedMenuKind => _selectedMenuKind.Value;
    public Observable<MenuKind.MENU> SelectedMenuKindObservable => _selectedMenuKind;

    /// <summary>Whether a step and its animation are in progress. The screen ignores taps meanwhile.</summary>
    public bool NowEnhancing => _nowEnhancing.Value;
    public Observable<bool> NowEnhancingObservable => _nowEnhancing;

    /// <summary>The changes from each step, as short texts. The view that shows a list removes it.</summary>
    public Observable<ListAdd<IReadOnlyList<string>>> OnEnhancementDiffCollectionObservable => _enhancementDiffCollection.Added;
    public Observable<Unit> ReverseLookUpCloseCommand => _reverseLookupCloseCommand;

    /// <summary>The unit to select when the player enters the screen.</summary>
    public UnitDTO? FirstSelectUnit { get; private set; }

    /// <summary>The unit whose growth hasn't been sent yet.</summary>
    public UnitDTO? EnhancementUnit { get; private set; }

    /// <summary>Whether the player returns from a place where an item can be obtained.</summary>
    public bool ShowReverseLookUpDialog { get; private set; }

    /// <summary>The number of steps that the open menu takes at once.</summary>
    public int CurrentAddLevel { get; private set; } = 1;

    /// <summary>The scroll position of a boost's materials when the player left to obtain one.</summary>
    public float RequiredScrollNormalizedPosition { get; private set; }

    // --- entering

    public void Initialize()
    {
        var isBackFromLookup = _unitListModel.FirstSelectUnit is not null && ShowReverseLookUpDialog;
        if (!isBackFromLookup && _selectUnitCode != _unitListModel.FirstSelectUnit?.UnitCode)
            ResetShowUnitImpressionLevelUpDialog();
        SetMenuKind(isBackFromLookup ? _firstSelectMenuKind : MenuKind.MENU.Evolution);
        _selection?.Dispose();
        _selection = SelectedUnitObservable.Subscribe(SetSelectUnit);
        if (!ShowReverseLookUpDialog)
            ResetChoice();
        // The last visit may have ended during an animation.
        _nowEnhancing.Value = _playingAttainmentUpAnimation.Value = IsBondOpenDirection = false;
        EnhancementUnit = null;
        IsInitialized = true;
    }

    /// <summary>Called when the player comes from the menu or through a link. Forgets the state of earlier visits.</summary>
    public void Enter()
    {
        ResetInitializedFlag();
        ResetFirstSelectUnitWithFlag();
        ResetBondOpenDirectionSetting();
        SetFirstSelectMenuKind(MenuKind.MENU.Evolution);
    }

    /// <summary>Remembers which unit, menu and dialogs to reopen. The result restores them.</summary>
    public Action Keep()
    {
        var (unit, showsPlaces, showsBond) = (FirstSelectUnit ?? SelectedUnit, ShowReverseLookUpDialog, ShowUnitImpressionLevelUpDialog);
        var (code, menu, level, scroll) = (_selectUnitCode, _firstSelectMenuKind, CurrentAddLevel, RequiredScrollNormalizedPosition);
        return () =>
        {
            (FirstSelectUnit, ShowReverseLookUpDialog, ShowUnitImpressionLevelUpDialog) = (unit, showsPlaces, showsBond);
            (_selectUnitCode, _firstSelectMenuKind, CurrentAddLevel, RequiredScrollNormalizedPosition) = (code, menu, level, scroll);
        };
    }

    public void ResetInitializedFlag()
    {
        _unitListModel.ResetInitializedFlag();
        IsInitialized = false;
    }

    public void Dispose() => _selection?.Dispose();

    public void SetMenuKind(MenuKind.MENU kind)
    {
        if (kind != SelectedMenuKind)
            ResetChoice();
        _selectedMenuKind.Value = kind;
        SetFirstSelectMenuKind(kind);
    }

    /// <summary>The menu to reopen after the player has visited a place where an item can be obtained.</summary>
    public void SetFirstSelectMenuKind(MenuKind.MENU kind) => _firstSelectMenuKind = kind;

    void SetSelectUnit(UnitDTO? unit)
    {
        if (unit is null)
            return;
        if (unit.UnitCode != _selectUnitCode)
            ResetChoice();
        _selectUnitCode = unit.UnitCode;
    }

    void ResetChoice() => (CurrentAddLevel, RequiredScrollNormalizedPosition) = (1, 0);

    /// <param name="unit">Null for the selected one.</param>
    public void SetFirstSelectUnit(UnitDTO? unit, bool showReverseLookUpDialog)
    {
        FirstSelectUnit = unit ?? SelectedUnit;
        SetShowReverseLookUpDialog(showReverseLookUpDialog);
    }

    public void SetShowReverseLookUpDialog(bool flag) => ShowReverseLookUpDialog = flag;

    /// <summary>Redraws everything that shows the unit, even if it is already selected.</summary>
    public void ForceSetUnit(UnitDTO? unit) => _unitListModel.SelectedUnit = unit;

    public void ResetFirstSelectUnit() => FirstSelectUnit = null;

    public void ResetShowReverseLookUpDialog() => ShowReverseLookUpDialog = false;

    public void ResetFirstSelectUnitWithFlag() =>
        (FirstSelectUnit, ShowReverseLookUpDialog, ShowUnitImpressionLevelUpDialog) = (null, false, false);

    public void SetCurrentAddLevel(int addLevel) => CurrentAddLevel = addLevel;

    public void SetRequiredScrollNormalizedPosition(float position) => RequiredScrollNormalizedPosition = position;

    /// <summary>Once item boxes are allowed for unsent growth, they stay allowed.</summary>
    public void SetIsUseItemBox(bool isUseItemBox) => _isUseItemBox |= isUseItemBox;

    public void OnNextReverseLookUpDialog() => _reverseLookupCloseCommand.Send();

    // --- growing

    /// <summary>Applies a step on this device. The caller shows it, then ends it with <see cref="EndEnhancement"/>.</summary>
    public void CallEnhancement(ENHANCEMENT_KIND kind, int addLevel, bool isSpecial)
    {
        if (SelectedUnit is not { } before)
            return;
        _nowEnhancing.Value = true;
        var costs = _unitListModel.Enhancement(StepsOf(kind, addLevel, isSpecial, before));
        if (_isUseItemBox)
            UpdateRequiredItemsWithItemBox(costs);
        else
            UpdateRequiredItems(costs);
        EnhancementUnit = SelectedUnit;
        CurrentAddLevel = 1;
        if (new UnitDiffChecker().GetBaseStatusDiffTexts(SelectedUnit, before) is { Count: > 0 } texts)
            _enhancementDiffCollection.Add(texts);
    }

    public void RemoveEnhancementDiffCollection(IReadOnlyList<string> diffTexts) => _enhancementDiffCollection.Remove(diffTexts);

    /// <param name="requiredItems">The items to deduct, by item code.</param>
    public void UpdateRequiredItems(IReadOnlyDictionary<string, int> requiredItems) => _itemModel.UpdateQuantity(requiredItems);

    /// <summary>Takes missing items from item boxes.</summary>
    public void UpdateRequiredItemsWithItemBox(IReadOnlyDictionary<string, int> requiredItems) =>
        _itemModel.UpdateQuantityWithItemBox(requiredItems);

    /// <summary>Returns the selected unit after the next step of a menu. Null if there is no step, or nothing to show for it.</summary>
    public UnitDTO? GetNextUnit(MenuKind.MENU menu) =>
        SelectedUnit is { } unit && NextStepOf(menu, unit) is { } kind
            ? _unitModel.GetGrownUnit(unit, StepsOf(kind, 1, false, unit))
            : null;

    ENHANCEMENT_KIND? NextStepOf(MenuKind.MENU menu, UnitDTO unit) =>
        menu switch
        {
            MenuKind.MENU.Attainment when unit.AttainmentStatusMasterDic.ContainsKey(unit.AttainmentCount + 1) =>
                ENHANCEMENT_KIND.AttainmentUp,
            MenuKind.MENU.Evolution when unit.EvolutionStatusMasterDic.ContainsKey(unit.EvolutionCount + CurrentAddLevel) =>
                ENHANCEMENT_KIND.EvolutionUp,
            MenuKind.MENU.Equipment when unit.CurrentEquipment is { } gear && gear.Level + 1 < gear.EquipmentStatusMasters.Count =>
                ENHANCEMENT_KIND.EquipmentLevelUp,
            _ => null,
        };

    GrowthSteps StepsOf(ENHANCEMENT_KIND kind, int addLevel, bool isSpecial, UnitDTO unit) =>
        kind switch
        {
            ENHANCEMENT_KIND.LevelUp => new() { Level = addLevel },
            ENHANCEMENT_KIND.AttainmentUp => new() { Attainment = 1, Equipment = GrantsEquipment(unit) ? 1 : 0 },
            ENHANCEMENT_KIND.EquipmentLevelUp => new() { Equipment = 1 },
            ENHANCEMENT_KIND.EvolutionUp => new() { Evolution = CurrentAddLevel },
            ENHANCEMENT_KIND.ActiveAbilityLevelUp => isSpecial ? new() { SpecialAbility = 1 } : new() { Ability = 1 },
            ENHANCEMENT_KIND.BondUp => new() { Bond = addLevel },
            _ => default,
        };

    bool GrantsEquipment(UnitDTO unit) =>
        unit.AttainmentStatusMasterDic.GetValueOrDefault(unit.AttainmentCount + 1) is { } next
        && unit.AttainmentRewardItemMasterDic.TryGetValue(next.Code, out var rewards)
        && rewards.Any(reward => _itemModel.GetItemByCode(reward.ItemCode)?.ItemMaster.IsEquipment == true);

    public void EndEnhancement() => _nowEnhancing.Value = false;

    /// <summary>
    /// Sends the unit's growth, if there is any. If the server refuses, unit and items are reset, so that nothing is left to send. If there
    /// is no response, the same growth is sent again next time.
    /// </summary>
    public async Task CallEnhancementAPI(bool cancelAutoHideLoadingFlag, bool totalPowerSyncFlag)
    {
        if (EnhancementUnit is not { } sent)
            return;
        try
        {
            _itemModel.UpdateItems(
                await _unitListModel.CallEnhancementAPI(sent, cancelAutoHideLoadingFlag, totalPowerSyncFlag, _isUseItemBox)
            );
            Forget();
        }
        catch (Exception error) when (error is not ConnectionErrorException { IsUnanswered: true })
        {
            Forget();
            // This has also reverted any growth since then.
            EnhancementUnit = null;
            _unitListModel.UpdateFilteredUnits(true);
            throw;
        }

        void Forget()
        {
            // The player may have taken another step while this one was being sent.
            if (EnhancementUnit == sent)
                EnhancementUnit = null;
            _isUseItemBox = _playerConfigModel.IsAutoUseItemBox;
        }
    }

    /// <summary>Like <see cref="CallEnhancementAPI"/>, for callers that only need the result. The player is told of a refusal.</summary>
    /// <returns>Whether the server has everything that the screen shows.</returns>
    public async Task<bool> TrySendEnhancement(bool totalPowerSyncFlag = false)
    {
        try
        {
            await CallEnhancementAPI(false, totalPowerSyncFlag);
            return true;
        }
        catch (ConnectionErrorException)
        {
            return false;
        }
    }

    public Task UpdateFavorite() => _unitListModel.UpdateFavorite();
}

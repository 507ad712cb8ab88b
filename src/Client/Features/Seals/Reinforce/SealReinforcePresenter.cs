/*
 * Drives the panel for one seal: it draws the seal and its costs, and runs level-ups and limit
 * breaks through SceneModel. Each enable subscribes to the view and the models, then waits for
 * SceneModel before it follows the selection. Selections and updated seals lead to Show, while
 * item changes lead to ShowCosts. A limit break passes the cost check, the confirmation dialog and
 * the rarity check before it is paid; a level-up needs no dialog.
 */
using Tarvo.Model;
using Tarvo.Model.Dialog;
using Tarvo.Model.SealReinforce;
using Tarvo.Shared;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>Shows the selected seal, and pays for its levels and limit breaks.</summary>
public sealed class SealReinforcePresenter : BasePresenter
{
    const string Shortage = "アイテムが不足しています";

    [Inject]
    readonly LimitBreakConfirmDialogModel _limitBreakConfirmDialogModel;

    [Inject]
    readonly RewardDialogModel _stampRewardDialogModel;

    [Inject]
    readonly CollectionBookModel _collectionBookModel;

    [Inject]
    readonly SceneModel _sceneModel;

    [Inject]
    readonly ItemModel _itemModel;

    [Inject]
    readonly SealModel _sealModel;

    [Inject]
    readonly SealListModel _sealListModel;

    [Inject]
    readonly AbilityDetailDialogModel _abilityDetailDialogModel;

    [Inject]
    readonly LinkEffectListDialogModel _linkEffectListModel;

    [Inject]
    readonly ReverseLookupDialogModel _reverseLookupDialogModel;

    [Inject]
    readonly UseItemCheckRarityDialogModel _useItemCheckRarityDialogModel;

    readonly SealIconPresenter _sealIcon = new();
    readonly SealReinforceView _view;
    readonly AnimatorPresenter _animatorPresenter;
    /// <summary>
    /// The seal on display. It can differ from SceneModel.SelectedSeal, because OnChangeSeal
    /// ignores an empty selection and leaves the old seal in place.
    /// </summary>
    SealDTO? _currentSeal;

    public SealReinforcePresenter()
    {
        _view = new SealReinforceView(_sealIcon);
        _view.Object.Add(this);
        // The animator belongs to the view, so the view has to be built first.
        _animatorPresenter = new(_view.LimitBreakAnimator);
    }

    protected override void OnEnabled()
    {
        _view.OnClickDetail.Subscribe(_ => OpenAbilityDetail()).WhileEnabled(this);
        _view.OnClickLimitBreak.Subscribe(_ => CheckLimitBreak()).WhileEnabled(this);
        _view.OnClickReinforce.Subscribe(_ => CheckLevelUp()).WhileEnabled(this);
        // This path skips CheckLevelUp and its shortage message; LevelUp stops if the model
        // reports failure.
        _view.OnClickReinforceSequence.Subscribe(_ => LevelUp().Forget()).WhileEnabled(this);
        _view.OnToggledFavorite.FirstOfEach(.3f).Subscribe(_ => _sceneModel.UpdateFavorite().Forget()).WhileEnabled(this);
        _view.OnClickWhereToGetButton.FirstOfEach(.5f).Subscribe(_ => OnClickWhereToGet()).WhileEnabled(this);
        _view.OnClickLinkEffectButton.Subscribe(_ => OpenLinkEffects()).WhileEnabled(this);
        _view.OnClickCollectionButton.Subscribe(_ => OpenCollectionBonus()).WhileEnabled(this);
        // Changed seals go into the list model first; its own update command then redraws the
        // panel.
        _sealModel.UpdateSealObservable.Subscribe(_sceneModel.UpdateSeals).WhileEnabled(this);
        _sealListModel.UpdateSealsCommand.Subscribe(OnUpdateSeals).WhileEnabled(this);
        Initialize().Forget();
    }

    async Task Initialize()
    {
        // The subscriptions below read state that SceneModel.Initialize sets up, so they wait for
        // it.
        await Wait.Until(() => _sceneModel.IsInitialized, Gone);
        _sealIcon.Initialize(isShowDetailDialog: false, isCreateReflectionMask: true, enableButton: false);
        _sceneModel.SelectedSealObservable.Subscribe(OnChangeSeal).WhileEnabled(this);
        _sceneModel.FilteredSealsObservable.Subscribe(_ => Show(_currentSeal)).WhileEnabled(this);
        _sceneModel.RewardStampAddObservable.Subscribe(OnAddReward).WhileEnabled(this);
        // Album rewards and skipped quests can bring items while the panel is open.
        _itemModel.ServerChangedObservable.Subscribe(_ => ShowCosts()).WhileEnabled(this);
        if (_sceneModel.FirstSelectSeal is not { } seal)
            return;
        // Forgotten before the places open, so that the next enable does not open them again. The
        // local seal keeps the value.
        _sceneModel.ResetDefaultSettingSeals();
        await OpenPlaces(seal);
    }

    // --- what the panel shows

    void OnChangeSeal(SealDTO? seal)
    {
        // A seal equal to the one shown is skipped, which avoids restarting its icon animation.
        if (seal is not { SealCode.Length: > 0 } || seal == _currentSeal)
            return;
        Show(seal);
    }

    void OnUpdateSeals(IReadOnlyList<SealDTO> seals)
    {
        // Matches by code, and redraws only if the seal on display is among the changed ones.
        if (seals.FirstOrDefault(seal => seal.SealCode == _currentSeal?.SealCode) is { } changed)
            Show(changed);
    }

    /// <summary>
    /// Null clears the current seal but leaves the last drawing on the panel.
    /// </summary>
    void Show(SealDTO? seal)
    {
        _currentSeal = seal;
        if (seal is null)
            return;
        _view.Initialize(seal, LimitBreakItem(seal), LevelUpItem(seal));
        _sealIcon.ForceSetData(seal, false, false, true);
        _sealIcon.SetEnableButton(false);
        _sealIcon.StartAnimation();
    }

    /// <summary>
    /// Redraws only the cost parts, so the icon and its animation are left alone.
    /// </summary>
    void ShowCosts()
    {
        if (_currentSeal is not { } seal)
            return;
        _view.SetupReinforceView(seal, LevelUpItem(seal));
        _view.SetupLimitBreakView(seal, LimitBreakItem(seal));
    }

    ItemDTO? LevelUpItem(SealDTO seal) => _itemModel.GetItemByCode(seal.NextItemLevelStatus?.ItemCode);

    /// <summary>
    /// Besides finding the item, this sets what the rarity check dialog will examine, or an empty
    /// list if there is no item. LimitBreak relies on that, so even calls made for display matter.
    /// </summary>
    ItemDTO? LimitBreakItem(SealDTO seal)
    {
        var item = seal.NextItemLimitBreak is { } needed ? _itemModel.GetItemByCode(needed.ItemCode) : null;
        _useItemCheckRarityDialogModel.SetMasterData(item is null ? [] : [item.ItemMaster]);
        return item;
    }

    // --- levels

    void CheckLevelUp()
    {
        if (_sceneModel.SelectedSeal is not { NextItemLevelStatus: { } needed } seal)
            return;
        // An item the player lacks counts as 0, so a cost of 3 gives 0 < 3 and the shortage
        // message.
        if ((LevelUpItem(seal)?.Quantity ?? 0) < needed.ItemAmount)
            ShowShortage();
        else
            LevelUp().Forget();
    }

    async Task LevelUp()
    {
        // Guards the button until the animation ends, so that taps cannot start overlapping
        // level-ups. The finally block lifts the guard after a failure too.
        _view.SetReinforceButtonTapGuard(true);
        try
        {
            if (!await _sceneModel.LevelUpSeal(1) || IsGone)
                return;
            _view.PlayLevelUpAnimation();
            await _view.WaitLevelUpAnimation();
        }
        finally
        {
            // The panel can disappear during the awaits, and then its view must be left alone.
            if (!IsGone)
                _view.SetReinforceButtonTapGuard(false);
        }
        // Reached only after a successful level-up, once its animation has finished.
        ShowCosts();
    }

    void ShowShortage() => Utility.ShowToast(Shortage, Object.Id, .5f);

    void OnAddReward(StampDTO stamp)
    {
        ShowDialog(new SealReinforceRewardDialogData { Stamp = stamp }, _stampRewardDialogModel.SealReinforceRewardDialogPrefab);
        // The dialog data holds the stamp, so it can leave the list now. SceneModel may still be
        // announcing others, but it loops over the level-up result and not over this list.
        _sceneModel.RemoveStampReward(stamp);
    }

    // --- limit breaks

    void CheckLimitBreak()
    {
        if (_sceneModel.SelectedSeal is not { NextItemLimitBreak: { } needed } seal)
            return;
        var owned = LimitBreakItem(seal)?.Quantity ?? 0;
        // Owning exactly the needed amount is enough: 2 owned for a cost of 2 passes.
        if (owned < needed.ItemAmount)
        {
            ShowShortage();
            return;
        }
        // Nothing is paid yet; LimitBreak runs only when the dialog calls back.
        ShowDialog(
            new SealReinforceLimitBreakConfirmDialogData
            {
                TargetSeal = seal,
                LimitBreakCount = 1,
                PlayerMasterSealCount = owned,
            },
            _limitBreakConfirmDialogModel.DialogPrefab,
            () => LimitBreak().Forget()
        );
    }

    async Task LimitBreak()
    {
        // Turns the dialog's two callbacks into one awaitable answer. TrySetResult keeps the first
        // if both run, and WaitAsync cancels the wait once this presenter is gone.
        var isAdmitted = new TaskCompletionSource<bool>();
        ShowModelDialog(_useItemCheckRarityDialogModel, () => isAdmitted.TrySetResult(true), () => isAdmitted.TrySetResult(false));
        if (!await isAdmitted.Task.WaitAsync(Gone) || !await _sceneModel.LimitBreakSeal(1))
            return;
        // The seal is read again after the awaits. Its extra count picks the animation: 0 is a
        // normal break, 1 the change to extra, and other counts a further extra one.
        if (!IsGone && _sceneModel.SelectedSeal is { } seal)
            _animatorPresenter.PlayAnimation(
                seal.GetExLimitBreakCount() switch
                {
                    0 => LimitBreakDirectionView.NormalLimitBreak,
                    1 => LimitBreakDirectionView.NormalToEXLimitBreak,
                    _ => LimitBreakDirectionView.EXLimitBreak,
                }
            );
    }

    // --- more about the seal

    void OpenAbilityDetail()
    {
        if (_sceneModel.SelectedSeal is { SealAbilityMasters.Count: > 0 } seal)
            ShowModelDialog(_abilityDetailDialogModel.ForSealAbility(seal));
    }

    void OpenCollectionBonus() =>
        ShowDialog(
            new CollectionBonusDialogData
            {
                CollectionBook = _collectionBookModel.Collection,
                CollectionMissions = _collectionBookModel.CollectionMissions,
            },
            SharedDialogs.CollectionBonus
        );

    void OpenLinkEffects()
    {
        if (_sceneModel.SelectedSeal is not { } seal)
            return;
        // The dialog gets empty data, so the seal has to be in the model before it opens.
        _linkEffectListModel.Initialize(seal);
        ShowDialog(new(), SharedDialogs.LinkEffectList);
    }

    void OnClickWhereToGet()
    {
        if (_currentSeal is { } seal)
            OpenPlaces(seal).Forget();
    }

    /// <summary>Shows where to get a seal. If the player goes there, the seal and its places are open again afterwards.</summary>
    async Task OpenPlaces(SealDTO seal)
    {
        await _reverseLookupDialogModel.Initialize(seal.SealMaster, isSealReinforce: true);
        // SetFirstSeal(null) remembers the seal selected in the list, not the argument of this
        // method.
        _reverseLookupDialogModel.SetCommandActions(
            () => _sceneModel.SetFirstSeal(null),
            null,
            () => _sceneModel.ForceSetSeal(_sceneModel.SelectedSeal)
        );
        // The callback clears the actions, so the injected model does not keep calling into this
        // screen.
        ShowModelDialog(_reverseLookupDialogModel, callBack: () => _reverseLookupDialogModel.SetCommandActions(null, null, null));
    }
}

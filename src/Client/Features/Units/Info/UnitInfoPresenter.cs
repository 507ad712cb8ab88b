/*
 * Fills the unit info view whenever the selection changes, and decides what a click on the bond or
 * perk button opens. Requests that outlive the screen, such as the first unit or a pending bond
 * animation, are kept in the scene model, which is read and reset here. The bond has three ways
 * in: a click, the animation after the bond quest, and a return from the bond dialog. They meet in
 * ShowBondLevelUpDialog. While IsBondOpenDirection is set, the bond button is left to the running
 * animation.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Shared;
using Tarvo.View.UnitList;

namespace Tarvo.Presenter.UnitList;

/// <summary>Shows the selected unit, and leads to its perks and its bond: first to the quest that opens it, later to its dialog.</summary>
public sealed class UnitInfoPresenter : UnitScreenPresenter
{
    static readonly ObjectTemplate _perkListDialog = ObjectTemplate.Of<PerkListViewDialogPresenter>();

    [Inject]
    readonly PassiveAbilityMasterModel _passiveAbilityMasterModel;

    [Inject]
    readonly UnitImpressionLevelUpDialogModel _impressionLevelUpDialogModel;

    [Inject]
    readonly BondQuests _bondQuests;

    readonly UnitInfoView _view = new();
    readonly AnimatorPresenter _unitInfoAnimatorPresenter;

    public UnitInfoPresenter()
    {
        _view.Object.Add(this);
        _unitInfoAnimatorPresenter = new(_view.UnitInfoAnimator);
    }

    /// <summary>The icons and buttons over the window with the figure.</summary>
    public SceneObject Signs => _view.Signs;

    protected override void Initialize()
    {
        SelectedUnits.Subscribe(OnChangeSelectedUnit).AddTo(this);
        _sceneModel.EndImpressionUpDirectionObservable.Subscribe(_ => OnEndImpressionLevelUpDirection()).AddTo(this);
        _view.BondButtonObservable.Subscribe(_ => OnClickImpressionButton());
        _view.PerkButtonObservable.Subscribe(_ => OnClickPerkButton());
        // Read before the resets below, which would otherwise discard the request to show the
        // dialog again.
        var wasInBondDialog = _sceneModel.ShowUnitImpressionLevelUpDialog;
        _sceneModel.ResetFirstSelectUnit();
        _sceneModel.ResetShowUnitImpressionLevelUpDialog();
        // If the subscription above has already started the heart animation, IsBondOpenDirection
        // is true by now. That animation opens the dialog itself when it ends, so it must not open
        // here too.
        if (wasInBondDialog && !_sceneModel.IsBondOpenDirection)
            ShowBondLevelUpDialog(reopenStatusReset: false);
    }

    void OnChangeSelectedUnit(UnitDTO unit)
    {
        SetStatusProcess(unit);
        _view.AttributeIcons.SetImages(unit.UnitMaster);
        SetPassiveAbility(unit);
        SetLeaderAbility(unit);
        SetBondButton(unit);
        _view.SetPerk(unit);
    }

    void SetStatusProcess(UnitDTO unit)
    {
        // Zip stops at the shorter sequence, so the number of items in the view limits how many
        // status types appear.
        foreach (var (type, item) in StatusType.GetOtherTypes().Zip(_view.StatusItems))
            item.SetStatus(type, unit, 0, isDetail: true);
    }

    /// <summary>Shows the abilities of later stars too.</summary>
    void SetPassiveAbility(UnitDTO unit)
    {
        // Only the steps that bring a passive ability count, so the rows stay without gaps. With
        // one such step, row 0 shows it, and row 1 finds 1 < 1 false, gets no master and is
        // hidden. A third step would have no row.
        var steps = unit.AttainmentStatusMasterDic.Values.Where(static row => row.PassiveAbilityCodes.Count > 0).ToArray();
        foreach (var (index, row) in _view.PassiveAbilityInfos.Index())
        {
            var master = index < steps.Length ? _passiveAbilityMasterModel.GetMaster(steps[index].PassiveAbilityCodes[0]) : null;
            row.Object.Active = master is not null;
            // An ability counts as unlocked once its code is among the unit's own passive
            // abilities. Otherwise the row shows it locked, with the star count that brings it.
            if (master is not null)
                row.Initialize(master, steps[index].AttainmentCount, isLock: !unit.PassiveAbilityCodes.Contains(master.Code));
        }
    }

    void SetLeaderAbility(UnitDTO unit)
    {
        var master = _passiveAbilityMasterModel.GetMaster(unit.LeaderAbilityCode);
        _view.LeaderAbilityInfo.Object.Active = master is not null;
        if (master is not null)
            _view.LeaderAbilityInfo.Initialize(master, master.Leader);
    }

    void OnClickPerkButton()
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        // The callback keeps the unit of this click, so a selection that changes while the dialog
        // is open has no influence on it.
        var data = new PerkListDialogData
        {
            PerkAbilityCodes = unit.PerkPassiveAbilityCodes,
            OnClickPerkTransitionButtonCallback = () => _sceneModel.SetFirstSelectUnit(unit, showReverseLookUpDialog: false),
        };
        ShowDialog(data, _perkListDialog);
    }

    // --- the bond

    void SetBondButton(UnitDTO unit)
    {
        // A selection event during the animation must neither show the heart open too early nor
        // start the animation a second time.
        if (_sceneModel.IsBondOpenDirection)
            return;
        _view.SetBond(unit);
        // Needs a pending request, a bond quest for this unit, and that quest being the target.
        // Selecting another unit therefore doesn't use up the request.
        if (
            _sceneModel.PlayBondOpenDirection
            && _bondQuests.Of(unit) is { } quest
            && _sceneModel.TargetBondQuest?.QuestCode == quest.Master.Code
        )
            PlayOpenBondDirection().Forget();
    }

    /// <summary>Called when the player returns from the first clear of the unit's bond quest.</summary>
    async Task PlayOpenBondDirection()
    {
        // Released only when the method ends, so the hold also covers the call that opens the
        // dialog.
        using var hold = HoldScreen();
        try
        {
            // Set before the first await, so that the caller already sees it when this method
            // returns its task.
            _sceneModel.SetIsBondOpenDirection(true);
            // SetBond has just drawn the heart by the bond level, which may be open already. It
            // has to start closed for the animation to open it.
            _view.SetObjectForOpenBondDirection();
            await Wait.While(() => Mirel.MVRP.SceneLoadingManager.IsLoading || _sceneManager.IsLoading, Gone);
            _view.PlayBondReleaseSE();
            // Must come before ShowOpenBondDirection, which stops waiting as soon as the animator
            // is in any other state.
            _unitInfoAnimatorPresenter.PlayAnimation(UnitInfoView.OpenBond);
            await _view.ShowOpenBondDirection();
            // The previous call returns when the heart opens, in the middle of the clip. This
            // waits for the rest.
            await Wait.Until(() => _unitInfoAnimatorPresenter.EndState, Gone);
        }
        finally
        {
            // Runs even if a wait is broken off. A flag left set would block SetBondButton from
            // then on. The dialog is opened after this block, so it appears only when the
            // animation has run through.
            _sceneModel.ResetBondOpenDirectionSetting();
            _sceneModel.SetIsBondOpenDirection(false);
        }
        ShowBondLevelUpDialog(reopenStatusReset: true);
    }

    void OnClickImpressionButton()
    {
        if (_sceneModel.SelectedUnit is not { } unit || _bondQuests.Of(unit) is not { } quest)
            return;
        // The order matters: a cleared quest leads to the bond dialog, a quest with an unmet
        // condition only shows that condition, and just the remaining case offers the battle.
        if (quest.IsClear)
            ShowBondLevelUpDialog(reopenStatusReset: true);
        else if (_bondQuests.GetReleaseConditionText(quest) is { } condition)
            Utility.ShowToast(condition, Object.Id);
        else
            ShowModelDialog(_bondQuests.DetailDialogOf(quest), admitCallBack: () => OnClickDecideBattle(unit, quest));
    }

    /// <summary>Starts the quest. The screen shows the same unit again afterwards.</summary>
    void OnClickDecideBattle(UnitDTO unit, BondQuests.Quest quest)
    {
        _sceneModel.SetFirstSelectUnit(unit, showReverseLookUpDialog: false);
        _bondQuests.Start(quest, _sceneManager);
    }

    void OnEndImpressionLevelUpDirection()
    {
        ShowBondLevelUpDialog(reopenStatusReset: false);
        // Lifted last, so that taps stay blocked until the dialog has been requested.
        _sceneModel.SetTapGuard(false);
    }

    /// <summary>
    /// Pass true for a fresh opening, by click or after the heart animation, which sets the reopen
    /// status to NONE. Pass false when coming back from the dialog or its level-up animation, which
    /// still need that status.
    /// </summary>
    void ShowBondLevelUpDialog(bool reopenStatusReset)
    {
        if (_sceneModel.SelectedUnit is not { } unit)
            return;
        if (reopenStatusReset)
            _impressionLevelUpDialogModel.UpdateReopenStatus(UnitImpressionLevelUpDialogEnum.REOPEN_STATUS.NONE);
        _impressionLevelUpDialogModel.SetUp(unit);
        ShowModelDialog(_impressionLevelUpDialogModel);
    }
}

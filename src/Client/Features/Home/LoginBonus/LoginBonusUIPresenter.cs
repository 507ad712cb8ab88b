/*
 * Runs the login bonus screen as a chain of steps. CreateLoginBonuses prepares all pictures behind
 * a black cover, then GoOn takes the next bonus from the view's queue, or leaves when the queue is
 * empty. After a bonus is shown, and its reward dialog if there is one, OnShown lets a tap call
 * GoOn again. OrElse wraps the asynchronous steps, so that a failure moves the chain forward.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.View;

namespace Tarvo.Presenter;

/// <summary>
/// Shows today's login bonuses one after the other, then goes home. The player has already received them, so whatever fails here only costs
/// the presentation.
/// </summary>
public sealed class LoginBonusUIPresenter : BasePresenter
{
    [Inject]
    readonly LoginBonusMasterModel _loginBonusMasterModel;

    [Inject]
    readonly LoginBonusRewardItemDialogModel _loginBonusRewardItemDialogModel;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    [Inject]
    readonly SealMasterModel _sealMasterModel;

    [Inject]
    readonly LoginBonusModel _loginBonusModel;

    [Inject]
    readonly LoginMovieMasterModel _loginMovieMasterModel;

    [Inject]
    readonly StoryModel _storyModel;

    readonly LoginBonusUIView _loginBonusUIView = new();
    /// <summary>
    /// Today's reward by bonus code. A bonus without an entry is shown without the dialog.
    /// </summary>
    readonly Dictionary<string, LoginBonusReward> _loginBonusTodayRewardItem = [];
    /// <summary>
    /// True while taps must be ignored: during building, the animation and the dialog.
    /// </summary>
    bool _isTapGuard;

    public LoginBonusUIPresenter() => _loginBonusUIView.Object.Add(this);

    protected override void OnCreated() => Initialize();

    void Initialize()
    {
        _loginBonusUIView.OnPointerUpAsObservable.Subscribe(_ => OnPointerUp()).AddTo(this);
        OrElse(CreateLoginBonuses(), GoOn).Forget();
    }

    async Task CreateLoginBonuses()
    {
        _isTapGuard = true;
        using var hold = HoldLoading();
        _loginBonusUIView.SetActiveBlackModal(true);
        try
        {
            // A repeated code would get a second turn in the queue. The calls start in the order
            // of the list, and each queues its code before it first waits, which fixes the order
            // of showing.
            await Task.WhenAll(_loginBonusModel.LoginBonuses.DistinctBy(static bonus => bonus.LoginBonusCode).Select(CreateLoginBonus));
            // Has to follow the pictures, because creating them fills RewardSealParents.
            await Task.WhenAll(_loginBonusUIView.RewardSealParents.Select(reward => SetSeal(reward.Slot, reward.ItemMaster)));
            // The pictures are switched off at this point, so the search must include inactive
            // objects.
            foreach (var picture in Object.GetAllInChildren<LoginBonusPresenter>(inactive: true))
                picture.SetSEMixerGroup(_loginBonusUIView.MixerGroup);
        }
        finally
        {
            // Lifts the cover after a failure too, or the remaining bonuses would play unseen.
            _loginBonusUIView.SetActiveBlackModal(false);
        }
        GoOn();
    }

    /// <summary>Skips bonuses that the master data doesn't have.</summary>
    Task CreateLoginBonus(LoginBonusDTO bonus)
    {
        if (_loginBonusMasterModel.GetLoginBonusMasterByLoginBonusCode(bonus.LoginBonusCode) is not { } master)
            return Task.CompletedTask;
        var condition =
            master.ConditionCode.Length > 0
                ? _loginBonusMasterModel.GetLoginBonusConditionMasterByLoginBonusConditionCode(master.ConditionCode)
                : null;
        var rewards = new List<LoginBonusReward>();
        foreach (
            var schedule in (_loginBonusMasterModel.GetLoginBonusScheduleMastersByLoginBonusCode(master.Code) ?? []).OrderBy(
                static schedule => schedule.Day
            )
        )
        {
            var reward = _loginBonusMasterModel.GetLoginBonusRewardItemMasterByLoginBonusScheduleCode(schedule.Code);
            if (reward is null || _itemMasterModel.GetMasterByCode(reward.ItemCode) is not { } item)
                break; // slots are filled in order: later days would move up
            rewards.Add(new(item, reward.ItemAmount));
            // The list ends at the first day without a reward or item. If day 3 lacks one, days 1
            // and 2 remain, and a player who received day 3 gets no dialog.
            if (schedule.Day == bonus.PreviousReceiveDay)
                _loginBonusTodayRewardItem[master.Code] = rewards[^1];
        }
        return _loginBonusUIView.CreateLoginBonus(bonus, master, condition, rewards);
    }

    Task SetSeal(SceneObject slot, ItemMaster itemMaster)
    {
        // A card without a seal icon is left as it is.
        if (slot.GetInChildren<SealIconPresenter>(inactive: true) is not { } icon)
            return Task.CompletedTask;
        icon.Initialize(isBlocksRaycasts: false);
        return icon.SetDataAsync(_sealMasterModel.GetSealMaster(itemMaster.KindCode), isUnknown: false);
    }

    void OnPointerUp()
    {
        if (_isTapGuard)
            return;
        // Set before going on, so that a quick second tap can't skip the next bonus.
        _isTapGuard = true;
        _loginBonusUIView.SetActiveTapText(false);
        GoOn();
    }

    /// <summary>
    /// Ends even if every step fails, since the view takes a code off the queue before anything
    /// that can go wrong.
    /// </summary>
    void GoOn()
    {
        if (_loginBonusUIView.LoginBonusCodeQueueCount > 0)
            OrElse(UpdateViewingLoginBonus(), GoOn).Forget();
        else
            Leave();
    }

    async Task UpdateViewingLoginBonus()
    {
        await _loginBonusUIView.UpdateViewingLoginBonus();
        if (!_loginBonusTodayRewardItem.TryGetValue(_loginBonusUIView.CurrentLoginBonusCode, out var reward))
        {
            OnShown();
            return;
        }
        var data = new LoginBonusRewardItemDialogData();
        data.SetItemData(reward.ItemMaster, reward.Amount);
        // Taps stay blocked until the dialog calls back.
        ShowDialog(data, _loginBonusRewardItemDialogModel.DialogPrefab!, callBack: OnShown);
    }

    /// <summary>
    /// Common end of both ways through UpdateViewingLoginBonus, with or without a dialog. It marks
    /// the next card, then shows the hint and accepts taps.
    /// </summary>
    void OnShown()
    {
        _loginBonusUIView.PickUpNextItem();
        _loginBonusUIView.SetActiveTapText(true);
        _isTapGuard = false;
    }

    void Leave()
    {
        // Plays the stories set for after the login bonus, with home as the scene that follows
        // them. If there are none, or loading fails, it goes home directly.
        string[] codes =
        [
            .. _loginMovieMasterModel.GetMasterByKind(LoginMovieMaster.KIND.After).Select(static movie => movie.ScenarioCode),
        ];
        if (codes.Length > 0)
            OrElse(_storyModel.LoadStory(_sceneManager, codes, SceneCodes.Home), GoHome).Forget();
        else
            GoHome();
    }

    void GoHome() => LoadScene(SceneCodes.Home, addHistory: false);

    /// <summary>Goes on even if the step fails, since the screen has no button to leave it.</summary>
    static async Task OrElse(Task step, Action goOn)
    {
        try
        {
            await step;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Exception(error);
            goOn();
        }
    }
}

/*
 * Lets the player claim mission rewards, one mission at a time or a whole category at once. Both
 * click handlers check the battle pass term first, then the stamina limit, then send the request
 * and hand its result to the result presenter, which reloads the list model afterwards. The
 * model's update in turn refills the view. Initialize needs the constructor that takes a view. A
 * subclass with a view of its own uses the protected constructor and reuses the claiming methods.
 */
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>The missions of a category. The player claims their rewards here.</summary>
public class MissionListPresenter : BasePresenter
{
    [Inject]
    protected readonly MissionModel _missionModel;

    [Inject]
    protected readonly MissionListModel _listModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    [Inject]
    readonly BattlePassTerm _battlePassTerm;

    [Inject]
    readonly ItemMasterModel _itemMasterModel;

    protected readonly MissionResultPresenter _resultPresenter = new();
    readonly Signal<MissionDTO> _challenges = new();
    /// <summary>
    /// Null after the protected constructor, so Initialize must not be called on such an instance.
    /// </summary>
    readonly MissionListView? _view;

    protected MissionListPresenter() => Object.Add(_resultPresenter);

    public MissionListPresenter(MissionListView view)
        : this()
    {
        _view = view;
        Object.Put(view);
    }

    /// <summary>Sent when the player wants to go where the mission can be done.</summary>
    public Observable<MissionDTO> ChallengeButtonObservable => _challenges;

    public void Initialize()
    {
        // Claim clicks are throttled because each can send a request. Challenge clicks are just
        // passed on.
        _view!.Fill(cell =>
        {
            cell.CompleteButtonObservable.FirstOfEach(.5f).Subscribe(mission => OnClickCompleteButton(mission).Forget());
            cell.ChallengeButtonObservable.Subscribe(_challenges.Send);
        });
        _view.AllCompleteButtonObservable.FirstOfEach(.5f).Subscribe(_ => OnClickAllCompleteButton().Forget());
        _listModel
            .MissionsObservable.Subscribe(missions =>
                _view.SetMissions(missions, _listModel.CurrentCategoryMaster?.Kind == MissionEnum.CATEGORY_KIND.Seal)
            )
            .AddTo(this);
    }

    // --- claiming rewards

    public async Task OnClickCompleteButton(MissionDTO mission)
    {
        // Passes at once when no battle pass code is set.
        if (!CheckTerm())
            return;
        if (IsOverStamina(mission.MissionRewardItemMasters))
        {
            ShowStaminaOverToast();
            return;
        }
        if (await _missionModel.MissionComplete(mission.MissionCode) is { } result)
            _resultPresenter.ShowAnimations(result, isOverStamina: false, isPanelMission: false);
    }

    public async Task OnClickAllCompleteButton()
    {
        if (!CheckTerm())
            return;
        if (await TakeAll(_listModel.Missions.Where(static mission => mission.Cleared)) is var (result, isOverStamina))
            _resultPresenter.ShowAnimations(result, isOverStamina, isPanelMission: false);
    }

    /// <summary>Claims the open category's rewards, except those that would overfill the stamina. Sends no request if all would.</summary>
    protected async Task<(MissionCompleteResultDTO Result, bool IsOverStamina)?> TakeAll(IEnumerable<MissionDTO> cleared)
    {
        // Each mission is judged alone against the current stamina. A lookup gives an empty group
        // for a missing key, so both groups can be read without a check.
        var isOver = cleared.ToLookup(mission => IsOverStamina(mission.MissionRewardItemMasters));
        if (!isOver[false].Any())
        {
            ShowStaminaOverToast();
            return null;
        }
        if (_listModel.CurrentCategoryMaster is not { } category)
            return null;
        // The request names the category, not the missions. The flag reports whether some rewards
        // were held back for stamina.
        return await _missionModel.MissionCompleteAll(category.Code, isUpdateMission: true) is { } result
            ? (result, isOver[true].Any())
            : null;
    }

    public bool IsOverStamina(IReadOnlyList<MissionRewardItemMaster> rewardItemMasters)
    {
        // Reaching the maximum exactly is allowed: with a maximum of 100 and 90 left, a reward of
        // 10 passes and 11 is over. Missions without stamina rewards pass even when the player is
        // already above the maximum.
        var code = _itemMasterModel.StaminaItemMaster?.Code;
        var stamina = rewardItemMasters.Where(reward => reward.ItemCode == code).Sum(static reward => reward.Amount);
        return stamina > 0 && _missionModel.ApplicationConfig.Config.MaxStamina < _missionModel.PlayerData.Player.Stamina + stamina;
    }

    public void ShowStaminaOverToast() => Utility.ShowToast("スタミナが上限に達しているため報酬を受け取れません", Object.Id);

    // --- passes that end while their missions are open

    /// <summary>Returns false if the pass is over. It then tells the player, and goes home.</summary>
    public bool CheckTerm() =>
        _missionDialogModel.BattlePassCode is not { } code || _battlePassTerm.Check(code, _missionDialogModel.OnClose);
}

using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;
using KIND = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Presenter.Shared;

/// <summary>A board of missions. What is done on it is taken by itself; the bonus of the whole board waits for a tap.</summary>
public sealed class PanelMissionListPresenter : MissionListPresenter
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    readonly PanelMissionListView _panelMissionView;
    readonly PanelMissionItemView[] _missionItems;
    readonly MissionRewardsPresenter[] _missionRewards;
    readonly PanelMissionBonusView _completeItem = new();
    readonly MissionRewardsPresenter _completeRewards = new(MissionListItemView.IconSize);

    public PanelMissionListPresenter(PanelMissionListView view)
    {
        _panelMissionView = view;
        const int count = PanelMissionListView.VERTICAL_ITEM_COUNT * PanelMissionListView.HORIZONTAL_ITEM_COUNT;
        _missionItems = [.. Enumerable.Range(0, count).Select(static _ => new PanelMissionItemView())];
        _missionRewards = [.. _missionItems.Select(static _ => new MissionRewardsPresenter(PanelMissionItemView.IconSize, 1))];
        foreach (var (item, rewards) in _missionItems.Zip(_missionRewards))
            item.PutRewards(rewards);
        _completeItem.PutRewards(_completeRewards);
        view.PutCells(_missionItems.Select(static item => item.Object), _completeItem);
        Object.Put(view);
    }

    /// <summary>The player wants to go where one of the nine is.</summary>
    public Observable<MissionDTO> PanelChallengeObservable =>
        Observable.Merge(_missionItems.Select(static item => item.ChallengeButtonObservable)).FirstOfEach(.1f);

    public void PanelInitialize()
    {
        _completeItem.CompleteButtonObservable.FirstOfEach(.5f).Subscribe(mission => OnClickCompleteBonus(mission).Forget());
        _listModel.MissionsObservable.Subscribe(OnUpdatePanelMissions).AddTo(this);
    }

    MissionPanelMaster? Panel => _missionMasterModel.GetPanelMasterByCategoryCode(_listModel.CurrentCategoryMaster?.Code);

    IEnumerable<MissionDTO> OnBoard => _listModel.Missions.Where(static mission => mission.IsPanel);

    void OnUpdatePanelMissions(IReadOnlyList<MissionDTO> missions)
    {
        if (Panel is not { } panel)
            return;
        _panelMissionView.SetPanelCount(panel.DisplayOrder, _missionMasterModel.GetPanelMastersByGroupCode(panel.GroupCode).Count);
        if (_panelMissionView.SetClosedObject(panel.BeginningAtDateTime, panel.EndAtDateTime))
            return;
        _panelMissionView.SetTimeLimitText(panel.EndAt.Length > 0 ? panel.EndAtDateTime : null);
        var bonus = OnBoard.FirstOrDefault(IsBonus);
        var others = OnBoard.Where(mission => mission != bonus).ToArray();
        _panelMissionView.SetCount(others.Length);
        foreach (var (place, item) in _missionItems.Index())
        {
            item.Object.Active = place < others.Length;
            if (place >= others.Length)
                continue;
            item.UpdateItem(others[place]);
            _missionRewards[place].SetRewards(others[place].MissionRewardItemMasters);
        }
        if (bonus is not null)
            SetBonus(bonus);
    }

    void SetBonus(MissionDTO bonus)
    {
        _completeItem.UpdateItem(bonus);
        _completeRewards.SetRewards(bonus.MissionRewardItemMasters);
    }

    public static bool IsBonus(MissionDTO mission) => mission.MissionMaster?.Kind == KIND.ClearCount;

    public Task SetCompPanelImage() =>
        Panel is { } panel && panel.AssetName.Length > 0 ? _completeItem.SetBGImage(panel.CompBonusAssetName) : Task.CompletedTask;

    /// <summary>Takes everything on the board that is done.</summary>
    public async Task CompleteAll()
    {
        if (
            await TakeAll(OnBoard.Where(static mission => mission is { Cleared: true, Completed: false }))
            is not var (result, isOverStamina)
        )
            return;
        await Celebrate(PanelMissionListView.ClearAnimation, "star");
        _resultPresenter.ShowAnimations(result, isOverStamina, isPanelMission: true);
    }

    async Task OnClickCompleteBonus(MissionDTO mission)
    {
        if (IsOverStamina(mission.MissionRewardItemMasters))
        {
            ShowStaminaOverToast();
            return;
        }
        if (await _missionModel.MissionComplete(mission.MissionCode) is not { } result)
            return;
        if (result.Missions.FirstOrDefault(taken => taken.MissionCode == mission.MissionCode) is { } taken)
            SetBonus(taken);
        await Celebrate(PanelMissionListView.CompleteAnimation, "reward");
        _resultPresenter.ShowAnimations(result, isOverStamina: false, isPanelMission: true);
    }

    /// <summary>Nothing can be touched until the board has come to rest.</summary>
    async Task Celebrate(string animation, string sound)
    {
        using var hold = HoldScreen();
        this.PlaySound(sound).Forget();
        await _panelMissionView.AnimatorPresenter.Run(animation, Gone);
    }
}

using Mirel.Engine;
using R3;
using Tarvo.Data;
using Tarvo.Data.DTO;
using Tarvo.Data.Master;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View.Shared;

namespace Tarvo.Presenter.Shared;

/// <summary>Boards of missions, one after the other: each opens once the bonus of the one before is taken.</summary>
public sealed class PanelMissionListDialogPresenter : BaseDialogPresenter<PanelMissionListDialogView, PanelMissionDialogData>
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly MissionListModel _missionListModel;

    [Inject]
    readonly MissionModel _missionModel;

    readonly PanelMissionListPresenter _listPresenter;
    readonly TransitionPresenter _transitionPresenter = new();

    public PanelMissionListDialogPresenter()
        : this(new PanelMissionListPresenter(new PanelMissionListView())) { }

    PanelMissionListDialogPresenter(PanelMissionListPresenter list)
        : this(new PanelMissionListDialogView(list), list) { }

    PanelMissionListDialogPresenter(PanelMissionListDialogView view, PanelMissionListPresenter list)
        : base(view)
    {
        _listPresenter = list;
        view.With(_transitionPresenter);
        AnswerOn(view.CloseButtonObservable, ButtonMode.CLOSE);
    }

    protected override void Initialize(PanelMissionDialogData data)
    {
        if (_missionMasterModel.GetPanelGroupMaster(data.PanelMissionGroupCode) is not { } group)
            return;
        _view.SetTitle(group.Name);
        _listPresenter.PanelInitialize();
        _listPresenter.PanelChallengeObservable.Subscribe(mission => OnClickChallengeButton(mission).Forget());
        _missionListModel.MissionsObservable.Subscribe(_ => OnUpdateMissions().Forget()).AddTo(this);
        var panels = _missionMasterModel
            .GetPanelMastersByGroupCode(group.Code)
            .Select(panel => _missionMasterModel.GetMissionCategoryMaster(panel.MissionCategoryCode))
            .OfType<MissionCategoryMaster>()
            .ToArray();
        if ((panels.FirstOrDefault(panel => !IsDone(panel)) ?? panels.LastOrDefault()) is { } open)
            Open(open);
    }

    bool IsDone(MissionCategoryMaster panel)
    {
        var codes = _missionMasterModel.GetMissionMastersByCategoryCode(panel.Code).Select(static mission => mission.Code);
        return _missionModel.GetMissionList([.. codes], isAll: true).FirstOrDefault(PanelMissionListPresenter.IsBonus)
            is { Completed: true };
    }

    void Open(MissionCategoryMaster category)
    {
        _missionListModel.SetMissions(category, isPanelMission: true);
        _listPresenter.SetCompPanelImage().Forget();
        CompleteAll(category);
    }

    /// <summary>What is done is taken at once, unless only the bonus is left: that one waits for the player's tap.</summary>
    void CompleteAll(MissionCategoryMaster category)
    {
        if (_missionMasterModel.GetPanelMasterByCategoryCode(category.Code) is not { IsAvailable: true })
            return;
        var missions = _missionListModel.Missions;
        var isBonusLeft = missions.Count == missions.Count(static mission => mission.Completed) + 1;
        if (!isBonusLeft && _missionModel.GetClearedMissionCategoryCodes().Contains(category.Code))
            _listPresenter.CompleteAll().Forget();
    }

    /// <summary>After the bonus, the next board.</summary>
    async Task OnUpdateMissions()
    {
        if (
            _missionListModel.Missions.FirstOrDefault(PanelMissionListPresenter.IsBonus)
                is not { Completed: true, MissionMaster: { } bonus }
            || _missionMasterModel.GetPanelMasterByCategoryCode(bonus.CategoryCode) is not { } panel
            || _missionMasterModel.GetNextPanelMaster(panel.Code) is not { } next
            || _missionMasterModel.GetMissionCategoryMaster(next.MissionCategoryCode) is not { } category
        )
            return;
        await _missionModel.UpdateMissionsForCategory(category.Code);
        if (!IsGone)
            Open(category);
    }

    async Task OnClickChallengeButton(MissionDTO mission)
    {
        if (mission.MissionMaster is not { } master)
            return;
        if (await _transitionPresenter.OnTransition(master.GuideActionType, master.GuideActionCode) != TransitionResult.Failed)
            Answer(ButtonMode.CLOSE);
    }
}

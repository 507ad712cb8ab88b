/*
 * Drives one mission panel: a board of cells over a picture, plus a bonus. PanelInitialize
 * subscribes to the list model, and each update redraws the panel from the model's current
 * category. Claims go through the checks of the base class, then play an animation, and then show
 * the result dialog, which reloads the missions.
 */
using Tarvo.Model.Master;
using Tarvo.View.Shared;
using KIND = Tarvo.Data.Enum.Shared.MissionEnum.KIND;

namespace Tarvo.Presenter.Shared;

/// <summary>A mission panel. Rewards are claimed automatically, except for the bonus of the whole panel, which waits for a tap.</summary>
public sealed class PanelMissionListPresenter : MissionListPresenter
{
    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    readonly PanelMissionListView _panelMissionView;
    readonly MissionListItemPresenter[] _missionItemPresenters;
    readonly MissionListItemPresenter _completeItemPresenter;

    /// <summary>
    /// The base class gets no view here, so PanelInitialize takes the place of its Initialize.
    /// </summary>
    public PanelMissionListPresenter(PanelMissionListView view)
    {
        _panelMissionView = view;
        _missionItemPresenters = [.. view.Items.Select(static item => new MissionListItemPresenter(item, LayoutAlign.MiddleLeft))];
        _completeItemPresenter = new(view.Bonus, LayoutAlign.MiddleCenter);
    }

    /// <summary>Sent when the player wants to go where one of the nine missions can be done.</summary>
    public Observable<MissionDTO> PanelChallengeObservable =>
        Observable.Merge(_missionItemPresenters.Select(static item => item.ChallengeButtonObservable)).FirstOfEach(.1f);

    public void PanelInitialize()
    {
        _completeItemPresenter.CompleteButtonObservable.FirstOfEach(.5f).Subscribe(mission => OnClickCompleteBonus(mission).Forget());
        _listModel.MissionsObservable.Subscribe(_ => OnUpdatePanelMissions()).AddTo(this);
    }

    /// <summary>
    /// Looked up on each use, so it follows the model's current category. Null if that has no
    /// panel.
    /// </summary>
    MissionPanelMaster? Panel => _missionMasterModel.GetPanelMasterByCategoryCode(_listModel.CurrentCategoryMaster?.Code);

    IEnumerable<MissionDTO> OnBoard => _listModel.Missions.Where(static mission => mission.IsPanel);

    MissionDTO? BonusMission => OnBoard.FirstOrDefault(IsBonus);

    /// <summary>
    /// The index in this array is the cell's place on the board. The bonus is left out, and
    /// missions beyond the number of cells are dropped.
    /// </summary>
    MissionDTO[] Cells => [.. OnBoard.Where(mission => mission != BonusMission).Take(_missionItemPresenters.Length)];

    void OnUpdatePanelMissions()
    {
        if (Panel is not { } panel)
            return;
        _panelMissionView.SetPanelCount(panel.DisplayOrder, _missionMasterModel.GetPanelMastersByGroupCode(panel.GroupCode).Count);
        // A closed panel has its cells hidden by this call, so there is nothing more to fill.
        if (_panelMissionView.SetClosedObject(panel.BeginningAtDateTime, panel.EndAtDateTime))
            return;
        _panelMissionView.SetTimeLimitText(panel.EndAt.Length > 0 ? panel.EndAtDateTime : null);
        var missions = Cells;
        foreach (var (place, item) in _missionItemPresenters.Index())
        {
            // With 7 missions, places 0 to 6 are filled, and 7 and 8 are hidden.
            item.Object.Active = place < missions.Length;
            if (place < missions.Length)
                item.UpdateItem(missions[place], place);
        }
        if (BonusMission is { } bonus)
            _completeItemPresenter.UpdateItem(bonus, 0);
    }

    /// <summary>
    /// The dialog presenter uses the same test to tell whether a panel is done.
    /// </summary>
    public static bool IsBonus(MissionDTO mission) => mission.MissionMaster?.Kind == KIND.ClearCount;

    /// <summary>Hides the picture of a panel that isn't open.</summary>
    public Task SetCompPanelImage() =>
        Panel is { IsAvailable: true, AssetName.Length: > 0 } panel
            ? Task.WhenAll(_panelMissionView.SetPicture(panel.AssetName), _panelMissionView.Bonus.SetBGImage(panel.CompBonusAssetName))
            : _panelMissionView.Bonus.SetBGImage(MissionPanelMaster.NotOpenAssetName);

    /// <summary>Claims the rewards of all completed missions on the panel.</summary>
    public async Task CompleteAll()
    {
        // The places are noted before the request, because Cells reads the live model, which may
        // change while waiting.
        var cells = Cells.Select(static mission => mission.MissionCode).ToList();
        if (
            await TakeAll(OnBoard.Where(static mission => mission is { Cleared: true, Completed: false }))
                is not var (result, isOverStamina)
            || IsGone
        )
            return;
        // A mission without a cell, such as the bonus, gets -1 and is skipped below.
        var places = result.Missions.Where(static mission => mission.Completed).Select(mission => cells.IndexOf(mission.MissionCode));
        // The cards leave one after another, at .2, .3 and .4 seconds and so on.
        foreach (var (turn, place) in places.Where(static place => place >= 0).Index())
            _panelMissionView.Items[place].Uncover(.2f + turn * .1f);
        // The dialog comes last, since its callback reloads the missions and would reset the cards
        // in the middle of the animation.
        await Celebrate(PanelMissionListView.ClearAnimation);
        _resultPresenter.ShowAnimations(result, isOverStamina, isPanelMission: true);
    }

    async Task OnClickCompleteBonus(MissionDTO mission)
    {
        if (IsOverStamina(mission.MissionRewardItemMasters))
        {
            ShowStaminaOverToast();
            return;
        }
        if (await _missionModel.MissionComplete(mission.MissionCode) is not { } result || IsGone)
            return;
        // Redraws the bonus from the result, so the card is up to date during the animation and
        // not just after the reload.
        if (result.Missions.FirstOrDefault(taken => taken.MissionCode == mission.MissionCode) is { } taken)
            _completeItemPresenter.UpdateItem(taken, 0);
        await Celebrate(PanelMissionListView.CompleteAnimation);
        _resultPresenter.ShowAnimations(result, isOverStamina: false, isPanelMission: true);
    }

    /// <summary>Blocks taps until the animation is over.</summary>
    async Task Celebrate(string animation)
    {
        // Disposed when the method ends, even if the animation throws, so the screen doesn't stay
        // blocked.
        using var hold = HoldScreen();
        await _panelMissionView.Play(animation);
    }
}

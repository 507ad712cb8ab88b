/*
 * Connects the bonus panel to the event's content rows. UIPresenter calls Initialize once the
 * tournament record is loaded; it fills the bonus view and binds the buttons. Each button finds
 * its target through CodeOf, which turns a kind of content into the code in the event's rows. The
 * open buttons lead to the shop scene or the mission dialog, and the locked ones share one toast.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Model.Master;
using Tarvo.Model.Shared;
using Tarvo.Shared;
using Tarvo.View;
using Tarvo.View.Tournament;

namespace Tarvo.Presenter.Tournament;

/// <summary>Shows the party's bonus in this event, and leads to the shop that raises it and to the missions that pay for that.</summary>
public sealed class RightSidePresenter : BasePresenter
{
    [Inject]
    readonly Model.EventMap.SceneModel _eventSceneModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly MissionMasterModel _missionMasterModel;

    [Inject]
    readonly MissionDialogModel _missionDialogModel;

    readonly RightSideView _view = new();

    public RightSidePresenter() => _view.Object.Add(this);

    public void Initialize(bool isOpen)
    {
        _view.Initialize(isOpen);
        // An event without a Buff row looks up the code "", and a null result becomes an empty
        // status, so the view gets an object in either case.
        _view.StatusBonus.Initialize(_questRevisedStatusModel.GetQuestRevisedStatuesByCode(CodeOf(EventContentsMaster.KIND.Buff)) ?? new());
        _view.OnClickBuffButtonAsObservable.Subscribe(_ => OnClickBuffButton()).AddTo(this);
        _view.OnClickMissionButtonAsObservable.Subscribe(_ => OnClickMissionButton().Forget()).AddTo(this);
        _view
            .OnClickLockBuffButtonAsObservable.Merge(_view.OnClickLockMissionButtonAsObservable)
            .Subscribe(_ => Utility.ShowToast(ExpiredNoticeView.Message, Object.Id))
            .AddTo(this);
    }

    /// <summary>
    /// The first row of the kind wins. A missing row or a null code gives "", which callers test by
    /// length.
    /// </summary>
    string CodeOf(EventContentsMaster.KIND kind) =>
        _eventSceneModel.GetEventContentsMasters.FirstOrDefault(row => row.Kind == (int)kind)?.KindCode ?? "";

    void OnClickBuffButton()
    {
        if (CodeOf(EventContentsMaster.KIND.BuffShop) is { Length: > 0 } shop)
            EnterScene(SceneCodes.Shop, shop, sceneValue: _eventSceneModel.EventCode);
        else
            Log.Error("[EventContentsMaster] に強化コインショップが設定されていないため、遷移できませんでした。");
    }

    async Task OnClickMissionButton()
    {
        // Two lookups: the event's row names a mission category, and the master gives that
        // category's own code. If either is missing, the code is "" and IsEventDailyMission uses
        // its fallback.
        var code = CodeOf(EventContentsMaster.KIND.Mission) is { Length: > 0 } named
            ? _missionMasterModel.GetMissionCategoryMaster(named)?.Code ?? ""
            : "";
        // The model gets the condition for the default tab before the missions are requested, and
        // the dialog opens only after they have arrived.
        _missionModel.SetIsDefaultMissionCategoryCondition(category => IsEventDailyMission(category, code));
        await _missionModel.GetMissions(setMasters: true);
        _missionDialogModel.SetBattlePassMission(null);
        ShowModelDialog(_missionDialogModel);
    }

    static bool IsEventDailyMission(MissionCategoryMaster categoryMaster, string missionCategoryCode)
    {
        // With a code, only the category with exactly that code matches. Without one, daily event
        // categories match by kind and reset type.
        if (missionCategoryCode.Length > 0)
            return categoryMaster.Code == missionCategoryCode;
        Log.Error($"ミッションタブ[{missionCategoryCode}]が見つからなかったのでイベントデイリーを表示します");
        return categoryMaster is { Kind: MissionEnum.CATEGORY_KIND.Event, ResetType: MissionEnum.RESET_KIND.Daily };
    }
}

/*
 * Controls one signpost on a quest map, from its lock to what a tap does. The models and all rows
 * must be set before Initialize, which works out the lock from the first row and then subscribes
 * the taps that suit the kind. A sign with a quest list passes its group to the shared dialog
 * model, while a transition sign checks the target group before it changes the scene.
 * LockBreakAnimation afterwards removes the lock of a sign that has just been opened.
 */
using Mirel.MVRP;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.MainQuest;
using KIND = Tarvo.Data.Master.QuestMapContentsMaster.KIND;

namespace Tarvo.Presenter.MainQuest;

/// <summary>A signpost on a map. It lists the quests of another group, leads to another map, or only names a place.</summary>
public sealed class MapContentPresenter : BasePresenter
{
    readonly MapContentView _view = new();
    readonly List<QuestMapContentsMaster> _questMapContentsMasters = [];
    MainQuestMapModels _mainQuestMapModels = null!;
    IReadOnlyList<QuestMaster> _questMasters = [];
    string _releaseConditionText = "";
    BadgePresenter? _badgePresenter;
    SceneObject? _sdObject;

    public MapContentPresenter(string mapObjectName, KIND kind)
    {
        (MapObjectName, Kind) = (mapObjectName, kind);
        _view.Named(mapObjectName).Object.Add(this);
    }

    public string MapObjectName { get; }
    public KIND Kind { get; }

    /// <summary>Whether it is open, or about to open in an animation.</summary>
    public bool IsOpen { get; private set; }

    /// <summary>The group whose quests are listed.</summary>
    public QuestGroupMaster? QuestGroupMaster { get; private set; }

    /// <summary>
    /// The first row added decides the name, the period, the release quest and the listed group, so
    /// the order of SetContentsMaster calls matters.
    /// </summary>
    QuestMapContentsMaster? First => _questMapContentsMasters.FirstOrDefault();

    public void SetModels(MainQuestMapModels models) => _mainQuestMapModels = models;

    public void SetBadge(ObjectTemplate badgePrefab) => _badgePresenter = _view.SetBadge(badgePrefab);

    /// <summary>One signpost may have several rows.</summary>
    public void SetContentsMaster(QuestMapContentsMaster row) => _questMapContentsMasters.Add(row);

    public void SetSDObject(SceneObject? sdObject) => _sdObject = sdObject;

    public void SetSDParent()
    {
        if (_sdObject is not null)
            _view.SetSDObject(_sdObject);
    }

    /// <summary>
    /// Takes the code of the quest that has just been won. Subscriptions are added here, so a
    /// second call would make each tap act twice.
    /// </summary>
    public void Initialize(string clearedQuestCode)
    {
        var releaseCode = _mainQuestMapModels.QuestMasterModel.GetReleaseQuestCode(First) ?? "";
        // A sign released by the quest just won still counts as locked here, so that its lock is
        // there to be broken. If both codes are "Q5", isQuestLocked is true and the lock is shown,
        // yet IsOpen below becomes true.
        var isQuestLocked = releaseCode.Length > 0 && (releaseCode == clearedQuestCode || !_mainQuestMapModels.IsCleared(releaseCode));
        var now = ServerTime.Now;
        // Both ends belong to the period: at exactly the beginning or the end the sign is not out.
        // Without a row there is no period to miss.
        var isOut = First is { } row && (now < row.BeginningAtDateTime || now > row.EndAtDateTime);
        if (isOut)
        {
            // The period takes precedence over a missing quest, since winning that quest wouldn't
            // open the sign outside its period.
            _releaseConditionText =
                now < First!.BeginningAtDateTime ? $"{First.BeginningAtDateTime:yyyy'/'MM'/'dd HH':'mm} から解放されます"
                : _mainQuestMapModels.MainQuestSceneModel.IsEventMap ? DefineValue.END_EVENT_TOAST_MESSAGE
                : "このコンテンツは終了しています";
            _view.TimeOutHideObject();
        }
        else if (isQuestLocked)
            _releaseConditionText = QuestTexts.OpensAfter(_mainQuestMapModels.QuestMasterModel, releaseCode);
        IsOpen = !isOut && (!isQuestLocked || releaseCode == clearedQuestCode);
        _view.Initialize(First?.MapDisplayName ?? "", isOut || isQuestLocked);
        _view.OnClickLockButtonAsObservable.Subscribe(_ => Utility.ShowToast(_releaseConditionText, Object.Id)).AddTo(this);
        InitializeByKind();
    }

    public void InitializeByKind()
    {
        if (Kind == KIND.TransitionQuestMap)
            _view.OnClickButtonAsObservable.Subscribe(_ => OnClickMemoryTransitionButton()).AddTo(this);
        else if (Kind == KIND.QuestList)
            InitializeQuestList();
        else
            _view.SetLandmark();
    }

    void InitializeQuestList()
    {
        // Without a group, the sign gets no tap handler, and QuestGroupMaster stays null, which
        // also stops OpenQuestList.
        QuestGroupMaster = _mainQuestMapModels.QuestMasterModel.GetQuestGroupMaster(First?.KindCode);
        if (QuestGroupMaster is null)
            return;
        _questMasters = _mainQuestMapModels.QuestMasterModel.GetQuestMastersByGroupCode(QuestGroupMaster.Code);
        _badgePresenter?.Initialize(BadgePresenter.BadgeType.QuestGroup_QuestNotClear, QuestGroupMaster.Code);
        _view
            .OnClickButtonAsObservable.Subscribe(_ =>
            {
                // The group's first quest is saved as the last selected one, and the player's
                // figure moves to this sign, before the dialog opens.
                if (_questMasters.Count > 0)
                    _mainQuestMapModels.LastSelectModel.SaveCode(_questMasters[0].Code);
                SetSDParent();
                OpenQuestList();
            })
            .AddTo(this);
    }

    /// <summary>
    /// Checks IsOpen itself, because it can also be called without a tap on the sign.
    /// </summary>
    public void OpenQuestList()
    {
        if (!IsOpen || QuestGroupMaster is null)
            return;
        var dialog = _mainQuestMapModels.QuestGroupDialogModel;
        dialog.SetQuestGroupCode(QuestGroupMaster.Code);
        // The dialog model is shared, so the event settings are cleared along with the new group
        // code.
        dialog.SetEventCode("");
        dialog.SetIsAdventureEvent(false);
        ShowModelDialog(dialog);
    }

    /// <summary>
    /// The quests are loaded by InitializeQuestList, so before Initialize the answer is false for
    /// any code.
    /// </summary>
    public bool CheckContainQuestGroup(string questCode) => Kind == KIND.QuestList && _questMasters.Any(quest => quest.Code == questCode);

    /// <summary>
    /// Searches the rows for a transition instead of using the first. If none is found, the empty
    /// code leads to the quest hub.
    /// </summary>
    public void OnClickMemoryTransitionButton() =>
        TransitionQuestMap(_questMapContentsMasters.Find(static row => row.Kind == (int)KIND.TransitionQuestMap)?.KindCode ?? "");

    /// <returns>Whether the other map is being opened.</returns>
    bool TransitionQuestMap(string actionCode)
    {
        if (actionCode.Length == 0)
        {
            LoadScene(SceneCodes.QuestList);
            return true;
        }
        if (_mainQuestMapModels.QuestMasterModel.GetQuestGroupMaster(actionCode) is not { } group)
            return false;
        // The first reason that applies is shown: not begun, over, then locked by a quest. A group
        // that hasn't begun therefore names its date even if its release quest is also missing.
        var reason =
            ServerTime.Now < group.BeginningAt ? $"{group.BeginningAt:yyyy'/'MM'/'dd HH':'mm}から解放"
            : ServerTime.Now > group.EndAt ? QuestTexts.PeriodIsOver
            : group.ReleaseQuestCode.Length > 0 && !_mainQuestMapModels.IsCleared(group.ReleaseQuestCode)
                ? QuestTexts.OpensAfter(_mainQuestMapModels.QuestMasterModel, group.ReleaseQuestCode)
            : "";
        if (reason.Length > 0)
        {
            Utility.ShowToast(reason, Object.Id);
            return false;
        }
        // A refusal ends the transition before the shared model gets the new group, so the current
        // map keeps its selection.
        if (!CustomTimingAddPrevSceneRequiredData())
            return false;
        // The screen reacts to the new chapter too, but waits a frame, and then finds that this transition is running.
        _mainQuestMapModels.MainQuestSceneModel.SetMaster(group, isEventMap: false, openQuestGroup: false);
        LoadScene(SceneCodes.MainQuest, assetPaths: [group.MapAssetName + AssetSuffix.Template], customAddHistory: true);
        return true;
    }

    /// <summary>
    /// The lock is hidden only after the animation has ended; until then the sign's button can't be
    /// used. The sound isn't awaited.
    /// </summary>
    public async Task LockBreakAnimation()
    {
        _view.PlaySound("unlock").Forget();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        _view.SetLockIcon(false);
    }
}

/*
 * Runs one stop on a quest map: it decides whether the stop is locked, feeds the view, and answers
 * taps. The owner calls SetModels, then Initialize, which reads the row, the player's record and
 * the period, draws the stop and subscribes to the buttons. A tap on the lock gives the reason as
 * a toast; a tap on an open stop leads to a message, a story replay or the detail dialog, from
 * which QuestStarter begins the quest. When a win unlocks the quest, the stop starts out locked
 * and LockIconBreakAnimation opens it later.
 */
using Mirel.MVRP;
using Mirel.MVRP.Data;
using Tarvo.Model;
using Tarvo.Shared;
using Tarvo.View.MainQuest;

namespace Tarvo.Presenter.MainQuest;

/// <summary>A quest on a map: whether it is unlocked, why not, and how the player gets in.</summary>
public sealed partial class MapIconPresenter : BasePresenter
{
    [Inject]
    readonly QuestStarter _questStarter;

    readonly MapIconView _view;
    readonly int _type;
    MainQuestMapModels _mainQuestMapModels = null!;
    /// <summary>
    /// Set by CheckLock. It stays empty when only an area has to be unlocked, and a tap on the lock
    /// then gives no reason.
    /// </summary>
    string _releaseConditionText = "";
    /// <summary>
    /// Kept so that a later tap can bring the figure here, not only the first set-up.
    /// </summary>
    SceneObject? _sdObject;

    /// <param name="type">0 for an ordinary quest. Others show their reward.</param>
    /// <param name="figurePlace">See <see cref="MapIconView"/>.</param>
    public MapIconPresenter(string mapObjectName, bool isBoss, int type = 0, int figurePlace = 0)
    {
        (MapObjectName, _type) = (mapObjectName, type);
        _view = new MapIconView(isBoss, figurePlace).Named(mapObjectName);
        _view.Object.Add(this);
    }

    /// <summary>The name by which quests refer to this place on the map.</summary>
    public string MapObjectName { get; }
    public SceneObject BadgeParent => _view.BadgeParent;

    /// <summary>Null until the server has opened the quest.</summary>
    public QuestDTO? Quest { get; private set; }
    public QuestMaster QuestMaster { get; private set; } = null!;

    /// <summary>Whether the quest is within its period.</summary>
    public bool IsOpen { get; private set; }
    public bool IsCleared => Quest is { TotalClearCount: > 0 };

    /// <summary>Whether the player can enter now.</summary>
    public bool IsUnlocked { get; private set; }

    /// <summary>
    /// With a daily limit, the stop is done when no tries are left; with any other kind, one clear
    /// is enough. The view uses this to dim ordinary stops that have been won.
    /// </summary>
    bool IsClearLimit => QuestMaster.TryLimitKind == QuestEnum.LIMIT_KIND.Daily ? QuestMaster.TriesLeft(Quest) == 0 : IsCleared;

    public void SetModels(MainQuestMapModels models) => _mainQuestMapModels = models;

    /// <param name="isRelease">Whether the quest that was just won has unlocked this one, so that the player sees the lock break.</param>
    public void Initialize(QuestMaster questMaster, SceneObject? sdObject, bool isRelease)
    {
        var models = _mainQuestMapModels;
        (QuestMaster, Quest, _sdObject) = (questMaster, models.QuestModel.GetQuestByCode(questMaster.Code), sdObject);
        // CheckLock reads IsOpen and Quest, so both are set before it runs.
        IsOpen = questMaster.CheckWithinPeriod(ServerTime.Now);
        // CheckLock stands first so that || can't skip it, because it also sets the message. A
        // quest that was just released counts as locked until its animation has run.
        var isLock = CheckLock() || isRelease || !IsOpen;
        IsUnlocked = !isLock;
        _view.SetContent(
            _type,
            questMaster.MapDisplayName,
            isLock,
            IsCleared,
            questMaster.IsEX,
            questMaster.IsSP,
            IsClearLimit,
            models.IsEXBoss
        );
        if (questMaster.IsBoss)
            _view.ShowGuest(questMaster.SDName).Forget();
        _view.QuestButtonObservable.Subscribe(_ => OnClickQuestButton()).AddTo(this);
        _view.LockButtonObservable.Subscribe(_ => OnClickLock()).AddTo(this);
        // The first value is skipped; the calls below draw the current state.
        models.QuestModel.OnUpdateQuestCodeObservable.Skip(1).Subscribe(OnUpdateQuestCode).AddTo(this);
        SetMissionIcons();
        // Has to follow SetContent, which hides the reward's root. Creating an icon shows it
        // again.
        SetRewardIcons();
    }

    /// <summary>Returns whether the quest is locked, and sets the message that says why.</summary>
    bool CheckLock()
    {
        var models = _mainQuestMapModels;
        // An uncleared prerequisite outranks the period: if both keep the quest closed, the
        // message names the quest to win, not the opening time.
        if (QuestMaster.ReleaseQuestCode.Length > 0 && !models.IsCleared(QuestMaster.ReleaseQuestCode))
        {
            _releaseConditionText = QuestTexts.OpensAfter(models.QuestMasterModel, QuestMaster.ReleaseQuestCode);
            return true;
        }
        if (!IsOpen)
            _releaseConditionText = QuestTexts.OpensAt(QuestMaster.BeginningAt);
        // The period isn't part of this result, so Initialize checks IsOpen itself. Once the
        // player has a record of the quest, the release conditions no longer lock it.
        return Quest is null && HasReleaseConditions(models, QuestMaster);
    }

    /// <summary>Whether the player has to unlock the quest's area first.</summary>
    public static bool HasReleaseConditions(MainQuestMapModels models, QuestMaster quest) =>
        models
            .QuestMasterModel.GetQuestReleaseConditionMastersByCodes(quest.ReleaseConditionCodes)
            .Any(static condition =>
                condition.Kind
                    is (int)QuestReleaseConditionMaster.CONDITION_KIND.ITEM
                        or (int)QuestReleaseConditionMaster.CONDITION_KIND.NoItemConsumption
            );

    void SetMissionIcons()
    {
        if (QuestMaster.MissionGroupCode.Length == 0)
            return;
        // IsCleared is true only with a record, so Quest can't be null where it is read here.
        foreach (var mission in _mainQuestMapModels.QuestMasterModel.GetMissionMastersByGroupCode(QuestMaster.MissionGroupCode) ?? [])
            _view.CreateMissionIcon(IsCleared && Quest!.CompleteMissionCodes.Contains(mission.Code));
    }

    void OnUpdateQuestCode(string questCode)
    {
        if (questCode != QuestMaster.Code)
            return;
        // Read again first, since the reward's check mark and the dropped seals come from Quest.
        Quest = _mainQuestMapModels.QuestModel.GetQuestByCode(questCode);
        SetRewardIcons();
    }

    public void SetSDObject() => _view.SetSDObject(_sdObject);

    public void UpdateLockButtonActive(bool isActive) => _view.UpdateLockButtonActive(isActive);

    public async Task LockIconBreakAnimation()
    {
        // Outside its period, a quest keeps its lock even if a win has released it.
        if (!IsOpen)
            return;
        using var hold = HoldBackKey();
        _view.BeginLockBreak();
        await _view.LockAnimator.Run(LockBreak.State, Gone);
        // Set only after the animation, so until then MapPresenter.NextIcon passes over this stop.
        IsUnlocked = true;
        _view.EndLockBreak(_type == 0 && !IsCleared && !QuestMaster.IsSP);
    }

    // --- taps

    void OnClickLock()
    {
        // The end of the event outranks the quest's own reason.
        if (_mainQuestMapModels is { IsEvent: true, IsOver: true })
            Utility.ShowToast(DefineValue.END_EVENT_TOAST_MESSAGE, Object.Id);
        else if (_releaseConditionText.Length > 0)
            Utility.ShowToast(_releaseConditionText, Object.Id);
    }

    public void OnClickQuestButton()
    {
        var models = _mainQuestMapModels;
        if (models is { IsEvent: true, IsOver: true })
        {
            Utility.ShowToast(DefineValue.END_EVENT_TOAST_MESSAGE, Object.Id);
            return;
        }
        if (models.FollowsSelection)
        {
            // MapPresenter compares this code when it sets up a map, to choose where the figure
            // stands and what is in focus.
            models.LastSelectModel.SaveCode(QuestMaster.Code);
            SetSDObject();
        }
        // A quest that can be won only once doesn't reach the detail dialog again: the player is
        // offered its stories, or gets a message if it has none.
        if (QuestMaster is { TryLimitCount: 1, TryLimitKind: QuestEnum.LIMIT_KIND.Default } && IsCleared)
        {
            if (_questStarter.StoriesOf(QuestMaster.Code).Count == 0)
                ShowSimpleMessage("確認", "このクエストは１回のみクリアすることができます。").Forget();
            else
                ShowPlayStoryDialog();
            return;
        }
        models.OnSelectQuest(QuestMaster);
        ShowDetailDialog().Forget();
    }

    void ShowPlayStoryDialog() =>
        ShowSimpleDialog(QuestTexts.PlayStoryAgain(_mainQuestMapModels.QuestMasterModel, QuestMaster), () =>
                _questStarter
                    .TellAgain(_sceneManager, QuestMaster.Code, _mainQuestMapModels.IsEvent ? SceneCodes.EventMap : SceneCodes.MainQuest)
                    .Forget()
            )
            .Forget();

    async Task ShowDetailDialog()
    {
        var model = _mainQuestMapModels.DialogModel;
        model.SetQuest(Quest);
        model.SetQuestMaster(QuestMaster, _mainQuestMapModels.IsEXBoss);
        // Show is outside the try, so Hide only runs for a dialog that was returned.
        var (dialog, button) = await _dialogManager.Show(model);
        try
        {
            // Start isn't awaited, so the dialog is hidden without waiting for the quest to begin.
            if (button.IsAdmit())
                _questStarter
                    .Start(_sceneManager, QuestMaster, Quest, _mainQuestMapModels.IsEvent ? SceneCodes.EventMap : SceneCodes.MainQuestList)
                    .Forget();
        }
        finally
        {
            _dialogManager.Hide(dialog);
        }
    }
}

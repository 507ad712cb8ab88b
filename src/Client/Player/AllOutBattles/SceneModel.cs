/*
 * Combines master data, the server's answer held by AllOutBattleModel, and the player's quest into
 * the state of the all-out battle screens. Both public Load methods end in the private Load, which
 * fetches the running quest, sets the status and then calls SetData. That order matters, because
 * SetData keeps a quest only while the status is Challenge. SetAllOutBattleData and Restore leave
 * the status alone and so depend on the one already set. The code selected in the list is separate
 * from CurrentQuestMaster, and setting one doesn't change the other.
 */
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.AllOutBattleChallenge;

/// <summary>The open all-out battle: its boss, its difficulties, and whether a challenge is in progress.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    /// <summary>
    /// This class itself picks only None or Challenge; Won has to come from a caller of SetStatus.
    /// </summary>
    public enum ALL_OUT_BATTLE_STATUS
    {
        None = 0,
        Challenge = 1,
        Won = 2,
    }

    [Inject]
    readonly AllOutBattleMasterModel _allOutBattleMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly AllOutBattleModel _allOutBattleModel;

    [Inject]
    readonly EventMap.SceneModel _eventMapSceneModel;

    readonly ReactiveProperty<string> _selectAllOutBattleQuestCode = new("");
    readonly Signal _selectQuestSubject = new();
    readonly Signal _endSelectAnimationSubject = new();
    ALL_OUT_BATTLE_STATUS _allOutBattleStatus;

    public AllOutBattleMaster? CurrentAllOutBattleMaster { get; private set; }
    public AllOutBattleSettingMaster? CurrentAllOutBattleSettingMaster { get; private set; }

    /// <summary>The difficulties; <see cref="QuestMasters"/> has their quests in the same order.</summary>
    public IReadOnlyList<AllOutBattleQuestMaster> AllOutBattleQuestMasters { get; private set; } = [];
    public IReadOnlyList<QuestMaster> QuestMasters { get; private set; } = [];

    /// <summary>Null while no difficulty is chosen.</summary>
    public QuestMaster? CurrentQuestMaster { get; private set; }
    /// <summary>
    /// Looked up when a quest is selected. Selecting null leaves it as it was, and ResetData clears
    /// it.
    /// </summary>
    public QuestDTO? CurrentQuest { get; private set; }
    public EnemyUnitMaster? TargetEnemyUnitMaster { get; private set; }
    public string SDName { get; private set; } = "";

    public bool IsChallengeStatus => _allOutBattleStatus == ALL_OUT_BATTLE_STATUS.Challenge;
    public AllOutBattleDTO? CurrentAllOutBattle => _allOutBattleModel.GetCurrentAllOutBattle;

    /// <summary>The difficulty selected in the list.</summary>
    public string SelectedAllOutBattleQuestMasterCode => _selectAllOutBattleQuestCode.Value;
    public Observable<string> OnSelectAllOutBattleQuestMaster => _selectAllOutBattleQuestCode;
    public Observable<Unit> OnSelectQuestObservable => _selectQuestSubject;
    public Observable<Unit> OnEndSelectAnimationObservable => _endSelectAnimationSubject;

    /// <summary>Loads an event's battle. A challenge that the server still knows continues, unless the battle's period is over.</summary>
    public async Task LoadAllOutBattle(string eventCode)
    {
        // Both ends of the period count as open: a battle ending at 12:00:00 can still continue at
        // exactly 12:00:00. Without all-out battle content for the event, nothing is requested or
        // changed.
        if (ContentOf(eventCode) is { } content)
            await Load(content.KindCode, content.BeginningAtDateTime <= ServerTime.Now && ServerTime.Now <= content.EndAtDateTime);
    }

    /// <summary>Loads a battle that belongs to no event.</summary>
    public Task LoadRegularAllOutBattle(string allOutBattleCode)
    {
        // Passes no event, because Record reads the event from this model and would otherwise
        // store an earlier one with this battle.
        _eventMapSceneModel.SetEventSceneData(null, isRefresh: true);
        return Load(allOutBattleCode, isOpen: true);
    }

    /// <summary>Loads an event's battle without changing the status.</summary>
    /// <param name="reset">Whether its points replace all others.</param>
    public async Task SetAllOutBattleData(string eventCode, bool reset)
    {
        // The fetch finishes before SetData starts, so the score that SetData takes over at its
        // end is the new one.
        if (_allOutBattleMasterModel.GetAllOutBattleMasterByCode(ContentOf(eventCode)?.KindCode) is { } battle)
            SetData(battle, await FetchRunningQuest(battle, reset));
    }

    /// <param name="questMaster">Ignored unless a challenge is in progress.</param>
    public void SetData(AllOutBattleMaster allOutBattleMaster, QuestMaster? questMaster)
    {
        AllOutBattleQuestMasters = _allOutBattleMasterModel.GetAllOutBattleQuestMastersByAllOutBattleMasterCode(allOutBattleMaster.Code)
            ?? [];
        // OfType drops quests without a master, so the order stays but positions can shift: for
        // codes q1, q2 and q3 with no master for q2, QuestMasters[1] is q3.
        QuestMasters = [.. AllOutBattleQuestMasters.Select(row => _questMasterModel.GetQuestMaster(row.QuestCode)).OfType<QuestMaster>()];
        SDName = allOutBattleMaster.SDName;
        // The boss is taken from the first quest, whichever difficulty is selected, and is null if
        // OwnOf returns no enemies.
        TargetEnemyUnitMaster = _questEnemies.OwnOf(QuestMasters.FirstOrDefault()).FirstOrDefault();
        CurrentAllOutBattleMaster = allOutBattleMaster;
        CurrentAllOutBattleSettingMaster = _allOutBattleMasterModel.GetAllOutBattleSettingMasterByCode(
            allOutBattleMaster.AllOutBattleSettingCode
        );
        // Outside a challenge the given quest is replaced by null, which clears the selection.
        // Callers that want it kept must set the status to Challenge first.
        SelectQuestMasterWithUpdateScore(IsChallengeStatus ? questMaster : null);
    }

    public void SelectQuestMaster(QuestMaster? questMaster)
    {
        CurrentQuestMaster = questMaster;
        if (questMaster is not null)
            CurrentQuest = _questModel.GetQuestByCode(questMaster.Code);
    }

    /// <summary>
    /// Also copies the loaded battle's score to CurrentTotalScore, or 0 if no battle is loaded.
    /// SelectQuestMaster alone leaves that total as it is.
    /// </summary>
    public void SelectQuestMasterWithUpdateScore(QuestMaster? questMaster)
    {
        SelectQuestMaster(questMaster);
        _allOutBattleModel.UpdateCurrentScore();
    }

    /// <summary>Notifies observers even if the code stays the same.</summary>
    public void SetCurrentSelectAllOutBattleQuestMasterCode(string code) => _selectAllOutBattleQuestCode.OnNext(code);

    public void OnNextSelectQuestSubject() => _selectQuestSubject.Send();

    public void OnNextEndSelectAnimationSubject() => _endSelectAnimationSubject.Send();

    public void SetStatus(ALL_OUT_BATTLE_STATUS status) => _allOutBattleStatus = status;

    /// <summary>
    /// Leaves the status and the battle in AllOutBattleModel as they are; a later successful Load
    /// sets both again.
    /// </summary>
    public void ResetData()
    {
        (CurrentAllOutBattleMaster, CurrentAllOutBattleSettingMaster, TargetEnemyUnitMaster) = (null, null, null);
        (CurrentQuestMaster, CurrentQuest) = (null, null);
        (AllOutBattleQuestMasters, QuestMasters) = ([], []);
        _selectAllOutBattleQuestCode.Value = "";
    }

    EventContentsMaster? ContentOf(string eventCode) =>
        _eventMasterModel.GetEventContentsMaster(eventCode, EventContentsMaster.KIND.AllOutBattle);

    async Task Load(string allOutBattleCode, bool isOpen)
    {
        // An unknown code ends the load before any request, so the previous battle and status
        // stay.
        if (_allOutBattleMasterModel.GetAllOutBattleMasterByCode(allOutBattleCode) is not { } battle)
            return;
        var running = await FetchRunningQuest(battle, reset: false);
        // A running quest outside the period gives None, and SetData then drops that quest.
        SetStatus(running is not null && isOpen ? ALL_OUT_BATTLE_STATUS.Challenge : ALL_OUT_BATTLE_STATUS.None);
        SetData(battle, running);
    }

    /// <summary>
    /// Gives null if the server names no running difficulty, or if that difficulty or its quest has
    /// no master. The request comes first, so AllOutBattleModel already holds the new answer even
    /// then.
    /// </summary>
    async Task<QuestMaster?> FetchRunningQuest(AllOutBattleMaster battle, bool reset) =>
        (await _allOutBattleModel.GetAllOutBattle(battle.Code, reset)).CurrentAllOutBattleQuestCode is { Length: > 0 } code
        && _allOutBattleMasterModel.GetAllOutBattleQuestMasterByCode(code) is { } difficulty
            ? _questMasterModel.GetQuestMaster(difficulty.QuestCode)
            : null;

    /// <summary>
    /// The status isn't recorded, so Restore brings the quest back only if the status is Challenge
    /// at that time.
    /// </summary>
    PrevSceneRequiredData IBackData.Record() =>
        new(CurrentQuestMaster)
        {
            AllOutBattleMaster = CurrentAllOutBattleMaster,
            EventMaster = _eventMapSceneModel.EventMaster,
            EventSectionMaster = _eventMapSceneModel.GetCurrentEventSectionMaster,
        };

    /// <summary>A battle without an event has no section that could be over.</summary>
    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        // Checked before anything changes, so a refusal leaves this model untouched. The pattern
        // also refuses a missing section: an event with a null section gives false, just as one
        // with a closed section does.
        if (data.AllOutBattleMaster is not { } battle || (data.EventMaster is not null && data.EventSectionMaster is not { IsOpen: true }))
            return false;
        SetData(battle, data.QuestMaster);
        _eventMapSceneModel.SetEventSceneData(data.EventMaster, isRefresh: true);
        return true;
    }
}

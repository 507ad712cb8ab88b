/*
 * Works out which tournament belongs to an event and which quest and enemies the player faces next
 * in it. SetData picks the master rows without asking the server. GetTournamentTopData then loads
 * the player's record through TournamentModel and ends with SetCurrentQuestData, which needs both
 * the rows and the record. IsInitialized turns true only at the end of that step, and SetData and
 * ResetData turn it back.
 */
using Tarvo.Model.Master;
using Tarvo.Shared;

namespace Tarvo.Model.Tournament;

/// <summary>The open tournament, and the player's next opponent in it.</summary>
public sealed class SceneModel : BaseModel, IBackData
{
    [Inject]
    readonly TournamentMasterModel _tournamentMasterModel;

    [Inject]
    readonly QuestMasterModel _questMasterModel;

    [Inject]
    readonly EventMasterModel _eventMasterModel;

    [Inject]
    readonly QuestEnemies _questEnemies;

    [Inject]
    readonly QuestModel _questModel;

    [Inject]
    readonly TournamentModel _tournamentModel;

    [Inject]
    readonly EventMap.SceneModel _eventMapSceneModel;

    public TournamentMaster? CurrentTournamentMaster { get; private set; }
    public IReadOnlyList<TournamentQuestTableMaster> TournamentQuestTableMasters { get; private set; } = [];
    public IReadOnlyList<QuestMaster> QuestMasters { get; private set; } = [];
    public TournamentQuestTableMaster? CurrentTournamentQuestTableMaster { get; private set; }
    public QuestMaster? CurrentQuestMaster { get; private set; }
    public QuestDTO? CurrentQuest { get; private set; }
    public IReadOnlyList<EnemyUnitMaster> CurrentEnemyUnitMasters { get; private set; } = [];

    /// <summary>Whether the player's record has been loaded, so that the opponent is known.</summary>
    public bool IsInitialized { get; private set; }
    /// <summary>
    /// Reads through to TournamentModel, so it becomes null again after a failed load.
    /// </summary>
    public TournamentDTO? CurrentTournament => _tournamentModel.GetCurrentTournament;

    public void SetData(string eventCode)
    {
        // Until the record has been loaded for this event, the opponent from an earlier one must
        // not count as known.
        IsInitialized = false;
        CurrentTournamentMaster = _tournamentMasterModel.GetTournamentMaster(
            _eventMasterModel.GetEventContentsMaster(eventCode, EventContentsMaster.KIND.Tournament)?.KindCode
        );
        TournamentQuestTableMasters = _tournamentMasterModel.GetTournamentQuestTableMastersByGroupCode(
            CurrentTournamentMaster?.TournamentQuestTableGroupCode
        );
        // Rows whose quest has no master drop out, so positions here need not match the table.
        // Look quests up by Code.
        QuestMasters =
        [
            .. TournamentQuestTableMasters.Select(row => _questMasterModel.GetQuestMaster(row.QuestCode)).OfType<QuestMaster>(),
        ];
    }

    /// <param name="reset">Whether the tournament's points replace all others.</param>
    public async Task GetTournamentTopData(bool reset)
    {
        // Without a tournament for the event, nothing is requested and IsInitialized stays false
        // after SetData.
        if (CurrentTournamentMaster is not { } tournament)
            return;
        await _tournamentModel.GetTournamentByCode(tournament.Code, reset);
        SetCurrentQuestData();
    }

    /// <summary>Sets the next opponent. The table repeats after its last row. Without a record, the screen keeps waiting.</summary>
    public void SetCurrentQuestData()
    {
        if (CurrentTournament is not { } record || TournamentQuestTableMasters.Count == 0)
            return;
        // Index counts from 1. With 5 rows, level 5 gives 4 % 5 + 1 = 5, and level 6 gives 5 % 5 +
        // 1 = 1. Subtracting 1 first keeps the last row from becoming 0.
        var index = (record.CurrentLevel - 1) % TournamentQuestTableMasters.Count + 1;
        CurrentTournamentQuestTableMaster = TournamentQuestTableMasters.FirstOrDefault(row => row.Index == index);
        CurrentQuestMaster = QuestMasters.FirstOrDefault(quest => quest.Code == CurrentTournamentQuestTableMaster?.QuestCode);
        CurrentQuest = CurrentQuestMaster is null ? null : _questModel.GetQuestByCode(CurrentQuestMaster.Code);
        CurrentEnemyUnitMasters = _questEnemies.OwnOf(CurrentQuestMaster);
        IsInitialized = true;
    }

    /// <summary>
    /// SetData has to run again after this, because GetTournamentTopData returns at once without a
    /// tournament master.
    /// </summary>
    public void ResetData()
    {
        IsInitialized = false;
        (CurrentTournamentMaster, CurrentTournamentQuestTableMaster) = (null, null);
        (QuestMasters, CurrentEnemyUnitMasters) = ([], []);
    }

    PrevSceneRequiredData IBackData.Record() =>
        new()
        {
            TournamentMaster = CurrentTournamentMaster,
            EventMaster = _eventMapSceneModel.EventMaster,
            EventSectionMaster = _eventMapSceneModel.GetCurrentEventSectionMaster,
        };

    bool IBackData.Restore(PrevSceneRequiredData data)
    {
        // Refuses before anything has changed if the event is missing, or its section is missing
        // or not open.
        if (data is not { EventMaster: { } eventMaster, EventSectionMaster.IsOpen: true })
            return false;
        // This restores only the master rows. The opponent stays unknown until
        // GetTournamentTopData has run.
        SetData(eventMaster.Code);
        _eventMapSceneModel.SetEventSceneData(eventMaster, isRefresh: true);
        return true;
    }
}

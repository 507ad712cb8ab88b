/*
 * Loads a tournament record and passes the rest of the response on to the models for points,
 * revised quest statuses and notifications. Callers await GetTournamentByCode and then read
 * GetCurrentTournament, which holds the latest response only.
 */
namespace Tarvo.Model;

/// <summary>The player's progress in the tournament that was opened last.</summary>
public sealed class TournamentModel : BaseModel
{
    [Inject]
    readonly ContentsPointModel _contentsPointModel;

    [Inject]
    readonly QuestRevisedStatusModel _questRevisedStatusModel;

    [Inject]
    readonly MissionModel _missionModel;

    [Inject]
    readonly NotificationModel _notificationModel;

    /// <summary>Null after a failed load.</summary>
    public TournamentDTO? GetCurrentTournament { get; private set; }

    /// <param name="reset">Whether this tournament's points replace all others.</param>
    public async Task GetTournamentByCode(string tournamentCode, bool reset)
    {
        var category = _missionModel.GetActiveSealMissionCategoryMaster()?.Code ?? "";
        GetCurrentTournament = await new TournamentProxy(this).GetTournament(tournamentCode, category);
        // After a failed load, the other models keep the values they had, while the record itself
        // is already null.
        if (GetCurrentTournament is not { } tournament)
            return;
        _contentsPointModel.SetContentsPoints(tournament.ContentsPoints, reset);
        _contentsPointModel.SetContentsPointRewards(tournament.ContentsPointRewards, reset);
        _questRevisedStatusModel.UpdateQuestRevisedStatus(tournament.QuestRevisedStatuses);
        _notificationModel.SetMissionRewardReceivableCount(tournament.MissionRewardReceivableCount);
    }
}

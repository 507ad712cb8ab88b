namespace Tarvo.Model;

/// <summary>The server's call for tournaments.</summary>
public sealed class TournamentProxy(BaseModel caller) : BaseProxy(caller)
{
    /// <param name="mission_category_code">The missions whose unclaimed rewards the response counts.</param>
    public Task<TournamentDTO?> GetTournament(string tournamentCode, string mission_category_code) =>
        GetJson<TournamentDTO>(
                "/api/v2/tournaments",
                new() { ["tournament_code"] = tournamentCode, ["mission_category_code"] = mission_category_code }
            )
            .OrNothing("Connection Error!");
}

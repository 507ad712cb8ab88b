namespace Tarvo.Server.Api;

/// <summary>Missions and what they have counted.</summary>
sealed class MissionsApi : IApi
{
    public void Map(ApiRoutes routes) => routes.Get("missions", call => call.AnswerWhole("u.missions"));
}

namespace Tarvo.Server.Api;

/// <summary>Journeys that units go on by themselves.</summary>
sealed class JourneysApi : IApi
{
    public void Map(ApiRoutes routes) => routes.Get("journeys", call => call.AnswerWhole("u.journeys u.gem"));
}

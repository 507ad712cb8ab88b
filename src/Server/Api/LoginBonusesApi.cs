namespace Tarvo.Server.Api;

/// <summary>Presents for coming back.</summary>
sealed class LoginBonusesApi : IApi
{
    public void Map(ApiRoutes routes) => routes.Post("login_bonuses/receive", _ => new LoginBonusesDTO());
}

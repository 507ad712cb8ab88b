namespace Tarvo.Model;

/// <summary>The login, what it brings every day, and ties between accounts.</summary>
public sealed class UserProxy(BaseModel callerBaseModel) : BaseProxy(callerBaseModel)
{
    /// <summary>Logs in. The device keeps its login id from now on.</summary>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached, or a new device can't keep its login id.</exception>
    public async Task<LoginDTO> Login(bool cancelAutoHideLoadingFlag)
    {
        var uuid = Caller.LoginId.UUID;
        var param = new Param { ["uuid"] = uuid, ["os_type"] = Caller.ClientConfig.OSType };
        var answer = await PostJson<LoginDTO>("/api/v2/users/login", param, cancelAutoHideLoadingFlag).OrThrow();
        // A player made now would be lost with the end of the game. It has been told.
        if (!Caller.LoginId.SetupUUID(uuid) && answer.UserData.Player.ID == 0)
            throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
        Caller.ServerConfig.ClientId = answer.ClientId;
        return answer;
    }

    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public async Task<IReadOnlyList<LoginBonusDTO>> GetLoginBonus() =>
        (await PostJson<LoginBonusesDTO>("/api/v2/login_bonuses/receive").OrThrow()).LoginBonuses;

    /// <summary>Ties this device to the account whose owner gave the token.</summary>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public Task<FederationDTO> Federation(string token, string uuid, ClientConfigModel.OS_TYPE osType) =>
        PostJson<FederationDTO>(
                "/api/v2/users/federation",
                new()
                {
                    ["federation_token"] = token,
                    ["new_uuid"] = uuid,
                    ["os_type"] = osType,
                }
            )
            .OrThrow();

    /// <summary>Tells which outside login belongs to the player, or no longer does.</summary>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public Task SnsLinkage(string snsKind, bool isLinked) =>
        NonResultPostJson("/api/v2/users/sns_linkage", new() { ["sns_kind"] = snsKind, ["linked"] = isLinked }).OrThrow();
}

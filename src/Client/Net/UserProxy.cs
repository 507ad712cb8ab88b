namespace Tarvo.Model;

/// <summary>The server's calls for the login, login bonuses and linked accounts.</summary>
public sealed class UserProxy(BaseModel callerBaseModel) : BaseProxy(callerBaseModel)
{
    /// <summary>Logs in, and saves the device's login id.</summary>
    /// <exception cref="ConnectionErrorException">The server refused or is unreachable, or a new device can't save its login.</exception>
    public async Task<LoginDTO> Login(bool cancelAutoHideLoadingFlag)
    {
        var uuid = Caller.LoginId.UUID;
        var param = new Param { ["uuid"] = uuid, ["os_type"] = Caller.ClientConfig.OSType };
        var answer = await PostJson<LoginDTO>("/api/v2/users/login", param, cancelAutoHideLoadingFlag).OrThrow();
        // A player created now would be lost when the game closes. The player has already been told.
        if (!Caller.LoginId.SetupUUID(uuid) && answer.UserData.Player.ID == 0)
            throw new ConnectionErrorException(ServerConfigModel.RESPONSE_STATUS_KIND.SUCCESS);
        Caller.ServerConfig.ClientId = answer.ClientId;
        return answer;
    }

    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public async Task<IReadOnlyList<LoginBonusDTO>> GetLoginBonus() =>
        (await PostJson<LoginBonusesDTO>("/api/v2/login_bonuses/receive").OrThrow()).LoginBonuses;

    /// <summary>Links this device to the account whose owner issued the token.</summary>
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

    /// <summary>Reports that an external login has been linked to the player, or unlinked.</summary>
    /// <exception cref="ConnectionErrorException">The server refused, or can't be reached.</exception>
    public Task SnsLinkage(string snsKind, bool isLinked) =>
        NonResultPostJson("/api/v2/users/sns_linkage", new() { ["sns_kind"] = snsKind, ["linked"] = isLinked }).OrThrow();
}

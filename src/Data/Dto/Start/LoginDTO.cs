namespace Tarvo.Data.DTO;

/// <summary>The response to a login or to creating a player.</summary>
public sealed class LoginDTO : Record
{
    public string Uuid { get; init; } = "";

    /// <summary>Sent with every later request.</summary>
    public string ClientId { get; init; } = "";

    /// <summary>Opens the web page for transferring an account.</summary>
    public string MsToken { get; init; } = "";
    public string Birthday { get; init; } = "";
    public ApplicationConfigDTO ApplicationConfig { get; init; } = new();
    public UserDataDTO UserData { get; init; } = new();

    /// <summary>The chat channel of this login.</summary>
    public FayeChannelDTO FayeChannel { get; init; } = new();
}

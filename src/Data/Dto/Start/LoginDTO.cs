namespace Tarvo.Data.DTO;

/// <summary>The answer of the login and of creating a player.</summary>
public sealed class LoginDTO : Record
{
    public string Uuid { get; init; } = "";

    /// <summary>Sent with every later request.</summary>
    public string ClientId { get; init; } = "";

    /// <summary>Opens the page on which an account is inherited.</summary>
    public string MsToken { get; init; } = "";
    public string Birthday { get; init; } = "";
    public ApplicationConfigDTO ApplicationConfig { get; init; } = new();
    public UserDataDTO UserData { get; init; } = new();

    /// <summary>The chat channel of this login.</summary>
    public FayeChannelDTO FayeChannel { get; init; } = new();
}

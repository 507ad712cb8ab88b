namespace Tarvo.Data.DTO;

/// <summary>Opens a web page in the player's name.</summary>
public sealed class JwtTokenDTO : Record
{
    public string Token { get; init; } = "";
}

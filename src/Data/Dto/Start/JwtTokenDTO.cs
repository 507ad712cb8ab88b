namespace Tarvo.Data.DTO;

/// <summary>A token that opens a web page for the signed-in player.</summary>
public sealed class JwtTokenDTO : Record
{
    public string Token { get; init; } = "";
}

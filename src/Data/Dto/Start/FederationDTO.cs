namespace Tarvo.Data.DTO;

/// <summary>The account that a federation linked.</summary>
public sealed class FederationDTO : Record
{
    public string UUID { get; init; } = "";
}

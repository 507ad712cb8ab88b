namespace Tarvo.Data.DTO;

/// <summary>The linked account.</summary>
public sealed class FederationDTO : Record
{
    public string UUID { get; init; } = "";
}

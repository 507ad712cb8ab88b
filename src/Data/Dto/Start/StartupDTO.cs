namespace Tarvo.Data.DTO;

/// <summary>The first answer of all: where the servers are.</summary>
public sealed class StartupDTO : Record
{
    public AccessPointDTO AccessPoint { get; init; } = new();

    /// <summary>News that the player has not read.</summary>
    public IReadOnlyList<int> NewCmsIds { get; init; } = [];
}

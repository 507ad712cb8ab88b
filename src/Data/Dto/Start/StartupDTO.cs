namespace Tarvo.Data.DTO;

/// <summary>The first response of all, with the addresses of the servers.</summary>
public sealed class StartupDTO : Record
{
    public AccessPointDTO AccessPoint { get; init; } = new();

    /// <summary>News that the player hasn't read.</summary>
    public IReadOnlyList<int> NewCmsIds { get; init; } = [];
}

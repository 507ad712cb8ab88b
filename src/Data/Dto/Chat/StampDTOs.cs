namespace Tarvo.Data.DTO;

/// <summary>The stamps, and those just granted.</summary>
public sealed class StampDTOs : ResponseBaseDTO
{
    public IReadOnlyList<StampDTO> Stamps => UserDataDTO?.Stamps ?? [];
    public IReadOnlyList<StampDTO> Changes => RewardDTO?.Stamps ?? [];
}

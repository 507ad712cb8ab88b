namespace Tarvo.Data.DTO;

/// <summary>The response to restoring stamina with gems or an item.</summary>
public sealed class PlayerResponseDTO : ResponseBaseDTO
{
    public PlayerDTO Player => UserDataDTO?.Player ?? new();
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}

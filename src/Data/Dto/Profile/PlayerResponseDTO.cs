namespace Tarvo.Data.DTO;

/// <summary>Stamina bought or restored by an item.</summary>
public sealed class PlayerResponseDTO : ResponseBaseDTO
{
    public PlayerDTO Player => UserDataDTO?.Player ?? new();
    public GemDTO Gem => UserDataDTO?.Gem ?? new();
}

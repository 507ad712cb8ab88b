namespace Tarvo.Data.DTO;

/// <summary>The emblem points.</summary>
public sealed class UpdateEmblemDTO : ResponseBaseDTO
{
    public EmblemPointDTO EmblemPoint => UserDataDTO?.EmblemPoint ?? new();
}

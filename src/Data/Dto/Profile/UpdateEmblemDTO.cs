namespace Tarvo.Data.DTO;

public sealed class UpdateEmblemDTO : ResponseBaseDTO
{
    public EmblemPointDTO EmblemPoint => UserDataDTO?.EmblemPoint ?? new();
}

namespace Tarvo.Data.DTO;

/// <summary>The chat.</summary>
public sealed class MessageDTOs : ResponseBaseDTO
{
    public MessageAPIDTO MessageAPIs => UserDataDTO?.Messages ?? new();
}

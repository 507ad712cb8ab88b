/*
 * Unwraps the chat from a response, or gives an empty one.
 */
namespace Tarvo.Data.DTO;

public sealed class MessageDTOs : ResponseBaseDTO
{
    public MessageAPIDTO MessageAPIs => UserDataDTO?.Messages ?? new();
}

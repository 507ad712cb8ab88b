namespace Tarvo.Data.DTO;

/// <summary>A chat room with selected members.</summary>
public sealed class ChatRoomDTO : Record
{
    public long Id { get; init; }
    public string Name { get; init; } = "";
    public string Code { get; init; } = "";
    public string RoomChannelCode => "/chat/" + Code;
}

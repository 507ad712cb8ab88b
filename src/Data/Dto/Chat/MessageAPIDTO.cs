namespace Tarvo.Data.DTO;

/// <summary>The chat, as the server sends it.</summary>
public sealed class MessageAPIDTO : Record
{
    public IReadOnlyList<MessageDTO> Messages { get; init; } = [];

    /// <summary>Stamps that the player can send.</summary>
    public IReadOnlyList<StampDTO> Stamps { get; init; } = [];
    public IReadOnlyList<StampDTO> RecentStamps { get; init; } = [];
    public IReadOnlyList<ChatRoomDTO> Rooms { get; init; } = [];
    public IReadOnlyList<FayeChannelDTO> Channels { get; init; } = [];
}

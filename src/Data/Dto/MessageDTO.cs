using Tarvo.Data.Master;

namespace Tarvo.Data.DTO;

/// <summary>The chat as the server answers it.</summary>
public sealed class MessageAPIDTO : Record
{
    public IReadOnlyList<MessageDTO> Messages { get; init; } = [];

    /// <summary>Stamps that the player can send.</summary>
    public IReadOnlyList<StampDTO> Stamps { get; init; } = [];
    public IReadOnlyList<StampDTO> RecentStamps { get; init; } = [];
    public IReadOnlyList<ChatRoomDTO> Rooms { get; init; } = [];
    public IReadOnlyList<FayeChannelDTO> Channels { get; init; } = [];
}

/// <summary>One message: a stamp, or a text where <see cref="StampCode"/> is empty.</summary>
public sealed class MessageDTO : Record
{
    public string StampCode { get; init; } = "";
    public string Content { get; init; } = "";
    public string Time { get; init; } = "";
    public string CreatedAt { get; init; } = "";
    public string PlayerDisplayId { get; init; } = "";
    public string PlayerName { get; init; } = "";
    public int PlayerCollectionRank { get; init; }
    public string PlayerCollectionLevelCode { get; init; } = "";
    public string PlayerTitle { get; init; } = "";
    public string PlayerIcon { get; init; } = "";
    public string PlayerIconFrame { get; init; } = "";
    public string EmblemCode { get; init; } = "";
}

/// <summary>A room with chosen members.</summary>
public sealed class ChatRoomDTO : Record
{
    public long Id { get; init; }
    public string Name { get; init; } = "";
    public string Code { get; init; } = "";
    public string RoomChannelCode => "/chat/" + Code;
}

/// <summary>A channel that is open to everybody.</summary>
public sealed class FayeChannelDTO : Record
{
    public enum Traffic
    {
        None = 0,
        Comfortable = 1,
        Budy = 2,
        Full = 3,
    }

    public string Host { get; init; } = "";
    public int Channel { get; init; }

    [JsonPropertyName("traffic")]
    public Traffic TrafficType { get; init; }
    public string ChannelName => $"CH {Channel}";
}

/// <summary>A picture that the player can send.</summary>
public sealed class StampDTO : Record
{
    public string Code { get; set; } = "";

    /// <summary>The player has not seen it yet.</summary>
    public bool IsNew { get; set; }
    public StampMaster? Master { get; private set; }

    public void SetMaster(StampMaster? master) => Master = master;

    public void HideNew() => IsNew = false;
}

/*
 * Creates one ChatRoom for each pair of channel and room code, twelve in all, and finds them by
 * that pair. The dictionary doesn't change after construction, so Find and TrafficOf read it
 * without a lock, while each room guards its own messages and listeners. Message stands apart: it
 * builds the MessageDTO that Neighbours passes to ChatRoom.Say.
 */
namespace Tarvo.Server.Chat;

/// <summary>All rooms of all channels. Each channel has the same rooms, but its own conversations.</summary>
sealed class ChatHall(GameServerOptions options)
{
    /// <summary>
    /// _regulars needs an entry for each channel, or TrafficOf throws for those beyond its end.
    /// </summary>
    public const int ChannelCount = 4;

    /// <summary>This many listeners make a channel busy; twice as many make it full.</summary>
    const int Busy = 50;

    /// <summary>Invented listeners of each channel, besides the players.</summary>
    static readonly int[] _regulars = [0, 0, Busy, 2 * Busy];

    /// <summary>
    /// A room's Code is in its key and its file name, so under a changed code the room opens
    /// without its earlier messages.
    /// </summary>
    public static readonly IReadOnlyList<ChatRoomDTO> Rooms =
    [
        new()
        {
            Id = 1,
            Code = "plaza",
            Name = "ほしあかり広場",
        },
        new()
        {
            Id = 2,
            Code = "council",
            Name = "そうだん小屋",
        },
        new()
        {
            Id = 3,
            Code = "album",
            Name = "シールじまん会",
        },
    ];

    readonly Dictionary<(int Channel, string Code), ChatRoom> _rooms = (
        from channel in Enumerable.Range(1, ChannelCount)
        from room in Rooms
        select (Key: (channel, room.Code), Room: new ChatRoom(room, PathOf(options, channel, room)))
    ).ToDictionary(entry => entry.Key, entry => entry.Room);

    public ChatRoom? Find(int channel, string code) => _rooms.GetValueOrDefault((channel, code));

    /// <summary>
    /// Channel 1 is Budy from 50 listeners, summed over its rooms, and Full from 100. Channel 3
    /// starts at 50, so it is at least Budy, and channel 4 is Full even without players.
    /// </summary>
    public FayeChannelDTO.Traffic TrafficOf(int channel) =>
        (_regulars[channel - 1] + Rooms.Sum(room => _rooms[(channel, room.Code)].ListenerCount)) switch
        {
            < Busy => FayeChannelDTO.Traffic.Comfortable,
            < 2 * Busy => FayeChannelDTO.Traffic.Budy,
            _ => FayeChannelDTO.Traffic.Full,
        };

    /// <summary>A message, with what others see of its author's card.</summary>
    public static MessageDTO Message(ProfileDTO who, DateTimeOffset at, string content, string stampCode = "") =>
        new()
        {
            Content = content,
            StampCode = stampCode,
            Time = $"{at.ToOffset(GameTime.Offset):M/d HH:mm}",
            CreatedAt = at.Text(),
            PlayerDisplayId = who.DisplayId,
            PlayerName = who.PlayerName,
            PlayerCollectionRank = who.CollectionBookLevel,
            PlayerCollectionLevelCode = who.CollectionLevelCode,
            PlayerTitle = who.TitleCode,
            PlayerIcon = who.UnitCode,
            PlayerIconFrame = who.IconFrameCode,
            EmblemCode = who.EmblemCode,
        };

    static string PathOf(GameServerOptions options, int channel, ChatRoomDTO room) =>
        Path.Combine(options.StateFolder, "chat", $"{channel}_{room.Code}.jsonl");
}

/*
 * Holds the state of the chat and keeps at most one live connection, for the current channel and
 * room. GetRooms, SetCurrentChatRoom and DecideChannel close that connection, settle the room and
 * open a new one. They don't load what was said before: GetMessages does that, and merges in what
 * arrived meanwhile. Live messages enter through Receive, are added to the lists and announced by
 * a signal. Stamps are loaded separately, and the recent ones are derived from them and the usage
 * model.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Mirel.Engine;
using R3;
using Tarvo.Data.DTO;
using Tarvo.Data.Json;
using Tarvo.Data.Master;
using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>
/// The chat: where the player is, what is said there, and what is about to be sent. What the player says isn't added here; it comes back
/// from the server like everybody else's words.
/// </summary>
public sealed class MessageModel : BaseModel
{
    [Inject]
    readonly ChatStampUsageModel _chatStampUsageModel;

    [Inject]
    readonly StampMasterModel _stampMasterModel;

    readonly ReactiveProperty<FayeChannelDTO?> _currentFayeChannel = new();
    readonly ReactiveProperty<FayeChannelDTO?> _currentSelectedFayeChannel = new();
    readonly ReactiveProperty<ChatRoomDTO?> _currentChatRoom = new();
    readonly ReactiveProperty<StampDTO?> _currentStamp = new();
    /// <summary>
    /// Sent for live messages only and carries none of them; the listener reads Messages.
    /// GetMessages doesn't raise it.
    /// </summary>
    readonly Signal<Unit> _receiveMessageCommand = new();

    /// <summary>What came over the line while the room's messages were being loaded.</summary>
    readonly List<MessageDTO> _received = [];
    /// <summary>
    /// Live messages are added in place, but a room change or a load puts a new list here, so a
    /// reference kept from Messages can go stale.
    /// </summary>
    List<MessageDTO> _messages = [];
    FayeConnection? _connection;

    public IReadOnlyList<FayeChannelDTO> FayeChannels { get; private set; } = [];
    public IReadOnlyList<ChatRoomDTO> ChatRooms { get; private set; } = [];
    public IReadOnlyList<MessageDTO> Messages => _messages;

    /// <summary>By their priority.</summary>
    public IReadOnlyList<StampDTO> Stamps { get; private set; } = [];
    public IReadOnlyList<StampDTO> RecentStampsForSeal { get; private set; } = [];
    public IReadOnlyList<StampDTO> RecentStampsForMessage { get; private set; } = [];

    /// <summary>Typed, not sent.</summary>
    public string UnsubmittedMessage { get; private set; } = "";
    public FayeChannelDTO? CurrentFayeChannel => _currentFayeChannel.Value;
    public FayeChannelDTO? CurrentSelectedFayeChannel => _currentSelectedFayeChannel.Value;
    public ChatRoomDTO? CurrentChatRoom => _currentChatRoom.Value;
    public StampDTO? CurrentStamp => _currentStamp.Value;

    public Observable<FayeChannelDTO?> CurrentFayeChannelObservable => _currentFayeChannel;
    public Observable<FayeChannelDTO?> CurrentSelectedFayeChannelObservable => _currentSelectedFayeChannel;
    public Observable<ChatRoomDTO?> CurrentChatRoomObservable => _currentChatRoom;
    public Observable<StampDTO?> CurrentStampObservable => _currentStamp;
    public Observable<Unit> ReceiveMessageObservable => _receiveMessageCommand;

    /// <summary>
    /// Drops only the pending choices. Channel, room, messages and connection stay.
    /// </summary>
    public void Initialize()
    {
        _currentStamp.Value = null;
        _currentSelectedFayeChannel.Value = null;
    }

    /// <summary>
    /// Neither the room nor the connection follows; GetRooms opens the line afterwards.
    /// DecideChannel is the way to switch while one is open.
    /// </summary>
    public void SetLoginFayeChannel(FayeChannelDTO channel) => _currentFayeChannel.Value = channel;

    public void SetSelectedFayeChannel(FayeChannelDTO? channel) => _currentSelectedFayeChannel.Value = channel;

    public void SetCurrentStamp(StampDTO? stamp) => _currentStamp.Value = stamp;

    public void SetUnsubmittedMessage(string text) => UnsubmittedMessage = text;

    // --- rooms and channels

    public async Task GetChannels(bool cancelAutoHideLoadingFlag) =>
        FayeChannels = await new MessageProxy(this).GetChannels(cancelAutoHideLoadingFlag);

    /// <summary>The first time, the first room is entered.</summary>
    public async Task GetRooms(bool cancelAutoHideLoadingFlag)
    {
        // Awaited before anything is closed, so a request that throws leaves the old connection
        // running.
        ChatRooms = await new MessageProxy(this).GetRooms(cancelAutoHideLoadingFlag);
        CloseFayeChannel();
        if (CurrentChatRoom is null)
            InitializeRoom();
        OpenFayeClient();
    }

    public void InitializeRoom()
    {
        _messages = [];
        // OnNext notifies even if the value is the same, unlike setting Value. Listeners thus
        // learn that the messages were emptied when a new channel starts in the same room. Without
        // rooms the value is null.
        _currentChatRoom.OnNext(ChatRooms.FirstOrDefault());
    }

    public void SetCurrentChatRoom(long roomId)
    {
        CloseFayeChannel();
        // Choosing the current room again keeps its messages and only renews the connection.
        if (CurrentChatRoom?.Id != roomId)
        {
            // What was said elsewhere never stands under another room's name, even when the new one can't be loaded.
            _messages = [];
            // An unknown ID leaves no current room, and then OpenFayeClient opens nothing.
            _currentChatRoom.Value = ChatRooms.FirstOrDefault(room => room.Id == roomId);
        }
        OpenFayeClient();
    }

    public void DecideChannel()
    {
        // Both are read before the selection is cleared, which happens even if the channel stays
        // the same.
        var (before, selected) = (CurrentFayeChannel, CurrentSelectedFayeChannel);
        _currentSelectedFayeChannel.Value = null;
        if (selected is null || selected == before)
            return;
        CloseFayeChannel();
        _currentFayeChannel.Value = selected;
        InitializeRoom();
        OpenFayeClient();
    }

    public void OpenFayeClient()
    {
        // Without a host or a room this returns before touching an existing connection, which is
        // why the callers here close it first.
        if (CurrentFayeChannel is not { Host.Length: > 0 } channel || CurrentChatRoom is not { } room)
            return;
        FayeClient.SetHost(channel.Host);
        // The old line ends before the new one begins, so that two don't feed the same lists.
        _connection?.Dispose();
        _connection = new FayeConnection(channel.Host, room.RoomChannelCode, Receive);
    }

    public void CloseFayeChannel()
    {
        _connection?.Dispose();
        _connection = null;
    }

    // --- messages

    /// <summary>What was said in the current room. An answer that comes after the player has left is dropped.</summary>
    public async Task GetMessages()
    {
        if (CurrentFayeChannel is not { } channel || CurrentChatRoom is not { } room)
            return;
        // Emptied right before the request, so that it holds just what arrives during the wait.
        _received.Clear();
        var messages = await new MessageProxy(this).Get(channel.Channel, room.Id, false);
        if (CurrentFayeChannel != channel || CurrentChatRoom != room)
            return;
        // If the server answers A and B while B and C come over the line, B is recognised and only
        // C is appended: A, B, C.
        _messages = [.. messages, .. _received.Where(late => !messages.Any(known => IsSame(known, late)))];
    }

    /// <summary>
    /// Compares time, sender, text and stamp; messages equal in all four count as one.
    /// </summary>
    static bool IsSame(MessageDTO a, MessageDTO b) =>
        (a.CreatedAt, a.PlayerDisplayId, a.Content, a.StampCode) == (b.CreatedAt, b.PlayerDisplayId, b.Content, b.StampCode);

    /// <summary>
    /// Data that can't be read throws into the connection's Tell, which logs it and keeps the line
    /// open.
    /// </summary>
    void Receive(JsonNode data) => ReceiveMessageByFaye(data.Deserialize<MessageDTO>(RecordJson.Options)!);

    public void ReceiveMessageByFaye(MessageDTO message)
    {
        // Kept twice: in the shown list at once, and here so that a running GetMessages, which
        // replaces that list, doesn't lose it.
        _received.Add(message);
        _messages.Add(message);
        _receiveMessageCommand.Send(Unit.Default);
    }

    /// <exception cref="ConnectionErrorException">The message was not sent; nothing has changed.</exception>
    public async Task PostMessage(string content, StampDTO? stamp)
    {
        if (CurrentFayeChannel is not { } channel || CurrentChatRoom is not { } room)
            return;
        await new MessageProxy(this).Post(channel.Channel, room.Id, content, stamp?.Code ?? "");
        if (stamp is null)
        {
            // Only a text clears the draft. A stamp sent in between leaves the typed words alone.
            UnsubmittedMessage = "";
            return;
        }
        // A stamp without a master isn't a seal here and counts as a message stamp.
        if (stamp.Master?.StampKind == StampMaster.Kind.Seal)
            _chatStampUsageModel.AddStampForSeal(stamp.Code);
        else
            _chatStampUsageModel.AddStampForMessage(stamp.Code);
        UpdateRecentStamp();
    }

    // --- stamps

    public async Task GetStamps(bool cancelAutoHideLoadingFlag)
    {
        var stamps = await new MessageProxy(this).GetStamps(cancelAutoHideLoadingFlag);
        // Masters are set before sorting, which needs their priority. A stamp without one sorts
        // last, and equal priorities keep the server's order.
        foreach (var stamp in stamps)
            stamp.SetMaster(_stampMasterModel.GetMaster(stamp.Code));
        Stamps = [.. stamps.OrderBy(stamp => stamp.Master?.Priority ?? int.MaxValue)];
        // Comes last because the recent stamps are looked up in the new list.
        UpdateRecentStamp();
    }

    /// <summary>A stamp that the player no longer has is left out.</summary>
    public void UpdateRecentStamp()
    {
        RecentStampsForMessage = Owned(_chatStampUsageModel.RecentUsedForMessage);
        RecentStampsForSeal = Owned(_chatStampUsageModel.RecentUsedForSeal);
    }

    /// <summary>
    /// Keeps the order of the codes. With stamps a and b, the codes b, x, a give b, a: x finds
    /// null, which OfType drops.
    /// </summary>
    List<StampDTO> Owned(IEnumerable<string> codes) =>
        [.. codes.Select(code => Stamps.FirstOrDefault(stamp => stamp.Code == code)).OfType<StampDTO>()];
}

using Tarvo.Model.Master;

namespace Tarvo.Model;

/// <summary>
/// The chat: the current channel and room, the messages there, and the one being written. The player's own messages aren't added here,
/// because the server sends them back like everyone else's.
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
    readonly Signal<Unit> _receiveMessageCommand = new();
    readonly Signal _unreachableCommand = new();
    readonly ReactiveProperty<bool> _hasMissed = new();

    /// <summary>Stamps that the player hasn't seen yet. The server marks each as new only once.</summary>
    readonly HashSet<string> _unseenStamps = [];

    /// <summary>The current room's messages. A response that arrives after the player has left the room goes into its old log.</summary>
    ChatLog _log = new();
    FayeProxy? _activeFayeProxy;

    public IReadOnlyList<FayeChannelDTO> FayeChannels { get; private set; } = [];
    public IReadOnlyList<ChatRoomDTO> ChatRooms { get; private set; } = [];
    public IReadOnlyList<MessageDTO> Messages => _log.Messages;

    /// <summary>Sorted by priority.</summary>
    public IReadOnlyList<StampDTO> Stamps { get; private set; } = [];
    public IReadOnlyList<StampDTO> RecentStampsForSeal { get; private set; } = [];
    public IReadOnlyList<StampDTO> RecentStampsForMessage { get; private set; } = [];

    /// <summary>Text that the player has typed, but not sent.</summary>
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

    /// <summary>Sent when the channel's host isn't a valid address.</summary>
    public Observable<Unit> UnreachableObservable => _unreachableCommand;

    /// <summary>Whether messages may be missing, because the last load failed.</summary>
    public Observable<bool> HasMissedObservable => _hasMissed;

    /// <summary>Whether the room's new messages arrive by push.</summary>
    public bool IsListening => _activeFayeProxy is { IsListening: true };

    public void Initialize()
    {
        _currentStamp.Value = null;
        _currentSelectedFayeChannel.Value = null;
    }

    public void SetLoginFayeChannel(FayeChannelDTO channel)
    {
        if (channel.Channel != CurrentFayeChannel?.Channel)
            _log = new();
        _currentFayeChannel.Value = channel;
    }

    public void SetSelectedFayeChannel(FayeChannelDTO? channel) => _currentSelectedFayeChannel.Value = channel;

    public void SetCurrentStamp(StampDTO? stamp) => _currentStamp.Value = stamp;

    public void SetUnsubmittedMessage(string text) => UnsubmittedMessage = text;

    // --- rooms and channels

    public async Task GetChannels(bool cancelAutoHideLoadingFlag) =>
        FayeChannels = await new MessageProxy(this).GetChannels(cancelAutoHideLoadingFlag);

    /// <summary>Loads the rooms, and reconnects. The first time, the player enters the first room.</summary>
    public async Task GetRooms(bool cancelAutoHideLoadingFlag)
    {
        ChatRooms = await new MessageProxy(this).GetRooms(cancelAutoHideLoadingFlag);
        CloseFayeChannel();
        if (CurrentChatRoom is null)
            InitializeRoom();
        OpenFayeClient();
    }

    public void InitializeRoom()
    {
        _log = new();
        _currentChatRoom.OnNext(ChatRooms.FirstOrDefault());
    }

    public void SetCurrentChatRoom(long roomId)
    {
        CloseFayeChannel();
        if (CurrentChatRoom?.Id != roomId)
        {
            // Don't show another room's messages under the new room's name, even if its own can't be loaded.
            _log = new();
            _currentChatRoom.Value = ChatRooms.FirstOrDefault(room => room.Id == roomId);
        }
        OpenFayeClient();
    }

    public void DecideChannel()
    {
        var (before, selected) = (CurrentFayeChannel, CurrentSelectedFayeChannel);
        _currentSelectedFayeChannel.Value = null;
        if (selected is null || selected == before)
            return;
        CloseFayeChannel();
        _currentFayeChannel.Value = selected;
        InitializeRoom();
        OpenFayeClient();
    }

    /// <summary>Opens the live connection. Without it, the room still works, but others' messages don't arrive by themselves.</summary>
    public void OpenFayeClient()
    {
        if (CurrentFayeChannel is not { } channel || CurrentChatRoom is not { } room)
            return;
        if (channel.Host.Length > 0)
            FayeClient.SetHost(channel.Host);
        try
        {
            _activeFayeProxy = new FayeProxy(this);
            _activeFayeProxy.CreateClient();
            _activeFayeProxy.OpenChatCh(room.RoomChannelCode);
        }
        catch (UriFormatException error)
        {
            CloseFayeChannel();
            CrashReports.SendErrorLog(error);
            Log.Exception(error);
            _unreachableCommand.Send();
        }
    }

    public void CloseFayeChannel()
    {
        _activeFayeProxy?.CloseChatCh();
        _activeFayeProxy = null;
    }

    // --- messages

    /// <summary>Loads the current room's messages.</summary>
    public Task GetMessages() => Load(inBackground: false);

    async Task Load(bool inBackground)
    {
        if (CurrentFayeChannel is not { } channel || CurrentChatRoom is not { } room)
            return;
        var proxy = new MessageProxy(this);
        try
        {
            await _log.Load(() =>
                inBackground ? proxy.GetInBackground(channel.Channel, room.Id) : proxy.Get(channel.Channel, room.Id, false)
            );
            _hasMissed.Value = false;
        }
        catch
        {
            _hasMissed.Value = true;
            throw;
        }
    }

    /// <summary>Fetches the messages missed while disconnected. Runs in the background, since it can happen at any time.</summary>
    public void CatchUp()
    {
        Fetch().Forget();

        async Task Fetch()
        {
            if (await Load(inBackground: true).Succeeds())
                _receiveMessageCommand.Send(Unit.Default);
        }
    }

    public void ReceiveMessageByFaye(MessageDTO message)
    {
        _log.Add(message);
        _receiveMessageCommand.Send(Unit.Default);
    }

    /// <exception cref="ConnectionErrorException">The message was not sent; nothing has changed.</exception>
    public async Task PostMessage(string content, StampDTO? stamp)
    {
        if (CurrentFayeChannel is not { } channel || CurrentChatRoom is not { } room)
            return;
        await new MessageProxy(this).Post(channel.Channel, room.Id, content, stamp?.Code ?? "");
        if (!IsListening)
            CatchUp();
        if (stamp is null)
        {
            // Text typed while the message was being sent belongs to the next one.
            if (UnsubmittedMessage.StartsWith(content, StringComparison.Ordinal))
                UnsubmittedMessage = UnsubmittedMessage[content.Length..];
            return;
        }
        stamp.HideNew();
        if (stamp.Master?.StampKind == StampMaster.Kind.Seal)
            _chatStampUsageModel.AddStampForSeal(stamp.Code);
        else
            _chatStampUsageModel.AddStampForMessage(stamp.Code);
        UpdateRecentStamp();
    }

    // --- stamps

    public async Task GetStamps(bool cancelAutoHideLoadingFlag) =>
        SetStamps(await new MessageProxy(this).GetStamps(cancelAutoHideLoadingFlag));

    public void SetStamps(IReadOnlyList<StampDTO> stamps)
    {
        _unseenStamps.UnionWith(stamps.Where(static stamp => stamp.IsNew).Select(static stamp => stamp.Code));
        foreach (var stamp in stamps)
        {
            stamp.SetMaster(_stampMasterModel.GetMaster(stamp.Code));
            stamp.IsNew = _unseenStamps.Contains(stamp.Code);
        }
        Stamps = [.. stamps.OrderBy(stamp => stamp.Master?.Priority ?? int.MaxValue)];
        UpdateRecentStamp();
    }

    /// <summary>Removes their "new" badge at the next load.</summary>
    public void MarkStampsAsSeen(IEnumerable<StampDTO> stamps) => _unseenStamps.ExceptWith(stamps.Select(static stamp => stamp.Code));

    /// <summary>Omits stamps that the player no longer has.</summary>
    public void UpdateRecentStamp()
    {
        RecentStampsForMessage = Owned(_chatStampUsageModel.RecentUsedForMessage);
        RecentStampsForSeal = Owned(_chatStampUsageModel.RecentUsedForSeal);
    }

    List<StampDTO> Owned(IEnumerable<string> codes) =>
        [.. codes.Select(code => Stamps.FirstOrDefault(stamp => stamp.Code == code)).OfType<StampDTO>()];
}

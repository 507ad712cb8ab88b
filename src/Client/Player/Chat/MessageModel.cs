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
    readonly Signal<Unit> _receiveMessageCommand = new();
    readonly Signal _unreachableCommand = new();
    readonly ReactiveProperty<bool> _hasMissed = new();

    /// <summary>The server calls a stamp new only once; here it stays so until the player has seen it.</summary>
    readonly HashSet<string> _unseenStamps = [];

    /// <summary>Of the current room. An answer that comes after the player has left goes into a log that nobody reads.</summary>
    ChatLog _log = new();
    FayeProxy? _activeFayeProxy;

    public IReadOnlyList<FayeChannelDTO> FayeChannels { get; private set; } = [];
    public IReadOnlyList<ChatRoomDTO> ChatRooms { get; private set; } = [];
    public IReadOnlyList<MessageDTO> Messages => _log.Messages;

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

    /// <summary>The channel's host is no address that a line could lead to.</summary>
    public Observable<Unit> UnreachableObservable => _unreachableCommand;

    /// <summary>What was said couldn't be fetched, and hasn't been since.</summary>
    public Observable<bool> HasMissedObservable => _hasMissed;

    /// <summary>What is said in the room arrives by itself.</summary>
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

    /// <summary>The first time, the first room is entered.</summary>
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
            // What was said elsewhere never stands under another room's name, even when the new one can't be loaded.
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

    /// <summary>Without a line the room can still be read and written to; only others' words don't come by themselves.</summary>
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

    /// <summary>What was said in the current room.</summary>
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

    /// <summary>Fetches what was said while the line didn't carry it. The line asks for it at any time, so it runs in the background.</summary>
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
            // What was typed while it was on its way belongs to the next message.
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

    /// <summary>They lose their mark at the next load.</summary>
    public void MarkStampsAsSeen(IEnumerable<StampDTO> stamps) => _unseenStamps.ExceptWith(stamps.Select(static stamp => stamp.Code));

    /// <summary>A stamp that the player no longer has is left out.</summary>
    public void UpdateRecentStamp()
    {
        RecentStampsForMessage = Owned(_chatStampUsageModel.RecentUsedForMessage);
        RecentStampsForSeal = Owned(_chatStampUsageModel.RecentUsedForSeal);
    }

    List<StampDTO> Owned(IEnumerable<string> codes) =>
        [.. codes.Select(code => Stamps.FirstOrDefault(stamp => stamp.Code == code)).OfType<StampDTO>()];
}

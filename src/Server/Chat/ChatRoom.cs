using Mirel.Engine;
using Tarvo.Server.State;
using Tarvo.Server.World;

namespace Tarvo.Server.Chat;

/// <summary>One room of one channel: its latest messages, and its listeners. Messages are saved before anybody gets them.</summary>
sealed class ChatRoom(ChatRoomDTO room, string path)
{
    const int Kept = 100;

    /// <summary>Neighbours talk as long as there are listeners. Only their last lines are kept, so that players find their own.</summary>
    const int TalkKept = 30;

    /// <summary>A file with this many lines is rewritten.</summary>
    const int LinesKept = 10 * Kept;

    static readonly HashSet<string> _neighbours = [.. Rivals.All.Select(static rival => rival.DisplayID)];

    readonly Lock _lock = new();
    readonly List<Action<byte[]>> _listeners = [];
    readonly List<MessageDTO> _messages = [];
    int _lines = -1;

    public bool HasListeners
    {
        get
        {
            lock (_lock)
                return _listeners.Count > 0;
        }
    }

    public int ListenerCount
    {
        get
        {
            lock (_lock)
                return _listeners.Count;
        }
    }

    /// <summary>Oldest first.</summary>
    public IReadOnlyList<MessageDTO> Messages
    {
        get
        {
            lock (_lock)
            {
                Open();
                return [.. _messages];
            }
        }
    }

    /// <param name="hear">Gets the encoded messages, and must not block.</param>
    /// <returns>Dispose it to stop listening.</returns>
    public IDisposable Listen(Action<byte[]> hear)
    {
        lock (_lock)
            _listeners.Add(hear);
        return new Listener(this, hear);
    }

    public void Say(MessageDTO message)
    {
        lock (_lock)
        {
            Open();
            Remember(message);
            Keep(message);
            var frame = ServerJson.Write(new[] { new { channel = room.RoomChannelCode, data = message } });
            foreach (var hear in _listeners)
                hear(frame);
        }
    }

    /// <summary>Loads the messages from before this server's start. A line that a kill cut short is left out.</summary>
    void Open()
    {
        if (_lines >= 0)
            return;
        _lines = 0;
        if (!File.Exists(path))
            return;
        foreach (var line in File.ReadLines(path))
            try
            {
                Remember(ServerJson.Read<MessageDTO>(System.Text.Encoding.UTF8.GetBytes(line)));
            }
            catch (System.Text.Json.JsonException) { }

        _lines = LinesKept;
    }

    void Remember(MessageDTO message)
    {
        _messages.Add(message);
        if (_messages.Count(IsTalk) > TalkKept)
            _messages.RemoveAt(_messages.FindIndex(IsTalk));
        else if (_messages.Count > Kept)
            _messages.RemoveAt(0);

        static bool IsTalk(MessageDTO message) => _neighbours.Contains(message.PlayerDisplayId);
    }

    /// <summary>Saves a message. If the disk is full, listeners still get it, and it is saved with the next one.</summary>
    void Keep(MessageDTO message)
    {
        try
        {
            PrivateFiles.CreateFolder(Path.GetDirectoryName(path)!);
            if (_lines >= LinesKept)
            {
                Rewrite();
                return;
            }
            File.AppendAllBytes(path, Line(message));
            _lines++;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // The file may end in the middle of a line now.
            _lines = LinesKept;
        }
    }

    void Rewrite()
    {
        File.WriteAllBytes(path + ".new", [.. _messages.SelectMany(Line)]);
        FinishedFile.Move(path + ".new", path);
        _lines = _messages.Count;
    }

    static byte[] Line(MessageDTO message) => [.. ServerJson.Write(message), (byte)'\n'];

    sealed class Listener(ChatRoom room, Action<byte[]> hear) : IDisposable
    {
        public void Dispose()
        {
            lock (room._lock)
                room._listeners.Remove(hear);
        }
    }
}

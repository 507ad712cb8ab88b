namespace Tarvo.Model;

/// <summary>The messages of one room. Each can arrive both by loading and by push, in either order, but is listed only once.</summary>
public sealed class ChatLog
{
    /// <summary>The messages pushed during each load in progress, oldest load first.</summary>
    readonly List<List<MessageDTO>> _loads = [];

    /// <summary>Loaded messages that may still arrive by push.</summary>
    List<MessageDTO> _loadedOnly = [];
    List<MessageDTO> _messages = [];

    public IReadOnlyList<MessageDTO> Messages => _messages;

    public async Task Load(Func<Task<IReadOnlyList<MessageDTO>>> ask)
    {
        List<MessageDTO> pushed = [];
        _loads.Add(pushed);
        try
        {
            var loaded = await ask();
            // Ignore a response that a later one has overtaken: it is out of date.
            if (_loads.IndexOf(pushed) is not (>= 0 and var older))
                return;
            _loads.RemoveRange(0, older);
            _loadedOnly =
            [
                .. loaded.Where(message =>
                    !_messages.Exists(known => IsSame(known, message)) || _loadedOnly.Exists(known => IsSame(known, message))
                ),
            ];
            _messages = [.. loaded, .. pushed.Where(late => !loaded.Any(known => IsSame(known, late)))];
        }
        finally
        {
            _loads.Remove(pushed);
        }
    }

    public void Add(MessageDTO message)
    {
        _loads.ForEach(pushed => pushed.Add(message));
        if (_loadedOnly.FindIndex(known => IsSame(known, message)) is >= 0 and var index)
            _loadedOnly.RemoveAt(index);
        else
            _messages.Add(message);
    }

    static bool IsSame(MessageDTO a, MessageDTO b) =>
        (a.CreatedAt, a.PlayerDisplayId, a.Content, a.StampCode) == (b.CreatedAt, b.PlayerDisplayId, b.Content, b.StampCode);
}

namespace Tarvo.Server.Files;

/// <summary>A file that stands under several names: made for the first of them, forgotten after the last.</summary>
sealed class SharedWork(Func<byte[]> make)
{
    readonly Lock _lock = new();
    int _users;
    byte[]? _file;

    public void Join() => _users++;

    public byte[] Take()
    {
        lock (_lock)
        {
            var file = _file ?? make();
            _file = --_users > 0 ? file : null;
            return file;
        }
    }
}

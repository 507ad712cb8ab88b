namespace Faye;

/// <summary>Hands what is received to the client, one message at a time, whichever thread brings it. Once closed, it drops everything.</summary>
public sealed class Notifier : IDisposable
{
    readonly Lock _sync = new();
    readonly List<NotificationMessage> _queue = [];
    readonly Subject<NotificationMessage> _added = new();
    bool _enabled = true;

    /// <summary>Told under the lock. The listener takes the message out when it is done with it.</summary>
    public Observable<NotificationMessage> OnQueueAddObservable => _added;

    public int Count
    {
        get
        {
            lock (_sync)
                return _queue.Count;
        }
    }

    public void Enqueue(Message message)
    {
        lock (_sync)
        {
            if (!_enabled)
                return;
            var notification = new NotificationMessage(message);
            _queue.Add(notification);
            _added.OnNext(notification);
        }
    }

    public void Dequeue(NotificationMessage notification)
    {
        lock (_sync)
            _queue.Remove(notification);
    }

    public void Clear()
    {
        lock (_sync)
            _queue.Clear();
    }

    public void Close()
    {
        lock (_sync)
            _enabled = false;
    }

    public void Dispose()
    {
        Close();
        Clear();
    }
}

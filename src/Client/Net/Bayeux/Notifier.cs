namespace Faye;

/// <summary>Passes received messages to the client one at a time, whichever thread they arrive on. Once closed, it drops them.</summary>
public sealed class Notifier : IDisposable
{
    readonly Lock _sync = new();
    readonly List<NotificationMessage> _queue = [];
    readonly Subject<NotificationMessage> _added = new();
    bool _enabled = true;

    /// <summary>Sends each message under the lock. The subscriber removes it with <see cref="Dequeue"/> once it has been handled.</summary>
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

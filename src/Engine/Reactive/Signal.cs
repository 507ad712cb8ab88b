using R3;

namespace Mirel.Engine;

/// <summary>
/// A stream that code sends values to. Unlike a reactive property, it stores none. Subscribers get each value at once, in the order in
/// which they subscribed, and stay subscribed even if they throw.
/// </summary>
public class Signal<T> : Observable<T>, IDisposable
{
    Seat[] _seats = [];
    bool _completed;

    public bool HasObservers => _seats.Length > 0;

    public void Send(T value)
    {
        // An observer added during a send gets the next value; a removed one gets nothing more.
        foreach (var seat in _seats)
            if (!seat.Gone)
                seat.Observer.OnNext(value);
    }

    protected override IDisposable SubscribeCore(Observer<T> observer)
    {
        if (_completed)
        {
            observer.OnCompleted();
            return Disposable.Empty;
        }
        var seat = new Seat(this, observer);
        _seats = [.. _seats, seat];
        return seat;
    }

    /// <summary>Ends the stream for all subscribers.</summary>
    public void Dispose()
    {
        _completed = true;
        var seats = _seats;
        _seats = [];
        foreach (var seat in seats)
            seat.Observer.OnCompleted();
        GC.SuppressFinalize(this);
    }

    sealed class Seat(Signal<T> signal, Observer<T> observer) : IDisposable
    {
        public Observer<T> Observer { get; } = observer;
        public bool Gone { get; private set; }

        public void Dispose()
        {
            Gone = true;
            signal._seats = signal._seats.Where(s => s != this).ToArray();
        }
    }
}

/// <summary>A signal without a value.</summary>
public sealed class Signal : Signal<Unit>
{
    public void Send() => Send(Unit.Default);
}

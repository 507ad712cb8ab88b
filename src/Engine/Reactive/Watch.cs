using R3;

namespace Mirel.Engine;

/// <summary>Streams that sample something once per frame, in the watcher phase.</summary>
public static class Watch
{
    /// <summary>The value at the first sample, then each time it has changed.</summary>
    public static Observable<T> Value<T>(Func<T> read) => Observable.Create<T, Func<T>>(read, static (observer, read) =>
        {
            var (first, last) = (true, default(T));
            return Stage.Current.Each(Phase.Watchers, () =>
            {
                var now = read();
                if (!first && EqualityComparer<T>.Default.Equals(now, last!))
                    return true;
                (first, last) = (false, now);
                observer.OnNext(now);
                return true;
            });
        });

    public static Observable<Unit> EveryFrame() => Observable.Create<Unit>(static observer => Stage.Current.Each(Phase.Watchers, () =>
            {
                observer.OnNext(Unit.Default);
                return true;
            }));

    /// <summary>Counts game time unless marked unscaled. Sends at most once per frame, however long that took.</summary>
    public static Observable<Unit> Every(float seconds, bool unscaled = false) =>
        Observable.Create<Unit>(observer =>
        {
            var left = seconds;
            return Stage.Current.Each(Phase.Watchers, () =>
            {
                if ((left -= unscaled ? Time.UnscaledDelta : Time.Delta) > 0)
                    return true;
                left = left % seconds + seconds;
                observer.OnNext(Unit.Default);
                return true;
            });
        });
}

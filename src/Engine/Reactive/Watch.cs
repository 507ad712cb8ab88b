using R3;

namespace Mirel.Engine;

/// <summary>Streams made of what is looked at once per frame, in the watcher step.</summary>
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

    /// <summary>Counts game time unless marked unscaled.</summary>
    public static Observable<Unit> Every(float seconds, bool unscaled = false) =>
        Observable.Create<Unit>(observer =>
        {
            var left = seconds;
            return Stage.Current.Each(Phase.Watchers, () =>
            {
                for (left -= unscaled ? Time.UnscaledDelta : Time.Delta; left <= 0; left += Math.Max(seconds, 1e-3f))
                    observer.OnNext(Unit.Default);
                return true;
            });
        });
}

using R3;

namespace Mirel.Engine;

public static class Streams
{
    /// <summary>Ignores double taps: passes one value, and drops those that follow within this many seconds of real time.</summary>
    public static Observable<T> FirstOfEach<T>(this Observable<T> source, float seconds) =>
        Observable.Defer(() =>
        {
            var open = double.NegativeInfinity;
            return source.Where(_ =>
            {
                if (Time.UnscaledNow < open - 1e-4)
                    return false;
                open = Time.UnscaledNow + seconds;
                return true;
            });
        });

    /// <summary>Delivers values on the main thread, in order. Always queues them, even if they were sent on the main thread.</summary>
    public static Observable<T> OnMainThread<T>(this Observable<T> source) =>
        Observable.Create<T, Observable<T>>(source, static (observer, source) =>
        {
            var gone = false;
            var subscription = source.Subscribe(value =>
                MainThread.Post(() =>
                {
                    if (!Volatile.Read(ref gone))
                        observer.OnNext(value);
                })
            );
            return Disposable.Create(() =>
            {
                Volatile.Write(ref gone, true);
                subscription.Dispose();
            });
        });

    /// <summary>The next value as a task.</summary>
    public static Task<T> Next<T>(this Observable<T> source, CancellationToken token = default) => source.FirstAsync(token);

    /// <summary>Disposes the subscription when the component is destroyed.</summary>
    public static T AddTo<T>(this T subscription, Component owner)
        where T : IDisposable => subscription.AddTo(owner.Gone);

    public static T AddTo<T>(this T subscription, SceneObject owner)
        where T : IDisposable => subscription.AddTo(owner.Gone);

    static T AddTo<T>(this T subscription, CancellationToken gone)
        where T : IDisposable
    {
        gone.Register(static s => ((IDisposable)s!).Dispose(), subscription);
        return subscription;
    }

    /// <summary>Disposes the subscription when the component is disabled. For subscriptions made whenever it is enabled.</summary>
    public static T WhileEnabled<T>(this T subscription, Component owner)
        where T : IDisposable
    {
        if (owner.IsLive)
            owner.EnabledPeriod.Add(subscription);
        else
            subscription.Dispose();
        return subscription;
    }
}

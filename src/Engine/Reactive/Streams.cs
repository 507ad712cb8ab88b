using R3;

namespace Mirel.Engine;

public static class Streams
{
    /// <summary>Lets one value through and swallows what follows within the window of real time: against double taps.</summary>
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

    /// <summary>Always queued and in order, never inside the sender's call, even when it was sent on the main thread.</summary>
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

    /// <summary>Ends the subscription when the part is destroyed.</summary>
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

    /// <summary>Ends the subscription when the part is switched off: for set-ups that run at every enabling.</summary>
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

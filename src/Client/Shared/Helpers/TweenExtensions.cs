namespace Tarvo.Shared;

/// <summary>The end of a tween as a stream. Each subscription replaces the tween's previous callback.</summary>
public static class TweenExtensions
{
    /// <summary>Sends the tween once it has completed. Unsubscribing before that kills it where it is.</summary>
    public static Observable<T> OnCompleteAsObservable<T>(this T tween)
        where T : Tween =>
        Observable.Create<T>(observer =>
        {
            tween.OnComplete(() =>
            {
                observer.OnNext(tween);
                observer.OnCompleted();
            });
            return Disposable.Create(tween.Kill);
        });

    /// <summary>The same, with the sequence paused until something subscribes.</summary>
    public static Observable<Sequence> PlayAsObservable(this Sequence sequence)
    {
        var speed = sequence.Speed;
        sequence.Speed = 0;
        return sequence.OnCompleteAsObservable().Do(onSubscribe: () => sequence.Speed = speed);
    }
}

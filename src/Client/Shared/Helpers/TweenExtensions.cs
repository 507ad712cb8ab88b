namespace Tarvo.Shared;

/// <summary>The end of a tween as a stream. Each subscription takes the place of the callback before it.</summary>
public static class TweenExtensions
{
    /// <summary>Tells the tween once, at its end. A listener that leaves before that kills it where it is.</summary>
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

    /// <summary>The same, and the sequence stands still until somebody listens.</summary>
    public static Observable<Sequence> PlayAsObservable(this Sequence sequence)
    {
        var speed = sequence.Speed;
        sequence.Speed = 0;
        return sequence.OnCompleteAsObservable().Do(onSubscribe: () => sequence.Speed = speed);
    }
}

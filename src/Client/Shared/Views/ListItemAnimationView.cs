using System.Numerics;

namespace Tarvo.View;

/// <summary>Fades a cell in, a little after the one before it. Depending on the type, the cell slides too.</summary>
public sealed class ListItemAnimationView : Component
{
    public enum AnimationType
    {
        None,
        FadeIn,
        FadeFromBottom,
        FadeFromLeft,
    }

    CanvasGroup? _canvasGroup;
    Sequence? _sequenceTween;
    Vector2 _defaultAnchoredPosition;

    /// <summary>Seconds until the first cell starts.</summary>
    public float StartDelayTime { get; init; }
    public float Time { get; init; } = .2f;

    /// <summary>Seconds between one cell and the next.</summary>
    public float DelayTimeWithIndex { get; init; } = .04f;
    public float MoveDelta { get; init; } = 48;
    public AnimationType Type { get; init; } = AnimationType.FadeFromBottom;

    protected override void OnCreated()
    {
        _defaultAnchoredPosition = Place.AnchoredPosition;
        _canvasGroup = Get<CanvasGroup>();
        Initialize();
    }

    /// <summary>Resets the cell to the start of the animation: invisible, and without taps.</summary>
    internal void Initialize()
    {
        if (_canvasGroup is not null)
            (_canvasGroup.Alpha, _canvasGroup.BlocksHits) = (0, false);
        _sequenceTween?.Kill();
        // A cell that only fades may have been moved by its list since.
        if (Type is AnimationType.FadeFromBottom or AnimationType.FadeFromLeft)
            Place.AnchoredPosition = _defaultAnchoredPosition;
    }

    /// <param name="index">The cell's turn.</param>
    public void StartAnimation(int index)
    {
        Initialize();
        StartAnimationAsync(index).Forget();
    }

    internal Task StartAnimationAsync(int index)
    {
        if (_canvasGroup is not { } group)
            return Task.CompletedTask;
        var wait = Math.Max(0, StartDelayTime + DelayTimeWithIndex * index);
        var sequence = new Sequence().With(this);
        _sequenceTween = sequence;
        sequence.Insert(wait, group.FadeTo(1, Time));
        var home = Place.AnchoredPosition;
        if (Type == AnimationType.FadeFromBottom)
        {
            Place.AnchoredPosition -= new Vector2(0, MoveDelta);
            sequence.Insert(wait, this.SlideY(home.Y, Time).Ease(Ease.OutCubic));
        }
        else if (Type == AnimationType.FadeFromLeft)
        {
            Place.AnchoredPosition -= new Vector2(MoveDelta, 0);
            sequence.Insert(wait, this.SlideX(home.X, Time).Ease(Ease.OutCubic));
        }
        sequence.Call(() => group.BlocksHits = true);
        return sequence.ToTask();
    }
}

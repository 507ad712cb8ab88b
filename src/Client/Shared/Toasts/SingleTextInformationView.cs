namespace Tarvo.View.Toast;

/// <summary>Slides down into its place, stays, and slides up again.</summary>
public sealed class SingleTextInformationView : Component
{
    const float Away = 100;

    readonly CanvasGroup _canvasGroup = new() { Alpha = 0 };
    readonly ToastFrame _singleText = Ui.Toast();
    float _fadeInTime,
        _displayTime,
        _fadeOutTime;
    Action? _onEndAnimation;

    public SingleTextInformationView() => this.With(_canvasGroup).Put(_singleText);

    public void Initialize(float fadeInTime, float displayTime, float fadeOutTime, string text, Action onEndAnimation)
    {
        (_fadeInTime, _displayTime, _fadeOutTime, _onEndAnimation) = (fadeInTime, displayTime, fadeOutTime, onEndAnimation);
        _singleText.Text = text;
        Place.At(0, Away);
        _canvasGroup.Alpha = 0;
    }

    protected override void OnStarted() => Animate().Forget();

    async Task Animate()
    {
        await Go(1, 0, _fadeInTime);
        await Wait.Delay(Math.Floor(_displayTime * 1000d), token: Gone);
        await Go(0, Away, _fadeOutTime);
        _onEndAnimation?.Invoke();
    }

    Task Go(float alpha, float y, float seconds) =>
        Task.WhenAll(_canvasGroup.FadeTo(alpha, seconds).ToTask(), this.SlideY(y, seconds).Ease(Ease.OutQuad).ToTask());
}

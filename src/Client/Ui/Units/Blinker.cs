namespace Tarvo.View;

/// <summary>Fades a component in and out, a second each way, until it is stopped. Each blinker is for one component at a time.</summary>
/// <param name="holdShown">Seconds for which the component stays visible before it fades out.</param>
/// <param name="holdHidden">Seconds for which it stays hidden before it fades in.</param>
public sealed class Blinker(float holdShown, float holdHidden)
{
    Tween? _running;

    /// <param name="isAtOnce">Whether to start fading without waiting first.</param>
    public void Start(CanvasGroup part, float from, float to, bool isAtOnce)
    {
        Stop();
        var hold =
            isAtOnce ? 0
            : to == 0 ? holdShown
            : holdHidden;
        part.Alpha = from;
        _running = part.FadeTo(to, 1).Delay(hold).OnComplete(() => Start(part, to, from, isAtOnce: false));
    }

    /// <summary>Leaves the component as it is at that moment.</summary>
    public void Stop() => _running?.Kill();
}

namespace Tarvo.View;

/// <summary>Fades a part in and out, a second each way, until it is stopped. One blinker serves one part at a time.</summary>
/// <param name="holdShown">Seconds for which the part stays seen before it fades.</param>
/// <param name="holdHidden">Seconds until it comes again.</param>
public sealed class Blinker(float holdShown, float holdHidden)
{
    Tween? _running;

    /// <param name="isAtOnce">Starts without the hold.</param>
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

    /// <summary>The part stays as it is just then.</summary>
    public void Stop() => _running?.Kill();
}

namespace Faye;

/// <summary>Calls back once on the caller's thread, in real time, since the server's timeouts don't follow the game's frames.</summary>
public static class Timer
{
    /// <returns>Cancels the timer when disposed.</returns>
    public static IDisposable FromMilliseconds(int milliseconds, Action callback) => FromSeconds(milliseconds / 1000f, callback);

    /// <returns>Cancels the timer when disposed.</returns>
    public static IDisposable FromSeconds(float seconds, Action callback)
    {
        var timer = new CancellationDisposable();
        Run(timer.Token).Forget();
        return timer;

        async Task Run(CancellationToken token)
        {
            await Task.Delay(TimeSpan.FromSeconds(Math.Max(seconds, .001f)), token);
            if (!token.IsCancellationRequested)
                callback();
        }
    }
}

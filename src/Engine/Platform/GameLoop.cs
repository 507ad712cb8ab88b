namespace Mirel.Engine;

/// <summary>Brings window and stage together until the game ends.</summary>
public static class GameLoop
{
    /// <summary>Work that the game finishes before it closes must not keep the player waiting longer than this.</summary>
    static readonly TimeSpan _longestQuit = TimeSpan.FromSeconds(5);

    /// <param name="window">Where the game is seen and touched.</param>
    /// <param name="stage">What is played.</param>
    /// <param name="drawn">Told once, when the first picture is on the screen.</param>
    public static void Run(DesktopWindow window, Stage stage, Action? drawn = null)
    {
        var pacer = new FramePacer();
        var (last, quitAt) = (WakingClock.Now, TimeSpan.MaxValue);
        Task? quitting = null;

        // Made once: a frame in which nothing happens allocates nothing.
        Action<WindowEvent> hear = Hear;
        // The window follows the mouse only between two frames, so that these are short while it is moved.
        Action whileHeld = () => Frame(60);
        while (quitting is not { IsCompleted: true } && WakingClock.Now < quitAt)
        {
            window.Pump(hear, whileHeld);
            Frame(window.TargetFrameRate);
        }
        if (quitting is { IsCompleted: false })
            Log.Warning("The game closed before all its work was done.");

        void Frame(int framesPerSecond)
        {
            var now = WakingClock.Now;
            stage.Step(now - last);
            last = now;

            if (!window.IsMinimised && (stage.NeedsDraw || window.IsStale))
            {
                window.Paint(stage);
                drawn?.Invoke();
                drawn = null;
            }
            pacer.Wait(framesPerSecond);
        }

        void Hear(WindowEvent e)
        {
            if (e.Kind == WindowEventKind.Quit && quitting is null)
                (quitting, quitAt) = (stage.Quit(), WakingClock.Now + _longestQuit);
            if (e.Kind is WindowEventKind.Minimised or WindowEventKind.Restored)
                stage.Pause(e.Kind == WindowEventKind.Minimised);
            stage.Input.Push(e);
        }
    }
}

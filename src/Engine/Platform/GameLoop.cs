namespace Mirel.Engine;

/// <summary>Runs the game in its window until it ends.</summary>
public static class GameLoop
{
    /// <summary>Work that the game finishes before it closes must not keep the player waiting longer than this.</summary>
    static readonly TimeSpan _longestQuit = TimeSpan.FromSeconds(5);

    /// <param name="drawn">Called once, when the first picture is on the screen.</param>
    /// <inheritdoc cref="DesktopWindow.CheckDesktop" path="/exception"/>
    public static void Run(DesktopWindow window, Stage stage, Action? drawn = null)
    {
        var pacer = new FramePacer();
        var (last, quitAt) = (WakingClock.Now, TimeSpan.MaxValue);
        Task? quitting = null;

        // Created once, so that an idle frame doesn't allocate.
        Action<WindowEvent> hear = Hear;
        // While the player moves the window, it follows the mouse only between frames, so keep them short.
        Action whileHeld = () => Frame(60);
        while (quitting is not { IsCompleted: true } && WakingClock.Now < quitAt)
        {
            window.Pump(hear, whileHeld);
            Frame(window.TargetFrameRate);
        }
        if (quitting is { IsCompleted: false })
            Log.Warning("The game closed before all its work was done.");
        window.CheckDesktop();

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

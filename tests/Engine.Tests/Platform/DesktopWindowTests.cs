/*
 * Checks how a window keeps drawing while the system holds its event loop, as during a resize.
 * SDL's dummy driver makes this possible without a display. Pump takes a callback for events and
 * one for frames, and Hold, called from within either, imitates the system's repeated event.
 */
using SDL;
using static SDL.SDL3;

namespace Mirel.Engine.Tests;

public sealed class DesktopWindowTests : IDisposable
{
    readonly DesktopWindow _window;

    public DesktopWindowTests()
    {
        // SDL reads the hint when video starts, so it has to be set before the window is made.
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        _window = new DesktopWindow("Test", drawing: static () => DrawingMode.Software);
        _window.Pump(static _ => { });
    }

    public void Dispose()
    {
        _window.Dispose();
        SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
    }

    /// <summary>Sends the event that Windows repeats before it returns from another one.</summary>
    static unsafe void Hold()
    {
        var exposed = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_WINDOW_EXPOSED };
        exposed.window.data1 = 1;
        // SDL calls event watchers inside SDL_PushEvent, so a frame can run before this returns.
        SDL_PushEvent(&exposed);
    }

    [Fact]
    public void The_screen_may_sleep_until_the_game_says_otherwise() => Assert.False(_window.NeverSleep);

    [Fact]
    public void Frames_go_on_while_the_window_is_held_but_are_never_nested()
    {
        var frames = 0;
        _window.Quit();
        _window.Pump(
            _ =>
            {
                Hold();
                Hold();
            },
            () =>
            {
                frames++;
                Hold();
            }
        );
        Hold();
        // The two calls from the event callback give one frame each. Those inside a frame, and the
        // one after Pump, give none.
        Assert.Equal(2, frames);
    }

    [Fact]
    public void A_frame_that_fails_while_the_window_is_held_throws_once_it_is_released()
    {
        var (frames, isLetGo) = (0, false);
        _window.Quit();
        var error = Assert.Throws<InvalidOperationException>(() =>
            _window.Pump(
                _ =>
                {
                    Hold();
                    Hold();
                    isLetGo = true;
                },
                () =>
                {
                    frames++;
                    throw new InvalidOperationException("No picture");
                }
            )
        );
        // The second Hold draws no further frame, and the event callback runs to its end before
        // Pump throws.
        Assert.Equal(("No picture", 1, true), (error.Message, frames, isLetGo));
        // The error is thrown just once; a later Pump works again.
        _window.Pump(static _ => { });
    }
}

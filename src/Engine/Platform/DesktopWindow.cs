using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>
/// The game's window, and through it the machine: clipboard, browser, text input. Use it only on the thread that opened it.
/// </summary>
public sealed unsafe class DesktopWindow : IDevice, IDisposable
{
    const int SmallestWidth = 480;
    const int SmallestHeight = 270;

    readonly IDevice _before = Device.Current;
    SDL_Window* _window;
    readonly IWindowSurface _surface;
    readonly Desktop _desktop;
    readonly Fingers _fingers = new();
    int _framesPerSecond = 30;
    (int X, int Y, int Height) _caret;

    /// <summary>Opens the window, smaller than requested if the desktop has less room.</summary>
    /// <param name="drawing">Called once the desktop has answered, which takes a while. Null leaves the choice to the window.</param>
    public DesktopWindow(string title, int width = 1600, int height = 900, Func<DrawingMode>? drawing = null)
    {
        // The text field draws the composition itself; the system draws the list of candidates.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // With touches as mouse events, other fingers would do nothing until the first is lifted.
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // By default, SDL keeps the screen on from the start.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");

        _desktop = Desktop.Detect();
        _surface = Open(title, width, height, drawing?.Invoke() ?? DrawingMode.Auto);
        FitDesktop(width, height);
        Measure();
        Device.Current = this;
        SDL_AddEventWatch(&Watch, 0);
    }

    /// <summary>The drawable area in physical pixels.</summary>
    public int PixelWidth { get; private set; }

    public int PixelHeight { get; private set; }

    public bool IsMinimised { get; private set; }

    /// <summary>Whether the system has lost the picture, so that the next frame must be drawn even if nothing has changed.</summary>
    public bool IsStale { get; private set; } = true;

    public int TargetFrameRate
    {
        get => _framesPerSecond;
        set => _framesPerSecond = Math.Clamp(value, 30, 60);
    }

    public bool NeverSleep
    {
        get => !SDL_ScreenSaverEnabled();
        set => _ = value ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
    }

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool IsSeen => !IsMinimised && SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);

    /// <summary>Reports an error that keeps the game from starting, since players don't see its console. Needs no window.</summary>
    public static void ShowError(string title, string text) =>
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR, title, text, null);

    public void RequestAttention() => SDL_FlashWindow(_window, SDL_FlashOperation.SDL_FLASH_UNTIL_FOCUSED);

    public Task<bool> RequestReview() => Task.FromResult(false);

    /// <summary>Brings the window to the front, as far as the desktop allows.</summary>
    public void Raise()
    {
        // Ask SDL, not IsMinimised: a window that is only hidden may be maximised, and restoring it would shrink it.
        if (SDL_GetWindowFlags(_window).HasFlag(SDL_WindowFlags.SDL_WINDOW_MINIMIZED))
            SDL_RestoreWindow(_window);
        SDL_RaiseWindow(_window);
    }

    public void SetIcon(SKImage icon)
    {
        using var pixels = new SKBitmap(new SKImageInfo(icon.Width, icon.Height, SKColorType.Bgra8888, SKAlphaType.Unpremul));
        icon.ReadPixels(pixels.PeekPixels());
        var surface = SDL_CreateSurfaceFrom(
            icon.Width,
            icon.Height,
            SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888,
            pixels.GetPixels(),
            pixels.RowBytes
        );
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    public Task<bool> OpenUrl(string url) => Browser.Open(url);

    public void StartTextInput(float caretX, float caretY, float caretHeight)
    {
        var density = Density;
        var (isActive, before) = ((bool)SDL_TextInputActive(_window), _caret);
        _caret = ((int)(caretX / density), (int)(caretY / density), Math.Max(1, (int)(caretHeight / density)));
        if (isActive && _caret == before)
            return;
        var caret = new SDL_Rect
        {
            x = _caret.X,
            y = _caret.Y,
            w = 1,
            h = _caret.Height,
        };
        SDL_SetTextInputArea(_window, &caret, 0);
        if (!isActive)
            SDL_StartTextInput(_window);
    }

    public void StopTextInput() => SDL_StopTextInput(_window);

    public void Quit()
    {
        var quit = new SDL_Event { type = (uint)SDL_EventType.SDL_EVENT_QUIT };
        SDL_PushEvent(&quit);
    }

    /// <summary>Passes on everything that has happened since the last call, in order.</summary>
    /// <param name="frame">Called repeatedly while the player moves or resizes the window, since Windows blocks until that is over.</param>
    public void Pump(Action<WindowEvent> receive, Action? frame = null)
    {
        if (_desktop.Failure is not null)
        {
            // Don't poll for events: without the desktop, that might block for ever.
            IsMinimised = true;
            receive(new(WindowEventKind.Quit));
            return;
        }
        SDL_Event e;
        _frame = frame;
        try
        {
            while (SDL_PollEvent(&e) && _failure is null)
            {
                if (Translate(e) is { } happened)
                    receive(happened);
            }
            _failure?.Throw();
        }
        finally
        {
            (_frame, _failure) = (null, null);
        }
    }

    Action? _frame;
    ExceptionDispatchInfo? _failure;

    /// <summary>Called for each event at once, on the thread where it occurs.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool Watch(nint _, SDL_Event* e)
    {
        var isHeld = (SDL_EventType)e->type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && e->window.data1 == 1;
        if (isHeld && Device.Current is DesktopWindow { _frame: { } frame } window)
        {
            // A frame can itself make Windows send events, but frames mustn't nest.
            window._frame = null;
            try
            {
                window.Measure();
                window.IsStale = true;
                frame();
                window._frame = frame;
            }
            catch (Exception error)
            {
                // Thrown through native code, it would end the process without a message.
                window._failure = ExceptionDispatchInfo.Capture(error);
            }
        }
        return true;
    }

    /// <exception cref="IOException">The desktop ended before the game, for example because the player logged out.</exception>
    public void CheckDesktop()
    {
        if (_desktop.Failure is { } failure)
            throw new IOException($"The game has lost its window: {failure}");
    }

    /// <summary>Draws one picture and shows it.</summary>
    public void Paint(Action<SKCanvas, int, int> draw)
    {
        var canvas = _surface.Begin(PixelWidth, PixelHeight, out _);
        canvas.ResetMatrix();
        canvas.Clear(SKColors.Black);
        draw(canvas, PixelWidth, PixelHeight);
        _surface.Present([SKRectI.Create(PixelWidth, PixelHeight)]);
        IsStale = false;
    }

    /// <summary>Shows the current picture of the stage. Draws only what has changed if the window keeps its picture.</summary>
    public void Paint(Stage stage)
    {
        if (!_surface.KeepsPicture)
        {
            Paint(_draw ??= stage.Draw);
            return;
        }
        var canvas = _surface.Begin(PixelWidth, PixelHeight, out var isNew);
        _surface.Present(stage.Redraw(canvas, PixelWidth, PixelHeight, isNew || IsStale));
        IsStale = false;
    }

    Action<SKCanvas, int, int>? _draw;

    public void Dispose()
    {
        if (_window == null)
            return;
        if (Device.Current == this)
            Device.Current = _before;
        SDL_RemoveEventWatch(&Watch, 0);
        _surface.Dispose();
        SDL_DestroyWindow(_window);
        _window = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    float Density => Math.Max(0.1f, SDL_GetWindowPixelDensity(_window));

    IWindowSurface Open(string title, int width, int height, DrawingMode drawing)
    {
        const SDL_WindowFlags flags = SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (drawing == DrawingMode.Auto && !GlSurface.MayHaveCard)
            Log.Warning("No graphics card here: the game draws in software, which is slower.");
        else if (drawing != DrawingMode.Software)
        {
            GlSurface.Prepare();
            _window = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
            var reason = _window == null ? SDL_GetError() : "";
            if (_window != null)
            {
                if (GlSurface.TryCreate(_window, needsCard: drawing == DrawingMode.Auto, _desktop.SwapInterval, out reason) is { } surface)
                    return surface;
                SDL_DestroyWindow(_window);
            }
            if (drawing == DrawingMode.OpenGL)
                throw new InvalidOperationException($"No OpenGL here ({reason}).");
            Log.Warning($"No OpenGL here ({reason}): the game draws in software, which is slower.");
        }
        _window = SDL_CreateWindow(title, width, height, flags);
        if (_window == null)
            throw new InvalidOperationException($"No window can be opened here: {SDL_GetError()}");
        return RasterSurface.Create(_window);
    }

    /// <summary>
    /// Scales the window like everything else on the desktop, if the desktop leaves that to the programs. Then shrinks it, with the same
    /// aspect ratio, until it fits between the desktop's bars, including its frame.
    /// </summary>
    void FitDesktop(int width, int height)
    {
        int givenWidth,
            givenHeight;
        SDL_GetWindowSize(_window, &givenWidth, &givenHeight);
        SDL_SetWindowMinimumSize(_window, SmallestWidth, SmallestHeight);
        if (_desktop.RoomFor(_window, (width, height), (givenWidth, givenHeight)) is not { } room)
        {
            // Keep the size that the desktop chose. Setting the minimum size has just reset it to the requested one.
            SDL_SetWindowSize(_window, givenWidth, givenHeight);
            return;
        }
        var wanted = Math.Max(1, SDL_GetDisplayContentScale(SDL_GetDisplayForWindow(_window)));
        var scale = Math.Min(wanted, Math.Min((double)room.w / width, (double)room.h / height));
        if (scale is 1 or <= 0)
            return;
        (width, height) = ((int)Math.Round(width * scale), (int)Math.Round(height * scale));
        SDL_SetWindowSize(_window, width, height);
        SDL_SetWindowPosition(_window, room.x + (room.w - width) / 2, room.y + (room.h - height) / 2);
        SDL_SyncWindow(_window);
    }

    void Measure()
    {
        int width,
            height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        (PixelWidth, PixelHeight) = (Math.Max(1, width), Math.Max(1, height));
    }

    WindowEvent? Translate(in SDL_Event e)
    {
        switch (_desktop.Usual((SDL_EventType)e.type))
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                return new(WindowEventKind.PointerMoved, e.motion.x * Density, e.motion.y * Density);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN:
                return Pressed(WindowEventKind.PointerDown, e.button);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                return Pressed(WindowEventKind.PointerUp, e.button);
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnScreen(e.tfinger):
                return _fingers.Down((ulong)e.tfinger.fingerID, Place(e.tfinger));
            case SDL_EventType.SDL_EVENT_FINGER_MOTION when IsOnScreen(e.tfinger):
                return _fingers.Move((ulong)e.tfinger.fingerID, Place(e.tfinger));
            case SDL_EventType.SDL_EVENT_FINGER_UP when IsOnScreen(e.tfinger):
                return _fingers.Up((ulong)e.tfinger.fingerID, Place(e.tfinger));
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when IsOnScreen(e.tfinger):
                return _fingers.Lose((ulong)e.tfinger.fingerID);
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                // These values already respect the player's choice of scroll direction.
                return new(
                    WindowEventKind.Wheel,
                    e.wheel.mouse_x * Density,
                    e.wheel.mouse_y * Density,
                    Wheel: e.wheel.y,
                    WheelAside: e.wheel.x
                );
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                return new(WindowEventKind.KeyDown, Key: Keys.From(e.key.key), Repeat: e.key.repeat);
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return new(WindowEventKind.KeyUp, Key: Keys.From(e.key.key));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                return new(WindowEventKind.Text, Text: Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                var text = Marshal.PtrToStringUTF8((nint)e.edit.text) ?? "";
                return new(WindowEventKind.TextEditing, Button: e.edit.start < 0 ? text.Length : e.edit.start, Text: text);
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Measure();
                IsStale = true;
                return new(WindowEventKind.Resized, PixelWidth, PixelHeight);
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED when !IsMinimised:
                IsMinimised = true;
                return new(WindowEventKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED
            or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED
            or SDL_EventType.SDL_EVENT_WINDOW_SHOWN when IsMinimised:
                IsMinimised = false;
                IsStale = true;
                return new(WindowEventKind.Restored);
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED or SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
                IsStale = true;
                return null;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _fingers.LoseFocus();
                return new(WindowEventKind.FocusLost);
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !e.adevice.recording:
                AudioOutput.OnDeviceAdded();
                return null;
            case SDL_EventType.SDL_EVENT_QUIT:
                return new(WindowEventKind.Quit);
            default:
                return null;
        }
    }

    WindowEvent? Pressed(WindowEventKind kind, in SDL_MouseButtonEvent e)
    {
        int? button = e.Button switch
        {
            SDLButton.SDL_BUTTON_LEFT => 0,
            SDLButton.SDL_BUTTON_RIGHT => 1,
            SDLButton.SDL_BUTTON_MIDDLE => 2,
            _ => null,
        };
        return button is { } known ? new(kind, e.x * Density, e.y * Density, known, IsTouch: e.which == SDL_PEN_MOUSEID) : null;
    }

    /// <summary>False for a touchpad, and for a pen, which is handled as a mouse.</summary>
    static bool IsOnScreen(in SDL_TouchFingerEvent e) =>
        e.touchID != SDL_PEN_TOUCHID && SDL_GetTouchDeviceType(e.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    Vector2 Place(in SDL_TouchFingerEvent e) => new(e.x * PixelWidth, e.y * PixelHeight);
}

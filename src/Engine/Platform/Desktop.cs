using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>The rules of the desktop for windows. These are the usual ones; <see cref="WaylandDesktop"/> overrides some.</summary>
unsafe class Desktop
{
    /// <summary>Returns the rules of the desktop that SDL is connected to.</summary>
    public static Desktop Detect() => SDL_GetCurrentVideoDriver() == "wayland" ? new WaylandDesktop() : new Desktop();

    /// <summary>Why the game has lost its connection to the desktop; null while it has one.</summary>
    public virtual string? Failure => null;

    /// <summary>OpenGL's swap interval: how many screen refreshes each frame waits for.</summary>
    public virtual int SwapInterval => 1;

    /// <summary>Returns the type that an event with the same meaning has on other desktops.</summary>
    public virtual SDL_EventType Usual(SDL_EventType type) => type;

    /// <summary>Finds the area that the desktop's bars and the window's frame leave for the window's content.</summary>
    /// <param name="wanted">The size that the program has requested.</param>
    /// <param name="given">The size that the window got.</param>
    /// <returns>Null if the window should keep its size.</returns>
    public virtual SDL_Rect? RoomFor(SDL_Window* window, (int Width, int Height) wanted, (int Width, int Height) given)
    {
        SDL_Rect free;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &free))
            return null;
        var (top, left, bottom, right) = (0, 0, 0, 0);
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        (free.x, free.y) = (free.x + left, free.y + top);
        (free.w, free.h) = (free.w - left - right, free.h - top - bottom);
        return free;
    }
}

sealed unsafe partial class WaylandDesktop : Desktop
{
    /// <summary>The height of the desktop's bar and the window's title, which GNOME doesn't report.</summary>
    const int GnomeBars = 72;

    readonly nint _connection = SDL_GetPointerProperty(SDL_GetGlobalProperties(), SDL_PROP_GLOBAL_VIDEO_WAYLAND_WL_DISPLAY_POINTER, 0);

    public override string? Failure
    {
        get
        {
            if (ErrorOf(_connection) is not (not 0 and var error))
                return null;
            var code = ProtocolErrorOf(_connection, out var type, out _);
            // A broken rule names the type that it belongs to. Otherwise the desktop has just ended.
            return type is null
                ? Marshal.GetPInvokeErrorMessage(error)
                : $"{Marshal.GetPInvokeErrorMessage(error)} {code} of {Marshal.PtrToStringUTF8(*type)}";
        }
    }

    /// <summary>Wayland prevents tearing anyway, and waiting for a desktop that has ended would block for ever.</summary>
    public override int SwapInterval => 0;

    /// <summary>Wayland doesn't report that a window was minimised or restored, only that it is hidden or visible.</summary>
    public override SDL_EventType Usual(SDL_EventType type) =>
        type switch
        {
            SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED => SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED,
            SDL_EventType.SDL_EVENT_WINDOW_EXPOSED => SDL_EventType.SDL_EVENT_WINDOW_RESTORED,
            _ => type,
        };

    /// <summary>Wayland doesn't report how much room the bars leave, but has already shrunk the window to it.</summary>
    public override SDL_Rect? RoomFor(SDL_Window* window, (int Width, int Height) wanted, (int Width, int Height) given)
    {
        // Only a tiling desktop enlarges a window, which then has to fill its tile.
        if (given.Width > wanted.Width || given.Height > wanted.Height || base.RoomFor(window, wanted, given) is not { } room)
            return null;
        if (given.Width < wanted.Width)
            room.w = Math.Min(room.w, given.Width);
        if (given.Height < wanted.Height)
            room.h = Math.Min(room.h, given.Height);
        else if (Environment.GetEnvironmentVariable("XDG_CURRENT_DESKTOP")?.Contains("GNOME") == true)
            room.h -= GnomeBars;
        return room;
    }

    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_error")]
    private static partial int ErrorOf(nint connection);

    /// <param name="type">Points to the name of the type whose rule the game has broken; null if it hasn't broken any.</param>
    [LibraryImport("libwayland-client.so.0", EntryPoint = "wl_display_get_protocol_error")]
    private static partial uint ProtocolErrorOf(nint connection, out nint* type, out uint id);
}

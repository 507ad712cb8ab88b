using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>
/// Whether a Wayland desktop shows the window. Some desktops never say so, but all of them ask for the next picture only of what is seen.
/// </summary>
sealed unsafe partial class WaylandSight
{
    const string Library = "libwayland-client.so.0";

    /// <summary>The number of a surface's request to be told when its next picture is due.</summary>
    const uint Frame = 3;

    /// <summary>A busy desktop may take its time.</summary>
    static readonly TimeSpan _longestFrame = TimeSpan.FromSeconds(2);

    /// <summary>When the desktop was asked, as long as it hasn't answered. The program has one window.</summary>
    static TimeSpan? _askedAt;

    readonly nint _surface;
    readonly nint _answer;
    readonly nint* _listener;

    WaylandSight(nint surface)
    {
        _surface = surface;
        _answer = NativeLibrary.GetExport(NativeLibrary.Load(Library), "wl_callback_interface");
        _listener = (nint*)NativeMemory.Alloc((nuint)sizeof(nint));
        *_listener = (nint)(delegate* unmanaged[Cdecl]<nint, nint, uint, void>)&Answered;
        _askedAt = null;
    }

    /// <summary>None on other desktops.</summary>
    public static WaylandSight? Of(SDL_Window* window)
    {
        var surface = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_WAYLAND_SURFACE_POINTER, 0);
        return surface == 0 ? null : new(surface);
    }

    public bool IsLost => WakingClock.Now - _askedAt > _longestFrame;

    public bool IsAwaited => _askedAt is not null;

    /// <summary>Goes to the desktop together with the picture that follows.</summary>
    public void Ask()
    {
        if (IsAwaited)
            return;
        nint answer = 0;
        answer = NewAnswer(_surface, Frame, &answer, _answer);
        if (answer != 0 && Listen(answer, _listener, 0) == 0)
            _askedAt = WakingClock.Now;
    }

    /// <summary>The desktop has shown the window anew and gets its time again.</summary>
    public void Renew() => _askedAt = IsAwaited ? WakingClock.Now : null;

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Answered(nint _, nint answer, uint time)
    {
        Forget(answer);
        _askedAt = null;
    }

    [LibraryImport(Library, EntryPoint = "wl_proxy_marshal_array_constructor")]
    private static partial nint NewAnswer(nint proxy, uint request, nint* arguments, nint kind);

    [LibraryImport(Library, EntryPoint = "wl_proxy_add_listener")]
    private static partial int Listen(nint proxy, nint* listener, nint data);

    [LibraryImport(Library, EntryPoint = "wl_proxy_destroy")]
    private static partial void Forget(nint proxy);
}

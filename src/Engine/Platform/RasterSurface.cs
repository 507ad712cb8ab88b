/*
 * Lets Skia paint straight into the pixel memory that SDL keeps for a window, so no copy lies
 * between drawing and sending. Begin fetches that memory for a picture and returns a canvas over
 * it, and Present then sends the changed rectangles. The Skia surface is kept between pictures and
 * rebuilt only when the memory has moved or changed size.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>Draws into the window's own memory, for machines without a graphics card. Draws and sends only what has changed.</summary>
sealed unsafe class RasterSurface : IWindowSurface
{
    readonly SDL_Window* _window;
    (nint Pixels, int Width, int Height) _memory;
    SKSurface? _surface;
    SDL_Rect[] _changed = new SDL_Rect[8];

    RasterSurface(SDL_Window* window) => _window = window;

    public static RasterSurface Create(SDL_Window* window)
    {
        // Otherwise SDL sends the whole picture through OpenGL, which isn't available here.
        SDL_SetHint(SDL_HINT_FRAMEBUFFER_ACCELERATION, "0"u8);
        var surface = new RasterSurface(window);
        // Begin ignores the size it is given, so 1 by 1 has no effect. Calling it here makes an
        // unusable window or pixel format throw now instead of at the first picture.
        surface.Begin(1, 1, out _);
        return surface;
    }

    public bool KeepsPicture => true;

    /// <summary>The canvas has the window's current size, which may differ from the last resize event.</summary>
    public SKCanvas Begin(int width, int height, out bool isNew)
    {
        var memory = SDL_GetWindowSurface(_window);
        if (memory == null)
            throw new InvalidOperationException($"The window can't show pictures: {SDL_GetError()}");
        var known = _memory;
        _memory = (memory->pixels, memory->w, memory->h);
        // SDL may replace the memory, for instance after a resize. The old Skia surface would then
        // write to pixels that are no longer the window's.
        isNew = _surface is null || _memory != known;
        if (isNew)
        {
            _surface?.Dispose();
            _surface = SKSurface.Create(
                new SKImageInfo(memory->w, memory->h, ColorType(memory), SKAlphaType.Opaque),
                memory->pixels,
                memory->pitch
            ) ?? throw new InvalidOperationException($"No picture can be drawn in the form {memory->format}.");
        }
        return _surface!.Canvas;
    }

    /// <summary>
    /// SDL names these 32-bit formats from the highest bits down, Skia by the order of bytes: on a
    /// little-endian machine XRGB8888 lies in memory as B, G, R, X, hence Bgra8888. Unknown makes
    /// the creation in Begin fail, which throws there.
    /// </summary>
    static SKColorType ColorType(SDL_Surface* memory) =>
        memory->format switch
        {
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
            SDL_PixelFormat.SDL_PIXELFORMAT_XRGB2101010 => SKColorType.Bgr101010x,
            SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
            _ => SKColorType.Unknown,
        };

    public void Present(IReadOnlyList<SKRectI> changed)
    {
        // The array only grows, so entries past the current count may be left from earlier
        // pictures. That is why the count is passed along.
        if (changed.Count > _changed.Length)
            _changed = new SDL_Rect[changed.Count];
        for (var i = 0; i < changed.Count; i++)
        {
            var area = changed[i];
            _changed[i] = new()
            {
                x = area.Left,
                y = area.Top,
                w = area.Width,
                h = area.Height,
            };
        }
        fixed (SDL_Rect* first = _changed)
            SDL_UpdateWindowSurfaceRects(_window, first, changed.Count);
    }

    public void Dispose()
    {
        // Skia's surface goes first because it points into the memory that SDL releases below.
        _surface?.Dispose();
        _surface = null;
        SDL_DestroyWindowSurface(_window);
    }
}

using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>Draws with OpenGL, straight into the window.</summary>
sealed unsafe class GlSurface : IWindowSurface
{
    /// <summary>OpenGL's constant GL_RGBA8.</summary>
    const uint Rgba8 = 0x8058;

    /// <summary>OpenGL's constant GL_RENDERER.</summary>
    const uint Renderer = 0x1F01;

    /// <summary>
    /// Software renderers. They draw the whole window for every picture, on all cores: slower than drawing only the changes in memory.
    /// </summary>
    static readonly string[] _software =
    [
        "llvmpipe",
        "softpipe",
        "SwiftShader",
        "Software Rasterizer",
        "GDI Generic",
        "Microsoft Basic Render",
    ];

    readonly SDL_Window* _window;
    readonly SDL_GLContextState* _gl;
    readonly GRContext _context;
    GRBackendRenderTarget? _target;
    SKSurface? _surface;

    GlSurface(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        _context = context;
    }

    /// <summary>
    /// False on a Linux machine without a graphics card, like most virtual ones. There OpenGL would cost a quarter of a second at the start
    /// and fifty megabytes for good, only to be rejected.
    /// </summary>
    public static bool MayHaveCard =>
        !OperatingSystem.IsLinux() || Directory.Exists("/dev/dri") || File.Exists("/dev/dxg") || File.Exists("/dev/nvidiactl");

    /// <summary>Must be called before the window is created.</summary>
    public static void Prepare()
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DOUBLEBUFFER, 1);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 0);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        if (!OperatingSystem.IsMacOS())
            return;
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 2);
    }

    /// <summary>Null, with the reason, if the machine has no usable OpenGL.</summary>
    public static GlSurface? TryCreate(SDL_Window* window, bool needsCard, int swapInterval, out string reason)
    {
        reason = "";
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
        {
            reason = SDL_GetError() ?? "";
            return null;
        }
        if (needsCard && Array.Exists(_software, name => RendererName().Contains(name, StringComparison.OrdinalIgnoreCase)))
        {
            reason = "the graphics card isn't used";
            SDL_GL_DestroyContext(gl);
            return null;
        }
        SDL_GL_SetSwapInterval(swapInterval);
        // By default it finds OpenGL under X11, but not under Wayland.
        using var functions = GRGlInterface.Create() ?? GRGlInterface.Create(name => SDL_GL_GetProcAddress(name));
        if (functions is not null && GRContext.CreateGl(functions) is { } context)
            return new GlSurface(window, gl, context);
        reason = "its version is too old";
        SDL_GL_DestroyContext(gl);
        return null;
    }

    static string RendererName()
    {
        var getString = (delegate* unmanaged<uint, nint>)SDL_GL_GetProcAddress("glGetString"u8);
        return getString == null ? "" : Marshal.PtrToStringUTF8(getString(Renderer)) ?? "";
    }

    public bool KeepsPicture => false;

    public SKCanvas Begin(int width, int height, out bool isNew)
    {
        isNew = true;
        if (_surface is null || _target!.Width != width || _target.Height != height)
        {
            _surface?.Dispose();
            _target?.Dispose();
            _target = new GRBackendRenderTarget(width, height, 0, 8, new GRGlFramebufferInfo(0, Rgba8));
            _surface = SKSurface.Create(_context, _target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888)
                ?? throw new InvalidOperationException($"OpenGL gives no surface of {width} x {height}.");
        }
        return _surface.Canvas;
    }

    public void Present(IReadOnlyList<SKRectI> changed)
    {
        _context.Flush();
        SDL_GL_SwapWindow(_window);
    }

    public void Dispose()
    {
        _surface?.Dispose();
        _target?.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }
}

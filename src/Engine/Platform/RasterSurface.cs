using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Mirel.Engine;

/// <summary>Draws in memory and copies the picture to the window, for machines without OpenGL.</summary>
sealed unsafe class RasterSurface : IWindowSurface
{
    readonly SDL_Renderer* _renderer;
    SDL_Texture* _texture;
    SKSurface? _surface;
    (int Width, int Height) _size;

    RasterSurface(SDL_Renderer* renderer) => _renderer = renderer;

    public static RasterSurface Create(SDL_Window* window)
    {
        var renderer = SDL_CreateRenderer(window, (Utf8String)null);
        if (renderer == null)
            throw new InvalidOperationException($"The window can't show pictures: {SDL_GetError()}");
        SDL_SetRenderVSync(renderer, 1);
        return new RasterSurface(renderer);
    }

    public SKCanvas Begin(int width, int height)
    {
        if (_surface is null || _size != (width, height))
        {
            Release();
            _size = (width, height);
            _surface = SKSurface.Create(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
            _texture = SDL_CreateTexture(_renderer, SDL_PIXELFORMAT_BGRA32, SDL_TextureAccess.SDL_TEXTUREACCESS_STREAMING, width, height);
            if (_surface is null || _texture == null)
                throw new InvalidOperationException($"No memory for a picture of {width} x {height}: {SDL_GetError()}");
            SDL_SetTextureBlendMode(_texture, SDL_BlendMode.SDL_BLENDMODE_NONE);
        }
        return _surface.Canvas;
    }

    public void Present()
    {
        using var pixels = _surface!.PeekPixels();
        SDL_UpdateTexture(_texture, null, pixels.GetPixels(), pixels.RowBytes);
        SDL_RenderTexture(_renderer, _texture, null, null);
        SDL_RenderPresent(_renderer);
    }

    public void Dispose()
    {
        Release();
        SDL_DestroyRenderer(_renderer);
    }

    void Release()
    {
        _surface?.Dispose();
        if (_texture != null)
            SDL_DestroyTexture(_texture);
        _surface = null;
        _texture = null;
    }
}

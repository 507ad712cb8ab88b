using System.Numerics;
using SkiaSharp;

namespace Tarvo.Shared;

/// <summary>Saves screenshots for the player. Each scene has one instance.</summary>
public sealed class Screenshot : Component
{
    const string Album = "Strevian";
    const int InFrontOfAll = 30000;

    readonly Canvas _canvas = new() { SortingOrder = InFrontOfAll };
    readonly CanvasGroup _onlyInPictures = new() { Alpha = 0, BlocksHits = false };

    public Screenshot() => Object.Put(_canvas.With(_onlyInPictures));

    /// <summary>The parent of objects that appear only in screenshots, in front of everything else.</summary>
    public SceneObject ScreenshotCanvasTransform => _canvas.Object;

    public static string Folder { get; set; } =
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.MyPictures, Environment.SpecialFolderOption.DoNotVerify), Album);

    /// <summary>Named after the server's time.</summary>
    public static string GetFileName() => $"zandoro_qp_{ServerTime.Now:yyyyMMddHHmmss}.png";

    /// <param name="screenSize">The size of the area around the screen's centre, in screen units; zero for the whole screen.</param>
    /// <param name="spacer">Added on each side.</param>
    /// <param name="captureCallback">Always called at the end; with null if the screen has disappeared meanwhile.</param>
    public void CaptureScreen(Vector2 screenSize, Vector2 spacer, Action<SaveMediaResult?> captureCallback)
    {
        var permission = RequestPermission();
        if (permission == GalleryPermission.Granted)
            Capture().Forget();
        else
            captureCallback(new(false, permission));

        async Task Capture() => captureCallback(await SaveGallery(permission, screenSize, spacer));
    }

    /// <summary>A desktop doesn't ask: access to the folder is granted or denied. Other errors show when the picture is saved.</summary>
    static GalleryPermission RequestPermission()
    {
        try
        {
            Directory.CreateDirectory(Folder);
        }
        catch (UnauthorizedAccessException)
        {
            return GalleryPermission.Denied;
        }
        catch (IOException) { }
        return GalleryPermission.Granted;
    }

    /// <returns>Null if the screen has disappeared meanwhile.</returns>
    public async Task<SaveMediaResult?> SaveGallery(GalleryPermission permission, Vector2 screenSize, Vector2 spacer)
    {
        try
        {
            await Wait.EndOfFrame(Gone);
            using var picture = Draw(screenSize, spacer);
            var file = Path.Combine(Folder, GetFileName());
            await Tasks.OnPool(() => Save(picture, file));
            return IsGone ? null : new(true, permission);
        }
        catch (OperationCanceledException)
        {
            return null;
        }
        catch (Exception error)
        {
            Log.Error($"capture error: {error.Message}");
            return new(false, error is UnauthorizedAccessException ? GalleryPermission.Denied : permission);
        }
    }

    SKImage Draw(Vector2 screenSize, Vector2 spacer)
    {
        var (stage, screen) = (Stage.Current, Stage.Current.Screen);
        var whole = new SKSizeI(screen.PixelWidth, screen.PixelHeight);
        using var surface = SKSurface.Create(new SKImageInfo(whole.Width, whole.Height));
        _onlyInPictures.Alpha = 1;
        try
        {
            stage.Draw(surface.Canvas, whole.Width, whole.Height);
        }
        finally
        {
            _onlyInPictures.Alpha = 0;
        }
        // The window has yet to show this frame.
        stage.Invalidate();

        var size = screenSize == Vector2.Zero ? new(whole.Width, whole.Height) : screenSize * screen.PixelsPerUnit;
        var (width, height) = ((int)size.X, (int)size.Y);
        var (x, y) = ((int)(spacer.X * screen.PixelsPerUnit), (int)(spacer.Y * screen.PixelsPerUnit));
        var area = SKRectI.Create((whole.Width - width) / 2 - x, (whole.Height - height) / 2 - y, width + 2 * x, height + 2 * y);
        area.Intersect(SKRectI.Create(whole));
        return surface.Snapshot(area);
    }

    static void Save(SKImage picture, string file)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        // Several pictures can be taken within a second.
        var free = file;
        for (var number = 2; File.Exists(free); number++)
            free = $"{Path.ChangeExtension(file, null)}_{number}.png";
        using var target = new FileStream(free, FileMode.CreateNew, FileAccess.Write, FileShare.None, bufferSize: 0);
        try
        {
            png.SaveTo(target);
        }
        catch (IOException)
        {
            // The disk may be full: delete the incomplete file.
            target.Close();
            File.Delete(free);
            throw;
        }
    }
}

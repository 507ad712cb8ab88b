using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Title;

/// <summary>Covers the title until there is something to see. The game's name has the same place there, and so doesn't move.</summary>
public sealed class SplashScreenView : BaseView
{
    static readonly SKColor _night = Palette.Night.Deep(.55f);

    readonly CanvasGroup _blackObj = new();
    readonly Label _newsText = Ui.Text(Type.OnPicture with { Size = 30, Align = TextAlign.MiddleLeft });
    readonly Label _adviceText = Ui.Text(Type.OnPicture with { Align = TextAlign.MiddleRight }, "最初と更新後だけ、少し時間がかかります。");
    readonly SceneObject _wait = Ui.Layer("Wait");
    TravelBar? _progress;

    public SplashScreenView()
    {
        Place.Stretch();
        var black = new Image { Color = _night };
        black.Place.Stretch();
        _blackObj.Place.Stretch();
        this.Put(_blackObj.Put(black, _wait, new NightSky(), new TitleLogo()));
        _wait.Put(
            Ui.Backdrop("clouds starless", 17, .89f, .7f, .8f),
            _newsText.OnScreen(320, 992, 640, 48, LayoutAlign.LowerCenter),
            _adviceText.OnScreen(960, 992, 640, 48, LayoutAlign.LowerCenter)
        );
        _wait.Active = false;
    }

    /// <summary>Draws this view's first frame, for a window that opens before the game behind it is ready.</summary>
    public static void DrawFirst(SKCanvas canvas, int pixelWidth, int pixelHeight)
    {
        var scale = Math.Min(pixelWidth / Screen.ReferenceWidth, pixelHeight / Screen.ReferenceHeight);
        canvas.Clear(_night);
        canvas.Scale(scale);
        using var stars = new TwinklingStars();
        stars.Draw(canvas, SKRect.Create(pixelWidth / scale, pixelHeight / scale), 0, 1);
        TitleLogo.Draw(canvas, pixelWidth / scale);
    }

    public void SetActiveBlack(bool active)
    {
        _blackObj.BlocksHits = active;
        if (active)
            _blackObj.Alpha = 1;
        else
            _blackObj.FadeTo(0, .3f).Unscaled();
    }

    /// <summary>Shows what the player is waiting for, and the progress. An empty text hides both.</summary>
    public void SetNews(string text, float progress)
    {
        _wait.Active = text.Length > 0;
        if (text.Length == 0)
            return;
        _newsText.Text = text;
        if (_progress is null)
            _wait.Put(_progress = new TravelBar { Value = progress }.OnScreen(320, 946, 1280, 30, LayoutAlign.LowerCenter));
        // Several tasks report at once, so a smaller number may follow a larger one. The travellers never walk back, and never jump.
        var way = Math.Max(0, progress - _progress.Value);
        _progress.Value += way * Math.Min(1, Time.UnscaledDelta * 3);
    }

    /// <summary>One frame per refresh of the display, and at most this many per second.</summary>
    public static void InitializeRefreshRate(int fps) => Device.Current.TargetFrameRate = fps;
}

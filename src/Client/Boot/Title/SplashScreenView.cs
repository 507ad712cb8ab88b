using Mirel.Engine;
using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Title;

/// <summary>Covers the title until there is something to see.</summary>
public sealed class SplashScreenView : BaseView
{
    readonly CanvasGroup _blackObj = new();
    readonly Label _newsText = Ui.Text(Type.OnPicture with { Size = 30 });

    public SplashScreenView()
    {
        Place.Stretch();
        var black = new Image { Color = Palette.Night.Deep(.55f) };
        black.Place.Stretch();
        _blackObj.Place.Stretch();
        this.Put(_blackObj.Put(black, new NightSky(), _newsText.OnScreen(360, 700, 1200, 60, LayoutAlign.MiddleCenter)));
    }

    public void SetActiveBlack(bool active)
    {
        _blackObj.BlocksHits = active;
        if (active)
            _blackObj.Alpha = 1;
        else
            _blackObj.FadeTo(0, .3f).Unscaled();
    }

    /// <summary>What the wait is for.</summary>
    public void SetNews(string text) => _newsText.Text = text;

    /// <summary>One picture for each turn of the display, and so many a second at most.</summary>
    public static void InitializeRefreshRate(int fps) => Device.Current.TargetFrameRate = fps;
}

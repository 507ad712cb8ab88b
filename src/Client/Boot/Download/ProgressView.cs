using System.Globalization;
using System.Numerics;
using Mirel.Engine;
using Tarvo.Art;
using Tarvo.Shared;

namespace Tarvo.View.Download;

/// <summary>How far the download is: two travellers walk along the bar.</summary>
public sealed class ProgressView : BaseView
{
    const float BarWidth = 1280;

    readonly Gauge _mainProgress = Ui.Gauge(0, Palette.Gold);
    readonly SceneObject _travellers = new("Travellers");
    readonly Label _progressText = Ui.Text(Type.OnPicture with { Size = 36, Color = Palette.Gold }, "0.0", TextAlign.MiddleRight);
    readonly Label _titleProgressText = Ui.Text(Type.OnPicture with { Size = 30 }, "", TextAlign.MiddleLeft);
    readonly Label _attentionText = Ui.Text(
        Type.OnPicture with
        {
            Size = 30,
        },
        "通信環境の良いところで、そのまま お待ちください。",
        TextAlign.MiddleLeft
    );

    public ProgressView()
    {
        Place.Stretch();
        _travellers.Place.Pin(0, 1).At(0, 26);
        _travellers.Place.Pivot = new Vector2(.5f, 0);
        var friend = Walker(new LiveFigure(new Creature(0, Element.Yellow), 76));
        friend.Place.At(-110, 0);
        _travellers.Put(friend, Walker(new LiveFigure(new Figure(20, Element.Red), 150)));
        this.Put(
            _mainProgress.Put(_travellers).OnScreen(320, 946, BarWidth, 30, LayoutAlign.LowerCenter),
            _titleProgressText.OnScreen(320, 992, 1040, 48, LayoutAlign.LowerCenter),
            _attentionText.OnScreen(320, 992, 1040, 48, LayoutAlign.LowerCenter),
            _progressText.OnScreen(1380, 992, 180, 48, LayoutAlign.LowerCenter),
            Ui.Text(Type.OnPicture with { Size = 28, Color = Palette.Gold }, "%", TextAlign.MiddleRight)
                .OnScreen(1560, 994, 40, 48, LayoutAlign.LowerCenter)
        );
    }

    static Character Walker(LiveFigure figure)
    {
        var walker = new Character(new FigureArt(figure)) { TakesHits = false, IgnoresTimeScale = true };
        return walker.With(new LiveMotion("move"));
    }

    /// <summary>0 to 1.</summary>
    public void SetMainProgress(float value)
    {
        _mainProgress.Value = value;
        _travellers.Place.AnchoredPosition = _travellers.Place.AnchoredPosition with { X = BarWidth * value };
        _progressText.Text = string.Create(CultureInfo.InvariantCulture, $"{value * 100:F1}");
    }

    public void SetTitleProgress(string text) => _titleProgressText.Text = text;

    /// <summary>Otherwise a piece of advice stands there.</summary>
    public void SetActiveTitleProgress(bool isActive)
    {
        _titleProgressText.Object.Active = isActive;
        _attentionText.Object.Active = !isActive;
    }
}

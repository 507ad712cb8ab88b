using SkiaSharp;
using Tarvo.Art;
using Tarvo.Presenter;
using Tarvo.Shared;

namespace Tarvo.View.Home;

/// <summary>An icon on a coloured spot, with its name below. It belongs on a <see cref="ButtonRail"/>, which draws the paper.</summary>
public sealed class SideButton : Component
{
    public const float Width = 136;
    public const float Height = 107;
    const float SpotSize = 68;

    public SideButton(string sign, SKColor hue, string name, BadgePresenter.BadgeType badge = BadgePresenter.BadgeType.None)
    {
        var spot = new Sticker((sign, hue, "side-button"), (c, r) => DrawSpot(c, r, sign, hue), 4) { TakesHits = false };
        spot.Place.Pin(.5f, 1).At(0, -6).Sized(SpotSize, SpotSize);
        var label = Ui.Text(Type.Small with { Size = 24 }, name);
        label.Place.Pin(.5f, 0).At(0, 2).Sized(Width, 32);
        // Low and small enough not to cover the name of the button above.
        Corner.Place.Pin(.5f, 1).At(SpotSize / 2 + 12, -22).Sized(0, 0).LocalScale = new(.84f, .84f, 1);
        Button = Ui.Touchable(new Image { Color = SKColors.Transparent }, CustomButton.SE_TYPE.DECIDE).Named(name);
        Button.Put(spot, label, Corner.Marked(new BadgePresenter(badge)));
        Button.Place.Stretch();
        this.Put(Button).Named(name).Sized(Width, Height);
    }

    public CustomButton Button { get; }

    /// <summary>The parent of its badges.</summary>
    public CanvasGroup Corner { get; } = new() { BlocksHits = false };

    static void DrawSpot(SKCanvas c, SKRect r, string sign, SKColor hue)
    {
        c.DrawPath(Shape.Circle(r.MidX, r.MidY, r.Width / 2), Ink.Fill(hue));
        Sign.Draw(c, sign, r.MidX, r.MidY, r.Width * .56f, SKColors.White);
    }
}

using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View.Battle;

/// <summary>A slim speech balloon, since many units speak at once. The object's position is the tip of the tail.</summary>
public sealed class FieldBalloon : Component
{
    const float Tail = 10;

    readonly Label _label;
    readonly bool _hangsDown;

    /// <param name="hangsDown">Whether it hangs below its position, with the tail pointing up.</param>
    /// <param name="makesWay">Whether it moves to keep clear of other text. False for one that has to stay with its panel.</param>
    public FieldBalloon(float size, SKColor paper, bool hangsDown = false, bool makesWay = true)
    {
        _hangsDown = hangsDown;
        _label = Ui.Text(Type.Heading with { Size = size });
        _label.Place.Stretch(0, hangsDown ? 0 : Tail, 0, hangsDown ? Tail : 0);
        Place.Pivot = new(.5f, hangsDown ? 1 : 0);
        var bubble = new Sticker((paper, hangsDown, "field balloon"), (c, r) => Draw(c, r, paper), 14).Placed(static p => p.Stretch());
        this.With(new Callout(() => Place.Box) { IsOpaque = true, Stays = !makesWay }).Put(bubble, _label);
    }

    public string Text
    {
        get => _label.Text;
        set
        {
            _label.Text = value;
            Place.Size = new(MathF.Ceiling(_label.PreferredWidth + _label.FontSize * 1.1f), _label.FontSize * 1.5f + Tail);
        }
    }

    void Draw(SKCanvas c, SKRect r, SKColor paper)
    {
        var bubble = _hangsDown ? r with { Top = r.Top + Tail } : r with { Bottom = r.Bottom - Tail };
        var tail = Shape.Svg("M0 0L-11-13H11Z").At(r.MidX, _hangsDown ? r.Top : r.Bottom, 1, _hangsDown ? 180 : 0);
        var shape = Shape.Round(bubble, bubble.Height / 2).Plus(tail);
        c.DrawPath(shape, Ink.Line(Palette.Night.Fade(.7f), 5));
        c.DrawPath(shape, Ink.Fill(paper));
    }
}

using SkiaSharp;
using Tarvo.Art;

namespace Tarvo.View;

/// <summary>A step in the gauge of a grade: a triangle in its socket. Every second one is upside down, so that they fit.</summary>
public sealed class EvolutionIconView : BaseView
{
    readonly Sticker _enableIconObject = new("", static (_, _) => { }, 12);

    public EvolutionIconView(float size)
    {
        var socket = new Sticker("boost-socket", static (c, r) => c.DrawPath(Corner(r), Ink.Fill(Palette.Haze.Fade(.3f))), 0);
        socket.Place.Stretch();
        _enableIconObject.Place.Stretch();
        this.Put(socket, _enableIconObject.With(Shown)).Sized(size * 1.15f, size);
        SetOwned(true);
    }

    /// <summary>Sets the opacity of the triangle.</summary>
    public CanvasGroup Shown { get; } = new();

    /// <summary>Creates a gauge of these steps.</summary>
    public static HorizontalGroup Gauge(IReadOnlyList<EvolutionIconView> icons) => Ui.Row([.. icons]).Gap(-icons[0].Place.Size.Y * .34f);

    public void Initialize(bool isEvenNumber, bool isEnable)
    {
        Place.LocalRotation = Place.LocalRotation with { Z = isEvenNumber ? 180 : 0 };
        Shown.Alpha = isEnable ? 1 : 0;
    }

    /// <summary>Gold for a step that the unit has, mint for one that it is about to gain.</summary>
    public void SetOwned(bool isOwned)
    {
        var hue = isOwned ? Palette.Gold : Palette.Mint;
        _enableIconObject.Show((hue, "boost-corner"), (c, r) =>
            c.Sticker(Corner(r), Ink.Down(r, hue.Light(.3f), hue.Deep(.08f)), r.Height / 20, 0)
        );
    }

    static SKPath Corner(SKRect r)
    {
        var round = r.Height * .14f;
        using var sharp = Shape.Make(b =>
            b.AddPoly([new(r.MidX, r.Top + round), new(r.Right - round, r.Bottom - round), new(r.Left + round, r.Bottom - round)], true)
        );
        using var edge = Ink.Line(SKColors.White, round * 2);
        return sharp.Plus(edge.GetFillPath(sharp));
    }
}
